import type { SlideTypeId } from '@slides/records';
import { FrameView } from './FrameView';

export interface PackageProgress {
  /** From 0 to 1. */
  score: number;
  isCompleted: boolean;
}

/**
 * A learning package of another maker. It reports how far the learner has come: from the beginning, so that a required
 * package which is left unfinished isn't taken for none.
 */
export abstract class PackageView<Id extends SlideTypeId, Extras = unknown> extends FrameView<Id, Extras> {
  /** The key by which the host knows whose score it is. */
  protected abstract readonly attemptKey: 'isScormAttempt' | 'isAiccAttempt';
  private reported?: PackageProgress;

  protected report(progress: PackageProgress): void {
    const { score, isCompleted } = progress;
    if (this.reported?.score === score && this.reported.isCompleted === isCompleted) return;
    this.reported = progress;
    this.beginAnew();
    const isRequiredForLessonCompletion = this.data.isRequiredForLessonCompletion !== false;
    this.finish({ [this.attemptKey]: true, score, isRequiredForLessonCompletion, isCompleted });
  }

  /** Where the package can't be shown, its own way out is missing too. */
  protected fail(error: unknown): void {
    console.warn('The package could not be opened', error);
    this.placeButton('Below');
  }
}
