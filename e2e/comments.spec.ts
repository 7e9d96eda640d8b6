import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

const commentsOn = (slideId: string) => `/api/sociallearning/lessons/greeting/slides/${slideId}/comments`;

/** Opens the lesson at its first slide, and what helps to talk about it. */
async function openLesson(page: Page) {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/lesson/greeting');
  await page.getByTestId('start-lesson').click();
  const player = page.frameLocator('#lesson-iframe');
  const panel = player.getByRole('dialog', { name: 'Have your say' });
  return {
    player,
    panel,
    commentWith: (text: string) => panel.getByRole('listitem').filter({ hasText: text }),
    openComments: () => player.getByRole('button', { name: 'Have your say' }).click(),
    closeComments: () => panel.getByRole('button', { name: 'Cancel' }).first().click(),
    async write(text: string) {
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
    await expect(ada.commentWith(text)).toBeVisible();
  }
  await ada.commentWith(second).getByText(second).click();
  await ada.commentWith(second).getByRole('button', { name: 'Delete' }).click();
  await expect(ada.commentWith(second)).toHaveCount(0);

  await signIn({ like: 'ben@example.com' });
  const ben = await openLesson(page);
  await ben.openComments();
  await expect(ben.commentWith(first)).toContainText('Ada');
  await expect(ben.commentWith(second)).toHaveCount(0);
  const like = ben.commentWith(first).getByRole('button', { name: 'Like' });
  const liked = page.waitForResponse((response) => response.url().endsWith('/likes'));
  await like.click();
  await liked;
  await openLesson(page);
  await ben.openComments();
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
  await expect(commentWith(text)).toHaveCount(1);
  await expect(panel.getByRole('alert')).toBeHidden();
});

test('comments that come late do not show on the next slide', async ({ page, signIn }) => {
  await signIn();
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(`**${commentsOn('greeting-1')}?*`, (route) => held.then(() => route.continue()));
  const { player, openComments, closeComments, commentWith } = await openLesson(page);
  await openComments();
  await closeComments();
  await player.getByRole('button', { name: "let's go" }).click();
  await openComments();
  await expect(commentWith('Hello first.')).toBeVisible();
  const late = page.waitForResponse((response) => response.url().includes(commentsOn('greeting-1')));
  release();
  await (await late).finished();
  // What is asked for now is answered after it.
  await commentWith('Some only').scrollIntoViewIfNeeded();
  await expect(commentWith('Nobody likes to be followed.')).toBeVisible();
  await expect(commentWith('Ten seconds are longer')).toHaveCount(0);
});
