/*
 * Checks what a learner is shown, and what is recorded, when the back end counts late, refuses
 * results, or knows of a run that the page doesn't. Each test signs a learner in, bends some
 * answers through the back end or a route, plays a lesson and then reads the screen or the
 * records. The answers have to be bent before the lesson starts, because the page may ask for them
 * at once. Where a test leaves the page after a result, it first waits until the back end has the
 * record.
 */
import type { Page } from '@playwright/test';
import { elsewhere } from './elsewhere';
import { type Backend, expect, test } from './fixtures';
import { answer, answerQuestion, fillLesson, playerOf, startLesson } from './lessons';

const phone = { width: 390, height: 844 };

type Learner = Awaited<ReturnType<Backend['addLearner']>>;

/** From here on the back end takes everything that the learner does, and goes on saying what it says now. */
async function stopCounting(page: Page, backend: Backend, { username, tokens }: Learner, ...paths: string[]) {
  const token = tokens.find(({ type }) => type === 'CampusToken')?.value ?? '';
  for (const address of paths) {
    const reply = await page.request.get(`${backend.address}${address}`, { headers: { token } });
    // The query decides what is fetched, but the answer is set under the path alone:
    // "/api/lesson-progress?lessonIds=greeting" becomes "/api/lesson-progress".
    await backend.set({ path: address.replace(/\?.*/, ''), username, body: await reply.json() });
  }
}

/**
 * Polls, because the page sends its records some time after the answer is given. It looks for one
 * record of the type and doesn't care how many there are.
 */
const seeTaken = (backend: Backend, { username }: Learner, type: string) =>
  expect.poll(async () => (await backend.records(username)).some((record) => record.type === type)).toBe(true);

test('a lesson that was passed stays so, and the next one open, for an hour where the back end never counts it', async ({
  page,
  signIn,
  backend,
}) => {
  const learner = await signIn();
  await page.setViewportSize(phone);
  // Repeats the parameter for each lesson:
  // lessonIds=greeting&lessonIds=advising&lessonIds=complaints.
  const ids = ['greeting', 'advising', 'complaints'].map((id) => `lessonIds=${id}`).join('&');
  // Both answers are frozen while nothing is passed yet, so a tick that shows up later can only
  // come from what the app itself remembers.
  await stopCounting(page, backend, learner, `/api/lesson-progress?${ids}`, '/api/courses/service/sync');
  const player = await startLesson(page, 'greeting');
  await answer(player, 'Look up and say hello');
  // Going to another address unloads the page, so the result must have arrived before.
  await seeTaken(backend, learner, 'attempt');
  await page.goto('/course/service');
  await expect(page.getByTestId('card-greeting').getByTestId('completed-icon')).toBeVisible();
  // A link that signs the same learner in anew takes nothing back.
  await page.goto(`/lesson/complaints?token=${await backend.mailedToken(learner.username)}`);
  await expect(page.getByTestId('start-lesson')).toBeVisible();
  await expect(page.getByTestId('locked-overlay')).toBeHidden();
  // One minute more than the hour. The page loaded next sees this time, while the back end still
  // says what it said at the start.
  await page.clock.install({ time: Date.now() + 61 * 60_000 });
  await page.goto('/course/service');
  // The card has to be there first, or the missing icon would also be true of a page that is still
  // empty.
  await expect(page.getByTestId('card-greeting')).toBeVisible();
  await expect(page.getByTestId('card-greeting').getByTestId('completed-icon')).toBeHidden();
});

test('a run that was left in the middle goes on after a failure, also where the clock is slow', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  // The end of the run before comes late there, and it takes this one for over.
  await backend.set({ path: '/api/lesson-progress/greeting/attempt', username, body: {} });
  // The browser is a minute behind the back end, so a run begun now can seem older than the end of
  // the run before.
  await page.clock.install({ time: Date.now() - 60_000 });
  const answers = [{ content: 'Yes', correct: true }, { content: 'No' }];
  const question = (title: string) => ({
    type: 'multiple-choice-game',
    title,
    answers,
    answer: {},
    challenge_configuration: { weighting: 1 },
  });
  await fillLesson(page, [question('First?'), question('Second?'), question('Third?')]);
  const player = await startLesson(page, 'greeting');
  await answer(player, 'No');
  // Only the number of rounds counts here: the titles say which questions are answered. With the
  // first, all three are wrong, which makes the 0%.
  for (const _ of ['Second?', 'Third?']) await answerQuestion(player, 'No');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('0%');
  // The second run gets two right answers and is left at the third question. Starting again must
  // lead there, not to the first question as after a finished run.
  await answer(await startLesson(page, 'greeting'), 'Yes');
  await answerQuestion(playerOf(page), 'Yes');
  await expect(playerOf(page).locator('.slide.active #title')).toHaveText('Third?');
  await page.getByTestId('exit-lesson').click();
  await startLesson(page, 'greeting');
  await expect(playerOf(page).locator('.slide.active #title')).toHaveText('Third?');
});

test('stars that a slide had brought on another device before are taken back', async ({ page, signIn, backend }) => {
  const learner = await signIn({ user: { ks: { newNavbarEnabled: false } } });
  const balance = page.getByTestId('star-balance-view-token-count');
  // Frozen before the other device plays, so the progress of the slides says nothing of the two
  // stars earned there.
  await stopCounting(page, backend, learner, '/api/slide-progress?lessonIds=greeting', '/api/courses/service/sync');
  const run = { lesson_id: 'greeting', course_id: 'service', is_lesson: true, attempt: 'there' };
  const right = { correct: true, configuration: { nb_stars: 2 }, starsRewarded: { earned: 2, total: 2 } };
  const other = elsewhere(backend, learner);
  // The same slide as the one answered below, with the same two stars, but under an attempt of its
  // own.
  await other.record({ type: 'slide', id: 'greeting-2', ...run, ...right } as never);
  await other.finish('greeting', { attempt: run.attempt, successful: true, score: 100 });
  await page.goto('/home');
  await expect(balance).toHaveText('18');
  // The app's own count holds for some seconds, however long a machine takes for this.
  await page.clock.setFixedTime(Date.now());
  // The page can't know that this slide has brought its stars already, so it adds them: 18 + 2 =
  // 20.
  await answer(await startLesson(page, 'greeting'), 'Look up and say hello');
  await seeTaken(backend, learner, 'attempt');
  await page.goto('/home');
  await expect(balance).toHaveText('20');
  // A minute later the app's own count no longer holds, and the 18 of the back end is shown again.
  await page.clock.setFixedTime(Date.now() + 60_000);
  await page.goto('/home');
  await expect(balance).toHaveText('18');
});

test('a right last answer that was not followed by the end counts, also where the back end keeps little of it', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  await page.setViewportSize(phone);
  // The last slide is right but no end was recorded. Its weight of 1 is all there is to earn, so
  // leaving without another answer must give 100.
  const slides = [{ id: 'greeting-1' }, { id: 'greeting-2', correct: true, weightedScore: 1 }];
  await backend.set({ path: '/api/lesson-progress/greeting/attempt', username, body: { attemptId: 'begun', slides } });
  const player = await startLesson(page, 'greeting');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
  const results = (await backend.records(username)).filter(({ type }) => type === 'attempt');
  // The list must match in length too: exactly one result, under the attempt that was begun
  // elsewhere and not a new one.
  expect(results).toMatchObject([{ attempt: 'begun', score: 100, successful: true }]);
});

test('answers to questions that a lesson has lost meanwhile don’t count', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  await page.setViewportSize(phone);
  // No slide of the lesson has this id. If it counted, its right answer would lift the score above
  // the 0 expected below.
  const slides = [{ id: 'gone', correct: true, weightedScore: 1 }];
  await backend.set({ path: '/api/lesson-progress/greeting/attempt', username, body: { attemptId: 'begun', slides } });
  const player = await startLesson(page, 'greeting');
  await answer(player, 'Finish first');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('A customer comes in');
  await expect(page.getByTestId('lesson-summary')).not.toContainText('Untitled');
  const results = (await backend.records(username)).filter(({ type }) => type === 'attempt');
  expect(results).toMatchObject([{ attempt: 'begun', score: 0, successful: false }]);
});

test('whoever leaves is told of a result that the back end refuses by itself', async ({ page, signIn }) => {
  await signIn();
  // Refuses only the batches that carry a result. Others go through, so the page sees a back end
  // that works apart from that.
  await page.route('**/api/Interactions/batch', (route) =>
    route.request().postData()?.includes('"type":"attempt"')
      ? route.fulfill({ status: 503, json: {} })
      : route.continue(),
  );
  // Without a listener Playwright dismisses dialogs, and dismissing the browser's question whether
  // to leave would keep the page from going to the profile.
  page.on('dialog', (dialog) => dialog.accept());
  await page.setViewportSize(phone);
  const player = await startLesson(page, 'greeting');
  // Waiting begins before the answer is given, because the refusal could otherwise come and go
  // unnoticed.
  const isRefused = page.waitForResponse((response) => response.status() === 503);
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await isRefused;
  // Gives the summary time to change its mind: it has to say that it is saving well after the
  // refusal, not just at first.
  await page.waitForTimeout(1500);
  await expect(page.getByTestId('lesson-summary')).toContainText('Saving');
  await page.goto('/profile');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page.getByRole('dialog')).toContainText('There was an issue saving your data while logging out.');
});

test('a request of another tab that gets no answer holds back no result', async ({ page, context, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  const other = await context.newPage();
  const hangs = new Promise<void>((resolve) => {
    // The handler neither answers nor passes the request on, so it stays open until the test ends.
    // Both tabs belong to one context and share what is stored.
    other.route('**/api/Interactions/batch', () => resolve());
  });
  await other.goto('/home');
  // The other tab must already be stuck when the lesson starts, or there would be nothing to hold
  // the result back.
  await hangs;
  const player = await startLesson(page, 'greeting');
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
});

test('going back in a lesson without a score takes nothing back', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.route('**/api/lessons/sync?*first-day*', async (route) => {
    const response = await route.fetch();
    const { items } = await response.json();
    // With a minimum of 0 the lesson asks for no score. The rest of the real answer is kept.
    for (const { configuration } of items) configuration.styleConfiguration.minimumScore = 0;
    await route.fulfill({ response, json: { items } });
  });
  const player = await startLesson(page, 'first-day');
  await answerQuestion(player, 'Your buddy for the week');
  const slide = player.locator('.slide.active');
  await expect(slide).toContainText('When does the shop meet?');
  const rows = page.getByTestId('slide-navigation-menu').getByRole('listitem').getByRole('button');
  await rows.first().click();
  await slide.getByRole('button', { name: "let's go" }).click();
  await expect(rows.nth(1)).toHaveAttribute('aria-current', 'step');
  // Counted from 0, this is the fourth row. It must still open after the learner went back to the
  // first slide and on to the second.
  await rows.nth(3).click();
  await expect(slide).toContainText('When does the shop meet?');
});

test('a lesson is timed only while its tab is seen', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  await page.setViewportSize(phone);
  // Tells every frame, as the player has a document of its own. The value is set on the document
  // itself and hides the browser's, and it must stay configurable so that the second call can
  // change it.
  const hide = (isHidden: boolean) =>
    Promise.all(
      page.frames().map((frame) =>
        frame
          .evaluate((hidden) => {
            Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
            document.dispatchEvent(new Event('visibilitychange'));
          }, isHidden)
          // One that only loads the player ahead goes by itself.
          .catch((error) => expect(frame.isDetached(), error).toBe(true)),
      ),
    );
  // Taken before the lesson opens, and the hidden time is measured only between the two switches.
  // Both make the allowed time rather too long than too short, so a slow machine can't fail the
  // test.
  const begun = Date.now();
  const player = await startLesson(page, 'greeting');
  await hide(true);
  const hiddenAt = Date.now();
  await page.waitForTimeout(6000);
  const hiddenTime = Date.now() - hiddenAt;
  await hide(false);
  await answer(player, 'Look up and say hello');
  await seeTaken(backend, { username } as Learner, 'attempt');
  // If the whole takes 9 seconds and 6 of them are hidden, the views may add up to 3 at most. A
  // timer that ran on while hidden would go over.
  const seenTime = Date.now() - begun - hiddenTime;
  const views = (await backend.records(username)).filter((record) => record.type === 'view' && 'lesson_id' in record);
  // A view without a duration gives false here, which counts as 0. The sum is compared with
  // milliseconds.
  const total = views.reduce((sum, view) => sum + Number('duration' in view && view.duration), 0);
  expect(total).toBeGreaterThan(0);
  expect(total).toBeLessThanOrEqual(seenTime);
});
