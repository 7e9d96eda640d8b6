import { holdsSecret } from '@/core/addresses';
import { appConfig } from '@/core/config/appConfig';
import { bridge } from '@/core/device/bridge';
import { platform } from '@/core/device/platform';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring, withoutSecrets } from '@/core/monitoring/monitoring';
import { trackingPlan } from '@/core/tracking/trackingPlan';
import { isSame } from '@/core/utilities';

/** What the deep-link service knows of the link that opened the app. */
export type DeepLinkData = {
  '+clicked_branch_link'?: boolean;
  /** Where in the app a link of the service leads. */
  $deeplink_path?: string;
  /** The address that opened the app when it was no link of the service. */
  '+non_branch_link'?: string;
  '+referrer'?: string;
  $canonical_url?: string;
};

type LinkReply = { data_parsed?: DeepLinkData | null } | null;

const APP_SCHEME = 'ks://';
/** The service's own way of saying that it was out of reach. */
const UNREACHED = /Request blocked by client, probably adblock|Request timed out/;

const log = (...words: unknown[]) => {
  if (appConfig.NODE_ENV !== 'test') console.info(...words);
};

/** The path in the app that an address means; none when it is not one of the app's own. */
function pathInApp(address: string): string | undefined {
  if (address.includes(APP_SCHEME)) return address.replace(APP_SCHEME, '');
  const place = address.replace(/^.*?:\/\//, '');
  const host = [new URL(appConfig.WEB).host, ...(appConfig.APP_LINK_HOSTS ?? [])].find((name) =>
    place.startsWith(`${name}/`),
  );
  return host && place.slice(host.length + 1);
}

/** The service is told the address of the page and of the one before it. A link that holds a secret is the app's own. */
async function askWebService(): Promise<DeepLinkData | null | undefined> {
  if ([location.href, document.referrer].some(holdsSecret)) return undefined;
  log('Branch web: initializing...');
  const { default: service } = await import('branch-sdk');
  return new Promise((done) => {
    service.init(appConfig.PUBLIC_BRANCH_KEY, undefined, (err: Error | string | null, reply: LinkReply) => {
      if (err && !UNREACHED.test(typeof err === 'string' ? err : err.message)) {
        Monitoring.captureEvent('Branch web: link error', 'error', { err });
        done(undefined);
      } else done(reply?.data_parsed);
    });
  });
}

/** Phones tell what went wrong in a record of its own. */
const reasonOf = (err: unknown) => String((err as { error?: string } | null)?.error ?? err);

async function askDeviceService(service: NonNullable<typeof bridge.Branch>): Promise<DeepLinkData | undefined> {
  log('Branch device: initializing...');
  if (appConfig.NODE_ENV !== 'production') service.setDebug?.(true);
  try {
    return (await service.initSession()) as DeepLinkData;
  } catch (err) {
    if (reasonOf(err).includes('Warning')) console.warn('Branch device:', err);
    else Monitoring.captureEvent('Branch device: link error', 'error', { err });
    return undefined;
  }
}

/** The link that has opened the app, if there is one. */
async function findLink(): Promise<DeepLinkData | undefined> {
  try {
    if (!platform.isWeb() && !bridge.Branch) {
      Monitoring.captureEvent('Branch: not available', 'warning', {});
      return undefined;
    }
    const data = await (bridge.Branch && platform.isDevice() ? askDeviceService(bridge.Branch) : askWebService());
    log(data ? 'Branch: initialized succesfully!' : 'Branch initialized with no data!', withoutSecrets(data ?? {}));
    return data?.['+non_branch_link'] || data?.['+clicked_branch_link'] ? data : undefined;
  } catch (err) {
    Monitoring.captureEvent('Error initializing deep link', 'warning', { err });
    return undefined;
  }
}

/** The service may name a link again while the app stays open. A learner who has left it may tap the same link once more. */
let followed: DeepLinkData | undefined;

function follow(data: DeepLinkData, isStart = true): void {
  followed = data;
  const known = ['+clicked_branch_link', '$deeplink_path', '+non_branch_link', '+referrer', '$canonical_url'] as const;
  trackingPlan.deeplinkOpened(withoutSecrets(Object.fromEntries(known.map((name) => [name, data[name]]))));
  const address = data['+non_branch_link'];
  const path = address ? pathInApp(address) : data.$deeplink_path;
  // In the open app, a link that leads nowhere changes nothing, and any other has a way back.
  if (isStart || path) __router.enter(path, isStart);
}

/** Links that are tapped while the app is open bring it back to the front. */
async function followNewLink(): Promise<void> {
  const data = await findLink();
  if (data && !isSame(data, followed)) follow(data, false);
}

/** How long a start waits for the service, in milliseconds. */
const PATIENCE = 3000;

/** The link came after the start had to go on: it still leads somewhere unless the learner has begun to do something. */
async function followLateLink(link: Promise<DeepLinkData | undefined>): Promise<void> {
  const begun = new AbortController();
  for (const type of ['pointerdown', 'keydown'])
    window.addEventListener(type, () => begun.abort(), { capture: true, signal: begun.signal });
  const data = await link;
  if (data && !begun.signal.aborted && !isSame(data, followed)) follow(data);
  begun.abort();
}

/** Opens what a link asked for, or else calls `fallback`: a start always ends on a screen. */
export async function startDeepLinks({ fallback }: { fallback: () => void }): Promise<void> {
  if (platform.isDevice()) {
    AppEventBus.on('pause', () => {
      followed = undefined;
    });
    AppEventBus.on('resume', followNewLink);
  }
  const link = findLink();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const lateness = new Promise<'late'>((late) => {
    timer = setTimeout(late, PATIENCE, 'late');
  });
  const data = await Promise.race([link, lateness]);
  clearTimeout(timer);
  if (data && data !== 'late') {
    try {
      follow(data);
      return;
    } catch (err) {
      Monitoring.captureEvent('Error initializing deep link', 'warning', { err });
    }
  }
  log('No deeplink - triggering default navigation');
  fallback();
  if (data === 'late') followLateLink(link);
}
