import type { PlayerEvents } from '@slides/messages';
import { __store } from '@/core/store/createAppStore';
import { recordOf } from '@/core/utilities';
import { getUnsent, type Place, unsentActions } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';

type Texts = Place<Record<string, string>>;

const placeOf = (lessonId: string) => `lesson ${lessonId}` as Texts;
const idsAt = (lessonId: string, place: string) => `ids ${lessonId} ${place}` as Texts;

/** What the learner writes in a lesson and has not sent. It stays theirs when somebody else has signed in. */
export class UnsentWords {
  private readonly learnerId = userSelectors.getId(__store.getState());

  constructor(private readonly lessonId: string) {}

  /** By place in the lesson. Comments stand under the id of the slide or video that they are about. */
  get all(): Record<string, string> {
    return this.read(placeOf(this.lessonId));
  }

  private read = (texts: Texts) => getUnsent(this.learnerId, texts)(__store.getState())?.words ?? {};

  private keep = (texts: Texts, words: Record<string, string>) =>
    __store.dispatch(unsentActions.keepUnsent(this.learnerId, texts, Object.keys(words).length ? words : undefined));

  /**
   * The id under which words are sent. They may arrive although their reply is lost: sent again, they keep it. It ends when
   * nothing is written at their place any more.
   */
  idOf(place: string, words: string): string {
    const ids = this.read(idsAt(this.lessonId, place));
    const id = recordOf(ids, words) ?? crypto.randomUUID();
    this.keep(idsAt(this.lessonId, place), { ...ids, [words]: id });
    return id;
  }

  write({ place, words }: PlayerEvents['write-words']): void {
    const { [place]: _, ...others } = this.all;
    this.keep(placeOf(this.lessonId), words === undefined ? others : { ...others, [place]: words });
    if (words === undefined) this.keep(idsAt(this.lessonId, place), {});
  }

  /** Its record is on its way, or the back end has it. The learner may have begun another by now. */
  taken(place: string, words: string): void {
    // Older players don't tell what is written.
    const { [place]: written = words } = this.all;
    if (written.trim() === words.trim()) this.write({ place });
  }
}
