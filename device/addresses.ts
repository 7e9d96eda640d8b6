/** The page can't load an address that begins with "file:": it asks for files of the device below this path. */
export const FILES = '/_app_file_/';

export const toWebAddress = (address: string): string => address.replace('file:///', `${location.origin}${FILES}`);

/** The names that lead from the root of the device's files to an address, whichever of the two it is. */
export const namesIn = (address: string): string[] =>
  new URL(address).pathname.replace(FILES, '/').split('/').filter(Boolean).map(decodeURIComponent);
