/*
 * Takes one learner from an unfinished course through its lesson to the earned credential, its
 * share link and the list of credentials. The same `card` locator serves on the course page and on
 * the list, because a locator is resolved anew each time it is used.
 */
import { expect, test } from './fixtures';
import { answer, startLesson } from './lessons';

test('a learner on their own completes a course, gets its credential and shares it', async ({ page, signIn }) => {
  await signIn({ like: 'noa@example.com' });
  await page.goto('/course/leading');
  const card = page.getByTestId('micro-credential');
  await expect(card).toContainText('Complete this course to earn this micro-credential');
  // Set up before the lesson starts, since it only catches requests sent after this call; it is
  // awaited once the course page is back.
  const asked = page.waitForRequest(/micro-credentials\/credential-leading$/);
  const player = await startLesson(page, 'handover');
  await answer(player, 'What is open');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/course/leading');
  await asked;
  await expect(page.getByTestId('rating-dialog')).toBeVisible();
  await expect(card).toContainText('Leading a shift');

  // Who has completed a course is asked what they think of it.
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('rating-dialog')).toBeHidden();
  await card.getByRole('button').click();
  const link = page.getByRole('dialog').getByRole('textbox', { name: 'Copy link' });
  await expect(link).toHaveValue(/\/credential-leading$/);
  await page.mouse.click(5, 5);
  await page.getByTestId('close-dialog-button').click();
  await expect(link).toBeHidden();
  await page.goto('/micro-credentials');
  // An array asks for exactly these two cards, in this order.
  await expect(card).toHaveText(['Working safely', 'Leading a shift']);
});
