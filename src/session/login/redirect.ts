const REDIRECT_KEY = 'redirect';

const SIGN_ON_PARAMETERS = /&?(?:token|companyId|businessId)=[^&]+/g;

/** Keeps the address that a learner wanted before they had to sign in, without what would sign them in again. */
export const storeLoginRedirect = (address: string): void =>
  localStorage.setItem(REDIRECT_KEY, address.replace(SIGN_ON_PARAMETERS, '').replace('?&', '?'));

export const getLoginRedirect = (): string | undefined => localStorage.getItem(REDIRECT_KEY) ?? undefined;

export const clearLoginRedirect = (): void => localStorage.removeItem(REDIRECT_KEY);

/** Takes the learner back to where signing in interrupted them. */
export function goToLoginRedirect(): void {
  const address = getLoginRedirect();
  if (!address) {
    __router.navigate('home', {}, true);
    return;
  }
  clearLoginRedirect();
  __router.trigger(address);
}
