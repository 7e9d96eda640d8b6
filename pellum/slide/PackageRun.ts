import { timeLimit } from '@slides/utilities';

export interface PackageProgress {
  /** From 0 to 1. */
  score: number;
  isCompleted: boolean;
  /** There is a result, good or bad. */
  isOver: boolean;
}

export const untouched: PackageProgress = { score: 0, isCompleted: false, isOver: false };

/** A package without points to get, as one without a quiz, gives the whole score once it is completed. */
export function scoreOf([raw = '', least = '', most = '']: (string | undefined)[], isCompleted: boolean): number {
  const range = Number(most || 100) - Number(least);
  const share = (Number(raw) - Number(least)) / range;
  return raw && range > 0 && Number.isFinite(share) ? Math.min(1, Math.max(0, share)) : Number(isCompleted);
}

/** What is kept of a package from one opening of its lesson to the next. */
export interface KeptProgress extends Partial<PackageProgress> {
  attempt?: string;
}

/** The slide that shows the package now, or has shown it last. */
interface Follower {
  /** Something has changed, or the package has come to an end for now. */
  onNews(isFinished?: boolean): void;
}

/**
 * A package from its first showing until the lesson ends, whatever becomes of its slide: it may be open in a window of its
 * own, and report when the learner is elsewhere.
 */
export abstract class PackageRun {
  progress = untouched;
  follower?: Follower;
  protected readonly attempt = globalThis.__?.slidedeck.attempt;
  /** The learner keeps this score when they look at a completed lesson again. */
  private leastScore = 0;

  /** For the next opening. */
  abstract readonly kept: object;

  /** The learner has saved their place, and left. */
  get isPaused(): boolean {
    return false;
  }

  /** The package has spoken: its page is there, though not all of it may be. */
  get hasBegun(): boolean {
    return false;
  }

  /** Asks for the latest, where it doesn't come by itself. */
  ask?(): Promise<void>;

  /**
   * Takes up what was kept. Where that was the result of another attempt, the learner tries anew, unless both the package
   * and its lesson are completed.
   */
  protected resume(kept: KeptProgress): boolean {
    const { attempt, score = 0, isCompleted = false, isOver = false } = kept;
    const isReached = isCompleted && globalThis.__?.slidedeck.alreadyCompleted === true;
    if (isOver && attempt !== this.attempt && !isReached) return false;
    this.progress = { score, isCompleted, isOver };
    if (isReached) this.leastScore = score;
    return true;
  }

  /** Says whether that is news. A result stays when the learner begins again, until there is another one. */
  protected note(progress: PackageProgress): boolean {
    const before = this.progress;
    if (before.isOver && !progress.isOver) return false;
    this.progress = {
      ...progress,
      score: Math.max(progress.score, this.leastScore),
      isCompleted: before.isCompleted || progress.isCompleted,
    };
    return JSON.stringify(this.progress) !== JSON.stringify(before);
  }
}

/** The end of a lesson waits no longer than this for what packages have to say. */
const patience = 10_000;

/** The packages of a lesson that were shown. */
export class PackageRuns {
  private readonly runs = new Map<string, PackageRun>();
  private readonly required = new Set<string>();

  /** `over` aborts when the lesson ends. */
  constructor(private readonly over: AbortSignal) {}

  /** Each visit to a slide finds the same one. */
  of<Run extends PackageRun>(slideId: string, isRequired: boolean, begin: (over: AbortSignal) => Run): Run {
    const run = (this.runs.get(slideId) as Run | undefined) ?? begin(this.over);
    this.runs.set(slideId, run);
    if (isRequired) this.required.add(slideId);
    return run;
  }

  /** The lesson can't succeed without it, and there is no result yet. */
  isAwaited = (slideId: string): boolean =>
    this.required.has(slideId) && this.runs.get(slideId)?.progress.isOver === false;

  get areAwaited(): boolean {
    return [...this.required].some(this.isAwaited);
  }

  /** Brings the latest of those that have to be asked, or nothing where there are none. */
  ask(): Promise<unknown> | undefined {
    const answers = [...this.runs.values()].flatMap((run) => run.ask?.() ?? []);
    if (!answers.length) return undefined;
    const late = new Promise((resolve) => timeLimit(patience).addEventListener('abort', resolve));
    return Promise.race([Promise.all(answers), late]);
  }
}
