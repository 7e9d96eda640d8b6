/*
 * Lays unsent interactions over the slide progress of a reply. The reply is indexed by slide, then
 * stars and engine states from the queue are merged into that index, and the list and total are
 * rebuilt from it.
 */
import { interactionQueue } from '@/core/tracking/interactionQueue';
import { starRewardRules } from './starRewardRules';
import type { SlideProgressItem } from './state';

type SlideProgress = { totalCount: number; items: SlideProgressItem[] };

/**
 * What the back end has not heard of yet: stars stay earned, so that playing again brings no second ones, and what a
 * slide's engine remembers is there again.
 */
export function withUnsentProgress({ totalCount, items }: SlideProgress, lessonIds: string[]): SlideProgress {
  const slides = new Map(items.map((item) => [`${item.lessonId} ${item.slideId}`, item]));
  const itemOf = (lessonId: string, slideId: string) =>
    slides.get(`${lessonId} ${slideId}`) ?? { lessonId, slideId, earnedStars: 0 };
  const keep = (item: SlideProgressItem) => slides.set(`${item.lessonId} ${item.slideId}`, item);

  for (const record of interactionQueue.getUnsent('slide')) {
    if (!record.is_lesson || 'survey' in record || !starRewardRules.shouldBeRewarded(record)) continue;
    const { lesson_id: lessonId, id: slideId, starsRewarded } = record;
    const known = itemOf(lessonId, slideId);
    // The higher number is taken, not the sum, so repeated answers add nothing: 3 known and 1
    // unsent stay 3.
    const earnedStars = Math.max(known.earnedStars, starsRewarded?.earned ?? 0);
    if (lessonIds.includes(lessonId)) keep({ ...known, earnedStars });
  }
  const states = interactionQueue.getUnsent('slide-state').flatMap(({ newStates }) => newStates);
  // Later states overwrite earlier ones of the same slide, so the last in the queue remains.
  for (const { lessonId, slideId, state } of states) {
    if (lessonIds.includes(lessonId)) keep({ ...itemOf(lessonId, slideId), contentEngineState: state });
  }
  // Only slides new to the reply raise the total: a total of 1 with one item and one added slide
  // gives 1 + 2 - 1 = 2.
  return { totalCount: totalCount + slides.size - items.length, items: [...slides.values()] };
}
