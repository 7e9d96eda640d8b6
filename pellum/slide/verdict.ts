import { escaped, markup } from '@slides/markup/markup';
import { i18n } from '../phrases/PlayerI18n';

export const verdictText = (isRight: boolean) => i18n(isRight ? 'heard.right' : 'heard.wrong');

/** What is said of an answer that the learner has missed. */
export const solutionText = () => i18n('heard.solution');

/** Says to screen readers what colours and marks say to eyes. */
export function tellVerdict(answer: HTMLElement, verdict: string): void {
  const { dataset, ariaLabel } = answer;
  // A name of its own stands for all the words inside.
  if (ariaLabel) {
    dataset.label ??= ariaLabel;
    answer.ariaLabel = `${dataset.label}, ${verdict}`;
    return;
  }
  answer.querySelector('.verdict')?.remove();
  answer.insertAdjacentHTML('beforeend', markup`<span class="verdict screen-reader">, ${escaped(verdict)}</span>`);
}

/** The same for a value on a scale, and which one was right. */
export function tellValue(slider: HTMLElement, own: string, right: string): void {
  const isRight = own === right;
  const verdict = !own || isRight ? '' : `${own}, ${verdictText(false)}. `;
  slider.setAttribute('aria-valuetext', `${verdict}${right}, ${isRight ? verdictText(true) : solutionText()}`);
}

/**
 * Marks a part of the learner's answer: by a colour, by a tick or a cross, and in words for screen readers. `box` carries the
 * looks and the words, when it isn't the whole part.
 */
export function markOutcome(part: HTMLElement, isRight: boolean, box = part): void {
  part.classList.add(isRight ? 'correct' : 'incorrect');
  box.classList.add(isRight ? 'judged-right' : 'judged-wrong');
  tellVerdict(part.ariaLabel ? part : box, verdictText(isRight));
}

/** The same part once the right answer stands there, which the learner has missed. */
export function markSolution(part: HTMLElement, box = part): void {
  part.classList.remove('incorrect');
  box.classList.remove('judged-wrong');
  box.classList.add('judged-missed');
  tellVerdict(part.ariaLabel ? part : box, solutionText());
}
