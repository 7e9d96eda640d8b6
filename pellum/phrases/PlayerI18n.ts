import type { Translate } from '@slides/markup/locals';
import english from './en.json';

interface PlayerStringTable {
  [name: string]: string | PlayerStringTable;
}

/** One table for each language, loaded when a lesson needs it. */
const tables = import.meta.glob<PlayerStringTable>(['./*.json', '!./en.json'], { import: 'default' });

let language = 'en';
let table: PlayerStringTable = english;

export const PlayerI18n = {
  /** A language without a table of its own is shown in English, and so is one whose table does not arrive. */
  async initialize(code: string): Promise<void> {
    language = code.toLowerCase();
    const load = tables[`./${language}.json`] ?? tables[`./${language.split('-')[0]}.json`];
    table = (await load?.().catch(() => undefined)) ?? english;
  },
};

const lookUp = (from: PlayerStringTable, key: string) =>
  key
    .split('.')
    .reduce<string | PlayerStringTable | undefined>(
      (group, name) => (typeof group === 'object' ? group[name] : undefined),
      from,
    );

/** Texts with two forms have one for a single thing and one for all other counts; longer ones follow the language. */
function formFor(forms: string[], count: number): string | undefined {
  if (forms.length === 2) return forms[count === 1 ? 0 : 1];
  const category = new Intl.PluralRules(language).select(count);
  return forms[['one', 'few', 'many', 'other'].indexOf(category)] ?? forms.at(-1);
}

export const i18n: Translate = (key, values = {}) => {
  const found = lookUp(table, key) ?? lookUp(english, key);
  if (typeof found !== 'string') return '';
  const count = values.smart_count;
  const text = count === undefined ? found : (formFor(found.split(' |||| '), Number(count)) ?? '');
  return text.replace(/%\{(\w+)\}/g, (placeholder, name) => String(values[name] ?? placeholder));
};
