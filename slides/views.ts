/** The player's behaviour for each slide type, loaded when a lesson has such a slide. */

import { PlainSlideView } from '@pellum/slide/PlainSlideView';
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
  categorise: () => import('./categorise/view'),
  chat: () => import('./chat/view'),
  'circle-the-answer': () => import('./circle-the-answer/view'),
  'construct-sentence': () => import('./construct-sentence/view'),
  construct: () => import('./construct/view'),
  exit: () => import('./exit/view'),
  'free-text-contribution': () => import('./free-text-contribution/view'),
  'free-text-survey': () => import('./free-text-survey/view'),
  'image-multiple-choice': () => import('./image-multiple-choice/view'),
  list: () => import('./list/view'),
  matrix: () => import('./matrix/view'),
  'missing-word': () => import('./missing-word/view'),
  'multiple-choice-game': () => import('./multiple-choice-game/view'),
  'multiple-choice-survey': () => import('./multiple-choice-survey/view'),
  'peer-authoring': () => import('./peer-authoring/view'),
  'quadrant-survey': () => import('./quadrant-survey/view'),
  'slider-survey': () => import('./slider-survey/view'),
  strikeout: () => import('./strikeout/view'),
  title: () => import('./title/view'),
  'video-contribution': () => import('./video-contribution/view'),
};

/** Adds the views of these slide types to those that are there. */
export async function loadSlideViews(types: string[], loaded: Map<string, SlideViewClass>): Promise<void> {
  const load = async (type: string) => {
    const [view] = Object.values((await views[type as SlideTypeId]?.()) ?? {});
    // Lessons may have slides of a type that is newer than this player; they must not stop the learner.
    loaded.set(type, view ?? PlainSlideView);
  };
  await Promise.all([...new Set(types)].filter((type) => !loaded.has(type)).map(load));
}
