/*
 * Measures the way to the home screen in two ways: coming back to it from the search, and reaching
 * it for the first time after signing in. The returns are timed in one long-lived page, in turn
 * with the same swap in plain HTML. The first visits follow, one browser context for each, on a
 * slowed line and processor. Medians of both end up in one set of figures, where the budgets are
 * on script size and on the ratios to plain HTML.
 */
import type { Browser } from '@playwright/test';
import { type Change, middle as middleChange, openStill, watchChanges } from './changes';
import type { Figures } from './figures';
import { median, openBrowser, openOnPhone, servePages, signIn } from './pages';

const ROUNDS = 5;

const RETURNS = 20;
const CARD = '[data-testid^="CourseCard-"]';

/** Back from the search, where learners are most of the time; and the same change in plain HTML, in the same minutes. */
async function comeBack(browser: Browser, app: string) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(`${app}/login`);
  await signIn(page);
  await page.locator(CARD).first().waitFor();
  const watch = await watchChanges(page);
  const open = (name: string, shown: string) =>
    watch(page, `document.querySelector('nav [href="/${name}"]').click()`, shown);
  const htmlOf = (view: string) => page.locator(view).evaluate((view) => view.outerHTML);
  // Both are taken while home is showing. The whole page becomes the plain copy, and the part is
  // what gets swapped back into it later.
  const [html, home] = [await page.content(), await htmlOf('#route-view-home')];
  await open('search', '#route-view-search input');
  const search = await htmlOf('#route-view-search');
  // `setContent` keeps the address of the page, so opening a file of the app first lets relative
  // addresses in the copy lead to the app.
  const openInHtml = await openStill(browser, `${app}/settings.js`, html, '#route-view-home');
  const returns: { app: Change[]; html: Change[] } = { app: [], html: [] };
  for (let round = 0; round < RETURNS; round++) {
    // The copy starts on home and the app on the search. Each round therefore moves the copy to
    // the search untimed, records both returns, and takes the app to the search for the next
    // round.
    await openInHtml(search);
    returns.html.push(await openInHtml(home));
    returns.app.push(await open('home', CARD));
    await open('search', '#route-view-search input');
  }
  await page.close();
  return { app: middleChange(returns.app), html: middleChange(returns.html) };
}

/** What comes between the sign-in form and a home screen with its courses, on a phone with a slow line. */
export async function home(): Promise<Figures> {
  const pages = await servePages();
  const browser = await openBrowser();
  const visits: { script: number; requests: number; time: number }[] = [];
  let back: Awaited<ReturnType<typeof comeBack>>;
  try {
    back = await comeBack(browser, pages.app);
    const startPage = await (await fetch(`${pages.app}/login`)).text();
    // It names what the app starts with, which comes as soon as the form shows.
    const isOfForm = (url: string) => startPage.includes(url.replace(/.*\//, ''));
    for (let round = 0; round < ROUNDS; round++) {
      // A new context has an empty cache, so each round loads the scripts over the line again.
      const context = await browser.newContext();
      const { page, requests } = await openOnPhone(context);
      await page.goto(`${pages.app}/login`);
      await signIn(page);
      // `signIn` returns once the address is that of home, so the time runs from there to the
      // first card.
      const begin = Date.now();
      await page.locator(CARD).first().waitFor();
      const time = Date.now() - begin;
      // Filtered as soon as the card shows, which leaves out scripts asked for later. The entries
      // are shared with `openOnPhone`, which fills in a size when its file has finished; that is
      // why the sum waits until the network is idle.
      const script = requests.filter(({ url }) => url.endsWith('.js') && !isOfForm(url));
      await page.waitForLoadState('networkidle');
      visits.push({
        script: script.reduce((sum, { size }) => sum + size, 0) / 1000,
        requests: new Set(script.map(({ url }) => url)).size,
        time,
      });
      await context.close();
    }
  } finally {
    await browser.close();
    pages.close();
  }
  // The median is taken for each quantity alone, so the three may stem from different visits.
  const middle = (what: keyof (typeof visits)[number]) => median(visits.map((visit) => visit[what]));
  return {
    'script between the form and home': { value: middle('script'), unit: 'kB', atMost: 115 },
    'files of it': { value: middle('requests'), unit: '' },
    'until the first course shows': { value: middle('time'), unit: 'ms' },
    'back to it, until it is drawn': { value: back.app.drawn, unit: 'ms' },
    'beside plain HTML': { value: back.app.drawn / back.html.drawn, unit: 'times', atMost: 3 },
    'work for that': { value: back.app.work, unit: 'ms' },
    'work beside plain HTML': { value: back.app.work / back.html.work, unit: 'times', atMost: 4 },
  };
}
