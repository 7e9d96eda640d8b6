import type { Locale } from 'date-fns/locale';

/** One file each, read when a language first needs it. */
const files = import.meta.glob<Locale>(
  '/node_modules/date-fns/locale/{ar,bn,cs,da,de,en,es,fr,fi,hi,id,it,ja,ko,nb,nl,pl,pt,ro,ru,sk,sv,ta,th,tr,uk,vi,zh}{,-??}.js',
  { import: 'default' },
);

/** Languages whose date locale has another name. */
const DATE_LOCALE_CODES: Record<string, string> = { en: 'en-US', no: 'nb', zh: 'zh-CN', 'zh-tw': 'zh-TW' };

const fileOf = (name = '') => files[`/node_modules/date-fns/locale/${name}.js`];

/** The date locale of a language or of its nearest relative: "pt-AO" reads dates as "pt". */
export async function findDateLocale(language: string): Promise<Locale | undefined> {
  for (let code = language; code; code = code.replace(/-?[^-]*$/, '')) {
    const load = fileOf(code) ?? fileOf(DATE_LOCALE_CODES[code]);
    if (load) return load();
  }
  return undefined;
}
