import type { SlideTypeId } from '@slides/records';
import { shownText, withoutGaps } from '../lesson/dataNormalizers';
import { SlideView, type Stored } from './SlideView';

/**
 * A slide that asks for what only the learner can know: nothing is right or wrong. What was given is there again when
 * the learner comes back, and is recorded as they left it, whichever way they leave.
 */
export abstract class SurveyView<Id extends SlideTypeId, Response extends Stored, Extras = unknown> extends SlideView<
  Id,
  Extras
> {
  /** What the learner has given so far, in this visit or an earlier one. */
  protected response?: Response;

  /** The response that the learner's record has, to be compared. */
  private reported?: string;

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
    this.reported = JSON.stringify(this.response);
    super.render();
  }

  override show(): void {
    this.satisfy(this.isEnough(this.response));
    super.show();
    // A page may go, or be ended where nobody sees it, without another word.
    const options = { signal: this.gone };
    window.addEventListener('beforeunload', () => this.report(), options);
    document.addEventListener('visibilitychange', () => document.hidden && this.report(), options);
  }

  protected respond(response: Response): void {
    this.response = response;
    this.remember(response);
    this.satisfy(this.isEnough(response));
  }

  /** Nothing is recorded twice, or before the learner could go on with it. */
  protected report(): void {
    const { response } = this;
    const news = JSON.stringify(response);
    if (response === undefined || news === this.reported || !this.isEnough(response)) return;
    this.reported = news;
    this.events.emit('survey-complete', response);
  }

  override conclude(): void {
    super.conclude();
    this.report();
  }

  protected override done(): void {
    this.report();
    super.done();
  }
}
