/*
 * Takes one assignment from the first hand-in through grading to a second hand-in, then looks at
 * the result as another learner. Both accounts use the same page, one signed in after the other,
 * so locators built at the start serve both halves. The address of the first learner's work is
 * read from the browser while that learner is on it, and it is the only link between the halves.
 * Grading goes straight to the backend.
 */
import { expect, test } from './fixtures';

test('a learner hands in work, reads the feedback that nobody else sees, and hands in again', async ({
  page,
  signIn,
  backend,
}) => {
  // The timestamp keeps this text apart from those of earlier runs, so that the lookups below can
  // only find this run's work.
  const text = `My complaint ${Date.now()}`;
  const feedback = `How did it end? ${Date.now()}`;
  const status = page.getByTestId('sticky-header');
  await page.setViewportSize({ width: 390, height: 844 });
  const { username } = await signIn();
  await page.goto('/assignment/say-it-back');
  await expect(status).toContainText('No Submission2');
  await expect(page.getByText("Please submit an assignment to view your peers' submissions.")).toBeVisible();
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByRole('textbox').fill(text);
  // Scoped to the dialog, because the button that opened it has the same name.
  await page.getByRole('dialog').getByRole('button', { name: 'Submit' }).click();
  await expect(status).toContainText('Pending Grade');
  await expect(page.getByText('This umbrella is a joke.')).toBeVisible();

  // The open page takes no part in this call, hence the reload before the new status is read.
  await backend.grade({ username, assessmentId: 'say-it-back', status: 'TryAgain', feedback });
  await page.reload();
  await expect(status).toContainText('Try Again');
  await page.getByRole('button', { name: 'View Feedback' }).click();
  await expect(page.getByText(feedback)).toBeVisible();
  const address = page.url();
  const edit = page.getByRole('button', { name: 'Edit' });
  const work = page.getByRole('textbox', { name: 'Type your submission' });
  await edit.click();
  // Emptied and left, it is as it was.
  await work.fill('');
  await page.reload();
  await edit.click();
  await expect(work).toHaveValue(text);
  const resubmit = page.getByRole('button', { name: 'Resubmit' });
  // Unchanged text cannot be handed in again. The fill below makes it differ, and the click then
  // waits until the button is enabled.
  await expect(resubmit).toBeDisabled();
  await work.fill(`${text}. It ended well.`);
  await resubmit.click();
  await expect(page.getByTestId('post-card').getByText('It ended well.')).toBeVisible();
  await page.getByTestId('go-back-button').click();
  await expect(status).toContainText('Pending Grade');

  await signIn({ like: 'ben@example.com' });
  await page.goto('/assignment/say-it-back');
  // Peers' work is shown only to those who have handed in something, so this learner must do so
  // before opening the address.
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByRole('textbox').fill('Mine');
  await page.getByRole('dialog').getByRole('button', { name: 'Submit' }).click();
  await expect(status).toContainText('Pending Grade');
  await page.goto(address);
  await expect(page.getByText('It ended well.')).toBeVisible();
  await page.getByRole('button', { name: 'Add a comment' }).click();
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.getByRole('textbox').fill('Well done');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByTestId('post-card').filter({ hasText: 'Well done' })).toBeVisible();
  // An absence check passes at once on a page that is still empty. It therefore comes after the
  // work and the new comment have been seen.
  await expect(page.getByText(feedback)).toHaveCount(0);
});
