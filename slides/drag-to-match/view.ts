import { DragAndDrop } from '@pellum/slide/DragAndDrop';
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome } from '@pellum/slide/verdict';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { isLong } from '../text';
import { dragToMatchTemplate, type MatchParts } from './template';
import './style.css';

export class DragToMatchView extends QuestionView<'drag-to-match', MatchParts> {
  protected readonly template = dragToMatchTemplate;
  protected override readonly scrolls = false;
  private readonly list = shuffled(this.needed(this.data.list).map((item, i) => ({ ...item, id: `item-${i}` })));
  private readonly names = shuffled(
    this.list.filter(({ name }, i) => this.list.findIndex((other) => other.name === name) === i),
  );
  private dragging?: DragAndDrop;

  protected override extras() {
    const texts = this.list.flatMap(({ name, nameType }) => (nameType === 'image' ? [] : name));
    return { list: this.list, names: this.names, isLong: isLong(texts) };
  }

  private get items(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.draggy')];
  }

  override render(): void {
    super.render();
    const isOwn = (item: HTMLElement, target: HTMLElement) => item.dataset.name === target.dataset.name;
    this.dragging = new DragAndDrop(this, {
      items: '.draggy',
      targets: '.droppy',
      // Where names are shared, nobody can know for how many.
      room: this.names.length === this.list.length ? 1 : undefined,
      lay: (item, target) => target.querySelector('.droppy-zone')?.append(item),
      accepts: (item, target) => {
        if (!this.data.reject || isOwn(item, target)) return true;
        this.refuse(target);
        return false;
      },
      onChange: () => this.look(),
    });
  }

  private look(): void {
    for (const target of this.element.querySelectorAll<HTMLElement>('.droppy')) {
      target.classList.toggle('contains', target.querySelector('.draggy') !== null);
    }
    this.satisfy(this.items.every((item) => this.dragging?.targetOf(item)));
  }

  private isOnOwnName = (item: HTMLElement) => this.dragging?.targetOf(item)?.dataset.name === item.dataset.name;

  protected isRight(): boolean {
    return this.items.every(this.isOnOwnName);
  }

  protected override showOutcome(): void {
    for (const item of this.items) markOutcome(item, this.isOnOwnName(item));
  }

  protected answerDetails(): AnswerDetail[] {
    return this.list.map(({ id, image, imageType }) => {
      const item = this.items.find(({ dataset }) => dataset.id === id) as HTMLElement;
      const content = this.dragging?.targetOf(item)?.dataset.name ?? '';
      return {
        question: { type: imageType ?? 'text', category: this.data.title, content: image },
        answer: { id: undefined, content, correct: this.isOnOwnName(item) },
      };
    });
  }
}
