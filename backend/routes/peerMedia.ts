/*
 * Keeps shared links and the comments on them in two in-memory maps and answers each list request
 * with everything at once. Media are filed under lesson and slide together, comments under the
 * content id alone, so the comment routes ignore the lesson and slide of their path. Both lists
 * stay newest first because each addition is put in front.
 */
import { randomUUID } from 'node:crypto';
import type { PeerMediaItem } from '@slides/messages';
import type { PeerAuthoringComment } from '@/playback/peerMedia/PeerAuthoringApi';
import { readBody, withTexts } from '../body';
import { paths } from '../paths';

/** What learners have shared since the back end started. Everyone sees it. */
const media = new Map<string, PeerMediaItem[]>();
const comments = new Map<string, PeerAuthoringComment[]>();

/**
 * A key that nobody has posted to gives undefined, which the default turns into an empty page with
 * a `totalCount` of 0.
 */
const page = <Item>(items: Item[] = []) => ({ totalCount: items.length, items });

export const routes = paths(({ get, post }) => {
  get('peerMedia', (_c, lessonId, slideId) => page(media.get(`${lessonId}/${slideId}`)));
  post('peerMedia', async (c, lessonId, slideId) => {
    const { url, title } = await readBody(c, withTexts('url', 'title'));
    const id = randomUUID();
    const known = media.get(`${lessonId}/${slideId}`) ?? [];
    media.set(`${lessonId}/${slideId}`, [{ id, lessonId, slideId, title, description: '', url }, ...known]);
    return { id };
  });
  get('peerMediaComments', (_c, _lessonId, _slideId, contentId) => page(comments.get(contentId)));
  post('peerMediaComments', async (c, _lessonId, _slideId, contentId) => {
    const { comment } = await readBody(c, withTexts('comment'));
    const { id: userId, firstName, lastName } = c.get('learner').user;
    // The name is put together now and stored with the comment, so a later change of the learner's
    // name does not reach it.
    const added = {
      id: randomUUID(),
      comment,
      userId,
      userName: `${firstName} ${lastName}`,
      createdAt: new Date().toISOString(),
    };
    comments.set(contentId, [added, ...(comments.get(contentId) ?? [])]);
    return {};
  });
});
