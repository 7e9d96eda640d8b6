import { isRefusal, type RequestFailure } from '@/core/requests/errors';
import { type CommentIds, socialLearningApi } from './socialLearningApi';

const TRIES = 3;
const PAUSE = 1000;

/** What the learner wants, of the comments whose like is on its way. */
const wanted = new Map<string, boolean>();

/** What lists that arrive meanwhile can't know. */
export const likeOnItsWay = (commentId: string): boolean | undefined => wanted.get(commentId);

/**
 * Likes a comment, or takes that back: one request at a time, until the back end has what the learner wanted last. Only
 * where that fails does it bring what the back end has instead.
 */
export async function keepLike(ids: CommentIds, isLiked: boolean): Promise<boolean | undefined> {
  const { commentId } = ids;
  const isUnderWay = wanted.has(commentId);
  wanted.set(commentId, isLiked);
  if (isUnderWay) return undefined;

  // Not known once a request is lost: it may have arrived.
  let stored: boolean | undefined = !isLiked;
  for (let tries = 1; wanted.get(commentId) !== stored; ) {
    const next = wanted.get(commentId);
    try {
      await (next ? socialLearningApi.addLike(ids) : socialLearningApi.disLike(ids));
      stored = next;
    } catch (failure) {
      if (isRefusal((failure as RequestFailure).statusCode) || tries === TRIES) break;
      stored = undefined;
      await new Promise((done) => setTimeout(done, tries * PAUSE));
      tries += 1;
    }
  }
  const last = wanted.get(commentId);
  wanted.delete(commentId);
  return last === stored ? undefined : (stored ?? !last);
}
