import { findOutsideAddress, stripSecrets } from '@/core/addresses';
import { Monitoring } from '@/core/monitoring/monitoring';
import { bridge } from './bridge';
import { platform } from './platform';

function openableAddress(url: string): string | undefined {
  const address = findOutsideAddress(url);
  if (!address) {
    Monitoring.captureEvent('Refused to open an address', 'warning', { address: stripSecrets(url).slice(0, 200) });
  }
  return address;
}

const IN_APP_OPTIONS = 'clearcache=yes,clearsessioncache=yes';

/** The browser inside the app, as its plug-in hands it out. */
type InAppBrowser = {
  addEventListener: (name: 'loadstart', listener: (event: { url: string }) => void) => void;
  close: () => void;
};

export type ReservedPage = { open: (url: string) => void; close: () => void };

/** Opens addresses outside the app. */
export const externalLinks = {
  /** From here on the in-app browser opens every new window. */
  initialize(): void {
    const browser = bridge.cordova?.InAppBrowser;
    if (platform.isDevice() && browser) window.open = browser.open;
  },

  openExternalUrl(url: string): void {
    const address = openableAddress(url);
    if (!address) return;
    if (platform.isDevice()) window.open(address, '_system');
    else window.open(address, '_blank', 'noreferrer');
  },

  /** Opens inside the app, with empty caches and cookies. */
  openExternalUrlIAB(url: string): void {
    if (platform.isWeb()) {
      externalLinks.openExternalUrl(url);
      return;
    }
    const address = openableAddress(url);
    if (address) window.open(address, '_blank', IN_APP_OPTIONS);
  },

  /** Opens inside the app until an address begins to load there that is taken over. Only on a device. */
  openUntil(url: string, takeOver: (address: string) => boolean): void {
    const address = openableAddress(url);
    const browser = address && (window.open(address, '_blank', IN_APP_OPTIONS) as unknown as InAppBrowser | null);
    if (browser) browser.addEventListener('loadstart', (event) => takeOver(event.url) && browser.close());
  },

  /**
   * Opens an empty page at once, for an address that is still to come: browsers block pages that open seconds after a
   * press.
   */
  reservePage(): ReservedPage {
    const page = platform.isWeb() && navigator.userActivation?.isActive ? window.open('', '_blank') : null;
    if (page) {
      page.opener = null;
      page.document.title = __l10n.t('common.loading');
      page.document.body.textContent = page.document.title;
      page.document.documentElement.style.cssText =
        'color-scheme: light dark; margin-top: 40vh; font: 1rem sans-serif; text-align: center';
    }
    return {
      open(url) {
        const address = openableAddress(url);
        if (page && !page.closed && address) page.location.replace(address);
        else {
          page?.close();
          externalLinks.openExternalUrlIAB(url);
        }
      },
      close: () => page?.close(),
    };
  },
};
