import { onMissing } from '../framework/patience';
import { isSystemSound, type PlayOptions, type SoundCommandSet, soundAddress } from './commands';

/** One sound: its element, and a second one that takes turns with it in loops. */
class Sound {
  readonly main: HTMLAudioElement;
  private second?: HTMLAudioElement;
  private playing?: AbortController;
  private loopTimer?: ReturnType<typeof setTimeout>;
  private fadeTimer?: ReturnType<typeof setInterval>;
  /** There while something is played that has not come to its end. */
  private goOn?: () => void;

  constructor(
    private readonly address: string,
    private isPaused: boolean,
  ) {
    this.main = this.load();
  }

  private load(): HTMLAudioElement {
    const audio = new Audio(this.address);
    audio.preload = 'auto';
    return audio;
  }

  play({ onProgress, onComplete, onError }: PlayOptions): void {
    const { main } = this;
    clearTimeout(this.loopTimer);
    this.playing?.abort();
    this.playing = new AbortController();
    const { signal } = this.playing;
    const fail = (error: { name: string }) => {
      // A pause that comes before the sound has started also ends here, and is no failure.
      if (signal.aborted || error.name === 'AbortError') return;
      this.playing?.abort();
      this.goOn = undefined;
      onError?.(error);
    };
    main.addEventListener('timeupdate', () => onProgress?.(main.currentTime / main.duration || 0), { signal });
    const complete = () => {
      this.goOn = undefined;
      onComplete?.();
    };
    main.addEventListener('ended', complete, { signal });
    main.addEventListener('error', () => fail({ name: 'MediaError' }), { signal });
    const giveUp = () => {
      fail({ name: 'TimeoutError' });
      main.pause();
    };
    onMissing(main, giveUp, signal);
    // A call, or headphones that are pulled out: phones never start again what they have paused, but let a touch do it.
    const touch = () => {
      if (main.paused && !main.ended && !this.isPaused) this.goOn?.();
    };
    for (const type of ['pointerup', 'keydown']) window.addEventListener(type, touch, { capture: true, signal });
    if (main.error) main.load();
    if (main.currentTime > 0) main.currentTime = 0;
    this.goOn = () => void main.play().catch(fail);
    if (!this.isPaused) this.goOn();
  }

  /** What is played goes on later, where it was. What should play meanwhile begins then. */
  pause(isPaused: boolean): void {
    if (isPaused === this.isPaused) return;
    this.isPaused = isPaused;
    if (isPaused) this.main.pause();
    else this.goOn?.();
  }

  /** Does nothing while the sound's length is not known. */
  loop(): boolean {
    const duration = this.main.duration * 1000;
    if (!(duration > 0)) return false;
    this.second ??= this.load();
    const [main, second] = [this.main, this.second];
    const tick = (audio: HTMLAudioElement) => {
      audio.currentTime = 0;
      audio.play().catch(() => undefined);
      this.loopTimer = setTimeout(() => tick(audio === main ? second : main), duration);
    };
    clearTimeout(this.loopTimer);
    tick(main);
    return true;
  }

  /** Moves the volume by `step` at once and at even intervals, until it has arrived or the time is over. */
  fade(duration: number, step: number, whenDone?: () => void): void {
    const interval = duration * Math.abs(step);
    let elapsed = 0;
    clearInterval(this.fadeTimer);
    const change = () => {
      const volume = Math.min(1, Math.max(0, this.main.volume + step));
      this.setVolume(volume);
      elapsed += interval;
      if (volume > 0 && volume < 1 && elapsed < duration) return;
      clearInterval(this.fadeTimer);
      whenDone?.();
    };
    this.fadeTimer = setInterval(change, interval);
    change();
  }

  setVolume(volume: number): void {
    this.main.volume = volume;
    if (this.second) this.second.volume = volume;
  }

  /** A fade ends with its sound: the next time it is as loud as ever. */
  stop(): void {
    clearTimeout(this.loopTimer);
    clearInterval(this.fadeTimer);
    this.goOn = undefined;
    this.main.pause();
    this.second?.pause();
    this.setVolume(1);
  }
}

/** Plays through the browser's media elements: one for each sound, started anew by each play. */
export class Html5AudioSoundDriver implements SoundCommandSet {
  private readonly sounds = new Map<string, Sound>();
  private readonly interrupted = new Set<string>();
  private hasSystemSounds = true;
  private isResting = false;

  private sound(path: string): Sound | undefined {
    const known = this.sounds.get(path);
    if (known || !path || (isSystemSound(path) && !this.hasSystemSounds)) return known;
    const sound = new Sound(soundAddress(path), this.isResting);
    this.sounds.set(path, sound);
    return sound;
  }

  preload: SoundCommandSet['preload'] = (path, _id, callback) => {
    this.sound(path);
    callback?.();
  };

  play: SoundCommandSet['play'] = (path, options = {}) => {
    const playOptions = typeof options === 'function' ? { cb: options } : options;
    this.interrupt(path, false);
    this.sound(path)?.play(playOptions);
    playOptions.cb?.({ name: path });
  };

  stop: SoundCommandSet['stop'] = (path, callback) => {
    this.sounds.get(path)?.stop();
    callback?.();
  };

  stopAll = () => {
    for (const sound of this.sounds.values()) sound.stop();
  };

  loop: SoundCommandSet['loop'] = (path, callback) => {
    const sound = this.sound(path);
    if (!sound || sound.loop()) callback?.();
  };

  fadeIn: SoundCommandSet['fadeIn'] = (path, duration = 2000, step = 0.05) => {
    const sound = this.sound(path);
    this.loop(path);
    sound?.setVolume(0);
    sound?.fade(duration, step);
  };

  fadeOut: SoundCommandSet['fadeOut'] = (path, duration = 2000, step = 0.05) => {
    const sound = this.sounds.get(path);
    sound?.fade(duration, -step, () => sound.stop());
  };

  /** Something else speaks for a while. */
  interrupt(path: string, isInterrupted: boolean): void {
    if (isInterrupted) this.interrupted.add(path);
    else this.interrupted.delete(path);
    this.sounds.get(path)?.pause(this.isResting || isInterrupted);
  }

  /** The learner is away: nothing is heard until they are back. */
  rest(isResting: boolean): void {
    this.isResting = isResting;
    for (const [path, sound] of this.sounds) sound.pause(isResting || this.interrupted.has(path));
  }

  playId = this.play;
  stopId = this.stop;
  loopId = this.loop;

  disableSystemSounds = () => {
    this.hasSystemSounds = false;
  };

  firstSoundPlayed: SoundCommandSet['firstSoundPlayed'] = (callback) => callback(null, true);
}
