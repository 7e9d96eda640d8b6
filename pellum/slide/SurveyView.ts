import type { SlideTypeId } from '@slides/records';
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
  protected response = this.isResponse(this.options.remembered) ? this.options.remembered : undefined;

  private recorded?: Response;

  /** An author may have made this slide out of one of another type, which has remembered something else. */
  protected abstract isResponse(remembered: unknown): remembered is Response;

  /** Whether the learner may go on with this response. */
  protected isEnough(response: Response | undefined): boolean {
    return response !== undefined;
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
