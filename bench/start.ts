/*
 * Measures how long a signed-in learner waits until the launch screen is gone, first with little
 * on the device and then with thousands of stored records. Two pages share one browser context and
 * so one sign-in and one database: the first signs in and later fills the database, the second is
 * slowed down and measured. The order matters, because the empty case can't be measured once the
 * copies are there.
 */
import type { Page } from '@playwright/test';
import { courseInfo, findCourse, findLesson } from '../backend/courseware';
import { cloneLearner } from '../backend/learners';
import type { Figures } from './figures';
import { median, openBrowser, SLOWDOWN, servePages, signIn } from './pages';

const COPIES = 2000;
const SLIDES = 20;
const ROUNDS = 5;

/** Puts so many courses on the device, with a whole lesson of each. */
async function fillDevice(page: Page) {
  const [course, lesson] = [findCourse('service'), findLesson('slide-types')];
  if (!course || !lesson) throw new Error('The sample organisation has changed');
  // Keeps at most the first 20 slides, which bounds the size of each copied lesson.
  const slides = lesson.configuration.slides.slice(0, SLIDES);
  const samples = {
    courses: courseInfo(cloneLearner('ada@example.com'), course),
    lessons: { ...lesson, configuration: { ...lesson.configuration, slides } },
  };
  await page.evaluate(
    ([records, count]) =>
      new Promise<void>((done, failed) => {
        // Without a version this opens the database as it stands, so the `state` store must exist
        // already.
        const opening = indexedDB.open('ks');
        opening.onsuccess = () => {
          const transaction = opening.result.transaction('state', 'readwrite');
          const store = transaction.objectStore('state');
          // The puts are made inside this callback, while the transaction is still active, so all
          // 4,000 records belong to one transaction.
          store.get('owner').onsuccess = ({ target }) => {
            const owner = (target as IDBRequest<string>).result;
            for (const [kind, record] of Object.entries(records)) {
              for (let number = 0; number < count; number++) {
                const id = `copy-${number}`;
                // The last part of the key tells the copies apart: the first course ends in
                // 'courses', 'courses', 'copy-0'. The same id replaces those inside the record.
                store.put({ ...record, id, courseId: id }, [owner, 'offline', 'courseware', kind, kind, id]);
              }
            }
          };
          // Done only when the transaction has been committed, so the next visit finds every copy.
          transaction.oncomplete = () => done(opening.result.close());
          transaction.onabort = () => failed(transaction.error);
        };
      }),
    [samples, COPIES] as const,
  );
}

/** Until a learner who comes back sees their courses, on a phone with a slow processor. */
export async function start(): Promise<Figures> {
  const pages = await servePages();
  const browser = await openBrowser();
  try {
    const context = await browser.newContext();
    const first = await context.newPage();
    await first.goto(`${pages.app}/login`);
    await signIn(first);
    // Waits for a course card, so that signing in has led to visible courses before anything is
    // timed.
    await first.locator('[data-testid^="CourseCard-"]').first().waitFor();
    const page = await context.newPage();
    const devtools = await context.newCDPSession(page);
    // Applies to this page's session alone; the page that fills the database isn't slowed down.
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const visit = async () => {
      const times: number[] = [];
      for (let round = 0; round < ROUNDS; round++) {
        const begin = Date.now();
        await page.goto(`${pages.app}/home`);
        // Also satisfied when no such element exists.
        await page.getByTestId('launch-screen').waitFor({ state: 'hidden' });
        times.push(Date.now() - begin);
      }
      return median(times);
    };
    // Has to come before the device is filled.
    const empty = await visit();
    // Leaves the app's page but stays on its origin, so `indexedDB` there reaches the same
    // database.
    await first.goto(`${pages.app}/settings.js`);
    await fillDevice(first);
    return {
      'with nothing on the device': { value: empty, unit: 'ms' },
      [`with ${COPIES} courses and as many whole lessons`]: { value: await visit(), unit: 'ms', atMost: 3000 },
    };
  } finally {
    await browser.close();
    pages.close();
  }
}
