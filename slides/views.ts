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
  aicc: () => import('./aicc/view'),
  carousel: () => import('./carousel/view'),
  categorise: () => import('./categorise/view'),
  chat: () => import('./chat/view'),
  'circle-the-answer': () => import('./circle-the-answer/view'),
  comparison: () => import('./comparison/view'),
  connect: () => import('./connect/view'),
  construct: () => import('./construct/view'),
  'construct-sentence': () => import('./construct-sentence/view'),
  dial: () => import('./dial/view'),
  'dial-distribution': () => import('./dial-distribution/view'),
  'drag-to-match': () => import('./drag-to-match/view'),
  exit: () => import('./exit/view'),
  'expandable-list': () => import('./expandable-list/view'),
  'find-a-word': () => import('./find-a-word/view'),
  'free-text-contribution': () => import('./free-text-contribution/view'),
  'free-text-survey': () => import('./free-text-survey/view'),
  'game-elevator': () => import('./game-elevator/view'),
  'game-image-word-match': () => import('./game-image-word-match/view'),
  'game-jeopardy': () => import('./game-jeopardy/view'),
  'game-jumble': () => import('./game-jumble/view'),
  'game-memory': () => import('./game-memory/view'),
  'game-next-in-order': () => import('./game-next-in-order/view'),
  'game-true-or-false': () => import('./game-true-or-false/view'),
  image: () => import('./image/view'),
  'image-collection': () => import('./image-collection/view'),
  'image-gallery': () => import('./image-gallery/view'),
  'image-map': () => import('./image-map/view'),
  'image-multiple-choice': () => import('./image-multiple-choice/view'),
  'image-pair': () => import('./image-pair/view'),
  'image-slider': () => import('./image-slider/view'),
  'image-waypoints': () => import('./image-waypoints/view'),
  list: () => import('./list/view'),
  matrix: () => import('./matrix/view'),
  'media-collection': () => import('./media-collection/view'),
  'missing-word': () => import('./missing-word/view'),
  'multiple-choice-game': () => import('./multiple-choice-game/view'),
  'multiple-choice-survey': () => import('./multiple-choice-survey/view'),
  'number-picker': () => import('./number-picker/view'),
  'number-sentence': () => import('./number-sentence/view'),
  parallax: () => import('./parallax/view'),
  'peer-authoring': () => import('./peer-authoring/view'),
  'pie-chart': () => import('./pie-chart/view'),
  'quadrant-survey': () => import('./quadrant-survey/view'),
  'question-pool': () => import('./question-pool/view'),
  ratio: () => import('./ratio/view'),
  reorder: () => import('./reorder/view'),
  reveal: () => import('./reveal/view'),
  scorm: () => import('./scorm/view'),
  'scratch-to-reveal': () => import('./scratch-to-reveal/view'),
  scrollable: () => import('./scrollable/view'),
  'scrolling-media': () => import('./scrolling-media/view'),
  slider: () => import('./slider/view'),
  'slider-survey': () => import('./slider-survey/view'),
  'speech-bubble': () => import('./speech-bubble/view'),
  strikeout: () => import('./strikeout/view'),
  table: () => import('./table/view'),
  'tap-in-order': () => import('./tap-in-order/view'),
  'text-and-images': () => import('./text-and-images/view'),
  'text-sequence': () => import('./text-sequence/view'),
  title: () => import('./title/view'),
  url: () => import('./url/view'),
  video: () => import('./video/view'),
  'video-collection': () => import('./video-collection/view'),
  'video-contribution': () => import('./video-contribution/view'),
  'vimeo-video-embed': () => import('./vimeo-video-embed/view'),
  'youtube-video-embed': () => import('./youtube-video-embed/view'),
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
