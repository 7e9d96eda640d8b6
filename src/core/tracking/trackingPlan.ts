/*
 * Checks what the app tells about a learner against schemas and passes it to Segment. One promise
 * in the shared `TrackingPlan` stands for the client, and calls are chained on it, so those made
 * early are held until `loadTrackingPlan` opens a client or settles for none. Calls that carry
 * values go through `tell`, which drops what the schema doesn't accept. The methods for single
 * events are built from `trackingEvents` and laid over that same instance, so they share its
 * client and its order.
 */
import { appConfig } from '@/core/config/appConfig';
import { Monitoring, withoutSecrets } from '@/core/monitoring/monitoring';
import { callSchemas, type EventDefinition, type PropertiesOf, type Schema, trackingEvents } from './trackingEvents';

type Values = Record<string, unknown>;

export type TrackingPlanEvent = Pick<EventDefinition, 'name' | 'id' | 'version'> & { properties?: Values };

/** The service that the events go to. */
type AnalyticsClient = {
  identify: (userId: string, traits: Values) => void;
  group: (groupId: string, traits: Values) => void;
  page: (category: string, name: string, properties: Values) => void;
  track: (event: TrackingPlanEvent) => void;
  reset: () => void;
  flush: () => Promise<void>;
};

async function openSegment(writeKey: string): Promise<AnalyticsClient> {
  // Imported only here, so a page that opens no client doesn't fetch the library through this
  // module.
  const { AnalyticsBrowser } = await import('@segment/analytics-next');
  // Otherwise an address could name anybody as the learner, and tell of anything.
  const [client] = await AnalyticsBrowser.load({ writeKey }, { useQueryString: false });
  // The client adds the address of the page to all that it sends.
  await client.addSourceMiddleware(({ payload, next }) => {
    // The middleware is in place before the client is handed out, so calls that were held pass
    // through it as well.
    payload.obj = withoutSecrets(payload.obj);
    next(payload);
  });
  return {
    identify: (userId, traits) => void client.identify(userId, traits),
    group: (groupId, traits) => void client.group(groupId, traits),
    page: (category, name, properties) => void client.page(category, name, properties),
    // The id and version of the event travel in the context, apart from its properties, which hold
    // only what the schema accepts.
    track: ({ name, properties, id, version }) =>
      void client.track(name, properties, { context: { protocols: { event_id: id, event_version: version } } }),
    reset: () => void client.reset(),
    flush: async () => {},
  };
}

/**
 * Asks whether an empty record would satisfy the schema. If all its properties are optional, the
 * argument may be left out; a single required one makes it obligatory; without a schema there is
 * no argument at all.
 */
type Sender<S extends Schema | undefined> = S extends Schema
  ? Record<string, never> extends PropertiesOf<S>
    ? (properties?: PropertiesOf<S>) => void
    : (properties: PropertiesOf<S>) => void
  : () => void;

type Events = {
  [Name in keyof typeof trackingEvents]: Sender<(typeof trackingEvents)[Name]['schema']>;
};

/** Calls wait for the client and keep their order. Nobody who tells something waits, nor hears of a failure. */
class TrackingPlan {
  private client: Promise<AnalyticsClient | undefined>;
  /**
   * A placeholder until the constructor puts the promise's own resolver here. The executor runs at
   * once, so the resolver is there before anybody can call `load`.
   */
  private setClient: (client: AnalyticsClient | undefined) => void = () => undefined;

  constructor() {
    this.client = new Promise((done) => {
      this.setClient = done;
    });
  }

  async load(open?: () => Promise<AnalyticsClient>): Promise<void> {
    // Without `open` the client becomes undefined and the held calls come to nothing. If `open`
    // fails, this throws before the promise is resolved, so the calls go on waiting for another
    // attempt.
    this.setClient(await open?.());
  }

  identify(userId: string, traits: PropertiesOf<typeof callSchemas.identify>): void {
    this.tell('identify', callSchemas.identify, traits, (client, checked) => client.identify(userId, checked));
  }
  group(groupId: string, traits: PropertiesOf<typeof callSchemas.group>): void {
    this.tell('group', callSchemas.group, traits, (client, checked) => client.group(groupId, checked));
  }
  page(category: string, name: string, properties: PropertiesOf<typeof callSchemas.page>): void {
    this.tell('page', callSchemas.page, properties, (client, checked) => client.page(category, name, checked));
  }
  /**
   * The schema is split off so that it isn't sent along. An event without one is checked against
   * an empty schema: properties given all the same cause a warning and are left out.
   */
  track({ schema, ...event }: EventDefinition, properties?: Values): void {
    this.tell(event.name, schema ?? {}, properties, (client, checked) =>
      client.track(schema ? { ...event, properties: checked } : event),
    );
  }
  reset(): void {
    // Chained on the same promise as the events, so a reset comes after the calls that were made
    // before it.
    this.client.then((client) => client?.reset());
  }
  flush = async (): Promise<void> => (await this.client)?.flush();

  /** What a schema doesn't name stays here, whatever the types were told. */
  private tell(
    name: string,
    schema: Schema,
    values: Values = {},
    send: (client: AnalyticsClient, checked: Values) => void,
  ): void {
    // `hasOwn` keeps a key such as "constructor" from matching what each object inherits.
    const isKnown = ([key, value]: [string, unknown]) => Object.hasOwn(schema, key) && schema[key]?.isValid(value);
    // An undefined value counts as not given: it causes no warning by itself. A null stays and has
    // to pass `isValid`.
    const entries = Object.entries(values).filter(([, value]) => value !== undefined);
    const checked = Object.fromEntries(entries.filter(isKnown));
    const missing = Object.keys(schema).filter((key) => schema[key]?.isRequired && !Object.hasOwn(checked, key));
    // A misfit only warns, and the event still goes out with what did fit. With `{ id: 'a', extra:
    // 1 }` and a schema that accepts only `id`, there are two entries and one checked, so it warns
    // and sends `{ id: 'a' }`.
    if (missing.length || Object.keys(checked).length < entries.length) {
      console.warn(`The event "${name}" does not fit the tracking plan`, missing);
    }
    // The catch belongs to this call's own chain. What `send` throws leaves `this.client` as it
    // is, and later calls still go out.
    this.client
      .then((client) => client && send(client, checked))
      .catch((error) => console.warn('The event was not sent', error));
  }
}

const plan = new TrackingPlan();

const events = Object.fromEntries(
  Object.entries(trackingEvents).map(([method, definition]) => [
    method,
    (properties?: Values) => plan.track(definition as EventDefinition, properties),
  ]),
) as unknown as Events;

/** `trackingPlan.lessonStarted({ id })`: a method for each event. */
export const trackingPlan: TrackingPlan & Events = Object.assign(plan, events);

let isLoaded = false;

/** Once for each page. Without a key, or switched off, everything that is told stays here. */
export async function loadTrackingPlan(): Promise<void> {
  if (isLoaded) return;
  // Set before the wait, so that a second call made meanwhile doesn't open another client.
  isLoaded = true;
  const { IS_TRACKING_ANALYTICS_ENABLED: isEnabled, SEGMENT_PUBLIC_KEY: key } = appConfig;
  try {
    await trackingPlan.load(isEnabled && key ? () => openSegment(key) : undefined);
  } catch (err) {
    // Lets a later call try again. The plan's promise is still open then, so events told in
    // between can still be sent.
    isLoaded = false;
    Monitoring.captureEvent('Failed to initialise the analytics client', 'critical', { err });
  }
}
