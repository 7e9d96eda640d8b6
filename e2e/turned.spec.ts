/*
 * Changes the size of the window in the middle of a task and checks that nothing typed is lost and
 * that the address fits the new layout. With room for both, a discussion stands beside its course
 * under the course's address; without it, the discussion has a page and an address of its own. The
 * tests cross this border in both directions, with a draft, an upload or a locked discussion at
 * hand.
 */
import { expect, test } from './fixtures';

/**
 * The picture is built in memory, so the upload needs no file on disk.
 */
const picture = {
  name: 'note.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><circle r="9"/></svg>'),
};

test('a turned tablet goes on with a post and its picture, and the way back leads to the course', async ({
  page,
  signIn,
  backend,
}) => {
  const [wide, upright] = [
    { width: 1180, height: 820 },
    { width: 820, height: 1180 },
  ];
  const text = `More light ${Date.now()}`;
  await page.setViewportSize(wide);
  const { username } = await signIn();
  // Three seconds of delay keep the upload going while the tablet is turned; otherwise the
  // progress bar could be gone before it is looked for.
  await backend.set({ path: '/api/media', username, delay: 3000 });
  await page.goto('/course/sharing');
  await page.getByTestId('card-wish-list').getByRole('button').first().click();
  await page.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('textbox').fill(text);
  await page.locator('input[type=file]').setInputFiles(picture);
  await expect(page.getByRole('progressbar')).toBeVisible();

  await page.setViewportSize(upright);
  await expect(page).toHaveURL('/discussion/wish-list');
  // Both the draft and the running upload must be carried over from the pane to the page.
  await expect(page.getByRole('textbox')).toHaveValue(text);
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.getByRole('button', { name: 'Send' }).click();
  const post = page.getByTestId('post-card').filter({ hasText: text });
  // The picture only has to be in the document; it need not be in view.
  await expect(post.getByTestId('postImagePreview')).toBeAttached();

  await page.setViewportSize(wide);
  await expect(page).toHaveURL('/course/sharing');
  await expect(page.getByTestId('detail discussion')).toContainText(text);
  await page.setViewportSize(upright);
  // After turning back and forth, one step back has to reach the course, not an earlier layout of
  // the same discussion.
  await page.getByTestId('go-back-button').click();
  await expect(page.getByTestId('main course')).toBeVisible();
});

test('a locked discussion stands beside its course once there is room for both', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 820, height: 1180 });
  await signIn();
  await page.goto('/discussion/what-helped');
  // Upright, the lock is explained in a dialog; once this is closed and the tablet turned, the
  // same news stands in the pane.
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  await page.setViewportSize({ width: 1180, height: 820 });
  await expect(page.getByTestId('detail discussion')).toContainText('This lesson is locked');
  await expect(page).toHaveURL('/course/sharing');
});

test('a locked discussion that is opened where there is room for both stands beside its course, too', async ({
  page,
  signIn,
}) => {
  // No size is set here, so the test relies on the default window being wide enough for both.
  await signIn();
  await page.goto('/discussion/what-helped');
  await expect(page.getByTestId('detail discussion')).toContainText('This lesson is locked');
  await expect(page).toHaveURL('/course/sharing');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a turned phone keeps what is typed in a password form', async ({ page, signIn }) => {
  const upright = { width: 390, height: 844 };
  await page.setViewportSize(upright);
  await signIn();
  await page.goto('/change-password');
  const field = page.getByPlaceholder('Enter current password');
  await field.fill('Half typ');
  await page.setViewportSize({ width: 844, height: 390 });
  // The heading is checked first, so that the field is read in the layout of the turned phone.
  await expect(page.getByRole('heading', { level: 1 })).toHaveCSS('text-align', 'center');
  await expect(field).toHaveValue('Half typ');
});
