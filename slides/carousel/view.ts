import { ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import { shuffled } from '@pellum/slide/QuestionView';
import { carouselTemplate } from './template';
import './style.css';

const centre = (element: HTMLElement) => {
  const { left, width } = element.getBoundingClientRect();
  return left + width / 2;
};

const bringIntoView = (item: HTMLElement | undefined) =>
  item?.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'center' });

/** A mouse may shake a little as it clicks. */
const shortestDrag = 4;

/** One answer at a time: the one that the learner swipes to or taps is the chosen one. */
export class CarouselView extends ChoiceView<'carousel'> {
  protected readonly template = carouselTemplate;
  protected override readonly choiceSelector = '.carousel-item';
  private readonly choices = this.arrange();
  protected readonly questions = [{ question: this.titleQuestion, choices: this.choices }];
  private readonly settling = this.timer();
  /** The strip also moves when the window changes, or when a screen reader goes through it: that chooses nothing. */
  private isSwiped = false;
  private grip = { x: 0, left: 0 };

  private arrange() {
    const choices = choicesOf(this.data.answers);
    return this.data.randomize ? shuffled(choices) : choices;
  }

  protected override extras() {
    return { answers: this.choices };
  }

  override render(): void {
    super.render();
    this.showPlace();
    this.onTap('.carousel-item', bringIntoView);
    this.onTap('.page', ({ dataset }) => this.swipeTo(this.choiceElements[Number(dataset.page)]));
    this.onEvent('keydown', '.carousel-item', (item, event) => this.step(item, event));
    this.onEvent('wheel', '.carousel', () => {
      this.isSwiped = true;
    });
    this.onEvent('pointerdown', '.carousel', ({ scrollLeft }, { clientX }) => {
      this.isSwiped = true;
      this.grip = { x: clientX, left: scrollLeft };
    });
    this.onEvent('pointermove', '.carousel', (strip, event) => this.drag(strip, event));
    this.onEvent('lostpointercapture', '.carousel', (strip) => this.swipeTo(this.itemInView(this.aim(strip))));
    this.onEvent('scroll', '.carousel', (strip) => {
      this.showPlace();
      this.settling.set(100, () => this.settle(strip));
    });
  }

  /** The answer nearest to the middle of the strip, or to a place beside it. */
  private itemInView(aside = 0): HTMLElement | undefined {
    const middle = centre(this.find('.carousel') as HTMLElement) + aside;
    const distance = (item: HTMLElement) => Math.abs(centre(item) - middle);
    return this.choiceElements.sort((one, other) => distance(one) - distance(other))[0];
  }

  /** Keys stop at the answer in view, and go from there to its neighbours by arrow. */
  private showPlace(): void {
    const place = this.choiceElements.indexOf(this.itemInView() as HTMLElement);
    for (const [i, dot] of this.element.querySelectorAll('.page').entries())
      dot.classList.toggle('active', i === place);
    for (const [i, button] of this.element.querySelectorAll<HTMLElement>('.carousel-btn').entries()) {
      button.tabIndex = i === place ? 0 : -1;
    }
  }

  private swipeTo(item: HTMLElement | undefined): void {
    this.isSwiped = true;
    bringIntoView(item);
  }

  private settle(strip: HTMLElement): void {
    strip.classList.remove('dragging');
    const item = this.itemInView();
    if (this.isSwiped && item) this.choose(item);
    this.isSwiped = false;
  }

  private step(item: HTMLElement, event: KeyboardEvent): void {
    const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };
    const forwards = this.options.lessonConfiguration.direction === 'rtl' ? -1 : 1;
    const next = this.choiceElements[this.choiceElements.indexOf(item) + (steps[event.key] ?? 0) * forwards];
    if (!next || next === item) return;
    event.preventDefault();
    next.querySelector('button')?.focus({ preventScroll: true });
    this.swipeTo(next);
  }

  /** Fingers scroll by themselves; a mouse has to be followed. */
  private drag(strip: HTMLElement, { pointerType, pointerId, buttons, clientX }: PointerEvent): void {
    const way = clientX - this.grip.x;
    if (pointerType !== 'mouse' || !buttons || Math.abs(way) < shortestDrag) return;
    // From here on the release is no click on an answer.
    strip.setPointerCapture(pointerId);
    strip.classList.add('dragging');
    strip.scrollLeft = this.grip.left - way;
  }

  /** A fifth of the way is enough to get to the next answer. */
  private aim = ({ scrollLeft, clientWidth }: HTMLElement) =>
    Math.sign(scrollLeft - this.grip.left) * clientWidth * 0.3;
}
