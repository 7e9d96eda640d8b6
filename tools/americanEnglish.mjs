// Writes the American English of the authoring tool's texts, www/locales/en, from the British one, www/locales/en-GB.
// Run it after every change there: node tools/americanEnglish.mjs
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

/** [British, American]: the beginnings of words, in lower case. "Before expiry" is right in both. */
const SPELLINGS = [
  ['colour', 'color'],
  ['customis', 'customiz'],
  ['organis', 'organiz'],
  ['prioritis', 'prioritiz'],
  ['apologis', 'apologiz'],
  ['incentivis', 'incentiviz'],
  ['(?<!before |after )expiry', 'expiration'],
];

const capitalised = (word) => word.charAt(0).toUpperCase() + word.slice(1);

export const toAmerican = (text) =>
  SPELLINGS.reduce(
    (changed, [british, american]) =>
      changed.replace(new RegExp(`\\b${british}`, 'gi'), ([first]) =>
        first === first.toUpperCase() ? capitalised(american) : american,
      ),
    text,
  );

/** What differs in a beginning alone: "expiration" is British, too. */
export const toBritish = (text) =>
  SPELLINGS.slice(0, -1).reduce(
    (changed, [british, american]) =>
      changed.replace(new RegExp(`\\b${american}`, 'gi'), ([first]) =>
        first === first.toUpperCase() ? capitalised(british) : british,
      ),
    text,
  );

/** The American form of a whole catalogue. Keys are the same in every language. */
export const americanCatalogue = (british) =>
  JSON.parse(JSON.stringify(british), (_key, value) => (typeof value === 'string' ? toAmerican(value) : value));

const folder = 'www/locales';
export const britishCatalogues = () => readdirSync(`${folder}/en-GB`);

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  for (const file of britishCatalogues()) {
    const british = JSON.parse(readFileSync(`${folder}/en-GB/${file}`, 'utf8'));
    writeFileSync(`${folder}/en/${file}`, `${JSON.stringify(americanCatalogue(british), null, 2)}\n`);
  }
}
