import { APP_VERSION } from '@/core/config/appConfig';
import { Monitoring } from '@/core/monitoring/monitoring';
import { interactionQueue } from './interactionQueue';
import type { LearningRecord, RecordOf, ViewRecord } from './records';

/** Runs until it is ended: how long the learner looked at something. */
export type ViewHandle = { id: string; name: string; end: () => void };

type Visitor = { id?: string; name?: string };

const openViews = new Map<string, ViewHandle>();
let isTimingViews = true;
let lastViewId = 0;

const timeZone = () => {
  try {
    return Intl.DateTimeFormat().resolvedOptions().timeZone;
  } catch {
    return null;
  }
};

/** Every learning record enters here. */
export const interactionTracker = {
  /** Gives the record's id at once; storing it never keeps the learner waiting. */
  trackInteraction(record: LearningRecord, options = { jumpStart: false }): string {
    const { timestamp = Date.now(), ClientId = crypto.randomUUID() } = record;
    // A moment later the page may be gone, or the record another learner's.
    interactionQueue.enqueueInteraction({ ...record, timestamp, ClientId }, options);
    return ClientId;
  },

  /** The end of a run is sent without delay: what opens next depends on it. */
  trackAttemptInteraction: (record: RecordOf<'attempt'>) =>
    interactionTracker.trackInteraction(record, { jumpStart: true }),
  trackQuizPlayInteraction: (record: RecordOf<'quiz-play'>) =>
    interactionTracker.trackInteraction(record, { jumpStart: true }),

  trackViewInteraction(view: { type: 'view'; name: string }): ViewHandle | undefined {
    if (!isTimingViews || !view.name) return undefined;
    const start = Date.now();
    lastViewId += 1;
    const id = String(lastViewId);
    const end = () => {
      if (!openViews.delete(id)) return;
      const now = Date.now();
      const duration = now - start;
      if (duration < 0) {
        const details = { ...view, type: 'view interaction', duration, start, now };
        Monitoring.captureEvent('Duration lower than zero', 'error', details);
      }
      interactionTracker.trackInteraction({ ...view, type: 'view', duration, timestamp: start });
    };
    const handle = { id, name: view.name, end };
    openViews.set(id, handle);
    return handle;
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

  pause(): void {
    isTimingViews = false;
    for (const view of [...openViews.values()]) view.end();
  },
  resume(): void {
    isTimingViews = true;
  },
};
