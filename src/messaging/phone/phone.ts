import { latePickScreen } from '@/core/device/latePick';
import { notificationService } from '@/core/device/notificationService';
import { openPushMessage } from './pushMessages';

export { setupAppRatePrompt } from './appRating';

let open: () => void;
const isOpen = new Promise<void>((resolve) => {
  open = resolve;
});

/** Reminders and messages can be tapped from now on. */
export const listenToTaps = () => notificationService.initLocalClickListener();

export const registerForPush = () => notificationService.initialize((data) => isOpen.then(() => openPushMessage(data)));

/** Once the first screen is there, what has started the app leads on from it: a tap, or the camera that had ended it. */
export function openTapped(): void {
  notificationService.fireLocalNoticationsEvents();
  open();
  latePickScreen.then((screen) => __router.trigger(screen, false));
}
