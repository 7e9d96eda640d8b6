import { type SlideState, SlideView } from '@pellum/slide/SlideView';
import { titleTemplate } from './template';
import './style.css';

export class TitleView extends SlideView<'title'> {
  protected readonly template = titleTemplate;

  override show(): void {
    super.show();
    this.onTap('.btn-next', () => this.next());
    this.onTap('.btn-exit', () => this.events.emit('exit'));
  }

  /** Its button is on screen from the beginning; a narration that has to be heard holds it. */
  override setState(state: SlideState): void {
    super.setState(state);
    this.find('.btn-next')?.toggleAttribute('disabled', state === 'narration');
  }
}
