/*
 * Tests the talk about slides in two places: the panel inside a lesson, and the pages that list
 * what was said about each slide. Failures are prepared before the page sends the request they are
 * meant for, either as rules at the backend or as routes in the browser. Where two learners are
 * needed, they sign in one after the other on the same page, or the second one writes to the
 * backend directly. Most texts written here carry a timestamp, so a count of one or none speaks of
 * this run alone.
 */
import type { Page } from '@playwright/test';
import { expect, failUntilRetry, test } from './fixtures';
import { startLesson } from './lessons';

/**
 * Serves both as the path of backend rules and as part of a route pattern, so the two always mean
 * the same address.
 */
const commentsOn = (slideId: string) => `/api/sociallearning/lessons/greeting/slides/${slideId}/comments`;

/** Opens the lesson at its first slide, and what helps to talk about it. */
async function openLesson(page: Page) {
  await page.setViewportSize({ width: 390, height: 844 });
  const player = await startLesson(page, 'greeting');
  const panel = player.getByRole('dialog', { name: 'Have your say' });
  // The locators are looked up anew at each use. Helpers from one call therefore still work after
  // the lesson has been opened again on the same page.
  return {
    player,
    panel,
    commentWith: (text: string) => panel.getByRole('listitem').filter({ hasText: text }),
    openComments: () => player.getByRole('button', { name: 'Have your say' }).click(),
    closeComments: () => panel.getByRole('button', { name: 'Cancel' }).first().click(),
    async write(text: string) {
      // This button has the same name as the one that opens the panel. Looked up inside the panel,
      // it opens the text field.
      await panel.getByRole('button', { name: 'Have your say' }).click();
      await panel.getByRole('textbox').fill(text);
      await panel.getByRole('button', { name: 'Send' }).click();
    },
  };
}

test('learners write, like and delete comments on a slide, and others see them', async ({ page, signIn }) => {
  const [first, second] = [`Hello ${Date.now()}`, `Or a nod ${Date.now()}`];
  await signIn();
  const ada = await openLesson(page);
  await ada.openComments();
  for (const text of [first, second]) {
    await ada.write(text);
    // Waits for each comment to be listed before the next one is written.
    await expect(ada.commentWith(text)).toBeVisible();
  }
  // The comment's text is clicked first, and its Delete button is used after that.
  await ada.commentWith(second).getByText(second).click();
  await ada.commentWith(second).getByRole('button', { name: 'Delete' }).click();
  await expect(ada.commentWith(second)).toHaveCount(0);

  await signIn({ like: 'ben@example.com' });
  const ben = await openLesson(page);
  await ben.openComments();
  await expect(ben.commentWith(first)).toContainText('Ada');
  await expect(ben.commentWith(second)).toHaveCount(0);
  const like = ben.commentWith(first).getByRole('button', { name: 'Like' });
  // Set up before the click and awaited after it, so that the lesson is opened again only when the
  // like has been answered.
  const liked = page.waitForResponse((response) => response.url().endsWith('/likes'));
  await like.click();
  await liked;
  await openLesson(page);
  await ben.openComments();
  // The comment is new in this run, so one like makes exactly 1. Opened anew, the lesson has to
  // get the number from the server.
  await expect(like).toHaveText('1');
  await expect(like).toHaveAttribute('aria-pressed', 'true');
});

test('a comment that was not taken stays in its field, and sent again it stands there once', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  const text = `Just say hello ${Date.now()}`;
  const path = commentsOn('greeting-1');
  // Two failures, each used up after one request. The write below sends the first POST and the
  // loop sends two more: the first two fail, and the third goes through.
  await backend.set({ path, username, method: 'POST', status: 500, times: 1 });
  await backend.set({ path, username, method: 'POST', lost: 'reply', times: 1 });
  const { panel, openComments, write, commentWith } = await openLesson(page);
  await openComments();
  await write(text);
  for (const _ of ['refused', 'lost']) {
    await expect(panel.getByRole('alert')).toContainText('That did not work.');
    await expect(panel.getByRole('textbox')).toHaveValue(text);
    await panel.getByRole('button', { name: 'Send' }).click();
  }
  // With a lost reply the comment may already be stored when it is sent again. A count of one
  // shows that sending again adds no second copy.
  await expect(commentWith(text)).toHaveCount(1);
  await expect(panel.getByRole('alert')).toBeHidden();
});

test('a comment whose reply was lost stands there once, also when it is sent again after a reload', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  const text = `A nod will do ${Date.now()}`;
  await backend.set({ path: commentsOn('greeting-1'), username, method: 'POST', lost: 'reply', times: 1 });
  const { panel, openComments, write, commentWith } = await openLesson(page);
  await openComments();
  await write(text);
  await expect(panel.getByRole('alert')).toContainText('That did not work.');
  await page.reload();
  await openLesson(page);
  await openComments();
  // The learner was told that it failed, yet after the reload the comment is listed, because only
  // the reply was lost.
  await expect(commentWith(text)).toHaveCount(1);
  await panel.getByRole('button', { name: 'Have your say' }).click();
  // The unsent text has outlived the reload and stands in the field again.
  await expect(panel.getByRole('textbox')).toHaveValue(text);
  await panel.getByRole('button', { name: 'Send' }).click();
  // The field closes when the comment has been taken. Counting before that could pass while the
  // second sending is still under way.
  await expect(panel.getByRole('textbox')).toBeHidden();
  await expect(commentWith(text)).toHaveCount(1);
});

test('comments that come late do not show on the next slide', async ({ page, signIn }) => {
  await signIn();
  // A placeholder for the type checker. The function given to Promise runs at once, so release is
  // the real resolver before anything can call it.
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Holds back the comments of the first slide only. Those of the next slide do not match and are
  // answered as usual.
  await page.route(`**${commentsOn('greeting-1')}?*`, (route) => held.then(() => route.continue()));
  const { player, openComments, closeComments, commentWith } = await openLesson(page);
  await openComments();
  await closeComments();
  await player.getByRole('button', { name: "let's go" }).click();
  await openComments();
  await expect(commentWith('Hello first.')).toBeVisible();
  // Listening starts before the release, and finished() waits for the whole body, not just for the
  // headers.
  const late = page.waitForResponse((response) => response.url().includes(commentsOn('greeting-1')));
  release();
  await (await late).finished();
  // The late reply has come. The requests from here on are answered after it.
  await commentWith('Some only').scrollIntoViewIfNeeded();
  await expect(commentWith('Nobody likes to be followed.')).toBeVisible();
  // Absence is checked last, after comments requested later than the late reply have been shown.
  await expect(commentWith('Ten seconds are longer')).toHaveCount(0);
});

test('a lesson leads to what is said about its slides, where a like counts', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn();
  await page.goto('/lesson/kind-questions');
  await page.getByRole('button', { name: /\d+ comments/ }).click();
  await page.getByRole('button', { name: 'Multiple choice' }).click();
  const comment = page.getByTestId('slide-comment').filter({ hasText: 'just looking”?' });
  const like = comment.getByRole('button');
  // Read once, as a base for the end: 4 before means that 5 is expected. An empty label would
  // count as 0.
  const before = Number(await like.innerText());
  const liked = page.waitForResponse((response) => response.url().endsWith('/likes'));
  await like.click();
  await expect(like).toHaveAttribute('aria-pressed', 'true');
  // The button may look pressed before the server has answered, so the answer is checked as well
  // before the reload.
  expect((await liked).ok()).toBe(true);
  await page.reload();
  await expect(like).toHaveText(String(before + 1));
});

test('comments that did not come are no empty list', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn();
  // Must be in place before the page is opened. The $ limits it to the lesson's own address,
  // without a longer path or a query.
  const retry = await failUntilRetry(page, /sociallearning\/lessons\/kind-questions$/);
  await page.goto('/social/kind-questions/kind-questions-3');
  await retry();
  await expect(page.getByText('Slide 3/3').first()).toBeVisible();
});

test('a link opens its slide beside the others, and all is read although somebody writes', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  // This learner exists at the backend only; the page stays signed in as the first one.
  const other = await backend.addLearner({ like: 'ben@example.com' });
  await page.goto('/social/kind-questions/kind-questions-3');
  const detail = page.getByTestId('detail socialLearningSlide');
  await expect(detail).toContainText('Slide 3/3');
  // Takes only comments that begin with or contain a number and a colon. The one posted below has
  // none, so it does not add to the 25.
  const comments = detail.getByTestId('slide-comment').filter({ hasText: /\d+: / });
  await expect(comments.first()).toBeVisible();
  const commentId = `new-${Date.now()}`;
  // Posted after the first comments are shown and before the rest is scrolled in, so the list
  // grows while it is being read.
  await page.request.post(
    `${backend.address}/api/sociallearning/lessons/kind-questions/slides/kind-questions-3/comments`,
    {
      headers: { token: other.tokens.find(({ type }) => type === 'CampusToken')?.value ?? '' },
      data: { commentId, text: 'Something else' },
    },
  );
  // Each round scrolls to what is last at that moment, which may bring more, and then looks for
  // number 1 for a second. The ^ keeps "11: " and "21: " from matching.
  await expect(async () => {
    await comments.last().scrollIntoViewIfNeeded();
    await expect(detail.getByText(/^1: /)).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(comments).toHaveCount(25);
  await expect(detail.getByText("That's all for now.").last()).toBeVisible();
  await page.getByRole('button', { name: 'Multiple choice' }).click();
  await expect(detail).toContainText('Slide 2/3');
});
