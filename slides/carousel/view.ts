import { ChoiceView, toChoice } from '@pellum/slide/ChoiceView';
import { shuffled } from '@pellum/slide/QuestionView';
import { carouselTemplate } from './template';
import './style.css';

const centre = (element: HTMLElement) => {
  const { left, width } = element.getBoundingClientRect();
  return left + width / 2;
};

/** One answer at a time: the one that the learner swipes to or taps is the chosen one. */
export class CarouselView extends ChoiceView<'carousel'> {
  protected readonly template = carouselTemplate;
  private readonly choices = this.arrange();
  protected readonly questions = [{ question: { type: 'text', content: this.data.title }, choices: this.choices }];
  private readonly settling = this.timer();
  private place = 0;

  private arrange() {
    const choices = (this.data.answers ?? []).map(toChoice);
    return this.data.randomize ? shuffled(choices) : choices;
  }

  protected override extras() {
    return { answers: this.choices };
  }

  override render(): void {
    super.render();
    this.showPlace();
    this.onTap('.carousel-item', (item) => this.chooseAt(this.items.indexOf(item)));
    this.onTap('.page', ({ dataset }) => this.moveTo(Number(dataset.page)));
    // The strip also settles when the window changes; only another answer in view is a choice.
    this.onEvent('scroll', '.carousel', () =>
      this.settling.set(80, () => {
        const place = this.placeInView();
        if (place !== this.place) this.chooseAt(place);
      }),
    );
    this.onEvent('pointerdown', '.carousel', (strip, event) => this.drag(strip, event));
  }

  private get items(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.carousel-item')];
  }

  private chooseAt(place: number): void {
    const choice = this.choices[place];
    if (!choice || this.isAnswered) return;
    this.place = place;
    this.showPlace();
    this.choose(choice);
  }

  private showPlace(): void {
    for (const [i, item] of this.items.entries()) item.classList.toggle('active', i === this.place);
    for (const [i, dot] of this.element.querySelectorAll('.page').entries()) {
      dot.classList.toggle('active', i === this.place);
    }
  }

  private placeInView(): number {
    const middle = centre(this.find('.carousel') as HTMLElement);
    const distances = this.items.map((item) => Math.abs(centre(item) - middle));
    return distances.indexOf(Math.min(...distances));
  }

  private moveTo(place: number): void {
    const strip = this.find('.carousel');
    const item = this.items[place];
    if (strip && item) strip.scrollBy({ left: centre(item) - centre(strip), behavior: 'smooth' });
  }

  /** Fingers scroll by themselves; a mouse has to be followed. */
  private drag(strip: HTMLElement, { pointerType, clientX }: PointerEvent): void {
    if (pointerType !== 'mouse') return;
    const start = strip.scrollLeft;
    const ended = new AbortController();
    const signal = AbortSignal.any([ended.signal, this.gone]);
    const move = (event: PointerEvent) => {
      strip.classList.add('dragging');
      strip.scrollLeft = start + clientX - event.clientX;
    };
    const end = () => {
      ended.abort();
      const place = this.placeInView();
      strip.classList.remove('dragging');
      this.moveTo(place);
    };
    window.addEventListener('pointermove', move, { signal });
    window.addEventListener('pointerup', end, { signal });
  }
}
