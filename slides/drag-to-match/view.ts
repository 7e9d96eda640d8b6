/*
 * Lets people drag items onto labels and judges the pairs they make. The pairs are shuffled once,
 * when the view is created, and render() then sets up the dragging. Where things lie is asked of
 * DragAndDrop each time, and answers() turns that into verdicts. The check for rejected drops, the
 * result, the marks, the solution and the reported details all build on answers().
 */
import { DragAndDrop } from '@pellum/slide/DragAndDrop';
import { glide } from '@pellum/slide/motion';
import { QuestionView } from '@pellum/slide/QuestionView';
import { markOutcome, markSolution } from '@pellum/slide/verdict';
import { judgePairs, looksSame } from '../pairs';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { isLong } from '../text';
import { wholeOf } from '../utilities';
import { dragToMatchTemplate, type MatchItem, type MatchName, type MatchParts } from './template';
import './style.css';

/** The two halves of an item, as pairs are judged by. */
const pictureOf = ({ image, imageType }: MatchItem) => ({ content: image, type: imageType });
const labelOf = ({ name, nameType }: MatchName) => ({ content: name, type: nameType });

export class DragToMatchView extends QuestionView<'drag-to-match', MatchParts> {
  protected readonly template = dragToMatchTemplate;
  protected override readonly scrolls = false;
  /**
   * Ids are given before shuffling, so item-0 is the first pair of the checked list wherever it
   * ends up on the slide.
   */
  private readonly list = shuffled(
    this.needed(wholeOf(this.data.list, 'image', 'name')).map((item, i) => ({ ...item, id: `item-${i}` })),
  );
  /**
   * Keeps a label only where it is the first that looks like itself: 'In paper', 'Not at all', 'In
   * paper' leaves two. It reads list, so it has to be declared after it.
   */
  private readonly names = shuffled(
    this.list.filter((item, i) => this.list.findIndex((other) => looksSame(labelOf(other), labelOf(item))) === i),
  );
  private dragging?: DragAndDrop;

  protected override extras() {
    // Labels that are images have no text to measure and are dropped.
    const texts = this.list.flatMap(({ name, nameType }) => (nameType === 'image' ? [] : name));
    return { list: this.list, names: this.names, isLong: isLong(texts) };
  }

  private get items(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.draggy')];
  }

  override render(): void {
    super.render();
    this.dragging = new DragAndDrop(this, {
      items: '.draggy',
      targets: '.droppy',
      // Where names are shared, nobody can know for how many.
      room: this.names.length === this.list.length ? 1 : undefined,
      lay: (item, target) => target.querySelector('.droppy-zone')?.append(item),
      // With reject on, all pairs are judged as if the item already lay on the new target while
      // the others stay where they are.
      accepts: (item, target) => {
        const answers = this.data.reject ? this.answers((one) => (one === item ? target : this.targetOf(one))) : [];
        // Items that lie nowhere yet don't count against the drop. With reject off the list is
        // empty, every() gives true and each drop is accepted.
        if (answers.every((answer) => answer.isRight || !answer.target)) return true;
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
    // The question can be answered once no item is left without a target.
    this.satisfy(this.items.every((item) => this.dragging?.targetOf(item)));
  }

  /**
   * An arrow function, because answers() calls it without an object in front and it would lose its
   * this otherwise.
   */
  private targetOf = (item: HTMLElement) => this.dragging?.targetOf(item);

  /** Each item with its label and the one where it belongs; or as that would be if they lay elsewhere. */
  private answers(targetOf = this.targetOf) {
    const places = this.list.map((record) => {
      const item = this.find(`.draggy[data-id="${record.id}"]`) as HTMLElement;
      const target = targetOf(item);
      // An item without a target gets no label, and the check comes first because there is no
      // dataset to read then.
      return { record, item, target, label: this.names.find(({ name }) => target && name === target.dataset.name) };
    });
    // Judged all together against the full set of right pairs. The verdicts are read by index, so
    // places must keep the order of list.
    const verdicts = judgePairs(
      places.map(({ record, label }) => [pictureOf(record), label && labelOf(label)]),
      this.list.map((item) => [pictureOf(item), labelOf(item)]),
    );
    // A missing verdict counts as wrong.
    return places.map((place, i) => ({ ...place, isRight: verdicts[i]?.isRight === true, right: verdicts[i]?.right }));
  }

  protected isRight(): boolean {
    return this.answers().every(({ isRight }) => isRight);
  }

  protected override showOutcome(): void {
    for (const { item, isRight } of this.answers()) markOutcome(item, isRight);
  }

  /** Each item moves to where it belongs. */
  protected override showSolution(): void {
    const targets = [...this.element.querySelectorAll<HTMLElement>('.droppy')];
    // Targets change their size with what lies in them.
    glide(this.items, () => {
      for (const { item, isRight, right } of this.answers()) {
        // Right items stay where they are; only the others move and get the solution mark.
        if (isRight) continue;
        // Looked up by looks, since names holds just one of several equal labels.
        const name = this.names.find((one) => right && looksSame(labelOf(one), right));
        this.dragging?.put(
          item,
          targets.find(({ dataset }) => dataset.name === name?.name),
        );
        markSolution(item);
      }
      this.look();
      this.fit();
    });
  }

  protected answerDetails(): AnswerDetail[] {
    // An item without a label is reported with empty content.
    return this.answers().map(({ record, label, isRight }) => ({
      question: { type: record.imageType ?? 'text', category: this.data.title, content: record.image },
      answer: { id: undefined, content: label?.name ?? '', correct: isRight },
    }));
  }
}
