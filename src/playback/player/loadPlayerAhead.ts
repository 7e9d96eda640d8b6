import { appConfig } from '@/core/config/appConfig';
import { isNetworkOnline } from '@/core/device/network';
import { platform } from '@/core/device/platform';

const loaded = new Set<string>();

/** What the player itself loads ahead is still on its way when its page has loaded, and would be cut off with it. */
const REST = 10_000;

/** A frame that nobody sees starts the player without a lesson. Only so the browser gets all its files, and reads them. */
export function loadPlayerAhead(version?: string): void {
  const url = appConfig.pellumWeb(version);
  if (loaded.has(url) || !platform.isWeb() || !isNetworkOnline()) return;
  loaded.add(url);
  const frame = document.createElement('iframe');
  frame.hidden = true;
  frame.src = url;
  frame.addEventListener('load', () => setTimeout(() => frame.remove(), REST));
  document.body.append(frame);
}
