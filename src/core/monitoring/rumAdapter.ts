/*
 * Sends user context, errors and events to Datadog real user monitoring through a client that a
 * dynamic import fetches. The constructor starts the import and keeps its promise; the reporting
 * methods only hand a callback to `send`, which chains it to that promise, so callers neither wait
 * for the client nor see it fail. `cleanReport` stands apart from the class and is passed in as
 * `beforeSend`, where it edits an event before it leaves.
 */
import type { RumInitConfiguration } from '@datadog/browser-rum';
import { appConfig } from '@/core/config/appConfig';
import {
  type MonitoringAdapter,
  type MonitoringData,
  type MonitoringLevel,
  type MonitoringUserContext,
  withoutSecrets,
} from './monitoring';

type RumClient = typeof import('@datadog/browser-rum')['datadogRum'];

type RumOptions = Omit<RumInitConfiguration, 'sessionSampleRate' | 'sessionReplaySampleRate'> & {
  sampleRate?: number;
  replaySampleRate?: number;
};

/** ".example.com" for a data API at "https://api.example.com". */
const productDomain = /^https:\/\/[^./]+(\.[^./]+\.[^/:]+)/.exec(appConfig.QUOBB_API)?.[1];

function isOwnHost(address: string): boolean {
  const { protocol, hostname } = new URL(address);
  // The domain starts with a dot, so "media.example.com" passes while "example.com" does not.
  // Without a domain from the configuration no host counts as own.
  return protocol === 'https:' && productDomain !== undefined && hostname.endsWith(productDomain);
}

const RUM_DEFAULT_OPTIONS = {
  usePartitionedCrossSiteSessionCookie: true,
  // The page of an app package has no cookies.
  sessionPersistence: ['cookie', 'local-storage'],
  trackUserInteractions: true,
  defaultPrivacyLevel: 'allow',
  sessionSampleRate: 100,
  sessionReplaySampleRate: 0,
  allowedTracingUrls: [{ match: isOwnHost, propagatorTypes: ['tracecontext', 'datadog'] }],
  propagateTraceBaggage: false,
} satisfies Partial<RumInitConfiguration>;

/** The real-user-monitoring service. Its client loads on its own; reports wait for it and keep their order. */
export class RumMonitoringAdapter implements MonitoringAdapter {
  private readonly client: Promise<RumClient>;

  constructor({
    sampleRate = RUM_DEFAULT_OPTIONS.sessionSampleRate,
    replaySampleRate = RUM_DEFAULT_OPTIONS.sessionReplaySampleRate,
    ...options
  }: RumOptions) {
    this.client = import('@datadog/browser-rum').then(({ datadogRum }) => {
      datadogRum.init({
        ...RUM_DEFAULT_OPTIONS,
        ...options,
        sessionSampleRate: sampleRate,
        sessionReplaySampleRate: replaySampleRate,
      });
      if (replaySampleRate > 0) datadogRum.startSessionReplayRecording();
      return datadogRum;
    });
    // Handles a failed load or `init` once; otherwise it would surface as an unhandled rejection
    // even if nothing is ever reported.
    this.client.catch((error) => console.error('Monitoring stays off', error));
  }

  setUserContext(user: MonitoringUserContext): void {
    this.send((client) => client.setUser(user));
  }

  clearUserContext(): void {
    this.send((client) => client.clearUser());
  }

  captureException(error: unknown, context?: MonitoringData): void {
    this.send((client) => client.addError(error, context));
  }

  captureEvent(message: string, level: MonitoringLevel, data?: MonitoringData): void {
    // A `level` inside `data` wins, because it is spread last.
    const context = { level, ...data };
    if (level === 'info' || level === 'warning' || level === 'debug') {
      this.send((client) => client.addAction(message, context));
    } else {
      // Made before the wait for the client, so that the stack shows the caller of `captureEvent`.
      const error = new Error(message);
      this.send((client) => client.addError(error, context));
    }
  }

  private send(report: (client: RumClient) => void): void {
    // Callbacks on one promise run in the order in which they were added.
    this.client.then(report).catch(() => undefined);
  }
}

/** Hash routes read as paths, and no text of a report carries a secret. */
export const cleanReport: NonNullable<RumInitConfiguration['beforeSend']> = (event) => {
  // The client sends the event object it passed in, so the cleaned fields must be written back
  // into that object.
  Object.assign(event, withoutSecrets(event));
  event.view.url = event.view.url.replace('#', '');
  return true;
};
