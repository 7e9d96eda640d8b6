import { interactionQueue } from '@/core/tracking/interactionQueue';
import type { SlideProgressItem } from './state';

type StarsRewarded = { lessonId?: string; slideId?: string; earned?: number };
type SlideProgress = { totalCount: number; items: SlideProgressItem[] };

/** Stars that the back end has not heard of yet stay earned: playing again brings no second ones. */
export function withUnsentStars({ totalCount, items }: SlideProgress, lessonIds: string[]): SlideProgress {
  const slides = new Map(items.map((item) => [`${item.lessonId} ${item.slideId}`, item]));
  const answers = interactionQueue.getUnsent((record) => lessonIds.includes(String(record.lesson_id)));
  for (const { starsRewarded } of answers) {
    const { lessonId = '', slideId = '', earned = 0 } = (starsRewarded ?? {}) as StarsRewarded;
    const key = `${lessonId} ${slideId}`;
    const known = slides.get(key) ?? { lessonId, slideId, earnedStars: 0 };
    if (earned > known.earnedStars) slides.set(key, { ...known, earnedStars: earned });
  }
  return { totalCount: totalCount + slides.size - items.length, items: [...slides.values()] };
}
