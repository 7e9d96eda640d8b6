import { Hono } from 'hono';

/** What packages have told about their sessions since the back end started. */
const sessions = new Map<string, string>();

const reply = (data = '', error = 0) =>
  [`error=${error}`, `error_text=${error ? 'Invalid' : 'Successful'}`, 'version=2.2', `aicc_data=${data}`].join('\r\n');

const started = ['[Core]', 'Student_ID=learner', 'Student_Name=Learner', 'Lesson_Status=not attempted', 'Score='].join(
  '\r\n',
);

/** The exchange between an AICC package and the learning service. The session's id is all that a package knows. */
export const routes = new Hono().post('/api/aicc', async (c) => {
  const form = Object.entries(await c.req.parseBody()).map(([name, value]) => [name.toLowerCase(), String(value)]);
  const { command = '', session_id: session, aicc_data: data = '' } = Object.fromEntries(form);
  if (!session) return c.text(reply('', 3));
  if (/^getparam$/i.test(command)) return c.text(reply(sessions.get(session) ?? started));
  if (/^putparam$/i.test(command)) sessions.set(session, data);
  return c.text(reply('', /^(putparam|exitau)$/i.test(command) ? 0 : 1));
});
