import { ContentSlideView } from '@pellum/slide/ContentSlideView';
import { questionPoolTemplate } from './template';

/** Shown only for a pool without an id, as in a preview. In lessons its questions take its place. */
export class QuestionPoolView extends ContentSlideView<'question-pool', { title?: never }> {
  protected readonly template = questionPoolTemplate;
}
