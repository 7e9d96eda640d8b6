/** The slide types as the learner app lists them: by name, with complete examples, next to their categories. */

import { withDefaults } from './defaults';
import { flattenTemplateModel, type TemplateModelElement } from './flattenTemplateModel';
import type { Slide } from './lesson';
import type { SlideTemplate, TemplateField } from './model';
import { slideRecords } from './records';

/**
 * A group of slide types. `rank` and `templateIndices` are worked out as the module loads; the
 * rest comes from `categories` below.
 */
export interface TemplateCategory {
  name: string;
  display?: string;
  description: string;
  /** The key of the category's artwork. */
  background?: string;
  /**
   * The position in `categories`, counted from 0; templates refer to it by their `categoryIndex`.
   */
  rank: number;
  /** Positions in `slideTemplates`. */
  templateIndices: number[];
}

/**
 * A record made ready for listing: its `title` becomes `type`, its model is flattened into nodes
 * and its examples are filled up with defaults. `full` is left out of the type and of the objects
 * alike.
 */
export interface CatalogueTemplate extends Omit<SlideTemplate, 'title' | 'model' | 'examples' | 'full'> {
  type: string;
  description: string;
  prompt?: TemplateField;
  examples: Record<string, unknown>[];
  model: TemplateModelElement | undefined;
  /** Null: the type is in no listed category. */
  categoryIndex: number | null;
}

/**
 * The order here sets the ranks, so moving an entry changes the `categoryIndex` of templates too.
 * `name` must equal the `category` of the records exactly, or their types end up in no category.
 * `display` is given where the shown name differs, as `Games` for `Game`.
 */
const categories: Omit<TemplateCategory, 'rank' | 'templateIndices'>[] = [
  { name: 'Content', background: 'content', description: 'Transfer knowledge and introduce new content.\n' },
  {
    name: 'Concepts',
    background: 'concepts',
    description: 'Reinforce single concepts by recreating and filtering statements.\n',
  },
  {
    name: 'Multiple Choice',
    background: 'multiple-choice',
    description: 'Reinforce key concepts by picking the correct answer from a set of options.\n',
  },
  { name: 'Numbers', background: 'numbers', description: 'Ask questions that are answered with numbers.\n' },
  {
    name: 'Relationships',
    background: 'relationships',
    description: 'Reinforce the connections between related concepts.\n',
  },
  {
    name: 'Game',
    display: 'Games',
    background: 'games',
    description: 'Ask rapid-fire questions about any subject.\n',
  },
  { name: 'Survey', background: 'survey', description: 'Gather ratings and suggestions from your learners.\n' },
  { name: 'Advanced', description: 'Present content with advanced features.\n' },
];

/**
 * Turns one record into its catalogue entry. The carousel, in `Multiple Choice`, gets the
 * `categoryIndex` 2; for a category that isn't listed `findIndex` gives -1, which becomes null.
 */
function catalogueTemplate({ title: type, model, examples, full: _, ...record }: SlideTemplate): CatalogueTemplate {
  const prompt = model.prompt as TemplateField | undefined;
  const categoryIndex = categories.findIndex(({ name }) => name === record.category);
  // The spread comes first, so that the worked-out fields replace the record's own. A missing
  // description falls back on the prompt's default and then on the display name. A record without
  // examples gets one that holds just a subtype, and `withDefaults` completes it from the model.
  return {
    ...record,
    type,
    description: record.description ?? String(prompt?.default ?? record.display),
    ...(prompt && { prompt }),
    examples: (examples ?? [{ subtype: 'default' }]).map((example) => withDefaults(model, { ...example }, true)),
    model: flattenTemplateModel(model),
    categoryIndex: categoryIndex < 0 ? null : categoryIndex,
  };
}

/** Types of one name follow their ids. */
const sortKey = ({ display, title }: SlideTemplate) => `${display.toLowerCase()}\n${title}`;

/**
 * Sorting comes before mapping, since the sort key needs the record's `title`, which the entries
 * no longer have. The spread makes a copy, as `sort` would otherwise reorder the shared records.
 * Comparing with `<` gives the same order in every locale, which matters because `templateIndices`
 * are positions in this list.
 */
export const slideTemplates: CatalogueTemplate[] = [...(slideRecords as readonly SlideTemplate[])]
  .sort((one, other) => (sortKey(one) < sortKey(other) ? -1 : 1))
  .map(catalogueTemplate);

/**
 * Must stay below `slideTemplates`, as both are worked out while the module loads. `flatMap` keeps
 * the index of a template whose category matches and drops the others, so the indices of a
 * category run in the order of the names.
 */
export const templateCategories: TemplateCategory[] = categories.map((category, rank) => ({
  ...category,
  rank,
  templateIndices: slideTemplates.flatMap(({ categoryIndex }, i) => (categoryIndex === rank ? [i] : [])),
}));

/**
 * Gives -1 for a type that isn't in the list.
 */
export const findTemplateIndexForSlide = (templates: CatalogueTemplate[], slide: Pick<Slide, 'type'>) =>
  templates.findIndex(({ type }) => type === slide.type);

export const findTemplateForSlide = (templates: CatalogueTemplate[], slide: Pick<Slide, 'type'>) =>
  templates.find(({ type }) => type === slide.type);

/**
 * Builds the whole map anew at each call, so a loop should ask for it once beforehand, as
 * `filterSlidesByCategories` does.
 */
export const getTemplateCategoryByType = (): Record<string, string> =>
  Object.fromEntries(slideTemplates.map(({ type, category }) => [type, category]));

/**
 * Splits slides by whether they may stay. The removed indexes are positions in the list as it was
 * passed in, not in what remains; an absent list counts as empty.
 */
export function filterSlidesByCategories(slides: Slide[] | undefined, allowed: string[], dropPermanent = true) {
  const categoryByType = getTemplateCategoryByType();
  const kept: Slide[] = [];
  const removedIndexes: number[] = [];
  for (const [index, slide] of (slides ?? []).entries()) {
    const category = categoryByType[slide.type];
    // An unknown type has no category and goes whatever is allowed. A permanent slide goes even
    // from an allowed category, unless `dropPermanent` is false.
    const stays = category !== undefined && allowed.includes(category) && !(slide.permanent && dropPermanent);
    if (stays) kept.push(slide);
    else removedIndexes.push(index);
  }
  return { slides: kept, removedIndexes };
}

/** Whether a slide can't be shown without a live connection. */
export function isOnlineContentSlide({ type, data }: Slide): boolean {
  // An absent `stream` counts as streaming; only an explicit false lets these slides do without a
  // connection.
  if (type === 'video' || type === 'video-collection') return data.stream !== false;
  if (type === 'default') return data.titleType === 'iframe';
  // Other types go by their record: AICC sets `features.online` and gives true, while unknown
  // types and those without the flag give false.
  return Boolean(findTemplateForSlide(slideTemplates, { type })?.features?.online);
}
