import { i18n } from '../phrases/PlayerI18n';
import { type Drag, inputEnd, type Stage } from './drag';
import { Homes } from './homes';
import { asButton } from './keys';
import { glide, lift, rearrange } from './motion';
import { moveText, nameOf, nameParts, noteWhere, placeAmong, wordsOf } from './words';
import './dragging.css';

interface DragAndDropOptions {
  items: string;
  targets: string;
  /** How many items a target holds. The first one makes room for one more, and goes home. */
  room?: number;
  /** Whether the target takes the item; where it doesn't, the item goes back. */
  accepts?: (item: HTMLElement, target: HTMLElement) => boolean;
  /** Lays an item into a target: at its end, unless the type knows better. */
  lay?: (item: HTMLElement, target: HTMLElement) => void;
  /** An item lies elsewhere now. */
  onChange: (item: HTMLElement) => void;
}

const shareOf = (part: DOMRect, whole: DOMRect) => {
  const width = Math.min(part.right, whole.right) - Math.max(part.left, whole.left);
  const height = Math.min(part.bottom, whole.bottom) - Math.max(part.top, whole.top);
  const smaller = Math.min(part.width * part.height, whole.width * whole.height);
  return width > 0 && height > 0 ? (width * height) / smaller : 0;
};

/**
 * Items that are put into targets: dragged there, or picked up by a tap or a key and put down by the next one. The item
 * really moves into the target, so that it stays there whatever becomes of the window. The target under an item is
 * "active". Screen readers hear where an item has gone, and find there what lies where.
 */
export class DragAndDrop {
  private readonly homes = new Homes();
  /** What each target is called, whatever lies in it. */
  private readonly names = new Map<HTMLElement, string>();
  private held?: HTMLElement;
  private over?: HTMLElement;

  constructor(
    private readonly stage: Stage,
    private readonly options: DragAndDropOptions,
  ) {
    const { items, targets } = options;
    nameParts(this.all(items).map(asButton));
    for (const [i, target] of this.all(targets).entries()) {
      this.names.set(target, wordsOf(target) || placeAmong(i, this.all(targets)));
    }
    this.showNames();
    stage.onDrag(items, {
      onStart: ({ element }) => {
        this.release();
        lift(element);
      },
      onMove: (drag) => this.follow(drag),
      onEnd: ({ element }, isCancelled) => this.drop(element, isCancelled ? undefined : this.over, isCancelled),
    });
    stage.onSingleTap(`${items}, ${targets}`, (element) => this.tap(element));
    stage.onEvent('keydown', '*', (_, event) => event.key === 'Escape' && this.held && this.release(true));
    stage.element.addEventListener(inputEnd, () => this.release(), { signal: stage.gone });
  }

  private all(selector: string): HTMLElement[] {
    return [...this.stage.element.querySelectorAll<HTMLElement>(selector)];
  }

  /** Buttons, while something is held that can go there. Gaps can always be read. */
  private showNames(): void {
    for (const item of this.all(this.options.items)) {
      const target = this.targetOf(item);
      noteWhere(asButton(item), target && this.names.get(target));
    }
    for (const [target, name] of this.names) {
      const items = this.itemsIn(target).map((item) => nameOf(asButton(item)));
      const isGap = !items.length && !wordsOf(target);
      const role = this.held ? 'button' : isGap && 'group';
      for (const state of ['role', 'aria-label', 'tabindex']) target.removeAttribute(state);
      if (!role) continue;
      target.setAttribute('role', role);
      target.setAttribute('aria-label', [name, ...items].join(', '));
      if (this.held) target.tabIndex = 0;
    }
  }

  /** Where the item lies, when not at home. */
  targetOf(item: HTMLElement): HTMLElement | undefined {
    return item.closest<HTMLElement>(this.options.targets) ?? undefined;
  }

  itemsIn(target: HTMLElement): HTMLElement[] {
    return [...target.querySelectorAll<HTMLElement>(this.options.items)];
  }

  /** Puts an item into a target, or home, and asks nobody. */
  put(item: HTMLElement, target: HTMLElement | undefined): void {
    const { room = Number.POSITIVE_INFINITY, lay = (one, place) => place.append(one) } = this.options;
    const others = target ? this.itemsIn(target).filter((other) => other !== item) : [];
    const leaving = others.slice(0, Math.max(0, others.length + 1 - room));
    rearrange(this.all(this.options.items), () => {
      item.style.translate = '';
      for (const other of leaving) this.homes.takeBack(other);
      if (!target) this.homes.takeBack(item);
      else if (this.targetOf(item) !== target) {
        this.homes.keep(item);
        lay(item, target);
      }
    });
    this.showNames();
  }

  private follow({ element, x, y, dx, dy }: Drag): void {
    element.style.translate = `${dx}px ${dy}px`;
    this.mark(this.targetUnder(element, x, y));
  }

  /** The target under the finger, or else the one that the item covers most. */
  private targetUnder(item: HTMLElement, x: number, y: number): HTMLElement | undefined {
    const box = item.getBoundingClientRect();
    const shares = this.all(this.options.targets).map((target) => {
      const place = target.getBoundingClientRect();
      const isUnderFinger = x >= place.left && x <= place.right && y >= place.top && y <= place.bottom;
      return { target, share: isUnderFinger ? 2 : shareOf(box, place) };
    });
    const [best] = shares.sort((one, other) => other.share - one.share);
    return best && best.share > 0.25 ? best.target : undefined;
  }

  private mark(target: HTMLElement | undefined): void {
    if (target === this.over) return;
    this.over?.classList.remove('active');
    target?.classList.add('active');
    this.over = target;
  }

  private drop(item: HTMLElement, target: HTMLElement | undefined, isCancelled = false): void {
    item.classList.remove('dragging');
    this.mark(undefined);
    const before = this.targetOf(item);
    const isRefused = target && target !== before && this.options.accepts?.(item, target) === false;
    const place = isCancelled || isRefused ? before : target;
    const others = place ? this.itemsIn(place) : [];
    glide(this.all(this.options.items), () => {
      this.put(item, place);
      if (place === before) return;
      this.tellMove(item, others);
      this.options.onChange(item);
      // A target grows with what lies in it.
      this.stage.fit();
    });
  }

  private tellMove(item: HTMLElement, others: HTMLElement[]): void {
    const target = this.targetOf(item);
    const gone = others.filter((other) => !this.targetOf(other));
    // By then the focus is where the keys go on.
    queueMicrotask(() => {
      this.stage.say(moveText(asButton(item), target && this.names.get(target)));
      for (const other of gone) this.stage.say(`${nameOf(asButton(other))}: ${i18n('heard.taken-back')}`);
    });
  }

  /** The first tap picks an item up, the next one puts it down: on a target, or where it was. */
  private tap(element: HTMLElement): void {
    const { held } = this;
    const target = element.closest<HTMLElement>(this.options.targets) ?? undefined;
    const isItem = element.matches(this.options.items);
    this.release(held === element);
    if (held && held !== element && target) {
      const items = this.all(this.options.items);
      const place = items.indexOf(held);
      this.drop(held, target);
      // Keys go on with what is still to be put somewhere: the item itself, where the target has refused it.
      const next = [...items.slice(place), ...items.slice(0, place)].find((item) => !this.targetOf(item));
      asButton(next ?? held).focus({ preventScroll: true });
    } else if (isItem && held !== element) this.hold(element);
  }

  private hold(item: HTMLElement): void {
    this.held = item;
    item.classList.add('held');
    asButton(item).setAttribute('aria-pressed', 'true');
    this.showNames();
    const targets = this.all(this.options.targets);
    // Fingers see where it can go; keys and screen readers are taken there.
    const free = targets.find((target) => !this.itemsIn(target).length) ?? targets[0];
    if (asButton(item).matches(':focus-visible')) free?.focus();
  }

  private release(takesFocus = false): void {
    const { held } = this;
    if (!held) return;
    this.held = undefined;
    held.classList.remove('held');
    asButton(held).setAttribute('aria-pressed', 'false');
    this.showNames();
    if (takesFocus) asButton(held).focus({ preventScroll: true });
  }
}
