import type { LocalNotifications } from '@/core/device/bridge';

type Reminder = { id: number; title?: string; text?: string; at?: string; trigger?: { at: string }; data?: unknown };

/** They outlast the page, as they do on a phone. */
const KEY = 'device:reminders';
/** The reminder whose tap has started the app. */
const TAPPED = 'device:tapped-reminder';

const read = (): Reminder[] => JSON.parse(localStorage.getItem(KEY) ?? '[]');
const keep = (reminders: Reminder[]) => localStorage.setItem(KEY, JSON.stringify(reminders));

let tell: (reminder: Reminder) => void = () => undefined;

/** Browsers show it only while the page is open, and where the learner lets them. */
function show(reminder: Reminder): void {
  const { title = '', text: body } = reminder;
  const shown = new Notification(title, { body });
  shown.onclick = () => {
    window.focus();
    tell(reminder);
  };
}

function showWhatIsDue(): void {
  const now = new Date().toISOString();
  const isDue = ({ at, trigger }: Reminder) => (at ?? trigger?.at ?? '') <= now;
  const reminders = read();
  if (!reminders.some(isDue)) return;
  keep(reminders.filter((reminder) => !isDue(reminder)));
  reminders.filter(isDue).forEach(show);
}

/** The reminder service of phones. */
export function createReminders(): LocalNotifications {
  setInterval(showWhatIsDue, 1000);
  const without = (ids: number[]) => read().filter(({ id }) => !ids.includes(id));
  return {
    async schedule(added, done) {
      const isAllowed = (await Notification.requestPermission()) === 'granted';
      const reminders = JSON.parse(JSON.stringify(added)) as Reminder[];
      if (isAllowed) keep([...without(reminders.map(({ id }) => id)), ...reminders]);
      done?.(isAllowed);
    },
    cancel(ids, done) {
      keep(without(ids));
      done();
    },
    cancelAll: () => keep([]),
    on(_event, listener) {
      tell = listener;
    },
    fireQueuedEvents() {
      const tapped = localStorage.getItem(TAPPED);
      localStorage.removeItem(TAPPED);
      if (tapped) tell(JSON.parse(tapped));
    },
  };
}
