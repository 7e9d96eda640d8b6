/*
 * Hands what the learner does to two receivers: `interactionTracker`, which puts it in the queue
 * for the back end, and `trackingPlan`. Views and visits go to both, while an event goes to the
 * queue alone from here. The two decide separately, so a view or visit can reach one and not the
 * other.
 */
import { APP_VERSION } from '@/core/config/appConfig';
import { getConnectionName } from '@/core/device/network';
import { Monitoring } from '@/core/monitoring/monitoring';
import { interactionTracker, type ViewHandle } from './interactionTracker';
import type { EventRecord } from './records';
import { trackingPlan } from './trackingPlan';

type TrackedView = Pick<ViewHandle, 'end'>;

type View = { type: 'view'; name: string };

type Visitor = {
  id: string;
  name: string;
  email: string;
  applicationId: string;
  applicationName: string;
  roles: string[];
};

/** What the learner does, for the organisation's records and the product's makers alike. */
export const appTracker = {
  /** Returns nothing while nobody is signed in: there is no view to end. */
  trackView(view: View): TrackedView | undefined {
    // Brings nothing for an empty name or without a queue token. The page call below asks only for
    // the name, so it is made before sign-in too.
    const handle = interactionTracker.trackViewInteraction(view);
    if (view.name) trackingPlan.page('app', view.name, { appVersion: APP_VERSION, network: getConnectionName() });
    return handle;
  },

  /** Gives the record's id. */
  trackEvent(event: EventRecord | EventRecord['name']): string {
    return interactionTracker.trackInteraction(typeof event === 'string' ? { type: 'event', name: event } : event);
  },

  trackVisit(
    data: { type: 'visit' },
    user: Visitor | undefined,
    deviceToken: string,
    language = 'en',
    tqUserId?: string,
  ): void {
    // Reports and goes on: `trackVisitInteraction` itself drops a visit without a user, an id or a
    // name. A user with an id but an empty name is still identified below.
    if (!user) Monitoring.captureEvent('Visit with no user', 'critical', { data, user });
    interactionTracker.trackVisitInteraction(data, user, deviceToken, language);
    if (!user?.id) return;
    const { id, email, applicationId, applicationName, roles } = user;
    const organisation = { application_id: applicationId, application_name: applicationName };
    const learner = { email, ...organisation, roles, appVersion: APP_VERSION, tq_user_id: tqUserId, language };
    trackingPlan.identify(id, learner);
    trackingPlan.group(applicationId, { amplitudeType: 'Application', email, ...organisation });
    trackingPlan.appOpen();
  },
};

export { interactionQueue } from './interactionQueue';
export { trackingPlan } from './trackingPlan';
