import { routeUrls } from '@/core/router/routes';
import { isReplaced } from './preparation';

const REDIRECT_KEY = 'redirect';

/** The id of the learner whose session ended on that page. Absent if nobody was signed in there. */
const LEARNER_KEY = 'redirect-learner';

const SIGN_ON_PARAMETERS = /&?(?:token|companyId|businessId)=[^&]+/g;

/** Whether an address brings a token or the code of a company. */
export const signsIn = (address: string): boolean => address.search(SIGN_ON_PARAMETERS) >= 0;

/** Keeps the address that a learner wanted before they had to sign in, without what would sign them in again. */
export function storeLoginRedirect(address: string, learnerId = ''): void {
  localStorage.setItem(REDIRECT_KEY, address.replace(SIGN_ON_PARAMETERS, '').replace('?&', '?'));
  localStorage.setItem(LEARNER_KEY, learnerId);
}

export const getLoginRedirect = (): string | undefined => localStorage.getItem(REDIRECT_KEY) ?? undefined;

export function clearLoginRedirect(): void {
  localStorage.removeItem(REDIRECT_KEY);
  localStorage.removeItem(LEARNER_KEY);
}

/** Takes the learner back to where signing in interrupted them, unless that was somebody else. A new release loads there. */
export function goToLoginRedirect(learnerId: string): void {
  const address = getLoginRedirect();
  const isOfAnother = ![learnerId, ''].includes(localStorage.getItem(LEARNER_KEY) ?? '');
  clearLoginRedirect();
  const wanted = isOfAnother ? undefined : address;
  if (isReplaced) location.assign(wanted ?? routeUrls.home.create({}));
  else if (wanted) __router.trigger(wanted);
  else __router.navigate('home', {}, true);
}
