import { isNetworkOnline } from '@/core/device/network';
import { platform } from '@/core/device/platform';

const loaded = new Set<string>();

/** A frame that nobody sees starts the player without a lesson. Only so the browser gets all its files, and reads them. */
export function loadPlayerAhead(url: string): void {
  if (loaded.has(url) || !platform.isWeb() || !isNetworkOnline()) return;
  loaded.add(url);
  const frame = document.createElement('iframe');
  frame.hidden = true;
  frame.src = url;
  frame.addEventListener('load', () => frame.remove());
  document.body.append(frame);
}
