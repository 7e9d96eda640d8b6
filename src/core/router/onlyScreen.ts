import { createUrl, type RouteMatch } from './routes';

const STORAGE_KEY = 'only-screen';
const LEARNER_KEY = 'only-screen-learner';

/**
 * The course or lesson for which alone a learner has opened the app, with the switch in its address. The tab keeps it, since
 * most of what belongs to that screen has an address that says nothing of it, also after a reload.
 */
export const onlyScreen = {
  getAddress: (learnerId: string) =>
    sessionStorage.getItem(LEARNER_KEY) === learnerId ? (sessionStorage.getItem(STORAGE_KEY) ?? undefined) : undefined,
  keep(match: RouteMatch, learnerId: string) {
    sessionStorage.setItem(STORAGE_KEY, createUrl(match));
    sessionStorage.setItem(LEARNER_KEY, learnerId);
  },
  forget() {
    sessionStorage.removeItem(STORAGE_KEY);
    sessionStorage.removeItem(LEARNER_KEY);
  },
};
