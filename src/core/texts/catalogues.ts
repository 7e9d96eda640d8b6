import type { BackendModule } from 'i18next';
import { NAMESPACES } from './keys';
import { FALLBACK_LANGUAGE, SUPPORTED_LANGUAGES } from './languages';

type Catalogue = { [name: string]: string | string[] | Catalogue };

/** Some namespaces have regional catalogues too. */
const FOLDERS = [...SUPPORTED_LANGUAGES, 'en-GB', 'es-MX', 'pt-BR'];

/** Newer plural rules know categories that a catalogue lacks; its general form serves them. */
function completePlurals(catalogue: Catalogue, language: string): Catalogue {
  const categories = new Intl.PluralRules(language).resolvedOptions().pluralCategories;
  const complete = (group: Catalogue) => {
    for (const [name, entry] of Object.entries(group)) {
      if (typeof entry === 'object' && !Array.isArray(entry)) complete(entry);
      else if (name.endsWith('_other')) {
        // A text without a form for one may have a plain one in its place.
        const plain = group[name.replace(/_other$/, '')] ?? entry;
        for (const category of categories) {
          group[name.replace(/other$/, category)] ??= category === 'one' ? plain : entry;
        }
      }
    }
  };
  complete(catalogue);
  return catalogue;
}

/** A language without a catalogue is a normal case, also on hosts that answer a missing file with the start page. */
async function fetchCatalogue(folder: string, namespace: string): Promise<Catalogue> {
  // The start page loads them ahead from the same address. The authoring tool's texts keep their plain one.
  const { BASE_URL, TEXTS } = import.meta.env;
  const address = NAMESPACES.includes(namespace) ? TEXTS : 'locales';
  const response = await fetch(`${BASE_URL}${address}/${folder}/${namespace}.json`);
  // English is missing only while a release is being copied.
  const isLate = response.status === 404 && folder === FALLBACK_LANGUAGE;
  if (response.status >= 500 || isLate) throw new Error(`Catalogue ${folder}/${namespace}: ${response.status}`);
  const text = response.ok ? await response.text() : '';
  try {
    return completePlurals(JSON.parse(text), folder);
  } catch {
    return {};
  }
}

export const catalogueLoader: BackendModule & { callbackApi: true } = {
  type: 'backend',
  callbackApi: true,
  init() {},
  read(language, namespace, callback) {
    const folder = FOLDERS.find((name) => name.toLowerCase() === language.toLowerCase());
    if (!folder) return callback(null, {});
    const tryAgain = true;
    fetchCatalogue(folder, namespace).then(
      (catalogue) => callback(null, catalogue),
      (error) => callback(error, tryAgain),
    );
  },
};
