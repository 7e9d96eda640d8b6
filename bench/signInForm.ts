import { firstVisit, median, openBrowser, servePages } from './pages';

const ROUNDS = 12;

/** How long a newcomer waits for the sign-in form, beside a bare React page, and how much script it takes. */
export async function signInForm() {
  const pages = await servePages();
  const browser = await openBrowser();
  const app: Awaited<ReturnType<typeof firstVisit>>[] = [];
  const bare: typeof app = [];
  try {
    for (let round = 0; round < ROUNDS; round++) {
      app.push(await firstVisit(browser, `${pages.app}/login`, 'form input'));
      bare.push(await firstVisit(browser, pages.bare, 'form input'));
    }
  } finally {
    await browser.close();
    pages.close();
  }
  const appTime = median(app.map(({ time }) => time));
  const bareTime = median(bare.map(({ time }) => time));
  return {
    'compressed script until the form can be used': `${(median(app.map(({ scriptBytes }) => scriptBytes)) / 1000).toFixed(1)} kB (at most 180)`,
    'time until the form can be used': `${appTime.toFixed(0)} ms`,
    'the same for a bare React page': `${bareTime.toFixed(0)} ms`,
    ratio: (appTime / bareTime).toFixed(2),
  };
}
