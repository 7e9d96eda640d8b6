import type { CDPSession, Page } from '@playwright/test';
import { openBrowser, servePages, signIn } from './pages';

const CHANGES = 100;
const ROUNDS = 8;

/** Menus and single screens, two panes, and what opens beside another. */
const addresses = ['/home', '/course/5', '/briefcase-document/5/9', '/profile', '/path/7', '/search', '/lesson/40'];

const changeScreens = (page: Page) =>
  page.evaluate(
    async ([urls, times]) => {
      for (let i = 0; i < times; i++) {
        __router.trigger(urls[i % urls.length], false);
        await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn, 20)));
      }
      __router.trigger('/home', false);
    },
    [addresses, CHANGES] as const,
  );

/** Bytes of objects that are still in use, and elements of the page. */
async function measure(session: CDPSession) {
  await new Promise((settled) => setTimeout(settled, 1000));
  await session.send('HeapProfiler.collectGarbage');
  const { metrics } = await session.send('Performance.getMetrics');
  const read = (name: string) => metrics.find((metric) => metric.name === name)?.value ?? 0;
  return { heap: read('JSHeapUsedSize'), nodes: read('Nodes') };
}

/** What changes of screen leave behind. It may grow at first, as code and pictures load, and has to level off. */
export async function memory() {
  const pages = await servePages();
  const browser = await openBrowser();
  const result: Record<string, string> = {};
  try {
    const page = await browser.newPage({ reducedMotion: 'reduce' });
    await page.goto(`${pages.app}/login`);
    await signIn(page);
    const session = await page.context().newCDPSession(page);
    await session.send('Performance.enable');
    let before = await measure(session);
    for (let round = 1; round <= ROUNDS; round++) {
      await changeScreens(page);
      const after = await measure(session);
      result[`left by changes ${(round - 1) * CHANGES + 1} to ${round * CHANGES}`] =
        `${((after.heap - before.heap) / 1000).toFixed(0)} kB, ${after.nodes - before.nodes} elements`;
      before = after;
    }
    result['in use at the end'] = `${(before.heap / 1e6).toFixed(1)} MB`;
  } finally {
    await browser.close();
    pages.close();
  }
  return result;
}
