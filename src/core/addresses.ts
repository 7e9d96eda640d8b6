/** Puts "http://" in front of an address that names no web scheme. */
export const ensureUrlScheme = (address: string) => (address.startsWith('http') ? address : `http://${address}`);

const OPENABLE_SCHEMES = ['http:', 'https:', 'mailto:', 'tel:'];

/**
 * Whether an address from outside (a server text, a learner's post, a player message) may be opened or linked.
 * Relative addresses stay inside the app and are fine.
 */
export function isOpenableAddress(address: string): boolean {
  try {
    return OPENABLE_SCHEMES.includes(new URL(address, 'https://app.invalid').protocol);
  } catch {
    return false;
  }
}

const SECRET_PARAMETERS = /([?&#])(?:token|secret|sso_token)=[^&#\s]*/gi;

/** Sign-in tokens and reset secrets never leave the app: not to logs, analytics, monitoring or a hosting page. */
export const stripSecrets = (address: string): string =>
  address
    .replace(SECRET_PARAMETERS, '$1')
    .replace(/([?&#])&+/g, '$1')
    .replace(/[?&]+(?=#|$)/g, '');
