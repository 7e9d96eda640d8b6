import { openOutside } from '@pellum/host';
import { type PackageProgress, PackageView } from '@pellum/slide/PackageView';
import { safeAddress } from '../packages';
import { generateGuid, timeLimit } from '../utilities';
import { questionFor, readProgress } from './exchange';
import { aiccTemplate } from './template';

/** How often the service is asked what the package has told it. */
const askingTime = 10_000;
/** The learner doesn't wait longer than this for the last answer. */
const patience = 4000;
/** What a package says as it is closed reaches the service a moment later. */
const closingTime = 300;

type Memory = { session: string } & Partial<PackageProgress>;

const untouched: PackageProgress = { score: 0, isCompleted: false, isOver: false };

/** The package speaks to the learning service, and the service tells the slide. */
export class AiccView extends PackageView<'aicc'> {
  protected readonly template = aiccTemplate;
  protected readonly attemptKey = 'isAiccAttempt';
  private readonly memory: Memory = { session: generateGuid(), ...(this.options.remembered as Memory | undefined) };
  private readonly asking = this.timer();

  private get service(): string | undefined {
    return globalThis.__?.slidedeck.aiccURL;
  }

  override show(): void {
    super.show();
    this.remember(this.memory);
    this.report({ ...untouched, ...this.memory });
    this.open();
    this.ask();
    this.askLater();
  }

  protected open(): void {
    const address = safeAddress(this.data.package, document.baseURI);
    if (!address) {
      this.fail('It has no address');
      return;
    }
    address.searchParams.set('AICC_SID', this.memory.session);
    if (this.service) address.searchParams.set('AICC_URL', this.service);
    if (this.data.shouldOpenInPopup) {
      openOutside(address.href);
      this.offerAgain();
    } else this.frame.src = address.href;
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
        body: questionFor(this.memory.session),
        signal: timeLimit(patience),
      });
      if (!answer.ok || this.gone.aborted) return false;
      const progress = readProgress(await answer.text());
      this.remember({ ...this.memory, ...progress });
      this.report(progress);
      return progress.isCompleted;
    } catch {
      // A failed request doesn't matter: the service is asked again soon.
      return false;
    }
  }

  protected override async leave(): Promise<void> {
    this.conclude();
    await new Promise<void>((resolve) => this.timer().set(closingTime, resolve));
    await this.ask();
    if (!this.gone.aborted) super.leave();
  }
}
