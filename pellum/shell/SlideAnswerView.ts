/*
 * Draws the feedback on an answer into a panel: a verdict with its mark, an optional explanation
 * and takeaway, and a button to go on. Each render replaces the whole content, while toggle only
 * opens or closes the panel. A tap on the button comes out as the `continue` event, so whoever
 * listens decides what follows.
 */
import type { SlideAnswer } from '@slides/lesson';
import { attributes, escaped, markup, trusted } from '@slides/markup/markup';
import { outroTime } from '../framework/View';
import { i18n } from '../phrases/PlayerI18n';
import { keepDirections } from '../slide/directions';
import { verdictText } from '../slide/verdict';
import { Panel } from './Panel';
import { icon } from './templates';

interface AnswerFeedback {
  isCorrect: boolean;
  isTooSlow?: boolean;
  /** Says that the time was up. */
  timerPrompt: string;
  answer: SlideAnswer;
}

/** Texts of the slide are clean by the time they get here. */
const slideAnswer = ({ isCorrect, isTooSlow, timerPrompt, answer }: AnswerFeedback) => {
  // Running out of time goes before right or wrong: with isTooSlow set, the title is timerPrompt,
  // while mark and class still follow isCorrect. An answer without a text of its own gives '', and
  // the title then holds a verdict for screen readers only.
  const verdict = isTooSlow ? timerPrompt : (isCorrect ? answer.correct : answer.incorrect) || '';
  return markup`
    <div${attributes({ id: 'slide-answer-content', class: isCorrect ? 'correct' : 'incorrect' })}>
      <div id="slide-answer-verdict">
        <div id="slide-answer-mark">${icon(isCorrect ? 'check' : 'close')}</div>
        <h2 id="slide-answer-title" class="text-lg text-bold">
          ${verdict ? trusted(verdict) : markup`<span class="screen-reader">${escaped(verdictText(isCorrect))}</span>`}
        </h2>
      </div>
      ${answer.text && markup`<div id="slide-answer-text">${trusted(answer.text)}</div>`}
      ${answer.takeaway && markup`<div id="slide-answer-takeaway" class="text-bold">${trusted(answer.takeaway)}</div>`}
      <button id="slide-answer-continue" class="btn btn-solid btn-block">${escaped(i18n('buttons.continue'))}</button>
    </div>`;
};

/** Tells the learner how they did, and why. */
export class SlideAnswerView extends Panel<{ continue: undefined }> {
  protected override readonly restTime = outroTime;

  constructor(element: HTMLElement) {
    super(element);
    // Bound by selector, since the button doesn't exist yet and is drawn anew by each render.
    this.onTap('#slide-answer-continue', () => this.events.emit('continue'));
  }

  render(feedback: AnswerFeedback): void {
    this.element.innerHTML = slideAnswer(feedback);
    keepDirections(this.element);
  }

  toggle(isShown: boolean): void {
    if (isShown) this.open();
    else this.close();
  }

  /** The slide moves up by this height, so that its answers stay in view. */
  get height(): number {
    // Before the first render there is no content to measure, and the height is 0.
    return this.find('#slide-answer-content')?.offsetHeight ?? 0;
  }
}
