/** What slides and shell ask of the player's sound, whichever way the device plays it. */

type Callback = (played: { name: string }) => void;

export interface PlayOptions {
  cb?: Callback;
  /** From 0 to 1. */
  onProgress?: (fraction: number) => void;
  /** The sound has played to its end. */
  onComplete?: () => void;
  /** The sound can't be played. "NotAllowedError" means that the learner has to touch the page first. */
  onError?: (error: { name: string }) => void;
}

export interface SoundCommandSet {
  preload(path: string, id?: string, callback?: () => void): void;
  play(path: string, options?: Callback | PlayOptions): void;
  stop(path: string, callback?: () => void): void;
  stopAll(): void;
  /** Calls back once the loop runs. */
  loop(path: string, callback?: () => void): void;
  /** Starts the sound as a loop. `step` is the share of the volume that each step adds. */
  fadeIn(path: string, duration?: number, step?: number): void;
  fadeOut(path: string, duration?: number, step?: number): void;
  /** The same commands under their other names. */
  playId: SoundCommandSet['play'];
  stopId: SoundCommandSet['stop'];
  loopId: SoundCommandSet['loop'];
  /** From now on, no system sound is loaded. */
  disableSystemSounds(): void;
  /** Lets the page be heard from now on. Only counts during a touch. */
  playEmpty?(callback?: () => void): void;
  /** Whether sound can start now. */
  firstSoundPlayed?(callback: (error: unknown, isUnlocked: boolean) => void): void;
}

export const isSystemSound = (path: string) => path.includes('system:');

/** "system:correct" is one of the player's own sounds; a path without a file's ending means an MP3 file. */
export function soundAddress(path: string): string {
  const address = path.replace('system:', 'audio/');
  return /\.[^.]+$/.test(address) ? address : `${address}.mp3`;
}
