/*
 * Browser tests that follow a learner through paths, documents, a certificate, the breathing
 * exercise and the performance page. Each test signs in, takes the size of a phone and then checks
 * what the page shows. Progress can come from the page itself or from elsewhere, which passes
 * lessons through the backend while the page stays as it is. Waits for popups, requests and
 * responses start before the click that causes them, because an event that has already passed is
 * not seen again.
 */
import { elsewhere } from './elsewhere';
import { expect, test } from './fixtures';
import { answer, playerOf } from './lessons';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };

test('a path leads on to its next lesson, and closes when all is done', async ({ page, context, signIn, backend }) => {
  const learner = await signIn();
  // This comes before the path is loaded, so that the page starts from this progress: Resume then
  // leads to the handover lesson, and passing that one completes the path.
  await elsewhere(backend, learner).pass('first-day', 'words-between-us');
  await page.setViewportSize(phone);
  await page.goto('/path/first-month');
  const resume = page.getByRole('button', { name: 'Resume' });
  await expect(resume).toBeEnabled();
  await context.setOffline(true);
  // Without a line there is no Resume, but the path that is already on the screen stays readable.
  await expect(resume).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Your first month' })).toBeVisible();
  await context.setOffline(false);
  await resume.click();
  await expect(page).toHaveURL('/lesson/handover');
  await page.getByTestId('start-lesson').click();
  await answer(playerOf(page), 'What is open');
  await playerOf(page).getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  // Its course was opened from the path, and leads back there.
  await page.getByTestId('go-back-button').click();
  await page.getByTestId('sticky-header').getByTestId('go-back-button').click();
  await expect(page).toHaveURL('/path/first-month');
  await expect(page.getByTestId('playlist-completed')).toHaveText('You have arrived. See you on the shop floor!');
  // A locator is looked up afresh at each use, so the one made at the start still serves after all
  // these pages.
  await expect(resume).toBeHidden();
});

test('a locked course of a path says why, and opens once nothing is in its way', async ({ page, signIn, backend }) => {
  const learner = await signIn();
  await page.setViewportSize(phone);
  await page.goto('/path/first-month');
  const course = page.getByRole('button', { name: 'Leading a shift' });
  await course.click();
  await expect(page.getByRole('dialog')).toContainText('This course is locked');
  await expect(page).toHaveURL('/path/first-month');

  // A wide window shows the reason in the detail pane instead of a dialog. The path is loaded anew
  // after each change of size, which also clears away what the last step had opened.
  await page.setViewportSize(wide);
  await page.goto('/path/first-month');
  await course.click();
  await expect(page.getByTestId('detail course').getByTestId('locked-overlay')).toContainText('This course is locked');

  await page.setViewportSize(phone);
  await page.goto('/path/first-month');
  // The path has to be on the screen, still locked, before the lessons are passed elsewhere. No
  // load follows, so the click itself must find out that the course is now open.
  await expect(course).toBeVisible();
  await elsewhere(backend, learner).pass('first-day', 'words-between-us');
  await course.click();
  await expect(page).toHaveURL(/\/course\/leading/);
  await expect(page.getByTestId('courseTitle')).toHaveText('Leading a shift');
});

test('a document opens outside the app, and counts as opened from then on', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  // A link, with nothing loaded before.
  await page.goto('/briefcase-document/welcome/phrases');
  await page.getByRole('button', { name: 'Go to lesson' }).click();
  await expect(page).toHaveURL('/lesson/words-between-us');
  await page.goto('/briefcase-document/welcome/house-rules');
  const popup = page.waitForEvent('popup');
  // Browsers without a viewer save the file, and leave the new page without an address.
  const asked = page
    .context()
    .waitForEvent('request', (request) => request.url().endsWith('/documents/house-rules.pdf'));
  // This waits for the response and not just the request, so the backend has dealt with the view
  // before the performance page asks for it. Without post data the optional call gives undefined,
  // which the comparison turns into false.
  const taken = page.waitForResponse(
    (response) =>
      response.url().includes('/Interactions/') && response.request().postData()?.includes('document-viewed') === true,
  );
  await page.getByRole('button', { name: 'View document' }).click();
  await Promise.all([popup, asked, taken]);
  await page.goto('/performance');
  // The first document was left through its lesson button and adds nothing; only the one opened
  // with "View document" counts.
  await expect(page.getByText('Opened 1 of 2')).toBeVisible();
});

test('a certificate is shared, and its link copied', async ({ page, context, signIn }) => {
  await signIn();
  await context.grantPermissions(['clipboard-read']);
  // The route belongs to the context because the popup is a page of its own, which a route on this
  // page would not cover. The share request is answered here and does not reach the network.
  await context.route('https://www.linkedin.com/**', (route) => route.fulfill({ body: 'Share' }));
  await page.setViewportSize(phone);
  await page.goto('/course/safety');
  const card = page.getByTestId('course-certificate');
  await card.getByRole('button', { name: 'Share' }).click();
  const dialog = page.getByRole('dialog', { name: 'Share' });
  const link = await dialog.getByRole('textbox', { name: 'Copy link' }).inputValue();
  await dialog.getByRole('button', { name: 'Copy link' }).click();
  await expect(dialog.getByRole('status')).toHaveText('Copied');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(link);

  const opened = page.waitForEvent('popup');
  await dialog.getByRole('button', { name: 'LinkedIn' }).click();
  const network = await opened;
  // Reading the parameter undoes its URL encoding, so it can be compared with the plain link from
  // the text box.
  expect(new URL(network.url()).searchParams.get('url')).toBe(link);
  await network.close();
  await expect(dialog).toBeHidden();
});

test('the breathing exercise runs its time, can be left, and leads into the lesson', async ({ page, signIn }) => {
  await signIn({ user: { ks: { enableMindfulLearning: true } } });
  await page.setViewportSize(phone);
  await page.goto('/lesson/greeting');
  await page.getByRole('button', { name: 'Focus' }).click();
  const modal = page.getByTestId('prepare-modal');
  const finish = modal.getByRole('button', { name: 'Finish' });
  // The clock is replaced before Start is pressed, so the timers of the exercise run on the one
  // that the test can move forward.
  await page.clock.install();

  await modal.getByRole('button', { name: '1 min.' }).click();
  await modal.getByRole('button', { name: 'Start' }).click();
  await expect(modal.getByText('Inhale')).toBeAttached();
  // A click near the corner of the modal brings up Finish before the time is over, and Escape puts
  // it away again.
  await modal.click({ position: { x: 20, y: 20 } });
  await expect(finish).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(finish).toBeHidden();
  // After 45 of the 60 seconds Finish must still be hidden. Another 16 make 61, just past the
  // minute, and it comes by itself.
  await page.clock.fastForward(45_000);
  await expect(finish).toBeHidden();
  await page.clock.fastForward(16_000);
  await finish.click();
  await modal.getByRole('button', { name: 'Start lesson' }).click();
  await expect(page).toHaveURL('/lesson/greeting/play');
});

test('performance pages through sixty courses, and asks again for what did not come', async ({ page, signIn }) => {
  await signIn();
  // Keeps the page number of each request in order of arrival, the failed one included.
  const asked: (string | null)[] = [];
  await page.route('**/api/user-progress/current*', async (route) => {
    const query = new URL(route.request().url()).searchParams;
    const [number, size] = [Number(query.get('page')), Number(query.get('pageSize'))];
    asked.push(query.get('page'));
    const response = await route.fetch();
    const { items } = await response.json();
    const courses = Array.from({ length: 60 }, (_, index) => ({
      ...items[0],
      courseId: `course-${index + 1}`,
      courseTitle: `Course ${index + 1}`,
    }));
    // Pages count from 1: with a size of 20, page 2 would give slice(20, 40), the courses 21 to
    // 40.
    const json = { items: courses.slice((number - 1) * size, number * size), totalCount: 60 };
    // Only the first request fails, which brings up the Retry button. Its number was noted above,
    // so the length is 1 at that moment.
    await route.fulfill(asked.length === 1 ? { response, status: 503 } : { response, json });
  });
  await page.setViewportSize(phone);
  await page.goto('/performance');
  await page.getByRole('button', { name: 'Retry' }).click();
  const menu = page.getByTestId('app-bottom-nav');
  await expect(menu.getByRole('link', { name: 'My Profile' })).toHaveAttribute('aria-current', 'true');
  const next = page.getByRole('button', { name: 'Show next' });
  // Waiting for the place before each press keeps presses from running ahead of the page. The loop
  // presses 59 times, from 1 to 60.
  for (let place = 1; place < 60; place++) {
    await expect(page.getByTestId('stats-pagination')).toHaveText(`${place} / 60`);
    await next.press('Enter');
  }
  await expect(page.getByRole('heading', { name: 'Course 60' })).toBeVisible();
  await expect(next).toBeHidden();
  // The first page was asked for twice, once in vain and once by Retry, and the other two once
  // each.
  expect(asked).toEqual(['1', '1', '2', '3']);
});
