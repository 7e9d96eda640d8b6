import { encodeReport, judgedStatus, lessonStatus, ownStatus, type ScormCmiMap } from './ScormAttemptData';

/** What the standard lets a package do with a value, and how the value looks. */
type Rule = [access: 'read' | 'write' | 'both', pattern: RegExp];

/**
 * The standard limits how long texts and names are, points to 100 and seconds to two decimals. Packages go beyond, and nobody
 * refuses them.
 */
const text = /^/;
const identifier = /\S/;
const number = /^(?:-?\d+(?:\.\d+)?)?$/;
const timespan = /^\d{2,}:\d\d:\d\d(?:\.\d+)?$/;
const time = /^(?:[01]\d|2[0-3]):[0-5]\d:[0-5]\d(?:\.\d+)?$/;
const status = /^(?:passed|completed|failed|incomplete|browsed|not attempted)$/;

/** Every element of the standard's data model. "n" is a place in a list. */
const rules: Record<string, Rule> = {
  'cmi.core.student_id': ['read', identifier],
  'cmi.core.student_name': ['read', text],
  'cmi.core.lesson_location': ['both', text],
  'cmi.core.credit': ['read', text],
  [lessonStatus]: ['both', status],
  'cmi.core.entry': ['read', text],
  'cmi.core.score.raw': ['both', number],
  'cmi.core.score.min': ['both', number],
  'cmi.core.score.max': ['both', number],
  'cmi.core.total_time': ['read', timespan],
  'cmi.core.lesson_mode': ['read', text],
  'cmi.core.exit': ['write', /^(?:time-out|suspend|logout|)$/],
  'cmi.core.session_time': ['write', timespan],
  'cmi.suspend_data': ['both', text],
  'cmi.launch_data': ['read', text],
  'cmi.comments': ['both', text],
  'cmi.comments_from_lms': ['read', text],
  'cmi.objectives.n.id': ['both', identifier],
  'cmi.objectives.n.score.raw': ['both', number],
  'cmi.objectives.n.score.min': ['both', number],
  'cmi.objectives.n.score.max': ['both', number],
  'cmi.objectives.n.status': ['both', status],
  'cmi.student_data.mastery_score': ['read', number],
  'cmi.student_data.max_time_allowed': ['read', timespan],
  'cmi.student_data.time_limit_action': ['read', text],
  'cmi.student_preference.audio': ['both', /^-?\d{1,3}$/],
  'cmi.student_preference.language': ['both', text],
  'cmi.student_preference.speed': ['both', /^-?\d{1,3}$/],
  'cmi.student_preference.text': ['both', /^(?:-1|0|1)$/],
  'cmi.interactions.n.id': ['write', identifier],
  'cmi.interactions.n.objectives.n.id': ['write', identifier],
  'cmi.interactions.n.time': ['write', time],
  'cmi.interactions.n.type': [
    'write',
    /^(?:true-false|choice|fill-in|matching|performance|sequencing|likert|numeric)$/,
  ],
  'cmi.interactions.n.correct_responses.n.pattern': ['write', text],
  'cmi.interactions.n.weighting': ['write', number],
  'cmi.interactions.n.student_response': ['write', text],
  'cmi.interactions.n.result': ['write', /^(?:correct|wrong|unanticipated|neutral|-?\d+(?:\.\d+)?)$/],
  'cmi.interactions.n.latency': ['write', timespan],
};

const starts: Record<string, string> = {
  'cmi.core.credit': 'credit',
  'cmi.core.lesson_mode': 'normal',
  'cmi.core.total_time': '0000:00:00',
};

const errors: Record<string, string> = {
  0: 'No error',
  101: 'General exception',
  201: 'Invalid argument error',
  202: 'Element cannot have children',
  203: 'Element not an array - cannot have count',
  301: 'Not initialized',
  401: 'Not implemented error',
  402: 'Invalid set value, element is a keyword',
  403: 'Element is read only',
  404: 'Element is write only',
  405: 'Incorrect data type',
};

const patternOf = (name: string) => name.replace(/\.\d+(?=\.|$)/g, '.n');

const seconds = (span: string) => span.split(':').reduce((sum, part) => sum * 60 + Number(part), 0);

function spanOf(total: number): string {
  const part = (value: number, length: number) => String(Math.floor(value)).padStart(length, '0');
  return `${part(total / 3600, 4)}:${part((total / 60) % 60, 2)}:${part(total % 60, 2)}`;
}

/** What a package finds around it under the name "API": the calls of the standard, SCORM 1.2. */
export class ScormRuntime {
  private error = 0;
  private hasSpoken = false;
  private state: 'waiting' | 'running' | 'finished' = 'waiting';

  /**
   * `launchValues` are those that the package's maker has fixed, by their names. `onReport` hears of the values whenever
   * the package wants them kept, and at the end of each session; `onChange`, which one is new.
   */
  constructor(
    private readonly data: ScormCmiMap,
    launchValues: Record<string, string>,
    private readonly onReport: (report: string, isFinished: boolean) => void,
    private readonly onChange: (name: string) => void = () => {},
  ) {
    for (const [name, value] of Object.entries(starts)) if (!data[name]) this.write(name, value);
    for (const [name, value] of Object.entries(launchValues)) if (rules[name]?.[1].test(value)) this.write(name, value);
  }

  /** The object that packages look for. They call its functions alone, without the object. */
  readonly api = {
    LMSInitialize: (argument: unknown) =>
      this.answer(() => {
        this.checkEmpty(argument);
        this.begin();
        return 'true';
      }, 'false'),
    LMSFinish: (argument: unknown) =>
      this.answer(() => {
        this.checkRunning();
        this.checkEmpty(argument);
        this.finish();
        return 'true';
      }, 'false'),
    LMSGetValue: (name: unknown) => this.answer(() => this.read(String(name)), ''),
    LMSSetValue: (name: unknown, value: unknown) => this.answer(() => this.set(String(name), String(value)), 'false'),
    LMSCommit: (argument: unknown) =>
      this.answer(() => {
        this.checkRunning();
        this.checkEmpty(argument);
        this.report(false);
        return 'true';
      }, 'false'),
    LMSGetLastError: () => String(this.error),
    LMSGetErrorString: (code: unknown) => errors[String(code)] ?? '',
    LMSGetDiagnostic: (code: unknown) => errors[String(code || this.error)] ?? '',
  };

  /** Failures are codes, which the package asks for afterwards. */
  private answer(step: () => string, failed: string): string {
    try {
      const result = step();
      this.error = 0;
      return result;
    } catch (error) {
      this.error = typeof error === 'number' ? error : 101;
      return failed;
    }
  }

  get hasBegun(): boolean {
    return this.state !== 'waiting';
  }

  get isRunning(): boolean {
    return this.state === 'running';
  }

  /** It has ended, and means to go on from there. */
  get isPaused(): boolean {
    return this.state === 'finished' && this.data['cmi.core.exit']?.value === 'suspend';
  }

  /**
   * Packages load their page anew, or are closed and opened again: each time a session begins on what they have said. Some
   * begin twice on one page, which changes nothing.
   */
  private begin(): void {
    if (this.isRunning && !this.hasSpoken) return;
    const isResumed = this.isRunning || this.data['cmi.core.exit']?.value === 'suspend';
    if (this.isRunning) this.addTime();
    this.write('cmi.core.entry', this.data['cmi.core.entry'] ? (isResumed ? 'resume' : '') : 'ab-initio');
    delete this.data['cmi.core.exit'];
    delete this.data['cmi.core.session_time'];
    // What was judged was the session before.
    if (this.data[lessonStatus]?.status === judgedStatus) this.write(lessonStatus, 'incomplete');
    this.hasSpoken = false;
    this.state = 'running';
  }

  private checkEmpty(argument: unknown): void {
    if (argument !== '' && argument !== null && argument !== undefined) throw 201;
  }

  private checkRunning(): void {
    if (this.state !== 'running') throw 301;
  }

  private write(name: string, value: string, status = 0): void {
    this.data[name] = { value, status };
  }

  private read(name: string): string {
    this.checkRunning();
    const [, parent = '', keyword] = name.match(/^(.+)\._(children|count|version)$/) ?? [];
    if (keyword === 'version') return '3.4';
    if (keyword === 'children') return this.childrenOf(parent);
    if (keyword === 'count') return String(this.countOf(parent));
    const rule = rules[patternOf(name)];
    if (!rule) throw 201;
    if (rule[0] === 'write') throw 404;
    return this.data[name]?.value ?? '';
  }

  private childrenOf(name: string): string {
    const start = `${patternOf(name)}.`;
    const children = Object.keys(rules)
      .filter((rule) => rule.startsWith(start))
      .map((rule) => rule.slice(start.length).replace(/^n\./, '').split('.')[0]);
    if (!children.length) throw rules[patternOf(name)] ? 202 : 201;
    return [...new Set(children)].join(',');
  }

  private countOf(name: string): number {
    const start = `${patternOf(name)}.n.`;
    if (!Object.keys(rules).some((rule) => rule.startsWith(start))) throw 203;
    const places = Object.keys(this.data)
      .filter((known) => known.startsWith(`${name}.`))
      .map((known) => Number(known.slice(name.length + 1).split('.')[0]));
    return Math.max(-1, ...places) + 1;
  }

  private set(name: string, value: string): string {
    this.checkRunning();
    if (/\._(children|count|version)$/.test(name)) throw 402;
    const rule = rules[patternOf(name)];
    if (!rule) throw 201;
    if (rule[0] === 'read') throw 403;
    if (!rule[1].test(value)) throw 405;
    // Lists grow by one at a time.
    for (const { index, 0: place } of name.matchAll(/\.\d+(?=\.)/g)) {
      if (Number(place.slice(1)) > this.countOf(name.slice(0, index))) throw 201;
    }
    this.write(name, value, name === lessonStatus ? ownStatus : 0);
    this.hasSpoken = true;
    this.onChange(name);
    return 'true';
  }

  /** Keeps what the package has said without asking for it. */
  keep(): void {
    if (this.isRunning) this.report(false);
  }

  /** No other session follows for now. Many packages never end theirs, but one in a window of its own may go on. */
  settle(hasOwnWindow = false): void {
    if (!this.hasBegun) return;
    if (this.state === 'finished' || !(hasOwnWindow || this.isHalfDone)) this.settleStatus();
    this.report(false);
  }

  /** It has kept its place, and given no points yet. */
  get isHalfDone(): boolean {
    const has = (name: string) => Boolean(this.data[name]?.value);
    return !has('cmi.core.score.raw') && (has('cmi.core.lesson_location') || has('cmi.suspend_data'));
  }

  private finish(): void {
    this.state = 'finished';
    this.addTime();
    this.report(true);
  }

  /** A package need not say how it went. Then the points decide, where its maker has named how many are needed. */
  private settleStatus(): void {
    if (this.data[lessonStatus]?.status === ownStatus) return;
    const needed = this.data['cmi.student_data.mastery_score']?.value;
    const reached = this.data['cmi.core.score.raw']?.value;
    const verdict = Number(reached) >= Number(needed) ? 'passed' : 'failed';
    this.write(lessonStatus, needed && reached ? verdict : 'completed', judgedStatus);
  }

  private addTime(): void {
    const [total, session] = ['total', 'session'].map((kind) =>
      seconds(this.data[`cmi.core.${kind}_time`]?.value ?? '0'),
    );
    this.write('cmi.core.total_time', spanOf((total ?? 0) + (session ?? 0)));
  }

  private report(isFinished: boolean): void {
    this.onReport(encodeReport(this.data), isFinished);
  }
}
