/*
 * Plays the part of a SCORM package against the runtime's API, and checks the values and errors it
 * gets and what is kept of the attempt. run() joins the two halves: the attempt supplies the
 * runtime's first data and takes its reports back. A session goes from LMSInitialize through
 * values to LMSCommit or LMSFinish, with settle() where the final status is wanted.
 */
import { expect, test } from 'vitest';
import { ScormAttemptData, type ScormCmiMap } from './ScormAttemptData';
import { ScormRuntime } from './ScormRuntime';

function run(previous?: ScormCmiMap, launchValues = {}) {
  const attempt = new ScormAttemptData('lesson-1', false, 'Zoë', 'learner-1', previous);
  const ends: boolean[] = [];
  // ends gets one entry for each report: a commit adds false, and LMSFinish adds true.
  const runtime = new ScormRuntime(attempt.initialData(), launchValues, (report, isFinished) => {
    attempt.processScormPlayerData(report);
    ends.push(isFinished);
  });
  return { api: runtime.api, runtime, attempt, ends };
}

test('a package is left in the middle, and goes on from there', () => {
  const { api, attempt, ends } = run();
  expect(attempt.attemptData()).toBeUndefined();
  expect(api.LMSInitialize('')).toBe('true');
  expect(['entry', 'lesson_status', 'student_name'].map((name) => api.LMSGetValue(`cmi.core.${name}`))).toEqual([
    'ab-initio',
    'not attempted',
    'Zoë',
  ]);
  api.LMSSetValue('cmi.core.lesson_location', 'page 3');
  api.LMSSetValue('cmi.core.session_time', '0000:59:30');
  api.LMSSetValue('cmi.core.exit', 'suspend');
  api.LMSCommit('');
  api.LMSFinish('');
  expect(ends).toEqual([false, true]);

  const { api: later } = run(structuredClone(attempt.attemptData()));
  later.LMSInitialize('');
  const values = ['entry', 'lesson_status', 'lesson_location', 'total_time', 'student_name'];
  // The package set no status, so "not attempted" has become "incomplete", and the session's 59:30
  // has been added to a total of zero.
  expect(values.map((name) => later.LMSGetValue(`cmi.core.${name}`))).toEqual([
    'resume',
    'incomplete',
    'page 3',
    '0000:59:30',
    'Zoë',
  ]);
});

// The mastery score decides only when the package gives a score and no status of its own: 79 fails
// against 80, and 100 passes. Without a score, or without a usable number to reach, the end is
// "completed". A status of "incomplete" set by the package stays even with 100.
test.each([
  ['completed', {}, {}],
  ['completed', { mastery_score: '80' }, {}],
  ['failed', { mastery_score: '80' }, { 'score.raw': '79' }],
  ['passed', { mastery_score: '80' }, { 'score.raw': '100' }],
  ['incomplete', { mastery_score: '80' }, { 'score.raw': '100', lesson_status: 'incomplete' }],
  ['completed', { mastery_score: 'much' }, { 'score.raw': '1' }],
])('it is %s in the end where %j is needed and the package says %j', (status, needed, said) => {
  const launchValues = Object.entries(needed).map(([name, value]) => [`cmi.student_data.${name}`, value]);
  const { api, runtime, attempt } = run(undefined, Object.fromEntries(launchValues));
  api.LMSInitialize('');
  for (const [name, value] of Object.entries(said)) api.LMSSetValue(`cmi.core.${name}`, value);
  api.LMSFinish('');
  runtime.settle();
  expect(attempt.attemptData()?.['cmi.core.lesson_status']?.value).toBe(status);
});

test('a package that loads its page anew goes on with what it has said, whether it has finished or not', () => {
  const { api, runtime, attempt } = run();
  // The first round ends without LMSFinish, like a page that is simply loaded anew. begun is read
  // before anything is set, so it shows what the round before left behind.
  const sessions = ['', 'finished'].map((end) => {
    api.LMSInitialize('');
    const begun = ['entry', 'lesson_location', 'total_time'].map((name) => api.LMSGetValue(`cmi.core.${name}`));
    api.LMSSetValue('cmi.core.lesson_location', `page 2 ${end}`);
    api.LMSSetValue('cmi.core.session_time', '0000:01:00');
    if (end) api.LMSFinish('');
    return begun;
  });
  // The minute of the first round is in the total although that round never finished.
  expect(sessions).toEqual([
    ['ab-initio', '', '0000:00:00'],
    ['resume', 'page 2 ', '0000:01:00'],
  ]);
  expect(api.LMSInitialize('')).toBe('true');
  expect(api.LMSGetValue('cmi.core.lesson_location')).toBe('page 2 finished');
  // In a window of its own, it may still be on any page.
  runtime.settle();
  // Here settle() comes while a session is open again, so the attempt is not completed as it is
  // after LMSFinish in the test above.
  expect(attempt.attemptData()?.['cmi.core.lesson_status']?.value).toBe('not attempted');
});

type Api = ReturnType<typeof run>['api'];

// Each row gives a call, its result and the error code after it, 0 for none. Index 0 adds to an
// empty list, while index 1 would leave a gap and gets 201. The long suspend data has 5 * 9999 =
// 49,995 characters.
test.each<[string, (api: Api) => string, string, number]>([
  ['lists what an element holds', (api) => api.LMSGetValue('cmi.core.score._children'), 'raw,min,max', 0],
  ['counts', (api) => api.LMSGetValue('cmi.interactions._count'), '0', 0],
  ['adds to a list', (api) => api.LMSSetValue('cmi.interactions.0.objectives.0.id', 'a'), 'true', 0],
  ['leaves no gap in a list', (api) => api.LMSSetValue('cmi.objectives.1.id', 'a'), 'false', 201],
  ['knows no such element', (api) => api.LMSGetValue('cmi.core.shoe_size'), '', 201],
  ['finds no children', (api) => api.LMSGetValue('cmi.core.exit._children'), '', 202],
  ['finds no list', (api) => api.LMSGetValue('cmi.core._count'), '', 203],
  ['keeps its keywords', (api) => api.LMSSetValue('cmi.core._children', 'a'), 'false', 402],
  ['keeps the learner', (api) => api.LMSSetValue('cmi.core.student_id', 'a'), 'false', 403],
  ['tells no secrets', (api) => api.LMSGetValue('cmi.core.exit'), '', 404],
  ['checks values', (api) => api.LMSSetValue('cmi.core.score.raw', 'many'), 'false', 405],
  ['has more points than the standard knows', (api) => api.LMSSetValue('cmi.core.score.raw', '350'), 'true', 0],
  ['has much to keep', (api) => api.LMSSetValue('cmi.suspend_data', 'page\n'.repeat(9999)), 'true', 0],
  ['begins twice', (api) => api.LMSInitialize(''), 'true', 0],
  ['takes no argument here', (api) => api.LMSCommit('now'), 'false', 201],
])('a package that runs %s', (_, call, result, error) => {
  const { api } = run();
  // One string checks two calls: before LMSInitialize the value is empty and the code is 301. The
  // code has to be read second, since it belongs to the call before it.
  expect(api.LMSGetValue('cmi.core.entry') + api.LMSGetLastError()).toBe('301');
  api.LMSInitialize('');
  expect([call(api), api.LMSGetLastError()]).toEqual([result, String(error)]);
});
