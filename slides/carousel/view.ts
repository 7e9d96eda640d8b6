import { ChoiceView, choicesOf } from '@pellum/slide/ChoiceView';
import { Pages } from '@pellum/slide/Pages';
import { shuffled } from '../shuffled';
import { carouselTemplate } from './template';
import './style.css';

/** One answer at a time: the one that the learner swipes to or taps is the chosen one. */
export class CarouselView extends ChoiceView<'carousel'> {
  protected readonly template = carouselTemplate;
  protected override readonly choiceSelector = '.carousel-item';
  private readonly choices = this.arrange();
  protected readonly questions = [{ question: this.titleQuestion, choices: this.choices }];

  private pages?: Pages;

  private arrange() {
    const choices = choicesOf(this.data.answers);
    return this.data.randomize ? shuffled(choices) : choices;
  }

  protected override extras() {
    return { answers: this.choices };
  }

  override render(): void {
    super.render();
    const pages = new Pages(this, {
      strip: '.carousel',
      pages: '.carousel-item',
      dots: '.page',
      onPage: (index, isTurned) => {
        const answer = this.choiceElements[index];
        if (isTurned && answer) this.choose(answer);
        this.showPlace(index);
      },
    });
    this.pages = pages;
    this.showPlace(pages.index);
    this.onTap('.carousel-item', (item) => pages.turnTo(this.choiceElements.indexOf(item)));
  }

  /** A learner who goes on while the strip still moves means the answer to which they turn. */
  protected override done(): void {
    const answer = this.choiceElements[this.pages?.goal ?? -1];
    if (answer) this.choose(answer);
    super.done();
  }

  /** Keys stop at the answer in view, and go from there to its neighbours by arrow. */
  private showPlace(place: number): void {
    for (const [i, button] of this.element.querySelectorAll<HTMLElement>('.carousel-btn').entries()) {
      button.tabIndex = i === place ? 0 : -1;
    }
  }
}
