import type { ScormRuntime } from '@pellum/engines/ScormRuntime';
import { showSlide } from '@pellum/slide/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readManifest } from './manifest';
import { ScormView } from './view';

const manifest = (organisations: string) => `<manifest xmlns:adlcp="http://example.com/adlcp" xml:base="course/">
  <organizations default="short">
    <organization identifier="long"><item identifierref="a"/></organization>
    <organization identifier="short">${organisations}</organization>
  </organizations>
  <resources xml:base="pages/">
    <resource identifier="a" href="a.html"/><resource identifier="b" href="b.html?x=1"/>
    <resource identifier="c" href="c.pdf" adlcp:scormtype="asset"/>
  </resources>
</manifest>`;

const item = (id: string, parameters = '', content = '') =>
  `<item identifierref="${id}" parameters="${parameters}">${content}</item>`;

test('the manifest names the chapters, and what their maker tells them', () => {
  const values = '<adlcp:masteryscore>80</adlcp:masteryscore><adlcp:datafromlms> level=2 </adlcp:datafromlms>';
  const chapters = `<item><title>Part</title>${item('b', '?y=2#end', values)}</item>${item('a')}`;
  expect(readManifest(manifest(chapters), new URL('https://example.com/p/'))).toEqual([
    {
      address: new URL('https://example.com/p/course/pages/b.html?x=1&y=2#end'),
      isAsset: false,
      launchValues: { 'cmi.student_data.mastery_score': '80', 'cmi.launch_data': 'level=2' },
    },
    { address: new URL('https://example.com/p/course/pages/a.html'), isAsset: false, launchValues: {} },
  ]);
});

type Api = ScormRuntime['api'];
type Say = (api: Api) => void;

let attempt: string;

beforeEach(() => {
  vi.useFakeTimers();
  attempt = 'first';
});
afterEach(() => {
  vi.useRealTimers();
  globalThis.__ = undefined;
});

const core = (api: Api, values: object) => {
  for (const [name, value] of Object.entries(values)) api.LMSSetValue(`cmi.core.${name}`, value);
};

/** Opens the lesson at the package, with what an earlier opening has kept. */
async function open(remembered?: unknown, chapters = item('a'), data = {}) {
  globalThis.__ = { slidedeck: { id: 'lesson', attempt } } as typeof globalThis.__;
  vi.stubGlobal('fetch', async () => new Response(manifest(chapters)));
  Reflect.deleteProperty(window, 'API');
  const shown = showSlide(ScormView, { package: 'http://localhost/p.zip', ...data }, remembered);
  const kept: { state?: unknown } = {};
  shown.view.events.on('remember', (state) => {
    kept.state = JSON.parse(JSON.stringify(state));
  });
  await vi.waitUntil(() => 'API' in window);
  const { API: api } = window as unknown as { API: Api };
  const results = () => shown.results.map(({ score, isCompleted }) => [score, isCompleted]);
  return { ...shown, api, kept, results };
}

const say =
  (lesson_status: string): Say =>
  (api) => {
    api.LMSInitialize('');
    core(api, { lesson_status });
  };
const finish: Say = (api) => {
  api.LMSInitialize('');
  api.LMSFinish('');
};

test('a package that begins again stays completed, and one that speaks of its status is taken at its word', async () => {
  let state: unknown;
  const reports = [];
  for (const speak of [say('incomplete'), finish, say('completed'), say('incomplete')]) {
    const { api, view, kept, results } = await open(state);
    speak(api);
    view.conclude();
    reports.push(results().at(-1));
    state = kept.state;
  }
  expect(reports).toEqual([
    [0, false],
    [0, false],
    [1, true],
    [1, true],
  ]);
});

test.each<[string, Say, [score: number, isCompleted: boolean]]>([
  ['ends without a word of its status', finish, [1, true]],
  ['says nothing but that it is there', () => {}, [1, true]],
  ['has kept its place', (api) => api.LMSSetValue('cmi.suspend_data', 'page 2'), [0, false]],
  ['gives points alone', (api) => core(api, { lesson_location: 'page 2', 'score.raw': 40 }), [0.4, true]],
  [
    'has no points to give',
    (api) => core(api, { 'score.raw': 0, 'score.max': 0, lesson_status: 'completed' }),
    [1, true],
  ],
  ['counts to 500', (api) => core(api, { 'score.raw': 350, 'score.max': 500, lesson_status: 'passed' }), [0.7, true]],
])('a package that %s, once the learner goes on', async (_, speak, result) => {
  const { api, element, results } = await open();
  api.LMSInitialize('');
  speak(api);
  element.querySelector<HTMLElement>('.exit-btn')?.click();
  expect(results().at(-1)).toEqual(result);
});

test.each<[string, object, [score: number, isCompleted: boolean]]>([
  ['goes on there next time', {}, [0.2, false]],
  ['is through, where the slide has no button to say so', { button: { position: 'None' } }, [0.2, true]],
])('who leaves a package that has given points, and no status yet, %s', async (_, data, result) => {
  const { api, view, results } = await open(undefined, item('a'), data);
  api.LMSInitialize('');
  core(api, { lesson_location: 'page 2', 'score.raw': 20 });
  api.LMSFinish('');
  view.conclude();
  expect(results().at(-1)).toEqual(result);
});

test('a package that has ended by itself is through, whichever way the learner leaves it', async () => {
  const { api, view, element, results } = await open();
  element.querySelector('iframe')?.dispatchEvent(new Event('load'));
  api.LMSInitialize('');
  core(api, { 'score.raw': 80 });
  api.LMSFinish('');
  vi.advanceTimersByTime(1000);
  view.conclude();
  expect(results().at(-1)).toEqual([0.8, true]);
});

test('what a package says in a window of its own still counts after its slide was left', async () => {
  const { api, view, element, results } = await open();
  const frame = element.querySelector('iframe') as HTMLIFrameElement;
  const page = frame.contentWindow as Window;
  page.open = () => ({ closed: false }) as Window;
  frame.dispatchEvent(new Event('load'));
  page.open('course.html');
  api.LMSInitialize('');
  view.conclude();
  view.destroy();
  core(api, { lesson_status: 'passed', 'score.raw': 90 });
  vi.advanceTimersByTime(1000);
  expect(results()).toEqual([
    [0, false],
    [0.9, true],
  ]);
});

test('a new attempt goes on with a package that was half done, and begins anew with one that was over', async () => {
  const first = await open();
  first.api.LMSInitialize('');
  first.api.LMSSetValue('cmi.suspend_data', 'page 2');
  first.view.conclude();
  attempt = 'second';
  const second = await open(first.kept.state);
  second.api.LMSInitialize('');
  expect(second.api.LMSGetValue('cmi.suspend_data')).toBe('page 2');
  core(second.api, { lesson_status: 'failed', 'score.raw': 40 });
  second.view.conclude();
  attempt = 'third';
  const third = await open(second.kept.state);
  third.api.LMSInitialize('');
  expect([third.api.LMSGetValue('cmi.suspend_data'), third.results()]).toEqual(['', [[0, false]]]);
});

test('a document is shown outside, and needs no more than to be opened', async () => {
  const tellHost = vi.spyOn(window, 'postMessage').mockReturnValue();
  const { results } = await open(undefined, item('c'));
  expect(tellHost.mock.lastCall?.[0]).toMatch(/url-open.*c\.pdf/);
  expect(results()).toEqual([
    [0, false],
    [1, true],
  ]);
});

test('a package that only keeps a clock has its values kept now and then, and as the learner looks away', async () => {
  const { api, view } = await open();
  const kept = vi.fn();
  view.events.on('remember', kept);
  api.LMSInitialize('');
  const tick = () => {
    api.LMSSetValue('cmi.core.session_time', '0000:00:01');
    vi.advanceTimersByTime(1000);
  };
  for (let second = 0; second < 30; second += 1) tick();
  expect(kept.mock.calls.length).toBeLessThan(4);
  kept.mockClear();
  view.setAway(true);
  expect(kept).toHaveBeenCalledOnce();
});

test('a package is not loaded again while the next slide is on its way', async () => {
  const { element } = await open();
  const frame = element.querySelector('iframe');
  element.toggleAttribute('inert', true);
  await Promise.resolve();
  expect(element.querySelector('iframe')).toBe(frame);
});

test('when a chapter ends the next one opens, and the package is complete with the last', async () => {
  const { api, view, element, results, kept } = await open(undefined, item('a') + item('b'), {
    button: { position: 'None' },
  });
  const left = vi.fn();
  view.events.on('next', left);
  const page = () => element.querySelector('iframe')?.src;
  element.querySelector('iframe')?.dispatchEvent(new Event('load'));
  expect(page()).toMatch(/a\.html$/);
  // A package may end with each of its pages.
  say('incomplete')(api);
  api.LMSFinish('');
  say('completed')(api);
  vi.advanceTimersByTime(1000);
  expect(page()).toMatch(/a\.html$/);
  api.LMSFinish('');
  await vi.advanceTimersByTimeAsync(1000);
  expect([page(), results().at(-1), left.mock.calls.length]).toEqual([
    expect.stringMatching(/b\.html/),
    [0.5, false],
    0,
  ]);

  const { API: next } = window as unknown as { API: Api };
  say('completed')(next);
  element.querySelector('iframe')?.dispatchEvent(new Event('load'));
  next.LMSFinish('');
  vi.advanceTimersByTime(1000);
  expect([results().at(-1), left.mock.calls.length]).toEqual([[1, true], 1]);
  expect(kept.state).toMatchObject({ run: { chapter: 1, isCompleted: true } });
});
