/*
 * Opens an AICC package on the slide or in a window of its own and follows the progress that the
 * learning service reports. The view gets its run from `options.packages`, puts the run's session
 * into the package's address and remembers the run's state. The run asks the service under that
 * same session, and `onNews` may then lead the learner on.
 */
import { PackageView } from '@pellum/slide/PackageView';
import { safeAddress } from '../packages';
import { addressFor } from './exchange';
import { AiccRun } from './run';
import { aiccTemplate } from './template';

/** The package speaks to the learning service, and the service tells the slide. */
export class AiccView extends PackageView<'aicc'> {
  protected readonly template = aiccTemplate;
  protected readonly attemptKey = 'isAiccAttempt';
  /**
   * Stands before `run`, because fields are set in order of declaration and the factory below
   * reads it.
   */
  private readonly service = globalThis.__?.slidedeck.aiccURL;
  /**
   * `over` is the signal that ends the run's asking. What was remembered goes in too, so that a
   * run of the same attempt keeps its session.
   */
  protected readonly run = this.options.packages.of(
    this.id,
    this.isRequired,
    (over) => new AiccRun(this.options.remembered as AiccRun['kept'] | undefined, over, this.service),
  );

  override show(): void {
    super.show();
    // `kept` holds the session as well as the progress, so the session is remembered even before
    // the service has reported anything.
    this.remember(this.run.kept);
  }

  protected open(): void {
    const page = safeAddress(this.data.package, document.baseURI);
    if (!page) {
      this.fail('It has no address');
      return;
    }
    // The session in the address is the one that the run asks about; with another one the
    // package's results would never reach this slide.
    const address = addressFor(page, this.run.session, this.service);
    if (this.data.shouldOpenInPopup) this.openOutside(address);
    else this.showPage(new URL(address));
  }

  override onNews(): void {
    super.onNews();
    // A failed package is over but not completed, so it doesn't lead on. News that comes after the
    // slide has ended doesn't either.
    if (this.run.progress.isCompleted && this.position === 'None' && !this.hasEnded) this.leadOn();
  }

  override conclude(): void {
    // Without this a second call would make the run wait and ask once more.
    if (this.hasEnded) return;
    super.conclude();
    this.run.close();
  }
}
