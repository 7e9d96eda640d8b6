/*
 * Holds each catalogue under www/locales against its English model, then against itself, and
 * finally tries the loader on a Polish catalogue with gaps. The checks collect their faults as
 * strings and compare the whole list, so a failing test names all that is wrong in a file at once.
 * The comparison is first tried on small catalogues with known faults. Paths are relative, so the
 * tests have to run from the project's root.
 */
import { readdirSync, readFileSync } from 'node:fs';
import i18next from 'i18next';
import { expect, test, vi } from 'vitest';
import { americanCatalogue, britishCatalogues } from '../../../tools/americanEnglish.mjs';
import { type Catalogue, filesFor, type Leaf, missingTexts, textsOf } from '../../../tools/missingTexts';
import { catalogueLoader } from './catalogues';
import { textSettings } from './i18n';

/** The general form of these languages serves millions too. */
const WITHOUT_MANY = ['es', 'fr', 'it', 'pt'];

/**
 * "pt-BR" is cut to "pt", so it goes without "many" as well. Polish isn't listed and keeps "one",
 * "few", "many" and "other".
 */
const pluralCategories = (language: string) =>
  new Intl.PluralRules(language)
    .resolvedOptions()
    .pluralCategories.filter((category) => category !== 'many' || !WITHOUT_MANY.includes(language.slice(0, 2)));

/** Their form for one serves 21 too, so it always holds the number. */
const ONE_SERVES_MORE = ['ru', 'uk'];

/** The catalogues of the authoring tool have two forms in every language. */
const TWO_FORMS = ['one', 'other'];

/**
 * What a translation must take over as it stands: placeholders, tags, references to other texts, the device's own, and
 * the white space around the text.
 */
const fixedParts = (text: string) => [
  ...(text.match(/\{\{.*?\}\}|<.*?>|\$t\([^,)]*|%@/g) ?? [])
    .map((part) => part.replace(/^\{\{\s*(.*?)\s*\}\}$/, '{{$1}}').replace(' />', '/>'))
    .sort(),
  ...(text.match(/^\s+|\s+$/g) ?? []).map((blank) => JSON.stringify(blank)),
];

/**
 * Builds from English the keys that this language must have, each with the English text to compare
 * with, then walks through them. An empty list means that nothing is wrong.
 */
function faultsOf(english: Catalogue, translated: Catalogue, language: string, categories: string[]): string[] {
  const missing = new Map(missingTexts(english, translated));
  // What missingTexts reports is merely untranslated and no fault here, so it leaves the model. A
  // single plural form that is lacking still counts as a fault.
  const model = new Map(textsOf(english).filter(([key]) => !missing.has(key)));
  /** A text without a form for one has a plain one in its place. */
  const hasForm = (key: string) => !key.endsWith('_one') || model.has(key) || !model.has(key.replace(/_one$/, ''));
  const expected = new Map(
    [...model].flatMap(([key, leaf]): [string, Leaf][] => {
      // The form for one comes back with the categories of "_other" below, and so has the English
      // "_other" text as its model: "lessons_one" is compared with "{{count}} lessons", not with
      // "One lesson".
      if (key.endsWith('_one')) return [];
      if (!key.endsWith('_other')) return [[key, leaf]];
      // For Polish, "lessons_other" becomes "lessons_one", "lessons_few", "lessons_many" and
      // "lessons_other".
      const forms = categories.map((category) => key.replace(/other$/, category));
      return forms.filter(hasForm).map((form) => [form, leaf]);
    }),
  );
  const found = new Map(textsOf(translated));
  // Also finds plural forms that the language doesn't use.
  const faults = [...found.keys()].filter((key) => !expected.has(key)).map((key) => `${key}: unknown`);
  for (const [key, text] of expected) {
    const leaf = found.get(key);
    if (leaf === undefined) faults.push(`${key}: missing`);
    else if (text && !leaf) faults.push(`${key}: empty`);
    else if (Array.isArray(text) || Array.isArray(leaf)) {
      // Alternatives are only counted, not compared. The types are needed too, because a plain
      // text also has a length, which might equal that of the list.
      if (text.length !== leaf.length || typeof text !== typeof leaf) faults.push(`${key}: other alternatives`);
    } else {
      // The form for one may give the number in words.
      const isInWords = key.endsWith('_one') && !ONE_SERVES_MORE.includes(language);
      // The number goes from both sides together with a blank beside it, or else that blank would
      // count as white space at the edge: "{{count}} lessons" becomes "lessons", which asks
      // nothing of "Jedna lekcja".
      const parts = isInWords
        ? (form: string) => fixedParts(form.replace(/ \{\{count\}\}$|\{\{count\}\} ?/g, ''))
        : fixedParts;
      // As strings, the lists compare by content. Placeholders and tags are sorted, so a
      // translation may put them in another order, but not drop or double one.
      if (String(parts(leaf)) !== String(parts(text))) faults.push(`${key}: ${parts(leaf)} instead of ${parts(text)}`);
    }
  }
  return faults;
}

test('the check finds what a translation can get wrong', () => {
  const english = {
    title: 'Kestova',
    later: 'Shows in English',
    blank: 'Blank',
    group: { lessons_one: 'One lesson', lessons_other: '{{count}} lessons', rate: 'Rate %@' },
    link: 'Please <a>log in</a>, {{name}}',
    closed: 'Closed on ',
    sum: 'In all $t(group.lessons, {"count": {{sum}} })',
    titles: ['Uh oh!', 'Hmmm...'],
  };
  const polish = {
    title: 'Kestova',
    extra: 'Extra',
    blank: '',
    group: { lessons_one: 'Jedna lekcja', lessons_few: 'lekcje', lessons_many: '{{count}} lekcji', rate: 'Oceń' },
    link: '<a>Zaloguj się, {{ name }}',
    closed: 'Zamknięto',
    sum: 'Razem $t(group.lekcje, {"count": {{sum}} })',
    titles: ['Ojej!'],
  };
  expect(missingTexts(english, polish)).toEqual([['later', 'Shows in English']]);
  // Unknown keys come first, the others follow in the order of the model. "{{ name }}" counts as
  // "{{name}}", so the link is only at fault for its lost closing tag.
  expect(faultsOf(english, polish, 'pl', pluralCategories('pl'))).toEqual([
    'extra: unknown',
    'blank: empty',
    'group.lessons_few:  instead of {{count}}',
    'group.lessons_other: missing',
    'group.rate:  instead of %@',
    'link: <a>,{{name}} instead of </a>,<a>,{{name}}',
    'closed:  instead of " "',
    'sum: $t(group.lekcje,{{sum}} instead of $t(group.lessons,{{sum}}',
    'titles: other alternatives',
  ]);
  // Only "one" is asked for, so the lack of "day_other" doesn't matter. The word alone is a fault
  // in Russian, where the same form has to serve 21.
  const [days, russian] = [{ day_one: '1 day', day_other: '{{count}} days' }, { day_one: 'один день' }];
  expect(faultsOf(days, russian, 'ru', ['one'])).toEqual(['day_one:  instead of {{count}}']);
});

test('translators also hear of an English file that is new', () => {
  // A language that has a file of one group is asked for the rest of that group, and for nothing
  // of the other.
  const needed = (language: string, ...own: string[]) =>
    filesFor(
      language,
      own,
      ['learner.json', 'new.json', 'slides.json', 'translation.json'],
      ['slides.json', 'translation.json'],
    );
  expect(needed('fi', 'learner.json')).toEqual(['learner.json', 'new.json']);
  expect(needed('pt-BR', 'translation.json')).toEqual(['slides.json', 'translation.json']);
});

const read = (file: string): Catalogue => JSON.parse(readFileSync(`www/locales/${file}`, 'utf8'));
/**
 * Listed while the module loads, since test.each needs the names before any test runs. English is
 * among them and is compared with itself.
 */
const files = readdirSync('www/locales', { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('.json'),
);

/** French brings the blank between "à" and the number after it. */
const WANTED: Record<string, string[]> = {
  'fr/translation.json': ['templatePicker.import-slides.slide-from-to: " " instead of '],
};

/** The authoring tool's texts in "pt" are an earlier edition than those in "pt-BR": some that have gone are still there. */
const GONE: { [file: string]: Catalogue } = {
  'pt/translation.json': {
    'certificate-template': read('en/certificates.json').template ?? {},
    'courses.generate-ai-course-prompt.title': 'Create with AI',
    'media-library.browse-unsplash': 'Browse Unsplash',
    'navigation-menu.admin.options.settings': 'Settings',
    'navigation-menu.admin.options.catalog-and-slide-search': 'Catalogue and slide search (test)',
    'navigation-menu.admin.options.user-sync-stat': 'User synchronisation statistics',
    'peer-authoring.edit-lesson-content': 'Edit lesson content',
  },
};

function englishFor(file: string, namespace: string): Catalogue {
  const english = read(`en/${namespace}`);
  const gone = GONE[file];
  if (!gone) return english;
  // The order of the two replacements matters: "paths.create-path" first becomes
  // "paths.create-playlist", then "playlists.create-playlist". The other way round, the first
  // pattern would no longer match.
  const earlier = textsOf(english).map(([key, text]) => [
    key.replace('paths.create-path', 'paths.create-playlist').replace(/^paths/, 'playlists'),
    text,
  ]);
  return { ...Object.fromEntries(earlier), ...gone };
}

test.each(files)('%s has the texts of English', (file) => {
  const [language = '', namespace = ''] = file.split('/');
  const categories = britishCatalogues().includes(namespace) ? TWO_FORMS : pluralCategories(language);
  // The list must match exactly: a wanted deviation that has disappeared from the file fails too,
  // until its entry is removed.
  expect(faultsOf(englishFor(file, namespace), read(file), language, categories)).toEqual(WANTED[file] ?? []);
});

const withBritishModel = files.filter((file) => britishCatalogues().includes(file.replace(/.*\//, '')));

test.each(withBritishModel)('%s lists its texts in the order of British English', (file) => {
  const keysOf = (catalogue: Catalogue) => textsOf(catalogue).map(([key]) => key);
  const [british, found] = [keysOf(read(file.replace(/.*\//, 'en-GB/'))), keysOf(read(file))];
  const [isBritish, isFound] = [new Set(british), new Set(found)];
  // Keys that only one side has are left out of both lists, so a gap doesn't count as a wrong
  // order.
  expect(found.filter((key) => isBritish.has(key))).toEqual(british.filter((key) => isFound.has(key)));
});

/** Tags that are opened and not closed, or the other way round. An empty tag, and a line break, stand alone. */
function openTags(text: string): string[] {
  // Works as a stack. An end tag that doesn't fit the top one is added instead of taking anything
  // away, so a single slip can bring further entries after it.
  const open: string[] = [];
  for (const [, end, name = ''] of text.matchAll(/<(\/?)(\w+)[^>]*?(?<!\/)>/g)) {
    if (name === 'br') continue;
    if (!end) open.push(name);
    else if (open.at(-1) === name) open.pop();
    else open.push(`/${name}`);
  }
  return open;
}

/** Signs without the non-breaking space that their language puts beside them. */
const BARE_SIGNS: { [language: string]: RegExp } = {
  de: /(?<!\u00a0)…/,
  fr: /(?<![\u00a0?!])[:?!](?=\s|$)|«(?!\u00a0)|(?<!\u00a0)»/,
};

test.each(files)('%s is sound in itself', (file) => {
  // Undefined for languages without an entry, whose signs then aren't checked.
  const bareSigns = BARE_SIGNS[file.replace(/\/.*/, '')];
  const texts = new Map(textsOf(read(file)));
  // A reference to a plural names it without its ending: "group.lessons" is there if
  // "group.lessons_other" is.
  const isText = (key: string) => texts.has(key) || texts.has(`${key}_other`);
  // Tags and references are cut out before the signs are checked, because the colon in {"count":
  // 2} is no punctuation.
  const faults = [...texts].flatMap(([key, leaf]) =>
    [leaf]
      .flat()
      .flatMap((text) => [
        ...openTags(text).map((tag) => `${key}: <${tag}>`),
        ...(bareSigns?.test(text.replace(/<.*?>|\$t\([^)]*\)/g, '')) ? [`${key}: ${text}`] : []),
        ...[...text.matchAll(/\$t\(([^,)]*)/g)]
          .filter(([, other = '']) => !isText(other))
          .map(([part]) => `${key}: ${part}`),
      ]),
  );
  expect(faults).toEqual([]);
  // The end of "b" meets "i" on top and is added as "/b", while both openings stay. The last two
  // tags close themselves and aren't matched.
  expect(openTags('a <b>bold <i>word</b><br /><list/>')).toEqual(['b', 'i', '/b']);
});

test.each(britishCatalogues())('the American %s follows the British one (node tools/americanEnglish.mjs)', (file) => {
  // This comparison ignores the order of keys; the test of the British order covers that for these
  // files too.
  expect(read(`en/${file}`)).toEqual(americanCatalogue(read(`en-GB/${file}`)));
});

test('the authoring tool finds every kind of text, and English where its language lacks one', async () => {
  const polish = { courses: { 'delete-lesson_one': 'Usuń lekcję', 'delete-lesson_other': 'Usuń lekcje' } };
  vi.stubGlobal('fetch', async (address: string) => {
    // Leaves folder and file, such as "pl/translation.json", whatever stands before "locales/" or
    // after a question mark.
    const file = address.replace(/^.*locales\/|\?.*$/g, '');
    if (file.startsWith('pl/')) return Response.json(file === 'pl/translation.json' ? polish : {});
    return new Response(readFileSync(`www/locales/${file}`));
  });
  // An instance of its own keeps the Polish texts out of the i18next that other tests share.
  const texts = i18next.createInstance();
  await texts.use(catalogueLoader).init({ ...textSettings, lng: 'pl', ns: ['translation', 'formio', 'certificates'] });
  const t = (key: string, values = {}) => texts.t(key, { ns: 'translation', ...values });

  // Polish has "many" for 5, which this catalogue lacks. The loader has filled it from
  // "delete-lesson_other".
  expect(t('courses.delete-lesson', { count: 5 })).toBe('Usuń lekcje');
  // Not in the Polish catalogue, so English answers by its own plural rules: 3 would be "few" in
  // Polish, but takes "other" here.
  expect([1, 3].map((count) => t('common.lesson', { count }))).toEqual(['Lesson', 'Lessons']);
  const pool = { totalQuestions: 1, totalSessions: 2, questionsPerSession: 1 };
  // None of the values is called "count", yet each number must get its own singular or plural
  // within the one sentence.
  expect(t('courses.rapid-refresh.quiz-frequency-desc', pool)).toMatch(/>1 question<.*>2 sessions<.*>1 question</);
  expect(t('courseware.course-settings.language.confirm-desc', { lang: 'Polish' })).toContain('Polish');
  // The key is a whole sentence. By default, i18next would take its dots and its colon for
  // separators of groups and namespaces.
  const whole = "The values that can be selected per question. Example: 'Satisfied', 'Very Satisfied', etc.";
  expect(texts.exists(whole, { ns: 'formio' })).toBe(true);
  expect(t('template.defaults.title', { ns: 'certificates' })).toContain('<strong>Completion</strong>');
});

test('blanks at the end of a text belong to it', () => {
  // The list is exact, so a blank that English gains or loses by accident shows here; fixedParts
  // then holds translations to the same blanks.
  const ended = textsOf(read('en/learners-experience.json')).filter(([, leaf]) => String(leaf).endsWith(' '));
  expect(ended.map(([key]) => key)).toEqual(['course.lesson.closed', 'claim.not-ready']);
});
