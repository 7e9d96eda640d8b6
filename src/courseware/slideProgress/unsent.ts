import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { SlideProgressItem } from './state';

type StarsRewarded = { lessonId?: string; slideId?: string; earned?: number };
type SlideState = { lessonId: string; slideId: string; state: unknown };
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

  for (const { lesson_id, starsRewarded, newStates = [] } of interactionQueue.getUnsent(() => true)) {
    const { lessonId = '', slideId = '', earned = 0 } = (starsRewarded ?? {}) as StarsRewarded;
    const known = itemOf(lessonId, slideId);
    if (lessonIds.includes(String(lesson_id)) && earned > known.earnedStars) keep({ ...known, earnedStars: earned });
    for (const { lessonId, slideId, state } of newStates as SlideState[]) {
      if (lessonIds.includes(lessonId)) keep({ ...itemOf(lessonId, slideId), contentEngineState: state });
    }
  }
  return { totalCount: totalCount + slides.size - items.length, items: [...slides.values()] };
}
