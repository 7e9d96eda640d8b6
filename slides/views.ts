/** The player's behaviour for each slide type, loaded when a lesson has such a slide. */

import type { SlideView, SlideViewOptions } from '@pellum/slide/SlideView';
import type { SlideTypeId } from './records';

/** Each class takes the data of its own slide type; the type's name brings the two together. */
export type SlideViewClass = new (
  element: HTMLElement,
  options: SlideViewOptions<never>,
  // biome-ignore lint/suspicious/noExplicitAny: what a view works out for its own template concerns nobody else
) => SlideView<SlideTypeId, any>;

type ViewLoader = () => Promise<SlideViewClass>;

const views: { [Id in SlideTypeId]?: ViewLoader } = {
  title: () => import('./title/view').then(({ TitleView }) => TitleView),
  list: () => import('./list/view').then(({ ListView }) => ListView),
  exit: () => import('./exit/view').then(({ ExitView }) => ExitView),
  carousel: () => import('./carousel/view').then(({ CarouselView }) => CarouselView),
  chat: () => import('./chat/view').then(({ ChatView }) => ChatView),
  'image-multiple-choice': () =>
    import('./image-multiple-choice/view').then(({ ImageMultipleChoiceView }) => ImageMultipleChoiceView),
  'multiple-choice-game': () =>
    import('./multiple-choice-game/view').then(({ MultipleChoiceGameView }) => MultipleChoiceGameView),
  matrix: () => import('./matrix/view').then(({ MatrixView }) => MatrixView),
};

/** Lessons may have slides of a type that is newer than this player; they must not stop the learner. */
const plain: ViewLoader = () => import('@pellum/slide/PlainSlideView').then(({ PlainSlideView }) => PlainSlideView);

export async function loadSlideViews(types: string[]): Promise<Map<string, SlideViewClass>> {
  const load = async (type: string) => [type, await (views[type as SlideTypeId] ?? plain)()] as const;
  return new Map(await Promise.all([...new Set(types)].map(load)));
}
