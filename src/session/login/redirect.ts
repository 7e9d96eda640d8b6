const REDIRECT_KEY = 'redirect';

const SIGN_ON_PARAMETERS = /&?(?:token|companyId|businessId)=[^&]+/g;

/** Keeps the address that a learner wanted before they had to sign in, without what would sign them in again. */
export const storeLoginRedirect = (address: string): void =>
  localStorage.setItem(REDIRECT_KEY, address.replace(SIGN_ON_PARAMETERS, '').replace('?&', '?'));
