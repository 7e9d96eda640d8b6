/*
 * Checks in a browser what a learner may open and what counts as completing a course. Each test
 * signs in first and then opens screens by their address or through the app's router. Where a test
 * needs another answer from the server, it plants one with `backend.set` or rewrites the real
 * reply in `page.route`, and does so before the screen that asks for it is opened, since a request
 * already sent would miss it. What the app reported is read back from `backend.records`.
 */
import { elsewhere } from './elsewhere';
import { expect, failUntilRetry, test } from './fixtures';
import { answer, startLesson } from './lessons';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };

test('a lesson of a course that is over says so, on a phone as on a wide window', async ({ page, signIn }) => {
  await signIn();
  for (const size of [phone, wide]) {
    await page.setViewportSize(size);
    await page.goto('/search');
    await page.getByRole('textbox').first().fill('Prices in the summer sale');
    // Without results the first button is the term that was searched for before, which else stands below them.
    await expect(page.getByText("results for 'Prices in the summer sale'")).toBeAttached();
    await page
      .getByRole('button', { name: /Prices in the summer sale/ })
      .first()
      .click();
    // On a phone only the overlay inside the lesson's own view counts, so the notice showing
    // elsewhere on the page would not pass.
    const lesson = page.locator('#route-view-lesson').getByTestId('locked-overlay');
    // On a wide window its course says it, or the lesson itself: one that took long to load opens alone.
    await expect(size === phone ? lesson : page.locator('body')).toContainText('This course expired on');
    // The check before this one would also pass with the notice shown twice, by the course and by
    // the lesson beside it.
    await expect(page.getByText('This course expired on')).toHaveCount(1);
  }
  // Nor can it be played by its address.
  await page.goto('/lesson/sale/play');
  await expect(page.getByTestId('locked-dialog')).toContainText('This course expired on');
});

// Each pair holds an address and words that have to be visible once the retry has gone through.
for (const [address, text] of [
  ['/course/service', 'When something went wrong'],
  ['/briefcase-document/welcome/phrases', 'you need to complete How we talk to each other.'],
  ['/discussion/what-helped', 'you need to complete Your hardest customer.'],
  ['/rapid-refresh/service/1', 'Three customers, three questions'],
] as const) {
  test(`${address} has failed to load when progress does not come, and can be tried again`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    await page.setViewportSize(phone);
    // Has to be in place before the page opens, so that the first request for progress meets it.
    // The escaped question mark matches `lesson-progress` only where a query follows at once.
    const retry = await failUntilRetry(page, /api\/(lesson-progress\?|courseprogress\/sync)/);
    await page.goto(address);
    await retry();
    // The words may stand on the page more than once, and a locator with several matches would
    // throw without `last()`.
    await expect(page.getByText(text).last()).toBeVisible();
  });
}

test('who has read why a discussion is locked reads it again on the next visit, not whenever the line is back', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  await page.goto('/discussion/what-helped');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await expect(dialog).toHaveCount(0);
  await context.setOffline(true);
  // The wait begins while the line is still down. Begun after the reconnect, it could miss a reply
  // that came quickly.
  const loaded = page.waitForResponse(/lesson-progress.*hardest-customer/);
  await context.setOffline(false);
  await loaded;
  // What it waits for comes last.
  await page.waitForTimeout(1000);
  // A count of 0 is accepted the moment it holds, so without the pause above a dialog that opens
  // late would go unnoticed.
  await expect(dialog).toHaveCount(0);
  // Leaves and returns through the router, because `goto` would load the app afresh and a new
  // visit within the same page would not be tested.
  await page.evaluate(() => __router.navigate('home', {}));
  await page.evaluate(() => __router.navigate('discussion', { id: 'what-helped' }));
  await expect(dialog).toContainText('you need to complete Your hardest customer.');
});

test('what was found stands beside its own course, not beside the next', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  await page.goto('/search');
  await page.getByRole('textbox').first().fill('House rules');
  await page.getByRole('button', { name: /House rules/ }).click();
  await expect(page.getByTestId('detail briefcaseDocument')).toContainText('House rules');
  // Again no reload: whatever the search left in memory is still there when the course opens, and
  // must not show beside it.
  await page.evaluate(() => __router.navigate('home', {}));
  await page.evaluate(() => __router.navigate('course', { id: 'service' }));
  await expect(page.getByTestId('detail lesson')).toContainText('The first ten seconds');
});

test('a course that comes under another id is one course, also beside its list', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(wide);
  // A newer edition has taken its place.
  await page.route('**/api/courses/safety/sync*', (route) =>
    route.continue({ url: route.request().url().replace('safety', 'service') }),
  );
  await page.goto('/course-collection/first-days');
  // The request for `safety` is sent on as one for `service`, so the lessons expected below are
  // those of `service`, though the list knows the course by its old id.
  await page.getByRole('button', { name: /Working safely/ }).click();
  const course = page.getByTestId('detail course');
  await expect(course).toContainText('The first ten seconds');
  await course.getByText('Asking before advising').click();
  await expect(page.getByTestId('detail lesson').getByTestId('lessonTitle')).toHaveText('Asking before advising');

  // Its lessons may still name the old one.
  await page.route('**/api/lessons/sync*', async (route) => {
    const response = await route.fetch();
    const { items } = await response.json();
    // The spread comes first, so `courseId` is overwritten in every item, while the status and
    // headers of the real reply are kept.
    await route.fulfill({ response, json: { items: items.map((item: object) => ({ ...item, courseId: 'safety' })) } });
  });
  // Changes of address within the page count too. If the two ids kept redirecting to each other,
  // the number would climb well past the limit in two seconds; up to four changes are accepted for
  // the opening itself.
  let changes = 0;
  page.on('framenavigated', () => changes++);
  await page.goto('/course/service');
  await expect(page.getByTestId('detail lesson').getByTestId('lessonTitle')).toBeVisible();
  await page.waitForTimeout(2000);
  expect(changes).toBeLessThan(5);
  await expect(page).toHaveURL('/course/service');
});

test('a live session is open to everybody, also when its course is closed', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  // The session began 120 seconds ago and ended 60 seconds ago, so it is over and its recording is
  // what can be opened.
  const now = Date.now();
  const session = {
    ...{ id: 'summer-in-review', courseId: 'sale', courseVersionNumber: 1, isPublished: true },
    title: 'What the summer taught us',
    startDate: new Date(now - 120_000).toISOString(),
    endDate: new Date(now - 60_000).toISOString(),
    link: 'https://meet.example.com/summer',
    recordingLink: 'https://video.example.com/summer',
  };
  await backend.set({ path: '/api/conferences/summer-in-review', username, body: session });
  // Set on the context because the recording opens in a new tab, which a route on `page` would not
  // cover.
  await page.context().route(/video\.example/, (route) => route.fulfill({ body: 'There' }));
  for (const size of [phone, wide]) {
    await page.setViewportSize(size);
    await page.goto('/virtual-classroom/summer-in-review');
    await page.waitForLoadState('networkidle');
    // Listens before the click, as the new tab may be there before the click returns.
    const opened = page.context().waitForEvent('page');
    await page.getByRole('button', { name: 'View recording' }).click();
    await expect(await opened).toHaveURL(session.recordingLink);
  }
});

test('no failed lesson completes a course, whatever share of it is asked for', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  await page.setViewportSize(phone);
  await page.route('**/api/courses/service/sync*', async (route) => {
    const response = await route.fetch();
    const reply = await response.json();
    // A share of 0 with no mandatory lessons would be reached without passing anything, so it is
    // the sharpest case: the page must ask for 100% all the same.
    reply.courseInfo.completionCriteria = { percentage: 0, lessonIds: [], milestone: 'lessons' };
    await route.fulfill({ response, json: reply });
  });
  await answer(await startLesson(page, 'greeting'), 'Finish first');
  // Records without a name are listed by their type, so attempts and completions can be looked for
  // in one list.
  const heard = async () =>
    (await backend.records(username)).map((record) => ('name' in record ? record.name : record.type));
  // Waits until the failed attempt has been recorded. Without this, the last check could pass
  // merely because nothing had arrived yet.
  await expect.poll(heard).toContain('attempt');
  await page.goto('/course/service');
  await expect(page.getByText('Pass 100% of your lessons')).toBeVisible();
  expect(await heard()).not.toContain('course-completed');
});

test('a mandatory lesson that was withdrawn keeps no course from being completed', async ({
  page,
  signIn,
  backend,
}) => {
  const learner = await signIn();
  await page.setViewportSize(phone);
  await page.route('**/api/courses/service/sync*', async (route) => {
    const response = await route.fetch();
    const reply = await response.json();
    // `greeting` gets passed below, while `withdrawn` never is; the course has to count as
    // completed with only the first.
    reply.courseInfo.completionCriteria = { milestone: 'lessons', lessonIds: ['greeting', 'withdrawn'] };
    await route.fulfill({ response, json: reply });
  });
  await elsewhere(backend, learner).pass('greeting');
  // The second visit finds the course already completed. A completion reported again would make
  // two records, and exactly one is expected.
  for (let visit = 0; visit < 2; visit++) {
    await page.goto('/course/service');
    await expect(page.getByText('Well done!')).toBeVisible();
  }
  const heard = (await backend.records(learner.username)).map((record) => ('name' in record ? record.name : ''));
  expect(heard.filter((name) => name === 'course-completed')).toHaveLength(1);
});
