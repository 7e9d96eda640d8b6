import { EventBus } from '@slides/EventBus';
import { Timer } from './Timer';

type Handler<Type extends keyof HTMLElementEventMap> = (target: HTMLElement, event: HTMLElementEventMap[Type]) => void;

/**
 * For so many milliseconds, what comes on screen takes no press: it may have come under the finger that has just pressed
 * something else, and the second half of a double tap would hit it.
 */
export const introTime = 500;

/**
 * The same for what ends a game or a question. Nobody knows when it comes, and it stands where the answers were: a press
 * that was meant for one of them takes longer to hold back.
 */
export const outroTime = 900;

/**
 * A part of the page with its behaviour. It listens on its own element for what happens to the elements inside, so that
 * markup can change under it; whatever it listens to or waits for ends with it.
 */
export abstract class View<Events extends object = Record<never, never>> {
  /** What the view tells the ones around it. */
  readonly events = new EventBus<Events>();
  private readonly life = new AbortController();
  /** Aborts when the view is destroyed. */
  readonly gone = this.life.signal;

  constructor(readonly element: HTMLElement) {}

  protected find<Found extends HTMLElement = HTMLElement>(selector: string): Found | null {
    return this.element.querySelector<Found>(selector);
  }

  /** Calls back with the matching element at or around the place where the event happened. */
  onEvent<Type extends keyof HTMLElementEventMap>(type: Type, selector: string, handler: Handler<Type>): void {
    const listener = (event: HTMLElementEventMap[Type]) => {
      const target = (event.target as Element).closest<HTMLElement>(selector);
      if (target && this.element.contains(target)) handler(target, event);
    };
    // Media and scroll events do not bubble, but they are captured on their way down.
    this.element.addEventListener(type, listener, { signal: this.gone, capture: true });
  }

  /** A tap is a click: one for each touch, mouse press or key, whatever the device. */
  onTap(selector: string, handler: Handler<'click'>): void {
    this.onEvent('click', selector, handler);
  }

  protected timer(): Timer {
    return new Timer(this.gone);
  }

  destroy(): void {
    this.life.abort();
  }
}
