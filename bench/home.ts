import type { Figures } from './figures';
import { median, openBrowser, openOnPhone, servePages, signIn } from './pages';

const ROUNDS = 5;

/** What comes between the sign-in form and a home screen with its courses, on a phone with a slow line. */
export async function home(): Promise<Figures> {
  const pages = await servePages();
  const browser = await openBrowser();
  const visits: { script: number; requests: number; time: number }[] = [];
  try {
    const startPage = await (await fetch(`${pages.app}/login`)).text();
    // It names what the app starts with, which comes as soon as the form shows.
    const isOfForm = (url: string) => startPage.includes(url.replace(/.*\//, ''));
    for (let round = 0; round < ROUNDS; round++) {
      const context = await browser.newContext();
      const { page, requests } = await openOnPhone(context);
      await page.goto(`${pages.app}/login`);
      await signIn(page);
      const begin = Date.now();
      await page.locator('[data-testid^="CourseCard-"]').first().waitFor();
      const time = Date.now() - begin;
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
  const middle = (what: keyof (typeof visits)[number]) => median(visits.map((visit) => visit[what]));
  return {
    'script between the form and home': { value: middle('script'), unit: 'kB', atMost: 115 },
    'files of it': { value: middle('requests'), unit: '' },
    'until the first course shows': { value: middle('time'), unit: 'ms' },
  };
}
