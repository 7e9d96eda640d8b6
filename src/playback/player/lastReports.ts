import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';
import { AppEventBus } from '@/core/eventBus';

/** By then the open lesson has closed, and its package has reported. */
const CLOSING_TIME = 1000;

/**
 * The player keeps what a package has said last, with the learner's name, until it has surely arrived. A page of its own
 * removes that: the storage of another origin is closed to the app.
 */
function forgetReports() {
  const players = [appConfig.pellumWeb(), ...(platform.isWeb() ? [] : [appConfig.pellumApp()])];
  for (const player of players) {
    const frame = document.createElement('iframe');
    frame.hidden = true;
    frame.src = new URL('forget.html', new URL(player, location.href)).href;
    frame.addEventListener('load', () => frame.remove());
    document.body.append(frame);
  }
}

export const forgetReportsAtSignOut = () => AppEventBus.on('logout', () => setTimeout(forgetReports, CLOSING_TIME));
