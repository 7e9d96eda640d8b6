import type { PlayerEvents, PlayerInteraction } from '@slides/messages';
import { isRecord } from '@slides/utilities';

type Interaction = PlayerEvents['interaction'];

/** What a package has reported last. */
interface LastReport {
  /** What the host may hold if it has missed the last reports. Anything else is newer, from another device. */
  before: string[];
  state: unknown;
  result: PlayerInteraction;
}

/** How many milliseconds a report takes to reach the host at most. */
const arrivalTime = 2000;
/** States are sent once a second, and when the learner leaves or looks away: no more of them are under way. */
const underWay = 5;

/** The order of names may change on the way to the back end and back. */
const textOf = (value: unknown) =>
  JSON.stringify(value ?? null, (_, part) => (isRecord(part) ? Object.fromEntries(Object.entries(part).sort()) : part));

/** `forget.html` removes what begins so when the learner signs out. */
const prefix = 'last-reports:';

/**
 * Many packages report as their page goes. When the learner reloads or closes the tab, the host goes with it, and hears
 * nothing. So what a package says stays on the device until it has surely arrived; what is still there when the lesson
 * opens next is told then.
 */
export class LastReports {
  /** What slides remember: what the host holds, and what it has missed. */
  readonly states: Record<string, unknown>;
  private readonly place: string;
  private reports: Record<string, LastReport>;
  private readonly results = new Map<string, PlayerInteraction>();
  private arrival?: ReturnType<typeof setTimeout>;

  constructor(held: Record<string, unknown>) {
    const { userId, id } = globalThis.__?.slidedeck ?? {};
    const own = `${prefix}${userId}:`;
    this.place = own + id;
    this.forgetOthers(own);
    const missed = Object.entries(this.load()).filter(([slide, { before }]) => before.includes(textOf(held[slide])));
    this.reports = Object.fromEntries(missed);
    this.states = { ...held, ...this.missedStates };
  }

  private get missedStates(): Record<string, unknown> {
    return Object.fromEntries(Object.entries(this.reports).map(([slide, { state }]) => [slide, state]));
  }

  /** For the host. A result belongs to its attempt; in another one, the package will say again how far it is. */
  get missed(): Interaction[] {
    const results = Object.values(this.reports).map(({ result }) => result);
    const current = results.filter(({ attempt }) => attempt === globalThis.__?.slidedeck.attempt);
    return results.length ? [...current, { isLessonUserState: true, state: this.missedStates }] : [];
  }

  /** Call this with each record that is sent to the host. */
  note(record: Interaction): void {
    if ('isScormAttempt' in record) this.results.set(record.id, record);
    if (!('isLessonUserState' in record) || !globalThis.__) return;
    for (const [slide, state] of Object.entries(record.state)) {
      const result = this.results.get(slide);
      if (!result) continue;
      const before = [...(this.reports[slide]?.before ?? []), textOf(this.states[slide])].slice(-underWay);
      this.reports[slide] = { before, state, result };
      this.states[slide] = state;
    }
    this.save();
    clearTimeout(this.arrival);
    this.arrival = setTimeout(() => {
      this.reports = {};
      this.save();
    }, arrivalTime);
  }

  /** Packages can read what lies here, and whoever was here before may have signed out without a line. */
  private forgetOthers(own: string): void {
    try {
      const places = Object.keys(localStorage).filter((place) => place.startsWith(prefix) && !place.startsWith(own));
      for (const place of places) localStorage.removeItem(place);
    } catch {
      // Where nothing can be stored, nothing was.
    }
  }

  private load(): Record<string, LastReport> {
    try {
      return JSON.parse(localStorage.getItem(this.place) ?? '{}');
    } catch {
      return {};
    }
  }

  private save(): void {
    try {
      if (Object.keys(this.reports).length) localStorage.setItem(this.place, JSON.stringify(this.reports));
      else localStorage.removeItem(this.place);
    } catch {
      // Without room on the device, the host alone has to hear it.
    }
  }
}
