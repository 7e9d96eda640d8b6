/** The player's behaviour for each slide type, loaded when a lesson has such a slide. */

import { PlainSlideView } from '@pellum/slide/PlainSlideView';
import type { SlideView, SlideViewOptions } from '@pellum/slide/SlideView';
import { slideViews } from './all/views';
import type { SlideTypeId } from './records';

/** Each class takes the data of its own slide type; the type's name brings the two together. */
export type SlideViewClass = new (
  element: HTMLElement,
  options: SlideViewOptions<never>,
  // biome-ignore lint/suspicious/noExplicitAny: what a view works out for its own template concerns nobody else
) => SlideView<SlideTypeId, any>;

/** A view's module exports the view and nothing else. */
type ViewModule = Record<string, SlideViewClass>;

const views: Record<SlideTypeId, () => Promise<ViewModule>> = slideViews;

/** Adds the views of these slide types to those that are there. */
export async function loadSlideViews(types: string[], loaded: Map<string, SlideViewClass>): Promise<void> {
  const load = async (type: string) => {
    const [view] = Object.values((await views[type as SlideTypeId]?.()) ?? {});
    // Lessons may have slides of a type that is newer than this player; they must not stop the learner.
    loaded.set(type, view ?? PlainSlideView);
  };
  await Promise.all([...new Set(types)].filter((type) => !loaded.has(type)).map(load));
}
