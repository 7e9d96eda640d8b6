/*
 * Plays the brain boost and the rapid refresh in a browser, from the press that starts them to the
 * score, the records they leave with the back end and the way back through the browser's history.
 * The helpers build on each other: choose stops at the feedback, answerSlide also closes it, and
 * playToLastQuestion brings a rapid refresh to its third question. Delays and failures are set for
 * one username, so signIn comes before backend.set. Answers are found by their visible words, so
 * the calls have to follow the order of the slides.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { playerOf } from './lessons';
import { type Place, placeOf } from './places';

/** Up to the feedback. */
async function choose(page: Page, choice: string) {
  // The search stays within the active slide, because the feedback dialog has a Continue button
  // too, which answerSlide presses.
  const slide = playerOf(page).locator('.slide.active');
  await slide.getByRole('button', { name: choice }).click();
  await slide.getByRole('button', { name: 'Continue' }).click();
}

/**
 * Answers one slide whole. The toast is compared before the dialog is closed, and goes unchecked
 * where no text is given.
 */
async function answerSlide(page: Page, choice: string, toast?: string) {
  await choose(page, choice);
  if (toast) await expect(page.getByTestId('streak-toast')).toHaveText(toast);
  await playerOf(page).getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
}

/** Of the quiz on home. */
async function playToLastQuestion(page: Page) {
  await page.goto('/home');
  await page.getByText('Quick on your feet').click();
  await page.getByTestId('start-rapid-refresh').click();
  // Two of the three questions. The third is left to the caller, who answers it whole or stops at
  // its feedback.
  await answerSlide(page, 'Look up and say hello');
  await answerSlide(page, 'What is it for?');
}

/**
 * The page has to show the introduction already. After Keep boosting, the test presses the second
 * of these buttons alone.
 */
async function startBoosting(page: Page) {
  await page.getByTestId('boost-button').click();
  await page.getByTestId('start-boost-button').click();
}

test('the brain boost counts right answers, and goes on with other questions', async ({ page, signIn, backend }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const { username } = await signIn();
  await page.goto('/home');
  await page.locator('#brain-boost').click();
  // Whoever presses at once waits for the questions.
  await backend.set({ path: '/api/brainboost/session-slides', username, delay: 1500, times: 1 });
  await startBoosting(page);
  await answerSlide(page, 'They were advised honestly');
  await answerSlide(page, 'Your buddy for the week', 'Streak2');
  await answerSlide(page, 'At noon');

  const summary = page.getByTestId('brain-boost-summary');
  // Two of three round to 67%. The streak stood at 2 after the second answer, so the third was the
  // wrong one, and the 2 below is a streak that outlived it. The array also fixes the number and
  // order of the boxes.
  await expect(summary.getByTestId('quiz-stat-box')).toHaveText(['Your Score67%', 'Correct Answers2/3']);
  await expect(summary.getByTestId('answer-streak')).toHaveText('2');
  const ofQuiz = (await backend.records(username)).filter((record) => 'quiz_id' in record && record.type === 'slide');
  // A record without a lesson_id gives false here and fails the comparison, so each answer has to
  // name the lesson its question came from.
  expect(ofQuiz.map((record) => 'lesson_id' in record && record.lesson_id)).toEqual([
    'who-we-are',
    'first-day',
    'first-day',
  ]);

  await summary.getByRole('button', { name: 'Keep boosting' }).click();
  await expect(page.getByTestId('brain-boost-courses')).toContainText('Working safely');
  await page.getByTestId('start-boost-button').click();
  await expect(playerOf(page).locator('.slide.active')).toContainText('No problem');

  // The second round is left with its question open. Going forward has to lead to the
  // introduction, not to the summary of the first round.
  await page.goBack();
  await expect(page.locator('#lesson-iframe')).toHaveCount(0);
  await page.goForward();
  await expect(page.getByTestId('boost-button')).toBeVisible();
  await expect(summary).toBeHidden();

  // The back end may not have counted yet what was answered before the learner left.
  const asked = page.waitForRequest('**/api/brainboost/session-slides');
  // The wait was set up before this press, since waitForRequest doesn't see a request that has
  // already gone out.
  await startBoosting(page);
  // Three were answered in the first round. The question that was only shown in the second doesn't
  // add to them.
  expect((await asked).postDataJSON().skipSlides).toHaveLength(3);
  // Each of the three has ended, also the one whose page goes.
  await expect(playerOf(page).locator('.slide.active')).toBeVisible();
  await page.reload();
  // One round was finished, one left by going back and one cut off by the reload. The count is
  // polled, as the last record may arrive after the page has loaded again.
  const ended = async () => (await backend.records(username)).filter(({ type }) => type === 'quiz-play');
  await expect.poll(ended).toHaveLength(3);
});

test('a brain boost whose questions do not come says so, and a press starts it after all', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  // The failure holds for two requests, after which the back end answers as usual. The second
  // press relies on that.
  await backend.set({ path: '/api/brainboost/session-slides', username, status: 500, times: 2 });
  await page.goto('/brain-boost');
  await startBoosting(page);
  await expect(page.getByTestId('toast')).toContainText('Network error');
  await startBoosting(page);
  await expect(playerOf(page).locator('.slide.active')).toContainText('Why do customers come back?');
});

test('a rapid refresh ends on its ranking, and leaving one leaves nothing behind', async ({
  page,
  signIn,
  backend,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const { username } = await signIn();
  await playToLastQuestion(page);
  await answerSlide(page, 'Calling the manager');

  const results = page.getByTestId('rapid-refresh-results');
  await expect(results.getByTestId('quiz-stat-box')).toHaveText([/^Your Score[234]\d\dpts$/, 'Correct Answers2/3']);
  // Any score from 200 to 499 passes above, so the exact one is read here for the ranking: "Your
  // Score312pts" would leave 312 once all but the digits is dropped.
  const points = (await results.getByTestId('quiz-stat-box').first().textContent())?.replace(/\D/g, '') ?? '';
  await results.getByRole('button', { name: 'Next' }).click();
  // Who reads them is left in peace when the line comes back.
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  // Waits until an event has reached the back end, so that the score compared next is the one that
  // stands after the records went out.
  const isKnown = async () => (await backend.records(username)).some(({ type }) => type === 'event');
  await expect.poll(isKnown).toBe(true);
  await expect(results.getByTestId('ranking-my-score')).toHaveText(points);
  await results.getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL(/home/);

  // The back end counts as the app did, and has the next session ready.
  await page.goto('/leaderboard/refresh-ranking');
  await expect(page.getByTestId('ranking-my-score')).toHaveText(points);
  await page.goto('/home');
  await page.getByText('Quick on your feet').click();
  await expect(page.getByText('Quiz 2/2')).toBeVisible();
  await page.getByTestId('start-rapid-refresh').click();
  await answerSlide(page, 'Listening to the end');
  await page.goBack();
  await expect(page.locator('#lesson-iframe')).toHaveCount(0);
  await page.goForward();
  await expect(page.getByTestId('start-rapid-refresh')).toBeVisible();
  await expect(results).toBeHidden();
  // The end of a session is an event that has the session's number as a string in its value. The
  // second was left after one answer, so it may not have one.
  const ended = (await backend.records(username)).filter((record) => record.type === 'event' && record.value === '2');
  expect(ended).toEqual([]);
});

test('home has the next session of a quiz that was left for it at its last feedback', async ({
  page,
  signIn,
  backend,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const { username } = await signIn();
  await playToLastQuestion(page);
  // Only choose, so the feedback stays open: the last question is answered, but Continue is not
  // pressed.
  await choose(page, 'Calling the manager');
  await expect(playerOf(page).getByRole('dialog')).toBeVisible();
  // Each batch of this learner takes a second longer from here on, so home is opened while the
  // last answers may still be on their way.
  await backend.set({ path: '/api/Interactions/batch', username, delay: 1000 });
  await page.goBack();
  await expect(page.getByTestId('RapidRefreshSection-section')).toContainText('2 of 2');
});

/** Presses a place by hand, and tells whether the button that lies there takes it. */
async function takesPress(button: Locator, place: Place): Promise<boolean> {
  // The array stays in the page and the handle points to it, so clicks that arrive later can be
  // read from it.
  const presses = await button.evaluateHandle((element) => {
    const taken: Event[] = [];
    element.addEventListener('click', (event) => taken.push(event));
    return taken;
  });
  // A click of the locator would wait until the button can take it. The bare mouse presses at
  // once, whatever lies there.
  await button.page().mouse.click(...place);
  return presses.evaluate((taken) => taken.length > 0);
}

test('a double click begins no quiz before its introduction could be read, and skips no score', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize({ width: 390, height: 844 });
  // Pages loaded after this take their time from the test, which pauseAt, runFor and resume below
  // depend on.
  await page.clock.install();
  await page.goto('/home');
  const [card, start] = [page.getByText('Quick on your feet'), page.getByTestId('start-rapid-refresh')];
  // From now on its code is there, and the introduction comes at once.
  await card.click();
  await expect(start).toBeVisible();
  await page.goBack();
  await expect(start).toHaveCount(0);
  // Where the button will be
  await card.evaluate((element) => element.scrollIntoView({ block: 'end' }));
  // Taken once and used for both presses, as a double click lands twice on the same spot.
  const place = await placeOf(card);
  // However long the machine takes, no time passes between the two.
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.mouse.click(...place);
  await expect(start).toBeVisible();
  expect(await takesPress(start, place)).toBe(false);
  // The same button has to work once time goes on, or the false above could come from one that
  // takes no press at all.
  await page.clock.resume();
  await start.click();

  await answerSlide(page, 'Look up and say hello');
  await answerSlide(page, 'What is it for?');
  const results = page.getByTestId('rapid-refresh-results');
  const next = results.getByRole('button', { name: 'Next' });
  await choose(page, 'Calling the manager');
  // The clock can only be moved forward, and the first pause has already put the page a minute
  // ahead of the test, so this one aims two minutes ahead.
  await page.clock.pauseAt(Date.now() + 120_000);
  await playerOf(page).getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
  // Timers stand still under the paused clock, so time is let through 50 ms at a go and stops once
  // the button is seen. isVisible doesn't wait, hence the repeating by toPass.
  await expect(async () => {
    await page.clock.runFor(50);
    expect(await next.isVisible()).toBe(true);
  }).toPass();
  expect(await takesPress(next, await placeOf(next))).toBe(false);
  await page.clock.resume();
  // The second press of the pair must not carry the learner past the ranking.
  await next.dblclick();
  await expect(results.getByTestId('ranking-my-score')).toBeVisible();
  await results.getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL(/home/);
});

test('a session of a quiz that was played on another device gives its place to the next', async ({
  page,
  signIn,
  backend,
}) => {
  const { tokens } = await signIn();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/home');
  const card = page.getByText('Quick on your feet');
  // The last that comes on home, and late on a busy machine.
  await card.waitFor({ timeout: 120_000 });
  // The two records belong together by one word: "elsewhere" is the attempt of the answer and the
  // id of the session's end.
  const quiz = { attempt: 'elsewhere', quiz_id: 'service', correct: true, duration: 0 };
  const played = { type: 'event', name: 'rapid-refresh-session-completed', id: 'elsewhere', value: '1' };
  // This goes out beside the app's own code, with the learner's token, so the app can learn of the
  // played session only from the back end.
  const reply = await page.request.post(`${backend.address}/api/Interactions/batch`, {
    headers: { Authorization: `Bearer ${tokens[0]?.value}` },
    data: [
      { ClientId: 'answer', type: 'slide', id: 'greeting-2', ...quiz },
      { ClientId: 'end', ...played },
    ],
  });
  // A refused post would otherwise show only as a wrong session number further down.
  expect(reply.ok()).toBe(true);
  await card.click();
  await expect(page.getByText('Quiz 2/2')).toBeVisible();
  await expect(page.getByTestId('start-rapid-refresh')).toBeEnabled();
});
