/*
 * Binds the list template and its styles to the shared content view.
 */
import { ContentSlideView } from '@pellum/slide/ContentSlideView';
import { listTemplate } from './template';
import './style.css';

export class ListView extends ContentSlideView<'list'> {
  protected readonly template = listTemplate;
}
