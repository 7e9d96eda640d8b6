import { Timer } from '@pellum/framework/Timer';
import { type KeptProgress, PackageRun } from '@pellum/slide/PackageRun';
import { generateGuid, timeLimit } from '../utilities';
import { questionFor, readProgress } from './exchange';

/** How often the service is asked what the package has told it. */
const askingTime = 10_000;
/** Slow services take their time, and nobody waits for them but the end of the lesson. */
const patience = 9000;
/** What a package says as it is closed reaches the service a moment later. */
const closingTime = 300;

interface KeptSession extends KeptProgress {
  session?: string;
}

/** Asks until the lesson ends: a package in a window of its own goes on when its slide is left. */
export class AiccRun extends PackageRun {
  readonly session: string;
  private readonly asking: Timer;
  private closing?: Promise<void>;

  constructor(
    remembered: KeptSession | undefined,
    over: AbortSignal,
    private readonly service: string | undefined,
  ) {
    super();
    this.asking = new Timer(over);
    const goesOn = this.resume(remembered ?? {});
    this.session = (goesOn && remembered?.session) || generateGuid();
    this.askOn();
  }

  get kept(): KeptSession {
    const { session, attempt, progress } = this;
    return { session, attempt, ...progress };
  }

  private async askOn(): Promise<void> {
    await this.ask();
    this.asking.set(askingTime, () => this.askOn());
  }

  /** The page on the slide was closed, and says something as it goes. */
  close(): void {
    this.closing = new Promise((resolve) => setTimeout(resolve, closingTime));
    this.askOn();
  }

  override async ask(): Promise<void> {
    if (!this.service) return;
    await this.closing;
    try {
      const body = questionFor(this.session);
      const answer = await fetch(this.service, { method: 'POST', body, signal: timeLimit(patience) });
      const progress = answer.ok && readProgress(await answer.text());
      if (progress && this.note(progress)) this.follower?.onNews();
    } catch {
      // A failed request doesn't matter: the service is asked again soon.
    }
  }
}
