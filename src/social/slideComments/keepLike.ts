import { isRefusal, type RequestFailure } from '@/core/requests/errors';
import { requestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import { type CommentIds, socialLearningApi } from './socialLearningApi';

const TRIES = 3;
const PAUSE = 1000;

const getLearner = () => requestSession.getId(__store.getState());

/** By comment id, what the learner wants last. Only while a request for it is under way. */
const wanted = new Map<string, boolean>();

/** For comments that are loaded meanwhile: the reply may not know of the like yet. */
export const likeOnItsWay = (commentId: string): boolean | undefined => wanted.get(commentId);

/**
 * Likes or unlikes a comment. Sends one request at a time for each comment, until the back end has what the learner wants
 * last. Returns nothing if that succeeds or an earlier call takes care of it, else what the back end has instead.
 */
export async function keepLike(ids: CommentIds, isLiked: boolean): Promise<boolean | undefined> {
  const { commentId } = ids;
  const isUnderWay = wanted.has(commentId);
  wanted.set(commentId, isLiked);
  if (isUnderWay) return undefined;

  // Undefined after a lost connection, since the request may have arrived all the same.
  let stored: boolean | undefined = !isLiked;
  const learner = getLearner();
  for (let tries = 1; wanted.get(commentId) !== stored && getLearner() === learner; ) {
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
