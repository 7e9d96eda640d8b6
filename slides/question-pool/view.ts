import { ContentSlideView } from '@pellum/slide/ContentSlideView';
import { questionPoolTemplate } from './template';

/** Only a pool that no lesson has given an id is seen itself: in lessons its questions take its place. */
export class QuestionPoolView extends ContentSlideView<'question-pool', { title?: never }> {
  protected readonly template = questionPoolTemplate;
}
