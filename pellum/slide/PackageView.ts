import { starsFor } from '@slides/lesson';
import { escaped, markup } from '@slides/markup/markup';
import type { SlideTypeId } from '@slides/records';
import { timeLimit } from '@slides/utilities';
import { openOutside } from '../host';
import { FrameView } from './FrameView';
import type { PackageProgress, PackageRun } from './PackageRun';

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

/** Some servers never say whether a page is there. After this time it is tried. */
const patience = 5000;

/**
 * A learning package of another maker. It reports how far the learner has come: from the beginning, so that a required
 * package which is left unfinished isn't taken for none, and until the lesson ends, wherever the learner is by then.
 */
export abstract class PackageView<Id extends SlideTypeId, Extras = unknown> extends FrameView<Id, Extras> {
  /** The key by which the host knows whose score it is. */
  protected abstract readonly attemptKey: 'isScormAttempt' | 'isAiccAttempt';
  protected abstract readonly run: PackageRun;
  private reported?: PackageProgress;
  protected hasEnded = false;
  private address?: URL;
  /** The notice stands in its place: what the learner does there says nothing of the package. */
  protected isMissing = false;
  /** Its page is still on the way. */
  private isComing = true;

  /** Shows the package; the learner may ask for it again. */
  protected abstract open(): void;

  protected get isRequired(): boolean {
    return this.data.isRequiredForLessonCompletion !== false;
  }

  /** The closing card would end the run: they go on in the package next time. */
  protected get isPaused(): boolean {
    const { run, options } = this;
    const isAbsent = this.isMissing || (this.isComing && !run.hasBegun);
    return Boolean(options.endsLesson) && this.isRequired && (isAbsent || run.isPaused) && !run.progress.isOver;
  }

  override render(): void {
    super.render();
    this.frame.allow = 'autoplay; fullscreen; unload';
    this.onTap('.package-again', () => this.openNext());
  }

  /** In place of the notice that stands there. */
  protected openNext(): void {
    this.find('.package-notice')?.remove();
    this.open();
  }

  override show(): void {
    super.show();
    this.run.follower = this;
    this.report();
    this.open();
  }

  onNews(): void {
    this.remember(this.run.kept);
    this.report();
  }

  private report(): void {
    const { progress } = this.run;
    const { score, isCompleted, isOver } = progress;
    if (isOver) this.offerWayOn();
    if (this.reported?.score === score && this.reported.isCompleted === isCompleted) return;
    this.reported = progress;
    this.beginAnew();
    this.finish({
      [this.attemptKey]: true,
      score,
      isRequiredForLessonCompletion: this.isRequired,
      isCompleted,
      nb_stars_earned: isCompleted ? starsFor(score, this.data.challenge_configuration) : 0,
    });
  }

  /** A package without a button should end by itself, but not all do. */
  protected offerWayOn(): void {
    if (this.position === 'None') this.placeButton('Below');
  }

  override next(): void {
    if (this.isPaused) this.events.emit('exit');
    else super.next();
  }

  /** Puts the package's page into the frame, if it can come. */
  protected async showPage(address: URL): Promise<boolean> {
    this.address = address;
    if (!(await this.findPage())) return false;
    const { frame } = this;
    this.isMissing = false;
    this.isComing = true;
    frame.onload = async () => {
      if (frame.contentDocument || (await this.findPage())) this.onPage();
    };
    frame.src = address.href;
    return true;
  }

  /** A page has come, the package's first or a later one. */
  protected onPage(): void {
    this.isComing = false;
  }

  /**
   * Asks whether there is a line to the package, and shows the notice where there is none. Frames don't tell: nobody may
   * read a page of another site, nor what some browsers show for one that is lost. Others keep the page before.
   */
  protected async findPage(): Promise<boolean> {
    const { frame, address } = this;
    const signal = timeLimit(patience);
    const question = { method: 'HEAD', redirect: 'manual', cache: 'no-store', signal } as const;
    const isThere =
      address?.origin === location.origin
        ? await fetch(address, question).then(Boolean, () => signal.aborted)
        : navigator.onLine;
    // The learner may have gone on meanwhile.
    if (!frame.isConnected || isThere) return frame.isConnected;
    this.closePage();
    this.fail('Its page did not come');
    return false;
  }

  /** A package that can't be shown has no button that leads on, so the slide offers one. */
  protected fail(error: unknown): void {
    console.warn('The package could not be opened', error);
    this.isMissing = true;
    this.offerAgain(this.i18n('social.failed'), this.i18n('social.try-again'));
  }

  /** In place of a package that isn't on the slide */
  protected offerAgain(text: string, button: string): void {
    this.placeButton('Below');
    const notice = markup`
      <div class="package-notice">
        <p class="text-md">${escaped(text)}</p>
        <button type="button" class="btn btn-outlined package-again">${escaped(button)}</button>
      </div>`;
    this.frame.insertAdjacentHTML('afterend', notice);
    this.say(text);
  }

  /** In a window of its own, or in another app of the phone. */
  protected openOutside(address: string): void {
    this.isMissing = false;
    this.isComing = false;
    openOutside(address);
    this.offerAgain(this.i18n('package.elsewhere'), this.i18n('package.open-again'));
  }

  /** Packages report their result as their page closes. */
  protected closePage(): void {
    const { frame } = this;
    announceEnd(frame.contentWindow);
    const empty = frame.cloneNode() as HTMLIFrameElement;
    empty.removeAttribute('src');
    frame.replaceWith(empty);
  }

  override conclude(): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.closePage();
  }
}
