import type { Scale } from '@slides/scale';
import type { Stage } from './drag';

interface KnobOptions {
  knob: string;
  scale: Scale;
  /** Where a tap or a drag moves the knob: the track, as a rule. */
  area: string;
  /** How far along the scale a place in the window is, from 0 to 1. */
  fractionAt: (x: number, y: number) => number;
  /** Drags go one way only; the other one is left to scrolling. */
  along?: 'x' | 'y';
  /** Higher values are on the left. */
  isMirrored?: boolean;
  /** What is being set, for screen readers. */
  label: string;
  /** The value as it is written beside the knob. */
  textOf?: (value: number) => string;
  /** Shows a value that the learner has chosen. */
  onChange: (value: number) => void;
}

/** What is moved along a scale: by finger, mouse or keys, and a slider to screen readers. */
export class Knob {
  value?: number;
  private readonly element: HTMLElement;

  constructor(
    stage: Stage,
    private readonly options: KnobOptions,
  ) {
    const { knob, area, scale, along, label, fractionAt } = options;
    this.element = stage.element.querySelector(knob) as HTMLElement;
    const states = { role: 'slider', tabindex: 0, 'aria-label': label };
    const ends = { 'aria-valuemin': scale.least, 'aria-valuemax': scale.most, 'aria-valuenow': scale.least };
    for (const [name, value] of Object.entries({ ...states, ...ends })) this.element.setAttribute(name, String(value));
    stage.onDrag(area, {
      along,
      onStart: () => this.element.classList.add('dragging'),
      onMove: ({ x, y }) => this.moveTo(scale.valueAt(fractionAt(x, y))),
      onEnd: () => this.element.classList.remove('dragging'),
    });
    stage.onTap(area, (_, { detail, clientX, clientY }) => {
      // A click by key has no position (`detail` is 0).
      if (detail) this.moveTo(scale.valueAt(fractionAt(clientX, clientY)));
      this.element.focus({ preventScroll: true });
    });
    stage.onEvent('keydown', knob, (_, event) => stage.takesInput && this.press(event));
  }

  moveTo(value: number): void {
    if (value === this.value) return;
    this.value = value;
    const { textOf = String, onChange } = this.options;
    this.element.setAttribute('aria-valuenow', String(value));
    this.element.setAttribute('aria-valuetext', textOf(value));
    onChange(value);
  }

  private press(event: KeyboardEvent): void {
    const { scale, isMirrored } = this.options;
    const { least, most } = scale;
    const value = this.value ?? least;
    const onwards = isMirrored ? -1 : 1;
    const targets: Record<string, number> = {
      ArrowUp: scale.step(value, 1),
      ArrowDown: scale.step(value, -1),
      ArrowRight: scale.step(value, onwards),
      ArrowLeft: scale.step(value, -onwards),
      PageUp: scale.step(value, 10),
      PageDown: scale.step(value, -10),
      Home: least,
      End: most,
    };
    const target = targets[event.key];
    if (target === undefined) return;
    event.preventDefault();
    this.moveTo(target);
  }
}
