// Writes what follows from the records of slide types: the lists in slides/all, and the texts that name and describe the
// types. `npm run fix` runs it, and a test tells when that was forgotten.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { SlideTemplate, TemplateField, TemplateModel } from '../slides/model';
import { americanCatalogue, toAmerican, toBritish } from './americanEnglish.mjs';
import type { Catalogue } from './missingTexts';

type SlideRecord = SlideTemplate<string, TemplateModel, { subtype: string; templateDescription?: string }>;

/**
 * Both paths start from this file's folder, so the result doesn't depend on where the command is
 * run.
 */
const slides = join(import.meta.dirname, '../slides');
const locales = join(import.meta.dirname, '../www/locales');

const WRITTEN = '// Written by `npm run fix`, from the folders of the slide types.';

/** The folders that have such a file, each with the name of the export that ends so. */
async function exportsOf(file: string, ending = ''): Promise<[type: string, name: string, value: unknown][]> {
  // `record.ts` is asked for along with `file` because the folder `all` gets a `questions.ts` of
  // its own, which must not be taken for that of a slide type.
  const types = readdirSync(slides).filter((type) =>
    ['record.ts', file].every((one) => existsSync(join(slides, type, one))),
  );
  // Sorted, so that the written lists don't depend on the order in which the system names folders.
  // `Promise.all` keeps that order, whichever import ends first.
  const found = types.sort().map(async (type) => {
    const all: Record<string, unknown> = await import(join(slides, type, file));
    // With the empty ending every name fits, so the first export is taken. A record file should
    // therefore export nothing else that exists at run time.
    const name = Object.keys(all).find((one) => one.endsWith(ending));
    if (!name) throw new Error(`slides/${type}/${file} exports nothing that ends with "${ending}"`);
    return [type, name, all[name]] as [string, string, unknown];
  });
  return Promise.all(found);
}

/**
 * A name with a hyphen needs quotes as a key: `exit` stays bare, `question-pool` becomes
 * `'question-pool'`.
 */
const key = (type: string) => (/^\w+$/.test(type) ? type : `'${type}'`);

/**
 * Each item ends with a line break, the last one too, so the templates below put the closing
 * bracket right behind the call.
 */
const lines = <Item>(items: Item[], line: (item: Item) => string) => items.map((item) => `${line(item)}\n`).join('');

/** As the formatter has it. */
function constant(name: string, types: string[]): string {
  const line = `export const ${name} = [${types.map((type) => `'${type}'`).join(', ')}];`;
  // The 120 characters include the semicolon. A longer list gets one type per line, each with a
  // comma behind it.
  return line.length <= 120 ? line : `export const ${name} = [\n${lines(types, (type) => `  '${type}',`)}];`;
}

async function lists(records: [type: string, name: string, record: SlideRecord][]): Promise<Record<string, string>> {
  const questions = await exportsOf('questions.ts', 'Questions');
  // Gives the names of folders, not the titles in the records.
  const typesWhere = (fits: (record: SlideRecord) => unknown) =>
    records.filter(([, , record]) => fits(record)).map(([type]) => type);
  const interactive = typesWhere(({ features, model }) => features?.stars && model.game);
  const concepts = typesWhere(({ category }) => category === 'Concepts');
  return {
    'records.ts': `${WRITTEN}
${lines(records, ([type, name]) => `import { ${name} } from '../${type}/record';`)}
export const slideRecords = [
${lines(records, ([, name]) => `  ${name},`)}] as const;
`,
    'views.ts': `${WRITTEN}

export const slideViews = {
${lines(records, ([type]) => `  ${key(type)}: () => import('../${type}/view'),`)}};
`,
    'questions.ts': `${WRITTEN}
${lines(questions, ([type, name]) => `import { ${name} } from '../${type}/questions';`)}
export const slideQuestions = {
${lines(questions, ([type, name]) => `  ${key(type)}: ${name},`)}};
`,
    'titles.ts': `${WRITTEN}

/** Slide types that are played for points. */
${constant('interactiveTypes', interactive)}

/** Those whose own words are the answer. */
${constant('conceptTypes', concepts)}
`,
  };
}

/** The authoring tool's picker doesn't offer these. */
const UNLISTED = ['free-text-contribution', 'question-pool', 'video-contribution'];

function namesForAuthors(records: SlideRecord[]): Catalogue {
  const texts = records
    .filter(({ title }) => !UNLISTED.includes(title))
    .map(({ title, display, description = '', examples = [] }) => {
      // Once one example has a description, those of the examples, each below its subtype, take
      // the place of the slide's own. Of two examples with the same subtype, the later one counts.
      const described = examples.flatMap(({ subtype, templateDescription }) =>
        templateDescription ? [[subtype, { description: templateDescription }]] : [],
      );
      const own: Catalogue = title === 'exit' ? {} : { description };
      return [title, { title: display, ...(described.length ? Object.fromEntries(described) : own) }];
    });
  return Object.fromEntries(texts);
}

/**
 * Only values are changed; keys stay as they were made from the record's words. The way through
 * JSON also drops keys whose value is undefined, on which `renewed` would throw.
 */
const british = (catalogue: Catalogue): Catalogue =>
  JSON.parse(JSON.stringify(catalogue), (_key, value) => (typeof value === 'string' ? toBritish(value) : value));

type Entry = [name: string, entry: TemplateField];

/** The fields and groups that authors see, at every depth. */
const entriesOf = (model: TemplateModel): Entry[] =>
  Object.entries(model)
    .filter((entry): entry is Entry => typeof entry[1] === 'object' && !(entry[1] as TemplateField).hidden)
    .flatMap(([name, entry]) => [[name, entry], ...entriesOf(innerModel(entry))]);

/**
 * Finds what lies one level below. A field with `types` or a named type has nothing there. A list
 * is described by its first element: `{ type: [{ text: { type: 'string' } }] }` gives `{ text: …
 * }`. An entry without a type is a group, and so is itself the model.
 */
function innerModel(entry: TemplateField | TemplateModel): TemplateModel {
  if (entry.types || typeof entry.type === 'string') return {};
  return entry.type ? innerModel(entry.type[0] as TemplateModel) : (entry as TemplateModel);
}

/** "Min. Value" → min_value */
const keyed = (texts: string[]): Catalogue =>
  Object.fromEntries(
    texts.map((text) => [
      text
        .toLowerCase()
        .replaceAll(' ', '_')
        .replace(/[^a-z\d_]/g, ''),
      text,
    ]),
  );

/** "isDisabled" → is_disabled, "full-width" → full_width */
const fieldKey = (name: string) =>
  name
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .toLowerCase()
    .replaceAll('-', '_');

/** What the authoring tool writes beside the fields of a slide: labels, choices and hints. */
function fieldsForAuthors(records: SlideRecord[]): Catalogue {
  // The tool has an editor of its own for the rest.
  const edited = records.filter(({ title }) => title !== 'question-pool');
  // Fields of the same name come from many slides and depths. They may repeat here, since `keyed`
  // keeps one text for each key, the last.
  const fields = edited.flatMap(({ model }) => entriesOf(model)).filter(([, { type }]) => type !== 'image-region');
  // A list counts as having no label even if it has a `display`; its name goes into `names`
  // instead.
  const ownLabel = ({ type, display }: TemplateField) => (typeof type === 'object' ? undefined : display);
  const labels = fields.flatMap(([, field]) => ownLabel(field) ?? []);
  const names = fields.filter(([, field]) => !ownLabel(field)).map(([name]) => name);
  const choices = fields.filter(([name]) => name !== 'distribution').flatMap(([, field]) => field.enum ?? []);

  const hints: Record<string, Catalogue> = {};
  for (const { title, model, help } of edited) {
    // The tool has no place for a hint on the questions of a category.
    const hinted = entriesOf(model).flatMap(([name, field]) =>
      field.help && name !== 'questions' ? [[fieldKey(name), { help: field.help }]] : [],
    );
    // A slide gets an entry only if it or one of its fields has a hint. An absent `help` spreads
    // to nothing, so no empty key is left.
    if (help || hinted.length) hints[fieldKey(title)] = { ...(help && { help }), ...Object.fromEntries(hinted) };
  }
  // A number stands in the title of both.
  Object.assign(hints.dial_distribution ?? {}, { title: hints.number_picker?.title });
  return { label: keyed([...labels, ...names]), option: keyed(choices), ...hints };
}

/** The wanted texts, in the order of those that are there. What `isSame` holds for the same stays as it is. */
function renewed(there: Catalogue, wanted: Catalogue, isSame: (old: string, text: string) => boolean): Catalogue {
  // Names already there come first, in their old order; new ones follow, and those no longer
  // wanted drop out. With b, a, x there and a, b, c wanted, the result is b, a, c.
  const names = new Set([...Object.keys(there), ...Object.keys(wanted)].filter((name) => name in wanted));
  const entry = (name: string) => {
    const [old, text] = [there[name], wanted[name]];
    if (typeof text === 'string') return typeof old === 'string' && isSame(old, text) ? old : text;
    // A group that is new starts from an empty one, so all its texts are taken as wanted.
    return renewed((old ?? {}) as Catalogue, text as Catalogue, isSame);
  };
  return Object.fromEntries([...names].map((name) => [name, entry(name)]));
}

const readCatalogue = (file: string) => JSON.parse(readFileSync(join(locales, file), 'utf8'));

/** Records are written in American English. */
const isAmericanOf = (british: string, text: string) => toAmerican(british) === toAmerican(text);

function texts(records: SlideRecord[]): Record<string, object> {
  const learner = readCatalogue('en/learners-experience.json');
  const names = Object.fromEntries(records.map(({ title, display }) => [title, display]));
  // Capitals may differ: a title there that differs from the record only in them is kept.
  const isSameName = (old: string, name: string) => old.toLowerCase() === name.toLowerCase();
  // Only this part is replaced; the rest of the catalogue is written back as it was read.
  learner['slide-types'].types = renewed(learner['slide-types'].types, names, isSameName);

  const types = readCatalogue('en-GB/slides.json');
  // An existing British text stays as long as it comes to the same American one as the record's.
  // Only a real change of wording replaces it.
  types['slide-types'] = renewed(types['slide-types'], british(namesForAuthors(records)), isAmericanOf);
  const tool = readCatalogue('en-GB/translation.json');
  tool.pellum = renewed(tool.pellum, british(fieldsForAuthors(records)), isAmericanOf);

  // The American catalogues are made from the British ones just renewed, so whatever is edited in
  // them by hand is overwritten. Texts are changed in the British files.
  return {
    'en/learners-experience.json': learner,
    'en-GB/slides.json': types,
    'en/slides.json': americanCatalogue(types),
    'en-GB/translation.json': tool,
    'en/translation.json': americanCatalogue(tool),
  };
}

/** Each file that follows from the records, with what belongs in it. */
export async function derivedFiles(): Promise<[file: string, content: string][]> {
  const records = (await exportsOf('record.ts')) as [string, string, SlideRecord][];
  const json = Object.entries(texts(records.map(([, , record]) => record)));
  // The contents are compared character by character, by the test and below, so indentation and
  // the last line break matter.
  return [
    ...Object.entries(await lists(records)).map(([file, content]): [string, string] => [
      join(slides, 'all', file),
      content,
    ]),
    ...json.map(([file, content]): [string, string] => [join(locales, file), `${JSON.stringify(content, null, 2)}\n`]),
  ];
}

// Only when started as a program does this write. The test imports the same module and must find
// the files as they are.
if (process.argv[1] === fileURLToPath(import.meta.url)) {
  for (const [file, content] of await derivedFiles()) {
    // A file that is right already isn't touched: `stateOf` in run.mjs looks at modification
    // times, so writing it again would make builds run without need.
    if (existsSync(file) && readFileSync(file, 'utf8') === content) continue;
    writeFileSync(file, content);
    console.log(`Written: ${relative('.', file)}`);
  }
}
