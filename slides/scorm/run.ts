import {
  judgedStatus,
  lessonStatus,
  ownStatus,
  ScormAttemptData,
  type ScormCmiMap,
} from '@pellum/engines/ScormAttemptData';
import { ScormRuntime } from '@pellum/engines/ScormRuntime';
import { Timer } from '@pellum/framework/Timer';
import { type KeptProgress, type PackageProgress, PackageRun, scoreOf, untouched } from '@pellum/slide/PackageRun';
import type { SlidedeckContext } from '../messages';
import { isRecord } from '../utilities';
import type { ScormChapter } from './manifest';

/** Beside the package's own values: where the learner is in it, and what the chapters before have brought. */
interface Standing extends KeptProgress {
  chapter?: number;
  earned?: number;
}

type KeptPackage = ScormCmiMap & { run?: Standing };

/** Some packages never ask for what they say to be kept. How it went is awaited, all else has time: many keep a clock. */
const tellingTime = 1000;
const keepingTime = 10_000;
const isResult = (name: string) => name === lessonStatus || name.startsWith('cmi.core.score.');

/** `name` is what the learner signs in with, and packages print certificates. */
const standardName = ({ firstName, lastName, name = '' }: Partial<SlidedeckContext>) =>
  [lastName, firstName].filter(Boolean).join(', ') || name;

/** What has come of the package: it may begin with a status that it was given. */
function progressOf(data: ScormCmiMap): PackageProgress {
  const { value = '', status = 0 } = data[lessonStatus] ?? {};
  const isCompleted = status !== 0 && /^(?:completed|passed)$/.test(value);
  const points = ['raw', 'min', 'max'].map((name) => data[`cmi.core.score.${name}`]?.value);
  return { score: scoreOf(points, isCompleted), isCompleted, isOver: isCompleted || value === 'failed' };
}

/** Packages of earlier versions of the player have kept nothing but their values, and a mark once they were completed. */
function standingOf({ run, ...values }: KeptPackage): Standing {
  const progress = progressOf(values as ScormCmiMap);
  return run ?? ('completed' in values ? { ...progress, isCompleted: true, isOver: true } : progress);
}

export class ScormRun extends PackageRun {
  /** In the order of the package. They are known once its manifest is there. */
  chapters: ScormChapter[] = [];
  private place = 0;
  /** What the chapters before have brought, each 1 at most. */
  private earned = 0;
  private values?: ScormCmiMap;
  private runtime?: ScormRuntime;
  /** What the package has opened beside the lesson. */
  readonly windows = new Set<Window>();
  private readonly telling: Timer;
  private readonly keeping: Timer;

  constructor(
    remembered: unknown,
    private readonly over: AbortSignal,
  ) {
    super();
    this.telling = new Timer(over);
    this.keeping = new Timer(over);
    // What another type of slide has left there is nothing to a package.
    const kept = isRecord(remembered) && lessonStatus in remembered ? (remembered as KeptPackage) : undefined;
    if (!kept || !this.resume(standingOf(kept))) return;
    const { run, ...values } = structuredClone(kept);
    this.values = values as ScormCmiMap;
    this.place = run?.chapter ?? 0;
    this.earned = run?.earned ?? 0;
  }

  get kept(): KeptPackage {
    const { attempt, progress, place: chapter, earned } = this;
    return { ...this.values, run: { attempt, ...progress, chapter, earned } } as unknown as KeptPackage;
  }

  private get chapterProgress(): PackageProgress {
    return progressOf(this.values ?? ({} as ScormCmiMap));
  }

  get isChapterOver(): boolean {
    return this.chapterProgress.isOver;
  }

  private get isLastChapter(): boolean {
    return this.place >= this.chapters.length - 1;
  }

  /** The chapter is over, and another one follows. */
  get leadsOn(): boolean {
    return this.isChapterOver && !this.isLastChapter;
  }

  get isRunning(): boolean {
    return this.runtime?.isRunning === true;
  }

  override get isPaused(): boolean {
    return this.runtime?.isPaused === true;
  }

  override get hasBegun(): boolean {
    return this.runtime?.hasBegun === true;
  }

  /** Once it has ended by itself: nothing says that there is more to do. */
  get isThrough(): boolean {
    return this.isLastChapter && !this.isPaused && !this.runtime?.isHalfDone;
  }

  /** The learner's chapter, with its run-time where packages look for it. */
  open(): ScormChapter | undefined {
    if (this.leadsOn) {
      this.earned += this.chapterProgress.score;
      this.place += 1;
      this.values = undefined;
      this.runtime = undefined;
    }
    const chapter = this.chapters[this.place] ?? this.chapters[0];
    this.runtime ??= this.createRuntime(chapter?.launchValues ?? {});
    const { api } = this.runtime;
    Object.assign(window, { API: api });
    this.over.addEventListener(
      'abort',
      () => (window as { API?: unknown }).API === api && Reflect.deleteProperty(window, 'API'),
    );
    return chapter;
  }

  private createRuntime(launchValues: Record<string, string>): ScormRuntime {
    const { id = '', userId = '', alreadyCompleted = false, ...learner } = globalThis.__?.slidedeck ?? {};
    const attempt = new ScormAttemptData(
      id,
      alreadyCompleted,
      standardName(learner),
      userId,
      structuredClone(this.values),
    );
    const data = attempt.initialData();
    // Packages that have set their status before will report it again when it changes.
    const hasOwnStatus = this.values?.[lessonStatus]?.status === ownStatus && !alreadyCompleted;
    if (hasOwnStatus) Object.assign(data[lessonStatus] ?? {}, { status: ownStatus });
    const runtime = new ScormRuntime(
      data,
      launchValues,
      // An earlier chapter may still be open somewhere.
      (report, isFinished) => runtime === this.runtime && this.take(attempt.processScormPlayerData(report), isFinished),
      (name) =>
        isResult(name)
          ? this.telling.setOnce(tellingTime, () => this.keep())
          : this.keeping.setOnce(keepingTime, () => this.keep()),
    );
    return runtime;
  }

  private take(values: ScormCmiMap, isFinished = false): void {
    // What the package says itself counts for more than what was judged in its place.
    const [before, now] = [this.values, values].map((data) => data?.[lessonStatus]?.status);
    if (before === judgedStatus && now === ownStatus) this.progress = untouched;
    this.values = values;
    const { score, isCompleted, isOver } = this.chapterProgress;
    this.note({
      score: (this.earned + score) / Math.max(1, this.chapters.length),
      isCompleted: this.isLastChapter && isCompleted,
      isOver: this.isLastChapter && isOver,
    });
    this.follower?.onNews(isFinished);
  }

  /**
   * A page that never speaks is done once it is opened. Nothing tells when it is there: browsers store some files rather
   * than show them.
   */
  completeAsset(): void {
    const values = { ...this.values } as ScormCmiMap;
    values[lessonStatus] = { value: 'completed', status: ownStatus };
    this.take(values);
  }

  /** Also what the package hasn't asked for yet. */
  keep(): void {
    this.runtime?.keep();
  }

  /** The package was closed, or has nothing more to say for now. */
  settle(): void {
    this.runtime?.settle([...this.windows].some(({ closed }) => !closed));
  }
}
