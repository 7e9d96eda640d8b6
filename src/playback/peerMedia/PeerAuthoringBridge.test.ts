// @vitest-environment node: jsdom's files can't be read
import type { HostToPlayerMessage, PlayerEvents, PlayerToHostMessage } from '@slides/messages';
import { expect, onTestFinished, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import type { DeviceBridge } from '@/core/device/bridge';
import { FileSystem } from '@/core/device/fileSystem';
import { __store } from '@/core/store/createAppStore';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { passOn } from '../player/playerEvents';
import { LaunchComment } from './launchComment';
import { PeerAuthoringBridge } from './PeerAuthoringBridge';

/** A player that asks, and what it is told. Each test has a lesson of its own, with "/" in its id. */
function openPlayer() {
  const learner = startLearner();
  const { requests } = learner;
  // The bridge and its requests read the shared `__store`, so this learner's store has to take its
  // place before anything is asked.
  Object.assign(__store, learner);
  const lessonId = `lesson/${Math.random()}`;
  const replies: HostToPlayerMessage[] = [];
  const bridge = new PeerAuthoringBridge();
  bridge.activate({ sendMessage: (message) => void replies.push(message) }, lessonId);
  onTestFinished(() => bridge.deactivate());
  // Speaks as the player would and waits for the reply named `last`. Whatever came before it is
  // returned too, in order, so a test can take the replies apart by position.
  const ask = async <Name extends keyof PlayerEvents>(name: Name, payload: PlayerEvents[Name], last: string) => {
    // Emptied in place, because the bridge's channel goes on pushing into this very array.
    replies.length = 0;
    passOn({ lessonId, event: name, payload } as PlayerToHostMessage);
    await vi.waitFor(() => expect(replies.map(({ event }) => event)).toContain(last));
    // A copy, as the next question empties the original.
    return [...replies];
  };
  return { lessonId, requests, bridge, replies, ask };
}

const ids = (lessonId: string) => ({ lessonId, slideId: 'a' });

type GetPicture = NonNullable<NonNullable<DeviceBridge['navigator']>['camera']>['getPicture'];

function askWith(getPicture: GetPicture): void {
  // The tests run in node, which has no `window` of its own.
  vi.stubGlobal('window', { location: new URL('https://app.example/lesson') });
  fakeDevice({ navigator: { userAgent: '', onLine: true, camera: { getPicture } } });
}

/** The device gives this video when it is asked for one. */
function pick(path: string): void {
  // The camera answers at once with the path, as a plugin does through its success callback.
  askWith((done) => done(path));
  const file = new File(['film'], 'film.mp4', { type: 'video/mp4' });
  // The path leads to no real file, so reading it is replaced. The content doesn't matter to the
  // tests.
  vi.spyOn(FileSystem, 'getFileWithURL').mockResolvedValue(file);
}

test('a video is picked, uploaded, shared and talked about', async () => {
  const { lessonId, requests, ask } = openPlayer();
  pick('/photos/my film.mp4');
  // The preview comes before the upload has ended, so it is the first of the two replies.
  const [preview, uploaded] = await ask('UPLOAD_MEDIA_FROM_SOURCE', ids(lessonId), 'UPLOAD_MEDIA_FROM_SOURCE_SUCCESS');
  // The bare path gets a scheme, and the space in the name stays as it is.
  expect(preview).toEqual({
    event: 'UPLOAD_MEDIA_FROM_SOURCE_PREVIEW',
    payload: { uri: 'file:///photos/my film.mp4' },
  });
  const { uri: url } = (uploaded as { payload: { uri: string } }).payload;
  // Shares the address that the upload returned, not the one on the device.
  const post = { ...ids(lessonId), url, title: 'Mine' };
  const [posted] = await ask('POST_MEDIA_FOR_SLIDE', post, 'POST_MEDIA_FOR_SLIDE_SUCCESS');
  const { id: contentId } = (posted as { payload: { id: string } }).payload;
  const [media] = await ask('GET_MEDIA_FOR_SLIDE', ids(lessonId), 'GET_MEDIA_FOR_SLIDE_SUCCESS');
  expect(media?.payload).toMatchObject({ openComment: false, items: [{ ...post, id: contentId }] });

  const comment = { slideId: 'a', contentId, message: 'Well done' };
  // Adding is confirmed first, and then the whole list is loaded again; the wait is for the second
  // reply.
  const [added, loaded] = await ask('add-comment-pa', comment, 'subscribe:event:comment-loaded');
  expect(added).toMatchObject({ event: 'COMMENT_ADDED', payload: { payload: comment } });
  expect(loaded?.payload).toMatchObject({
    total: 1,
    hasMore: false,
    comments: [{ message: 'Well done', author: 'Ada Moreau', isFromCurrentLearner: true }],
  });
  // The last request is that reading of the list. The "/" of the lesson's id must arrive as "%2F",
  // or it would split the path in another place.
  expect(requests.at(-1)).toContain(`/api/peerAuthoring/${encodeURIComponent(lessonId)}/a/media/${contentId}/comments`);
});

test.each([
  ['Selection did not complete!', 'No Image Selected'],
  ['has no access to assets', 'No uri returned from getMediaFromSource'],
])('a slide can tell a choice that was given up from a failure: "%s"', async (reason, message) => {
  // The bridge logs each failed upload; that is expected here.
  vi.spyOn(console, 'error').mockReturnValue();
  const { lessonId, ask } = openPlayer();
  // The first reason reaches the slide as a message about the choice. The second leaves the bridge
  // without an address, and the slide gets the bridge's own error for that.
  askWith((_done, failed) => failed(reason));
  const [answer] = await ask('UPLOAD_MEDIA_FROM_SOURCE', ids(lessonId), 'UPLOAD_MEDIA_FROM_SOURCE_FAILURE');
  expect(answer?.payload).toEqual({ message });
});

test('a video that arrived although the reply was lost is not shared twice', async () => {
  const { lessonId, ask } = openPlayer();
  const { fetch } = globalThis;
  // Loses one reply: the request does reach the back end, but the caller sees a network error.
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    // Put back before anything else, so that the second attempt gets through.
    vi.stubGlobal('fetch', fetch);
    await fetch(...request);
    throw new TypeError('Failed to fetch');
  });
  const post = { ...ids(lessonId), url: 'https://media.example.com/mine.mp4', title: 'Mine' };
  await ask('POST_MEDIA_FOR_SLIDE', post, 'POST_MEDIA_FOR_SLIDE_FAILURE');
  // Now the bridge finds the video in the slide's list and answers with its id instead of posting
  // again.
  await ask('POST_MEDIA_FOR_SLIDE', post, 'POST_MEDIA_FOR_SLIDE_SUCCESS');
  const [media] = await ask('GET_MEDIA_FOR_SLIDE', ids(lessonId), 'GET_MEDIA_FOR_SLIDE_SUCCESS');
  expect(media?.payload).toMatchObject({ totalCount: 1 });
});

test('without a device nothing can be picked, and a comment that fails is answered too', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  const { lessonId, ask } = openPlayer();
  const failure = { message: 'No uri returned from getMediaFromSource' };
  // Exactly one reply: no preview precedes the failure.
  expect(await ask('UPLOAD_MEDIA_FROM_SOURCE', ids(lessonId), 'UPLOAD_MEDIA_FROM_SOURCE_FAILURE')).toEqual([
    { event: 'UPLOAD_MEDIA_FROM_SOURCE_FAILURE', payload: failure },
  ]);
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  const comment = { slideId: 'a', contentId: 'b', message: 'Lost' };
  // Again a single reply. Neither a confirmation nor a list may follow a comment that wasn't
  // stored, and `place` tells the slide which video it was meant for.
  expect(await ask('add-comment-pa', comment, 'subscribe:event:error-sl')).toEqual([
    { event: 'subscribe:event:error-sl', payload: { msg: 'postComment', place: 'b' } },
  ]);
});

test('a notification opens the comments of its own slide until the player has done so', async () => {
  const { lessonId, ask } = openPlayer();
  LaunchComment.setLaunchComment({ ...ids(lessonId), videoId: 'video' });
  // `LaunchComment` is shared by the whole module, so it must be reset even when an expectation
  // fails.
  onTestFinished(() => LaunchComment.unsetAutoOpenComment());
  const media = async (slideId: string) =>
    (await ask('GET_MEDIA_FOR_SLIDE', { lessonId, slideId }, 'GET_MEDIA_FOR_SLIDE_SUCCESS'))[0]?.payload;
  // Compared in full, so that another slide doesn't get the video's id either.
  expect(await media('b')).toEqual({ totalCount: 0, items: [], openComment: false });
  expect(await media('a')).toMatchObject({ openComment: true, videoId: 'video' });
  // Asking for the media doesn't use up the wish; this call does, which the player triggers with
  // `UNSET_AUTO_OPEN_COMMENT`.
  LaunchComment.unsetAutoOpenComment();
  expect(await media('a')).toMatchObject({ openComment: false });
});
