import { escaped, markup } from '@slides/markup/markup';
import { i18n } from '../phrases/PlayerI18n';

export const verdictText = (isRight: boolean) => i18n(isRight ? 'game-jeopardy.is-true' : 'game-jeopardy.is-false');

/** Says to screen readers what colours and marks say to eyes. */
export function tellVerdict(answer: HTMLElement, isRight: boolean): void {
  const verdict = verdictText(isRight);
  const name = answer.getAttribute('aria-label');
  // A name of its own stands for all the words inside.
  if (name) answer.setAttribute('aria-label', `${name.replace(`, ${verdictText(!isRight)}`, '')}, ${verdict}`);
  else {
    answer.querySelector('.verdict')?.remove();
    answer.insertAdjacentHTML('beforeend', markup`<span class="verdict screen-reader">, ${escaped(verdict)}</span>`);
  }
}

/** The same for a value on a scale, and which one was right. */
export function tellValue(slider: HTMLElement, own: string, right: string): void {
  const verdict = !own || own === right ? '' : `${own}, ${verdictText(false)}. `;
  slider.setAttribute('aria-valuetext', `${verdict}${right}, ${verdictText(true)}`);
}

/**
 * Marks a part of the learner's answer: by a colour, by a tick or a cross, and in words for screen readers. `box` carries the
 * looks, when it isn't the whole part.
 */
export function markOutcome(part: HTMLElement, isRight: boolean, box = part): void {
  part.classList.add(isRight ? 'correct' : 'incorrect');
  box.classList.add(isRight ? 'judged-right' : 'judged-wrong');
  tellVerdict(part, isRight);
}

/** The same part once the right answer stands there, which the learner has missed. */
export function markSolution(part: HTMLElement, box = part): void {
  part.classList.remove('incorrect');
  box.classList.remove('judged-wrong');
  box.classList.add('judged-missed');
  tellVerdict(part, true);
}
