/** A package is served as the folder into which its archive was unpacked. */
export const packageFolder = (address: string, base: string): URL => new URL(address.replace(/\.zip$/i, '/'), base);

/** Most packages have one. */
export interface ScormChapter {
  /** The page with which it begins. */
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

const all = (parent: Element, name: string) => [...parent.getElementsByTagNameNS('*', name)];

function withParameters(address: URL, parameters: string): URL {
  const [query = '', fragment] = parameters.replace(/^[?&]+/, '').split('#');
  if (query) address.search += `${address.search ? '&' : '?'}${query}`;
  if (fragment) address.hash = fragment;
  return address;
}

/** Each part of the manifest may name the folder of what it holds. */
function baseOf(part: Element | null, folder: URL): URL {
  const own = part?.getAttribute('xml:base');
  const base = part ? baseOf(part.parentElement, folder) : folder;
  return own ? new URL(own, base) : base;
}

function readChapter(resource: Element, folder: URL, item?: Element): ScormChapter {
  const page = new URL(resource.getAttribute('href') ?? '', baseOf(resource, folder));
  const address = withParameters(page, item?.getAttribute('parameters') ?? '');
  if (address.origin !== folder.origin) throw new Error('The package begins elsewhere');
  const kind = [...resource.attributes].find(({ localName }) => /^scormtype$/i.test(localName));
  const values = [...(item?.children ?? [])].flatMap(({ localName, textContent }) => {
    const name = valueNames[localName.toLowerCase()];
    return name ? [[name, textContent.trim()]] : [];
  });
  return { address, isAsset: kind?.value === 'asset', launchValues: Object.fromEntries(values) };
}

/** The chapters of a package, in their order. A manifest may hold several orders, and names the one to begin with. */
export function readManifest(manifest: string, folder: URL): ScormChapter[] {
  const { documentElement } = new DOMParser().parseFromString(manifest, 'text/xml');
  const resources = all(documentElement, 'resource').filter((resource) => resource.hasAttribute('href'));
  const organisations = all(documentElement, 'organization');
  const wanted = all(documentElement, 'organizations')[0]?.getAttribute('default');
  const organisation = organisations.find((one) => one.getAttribute('identifier') === wanted) ?? organisations[0];
  const chapters = all(organisation ?? documentElement, 'item').flatMap((item) => {
    const id = item.getAttribute('identifierref');
    const resource = resources.find((one) => id && one.getAttribute('identifier') === id);
    return resource ? [readChapter(resource, folder, item)] : [];
  });
  const [first] = resources;
  if (!first) throw new Error('The manifest names no page');
  return chapters.length ? chapters : [readChapter(first, folder)];
}
