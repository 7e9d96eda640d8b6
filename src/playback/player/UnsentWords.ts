import type { PlayerEvents } from '@slides/messages';
import { __store } from '@/core/store/createAppStore';
import { getUnsent, type Place, unsentActions } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';

const placeOf = (lessonId: string) => `lesson ${lessonId}` as Place<Record<string, string>>;

/** What the learner writes in a lesson and has not sent. It stays theirs when somebody else has signed in. */
export class UnsentWords {
  private readonly learnerId = userSelectors.getId(__store.getState());

  constructor(private readonly lessonId: string) {}

  /** By place in the lesson. Comments stand under the id of the slide or video that they are about. */
  get all(): Record<string, string> {
    return getUnsent(this.learnerId, placeOf(this.lessonId))(__store.getState())?.words ?? {};
  }

  write({ place, words }: PlayerEvents['write-words']): void {
    const { [place]: _, ...others } = this.all;
    const all = words === undefined ? others : { ...others, [place]: words };
    const kept = Object.keys(all).length ? all : undefined;
    __store.dispatch(unsentActions.keepUnsent(this.learnerId, placeOf(this.lessonId), kept));
  }

  /** Its record is on its way, or the back end has it. The learner may have begun another by now. */
  taken(place: string, words: string): void {
    if (this.all[place]?.trim() === words.trim()) this.write({ place });
  }
}
