import { APP_VERSION } from '@/core/config/appConfig';
import { Monitoring } from '@/core/monitoring/monitoring';
import { interactionQueue } from './interactionQueue';
import { getQueueToken } from './interactionSender';
import type { LearningRecord, RecordOf, ViewRecord } from './records';

/** Runs until it is ended: how long the learner looked at something. */
export type ViewHandle = { id: string; name: string; end: () => void };

type Visitor = { id?: string; name?: string };

type View = { type: 'view'; name: string };

/** What the learner looks at. It has no start while nobody can see the app. */
type OpenView = { view: View; start?: number };

const openViews = new Map<string, OpenView>();
let isTimingViews = true;
let lastViewId = 0;

const timeZone = () => {
  try {
    return Intl.DateTimeFormat().resolvedOptions().timeZone;
  } catch {
    return null;
  }
};

/** Tells how long the learner has looked at something until now. */
function recordView(open: OpenView): void {
  const { view, start } = open;
  if (start === undefined) return;
  open.start = undefined;
  const now = Date.now();
  const duration = now - start;
  if (duration < 0) {
    const details = { ...view, type: 'view interaction', duration, start, now };
    Monitoring.captureEvent('Duration lower than zero', 'error', details);
  }
  interactionTracker.trackInteraction({ ...view, duration, timestamp: start });
}

let lastTime = 0;

/** They are sent by their times: a result and the new beginning that it brings must not have the same. */
function nextTime(): number {
  const now = Date.now();
  const isSameMoment = now <= lastTime && lastTime - now < 1000;
  lastTime = isSameMoment ? lastTime + 1 : now;
  return lastTime;
}

/** Every learning record enters here. */
export const interactionTracker = {
  /** Gives the record's id at once; storing it never keeps the learner waiting. */
  trackInteraction(record: LearningRecord, options = { jumpStart: false }): string {
    const { timestamp = nextTime(), ClientId = crypto.randomUUID() } = record;
    // A moment later the page may be gone, or the record another learner's.
    interactionQueue.enqueueInteraction({ ...record, timestamp, ClientId }, options);
    return ClientId;
  },

  /** The end of a run is sent without delay: what opens next depends on it. */
  trackAttemptInteraction: (record: RecordOf<'attempt'>) =>
    interactionTracker.trackInteraction(record, { jumpStart: true }),
  trackQuizPlayInteraction: (record: RecordOf<'quiz-play'>) =>
    interactionTracker.trackInteraction(record, { jumpStart: true }),

  trackViewInteraction(view: View): ViewHandle | undefined {
    // What is looked at before anyone has signed in would count for whoever does.
    if (!view.name || !getQueueToken()) return undefined;
    lastViewId += 1;
    const id = String(lastViewId);
    const open: OpenView = { view, start: isTimingViews ? Date.now() : undefined };
    openViews.set(id, open);
    const end = () => {
      if (openViews.delete(id)) recordView(open);
    };
    return { id, name: view.name, end };
  },

  trackViewWithDuration: (record: ViewRecord): void => void interactionTracker.trackInteraction(record),

  trackVisitInteraction(
    record: { type: 'visit' },
    user: Visitor | undefined,
    deviceToken: string,
    locale = 'en',
  ): void {
    if (!user?.id || !user.name) return;
    interactionTracker.trackInteraction({
      ...record,
      userId: user.id,
      userAgent: navigator.userAgent,
      userTimezoneOffset: new Date().getTimezoneOffset(),
      appVersion: APP_VERSION,
      deviceToken,
      timezone: timeZone(),
      locale,
    });
  },

  /** Nobody can see the app any more, and it may never come back. */
  pause(): void {
    isTimingViews = false;
    for (const open of openViews.values()) recordView(open);
  },
  /** The learner goes on looking at what they left. */
  resume(): void {
    isTimingViews = true;
    for (const open of openViews.values()) open.start ??= Date.now();
  },
};
