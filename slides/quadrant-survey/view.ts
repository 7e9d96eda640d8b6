import { DragAndDrop } from '@pellum/slide/DragAndDrop';
import { pace } from '@pellum/slide/motion';
import { SurveyView } from '@pellum/slide/SurveyView';
import { quadrantSurveyTemplate } from './template';
import './style.css';

/** Several zones may have the same names: their place tells them apart, from the top left to the bottom right. */
type Response = { word?: string; zone?: string; place: number }[];

export class QuadrantSurveyView extends SurveyView<'quadrant-survey', Response> {
  protected readonly template = quadrantSurveyTemplate;

  protected override extras() {
    return { words: this.needed(this.data.words), zones: this.needed(this.data.zones) };
  }

  protected isResponse(remembered: unknown): remembered is Response {
    return Array.isArray(remembered) && remembered.every((answer) => typeof answer?.place === 'number');
  }

  protected override isEnough(response: Response = []): boolean {
    return response.length > 0 && response.every(({ place }) => place >= 0);
  }

  override render(): void {
    super.render();
    this.find('.js-scroller')?.classList.add('content-scroll');
    const words = [...this.element.querySelectorAll<HTMLElement>('.draggy')];
    const zones = [...this.element.querySelectorAll<HTMLElement>('.quadrant-zone')];
    const dragAndDrop = new DragAndDrop(this, {
      items: '.draggy',
      targets: '.quadrant-zone',
      onChange: () => {
        const placed = words.map((word) => ({ word, zone: dragAndDrop.targetOf(word) }));
        this.respond(
          placed.map(({ word, zone }) => ({
            word: word.dataset.name,
            zone: zone?.dataset.name,
            place: zone ? zones.indexOf(zone) : -1,
          })),
        );
      },
    });
    for (const [i, { place }] of (this.response ?? []).entries()) {
      const word = words[i];
      if (word && zones[place]) dragAndDrop.put(word, zones[place]);
    }
    this.onTap('.btn-down, .btn-up', (button) => this.turnTo(button.classList.contains('btn-down') ? 1 : 0));
    // Learners who have answered before start at the map, not at the question.
    if (this.response) this.turnTo(1, 'instant');
  }

  private turnTo(index: number, behavior = pace()): void {
    const pages = [...this.element.querySelectorAll<HTMLElement>('.js-slide-page')];
    for (const [i, page] of pages.entries()) page.classList.toggle('slide-page--active', i === index);
    const scroller = this.find('.js-scroller');
    scroller?.scrollTo({ top: index * scroller.clientHeight, behavior });
  }
}
