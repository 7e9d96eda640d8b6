import { getCurrentLocation } from '@/core/router/location';
import { forget, recall, remember } from '@/core/texts/remembered';

/** What Android brings with "resume" to an app that it had ended while another one was open. */
type PendingResult = { pluginServiceName: string; pluginStatus: string; result: string };

/** Some versions answer with a bare path. */
export const addressOfPick = (path: string): string => (path.startsWith('/') ? `file://${path}` : path);

/** For what, and on which screen, the learner is choosing a picture. */
type Choosing = { place: string; screen: string };
const KEY = 'choosing-picture';

let late: { place: string; address: string } | undefined;

let tell: (screen: string) => void;
/** The screen on which a late picture is awaited. */
export const latePickScreen = new Promise<string>((resolve) => {
  tell = resolve;
});

/** The app may end before `choose` does. */
export function chooseFor<Choice>(place: string, choose: () => Promise<Choice>): Promise<Choice> {
  remember(KEY, JSON.stringify({ place, screen: getCurrentLocation() } satisfies Choosing));
  return choose().finally(() => forget(KEY));
}

export function receiveLatePick(event: Event & { pendingResult?: PendingResult }): void {
  const { pluginServiceName, pluginStatus, result } = event.pendingResult ?? {};
  const choosing = recall(KEY);
  if (pluginServiceName !== 'Camera' || !choosing) return;
  forget(KEY);
  const { place, screen } = JSON.parse(choosing) as Choosing;
  // The learner goes on where they were, also without a picture.
  if (pluginStatus === 'OK' && result) late = { place, address: addressOfPick(result) };
  tell(screen);
}

/** Once: whoever has taken it decides what becomes of it. */
export function takeLatePick(place: string): string | undefined {
  if (late?.place !== place) return undefined;
  const { address } = late;
  late = undefined;
  return address;
}
