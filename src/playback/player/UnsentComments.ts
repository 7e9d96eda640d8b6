import type { PlayerEvents } from '@slides/messages';
import { __store } from '@/core/store/createAppStore';
import { getUnsent, type Place, unsentActions } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';

const commentsIn = (lessonId: string) => `comments in ${lessonId}` as Place<Record<string, string>>;

/** What the learner writes about the slides and videos of a lesson. It stays theirs when somebody else has signed in. */
export class UnsentComments {
  private readonly learnerId = userSelectors.getId(__store.getState());

  constructor(private readonly lessonId: string) {}

  /** By the id of the slide or video. */
  get all(): Record<string, string> {
    return getUnsent(this.learnerId, commentsIn(this.lessonId))(__store.getState())?.words ?? {};
  }

  write({ contentId, message }: PlayerEvents['write-comment']): void {
    const { [contentId]: _, ...others } = this.all;
    const comments = message ? { ...others, [contentId]: message } : others;
    const words = Object.keys(comments).length ? comments : undefined;
    __store.dispatch(unsentActions.keepUnsent(this.learnerId, commentsIn(this.lessonId), words));
  }

  /** The back end has it. The learner may have begun another by now. */
  taken({ contentId, message }: PlayerEvents['write-comment']): void {
    if (this.all[contentId]?.trim() === message) this.write({ contentId, message: '' });
  }
}
