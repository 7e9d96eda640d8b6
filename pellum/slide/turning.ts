import type { Stage } from './drag';

interface TurnSettings {
  dial: string;
  /** The part of a whole turn on which the scale lies. */
  reach?: number;
  /** It fills against the clock. */
  isMirrored?: boolean;
}

/**
 * How far around a dial a place in the window is: from 0 at the top to 1 at the end of its scale. When the learner
 * turns on over the top, the dial stays at the end that it has reached.
 */
export function followTurns(stage: Stage, { dial, reach = 1, isMirrored = false }: TurnSettings) {
  let last: number | undefined;
  stage.onEvent('pointerdown', dial, () => {
    last = undefined;
  });
  return (x: number, y: number): number => {
    const { left, top, width, height } = (stage.element.querySelector(dial) as HTMLElement).getBoundingClientRect();
    const angle = Math.atan2(x - left - width / 2, top + height / 2 - y) / (2 * Math.PI);
    const turn = (((isMirrored ? -angle : angle) % 1) + 1) % 1;
    const fraction = turn <= reach ? turn / reach : Number(turn < (1 + reach) / 2);
    last = last !== undefined && Math.abs(fraction - last) > 0.5 ? Math.round(last) : fraction;
    return last;
  };
}
