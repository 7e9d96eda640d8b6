/** A package is served as the folder into which its archive was unpacked. */
export const packageFolder = (address: string, base: string): URL => new URL(address.replace(/\.zip$/i, '/'), base);

export interface ScormManifest {
  /** The page with which the package begins. */
  address: URL;
  /** Only something to look at: it never speaks to the run-time. */
  isAsset: boolean;
  /** What the run-time tells the package from its maker, by the names of the standard. */
  launchValues: Record<string, string>;
}

/** The run-time's names of what an item of the manifest holds. */
const valueNames: Record<string, string> = {
  datafromlms: 'cmi.launch_data',
  masteryscore: 'cmi.student_data.mastery_score',
  maxtimeallowed: 'cmi.student_data.max_time_allowed',
  timelimitaction: 'cmi.student_data.time_limit_action',
};

function withParameters(address: URL, parameters: string): URL {
  const [query = '', fragment] = parameters.replace(/^[?&]+/, '').split('#');
  if (query) address.search += `${address.search ? '&' : '?'}${query}`;
  if (fragment) address.hash = fragment;
  return address;
}

export function readManifest(manifest: string, folder: URL): ScormManifest {
  const { documentElement } = new DOMParser().parseFromString(manifest, 'text/xml');
  const all = (name: string) => [...documentElement.getElementsByTagNameNS('*', name)];
  const item = all('item').find((one) => one.hasAttribute('identifierref'));
  const wanted = item?.getAttribute('identifierref');
  const resource = all('resource').find((one) => !wanted || one.getAttribute('identifier') === wanted);
  const page = resource?.getAttribute('href');
  if (!page) throw new Error('The manifest names no page');
  const address = withParameters(new URL(page, folder), item?.getAttribute('parameters') ?? '');
  if (address.origin !== folder.origin) throw new Error('The package begins elsewhere');
  const kind = [...(resource?.attributes ?? [])].find(({ localName }) => /^scormtype$/i.test(localName));
  const values = [...(item?.children ?? [])].flatMap(({ localName, textContent }) => {
    const name = valueNames[localName.toLowerCase()];
    return name ? [[name, textContent.trim()]] : [];
  });
  return { address, isAsset: kind?.value === 'asset', launchValues: Object.fromEntries(values) };
}
