import { type Drag, inputEnd, type Stage } from './drag';
import { arrowStep, asButton } from './keys';
import { glide } from './motion';
import './dragging.css';

interface SortableOptions {
  items: string;
  /** The elements whose children the items are. With several, items also go from one to another. */
  lists: string;
  onChange: () => void;
}

const isInside = (element: HTMLElement, x: number, y: number) => {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return x >= left && x <= right && y >= top && y <= bottom;
};

/**
 * Items in an order that the learner changes: by dragging one, or by picking it up with a tap or a key, and then by
 * arrow keys or a tap on the place where it goes. The others make room at once.
 */
export class SortableLists {
  private held?: HTMLElement;
  /** The item that made room last; it stays until the finger has left it. */
  private passed?: HTMLElement;
  /** Where the item would lie without the finger, seen from where it was taken. */
  private shift = { x: 0, y: 0 };
  private origin?: { list: HTMLElement; next: Element | null };

  constructor(
    private readonly stage: Stage,
    private readonly options: SortableOptions,
  ) {
    for (const item of this.items) asButton(item);
    stage.onDrag(options.items, {
      onStart: ({ element }) => this.take(element),
      onMove: (drag) => this.follow(drag),
      onEnd: ({ element }, isCancelled) => this.letGo(element, isCancelled),
    });
    stage.onTap(`${options.items}, ${options.lists}`, (element) => this.tap(element));
    stage.onEvent('keydown', options.items, (item, event) => this.press(item, event));
    stage.element.addEventListener(inputEnd, () => this.release(), { signal: stage.gone });
  }

  /** All items, in their order. */
  get items(): HTMLElement[] {
    return [...this.stage.element.querySelectorAll<HTMLElement>(this.options.items)];
  }

  private get lists(): HTMLElement[] {
    return [...this.stage.element.querySelectorAll<HTMLElement>(this.options.lists)];
  }

  private listOf(item: HTMLElement): HTMLElement {
    return item.closest(this.options.lists) as HTMLElement;
  }

  private take(item: HTMLElement): void {
    this.release();
    item.classList.add('dragging');
    this.shift = { x: 0, y: 0 };
    this.passed = undefined;
    this.origin = { list: item.parentElement as HTMLElement, next: item.nextElementSibling };
  }

  private follow({ element, x, y, dx, dy }: Drag): void {
    this.makeRoom(element, x, y);
    element.style.translate = `${dx + this.shift.x}px ${dy + this.shift.y}px`;
  }

  private makeRoom(item: HTMLElement, x: number, y: number): void {
    const sibling = this.items.find((other) => other !== item && isInside(other, x, y));
    const list = this.lists.find((one) => isInside(one, x, y));
    const isElsewhere = list && list !== this.listOf(item);
    if (sibling === this.passed && !isElsewhere) return;
    this.passed = sibling;
    if (!sibling && !isElsewhere) return;
    const before = item.getBoundingClientRect();
    glide(
      this.items.filter((other) => other !== item),
      () => (sibling ? this.moveTo(item, sibling) : list?.append(item)),
    );
    const after = item.getBoundingClientRect();
    this.shift.x += before.left - after.left;
    this.shift.y += before.top - after.top;
  }

  /** Takes the place of the other item, which moves up towards the place that was left. */
  private moveTo(item: HTMLElement, other: HTMLElement): void {
    const isAhead = item.parentElement === other.parentElement && this.items.indexOf(item) < this.items.indexOf(other);
    if (isAhead) other.after(item);
    else other.before(item);
  }

  private letGo(item: HTMLElement, isCancelled: boolean): void {
    item.classList.remove('dragging');
    glide([item], () => {
      item.style.translate = '';
      if (isCancelled) this.origin?.list.insertBefore(item, this.origin.next);
    });
    if (!isCancelled) this.options.onChange();
  }

  private tap(element: HTMLElement): void {
    const { held } = this;
    const isItem = element.matches(this.options.items);
    this.release();
    if (!held) {
      if (isItem) this.hold(element);
    } else if (held !== element) {
      this.change(() => (isItem ? this.moveTo(held, element) : element.append(held)));
    }
  }

  private hold(item: HTMLElement): void {
    this.held = item;
    item.classList.add('held');
    asButton(item).setAttribute('aria-pressed', 'true');
  }

  private release(): void {
    this.held?.classList.remove('held');
    if (this.held) asButton(this.held).setAttribute('aria-pressed', 'false');
    this.held = undefined;
  }

  private press(item: HTMLElement, event: KeyboardEvent): void {
    if (event.key === 'Escape') this.release();
    const step = arrowStep(event);
    if (!step || item !== this.held || !this.stage.takesInput) return;
    event.preventDefault();
    const siblings = this.items.filter((other) => this.listOf(other) === this.listOf(item));
    const other = siblings[siblings.indexOf(item) + step];
    const list = this.lists[this.lists.indexOf(this.listOf(item)) + step];
    if (other) this.change(() => this.moveTo(item, other));
    else if (list) this.change(() => (step > 0 ? list.prepend(item) : list.append(item)));
  }

  private change(move: () => void): void {
    glide(this.items, move);
    this.options.onChange();
  }
}
