/** How slides are counted for learners, who see the questions of a question pool and not the pool. */

import type { Slide } from './lesson';

const poolOf = ({ type, data }: Slide) => {
  if (type !== 'question-pool') return undefined;
  const { content, nbQuestionsToAsk, showAllSlidesInOrder } = data as {
    content?: Slide[];
    nbQuestionsToAsk?: number;
    showAllSlidesInOrder?: boolean;
  };
  return { size: content?.length ?? 0, asked: nbQuestionsToAsk ?? 0, showsAll: Boolean(showAllSlidesInOrder) };
};

/** Gives every slide its learner-visible number "n", or the range "a-b" of a question pool. */
export function addDisplayIndices(slides: Slide[]): Slide[] {
  let count = 0;
  return structuredClone(slides).map((slide) => {
    const pool = poolOf(slide);
    const first = count + 1;
    if (!pool || !(pool.showsAll || pool.asked > 1)) {
      count += 1;
      return { ...slide, displayIndex: `${first}` };
    }
    count += Math.max(1, pool.showsAll ? pool.size : Math.min(pool.asked, pool.size));
    return { ...slide, displayIndex: `${first}-${count}` };
  });
}

/** The number of learner-visible positions before a slide. */
export const slideIndexToExpandedIndex = (slides: Slide[], index: number): number =>
  slides.slice(0, index).reduce((count, slide) => {
    const pool = poolOf(slide);
    if (!pool) return count + 1;
    return count + (pool.showsAll ? pool.size : Math.max(0, pool.asked));
  }, 0);

/** The slide that holds a learner-visible position: the last one that starts at or before it. */
export const expandedIndexToSlideIndex = (slides: Slide[], position: number): number =>
  Math.max(
    0,
    slides.findLastIndex((_, index) => slideIndexToExpandedIndex(slides, index) <= position),
  );
