/*
 * Leaves the app open while time passes or something changes elsewhere, then has the learner come
 * back and checks that the screen has caught up. The return is played by a visibilitychange event
 * sent by hand, since the page under test is never really hidden. Tables hold the cases, and the
 * loops below them make one test of each row. What changes meanwhile is set in the back end, in
 * the page's clock or in the replies on their way. The last test lets the release itself be
 * replaced behind an open sign-in form.
 */
import { elsewhere } from './elsewhere';
import { enter, expect, test } from './fixtures';

const none = { items: [], totalCount: 0 };

/** What a screen shows, and who says otherwise once the learner comes back to the app. */
const screens = [
  { address: '/home', text: 'Featured course', path: '/api/banners/sync', body: [] },
  {
    address: '/discussion/hardest-customer',
    text: 'She wanted her money',
    path: '/api/app/discussions/*/posts',
    body: none,
  },
];

/**
 * In milliseconds: 60 * 60,000 = 3,600,000.
 */
const HOUR = 60 * 60_000;

// What is left in news, the path and the body, is just what backend.set needs besides the
// username.
for (const { address, text, ...news } of screens) {
  for (const isLineLate of [false, true]) {
    const name = `${address} is renewed when the learner comes back to it${isLineLate ? ', a moment before the line' : ''}`;
    test(name, async ({ page, backend, signIn }) => {
      const { username } = await signIn();
      await page.setViewportSize({ width: 390, height: 844 });
      // The clock has to be in place before the app loads, so that the app's timers and dates go
      // by it.
      await page.clock.install();
      await page.goto(address);
      await expect(page.getByText(text)).toBeVisible();
      // The new reply may be set only when the first requests are done. One still under way could
      // fetch it early, and the text would vanish without any return.
      await page.waitForLoadState('networkidle');
      await backend.set({ ...news, username });
      // Timers sleep as long as the phone does.
      await page.clock.setSystemTime(Date.now() + HOUR);
      // Just the first request after the return is lost. The screen must ask again by itself, as
      // the test does nothing more.
      if (isLineLate) await page.route(`**${news.path}*`, (route) => route.abort(), { times: 1 });
      await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
      await expect(page.getByText(text)).toHaveCount(0);
    });
  }
}

/** Each in a course that has just begun anew, so that it can be played. */
const lessons: [id: string, successful: boolean, after: string][] = [
  ['state-half-done', true, 'This lesson is complete'],
  ['state-failed', false, 'This lesson is locked'],
];

for (const [id, successful, after] of lessons) {
  test(`/lesson/${id} says "${after}" when it was played elsewhere meanwhile`, async ({ page, backend, signIn }) => {
    const other = elsewhere(backend, await signIn());
    // This comes before the page opens, so the learner sees a lesson that can be started; what
    // happens elsewhere afterwards is the news.
    await other.beginAnew('lesson-states');
    await page.goto(`/lesson/${id}`);
    await expect(page.getByTestId('start-lesson')).toBeVisible();
    await page.waitForLoadState('networkidle');
    await other.finish(id, { successful, score: successful ? 100 : 0 });
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await expect(page.getByText(after)).toBeVisible();
  });
}

/**
 * Reckons by the clock of the test run, which does not leap with that of the page.
 */
const later = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

type Reply = Record<string, object>;

/** What a screen says, and what it says so many hours later, when the learner comes back to it. */
const texts: [
  address: string,
  before: string,
  hours: number,
  after: string,
  path?: string,
  change?: (reply: Reply) => void,
][] = [
  ['/leaderboards', 'Ends today', 24, 'Ended 1 day ago'],
  ['/notifications', '12 minutes ago', 48, '2 days ago'],
  [
    '/course/service',
    'This course will be available on',
    24,
    'Serving customers',
    'courses/service/sync',
    ({ courseInfo }) => Object.assign(courseInfo ?? {}, { planning: { start: later(24), end: later(99) } }),
  ],
  [
    '/brain-boost',
    'Your next session will be ready in',
    3,
    'Questions',
    'brainboost/sessions',
    (reply) => Object.assign(reply, { slideCount: 0, availableFrom: later(2).replace('Z', '') }),
  ],
];

// A row without a path has no change either, so its replies would pass through as they are.
for (const [address, before, hours, after, path = 'none', change] of texts) {
  test(`${address} no longer says "${before}" when that is over`, async ({ page, signIn }) => {
    await signIn({ user: { ks: { notificationsEnabled: true } } });
    await page.setViewportSize({ width: 390, height: 844 });
    await page.clock.install();
    let isOver = false;
    await page.route(`**/api/${path}*`, async (route) => {
      const response = await route.fetch();
      const json = await response.json();
      // A course gets its dates before and after the leap. Its start is 24 hours ahead by the
      // clock of the test, and the page's own clock has then gone on by 24 hours, so the page
      // finds it reached. The brain boost is changed only until the wait is over, and then gets
      // the real reply.
      if (!isOver || path.startsWith('courses')) change?.(json);
      await route.fulfill({ response, json });
    });
    await page.goto(address);
    await expect(page.getByText(before).first()).toBeVisible();
    isOver = true;
    // Unlike setSystemTime above, fastForward also fires the timers that have come due, each at
    // most once.
    await page.clock.fastForward(hours * HOUR);
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await expect(page.getByText(before)).toHaveCount(0);
    await expect(page.getByText(after).first()).toBeVisible();
  });
}

for (const isReplaced of [false, true]) {
  test(`a sign-in form leads into the release that there is by then, a new one: ${isReplaced}`, async ({
    page,
    learner,
  }) => {
    await page.goto('/course/service');
    await expect(page.getByTestId('input-username')).toBeVisible();
    await page.waitForLoadState('networkidle');
    // Counts loads of the whole page from here on; the one by goto is already past.
    let pages = 0;
    await page.route(
      (url) => url.pathname === '/' || url.pathname.endsWith('.js') || url.pathname === '/course/service',
      async (route) => {
        const request = route.request();
        if (request.isNavigationRequest() && request.frame() === page.mainFrame()) pages += 1;
        // The count goes up before this line, so the load of a new page is itself let through, and
        // so is all that follows it. Until then a replaced release answers scripts with 404 and
        // the addresses with another page.
        if (!isReplaced || pages) await route.continue();
        else if (request.url().endsWith('.js')) await route.fulfill({ status: 404, body: '' });
        else await route.fulfill({ contentType: 'text/html', body: 'Another release' });
      },
    );
    await enter(page, learner.username, learner.password);
    await expect(page.getByTestId('card-greeting')).toBeVisible();
    // Number(true) is 1 and Number(false) is 0: a replaced release takes exactly one load of the
    // page, and an unchanged one takes none.
    expect(pages).toBe(Number(isReplaced));
  });
}
