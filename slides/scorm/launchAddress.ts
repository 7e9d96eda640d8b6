/** A package is served as the folder into which its archive was unpacked. */
export const packageFolder = (address: string, base: string): URL => new URL(address.replace(/\.zip$/i, '/'), base);

/** The page with which a package begins, as its manifest says. */
export function launchAddress(manifest: string, folder: URL): URL {
  const { documentElement } = new DOMParser().parseFromString(manifest, 'text/xml');
  const find = (name: string, id?: string | null) =>
    [...documentElement.getElementsByTagNameNS('*', name)].find(
      (element) => !id || element.getAttribute('identifier') === id,
    );
  const chosen = [...documentElement.getElementsByTagNameNS('*', 'item')].find((item) =>
    item.hasAttribute('identifierref'),
  );
  const page = find('resource', chosen?.getAttribute('identifierref'))?.getAttribute('href');
  if (!page) throw new Error('The manifest names no page');
  const address = new URL(page, folder);
  if (address.origin !== folder.origin) throw new Error('The package begins elsewhere');
  return address;
}
