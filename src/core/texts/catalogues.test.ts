import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

type Leaf = string | string[];
type Catalogue = { [name: string]: Leaf | Catalogue };

const isLeaf = (entry: Leaf | Catalogue): entry is Leaf => typeof entry === 'string' || Array.isArray(entry);

const leavesOf = (group: Catalogue, prefix = ''): [key: string, leaf: Leaf][] =>
  Object.entries(group).flatMap(([name, entry]) =>
    isLeaf(entry) ? [[prefix + name, entry]] : leavesOf(entry, `${prefix}${name}.`),
  );

/** The general form of these languages serves millions too. */
const WITHOUT_MANY = ['es', 'fr', 'it', 'pt'];

const pluralCategories = (language: string) =>
  new Intl.PluralRules(language)
    .resolvedOptions()
    .pluralCategories.filter((category) => category !== 'many' || !WITHOUT_MANY.includes(language.slice(0, 2)));

/** What a translation must take over as it stands: placeholders, tags (which have no attributes), the device's own. */
const fixedParts = (text: string) => (text.match(/\{\{.*?\}\}|<.*?>|%@/g) ?? []).sort();

function faultsOf(english: Catalogue, translated: Catalogue, language: string): string[] {
  const expected = new Map(
    leavesOf(english).flatMap(([key, leaf]): [string, Leaf][] => {
      if (key.endsWith('_one')) return [];
      if (!key.endsWith('_other')) return [[key, leaf]];
      return pluralCategories(language).map((category) => [key.replace(/other$/, category), leaf]);
    }),
  );
  const found = new Map(leavesOf(translated));
  const faults = [...found.keys()].filter((key) => !expected.has(key)).map((key) => `${key}: unknown`);
  for (const [key, model] of expected) {
    const leaf = found.get(key);
    if (leaf === undefined) faults.push(`${key}: missing`);
    else if (Array.isArray(model) || Array.isArray(leaf)) {
      if (model.length !== leaf.length || typeof model !== typeof leaf) faults.push(`${key}: other alternatives`);
    } else {
      // The form for one may give the number in words.
      const parts = key.endsWith('_one') ? (text: string) => fixedParts(text.replaceAll('{{count}}', '')) : fixedParts;
      if (String(parts(leaf)) !== String(parts(model)))
        faults.push(`${key}: ${parts(leaf)} instead of ${parts(model)}`);
    }
  }
  return faults;
}

test('the check finds what a translation can get wrong', () => {
  const english = {
    title: 'Kestova',
    lost: 'Lost',
    group: { lessons_one: 'One lesson', lessons_other: '{{count}} lessons', rate: 'Rate %@' },
    link: 'Please <a>log in</a>, {{name}}',
    titles: ['Uh oh!', 'Hmmm...'],
  };
  const polish = {
    title: 'Kestova',
    extra: 'Extra',
    group: { lessons_one: 'Jedna lekcja', lessons_few: 'lekcje', lessons_many: '{{count}} lekcji', rate: 'Oceń' },
    link: '<a href="/">Zaloguj się</a>, {{ name }}',
    titles: ['Ojej!'],
  };
  expect(faultsOf(english, polish, 'pl')).toEqual([
    'extra: unknown',
    'lost: missing',
    'group.lessons_few:  instead of {{count}}',
    'group.lessons_other: missing',
    'group.rate:  instead of %@',
    'link: </a>,<a href="/">,{{ name }} instead of </a>,<a>,{{name}}',
    'titles: other alternatives',
  ]);
});

const read = (file: string): Catalogue => JSON.parse(readFileSync(`www/locales/${file}`, 'utf8'));
const files = readdirSync('www/locales', { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('.json'),
);

test.each(files)('%s has the texts of English', (file) => {
  const [language = '', namespace] = file.split('/');
  expect(faultsOf(read(`en/${namespace}`), read(file), language)).toEqual([]);
});

test('blanks at the end of a text belong to it', () => {
  const ended = leavesOf(read('en/learners-experience.json')).filter(([, leaf]) => String(leaf).endsWith(' '));
  expect(ended.map(([key]) => key)).toEqual(['course.lesson.closed', 'claim.not-ready']);
});
