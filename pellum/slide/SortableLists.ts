import { type Drag, inputEnd, type Stage } from './drag';
import { Homes } from './homes';
import { arrowStep, asButton } from './keys';
import { endEntrance, lift, rearrange } from './motion';
import { moveText, nameParts, noteWhere, placeAmong } from './words';
import './dragging.css';

interface SortableOptions {
  items: string;
  /** The elements whose children the items are. With several, items also go from one to another. */
  lists: string;
  /** The list in which every item has a place of its own. A tap sends items from there to the end of the other, and back. */
  homes?: string;
  /** An element inside a list that shows where the item in the learner's hand will lie. */
  placeholder?: string;
  onChange: () => void;
}

const isInside = (element: HTMLElement, x: number, y: number) => {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return x >= left && x <= right && y >= top && y <= bottom;
};

/**
 * Items in an order that the learner changes: by dragging one, or by picking it up with a tap or a key, and then by
 * arrow keys or a tap on the place where it goes. The others make room at once. What is seen to move is the button of an
 * item: what else the item has, such as its number, belongs to the place.
 */
export class SortableLists {
  private held?: HTMLElement;
  /** The item that made room last; it stays until the finger has left it. */
  private passed?: HTMLElement;
  /** Where the item would lie without the finger, seen from where it was taken. */
  private shift = { x: 0, y: 0 };
  private origin?: { list: HTMLElement; next: Element | null };
  private readonly homes = new Homes();

  constructor(
    private readonly stage: Stage,
    private readonly options: SortableOptions,
  ) {
    nameParts(this.items.map(asButton));
    this.showPlaces();
    stage.onDrag(options.items, {
      onStart: ({ element }) => this.take(element),
      onMove: (drag) => this.follow(drag),
      onEnd: ({ element }, isCancelled) => this.letGo(element, isCancelled),
    });
    stage.onSingleTap(`${options.items}, ${options.lists}`, (element) => this.tap(element));
    stage.onEvent('keydown', options.items, (item, event) => this.press(item, event));
    stage.element.addEventListener(inputEnd, () => this.release(), { signal: stage.gone });
  }

  /** All items, in their order. */
  get items(): HTMLElement[] {
    return [...this.stage.element.querySelectorAll<HTMLElement>(this.options.items)];
  }

  /** Puts these items into a list, in this order, and asks nobody. Others that lie there go home. */
  arrange(list: HTMLElement, items: HTMLElement[]): void {
    rearrange(this.items.map(asButton), () => {
      for (const item of this.items) {
        const isLeft = !items.includes(item) && this.listOf(item) === list;
        if (isLeft) this.homes.takeBack(item);
      }
      for (const item of items) this.layInto(list, item);
    });
    this.showPlaces();
  }

  /** None at home. */
  private placeOf(item: HTMLElement): string | undefined {
    const list = this.listOf(item);
    const siblings = this.items.filter((other) => this.listOf(other) === list);
    return this.isHome(list) ? undefined : placeAmong(siblings.indexOf(item), siblings);
  }

  /** For screen readers. What a tap takes out of its home is "pressed" from then on. */
  private showPlaces(): void {
    for (const item of this.items) {
      const place = this.placeOf(item);
      noteWhere(asButton(item), place);
      if (this.options.homes) asButton(item).setAttribute('aria-pressed', String(place !== undefined));
    }
  }

  private get lists(): HTMLElement[] {
    return [...this.stage.element.querySelectorAll<HTMLElement>(this.options.lists)];
  }

  private listOf(item: HTMLElement): HTMLElement {
    return item.closest(this.options.lists) as HTMLElement;
  }

  private isHome(list: HTMLElement | undefined): boolean {
    return Boolean(this.options.homes && list?.matches(this.options.homes));
  }

  private take(item: HTMLElement): void {
    this.release();
    endEntrance(item);
    lift(item, asButton(item));
    this.shift = { x: 0, y: 0 };
    this.passed = undefined;
    this.origin = { list: item.parentElement as HTMLElement, next: item.nextElementSibling };
  }

  private follow({ element, x, y, dx, dy }: Drag): void {
    this.makeRoom(element, x, y);
    asButton(element).style.translate = `${dx + this.shift.x}px ${dy + this.shift.y}px`;
    this.showPlace(element);
  }

  private makeRoom(item: HTMLElement, x: number, y: number): void {
    const list = this.lists.find((one) => isInside(one, x, y));
    const sibling = this.isHome(list) ? undefined : this.items.find((one) => one !== item && isInside(one, x, y));
    const isElsewhere = list && list !== this.listOf(item);
    if (sibling === this.passed && !isElsewhere) return;
    this.passed = sibling;
    if (!sibling && !isElsewhere) return;
    const before = item.getBoundingClientRect();
    rearrange(this.items.filter((other) => other !== item).map(asButton), () =>
      sibling ? this.moveTo(item, sibling) : list && this.layInto(list, item),
    );
    const after = item.getBoundingClientRect();
    this.shift.x += before.left - after.left;
    this.shift.y += before.top - after.top;
  }

  /** In its home list every item returns to its own place. */
  private layInto(list: HTMLElement, item: HTMLElement, next: Element | null = null): void {
    if (this.isHome(list)) this.homes.takeBack(item);
    else {
      this.leave(item);
      list.insertBefore(item, next);
    }
  }

  private leave(item: HTMLElement): void {
    if (this.isHome(this.listOf(item))) this.homes.keep(item);
  }

  private showPlace(item?: HTMLElement): void {
    const place = this.options.placeholder && this.stage.element.querySelector<HTMLElement>(this.options.placeholder);
    if (!place) return;
    const isHere = Boolean(item && this.listOf(item).contains(place));
    place.classList.toggle('active', isHere);
    if (!item || !isHere) return;
    const { offsetLeft: left, offsetTop: top, offsetWidth: width, offsetHeight: height } = item;
    for (const [name, size] of Object.entries({ left, top, width, height })) place.style.setProperty(name, `${size}px`);
  }

  /** Takes the place of the other item, which moves up towards the place that was left. */
  private moveTo(item: HTMLElement, other: HTMLElement): void {
    const isAhead = item.parentElement === other.parentElement && this.items.indexOf(item) < this.items.indexOf(other);
    this.leave(item);
    if (isAhead) other.after(item);
    else other.before(item);
  }

  private letGo(item: HTMLElement, isCancelled: boolean): void {
    item.classList.remove('dragging');
    const button = asButton(item);
    rearrange([button], () => {
      button.style.translate = '';
      if (isCancelled && this.origin) this.layInto(this.origin.list, item, this.origin.next);
    });
    this.showPlace();
    if (!isCancelled) this.onMove(item);
  }

  private onMove(item: HTMLElement): void {
    this.showPlaces();
    this.stage.say(moveText(asButton(item), this.placeOf(item)));
    this.options.onChange();
  }

  private tap(element: HTMLElement): void {
    const { held } = this;
    const isItem = element.matches(this.options.items);
    if (this.options.homes) {
      if (isItem) this.hop(element);
      return;
    }
    this.release();
    if (!held) {
      if (isItem) this.hold(element);
    } else if (held !== element) {
      this.change(held, () => (isItem ? this.moveTo(held, element) : element.append(held)));
    }
  }

  /** From home to the end of the other list, or back. */
  private hop(item: HTMLElement): void {
    const isAtHome = this.isHome(this.listOf(item));
    const goal = this.lists.find((list) => this.isHome(list) !== isAtHome);
    if (goal) this.change(item, () => this.layInto(goal, item));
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
    const isHeld = this.options.homes ? !this.isHome(this.listOf(item)) : item === this.held;
    if (!step || !isHeld || !this.stage.takesInput) return;
    event.preventDefault();
    const siblings = this.items.filter((other) => this.listOf(other) === this.listOf(item));
    const other = siblings[siblings.indexOf(item) + step];
    const list = this.lists[this.lists.indexOf(this.listOf(item)) + step];
    if (other) this.change(item, () => this.moveTo(item, other));
    else if (list && !this.options.homes) this.change(item, () => (step > 0 ? list.prepend(item) : list.append(item)));
  }

  private change(item: HTMLElement, move: () => void): void {
    rearrange(this.items.map(asButton), move);
    this.onMove(item);
  }
}
