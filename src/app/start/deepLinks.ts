import { holdsSecret } from '@/core/addresses';
import { appConfig } from '@/core/config/appConfig';
import { bridge } from '@/core/device/bridge';
import { platform } from '@/core/device/platform';
import { Monitoring, withoutSecrets } from '@/core/monitoring/monitoring';
import { trackingPlan } from '@/core/tracking/trackingPlan';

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
async function askWebService(): Promise<boolean> {
  if ([location.href, document.referrer].some(holdsSecret)) return false;
  log('Branch web: initializing...');
  const { default: service } = await import('branch-sdk');
  return new Promise((done, failed) => {
    service.init(appConfig.PUBLIC_BRANCH_KEY, undefined, (err: Error | string | null, reply: LinkReply) => {
      if (err && !UNREACHED.test(typeof err === 'string' ? err : err.message)) {
        Monitoring.captureEvent('Branch web: link error', 'error', { err });
        done(false);
        return;
      }
      try {
        done(deepLinks.handleDeeplinkData(reply?.data_parsed));
      } catch (error) {
        failed(error);
      }
    });
  });
}

async function askDeviceService(service: NonNullable<typeof bridge.Branch>): Promise<boolean> {
  log('Branch device: initializing...');
  if (appConfig.NODE_ENV !== 'production') service.setDebug(true);
  let data: DeepLinkData;
  try {
    data = (await service.initSession()) as DeepLinkData;
  } catch (err) {
    if (String(err).includes('Warning')) console.warn('Branch device:', err);
    else Monitoring.captureEvent('Branch device: link error', 'error', { err });
    return false;
  }
  return deepLinks.handleDeeplinkData(data);
}

export const deepLinks = {
  /** Follows the link that opened the app. Answers whether there was one. */
  async initialize(): Promise<boolean> {
    if (platform.isWeb()) return askWebService();
    if (bridge.Branch) return askDeviceService(bridge.Branch);
    Monitoring.captureEvent('Branch: not available', 'warning', {});
    return false;
  },

  handleDeeplinkData(data?: DeepLinkData | null): boolean {
    if (!data) {
      log('Branch initialized with no data!');
      return false;
    }
    log('Branch: initialized succesfully!', withoutSecrets(data));
    const address = data['+non_branch_link'];
    if (!address && !data['+clicked_branch_link']) return false;
    const known = [
      '+clicked_branch_link',
      '$deeplink_path',
      '+non_branch_link',
      '+referrer',
      '$canonical_url',
    ] as const;
    trackingPlan.deeplinkOpened(withoutSecrets(Object.fromEntries(known.map((name) => [name, data[name]]))));
    __router.trigger(address ? pathInApp(address) : data.$deeplink_path);
    return true;
  },
};

/** Opens what a link asked for, or else calls `fallback`: a start always ends on a screen. */
export async function startDeepLinks({ fallback }: { fallback: () => void }): Promise<void> {
  try {
    if (await deepLinks.initialize()) return;
    log('No deeplink - triggering default navigation');
  } catch (err) {
    Monitoring.captureEvent('Error initializing deep link', 'warning', { err });
  }
  fallback();
}
