import { setMaxListeners } from 'node:events';
import type { SlideData } from '@slides/lesson';
import type { SlideViewClass } from '@slides/views';
import { vi } from 'vitest';
import { PackageRuns } from './PackageRun';
import type { SlideResult, SlideViewOptions } from './SlideView';

/** What slides use of a browser and jsdom lacks. Nothing is laid out there: `data-box="x y width height"` says where. */
export function stubBrowser(): void {
  // All that a slide listens to ends with one signal, and Node takes many for a leak.
  setMaxListeners(0);
  for (const name of ['ResizeObserver', 'IntersectionObserver']) {
    vi.stubGlobal(
      name,
      class {
        observe() {}
        disconnect() {}
      },
    );
  }
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  HTMLElement.prototype.setPointerCapture = () => {};
  HTMLElement.prototype.scrollTo = () => {};
  HTMLElement.prototype.scrollIntoView = () => {};
  HTMLElement.prototype.animate = () => ({ cancel: () => {} }) as Animation;
  HTMLMediaElement.prototype.play = async () => {};
  const context = new Proxy({}, { get: () => () => {}, set: () => true });
  HTMLCanvasElement.prototype.getContext = () => context as never;
  HTMLElement.prototype.getBoundingClientRect = function () {
    const [x = 0, y = 0, width = 0, height = 0] = (this.dataset.box ?? '').split(' ').map(Number);
    return { x, y, width, height, left: x, top: y, right: x + width, bottom: y + height } as DOMRect;
  };
  HTMLElement.prototype.getClientRects = function () {
    return [this.getBoundingClientRect()] as never;
  };
}

/** A slide on screen that is ready to be answered, and what it reports. Needs fake timers. */
export function showSlide(ViewClass: SlideViewClass, data: SlideData = {}, remembered?: unknown, hasStars = true) {
  stubBrowser();
  const element = document.body.appendChild(document.createElement('div'));
  const options = {
    id: 'a',
    type: 'a',
    data,
    metadata: {},
    lessonConfiguration: {},
    lessonId: 'b',
    remembered,
    hasStars,
    endsLesson: true,
    packages: new PackageRuns(new AbortController().signal),
  };
  const view = new ViewClass(element, options as SlideViewOptions<never>);
  const results: SlideResult[] = [];
  view.events.on('complete', (result) => results.push(result));
  view.render();
  view.show();
  vi.advanceTimersByTime(1000);
  return { view, element, results };
}

type Place = [x: number, y: number];

/** Presses an element, at the first of several places, moves through them, and lets go or is cut off. */
export function drag(
  element: Element,
  places: Place[],
  end: 'pointerup' | 'pointercancel' = 'pointerup',
  pointerType = 'touch',
): void {
  const { x, y } = element.getBoundingClientRect();
  const send = (type: string, [clientX, clientY]: Place, buttons = 1) => {
    const event = new MouseEvent(type, { bubbles: true, clientX, clientY, buttons });
    element.dispatchEvent(Object.assign(event, { pointerId: 1, pointerType }));
  };
  send('pointerdown', places.length > 1 ? (places[0] as Place) : [x, y]);
  for (const place of places) send('pointermove', place);
  send(end, places.at(-1) ?? [x, y], 0);
}
