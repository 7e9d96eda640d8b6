/*
 * Checks that a page which has already loaded and kept its data takes in what the same learner did
 * on another device. A table of changes feeds one common test: visit some screens, act elsewhere
 * through `elsewhere`, then look again without a reload. The tests after it cover the harder
 * cases, where records from both sides disagree, cannot be delivered, or belong to a course that
 * was begun anew. `visit` is what keeps the page's memory alive between the steps.
 */
import type { Page } from '@playwright/test';
import type { LearningRecord } from '../src/core/tracking/records';
import { elsewhere } from './elsewhere';
import { expect, test } from './fixtures';
import { answer, playerOf, startLesson } from './lessons';

type Elsewhere = ReturnType<typeof elsewhere>;

type Change = {
  /** Where the learner has been before: what these screens have shown is held from then on. */
  seen: string[];
  /** More that they do there. `getRecords` gives what the back end has heard of it. */
  here?: (page: Page, getRecords: () => Promise<LearningRecord[]>) => Promise<void>;
  /** What they do on another device meanwhile. */
  there: (other: Elsewhere) => Promise<void>;
  /** Where they look next, without a reload. */
  next: string;
  expected: (page: Page) => Promise<void>;
};

/**
 * Exact, because names are otherwise matched by part: `Send` would also find a longer name that
 * contains it.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** One change for each kind of thing that the device keeps. */
const changes: Record<string, Change> = {
  'a lesson that was passed': {
    seen: ['/course/service'],
    there: (other) => other.pass('greeting'),
    next: '/course/service',
    expected: (page) => expect(page.getByTestId('card-greeting').getByTestId('completed-icon')).toBeVisible(),
  },
  'a course that was begun anew': {
    seen: ['/course/safety'],
    there: (other) => other.beginAnew('safety'),
    next: '/course/safety',
    async expected(page) {
      await expect(page.getByTestId('card-lifting').getByTestId('completed-icon')).toBeHidden();
      await expect(page.getByText('Well done')).toBeHidden();
    },
  },
  'a failure that no longer closes its lesson': {
    seen: ['/lesson/state-failed'],
    // Makes sure that the lock has been shown, and so is held here, before it is lifted elsewhere.
    here: (page) => expect(page.getByTestId('locked-overlay')).toContainText('Try it again'),
    there: (other) => other.beginAnew('lesson-states'),
    next: '/lesson/state-failed',
    // The button comes first because a missing overlay also counts as hidden. Once the button
    // shows, the screen is there and the second check means something.
    async expected(page) {
      await expect(page.getByTestId('start-lesson')).toBeVisible();
      await expect(page.getByTestId('locked-overlay')).toBeHidden();
    },
  },
  'the course that another one waits for': {
    seen: ['/course/service', '/course/till'],
    // These three lessons complete the course `service`, which is what opens the lesson in `till`.
    there: (other) => other.pass('greeting', 'advising', 'complaints'),
    next: '/course/till',
    expected: (page) => expect(page.getByTestId('card-change').getByRole('button').first()).toBeEnabled(),
  },
  'the discussion that another one waits for': {
    seen: ['/course/sharing', '/discussion/what-helped'],
    there: (other) => other.pass('hardest-customer'),
    next: '/discussion/what-helped',
    expected: (page) => expect(button(page, 'Add Post')).toBeVisible(),
  },
  'the next lessons of a path': {
    seen: ['/course/welcome', '/path/first-month'],
    there: (other) => other.pass('first-day', 'words-between-us'),
    next: '/path/first-month',
    // With both lessons of the first course passed elsewhere, Resume has to lead to `handover`,
    // even while the answer about that lesson is held back for a second.
    async expected(page) {
      await expect(page.getByRole('button', { name: /^Welcome to .* Completed$/ })).toBeVisible();
      // The press comes before the lesson that it leads to.
      await page.route(/lessons\/sync\?ids=handover/, async (route) => {
        await new Promise((resolve) => setTimeout(resolve, 1000));
        await route.continue();
      });
      await button(page, 'Resume').click();
      await expect(page).toHaveURL('/lesson/handover');
    },
  },
  'a post that was written here': {
    seen: ['/discussion/wish-list'],
    async here(page) {
      await button(page, 'Add Post').click();
      await page.getByRole('textbox').fill('Begun at home');
      await button(page, 'Send').click();
      await expect(page.getByText('Begun at home')).toBeVisible();
    },
    there: (other) => other.lengthenPost('wish-list', 'and ended on the train'),
    next: '/discussion/wish-list',
    // The words from both devices must be in the field. If it were filled from what was written
    // here, `and ended on the train` would be missing and saving would take it away.
    async expected(page) {
      const post = page.getByTestId('post-card').filter({ hasText: 'ended on the train' });
      await post.getByRole('button', { name: 'Edit' }).click();
      await expect(page.getByRole('textbox')).toHaveValue('Begun at home and ended on the train');
    },
  },
  'a lesson that was left half done here': {
    seen: ['/lesson/first-day'],
    async here(page, getRecords) {
      await page.getByTestId('start-lesson').click();
      await expect(playerOf(page).locator('.slide.active')).toBeVisible();
      await page.goBack();
      await expect(page.getByTestId('start-lesson')).toHaveText('Resume Lesson');
      // Waits until the back end has the records from here. Otherwise they could arrive after the
      // ones from the other device, and the outcome would depend on chance.
      await expect.poll(getRecords).toContainEqual(expect.objectContaining({ type: 'view', lesson_id: 'first-day' }));
    },
    there: (other) => other.finish('first-day', { attempt: 'attempt-first-day', successful: true, score: 100 }),
    next: '/lesson/first-day',
    expected: (page) => expect(page.getByTestId('start-lesson')).toHaveText('Restart Lesson'),
  },
};

/**
 * Goes to an address through the app's own router, so that everything in memory stays; `page.goto`
 * would load the app afresh and prove nothing. The address is handed over as an argument because
 * the function runs in the browser, where variables of the test don't exist. Waiting for a quiet
 * network lets the screen finish loading before the next step.
 */
const visit = async (page: Page, address: string) => {
  await page.evaluate((path) => __router.trigger(path), address);
  await expect(page).toHaveURL(address);
  await page.waitForLoadState('networkidle');
};

for (const [kind, { seen, here, there, next, expected }] of Object.entries(changes)) {
  test(`what was done elsewhere is known here without a reload: ${kind}`, async ({ page, backend, signIn }) => {
    const learner = await signIn();
    await page.setViewportSize({ width: 390, height: 844 });
    await page.goto('/home');
    await expect(page.locator('#route-view-home')).toBeVisible();
    for (const address of seen) await visit(page, address);
    await here?.(page, () => backend.records(learner.username));
    // In each change, `next` is the screen that was seen last. Without leaving it first, the later
    // visit would go to the address where the page already is.
    await visit(page, '/home');
    await there(elsewhere(backend, learner));
    await visit(page, next);
    await expected(page);
  });
}

test('a success elsewhere counts more than a failure here, also where the clock is ahead', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  const learner = await signIn();
  // Puts the clock of the page five minutes ahead. The original function is held in `now` first,
  // or the new one would call itself without end. Time on the back end is untouched, so a failure
  // here looks later than a success that really came about the same time.
  await context.addInitScript(() => {
    const now = Date.now.bind(Date);
    Date.now = () => now() + 5 * 60_000;
  });
  await page.setViewportSize({ width: 390, height: 844 });
  const player = await startLesson(page, 'greeting');
  // The success arrives while the lesson is open here, before the failing answer is given.
  await elsewhere(backend, learner).pass('greeting');
  await answer(player, 'Finish first');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toBeVisible();
  await visit(page, '/course/service');
  await expect(page.getByTestId('card-greeting').getByTestId('completed-icon')).toBeVisible();
  await visit(page, '/lesson/complaints');
  await expect(page.getByTestId('start-lesson')).toBeVisible();
  await expect(page.getByTestId('locked-overlay')).toBeHidden();
});

test('what was done here stays done while nobody takes its records, also after a reload', async ({
  page,
  backend,
  signIn,
}) => {
  const learner = await signIn();
  await elsewhere(backend, learner).pass('greeting', 'advising');
  // This has to come after the passes above: they use the same path for the same learner, and
  // `send` fails the test when a request is refused.
  await backend.set({ path: '/api/Interactions/batch', username: learner.username, status: 503 });
  await page.setViewportSize({ width: 390, height: 844 });
  const player = await startLesson(page, 'complaints');
  await answer(player, 'Listening to the end');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toBeVisible();
  // Two lessons were passed elsewhere and the third here, so the course is complete only if the
  // unsent result is counted in.
  const expectDone = async () => {
    await expect(page.getByTestId('card-complaints').getByTestId('completed-icon')).toBeVisible();
    await expect(page.getByText('Well done!')).toBeVisible();
  };
  await visit(page, '/course/service');
  await expectDone();
  // A full load, unlike `visit`: the result must now come from what the device has stored, as the
  // back end never took it.
  await page.goto('/course/till');
  await expect(page.getByTestId('card-change').getByRole('button').first()).toBeEnabled();
  await expect(page.getByTestId('locked-dialog')).toBeHidden();
  await page.goto('/course/service');
  await expectDone();
});

// Either the second lesson or both had been passed before the course began anew once more. In
// neither case may the old results count.
for (const earlier of [['alarm'], ['lifting', 'alarm']]) {
  test(`a course that began anew elsewhere is completed once all is passed anew, after ${earlier.join(' and ')}`, async ({
    page,
    backend,
    signIn,
  }) => {
    const learner = await signIn();
    const other = elsewhere(backend, learner);
    await other.beginAnew('safety');
    await other.pass(...earlier);
    await page.setViewportSize({ width: 390, height: 844 });
    await page.goto('/course/safety');
    await page.getByTestId('card-lifting').click();
    await expect(page.getByTestId('start-lesson')).toBeVisible();
    // The page has already loaded the earlier passes. They are taken back behind its back while
    // the lesson is open.
    await other.beginAnew('safety');

    const completions = async () =>
      (await backend.records(learner.username)).filter(
        (record) => record.type === 'event' && record.name === 'course-completed',
      );
    const player = playerOf(page);
    const leave = async () => {
      await player.getByRole('button', { name: 'Exit Lesson' }).click();
      await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
    };
    await page.getByTestId('start-lesson').click();
    await answer(player, 'Your legs');
    await leave();
    // One lesson of two is passed by now. A completion here would mean that the old pass of
    // `alarm` was counted.
    expect(await completions()).toEqual([]);
    await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
    // Closing leads on to `alarm`, so that lesson is seen as not yet passed, although it was
    // before.
    await expect(page).toHaveURL('/lesson/alarm');
    await page.getByTestId('start-lesson').click();
    const slide = player.locator('.slide.active');
    await slide.getByRole('button', { name: "let's go" }).click();
    await slide.getByRole('button', { name: 'Continue' }).click();
    await leave();
    // An array has to match in length too, so a completion that is reported twice fails here.
    await expect.poll(completions).toMatchObject([{ id: 'safety', lessonsCompleted: 2 }]);
  });
}
