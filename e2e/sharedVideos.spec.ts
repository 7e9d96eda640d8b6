/*
 * Tests slides that deal with videos by playing the part of the app around the player.
 * `PlayerHost` opens the player with the given slides; the test waits for a message from it, sends
 * the reply that an app would send, and looks at the slide. Choosing, uploading, posting and
 * commenting all go through such pairs of messages, so failures, cancelled choices and late
 * replies can be produced at will. The payloads that the player sent are checked as well as what
 * the learner sees.
 */
import { expect, test } from './fixtures';
import { PlayerHost } from './playerHost';

/**
 * The markup in the title is deliberate: the list has to show `<i>Mine</i>` letter by letter and
 * not as italics.
 */
const video = { id: 'v1', lessonId: 'lesson-1', slideId: 'slide-0', title: '<i>Mine</i>', url: 'a.mp4' };

test('a learner watches what others have shared, adds a video and talks about it', async ({ page, backend }) => {
  const slides = [{ type: 'peer-authoring', title: 'How do you do it?', buttonText: 'Upload' }, { type: 'exit' }];
  const host = await PlayerHost.open(page, backend.address, { slides, platform: 'iOS' });
  const { slide, player } = host;
  await host.waitFor('GET_MEDIA_FOR_SLIDE');
  // Belongs to `slide-9`, while the slide on show is `slide-0`, so this reply must leave the list
  // empty. The same reply with `video` then fills it.
  const others = { ...video, id: 'v0', slideId: 'slide-9' };
  await host.send('GET_MEDIA_FOR_SLIDE_SUCCESS', { totalCount: 1, items: [others], openComment: false });
  await expect(slide.getByRole('listitem')).toHaveCount(0);
  await host.send('GET_MEDIA_FOR_SLIDE_SUCCESS', { totalCount: 1, items: [video], openComment: false });
  await expect(slide.getByRole('listitem')).toContainText('<i>Mine</i>');

  const share = slide.getByRole('button', { name: 'Upload' });
  const failure = slide.getByText('That did not work. Please try again.');
  await share.click();
  // This message means that the learner chose nothing, so no failure is shown. The same event with
  // `Too long` does show one.
  await host.send('UPLOAD_MEDIA_FROM_SOURCE_FAILURE', { message: 'No Image Selected' });
  await expect(failure).toBeHidden();
  await share.click();
  // The number is how many such messages there have been so far: 2 after the second press, 3 after
  // the third. It keeps a reply from being sent ahead of the request that it answers.
  await host.waitFor('UPLOAD_MEDIA_FROM_SOURCE', 2);
  await host.send('UPLOAD_MEDIA_FROM_SOURCE_FAILURE', { message: 'Too long' });
  await expect(failure).toBeVisible();
  await share.click();
  await host.waitFor('UPLOAD_MEDIA_FROM_SOURCE', 3);
  // The preview comes before the upload is done, so the slide says that it is uploading and does
  // not let the learner go on yet.
  await host.send('UPLOAD_MEDIA_FROM_SOURCE_PREVIEW', { uri: 'file:///b.mp4' });
  await expect(slide.getByRole('heading', { name: 'Uploading' })).toBeVisible();
  await expect(slide.getByRole('button', { name: 'Continue' })).toBeHidden();
  await host.send('UPLOAD_MEDIA_FROM_SOURCE_SUCCESS', { uri: 'b.mp4' });
  await slide.getByRole('button', { name: 'Cancel' }).click();
  await expect(slide.getByRole('listitem')).toBeVisible();
  // The finished upload outlives the cancelling: this press leads straight to the title field
  // without another choice of file, and the post below still carries `b.mp4`.
  await share.click();
  await slide.getByRole('textbox').fill('New');
  await slide.getByRole('textbox').press('Enter');
  await host.waitFor('POST_MEDIA_FOR_SLIDE');
  await host.send('POST_MEDIA_FOR_SLIDE_FAILURE', {});
  await expect(failure).toBeVisible();
  // The title is not typed again: after the failed post the field must still hold it.
  await slide.getByRole('textbox').press('Enter');
  await host.waitFor('POST_MEDIA_FOR_SLIDE', 2);
  const [post] = await host.payloads('POST_MEDIA_FOR_SLIDE');
  expect(post).toEqual({ lessonId: 'lesson-1', slideId: 'slide-0', url: 'b.mp4', title: 'New' });
  // The later spreads win, so the new item has the title `New` and the url `b.mp4` from the post,
  // its own id `v2`, and the rest from `video`.
  await host.send('POST_MEDIA_FOR_SLIDE_SUCCESS', { ...video, ...post, id: 'v2' });
  await expect(slide.getByRole('listitem')).toHaveCount(2);

  await slide.getByRole('listitem').filter({ hasText: 'New' }).getByRole('button', { name: 'Have your say' }).click();
  await host.waitFor('more-comment-pa');
  await host.send('subscribe:event:comment-loaded', { comments: [], total: 0, hasMore: false });
  const panel = player.getByRole('dialog', { name: 'Have your say' });
  await panel.getByRole('button', { name: 'Have your say' }).click();
  await panel.getByRole('textbox').fill('Ask me');
  await panel.getByRole('button', { name: 'Send' }).click();
  await host.waitFor('add-comment-pa');
  // The comment has to name `v2`, the video whose button was pressed, and be sent once.
  expect(await host.payloads('add-comment-pa')).toEqual([{ slideId: 'slide-0', contentId: 'v2', message: 'Ask me' }]);
  const comment = { id: 'c', message: 'Ask me', author: 'Ada', timestamp: new Date().toISOString() };
  const own = { isFromCurrentLearner: true, isLikedByLearner: false, isFlaggedByLearner: false };
  await host.send('subscribe:event:comment-loaded', { comments: [{ ...comment, ...own }], total: 1, hasMore: false });
  await expect(panel.getByText('Ask me')).toBeVisible();
  await panel.getByRole('button', { name: 'Cancel' }).click();
  const talkAbout = (title: string) =>
    slide.getByRole('listitem').filter({ hasText: title }).getByRole('button', { name: 'Have your say' });
  await expect(talkAbout('New')).toHaveText('1');

  // The line is slow: what is said about the first video comes after the comments on the second.
  await expect(talkAbout('Mine')).toHaveText('');
  // Opening `New` asks for comments a second time and opening `Mine` a third, so both requests are
  // unanswered when the wait for 3 ends.
  await talkAbout('New').click();
  await panel.getByRole('button', { name: 'Cancel' }).click();
  await talkAbout('Mine').click();
  await host.waitFor('more-comment-pa', 3);
  // Builds a reply for one video whose comments all have that video's id as their text, so the
  // panel shows whose comments it holds.
  const said = (contentId: string, total: number) => {
    const comments = Array.from({ length: total }, (_, i) => ({ ...comment, ...own, id: `${i}`, message: contentId }));
    return { contentId, comments, total, hasMore: false };
  };
  await host.send('subscribe:event:comment-loaded', said('v1', 2));
  await expect(panel.getByText('v1')).toHaveCount(2);
  // The late reply is for the video that is no longer open: three comments on `v2` must not take
  // the place of the two on `v1`.
  await host.send('subscribe:event:comment-loaded', said('v2', 3));
  await host.events();
  await expect(panel.getByText('v1')).toHaveCount(2);
  await panel.getByRole('button', { name: 'Cancel' }).click();
  await expect(talkAbout('Mine')).toHaveText('2');
  // Though not shown in the panel, the late reply still counts: the number on this button goes
  // from 1 to 3.
  await expect(talkAbout('New')).toHaveText('3');
});

test('an answer in video counts once it is uploaded', async ({ page, backend }) => {
  const question = { content: 'Show us' };
  const slides = [{ type: 'video-contribution', question, prompt: 'Choose' }, { type: 'exit' }];
  const host = await PlayerHost.open(page, backend.address, { slides, platform: 'Android' });
  const choose = host.slide.getByRole('button', { name: 'Choose' });
  await choose.click();
  await host.send('UPLOAD_MEDIA_FROM_SOURCE_FAILURE', { message: 'Too long' });
  await expect(host.slide.getByText('There was an error')).toBeVisible();
  // A failed upload must not hold the learner up: the way on is open even without an answer.
  await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeVisible();
  await choose.click();
  await host.send('UPLOAD_MEDIA_FROM_SOURCE_PREVIEW', { uri: 'file:///b.mp4' });
  await expect(choose).toBeHidden();
  // A preview is not yet an answer, so no interaction may be reported before the upload succeeds.
  expect(await host.events()).not.toContain('interaction');
  await host.send('UPLOAD_MEDIA_FROM_SOURCE_SUCCESS', { uri: 'b.mp4' });
  await expect(host.slide.getByText('Your upload is complete.')).toBeVisible();
  // Interactions without a `survey` key are left out; of the others there has to be exactly one,
  // holding the uploaded address and not the local `file:` one.
  const answers = (await host.payloads('interaction')).filter((record) => 'survey' in record);
  expect(answers).toMatchObject([{ user_input: { uri: 'b.mp4' } }]);
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(host.slide).toHaveClass(/slide-exit/);
});

test('where no device can choose a video, none is asked for', async ({ page, backend }) => {
  const slides = [
    { type: 'video-contribution', prompt: 'Choose' },
    { type: 'peer-authoring', buttonText: 'Upload' },
  ];
  // No platform is given here, unlike in the other tests. Both slides must then hide their button
  // for choosing a video and still let the learner continue.
  const host = await PlayerHost.open(page, backend.address, { slides });
  const { slide } = host;
  await expect(slide.getByRole('button', { name: 'Choose' })).toBeHidden();
  await slide.getByRole('button', { name: 'Continue' }).click();
  await host.send('GET_MEDIA_FOR_SLIDE_SUCCESS', { totalCount: 0, items: [], openComment: false });
  await expect(slide.getByRole('button', { name: 'Continue' })).toBeVisible();
  await expect(slide.getByRole('button', { name: 'Upload' })).toBeHidden();
});
