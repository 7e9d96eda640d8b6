/*
 * Tests the SCORM slide through its view: the manifest comes from a stubbed `fetch`, time is
 * faked, and the package's part is played by calling the `API` that the run puts on `window`.
 * `open` shows one slide and gathers its results and kept state. `play` builds on it, turns a
 * one-line story into such calls, and then opens a next attempt to see what was remembered. The
 * order in `open` matters: the manifest has to be read before `API` exists, and the frame's load
 * event is fired by hand.
 */
import type { ScormRuntime } from '@pellum/engines/ScormRuntime';
import { showSlide } from '@pellum/slide/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readManifest } from './manifest';
import { ScormView } from './view';

/**
 * The organization named by `default` stands second, so a reader that simply took the first would
 * fail. The two `xml:base` values add up: `a.html` becomes `course/pages/a.html`.
 */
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

// The outer item refers to no resource, so it gives no chapter, but the item inside it does.
// `?y=2#end` has to join the query that `b.html?x=1` already has, giving `?x=1&y=2#end`, and the
// spaces around `level=2` are trimmed.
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

/**
 * `open` gives this to the lesson as its attempt. While it stays the same, a reopening continues
 * the same run; `play` changes it to begin another.
 */
let attempt: string;

beforeEach(() => {
  vi.useFakeTimers();
  attempt = 'first';
});
afterEach(() => {
  vi.useRealTimers();
  globalThis.__ = undefined;
});

/**
 * Sets the values in the order in which they are written.
 */
const core = (api: Api, values: object) => {
  for (const [name, value] of Object.entries(values)) api.LMSSetValue(`cmi.core.${name}`, value);
};

/** Opens the lesson at the package, with what an earlier opening has kept. */
async function open(remembered?: unknown, chapters = item('a'), data = {}) {
  // Has to stand before the slide is shown, because the run reads the lesson's `id` from here when
  // it creates the run-time.
  globalThis.__ = { slidedeck: { id: 'lesson', attempt } } as typeof globalThis.__;
  vi.stubGlobal('fetch', async () => new Response(manifest(chapters)));
  // An `API` left by an earlier opening would end the wait below at once, and the test would then
  // speak to the old run.
  Reflect.deleteProperty(window, 'API');
  const shown = showSlide(ScormView, { package: 'http://localhost/p.zip', ...data }, remembered);
  const kept: { state?: unknown } = {};
  shown.view.events.on('remember', (state) => {
    // The round trip through JSON takes a copy as storage would hold it, so later changes in the
    // run don't reach it.
    kept.state = JSON.parse(JSON.stringify(state));
  });
  // The run sets `API` only after the manifest was fetched and read.
  await vi.waitUntil(() => 'API' in window);
  shown.element.querySelector('iframe')?.dispatchEvent(new Event('load'));
  const { API: api } = window as unknown as { API: Api };
  const results = () => shown.results.map(({ score, isCompleted }) => [score, isCompleted]);
  const closed = vi.fn();
  shown.view.events.on('exit', closed);
  return { ...shown, api, kept, results, hasClosed: () => closed.mock.calls.length > 0 };
}

const does: Record<string, (lesson: Awaited<ReturnType<typeof open>>) => unknown> = {
  begins: ({ api }) => api.LMSInitialize(''),
  suspends: ({ api }) => core(api, { exit: 'suspend' }),
  // The second that passes here is the view's `followingTime`, after which it takes the package as
  // ended. "as it closes" leaves that second out, so the next step comes before the view has
  // decided.
  ends: ({ api }) => {
    api.LMSFinish('');
    vi.advanceTimersByTime(1000);
  },
  'as it closes': ({ api }) => api.LMSFinish(''),
  // The learner leaves by the way back, or goes on with the slide's button.
  back: ({ view }) => view.conclude(),
  button: ({ element }) => element.querySelector<HTMLElement>('.exit-btn')?.click(),
};

/**
 * Brings the result, "paused" where the lesson closes before its end, and what the package finds in the next run: the place
 * that it has kept, or nothing.
 */
async function play(story: string): Promise<[result: string, found: string]> {
  // Reversed, so that the steps come first whether or not there is a condition: "needs 80: page 5,
  // 40" gives the steps "page 5, 40" and the condition "needs 80", and a story without a colon
  // leaves the condition empty.
  const [steps = '', conditions = ''] = story.split(': ').reverse();
  const values = conditions === 'needs 80' ? '<adlcp:masteryscore>80</adlcp:masteryscore>' : '';
  const data = { button: { position: conditions === 'no button' ? 'None' : 'Below' } };
  const begin = async (state?: unknown) => {
    const lesson = await open(state, item('a', '', values), data);
    lesson.api.LMSInitialize('');
    return lesson;
  };
  let lesson = await begin();
  for (const step of steps.split(', ')) {
    const { api, kept } = lesson;
    // "350 of 500" gives 350 points of 500, "40" gives points without a maximum. A step that is no
    // number, no page and not in `does` is sent as the lesson status, so a new kind of step needs
    // its entry there.
    const [, points, most] = step.match(/^(\d+)(?: of (\d+))?$/) ?? [];
    if (step === 'again') lesson = await begin(kept.state);
    else if (points) core(api, { 'score.max': most ?? '', 'score.raw': points });
    else if (step.startsWith('page')) api.LMSSetValue('cmi.suspend_data', step);
    else if (does[step]) does[step](lesson);
    else core(api, { lesson_status: step });
  }
  // Counts only what the last opening has reported: "again" replaces `lesson`, and its results
  // with it.
  const [score, isCompleted] = lesson.results().at(-1) ?? [];
  const end = lesson.hasClosed() ? ' paused' : isCompleted ? ' completed' : '';
  // Has to change before the next opening, or the kept state would be continued as the same run.
  attempt = 'next';
  const next = await begin(lesson.kept.state);
  return [`${100 * Number(score)}${end}`, next.api.LMSGetValue('cmi.suspend_data')];
}

// What the package says, how it ends, how the learner leaves, and what comes of it. "again" opens the same run anew.
test.each<[story: string, result: string, found: string]>([
  // It says how it went.
  ['page 2, 350 of 500, passed, ends, back', '70 completed', ''],
  ['0 of 0, completed, ends, back', '100 completed', ''],
  ['page 2, 40, incomplete, ends, button', '40', 'page 2'],
  ['page 2, incomplete, suspends, ends, button', '0 paused', 'page 2'],
  // It doesn't, and ends by itself.
  ['ends, back', '100 completed', ''],
  ['page 5, 80, ends, back', '80 completed', ''],
  ['needs 80: page 5, 40, ends, back', '40', ''],
  ['page 2, ends, back', '0', 'page 2'],
  ['page 2, 20, suspends, ends, back', '20', 'page 2'],
  ['page 2, 20, suspends, ends, button', '20 paused', 'page 2'],
  ['no button: page 2, suspends, ends', '0 paused', 'page 2'],
  ['no button: page 2, ends', '100 completed', ''],
  // It doesn't, and is left before its end.
  ['page 2, 20, as it closes, back', '20', 'page 2'],
  ['page 2, 20, button', '20 completed', ''],
  ['page 2, button', '0', 'page 2'],
  ['button', '100 completed', ''],
  ['no button: page 2, 20, as it closes, back', '20 completed', ''],
  // The learner tries again.
  ['needs 80: page 5, 40, ends, begins, 90, ends, back', '90 completed', ''],
  ['needs 80: page 5, 40, button, again, 90, ends, back', '90 completed', ''],
  ['30, ends, begins, 60, failed, ends, back', '60', ''],
  ['page 5, 40, failed, back, again, as it closes, back', '40', ''],
  ['completed, back, again, page 1, incomplete, back', '100 completed', ''],
  ['incomplete, back, again, as it closes, back', '0', ''],
])('%s', async (story, result, found) => {
  // For "page 2, 350 of 500, passed, ends, back" the score is 0.7, so the result is "70
  // completed", and the next attempt finds no page, as the run before was over.
  expect(await play(story)).toEqual([result, found]);
});

test('what a package says in a window of its own still counts after its slide was left', async () => {
  const { api, view, element, results } = await open();
  const frame = element.querySelector('iframe') as HTMLIFrameElement;
  const page = frame.contentWindow as Window;
  // Replaced before the load event below, because the view wraps whatever `open` the page has at
  // that time. The wrapper then remembers the returned window, which counts as open while `closed`
  // is false.
  page.open = () => ({ closed: false }) as Window;
  frame.dispatchEvent(new Event('load'));
  page.open('course.html');
  api.LMSInitialize('');
  view.conclude();
  view.destroy();
  core(api, { lesson_status: 'passed', 'score.raw': 90 });
  // The package never finishes here. Its status and score are kept by the run's own timer, one
  // second after the first of them was set.
  vi.advanceTimersByTime(1000);
  expect(results()).toEqual([
    [0, false],
    [0.9, true],
  ]);
});

test('a document is shown outside, and needs no more than to be opened', async () => {
  // Mocked so that the address handed to the host can be read from the call.
  const tellHost = vi.spyOn(window, 'postMessage').mockReturnValue();
  const { results } = await open(undefined, item('c'));
  expect(tellHost.mock.lastCall?.[0]).toMatch(/url-open.*c\.pdf/);
  // The resource is an asset, so the run completes it without a word from the package, and
  // completion without points scores 1.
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
  // The session time is no result, so it waits for the ten-second timer: thirty ticks in thirty
  // seconds bring three keeps at most.
  expect(kept.mock.calls.length).toBeLessThan(4);
  // Cleared so that the one call expected below can only come from looking away.
  kept.mockClear();
  view.setAway(true);
  expect(kept).toHaveBeenCalledOnce();
});

test('a package is not loaded again while the next slide is on its way', async () => {
  const { element } = await open();
  const frame = element.querySelector('iframe');
  element.toggleAttribute('inert', true);
  await Promise.resolve();
  // Compares the element itself, since a new frame with the same address would load the package
  // again.
  expect(element.querySelector('iframe')).toBe(frame);
});

test.each(['None', 'Below'])(
  'when a chapter ends the next one opens, and the package is complete with the last: button %s',
  async (position) => {
    const data = { button: { position } };
    const { api, view, element, results, kept } = await open(undefined, item('a') + item('b'), data);
    const left = vi.fn();
    view.events.on('next', left);
    const page = () => element.querySelector('iframe')?.src;
    /** Where there is a button, only that leads on. */
    const goOn = async () => {
      const before = [page(), left.mock.calls.length];
      // The asynchronous variant also lets the promises behind the timers go on, which opening the
      // next chapter needs.
      await vi.advanceTimersByTimeAsync(1000);
      if (position === 'None') return;
      expect([page(), left.mock.calls.length]).toEqual(before);
      element.querySelector<HTMLElement>('.exit-btn')?.click();
      await vi.advanceTimersByTimeAsync(0);
    };
    // A package may end with each of its pages.
    api.LMSInitialize('');
    core(api, { lesson_status: 'incomplete' });
    api.LMSFinish('');
    // Begins again within the second after its end, so the view finds the package running and
    // stays on the page.
    api.LMSInitialize('');
    core(api, { lesson_status: 'completed' });
    vi.advanceTimersByTime(1000);
    expect(page()).toMatch(/a\.html$/);
    api.LMSFinish('');
    await goOn();
    // The first chapter brings 1 of 2, so 0.5, and the package isn't complete before its last
    // chapter.
    expect([page(), results().at(-1), left.mock.calls.length]).toEqual([
      expect.stringMatching(/b\.html/),
      [0.5, false],
      0,
    ]);

    // Each chapter gets a run-time of its own, so `API` has to be read again; the run ignores
    // reports from the earlier one.
    const { API: next } = window as unknown as { API: Api };
    next.LMSInitialize('');
    core(next, { lesson_status: 'completed' });
    // Tells the view that the second page is there. While a page is loading, an end doesn't lead
    // on.
    element.querySelector('iframe')?.dispatchEvent(new Event('load'));
    next.LMSFinish('');
    await goOn();
    // Both chapters together give (1 + 1) / 2 = 1, and the slide is left exactly once.
    expect([results().at(-1), left.mock.calls.length]).toEqual([[1, true], 1]);
    expect(kept.state).toMatchObject({ run: { chapter: 1, isCompleted: true } });
  },
);

test('nothing leads past a chapter whose page did not come, and it can be opened again', async () => {
  const data = { package: 'p.zip', button: { position: 'None' } };
  const { api, view, element } = await open(undefined, item('a') + item('b'), data);
  const left = vi.fn();
  view.events.on('next', left);
  const click = (selector: string) => element.querySelector<HTMLElement>(selector)?.click();
  api.LMSInitialize('');
  core(api, { lesson_status: 'completed' });
  api.LMSFinish('');
  // The manifest is already read by now, so what fails below is the chapter's page.
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  // The learner doesn't wait until the next chapter opens by itself.
  click('.exit-btn');
  await vi.advanceTimersByTimeAsync(3000);
  const page = () => element.querySelector('iframe')?.src;
  expect([left.mock.calls.length, page()]).toEqual([0, '']);
  vi.stubGlobal('fetch', fetch);
  // The run moved on to the second chapter before its page failed. With no values yet that chapter
  // isn't over, so opening again stays on `b.html` and skips nothing.
  click('.package-again');
  await vi.advanceTimersByTimeAsync(0);
  expect(page()).toMatch(/b\.html/);
});

test('a package may lie on another site, whose pages nobody may read', async () => {
  // Browsers give null for the document of a frame from another origin. The view then can't follow
  // its windows, but must not report the package as missing.
  vi.spyOn(HTMLIFrameElement.prototype, 'contentDocument', 'get').mockReturnValue(null);
  const { element } = await open(undefined, item('a'), { package: 'https://example.com/p.zip' });
  expect(element.querySelector('.package-notice')).toBeNull();
});
