/*
 * Joins the scrollable template and its stylesheet to ReadingView, adding no behaviour of its own.
 */
import { ReadingView } from '@pellum/slide/ReadingView';
import { scrollableTemplate } from './template';
import './style.css';

export class ScrollableView extends ReadingView<'scrollable'> {
  protected readonly template = scrollableTemplate;
}
