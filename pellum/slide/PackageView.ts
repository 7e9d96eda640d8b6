import { escaped, markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { FrameView } from './FrameView';

export interface PackageProgress {
  /** From 0 to 1. */
  score: number;
  isCompleted: boolean;
  /** There is a result, good or bad. */
  isOver: boolean;
}

/** A frame that is taken away tells its page so, but not by the event at which many packages report. */
function announceEnd(page: Window | null): void {
  if (!page) return;
  try {
    page.dispatchEvent(new Event('beforeunload', { cancelable: true }));
    for (let i = 0; i < page.length; i += 1) announceEnd(page[i] ?? null);
  } catch {
    // The browser refuses access to pages of another origin.
  }
}

/**
 * A learning package of another maker. It reports how far the learner has come: from the beginning, so that a required
 * package which is left unfinished isn't taken for none, and up to the moment in which the learner leaves.
 */
export abstract class PackageView<Id extends SlideTypeId, Extras = unknown> extends FrameView<Id, Extras> {
  /** The key by which the host knows whose score it is. */
  protected abstract readonly attemptKey: 'isScormAttempt' | 'isAiccAttempt';
  private reported?: PackageProgress;
  protected hasEnded = false;

  /** Shows the package; the learner may ask for it again. */
  protected abstract open(): void;

  override render(): void {
    super.render();
    this.frame.allow = 'autoplay; fullscreen; unload';
    this.onTap('.package-again', () => {
      this.find('.package-notice')?.remove();
      this.open();
    });
  }

  protected report(progress: PackageProgress): void {
    const { score, isOver } = progress;
    // What was completed once stays so when the learner begins again.
    const isCompleted = progress.isCompleted || Boolean(this.reported?.isCompleted);
    if (isOver && this.position === 'None') this.placeButton('Below');
    if (this.reported?.score === score && this.reported.isCompleted === isCompleted) return;
    this.reported = { score, isCompleted, isOver };
    this.beginAnew();
    const isRequiredForLessonCompletion = this.data.isRequiredForLessonCompletion !== false;
    this.finish({ [this.attemptKey]: true, score, isRequiredForLessonCompletion, isCompleted });
  }

  /** A package that can't be shown has no button that leads on, so the slide offers one. */
  protected fail(error: unknown): void {
    console.warn('The package could not be opened', error);
    this.offerAgain(this.i18n('social.failed'));
  }

  /** In place of a package that isn't on the slide */
  protected offerAgain(text = ''): void {
    this.placeButton('Below');
    const notice = markup`
      <div class="package-notice">
        ${text ? markup`<p class="text-md">${escaped(text)}</p>` : markup`<span class="icon icon-open" aria-hidden="true"></span>`}
        <button type="button" class="btn btn-outlined package-again">${escaped(this.i18n('social.try-again'))}</button>
      </div>`;
    this.frame.insertAdjacentHTML('afterend', notice);
  }

  /** Closes the package's page first, since packages report their result as they close. */
  override conclude(): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    const { frame } = this;
    announceEnd(frame.contentWindow);
    const empty = frame.cloneNode() as HTMLIFrameElement;
    empty.removeAttribute('src');
    frame.replaceWith(empty);
  }
}
