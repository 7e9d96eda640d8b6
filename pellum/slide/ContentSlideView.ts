import type { SlideTypeId } from '@slides/records';
import { SlideView } from './SlideView';

/** A slide that is read: the learner may go on as soon as it has settled. */
export abstract class ContentSlideView<Id extends SlideTypeId, Extras = unknown> extends SlideView<Id, Extras> {
  override show(): void {
    this.satisfy();
    super.show();
  }
}
