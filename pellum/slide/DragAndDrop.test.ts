/*
 * Plays drags and clicks on a small question slide and reads the outcome from the target that
 * contains the item, from its `held` class and from the slide's results. `SortingView` ties
 * `DragAndDrop` to the question: a change decides whether it can be finished, and `isRight` looks
 * at where the items ended up.
 */
import { markup } from '@slides/markup/markup';
import { beforeEach, expect, test, vi } from 'vitest';
import { DragAndDrop } from './DragAndDrop';
import { QuestionView } from './QuestionView';
import { drag, showSlide } from './testing';

/** A sketch of a dragging type: all of it but its markup. */
class SortingView extends QuestionView<'list'> {
  /**
   * The points dragged to below fall into these boxes: 50, 50 into the first target, and 50, 250
   * into the one marked `data-right`.
   */
  protected readonly template = () => markup`
    <div class="droppy" data-box="0 0 100 100"></div><div class="droppy" data-right data-box="0 200 100 100"></div>
    <div class="draggy" data-box="0 400 50 50"></div><div class="draggy"></div><button class="btn-done"></button>`;
  private dragAndDrop?: DragAndDrop;

  override render() {
    super.render();
    const [item] = this.element.querySelectorAll<HTMLElement>('.draggy');
    this.dragAndDrop = new DragAndDrop(this, {
      items: '.draggy',
      targets: '.droppy',
      // Only the first item counts, on either target; the second is there to receive the focus.
      onChange: () => this.satisfy(Boolean(item && this.dragAndDrop?.targetOf(item))),
    });
  }

  protected isRight() {
    return Boolean(this.find('[data-right] .draggy'));
  }

  protected answerDetails() {
    return [];
  }
}

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

test('an item stays on the target where it is let go, and goes back when it is taken out of the hand', () => {
  const { element, results } = showSlide(SortingView);
  const item = element.querySelector('.draggy') as HTMLElement;
  drag(item, [[50, 50]]);
  expect(item.closest('.droppy')).toBe(element.querySelector('.droppy'));
  // The same point as in the next drag, so only the cancelling can keep the item off the right
  // target.
  drag(item, [[50, 250]], 'pointercancel');
  expect(item.closest('[data-right]')).toBeNull();
  drag(item, [[50, 250]]);
  element.querySelector<HTMLElement>('.btn-done')?.click();
  expect(results).toMatchObject([{ isCorrect: true }]);
});

test('the click with which some browsers end a drag is none', () => {
  const { element } = showSlide(SortingView);
  const item = element.querySelector('.draggy') as HTMLElement;
  // `detail` is 1 for a single click of a pointer, and 0 for one made by a key or by `click()`.
  const click = () => item.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
  drag(item, [[50, 50]]);
  click();
  expect(item.classList).not.toContain('held');
  // No time has passed since the drag until here; a millisecond later a click counts again.
  vi.advanceTimersByTime(1);
  click();
  expect(item.classList).toContain('held');
});

test('a pen that shakes as it taps drags nothing', () => {
  const { element } = showSlide(SortingView);
  const item = element.querySelector('.draggy') as HTMLElement;
  // About 14 pixels, which still counts as a tap. The click that follows at once is therefore not
  // swallowed as it is after a real drag.
  drag(item, [[0, 0], [10, 10]], 'pointerup', 'pen'); // biome-ignore format: a line
  item.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
  expect(item.classList).toContain('held');
});

test('of quick taps in one place, each second one does nothing', () => {
  const { element } = showSlide(SortingView);
  const item = element.querySelector('.draggy') as HTMLElement;
  const isHeld = Array.from({ length: 4 }, () => {
    item.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
    return item.classList.contains('held');
  });
  // The first tap picks up, the third puts down; the second and fourth change nothing.
  expect(isHeld).toEqual([true, true, false, false]);
});

test('keys and taps pick an item up, put it down, and go on with the next one', () => {
  const { element } = showSlide(SortingView);
  const [item, next] = element.querySelectorAll<HTMLElement>('.draggy');
  const target = element.querySelector('[data-right]') as HTMLElement;
  item?.click();
  // A target can be reached by the Tab key once an item is held.
  expect(target.tabIndex).toBe(0);
  target.click();
  expect(target.contains(item as Node)).toBe(true);
  // The focus moves on by itself, so that someone using keys need not search for the next item.
  expect(document.activeElement).toBe(next);
  expect(element.classList).toContain('state-touched');
});
