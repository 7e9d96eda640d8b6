/*
 * Times how soon the sign-in form can be used and weighs what was requested until then, for the
 * app and for a bare React page. Every round opens a fresh browser context for each of the two and
 * visits the address twice in it, which yields a first and a second visit. The visits are
 * collected by page and by order, and medians of each measure are taken at the end.
 */
import type { BrowserContext } from '@playwright/test';
import type { Figures } from './figures';
import { median, openBrowser, openOnPhone, servePages } from './pages';

const ROUNDS = 7;

type Visit = Awaited<ReturnType<typeof visit>>;

const KILOBYTE = 1000;

/**
 * One visit on a phone with a slow line: when the form takes what is typed, with nothing over it any more, in
 * milliseconds; and what had been asked for until then.
 */
async function visit(context: BrowserContext, address: string) {
  const { page, requests } = await openOnPhone(context);
  // Returns once the document starts to arrive, so that the polling below begins before the form
  // is there.
  await page.goto(address, { waitUntil: 'commit' });
  // Polls in every frame until the function returns something truthy, which is then the time
  // itself.
  const time = await page.waitForFunction(
    () => {
      const field = document.querySelector('form input');
      if (!field?.checkVisibility({ visibilityProperty: true })) return false;
      const { x, y, width, height } = field.getBoundingClientRect();
      // Asks what lies at the middle of the field: at x 20, y 100 with 300 by 40 pixels, that is
      // the point (170, 120). Anything lying over it is found instead, and the wait goes on.
      return document.elementFromPoint(x + width / 2, y + height / 2) === field && performance.now();
    },
    undefined,
    { polling: 'raf' },
  );
  const typable = Number(await time.jsonValue());
  // `typable` counts from the start of the navigation, `sent` is compared on the clock of the
  // epoch. With an origin of 1,000,000 and 800 ms, requests sent before 1,000,800 count.
  const begin = await page.evaluate(() => performance.timeOrigin);
  // The start page shows the form; the app goes on with it.
  const taken = await page.waitForFunction(
    () => !document.getElementById('start-form') && performance.now(),
    undefined,
    { polling: 'raf' },
  );
  // On a page without an element of that id the condition holds at the first poll.
  const answering = Number(await taken.jsonValue());
  // Requests still under way may finish before the page closes.
  await page.waitForLoadState('networkidle');
  await page.close();
  const before = requests.filter(({ sent }) => sent < begin + typable);
  const weigh = (list: typeof before) => list.reduce((sum, { size }) => sum + size, 0) / KILOBYTE;
  const script = before.filter(({ type }) => type === 'Script');
  return { typable, answering, script: weigh(script), all: weigh(before), requests: before.length };
}

/** How long a learner waits for the sign-in form, beside a bare React page in the same minutes. */
export async function signInForm(): Promise<Figures> {
  const pages = await servePages();
  const browser = await openBrowser();
  const visits = { app: { first: [], second: [] }, bare: { first: [], second: [] } } as Record<
    'app' | 'bare',
    Record<'first' | 'second', Visit[]>
  >;
  try {
    for (let round = 0; round < ROUNDS; round++) {
      // Both pages are visited in every round, so a slow spell of the machine touches both.
      for (const [name, address] of [
        ['app', `${pages.app}/login`],
        ['bare', pages.bare],
      ] as const) {
        // The new context starts with an empty cache; the second visit shares it and finds what
        // the first left there.
        const context = await browser.newContext();
        visits[name].first.push(await visit(context, address));
        visits[name].second.push(await visit(context, address));
        await context.close();
      }
    }
  } finally {
    await browser.close();
    pages.close();
  }

  // Each measure has its own median, so two of them may stem from different rounds.
  const middle = (list: Visit[], what: keyof Visit) => median(list.map((one) => one[what]));
  const { first, second } = visits.app;
  const waits = (['first', 'second'] as const).flatMap((which) => {
    const [app, bare] = [visits.app[which], visits.bare[which]];
    // Divides two medians: 1,200 ms beside 1,000 ms give 1.2.
    const times = middle(app, 'typable') / middle(bare, 'typable');
    return [
      [`${which} visit, until the form can be typed into`, { value: middle(app, 'typable'), unit: 'ms' }],
      [`${which} visit, beside a bare React page`, { value: times, unit: 'times', atMost: 1.2 }],
      [`${which} visit, until the app answers`, { value: middle(app, 'answering'), unit: 'ms' }],
    ];
  });
  return {
    'script before the form': { value: middle(first, 'script'), unit: 'kB', atMost: 5 },
    'all before the form': { value: middle(first, 'all'), unit: 'kB', atMost: 80 },
    'requests before the form': { value: middle(first, 'requests'), unit: '' },
    'all before the form, on the second visit': { value: middle(second, 'all'), unit: 'kB' },
    ...Object.fromEntries(waits),
  };
}
