/*
 * Shows steps one by one and lets the learner go on once the last is reached. A tap passes an
 * index through goTo to showUpTo, which limits it, keeps it as `current` and derives the classes
 * and the count from it. The steps are looked up on the page at each use, so render has to fill it
 * first.
 */
import { glide } from '@pellum/slide/motion';
import { SlideView } from '@pellum/slide/SlideView';
import { wordsOf } from '@pellum/slide/words';
import { escaped, markup } from '../markup/markup';
import { textSequenceTemplate } from './template';
import './style.css';

/** After the last step, the button that leads on waits so many milliseconds, so that a quick tap doesn't skip it. */
const lastStepTime = 600;

/** Each step comes when the learner has read the one before. */
export class TextSequenceView extends SlideView<'text-sequence'> {
  protected readonly template = textSequenceTemplate;
  private current = 0;

  private get steps(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.step')];
  }

  override render(): void {
    super.render();
    this.find('.steps')?.classList.add('content-scroll');
    this.find('.slide-footer-prompt')?.insertAdjacentHTML('beforeend', markup`<div class="step-count"></div>`);
    // Neither button checks the ends, since showUpTo limits the index.
    this.onTap('.btn-down', () => this.turnTo(this.current + 1));
    if (this.data.canGoBack) {
      this.onTap('.btn-up', () => this.turnTo(this.current - 1));
      this.onTap('.step', (step) => this.goTo(this.steps.indexOf(step)));
    }
    this.onFit(() => this.keepInView());
    // Not turnTo, which would also pass the first step to say.
    this.goTo(0);
  }

  private turnTo(index: number): void {
    this.goTo(index);
    const step = this.steps[this.current];
    if (step) this.say(wordsOf(step));
  }

  private goTo(index: number): void {
    const seen = this.element.querySelectorAll<HTMLElement>('.steps:has(.active) > :is(.title, .active)');
    glide([...seen], () => this.showUpTo(index));
  }

  private showUpTo(index: number): void {
    const { steps } = this;
    const last = Math.max(0, steps.length - 1);
    // With three steps, 3 becomes 2 and -1 becomes 0. Without steps, current and last are both 0,
    // so the slide still gets satisfied.
    this.current = Math.min(last, Math.max(0, index));
    for (const [i, step] of steps.entries()) {
      step.classList.toggle('active', i <= this.current);
      step.classList.toggle('now', i === this.current);
    }
    this.find('.btn-down')?.classList.toggle('active', this.current < last);
    this.find('.btn-up')?.classList.toggle('active', this.current > 0);
    this.showCount(steps.length);
    this.fit();
    if (this.current === last) this.timer().set(this.takesInput ? lastStepTime : 0, () => this.satisfy());
  }

  /** Also in a window that has become smaller. */
  private keepInView(): void {
    // Back at the first step the list goes to its very top, so that a title above the steps shows
    // too.
    if (this.current) this.steps[this.current]?.scrollIntoView({ block: 'nearest' });
    else this.find('.steps')?.scrollTo(0, 0);
  }

  private showCount(total: number): void {
    const { label } = this.data;
    const place = [this.current + 1, this.locals.i18n('text-sequence.of'), total].map(escaped).join(' ');
    const count = this.find('.step-count');
    // Without steps the count stays empty, or it would put 1 before a total of 0.
    if (count && total) count.innerHTML = markup`${label} ${escaped(place)}`;
  }
}
