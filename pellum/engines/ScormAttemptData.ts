interface ScormElement {
  value: string;
  /** 0, but for a lesson status that has come of the package itself, or was judged for it. */
  status: number;
}

export const lessonStatus = 'cmi.core.lesson_status';
export const ownStatus = 1;
/** The package has named none, and its points have decided. */
export const judgedStatus = 2;

/** The values of one attempt, by the names that the standard gives them. `ks` marks one that began afresh. */
export type ScormCmiMap = Record<string, ScormElement> & { ks?: { lessonId: string } };

export const element = (value: string): ScormElement => ({ value, status: 0 });

/** A Base64 text of UTF-8: what `btoa` alone makes of an accent is another letter. */
export const encodeReport = (report: object): string =>
  btoa(Array.from(new TextEncoder().encode(JSON.stringify(report)), (byte) => String.fromCharCode(byte)).join(''));

const decodeReport = (encoded: string) =>
  JSON.parse(new TextDecoder().decode(Uint8Array.from(atob(encoded), (character) => character.charCodeAt(0))));

/** What is kept of one attempt at a package: its run-time starts from it, and reports back what has become of it. */
export class ScormAttemptData {
  data?: ScormCmiMap;

  constructor(
    readonly lessonId: string,
    readonly lessonCompleted: boolean,
    readonly userName: string,
    readonly userId: string,
    readonly previousAttempt?: ScormCmiMap,
  ) {}

  initialData(): ScormCmiMap {
    const { lessonId, lessonCompleted, userName, userId, previousAttempt } = this;
    const learner = {
      'cmi.core.student_name': element(userName),
      'cmi.core.student_id': element(userId),
    };
    const status = (otherwise: string) => ({
      [lessonStatus]: element(lessonCompleted ? 'completed' : otherwise),
    });
    if (previousAttempt) return Object.assign(previousAttempt, learner, status('incomplete'));
    return { ks: { lessonId }, ...status('not attempted'), ...learner } as unknown as ScormCmiMap;
  }

  processScormPlayerData(encoded: string): ScormCmiMap {
    this.data = decodeReport(encoded) as ScormCmiMap;
    return this.data;
  }

  attemptData(): ScormCmiMap | undefined {
    return this.data;
  }
}
