import type { SlideTypeId } from '@slides/records';
import { SlideView } from './SlideView';
import './reading.css';

/** A page that is read to its end. The learner may go on once the end has been in view. */
export abstract class ReadingView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  override render(): void {
    super.render();
    this.onEvent('scroll', '.content-scroll', () => this.look());
    this.onFit(() => this.look());
  }

  private look(): void {
    const page = this.find('.content-scroll');
    if (page && !this.find('.awaited') && page.scrollTop + page.clientHeight >= page.scrollHeight - 8) this.satisfy();
  }
}
