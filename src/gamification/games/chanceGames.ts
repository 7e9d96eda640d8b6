import { useEffect, useEffectEvent } from 'react';

/** A game of chance shows how a play ends that is already decided. */
export type ChanceGameProps = {
  isPlaying: boolean;
  /** How the play ends that is being shown, or was shown last. */
  hasWon: boolean;
  onPlay: () => void;
  /** The play has been asked for and is yet to begin, or the last one has won and leads on: "Play" takes no press. */
  isWaiting: boolean;
  /** The learner has seen how it ended. */
  onDonePlaying: () => void;
};

export type After = (milliseconds: number, run: () => void) => void;

/**
 * Runs with each play, and gives what is to be done at its end. What waits to be done `after` some time ends with the play,
 * also when the learner leaves in the middle of it.
 */
export function useEachPlay(isPlaying: boolean, begin: (after: After) => (() => void) | undefined): void {
  const start = useEffectEvent(begin);
  useEffect(() => {
    if (!isPlaying) return;
    const timers: ReturnType<typeof setTimeout>[] = [];
    const end = start((milliseconds, run) => timers.push(setTimeout(run, milliseconds)));
    return () => {
      timers.forEach(clearTimeout);
      end?.();
    };
  }, [isPlaying]);
}

/** A whole number from 0 up to, but without, `count`. */
export const drawNumber = (count: number) => Math.floor(Math.random() * count);
