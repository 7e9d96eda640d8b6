/*
 * Puts content and services of other hosts next to the app and checks what they can do and learn.
 * Routes play these hosts, so that nothing depends on a real one. One half of the tests embeds a
 * page in a lesson and then shows that the lesson still runs; the other collects what is sent to
 * outside services and searches it as text.
 */
import type { BrowserContext, Page } from '@playwright/test';
import config from '../playwright.config';
import { expect, test } from './fixtures';
import { playerOf, startLesson } from './lessons';

// Pages of other hosts run in processes of their own, as they do for learners.
const { args = [], ...launchOptions } = config.use?.launchOptions ?? {};
// `launchOptions` is replaced as a whole, so the configured options and arguments are spread in
// again; otherwise they would be lost for these tests.
test.use({ launchOptions: { ...launchOptions, args: [...args, '--site-per-process'] } });

const stranger = 'https://stranger.example';

/** Opens a lesson with a package on a stranger's host, which answers everything with this page. */
async function openStranger(page: Page, body: string) {
  await page.route(`${stranger}/**`, (route) => route.fulfill({ contentType: 'text/html', body }));
  // The real reply is fetched, and only its first item is changed: its `scorm` slide becomes an
  // `aicc` one whose package lies on the stranger's host. Without such a slide `Object.assign`
  // would throw on undefined. The route has to be set before the lesson starts.
  await page.route('**/api/lessons/sync*', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    const slide = json.items[0].configuration.slides.find(({ type }: { type: string }) => type === 'scorm');
    Object.assign(slide, { type: 'aicc', data: { package: stranger } });
    await route.fulfill({ response, json });
  });
  const player = await startLesson(page, 'package');
  await player.getByRole('button', { name: "let's go" }).click();
  return player.frameLocator('.slide.active iframe');
}

/**
 * Shows that the app and its player are still there: the exit button works and leads on to the
 * next heading.
 */
async function expectLessonGoesOn(page: Page) {
  await playerOf(page).locator('.exit-btn').click();
  await expect(playerOf(page).getByRole('heading', { name: 'Good to know' })).toBeVisible();
}

test('a page that a lesson embeds can not speak as the player', async ({ page, signIn }) => {
  await signIn();
  await page.addInitScript(() => {
    // The script runs in every frame, so the condition limits the listener to the top page. Only a
    // message whose `source` is null sets `isTold`, which proves that its frame was gone on
    // arrival.
    if (window === top) addEventListener('message', ({ source }) => source || Object.assign(window, { isTold: true }));
  });
  // When the message arrives, its frame is gone, and nobody can tell whose it was.
  const script = "frames[0].eval('top.postMessage(parent.name, `*`)'); document.querySelector('iframe').remove()";
  const message = JSON.stringify({ lessonId: 'package', event: 'exit', payload: {} });
  await openStranger(
    page,
    `<iframe name='${message}' src="data:text/html,<iframe></iframe><script>${script}</script>"></iframe>`,
  );
  await page.waitForFunction('window.isTold');
  await expectLessonGoesOn(page);
});

test('nothing that a learner presses in a lesson takes the place of the app', async ({ page, signIn }) => {
  await signIn();
  const content = await openStranger(
    page,
    `<a href="/sign-in" target="_top">Next</a>
     <form action="/sign-in" target="_top"><button>Send</button></form>
     <button onclick="top.location = '/sign-in'">Play</button>`,
  );
  await content.getByRole('link', { name: 'Next' }).click();
  // Had a link, form or script replaced the top page, the player would be missing in the check
  // that follows.
  for (const name of ['Send', 'Play']) await content.getByRole('button', { name }).click();
  await expectLessonGoesOn(page);
});

type Heard = { analytics: string[]; links: string[] };

/** Gives outside services their keys, and plays their part. */
async function openServices(context: BrowserContext): Promise<Heard> {
  const heard: Heard = { analytics: [], links: [] };
  await context.route('**/settings.js', async (route) => {
    const response = await route.fetch();
    // The keys are appended to the real settings and so are set after them; where `__ENV__` is
    // missing, nothing happens.
    const keys =
      "globalThis.__ENV__ && Object.assign(__ENV__, { SEGMENT_PUBLIC_KEY: 'key', PUBLIC_BRANCH_KEY: 'key_live_a' })";
    await route.fulfill({ response, body: `${await response.text()}\n${keys}` });
  });
  // Whatever goes out by https counts as outside, so the app itself must come by plain http.
  await context.route(/^https:/, async (route) => {
    const request = route.request();
    const isAnalytics = request.url().includes('segment');
    // Address and body form one string, so a search covers both.
    heard[isAnalytics ? 'analytics' : 'links'].push(request.url() + request.postData());
    if (isAnalytics) await route.fulfill({ json: { integrations: { 'Segment.io': { apiKey: 'key' } } } });
    else await route.abort();
  });
  return heard;
}

const toHear = (messages: string[], text: string) =>
  expect.poll(() => messages.find((message) => message.includes(text))).toBeDefined();

test('outside services hear of no secret in an address', async ({ page, context, backend, learner }) => {
  const { username } = learner;
  const heard = await openServices(context);
  await page.goto('/login');
  await toHear(heard.links, 'key_live_a');
  await toHear(heard.analytics, '"name":"login"');
  // The page without a secret has shown that both services are at work. Setting the length empties
  // the very array that the handler fills; a new one would stay empty and prove nothing.
  heard.links.length = 0;

  await page.request.post(`${backend.address}/api/v2/email/forgot-password`, { data: { email: username } });
  const address = await backend.mailedLink(username);
  await page.goto(address);
  await toHear(heard.analytics, '"name":"resetPassword"');
  const token = await backend.mailedToken(username);
  await page.goto(`/home?token=${token}`);
  await toHear(heard.analytics, '"name":"home"');
  // If the mailed link has no `secret` parameter, the whole address counts as the secret.
  const secrets = [new URL(address).searchParams.get('secret') ?? address, token];
  expect(heard.analytics.filter((message) => secrets.some((secret) => message.includes(secret)))).toEqual([]);
  expect(heard.links).toEqual([]);
});

test('whoever signs out in one tab is nobody to the analytics service in the others', async ({
  page,
  context,
  signIn,
}) => {
  const { id } = await signIn();
  const { analytics } = await openServices(context);
  await page.goto('/home');
  await toHear(analytics, `"userId":"${id}"`);
  const other = await context.newPage();
  await other.goto('/profile');
  await other.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/login');
  const signInPages = () => analytics.filter((message) => message.includes('"name":"login"'));
  // Each of the two tabs ends on the login page and reports it once, hence two messages, and both
  // must come without a user.
  await expect.poll(signInPages).toHaveLength(2);
  for (const message of signInPages()) expect(message).toContain('"userId":null');
});
