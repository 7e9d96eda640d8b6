/** How slides are counted for learners, who see the questions of a question pool and not the pool. */

import type { Slide } from './lesson';
import { isRecord, listOf } from './utilities';

type PoolData = { content?: Slide[]; nbQuestionsToAsk?: number; showAllSlidesInOrder?: boolean };

/** What a question pool has to ask. */
export const questionsOf = ({ id, data }: Slide): Slide[] =>
  listOf((data as PoolData | undefined)?.content)
    .filter((question) => isRecord(question.data))
    .map((question, i) => ({ ...question, id: question.id || `${id}-${i}` }));

/** How many slides a learner gets to see for one slide of a lesson. A pool that has questions asks one at least. */
export function expandedSlideCount(slide: Slide): number {
  if (slide.type !== 'question-pool') return 1;
  const { nbQuestionsToAsk, showAllSlidesInOrder } = (slide.data ?? {}) as PoolData;
  const { length } = questionsOf(slide);
  return showAllSlidesInOrder ? length : Math.min(Math.max(Number(nbQuestionsToAsk) || 1, 1), length);
}

/** Gives every slide its learner-visible number "n", or the range "a-b" of a question pool. */
export function addDisplayIndices(slides: Slide[]): Slide[] {
  let count = 0;
  return structuredClone(slides).map((slide) => {
    const first = count + 1;
    count += Math.max(1, expandedSlideCount(slide));
    return { ...slide, displayIndex: count > first ? `${first}-${count}` : `${first}` };
  });
}

/** The number of learner-visible positions before a slide. */
export const slideIndexToExpandedIndex = (slides: Slide[], index: number): number =>
  slides.slice(0, index).reduce((count, slide) => count + expandedSlideCount(slide), 0);

/** The slide that holds a learner-visible position: the last one that starts at or before it. */
export const expandedIndexToSlideIndex = (slides: Slide[], position: number): number =>
  Math.max(
    0,
    slides.findLastIndex((_, index) => slideIndexToExpandedIndex(slides, index) <= position),
  );
