/*
 * Joins the quotation template and its stylesheet to ContentSlideView, without further behaviour.
 */
import { ContentSlideView } from '@pellum/slide/ContentSlideView';
import { speechBubbleTemplate } from './template';
import './style.css';

export class SpeechBubbleView extends ContentSlideView<'speech-bubble'> {
  protected readonly template = speechBubbleTemplate;
}
