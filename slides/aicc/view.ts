import { openOutside } from '@pellum/host';
import { PackageView } from '@pellum/slide/PackageView';
import { safeAddress } from '../packages';
import { generateGuid } from '../utilities';
import { questionFor, readProgress } from './exchange';
import { aiccTemplate } from './template';

/** How often the service is asked what the package has told it. */
const askingTime = 10_000;
/** The learner doesn't wait longer than this for the last answer. */
const patience = 4000;

/** The package speaks to the learning service, and the service tells the slide. */
export class AiccView extends PackageView<'aicc'> {
  protected readonly template = aiccTemplate;
  protected readonly attemptKey = 'isAiccAttempt';
  private readonly session = (this.options.remembered as { session: string } | undefined)?.session ?? generateGuid();
  private readonly asking = this.timer();

  private get service(): string | undefined {
    return globalThis.__?.slidedeck.aiccURL;
  }

  override show(): void {
    super.show();
    this.remember({ session: this.session });
    this.report({ score: 0, isCompleted: false });
    const address = safeAddress(this.data.package, document.baseURI);
    if (!address) {
      this.fail('It has no address');
      return;
    }
    address.searchParams.set('AICC_SID', this.session);
    if (this.service) address.searchParams.set('AICC_URL', this.service);
    if (this.data.shouldOpenInPopup) openOutside(address.href);
    else this.frame.src = address.href;
    if (this.options.remembered) this.ask();
    this.askLater();
  }

  private askLater(): void {
    this.asking.set(askingTime, async () => {
      const isCompleted = await this.ask();
      if (isCompleted && this.position === 'None') this.leave();
      else if (!this.gone.aborted) this.askLater();
    });
  }

  private async ask(): Promise<boolean> {
    if (!this.service) return false;
    try {
      const answer = await fetch(this.service, {
        method: 'POST',
        body: questionFor(this.session),
        signal: AbortSignal.timeout(patience),
      });
      if (!answer.ok || this.gone.aborted) return false;
      const progress = readProgress(await answer.text());
      this.report(progress);
      return progress.isCompleted;
    } catch {
      // The next answer will tell.
      return false;
    }
  }

  protected override async leave(): Promise<void> {
    await this.ask();
    if (!this.gone.aborted) super.leave();
  }
}
