import type { PlayerComment } from '@slides/messages';
import { asList } from '@/core/requests/loads';
import { __store } from '@/core/store/createAppStore';
import { userSelectors } from '@/session/user/selectors';
import { likeOnItsWay } from './keepLike';
import type { SocialLearningApiComment } from './socialLearningApi';

const localPart = (text: string) => /^[^@]+/.exec(text)?.[0];

/**
 * First names only. Who has none is known by the e-mail address, without what it says of the organisation. Whose account is
 * deleted may be `null`.
 */
function authorOf(user: SocialLearningApiComment['user'] | null, isNamed: boolean): string {
  const firstName = /^\S+/.exec(user?.name ?? '')?.[0];
  return (isNamed && localPart(firstName ?? user?.email ?? '')) || 'Anonymous';
}

/** Comments as the signed-in learner sees them. */
export function toPlayerComments(comments?: SocialLearningApiComment[] | null): PlayerComment[] {
  const state = __store.getState();
  const learnerId = userSelectors.getId(state);
  const isNamed = userSelectors.getSocialAttribution(state);
  const holdsLearner = (entries?: { userId: string }[]) => Boolean(entries?.some(({ userId }) => userId === learnerId));
  return asList(comments).map(({ commentId, text, user, likes, flags, created }) => {
    const isLikedByLearner = holdsLearner(likes);
    const comment = {
      id: commentId,
      message: text ?? '',
      author: authorOf(user, isNamed),
      likes: likes?.length ?? 0,
      timestamp: created ?? '',
      isFromCurrentLearner: user?.id === learnerId,
      isLikedByLearner,
      isFlaggedByLearner: holdsLearner(flags),
    };
    return withLike(comment, likeOnItsWay(commentId) ?? isLikedByLearner);
  });
}

/** Pages shift while others write and delete: a comment that comes again takes its new place. */
export function addPage(known: PlayerComment[], page: PlayerComment[]): PlayerComment[] {
  const ids = new Set(page.map(({ id }) => id));
  return [...known.filter(({ id }) => !ids.has(id)), ...page];
}

export const withLike = (comment: PlayerComment, isLikedByLearner: boolean): PlayerComment =>
  comment.isLikedByLearner === isLikedByLearner
    ? comment
    : { ...comment, isLikedByLearner, likes: (comment.likes ?? 0) + (isLikedByLearner ? 1 : -1) };
