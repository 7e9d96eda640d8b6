/**
 * What sign-in, sign-out and navigation tell about the learner. The recording itself is a feature of its own; until it
 * takes these operations over, nothing is recorded and nothing waits to be sent.
 */

type EventRecord = {
  type: 'event';
  name: string;
  id?: string;
  value?: string;
  courseVersionNumber?: number;
  lessonsCompleted?: number;
};

/** Runs until it is ended: how long the learner looked at something. */
export type TrackedView = { end: () => void };

/** The learner's records for the organisation. */
export const appTracker = {
  trackView: (_view: { type: 'view'; name: string }): TrackedView | undefined => undefined,
  /** Gives the record's id. */
  trackEvent: (_event: EventRecord): string => '',
  trackVisit: (_data: { type: 'visit' }, _user: object, _deviceToken: string, _language: string, _tqUserId?: string) =>
    undefined as undefined,
};

/** The records that wait to be sent. */
export const interactionQueue = {
  /** Rejects when the learner's records cannot be sent in time. */
  waitForQueueEmpty: async (_limits: { timeout: number; minimum: number }): Promise<void> => {},
  removeInteraction: async (_clientId: string): Promise<void> => {},
};

const send = (_details?: Record<string, unknown>) => undefined;

/** The events that the product's makers learn from. */
export const trackingPlan = {
  successfulLogin: send,
  mainLoginSuccess: send,
  failedLogin: send as (details: { value?: string; from: string }) => void,
  invitedUserLogin: send,
  clickRegisterHereOnLogin: send,
  termsAndConditionsClicked: send,
  privacyPolicyClicked: send,
  searchFunctionClicked: send,
  searchResultsRequested: send as (details: { text: string }) => void,
  clickCard: send as (details: { from: string; entity: string; section_index: number; section_name: string }) => void,
  brainBoostLearnerOpen: send as (details: { trigger: string; from: string }) => void,
  openCourse: send,
  courseCompleted: send,
  courseUnlocked: send,
  lessonUnlocked: send,
  documentUnlocked: send,
  tapLockedCourse: send,
  tapLockedLesson: send,
  tapLockedRapidRefresh: send,
  playlistOpenedByLearner: send,
  logout: send,
  reset: send,
};
