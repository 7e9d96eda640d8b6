/*
 * Types search terms into the app with a catalog of 5,000 made-up entries and reads from a browser
 * trace how long the page's main thread was busy at a stretch. The catalog is built once and
 * handed to the page in place of the server's answer. Each term gets a trace of its own, whose
 * longest task is kept; the median and the maximum over the terms become the figures.
 */
import type { Browser, Page } from '@playwright/test';
import type { SearchCatalogItem } from '@/courseware/search/state';
import type { Figures } from './figures';
import { median, openBrowser, servePages, signIn } from './pages';

const ENTRIES = 5000;
/** Milliseconds between two frames. */
const FRAME = 16.7;

const words = ['safety', 'service', 'season', 'till', 'ladder', 'fire', 'winter', 'parcel', 'window', 'freezer'];
/**
 * Picks words without chance, so each run searches the same text. The step is start % 7: start 9
 * and count 3 take the indexes 9, 1 and 3, "freezer service till". A start divisible by 7 repeats
 * one word.
 */
const wordsFrom = (start: number, count: number) =>
  Array.from({ length: count }, (_, index) => words[(start + index * (start % 7)) % words.length]).join(' ');

const catalog = Array.from({ length: ENTRIES }, (_, index): SearchCatalogItem => {
  const [title, description] = [`${wordsFrom(index, 4)} ${index}`, wordsFrom(index + 3, 20)];
  const metadata = { title, description, course: wordsFrom(index + 5, 3), keywords: wordsFrom(index + 1, 10) };
  return { id: `${index}`, type: 'Lesson', title, description, metadata };
});

type TraceEvent = { name: string; pid: number; tid: number; tdur?: number; args: { name?: string } };

/** The longest task of the page's main thread, in milliseconds of its own: what other programs take doesn't count. */
function longestTask(trace: Buffer): number {
  const { traceEvents: events } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  const mains = events.filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain');
  // Thread ids are compared together with process ids, since the trace covers several processes.
  const isMain = ({ pid, tid }: TraceEvent) => mains.some((main) => main.pid === pid && main.tid === tid);
  const tasks = events.filter((event) => event.name === 'RunTask' && isMain(event));
  // `tdur` is processor time of the thread in microseconds, so 16,700 becomes 16.7 ms. A task
  // without it counts as 0.
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
}

/** The longest task from the first letter of a term until its results are seen. */
async function find(browser: Browser, page: Page, term: string): Promise<number> {
  const field = page.locator('input:visible');
  await field.fill('');
  // Lets the work caused by emptying the field end before the trace begins, so that it isn't
  // counted for the new term.
  await page.waitForTimeout(1000);
  await browser.startTracing(page, { categories: ['toplevel', 'disabled-by-default-devtools.timeline'] });
  await field.pressSequentially(term, { delay: 50 });
  await field.press('Enter');
  await page.getByText(`results for '${term}'`).waitFor();
  // Tasks that follow shortly after the results appear still get into the trace.
  await page.waitForTimeout(200);
  return longestTask(await browser.stopTracing());
}

/** Whether a learner who types notices that 5,000 entries are searched. */
export async function search(): Promise<Figures> {
  const pages = await servePages();
  const browser = await openBrowser();
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, reducedMotion: 'reduce' });
    // Has to be in place before the page first asks for the catalog.
    await page.route('**/api/search/catalog', (route) => route.fulfill({ json: catalog }));
    await page.goto(`${pages.app}/login`);
    await signIn(page);
    await page.goto(`${pages.app}/search`);
    const times: number[] = [];
    // Single letters, whole words and beginnings of words ("lad", "til") take turns in one page,
    // so later terms meet whatever earlier ones left in memory.
    for (const term of ['s', 'fire', 'winter', 'e', 'window', 'lad', 'til'])
      times.push(await find(browser, page, term));
    return {
      'the longest task while a term is typed and found': { value: median(times), unit: 'ms', atMost: FRAME },
      'of all terms': { value: Math.max(...times), unit: 'ms' },
    };
  } finally {
    await browser.close();
    pages.close();
  }
}
