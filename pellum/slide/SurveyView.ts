import type { SlideTypeId } from '@slides/records';
import { shownText, withoutGaps } from '../lesson/dataNormalizers';
import { SlideView, type Stored } from './SlideView';

/**
 * A slide that asks for what only the learner can know: nothing is right or wrong. What was given is there again when
 * the learner comes back, and is recorded with the done button.
 */
export abstract class SurveyView<Id extends SlideTypeId, Response extends Stored, Extras = unknown> extends SlideView<
  Id,
  Extras
> {
  /** What the learner has given so far, in this visit or an earlier one. */
  protected response?: Response;

  private recorded?: Response;

  /**
   * What the slide still offers of an earlier response. Its author may have changed it since, or made it out of one of
   * another type, which has remembered something else.
   */
  protected abstract recall(remembered: unknown): Response | undefined;

  /** Whether the learner may go on with this response. */
  protected isEnough(response: Response | undefined): boolean {
    return response !== undefined;
  }

  override render(): void {
    const { remembered } = this.options;
    // Earlier players kept authors' texts as the lesson has them.
    this.response = this.recall(typeof remembered === 'string' ? remembered : withoutGaps(remembered, shownText));
    super.render();
  }

  override show(): void {
    this.satisfy(this.isEnough(this.response));
    super.show();
  }

  protected respond(response: Response): void {
    this.response = response;
    this.remember(response);
    this.satisfy(this.isEnough(response));
  }

  protected override done(): void {
    const { response } = this;
    // On a slow line the next slide takes a moment to come, and impatient learners tap again.
    if (response !== undefined && response !== this.recorded) this.events.emit('survey-complete', response);
    this.recorded = response;
    super.done();
  }
}
