/*
 * Runs `Drawing` inside a small question slide, from a dragged or chosen line to the result that
 * the slide reports. A drag on the canvas ends in `onStroke`, which keeps a line around exactly
 * one word and remembers its box; the done button then has that box judged. The last test drives a
 * `Stroke` alone, against a context that only records.
 */
import { markup } from '@slides/markup/markup';
import { beforeEach, expect, test, vi } from 'vitest';
import { Drawing } from './Drawing';
import { QuestionView } from './QuestionView';
import { Stroke } from './Stroke';
import { drag, showSlide } from './testing';

/** A sketch of a drawing type: all of it but its markup. */
class CirclingView extends QuestionView<'list'> {
  protected readonly template = () => markup`
    <canvas data-box="0 0 400 400"></canvas>
    <p data-box="100 100 100 40">Right</p><p data-box="100 200 100 40">Wrong</p><button class="btn-done"></button>`;
  protected override readonly scrolls = false;
  private circle?: { stroke: Stroke; box: Element };

  override render() {
    super.render();
    const boxes = this.element.querySelectorAll('p');
    const drawing = new Drawing(this, {
      canvas: 'canvas',
      onStroke: (stroke) => {
        const [box, ...others] = drawing.encircled(stroke, boxes);
        // Returning without `keep` makes `Drawing` erase the line. A circle of radius 150 around
        // (150, 170) holds both centres, (150, 120) and (150, 220), so it chooses nothing.
        if (!box || others.length) return;
        // The earlier line has to go before `circle` is overwritten, or it would stay on the
        // canvas with nothing left to erase it by.
        if (this.circle) drawing.erase(this.circle.stroke);
        this.circle = { stroke, box };
        // This has to happen before `onStroke` returns, because `Drawing` looks right afterwards
        // whether the line was kept.
        drawing.keep(stroke, drawing.around(box));
        this.satisfy();
      },
    });
    // A chosen word takes the same way as a drawn line: `draw` ends in `onStroke` too.
    this.onTap('p', (box) => drawing.draw(drawing.around(box)));
  }

  protected isRight() {
    return this.circle?.box.textContent === 'Right';
  }

  protected answerDetails() {
    return [];
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/**
 * Goes past a full turn, so that the ends overlap as by hand: 20 points are 20 degrees apart and
 * end at 380.
 */
const around = (x: number, y: number, radius: number, points = 20) =>
  Array.from({ length: points }, (_, i): [number, number] => [
    x + radius * Math.cos((i * 20 * Math.PI) / 9 / points),
    y + radius * Math.sin((i * 20 * Math.PI) / 9 / points),
  ]);

// `undefined` means that no line counts: the slide stays untouched, and is wrong when done. The
// stroke through a word rises by 1, where more than 20, half the word's height, is needed.
test.each([
  ['the right answer', [around(150, 120, 60)], true],
  ['the right answer, slowly', [around(150, 120, 60, 480)], true],
  ['another one instead', [around(150, 220, 40), around(150, 120, 40)], true],
  ['the wrong answer', [around(150, 220, 40)], false],
  ['all answers at once', [around(150, 170, 150)], undefined],
  ['nothing, with a stroke through it', [[[90, 120] as [number, number], [210, 121] as [number, number]]], undefined],
])('a line goes around %s', (_, lines, isCorrect) => {
  const { element, results } = showSlide(CirclingView);
  const canvas = element.querySelector('canvas') as HTMLElement;
  for (const line of lines) drag(canvas, line);
  expect(element.classList.contains('state-touched')).toBe(isCorrect !== undefined);
  element.querySelector<HTMLElement>('.btn-done')?.click();
  expect(results[0]?.isCorrect).toBe(isCorrect ?? false);
});

test('keys draw too', () => {
  const { element, results } = showSlide(CirclingView);
  element.querySelector('p')?.click();
  element.querySelector<HTMLElement>('.btn-done')?.click();
  expect(results).toMatchObject([{ isCorrect: true }]);
});

test('a stroke takes itself back from its start, in a time that fits its age, and swells on its way', () => {
  const drawn: { width: number; alpha: number }[] = [];
  const context = {
    globalAlpha: 1,
    lineWidth: 0,
    beginPath() {},
    moveTo() {},
    lineTo() {},
  } as never as CanvasRenderingContext2D;
  context.stroke = () => drawn.push({ width: context.lineWidth, alpha: context.globalAlpha });
  const stroke = new Stroke([], 'red', 10);
  // A zigzag that ends at (100, 0), the point where both remaining points must lie once the stroke
  // is gone.
  for (let x = 0; x <= 100; x += 10) stroke.add({ x, y: x % 20 });
  stroke.erase(context);
  vi.advanceTimersByTime(650);
  expect(Math.max(...drawn.map(({ width }) => width))).toBeCloseTo(22, 0);
  expect(drawn.at(-1)).toEqual({ width: 10, alpha: 0 });
  expect(stroke.getPoints()).toEqual([
    { x: 100, y: 0 },
    { x: 100, y: 0 },
  ]);
});
