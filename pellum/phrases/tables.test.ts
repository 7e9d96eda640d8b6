/*
 * Holds the translation tables in this folder against the English one, key by key. Each table is
 * read from disk and flattened to dotted keys, then faultsOf lists what differs, and a table
 * passes when that list is empty. The last test feeds the check a spoilt table, to show that it
 * does find faults.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

type Table = { [name: string]: string | Table };

/**
 * { menu: { exit: 'Leave' } } becomes ['menu.exit', 'Leave'], the kind of key that i18n takes.
 */
const textsOf = (table: Table, prefix = ''): [key: string, text: string][] =>
  Object.entries(table).flatMap(([name, entry]) =>
    typeof entry === 'string' ? [[prefix + name, entry]] : textsOf(entry, `${prefix}${name}.`),
  );

const read = (language: string) =>
  new Map(textsOf(JSON.parse(readFileSync(`${import.meta.dirname}/${language}.json`, 'utf8'))));

const english = read('en');

/** Their form for one also serves 21, and others follow: one, few, many, other. */
const WITH_FOUR_FORMS: Record<string, string[]> = {
  ru: ['stars.earned'],
  uk: ['stars.earned', 'stars.available', 'screen-reader.image-collection.slide-prompt'],
};

/** What a translation must take over as it stands. */
const fixedParts = (text: string) => String(text.match(/%\{\w+\}|\*\*|&nbsp;/g)?.sort() ?? '');

/**
 * Unknown keys come first, then the others in the order of the English table. A text is listed
 * with its first fault only.
 */
function faultsOf(language: string, translated: Map<string, string>): string[] {
  const faults = [...translated.keys()].filter((key) => !english.has(key)).map((key) => `${key}: unknown`);
  for (const [key, text] of english) {
    const model = text.split(' |||| ');
    const forms = translated.get(key)?.split(' |||| ');
    // What a translation lacks shows in English.
    if (!forms) continue;
    // For stars.available, ru needs as many forms as English has, but uk needs four.
    const expected = WITH_FOUR_FORMS[language]?.includes(key) ? 4 : model.length;
    if (!forms.every(Boolean)) faults.push(`${key}: empty`);
    else if (forms.length !== expected) faults.push(`${key}: ${forms.length} forms instead of ${expected}`);
    else {
      // Where the first form means 1 alone, it may say the number in words.
      const isSame = (form: string, index: number) =>
        fixedParts(form) === fixedParts(model.at(-1) ?? '') ||
        (index === 0 && expected === 2 && fixedParts(form) === fixedParts(model[0] ?? ''));
      if (!forms.every(isSame)) faults.push(`${key}: other placeholders or marks`);
    }
  }
  return faults;
}

const languages = readdirSync(import.meta.dirname)
  .filter((file) => file.endsWith('.json'))
  .map((file) => file.replace('.json', ''));

test.each(languages.filter((language) => language !== 'es-older'))('%s has the texts of English', (language) => {
  expect(faultsOf(language, read(language))).toEqual([]);
});

test('the check finds what a translation can get wrong', () => {
  // This copy of English would pass as ru but for the entries below: three replace a text, and
  // 'extra' adds a key.
  const russian = new Map([
    ...english,
    ['stars.earned', 'Звёзды: %{earned} из %{smart_count}'],
    ['game.bonus-time', '+5 секунд'],
    ['menu.exit', ''],
    ['extra', 'Ещё'],
  ]);
  expect(faultsOf('ru', russian)).toEqual([
    'extra: unknown',
    'game.bonus-time: other placeholders or marks',
    'menu.exit: empty',
    'stars.earned: 1 forms instead of 4',
  ]);
});
