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

/** Once the first screen is there, the tap that has started the app leads on from it. */
export function openTapped(): void {
  notificationService.fireLocalNoticationsEvents();
  open();
}
