// Lists for translators what their languages lack, each text with its English one. `npm run texts -- de fr` asks for two.
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export type Leaf = string | string[];
export type Catalogue = { [name: string]: Leaf | Catalogue };

const isLeaf = (entry: Leaf | Catalogue): entry is Leaf => typeof entry === 'string' || Array.isArray(entry);

export const textsOf = (group: Catalogue, prefix = ''): [key: string, text: Leaf][] =>
  Object.entries(group).flatMap(([name, entry]) =>
    isLeaf(entry) ? [[prefix + name, entry]] : textsOf(entry, `${prefix}${name}.`),
  );

/** The plural forms of a text are one text. */
const nameOf = (key: string) => key.replace(/_(zero|one|two|few|many|other)$/, '');

/** What a translation has in no form, and shows in English. */
export function missingTexts(english: Catalogue, translated: Catalogue): [key: string, text: Leaf][] {
  const known = new Set(textsOf(translated).map(([key]) => nameOf(key)));
  return textsOf(english).filter(([key]) => !known.has(nameOf(key)));
}

/** The files of a language, each with its English one. */
const filesOf = (language: string) => [
  ...readdirSync(`www/locales/${language}`).map((file) => [
    `www/locales/en/${file}`,
    `www/locales/${language}/${file}`,
  ]),
  ...readdirSync('pellum/phrases')
    .filter((file) => file === `${language.toLowerCase()}.json`)
    .map((file) => ['pellum/phrases/en.json', `pellum/phrases/${file}`]),
];

const read = (file = ''): Catalogue => JSON.parse(readFileSync(file, 'utf8'));

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const translations = readdirSync('www/locales').filter((language) => !language.startsWith('en'));
  const asked = process.argv.slice(2);
  const lists = (asked.length ? asked : translations).flatMap(filesOf).flatMap(([english, file]) => {
    const missing = missingTexts(read(english), read(file)).filter(([, text]) => text);
    return missing.length ? [[`\n${file}`, ...missing.map(([key, text]) => `  ${key}: ${JSON.stringify(text)}`)]] : [];
  });
  console.log(lists.flat().join('\n') || 'Nothing is missing.');
}
