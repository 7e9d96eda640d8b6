import { DragAndDrop } from '@pellum/slide/DragAndDrop';
import { pace } from '@pellum/slide/motion';
import { SurveyView } from '@pellum/slide/SurveyView';
import { isRecord, listOf } from '../utilities';
import { quadrantSurveyTemplate, zoneName } from './template';
import './style.css';

/** Several zones may have the same names: their place tells them apart, from the top left to the bottom right. */
type Response = { word?: string; zone?: string; place: number }[];

export class QuadrantSurveyView extends SurveyView<'quadrant-survey', Response> {
  protected readonly template = quadrantSurveyTemplate;

  protected override extras() {
    return { words: this.needed(this.data.words), zones: this.needed(this.data.zones) };
  }

  /** A word that is still there lies where it was put, if that zone still has its name. */
  protected recall(remembered: unknown) {
    const given = (Array.isArray(remembered) ? remembered.filter(isRecord) : []) as Response;
    const zones = listOf(this.data.zones).map(zoneName);
    const response = listOf(this.data.words).map(({ name: word }) => {
      const found = given.findIndex((answer) => answer.word === word && zones[answer.place] === answer.zone);
      // Equal words take one place each.
      const [answer] = found < 0 ? [] : given.splice(found, 1);
      return answer ?? { word, zone: undefined, place: -1 };
    });
    return response.some(({ place }) => place >= 0) ? response : undefined;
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
