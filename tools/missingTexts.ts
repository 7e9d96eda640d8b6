// Lists for translators what their languages lack, each text with its English one. `npm run texts -- de fr` asks for two.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { SUPPORTED_LANGUAGES } from '../src/core/texts/languages';
import { britishCatalogues } from './americanEnglish.mjs';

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

/**
 * The English files that a language needs: all of the learner's, where learners can choose it, and the authoring tool's,
 * where that speaks it. What a language has already stays its own.
 */
export function filesFor(language: string, own: string[], english: string[], ofAuthoringTool: string[]): string[] {
  const isForAuthors = own.includes('translation.json');
  const isForLearners = SUPPORTED_LANGUAGES.includes(language);
  return english.filter(
    (file) => own.includes(file) || (ofAuthoringTool.includes(file) ? isForAuthors : isForLearners),
  );
}

const read = (file: string): Catalogue => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

/** Of each file that lacks something, its name and below it the texts. */
function listFor(language: string): string[] {
  const [own, english] = [language, 'en'].map((name) => readdirSync(`www/locales/${name}`)) as [string[], string[]];
  const files = filesFor(language, own, english, britishCatalogues()).map((file) => [
    `www/locales/en/${file}`,
    `www/locales/${language}/${file}`,
  ]);
  if (SUPPORTED_LANGUAGES.includes(language)) files.push(['pellum/phrases/en.json', `pellum/phrases/${language}.json`]);
  return files.flatMap(([model = '', file = '']) => {
    const missing = missingTexts(read(model), read(file)).filter(([, text]) => text);
    return missing.length ? [`\n${file}`, ...missing.map(([key, text]) => `  ${key}: ${JSON.stringify(text)}`)] : [];
  });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const translations = readdirSync('www/locales').filter((language) => !language.startsWith('en'));
  const asked = process.argv.slice(2);
  const unknown = asked.filter((language) => !translations.includes(language));
  if (unknown.length) {
    console.error(`There is no translation into ${unknown.join(', ')}, only into ${translations.join(', ')}.`);
    process.exit(2);
  }
  console.log((asked.length ? asked : translations).flatMap(listFor).join('\n') || 'Nothing is missing.');
}
