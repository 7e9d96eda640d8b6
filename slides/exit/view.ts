import { SlideView } from '@pellum/slide/SlideView';
import { exitTemplate } from './template';
import './style.css';

/** The last card: its button ends the lesson. */
export class ExitView extends SlideView<'exit'> {
  protected readonly template = exitTemplate;

  override show(): void {
    super.show();
    this.onTap('.btn-solid', () => this.next());
  }
}
