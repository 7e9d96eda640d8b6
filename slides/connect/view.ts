/*
 * Lets the learner join left and right halves, by a stroke on the canvas or by pressing two boxes,
 * and judges the result. `lines` is the one record of what is joined: `judge` changes it, and
 * `answers` compares it with the pairs whenever rightness, marks or details are asked for. The
 * right halves stand shuffled, so a right box leads to its pair only through `order`. The boxes
 * and the drawing exist from `render` on.
 */
import { Drawing } from '@pellum/slide/Drawing';
import { asButton } from '@pellum/slide/keys';
import { QuestionView } from '@pellum/slide/QuestionView';
import type { Stroke } from '@pellum/slide/Stroke';
import { markOutcome, markSolution } from '@pellum/slide/verdict';
import { nameOf, nameParts, noteWhere } from '@pellum/slide/words';
import { judgePairs, looksSame } from '../pairs';
import type { AnswerDetail } from '../questions';
import { shuffled } from '../shuffled';
import { listOf, wholeOf } from '../utilities';
import { type ConnectHalves, connectTemplate } from './template';
import './style.css';

interface Line {
  left: HTMLElement;
  right: HTMLElement;
  stroke: Stroke;
}

/** Lines between the halves of pairs; each half has room for one. Keys choose one half after the other. */
export class ConnectView extends QuestionView<'connect', ConnectHalves> {
  protected readonly template = connectTemplate;
  protected override readonly scrolls = false;
  /**
   * Each id is found by the place in `data.pairs`, so it is attached before `wholeOf`; afterwards
   * a place in the list need no longer be the place in the data.
   */
  private readonly pairs = this.needed(
    wholeOf(
      listOf(this.data.pairs).map((pair, i) => ({ ...pair, id: this.askedQuestions[i]?.question?.id })),
      'left',
      'right',
    ),
  );
  /** Which pair's right half stands in each row. */
  private readonly order = shuffled(this.pairs.map((_, i) => i));
  /**
   * No box stands in two of these lines: `judge` removes the old ones before it adds a new one.
   */
  private lines: Line[] = [];
  private drawing?: Drawing;
  /**
   * The box pressed first, while it waits for its other half.
   */
  private chosen?: HTMLElement;
  /** What stands in each box. */
  private readonly names = new Map<HTMLElement, string>();

  /**
   * With `order` [2, 0, 1], the first row shows the left half of pair 0 and the right half of pair
   * 2. On the left `index` is the pair, on the right it is the row.
   */
  protected override extras() {
    const ids = this.askedQuestions;
    return {
      leftItems: this.pairs.map(({ id, left, leftType }, index) => ({
        index,
        id,
        content: left,
        contentType: leftType ?? 'text',
      })),
      rightItems: this.order.map((pair, index) => {
        const { right, rightType } = this.pairs[pair] ?? {};
        // Looked up by content across the questions, so equal right halves get the same ids.
        const answers = ids.flatMap(({ answers: all }) => listOf(all)).filter(({ content }) => content === right);
        return {
          index,
          ids: answers.flatMap(({ id }) => id ?? []),
          content: right,
          contentType: rightType ?? 'text',
        };
      }),
    };
  }

  private get boxes(): HTMLElement[] {
    return [...this.element.querySelectorAll<HTMLElement>('.connect-box')];
  }

  override render(): void {
    super.render();
    nameParts(this.boxes.map(asButton));
    // Kept here because `noteWhere` later adds to the boxes what they are joined to, and `judge`
    // needs the plain names.
    for (const box of this.boxes) this.names.set(box, nameOf(box));
    this.drawing = new Drawing(this, { canvas: '.connect-canvas', onStroke: (stroke) => this.judge(stroke) });
    this.onSingleTap('.connect-box', (box) => this.press(box));
  }

  private judge(stroke: Stroke): void {
    const [one, other] = this.drawing?.ends(stroke, this.boxes) ?? [];
    // A stroke may run in either direction, so the sides are told by type. If it misses a box or
    // joins two of the same side, nothing changes.
    const left = [one, other].find((box) => box?.dataset.type === 'left');
    const right = [one, other].find((box) => box?.dataset.type === 'right');
    if (!left || !right) return;
    // One new line can push out two: with L0–R1 and L1–R0 there, L0–R0 removes both. Their strokes
    // are erased while `lines` still knows them.
    for (const line of this.lines.filter((old) => old.left === left || old.right === right))
      this.drawing?.erase(line.stroke);
    this.lines = this.lines.filter((old) => old.left !== left && old.right !== right);
    this.drawing?.keep(stroke, this.drawing.between(left, right), true);
    this.lines.push({ left, right, stroke });
    if (this.takesInput) this.say(`${this.names.get(left)}: ${this.names.get(right)}`);
    // Goes through all boxes, not just the two joined, because those that lost their line must
    // lose their mark and note as well.
    for (const box of this.boxes) {
      const line = this.lines.find((one) => one.left === box || one.right === box);
      box.classList.toggle('complete', line !== undefined);
      noteWhere(box, line && this.names.get(line.left === box ? line.right : line.left));
    }
    // As no box is used twice, as many lines as pairs means that every left half is joined.
    this.satisfy(this.lines.length === this.pairs.length);
  }

  /**
   * The first press chooses a box, pressing it again lets it go, and another box on the same side
   * takes its place. A box on the other side ends the choice and has the line drawn.
   */
  private press(box: HTMLElement): void {
    const { chosen } = this;
    const isOther = chosen?.dataset.type !== box.dataset.type;
    this.chosen = chosen === box || (chosen && isOther) ? undefined : box;
    for (const one of this.boxes) {
      one.classList.toggle('active', one === this.chosen);
      one.setAttribute('aria-pressed', String(one === this.chosen));
    }
    if (chosen && isOther) this.drawing?.draw(this.drawing.between(chosen, box));
  }

  /** What stands in a box on the right. */
  private halfIn({ dataset }: HTMLElement) {
    // The index of a right box is its row: with `order` [2, 0, 1], row 0 leads to pair 2. An
    // unknown row gives an empty half.
    const { right, rightType } = this.pairs[this.order[Number(dataset.index)] ?? -1] ?? {};
    return { content: right, type: rightType };
  }

  /** Each left half in its order, with its line and what should be at the end of it. */
  private get answers() {
    const halves = this.pairs.map((pair) => ({
      left: { content: pair.left, type: pair.leftType },
      right: { content: pair.right, type: pair.rightType },
    }));
    // The index of a left box is its pair, so `lines[i]` belongs to pair i, or is undefined if
    // that half was left alone.
    const lines = halves.map((_, i) => this.lines.find(({ left }) => Number(left.dataset.index) === i));
    const verdicts = judgePairs(
      halves.map(({ left }, i) => [left, lines[i] && this.halfIn(lines[i].right)]),
      halves.map(({ left, right }) => [left, right]),
    );
    return verdicts.map((verdict, i) => ({ ...verdict, line: lines[i] }));
  }

  protected isRight(): boolean {
    return this.answers.every(({ isRight }) => isRight);
  }

  protected override showOutcome(): void {
    for (const { line, isRight } of this.answers) {
      if (line) for (const box of [line.left, line.right]) markOutcome(box, isRight);
    }
  }

  /** The right lines take the place of the wrong ones. */
  protected override showSolution(): void {
    const { answers, boxes } = this;
    // Boxes at the end of a right line stay taken, so that no solution line is drawn to them.
    const settled = answers.flatMap(({ isRight, line }) => (isRight && line ? line.right : []));
    const free = boxes.filter((box) => box.dataset.type === 'right' && !settled.includes(box));
    for (const [i, { isRight, right }] of answers.entries()) {
      const left = boxes.find(({ dataset }) => dataset.type === 'left' && Number(dataset.index) === i);
      const place = free.findIndex((box) => right && looksSame(this.halfIn(box), right));
      // The box found is taken out of `free`, so that two pairs with equal right halves get lines
      // to different boxes.
      const [goal] = isRight || place < 0 ? [] : free.splice(place, 1);
      if (!left || !goal) continue;
      this.drawing?.draw(this.drawing.between(left, goal));
      for (const box of [left, goal]) markSolution(box);
    }
  }

  protected answerDetails(): AnswerDetail[] {
    return this.answers.map(({ line, isRight }, i) => {
      // `answers` keeps the order of `pairs`, so i fits both. A half without a line is reported
      // with empty content.
      const { left, leftType } = this.pairs[i] ?? {};
      return {
        question: { type: leftType ?? 'text', category: this.data.title, content: left },
        answer: { id: undefined, content: (line && this.halfIn(line.right).content) ?? '', correct: isRight },
      };
    });
  }
}
