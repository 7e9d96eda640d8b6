import type { DeviceBridge } from '@/core/device/bridge';

/** The link that has opened the app, until the service has told of it. It may also have started the app. */
const KEY = 'device:link';

/** The link service of phones. It warns whoever asks again while there is no new link. */
export function createLinks(): NonNullable<DeviceBridge['Branch']> {
  let isFirst = true;
  return {
    async initSession() {
      const link = localStorage.getItem(KEY);
      localStorage.removeItem(KEY);
      const wasFirst = isFirst;
      isFirst = false;
      if (link) return { '+clicked_branch_link': false, '+non_branch_link': link };
      if (wasFirst) return { '+clicked_branch_link': false };
      throw { error: 'Warning. Session initialization already happened.' };
    },
  };
}

/** As if the learner had tapped a link elsewhere on the phone. */
export function openLink(address: string): void {
  document.dispatchEvent(new Event('pause'));
  localStorage.setItem(KEY, address);
  document.dispatchEvent(new Event('resume'));
}
