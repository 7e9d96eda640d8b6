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

/** Without a host, such as "/privacy". */
const isPath = (text: string) => /^(?:[.?#]|\/(?!\/))/.test(text);

/**
 * The address as it is opened outside the app, or nothing for one that must not be: script, data, files and the like. A
 * path leads nowhere from outside.
 */
export function findOutsideAddress(text: string): string | undefined {
  if (isPath(text)) return undefined;
  const address = /:\/\/|^(?:mailto|tel):/i.test(text) ? text : ensureUrlScheme(text);
  return isOpenableAddress(address) ? address : undefined;
}

/** As its author wrote it: browsers would take "www.example.com" for a page of the app. */
export function addressOf(link: HTMLAnchorElement): string {
  const written = link.getAttribute('href') ?? '';
  return /^[./?#]/.test(written) ? link.href : written;
}

const SECRET_PARAMETERS = /([?&#])(?:token|secret|sso_token)=[^&#\s]*/gi;

/** Whether whoever reads the address could sign in as its learner. */
export const holdsSecret = (address: string): boolean => address.search(SECRET_PARAMETERS) >= 0;

/** Sign-in tokens and reset secrets never leave the app: not to logs, analytics, monitoring or a hosting page. */
export const stripSecrets = (address: string): string =>
  address
    .replace(SECRET_PARAMETERS, '$1')
    .replace(/([?&#])&+/g, '$1')
    .replace(/[?&]+(?=#|$)/g, '');
