/*
 * Drives discussions as learners meet them: posting, replying, watching, long lists, drafts and
 * requests that fail. The tests sign in, act through the page and read the outcome there, while
 * posts of other people can go straight to the back end. Faults are set for one username before
 * the request that they are to hit. Where a text carries the time, it is to tell the post just
 * written from those of other runs.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

const phone = { width: 390, height: 844 };
const picture = {
  name: 'note.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="90" height="60"><rect width="90" height="60"/></svg>',
  ),
};

/**
 * Matches each card that contains the text, in any case of letters. Replies are cards too, and so
 * is the post at the head of a thread, so the text has to be distinctive.
 */
const postWith = (page: Page, text: string) => page.getByTestId('post-card').filter({ hasText: text });
const status = (page: Page) => page.getByTestId('sticky-header');

test('learners post a picture, reply and watch, and their status follows at once', async ({ page, signIn }) => {
  const text = `My note ${Date.now()}`;
  await page.setViewportSize(phone);
  await signIn();
  await page.goto('/discussion/hardest-customer');
  // The label and the number of what is left run together in the text. It is 2 here and 1 once the
  // post below is sent.
  await expect(status(page)).toContainText('Incomplete2');
  await page.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('textbox').fill(text);
  await page.locator('input[type=file]').setInputFiles(picture);
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(status(page)).toContainText('Incomplete1');
  await expect(postWith(page, text).getByTestId('postImagePreview')).toBeVisible();
  await expect(postWith(page, text)).toContainText('Watching this Post');

  // Another learner takes over the same page, and must get no Edit on a post that isn't theirs.
  await signIn({ like: 'ben@example.com' });
  await page.goto('/discussion/hardest-customer');
  await expect(postWith(page, text).getByRole('button', { name: 'Edit' })).toHaveCount(0);
  await postWith(page, text).getByText(text).click();
  await page.getByRole('textbox').fill('Mine too');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(postWith(page, 'Mine too')).toContainText('Ben Okafor');
  await expect(page.getByText('1 reply')).toBeVisible();
  const watching = page.getByRole('switch');
  // Nobody has touched the switch yet: after a reply it is on already.
  await expect(watching).toBeChecked();
  await page.getByTestId('toggle').click();
  await expect(page.getByTestId('toast')).toHaveText('Notifications for this post are OFF');
  await expect(watching).not.toBeChecked();

  await page.getByTestId('go-back-button').click();
  // After the reply one is still left, which the post below settles.
  await expect(status(page)).toContainText('Incomplete1');
  await page.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('textbox').fill(`And ${text}`);
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(status(page)).toContainText('Completed');
});

test('each post shows once, the oldest too, while others post', async ({ page, signIn, backend }) => {
  await page.setViewportSize(phone);
  await signIn();
  const other = await backend.addLearner({ like: 'ben@example.com' });
  // Posts as the other learner without going through the page, so the open list has no part in the
  // sending. The token header decides whose post it is.
  const post = (content: string) =>
    page.request.post(`${backend.address}/api/discussions/tip-of-the-day/posts`, {
      headers: { token: other.tokens.find(({ type }) => type === 'CampusToken')?.value ?? '' },
      data: { content, media: [] },
    });
  await page.goto('/discussion/tip-of-the-day');
  await expect(postWith(page, '40: ')).toBeVisible();
  // These come while the newest part of the list is on the screen. If older posts were fetched by
  // their distance from the top, two new ones and the learner's own would shift it by three, and
  // three posts would show twice.
  for (const content of ['One more', 'And another']) expect((await post(content)).ok()).toBe(true);
  await page.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('textbox').fill('Mine');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(postWith(page, 'Mine')).toHaveCount(1);

  // The anchor and the colon keep 11, 21 and 31 from matching.
  const oldest = page.getByTestId('post-text').filter({ hasText: /^1: / });
  // Older posts come as the end of the list comes near, so this scrolls to the card that is last
  // by now, again and again, until the first post shows.
  await expect(async () => {
    await page.getByTestId('post-card').last().scrollIntoViewIfNeeded();
    await expect(oldest).toBeVisible({ timeout: 1000 });
  }).toPass();
  // Posts without a number, such as `Mine`, give an empty array, which flatMap drops.
  const numbers = (await page.getByTestId('post-text').allTextContents()).flatMap(
    (text) => /^(\d+): /.exec(text)?.[1] ?? [],
  );
  // Comparing the whole row, from 40 down to 1, finds gaps, repeats and a wrong order alike.
  expect(numbers).toEqual(Array.from({ length: 40 }, (_, i) => String(40 - i)));
});

test('a learner who comes back finds what is new, and their own reply in sight below many others', async ({
  page,
  signIn,
  backend,
}) => {
  const [question, answer] = [`A question ${Date.now()}`, `An answer ${Date.now()}`];
  await page.setViewportSize(phone);
  await signIn();
  const other = await backend.addLearner({ like: 'ben@example.com' });
  // An empty path writes a post, and `/<id>/comments` a reply to it. The parsed answer is returned
  // for the id of the new post.
  const say = async (path: string, content: string) => {
    const token = other.tokens.find(({ type }) => type === 'CampusToken')?.value ?? '';
    const address = `${backend.address}/api/discussions/hardest-customer/posts${path}`;
    return (await page.request.post(address, { headers: { token }, data: { content, media: [] } })).json();
  };
  await page.goto('/course/sharing');
  const discussion = page.getByRole('button', { name: /^Your hardest customer/ });
  await discussion.click();
  // The list has to be loaded before the question exists. Only then does finding the question
  // later show that coming back brings what is new.
  await expect(postWith(page, 'brought back a kettle')).toBeVisible();
  await page.goBack();
  const { id } = await say('', question);
  // One after the other, since the check at the end relies on replies 1 to 45 being stored in this
  // order.
  for (let number = 1; number <= 45; number++) await say(`/${id}/comments`, `Reply ${number}.`);
  await discussion.click();
  await postWith(page, question).getByRole('button', { name: 'Reply' }).click();
  await page.getByRole('textbox').fill(answer);
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Reply 45.')).toBeVisible();
  await expect(postWith(page, answer)).toBeInViewport();
  // Those between come when the learner asks for them.
  await expect(page.getByText('Reply 21.')).toHaveCount(0);
  // Of the 45 replies, 5 are behind this button and 40 in sight. Without `exact`, a name such as
  // `45 replies` would match as well.
  await page.getByRole('button', { name: '5 replies', exact: true }).click();
  await expect(page.getByText('Reply 21.')).toBeVisible();
  const texts = await page.getByText(/^Reply \d+\.$/).allTextContents();
  expect(texts).toEqual(Array.from({ length: 45 }, (_, i) => `Reply ${i + 1}.`));
  // The pattern minds its case: it finds buttons like `5 replies`, but not those named `Reply`.
  await expect(page.getByRole('button', { name: /repl/ })).toHaveCount(0);
});

test('a discussion that is opened anew goes on where it was left, and no other does', async ({ page, signIn }) => {
  await page.setViewportSize(phone);
  await signIn();
  await page.goto('/course/sharing');
  // Locators look anew at each use, so these two still work after going back and after the reload.
  const [tips, wishes] = ['A tip for every day', 'What would you change?'].map((name) =>
    page.getByRole('button', { name }),
  );
  await tips?.click();
  // Counted down from 40, number 33 is the eighth, some way below the top of the list.
  await postWith(page, '33: ').scrollIntoViewIfNeeded();
  await page.goBack();
  await tips?.click();
  await expect(postWith(page, '33: ')).toBeInViewport();
  // What is only in memory is gone after this, so the place must have been kept elsewhere.
  await page.reload();
  await expect(postWith(page, '33: ')).toBeInViewport();
  await page.goBack();
  // The other discussion has to start at its heading and not take over the place of the first.
  await wishes?.click();
  await expect(page.getByRole('heading', { level: 1 })).toBeInViewport();
});

test('what was not taken stays, ready to be sent again', async ({ page, signIn, backend }) => {
  const text = `Kept ${Date.now()}`;
  await page.setViewportSize(phone);
  const { username } = await signIn();
  // Three faults, each met once and in this order: the upload of the picture, the sending of the
  // post and the sending of the reply. The second try passes each time.
  await backend.set({ path: '/api/media', username, status: 500, times: 1 });
  await backend.set({ path: '/api/discussions/wish-list/posts', username, lost: 'request', times: 1 });
  await backend.set({
    path: '/api/discussions/wish-list/posts/*/comments',
    method: 'POST',
    username,
    status: 500,
    times: 1,
  });
  await page.goto('/discussion/wish-list');
  await page.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('textbox').fill(text);
  await page.locator('input[type=file]').setInputFiles(picture);
  const send = page.getByRole('button', { name: 'Send' });
  await expect(page.getByRole('alert')).toBeVisible();
  // The words alone must not go out while their picture has failed.
  await expect(send).toBeDisabled();
  await page.getByRole('button', { name: 'Retry' }).click();
  await send.click();
  await expect(page.getByRole('alert')).toBeVisible();
  // After the failure the learner needs to type nothing again. The preview below shows that the
  // picture was kept too.
  await expect(page.getByRole('textbox')).toHaveValue(text);
  await send.click();
  await expect(postWith(page, text).getByTestId('postImagePreview')).toBeVisible();

  await postWith(page, text).getByRole('button', { name: 'Reply' }).click();
  await page.getByRole('textbox').fill('Later');
  await send.click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('Later');
  await send.click();
  await expect(postWith(page, 'Later')).toBeVisible();
  // The field is emptied once the reply is taken, and not before.
  await expect(page.getByRole('textbox')).toHaveValue('');
});

test('what arrived although its reply was lost is not sent twice', async ({ page, signIn, backend }) => {
  const text = `Once ${Date.now()}`;
  await page.setViewportSize(phone);
  const { username } = await signIn();
  // Here the back end takes what is sent and only its answer gets lost, so the page sees the same
  // failure as if nothing had arrived.
  for (const path of ['/api/discussions/wish-list/posts', '/api/discussions/wish-list/posts/*/comments'])
    await backend.set({ path, method: 'POST', username, lost: 'reply', times: 1 });
  const sendTwice = async (words: string) => {
    await page.getByRole('textbox').fill(words);
    await page.getByRole('button', { name: 'Send' }).click();
    await expect(page.getByRole('alert')).toBeVisible();
    // The words are changed and then put back. The second sending holds the same text as the
    // first, and must count as the same one even though the field was edited in between.
    for (const changed of [`${words}!`, words]) await page.getByRole('textbox').fill(changed);
    await page.getByRole('button', { name: 'Send' }).click();
  };
  await page.goto('/discussion/wish-list');
  await page.getByRole('button', { name: 'Add Post' }).click();
  await sendTwice(text);
  await postWith(page, text).getByRole('button', { name: 'Reply' }).click();
  await sendTwice('Only this');
  await expect(page.getByText('1 reply')).toBeVisible();
  // After a reload the count no longer comes from what the page remembered, so a reply stored
  // twice would show as 2.
  await page.reload();
  await expect(page.getByText('1 reply')).toBeVisible();
  await page.goto('/discussion/wish-list');
  await expect(postWith(page, text)).toHaveCount(1);
});

test('a post that arrived although its reply was lost is in the list when its learner gives it up', async ({
  page,
  signIn,
  backend,
}) => {
  const text = `Arrived ${Date.now()}`;
  await page.setViewportSize(phone);
  const { username } = await signIn();
  await backend.set({ path: '/api/discussions/wish-list/posts', method: 'POST', username, lost: 'reply', times: 1 });
  await page.goto('/discussion/wish-list');
  await page.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('textbox').fill(text);
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  // The learner believes that the post failed, but it is stored. Giving up the draft must not
  // leave the list without it.
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(postWith(page, text)).toBeVisible();
});

test('what is written stays with its post or discussion until it is sent or given up', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/discussion/hardest-customer');
  const thread = page.getByTestId('detail thread');
  const field = thread.getByRole('textbox');
  const [kettle, money] = ['brought back a kettle', 'She wanted her money'].map((text) =>
    postWith(page, text).getByRole('button', { name: 'Reply' }),
  );
  await kettle?.click();
  await field.fill('About the kettle');
  await money?.click();
  // An empty field shows that the draft for the first post did not move along to the second,
  // although both threads use the same place on the screen.
  await expect(field).toHaveValue('');
  await expect(thread).toContainText('She wanted her money');
  await expect(thread).not.toContainText('brought back a kettle');
  await kettle?.click();
  await expect(field).toHaveValue('About the kettle');

  // From here on it is about new posts, which are written in a dialog on a phone.
  const writing = page.getByRole('dialog').getByRole('textbox');
  const addPost = page.getByRole('button', { name: 'Add Post' });
  const discussion = page.getByRole('button', { name: 'What would you change?' });
  await page.setViewportSize(phone);
  await page.goto('/course/sharing');
  await discussion.click();
  await addPost.click();
  await writing.fill('A long story');
  // Going back only leaves the draft, while Cancel further down gives it up. So the first brings
  // `A long story` back and the second an empty field.
  await page.goBack();
  await discussion.click();
  await addPost.click();
  await expect(writing).toHaveValue('A long story');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await addPost.click();
  await expect(writing).toHaveValue('');
});

test('on a wide window a thread opens beside its discussion', async ({ page, signIn }) => {
  const text = `Wide ${Date.now()}`;
  await signIn();
  await page.goto('/course/sharing');
  await page.getByText('Your hardest customer').first().click();
  await page.getByTestId('detail discussion').getByText('She wanted her money').click();
  const thread = page.getByTestId('detail thread');
  await expect(thread).toContainText('Money first, then words.');
  // Until a thread opens, the discussion is in the detail pane. Then the thread takes that pane
  // and the discussion moves to the main one, hence the two test ids.
  const discussion = page.getByTestId('main discussion');
  await discussion.getByRole('button', { name: 'Add Post' }).click();
  await page.getByRole('dialog').getByRole('textbox').fill(text);
  await page.getByRole('dialog').getByRole('button', { name: 'Send' }).click();
  // Once in the list and once at the head of the thread, which has changed from the old post to
  // the new one.
  await expect(postWith(page, text)).toHaveCount(2);
  await expect(thread).toContainText(text);
  await expect(thread).toContainText('0 replies');
});
