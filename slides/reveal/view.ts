/*
 * Binds the reveal template to the unfolding behaviour of UnfoldView.
 */
import { UnfoldView } from '@pellum/slide/UnfoldView';
import { revealTemplate } from './template';
import './style.css';

/** Cards that turn over. */
export class RevealView extends UnfoldView<'reveal'> {
  protected readonly template = revealTemplate;
  /**
   * Part and button are the same element: the whole card takes the tap.
   */
  protected readonly layout = {
    part: '.btn-reveal',
    button: '.btn-reveal',
    detail: '.btn-reveal-desc',
    cover: '.btn-reveal-title',
  };
}
