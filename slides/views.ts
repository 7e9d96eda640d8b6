/** The player's behaviour for each slide type, loaded when a lesson has such a slide. */

import type { SlideView, SlideViewOptions } from '@pellum/slide/SlideView';
import type { SlideTypeId } from './records';

/** Each class takes the data of its own slide type; the type's name brings the two together. */
export type SlideViewClass = new (
  element: HTMLElement,
  options: SlideViewOptions<never>,
  // biome-ignore lint/suspicious/noExplicitAny: what a view works out for its own template concerns nobody else
) => SlideView<SlideTypeId, any>;

/** A view's module exports the view and nothing else. */
type ViewModule = Record<string, SlideViewClass>;

/** One line for each slide type, sorted. */
const views: Record<SlideTypeId, () => Promise<ViewModule>> = {
  carousel: () => import('./carousel/view'),
  chat: () => import('./chat/view'),
  exit: () => import('./exit/view'),
  'image-multiple-choice': () => import('./image-multiple-choice/view'),
  list: () => import('./list/view'),
  matrix: () => import('./matrix/view'),
  'multiple-choice-game': () => import('./multiple-choice-game/view'),
  title: () => import('./title/view'),
};

/** Lessons may have slides of a type that is newer than this player; they must not stop the learner. */
const plain = (): Promise<ViewModule> => import('@pellum/slide/PlainSlideView');

export async function loadSlideViews(types: string[]): Promise<Map<string, SlideViewClass>> {
  const load = async (type: string) => {
    const [view] = Object.values(await (views[type as SlideTypeId] ?? plain)());
    return [type, view as SlideViewClass] as const;
  };
  return new Map(await Promise.all([...new Set(types)].map(load)));
}
