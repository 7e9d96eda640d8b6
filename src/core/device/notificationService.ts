import { configActions } from '@/core/config/actions';
import { appConfig } from '@/core/config/appConfig';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { bridge, findReminders, type PushMessage } from './bridge';
import { platform } from './platform';

export const notificationSettings = {
  /** `days` says how many days ahead the reminders are. */
  prizing: { id: '1', days: [1, 4, 9, 16] },
  content: { id: '2', days: [1, 3, 7, 13] },
  android: { icon: 'res://icon.png', smallIcon: 'res://icon.png', led: '46B4E9' },
  push: {
    android: { senderID: appConfig.PUSH_SENDER_ID ?? '', sound: true, vibrate: true, iconColor: '#46B4E9' },
    ios: { badge: true, alert: true, sound: true, clearBadge: true },
  },
  registerAttempts: 3,
} as const;

/** How long a registration for push messages rests after a failure, such as a lost connection. */
const REGISTER_PAUSE = 10_000;

export type ReminderNotification = {
  id: number;
  title?: string;
  text?: string;
  data: { type: 'content' | 'prizing'; lessonId?: string };
} & ({ at: Date } | { trigger: { at: Date } });

type Tapped = { type?: string; lessonId?: string };

function openTapped({ data }: { data?: unknown }): void {
  if (typeof data !== 'object' || data === null) return;
  const { type, lessonId } = data as Tapped;
  if (type === 'prizing') __router.navigate('game', {});
  else if (type === 'content' && lessonId) __router.navigate('lesson', { id: lessonId });
  else if (type === 'brain-boost') __router.navigate('brainBoost', {});
}

/** One that comes while the app is in use has not been tapped, nor one that the app hears of in the background. */
const isTapped = ({ foreground, dismissed, ...data }: NonNullable<PushMessage['additionalData']>) =>
  !foreground && !dismissed && (dismissed === false || !Number(data['content-available']) || !document.hidden);

let isListening = false;
let deviceToken: string | undefined;

function registerForPush(onOpened: (data: Record<string, unknown>) => void, attempt = 1): void {
  let hasFailed = false;
  const push = bridge.PushNotification?.init(notificationSettings.push);
  push?.on('registration', ({ registrationId }) => {
    deviceToken = registrationId;
    __store.dispatch(configActions.setMobilePushToken(registrationId));
  });
  push?.on('notification', ({ additionalData }: PushMessage) => {
    if (!hasFailed && additionalData && isTapped(additionalData)) onOpened(additionalData);
  });
  push?.on('error', (error) => {
    if (deviceToken || hasFailed) return;
    hasFailed = true;
    if (attempt < notificationSettings.registerAttempts)
      setTimeout(() => registerForPush(onOpened, attempt + 1), REGISTER_PAUSE);
    else Monitoring.captureException(error);
  });
}

/** What the phone says while the app is closed: reminders that the app schedules, and messages of the back end. */
export const notificationService = {
  /** Registers for push messages. `onOpened` hears what belongs to one that the learner has tapped. */
  initialize: (onOpened: (data: Record<string, unknown>) => void = () => undefined) => registerForPush(onOpened),

  getDeviceToken: () => deviceToken,

  /** Resolves when the device has answered, with whether it holds them now. */
  async schedule(notifications: ReminderNotification | ReminderNotification[]): Promise<boolean> {
    const reminders = findReminders();
    if (!reminders) return false;
    const look = platform.get() === 'Android' ? notificationSettings.android : {};
    const list = [notifications].flat().map((notification) => ({ ...notification, ...look }));
    return new Promise((done) => reminders.schedule(list, (isHeld) => done(isHeld !== false)));
  },

  /** Resolves when the device has done it. */
  cancel: (ids: number[]) =>
    new Promise<void>((done) => {
      const reminders = findReminders();
      if (reminders) reminders.cancel(ids, () => done());
      else done();
    }),

  /** A tap opens what the reminder is about. */
  initLocalClickListener(): void {
    const reminders = findReminders();
    if (isListening || !reminders?.on) return;
    reminders.on('click', openTapped);
    isListening = true;
  },

  /** The tap that has started the app is told only now. */
  fireLocalNoticationsEvents: () => findReminders()?.fireQueuedEvents?.(),
};
