/**
 * What slide types say of themselves stands in their records. The authoring tool reads it from its catalogues: a change
 * goes into the British ones too, and `node tools/americanEnglish.mjs` carries it on.
 */

import { expect, test } from 'vitest';
import slideTypes from '../www/locales/en/slides.json';
import { pellum } from '../www/locales/en/translation.json';
import type { SlideTemplate, TemplateField, TemplateModel } from './model';
import { slideRecords } from './records';

type Example = { subtype: string; templateDescription?: string };
const records: readonly SlideTemplate<string, TemplateModel, Example>[] = slideRecords;

/** The tool's picker doesn't offer these. */
const unlisted = ['free-text-contribution', 'question-pool', 'video-contribution'];

test('slide types are named and described as their records do', () => {
  const texts = records
    .filter(({ title }) => !unlisted.includes(title))
    .map(({ title, display, description, examples = [] }) => {
      const described = examples.filter(({ templateDescription }) => templateDescription);
      const ofExamples = described.map((example) => [example.subtype, { description: example.templateDescription }]);
      const own = title === 'exit' ? {} : { description };
      return [title, { title: display, ...(described.length ? Object.fromEntries(ofExamples) : own) }];
    });
  expect(slideTypes['slide-types']).toEqual(Object.fromEntries(texts));
});

/** The tool has an editor of its own for the rest. */
const edited = records.filter(({ title }) => title !== 'question-pool');

type Entry = [name: string, entry: TemplateField];

/** The fields and groups that authors see, at every depth. */
const entriesOf = (model: TemplateModel): Entry[] =>
  Object.entries(model)
    .filter((entry): entry is Entry => typeof entry[1] === 'object' && !(entry[1] as TemplateField).hidden)
    .flatMap(([name, entry]) => [[name, entry], ...entriesOf(innerModel(entry))]);

function innerModel(entry: TemplateField | TemplateModel): TemplateModel {
  if (entry.types || typeof entry.type === 'string') return {};
  return entry.type ? innerModel(entry.type[0] as TemplateModel) : (entry as TemplateModel);
}

/** "Min. Value" → min_value */
const keyed = (texts: string[]) =>
  Object.fromEntries(
    texts.map((text) => [
      text
        .toLowerCase()
        .replaceAll(' ', '_')
        .replace(/[^a-z\d_]/g, ''),
      text,
    ]),
  );

test('fields and their choices are labelled as in the records', () => {
  const fields = edited.flatMap(({ model }) => entriesOf(model)).filter(([, { type }]) => type !== 'image-region');
  const ownLabel = ({ type, display }: TemplateField) => (typeof type === 'object' ? undefined : display);
  const labels = fields.flatMap(([, field]) => ownLabel(field) ?? []);
  const names = fields.filter(([, field]) => !ownLabel(field)).map(([name]) => name);
  expect(pellum.label).toEqual(keyed([...labels, ...names]));

  const choices = fields.filter(([name]) => name !== 'distribution').flatMap(([, field]) => field.enum ?? []);
  expect(pellum.option).toEqual(keyed(choices));
});

/** "isDisabled" → is_disabled, "full-width" → full_width */
const fieldKey = (name: string) =>
  name
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .toLowerCase()
    .replaceAll('-', '_');

test('authors read the hints of the records', () => {
  const expected: Record<string, object> = {};
  for (const { title, model, help } of edited) {
    // The tool has no place for a hint on the questions of a category.
    const hinted = entriesOf(model).filter(([name, field]) => field.help && name !== 'questions');
    const hints = hinted.map(([name, field]) => [fieldKey(name), { help: field.help }]);
    if (help || hints.length) expected[fieldKey(title)] = { ...(help && { help }), ...Object.fromEntries(hints) };
  }
  // A number stands in the title of both.
  Object.assign(expected.dial_distribution ?? {}, { title: pellum.number_picker.title });

  const { label, option, ...hints } = pellum;
  expect(hints).toEqual(expected);
});
