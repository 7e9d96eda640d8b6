/*
 * Gives FrameView the web page's template; all behaviour is inherited.
 */
import { FrameView } from '@pellum/slide/FrameView';
import { urlTemplate } from './template';

export class UrlView extends FrameView<'url'> {
  protected readonly template = urlTemplate;
}
