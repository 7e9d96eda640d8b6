import type { Browser, Frame, Page } from '@playwright/test';
import { median, SLOWDOWN } from './pages';

/** What a change of the screen takes: until it is drawn, and all the work that comes with it, in milliseconds. */
export type Change = { drawn: number; work: number };

export const middle = (changes: Change[]): Change => ({
  drawn: median(changes.map(({ drawn }) => drawn)),
  work: median(changes.map(({ work }) => work)),
});

/** Movements, and what a change sends, have ended by then. */
const SETTLED = 1000;

/** Slows the page down as on a phone, and watches what changes in it. */
export async function watchChanges(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const getWork = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0);
  };
  /** `change` is a script; `shown` is what can be seen after it. */
  return async (frame: Frame | Page, change: string, shown: string): Promise<Change> => {
    const before = await getWork();
    const drawn = await frame.evaluate<number>(`(async () => {
      const start = performance.now();
      ${change};
      do await new Promise(requestAnimationFrame);
      while (!document.querySelector('${shown}')?.checkVisibility());
      const { port1, port2 } = new MessageChannel();
      await new Promise((drawn) => {
        port1.onmessage = drawn;
        port2.postMessage('');
      });
      return performance.now() - start;
    })()`);
    await page.waitForTimeout(SETTLED);
    return { drawn, work: (await getWork()) - before };
  };
}

const withoutScripts = (html: string) => html.replace(/<script.*?<\/script>/gs, '');

/**
 * The same change in plain HTML: a page of which one part gives way to another, which has been there unseen. Whatever the
 * machine, nothing can be much quicker than that.
 */
export async function openStill(browser: Browser, address: string, html: string, part: string) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  await page.setContent(withoutScripts(html));
  await page.locator(part).evaluate((shown) => shown.setAttribute('data-still', 'shown'));
  const watch = await watchChanges(page);
  return async (next: string) => {
    await page.locator('[data-still=shown]').evaluate((shown, next) => {
      document.querySelector('[data-still=gone]')?.remove();
      shown.insertAdjacentHTML('afterend', next);
      const other = shown.nextElementSibling as HTMLElement;
      other.dataset.still = 'next';
      other.style.display = 'none';
    }, next);
    await page.waitForTimeout(SETTLED);
    const change = `
      const [shown, next] = ['shown', 'next'].map((state) => document.querySelector('[data-still=' + state + ']'));
      shown.style.display = 'none';
      shown.dataset.still = 'gone';
      next.style.display = '';
      next.dataset.still = 'shown'`;
    return watch(page, change, '[data-still=shown]');
  };
}
