/*
 * Tests the way from a type's record to the catalogue: flattening a model into nodes, filling in
 * defaults, sorting and grouping the templates, and filtering slides by category. A small model
 * made here serves the first tests. The later ones use the real records, so a change to those can
 * break them.
 */
import { expect, test } from 'vitest';
import { filterSlidesByCategories, isOnlineContentSlide, slideTemplates, templateCategories } from './catalogue';
import { withDefaults } from './defaults';
import { flattenTemplateModel } from './flattenTemplateModel';
import type { TemplateModel } from './model';
import { sampleLesson } from './sampleLesson';

/**
 * Holds the shapes that flattening has to tell apart: a choice of types, a list of plain values, a
 * list of groups, and a section within a section.
 */
const model: TemplateModel = {
  title: { types: ['text', 'image'], default: 'A title' },
  words: { type: [{ type: 'html' }], min: 1, max: 3 },
  answers: { type: [{ text: { type: 'html', default: 'An answer' } }], min: 1, max: 3, help: 'One is enough.' },
  game: { timer: { limit: { type: 'number', default: -1 } }, help: 'For the brave.' },
};

test('a model flattens into nodes with paths', () => {
  const text = { type: 'html', default: 'An answer', name: 'text', path: 'model.answers[].text' };
  const title = { name: 'title', path: 'model.title', default: 'A title' };
  const limit = { type: 'number', default: -1, name: 'limit', path: 'model.game.timer.limit' };
  // A field with `types` becomes a `multi` node with one child for each type. The children share
  // its name and path and carry the default, which the node itself loses. A list adds `[]` to the
  // path, and a list of plain values has a single child without a name.
  expect(flattenTemplateModel(model)?.elements).toEqual([
    { ...title, type: 'multi', default: undefined, elements: ['text', 'image'].map((type) => ({ ...title, type })) },
    {
      name: 'words',
      type: 'repeater',
      path: 'model.words',
      min: 1,
      max: 3,
      elements: [{ name: '', type: 'html', path: 'model.words[]' }],
    },
    {
      name: 'answers',
      type: 'repeater',
      path: 'model.answers',
      min: 1,
      max: 3,
      help: 'One is enough.',
      elements: [text],
    },
    {
      name: 'game',
      type: 'section',
      path: 'model.game',
      help: 'For the brave.',
      elements: [{ name: 'timer', type: 'section', path: 'model.game.timer', elements: [limit] }],
    },
  ]);
});

// In the first case `help` stands before the fields of its group, and that is refused; `game`
// above has it last and is accepted. In the second a bare string stands where a group or field
// should be.
test.each([{ group: { help: 'First', field: { type: 'html' } } }, { group: 'text' }])('%o is no model', (invalid) => {
  expect(() => flattenTemplateModel(invalid)).toThrow('model-not-valid');
});

test('defaults fill what is absent at every depth and leave the rest alone', () => {
  const data = { title: '', answers: [{}, { text: 'Mine' }], game: { timer: { isDisabled: true } } };
  const game = { timer: { limit: -1, isDisabled: true } };
  // Without the third argument the absent `limit` is filled in, but lists keep their items as they
  // are and `words` stays absent.
  expect(withDefaults(model, data)).toEqual({ ...data, game });
  // With it the result is complete: `words` gets one entry because its `min` is 1, and the empty
  // first answer gets its default text. The empty title is a value and not a gap, so it stays.
  expect(withDefaults(model, data, true)).toEqual({
    title: '',
    words: [''],
    answers: [{ text: 'An answer' }, { text: 'Mine' }],
    game,
  });
  // A value that doesn't fit the model, here a string for a group, is kept and not replaced by
  // defaults.
  expect(withDefaults(model, { game: 'off' }, true)).toMatchObject({ game: 'off', answers: [{ text: 'An answer' }] });
});

test('the catalogue is sorted by name and knows its categories', () => {
  const names = slideTemplates.map(({ display }) => display.toLowerCase());
  // `sort` works in place, so a copy is sorted; sorting `names` itself would compare the list with
  // itself.
  expect(names).toEqual([...names].sort());
  const exit = slideTemplates.findIndex(({ type }) => type === 'exit');
  // The category of `exit` isn't a listed one, so the type is found in the catalogue but in none
  // of its categories.
  expect(slideTemplates[exit]).toMatchObject({ description: 'Exit Lesson', categoryIndex: null });
  expect(templateCategories.flatMap(({ templateIndices }) => templateIndices)).not.toContain(exit);
  // A type without examples gets one made of defaults, which is why none may come out empty.
  expect(slideTemplates.every(({ description, examples }) => description && examples.length > 0)).toBe(true);
});

test('the sample lesson shows every example, and each type without one', () => {
  const names = sampleLesson.slides.map(({ name }) => name);
  // Examples give slides named by type and index, so `multiple-choice-game-3` is the fourth of its
  // type. A type without examples appears under its plain name.
  expect(names).toEqual(expect.arrayContaining(['title', 'exit', 'list-0', 'multiple-choice-game-3']));
  expect(sampleLesson.slides.find(({ name }) => name === 'exit')?.data.title).toBe("That's it!");
});

test('slides outside the wanted categories, and permanent ones, are removed', () => {
  // Only the first slide passes: the second is of another category, the third is permanent and the
  // fourth has a type that the catalogue doesn't know.
  const slides = [
    { id: '1', type: 'list', data: {} },
    { id: '2', type: 'carousel', data: {} },
    { id: '3', type: 'list', data: {}, permanent: true },
    { id: '4', type: 'unknown', data: {} },
  ];
  expect(filterSlidesByCategories(slides, ['Content'])).toEqual({ slides: [slides[0]], removedIndexes: [1, 2, 3] });
  // With `dropPermanent` off the third slide stays, while the unknown type is still removed.
  expect(filterSlidesByCategories(slides, ['Content'], false).removedIndexes).toEqual([1, 3]);
});

// A video needs a connection unless `stream` is explicitly false, and an iframe as title counts
// for the `default` type but not for a list.
test.each([
  ['video', {}, true],
  ['video', { stream: false }, false],
  ['default', { titleType: 'iframe' }, true],
  ['list', { titleType: 'iframe' }, false],
])('a %s slide with %o needs a connection: %s', (type, data, expected) => {
  expect(isOnlineContentSlide({ id: '1', type, data })).toBe(expected);
});
