import { SlideView } from '@pellum/slide/SlideView';
import { titleTemplate } from './template';
import './style.css';

export class TitleView extends SlideView<'title'> {
  protected readonly template = titleTemplate;

  override show(): void {
    super.show();
    this.onTap('.btn-next', () => this.next());
    this.onTap('.btn-exit', () => this.events.emit('exit'));
  }
}
