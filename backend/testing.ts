/*
 * Lets tests reach into the state of the running back end: they create learners, expire their
 * tokens, grade work, read records and mails, and set switches. An unknown learner is no error in
 * the routes that look one up by name; a false flag or an empty list tells that nothing was found.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { SubmissionStatus } from '@/social/assessments/state';
import { readBody, withFields, withTexts } from './body';
import { grade } from './grades';
import { cloneLearner, expireTokens, findLearner, loginTokens, type UserChanges } from './learners';
import { learningOf } from './learning';
import { lastMailTo } from './mail';
import { removeSwitch, type Switch, setSwitch } from './switches';

/** What browser tests and curious developers turn: learners of their own, and paths that fail or wait. */
export const testRoutes = new Hono()
  .post('/learners', async (c) => {
    // No field is required, so `{}` is enough and gives a copy of the default sample learner.
    const { like = 'ada@example.com', user } = await readBody(c, withFields<{ like?: string; user?: UserChanges }>({}));
    const learner = cloneLearner(like, user);
    // The login tokens come with the learner, so a test can send requests as this learner without
    // logging in first.
    return c.json({ ...learner, id: learner.user.id, tokens: loginTokens(learner) });
  })
  .post('/learners/:username/expire', (c) => {
    const learner = findLearner(c.req.param('username'));
    if (learner) expireTokens(learner, c.req.query('type'));
    return c.json({ expired: Boolean(learner) });
  })
  .get('/learners/:username/records', (c) => {
    const learner = findLearner(c.req.param('username'));
    return c.json(learner ? [...learningOf(learner).taken.values()] : []);
  })
  .post('/grades', async (c) => {
    const body = await readBody(c, withTexts('username', 'assessmentId', 'status', 'feedback'));
    const learner = findLearner(body.username);
    if (learner) grade(learner, body.assessmentId, body.status as SubmissionStatus, body.feedback);
    return c.json({ graded: Boolean(learner) });
  })
  .get('/mails/:address', (c) => c.json(lastMailTo(c.req.param('address')) ?? {}))
  .post('/switches', async (c) => {
    const id = randomUUID();
    // Only `path` is checked here, as the other fields of a switch are optional. The id in the
    // reply is what the DELETE route needs to take the switch back.
    setSwitch(id, (await readBody(c, withTexts('path'))) as Switch);
    return c.json({ id });
  })
  .delete('/switches/:id', (c) => c.json({ removed: removeSwitch(c.req.param('id')) }));
