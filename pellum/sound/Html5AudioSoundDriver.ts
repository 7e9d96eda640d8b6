import { onMissing } from '../framework/patience';
import { isSystemSound, type PlayOptions, type SoundCommandSet, soundAddress } from './commands';

/** One sound: its element, and a second one that takes turns with it in loops. */
class Sound {
  readonly main: HTMLAudioElement;
  private second?: HTMLAudioElement;
  private playing?: AbortController;
  private loopTimer?: ReturnType<typeof setTimeout>;
  private fadeTimer?: ReturnType<typeof setInterval>;

  constructor(private readonly address: string) {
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
      onError?.(error);
    };
    main.addEventListener('timeupdate', () => onProgress?.(main.currentTime / main.duration || 0), { signal });
    main.addEventListener('ended', () => onComplete?.(), { signal });
    main.addEventListener('error', () => fail({ name: 'MediaError' }), { signal });
    const giveUp = () => {
      fail({ name: 'TimeoutError' });
      main.pause();
    };
    onMissing(main, giveUp, signal);
    if (main.error) main.load();
    if (main.currentTime > 0) main.currentTime = 0;
    main.play().catch(fail);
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
    this.main.pause();
    this.second?.pause();
    this.setVolume(1);
  }
}

/** Plays through the browser's media elements: one for each sound, started anew by each play. */
export class Html5AudioSoundDriver implements SoundCommandSet {
  private readonly sounds = new Map<string, Sound>();
  private hasSystemSounds = true;

  private sound(path: string): Sound | undefined {
    const known = this.sounds.get(path);
    if (known || !path || (isSystemSound(path) && !this.hasSystemSounds)) return known;
    const sound = new Sound(soundAddress(path));
    this.sounds.set(path, sound);
    return sound;
  }

  preload: SoundCommandSet['preload'] = (path, _id, callback) => {
    this.sound(path);
    callback?.();
  };

  play: SoundCommandSet['play'] = (path, options = {}) => {
    const playOptions = typeof options === 'function' ? { cb: options } : options;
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

  playId = this.play;
  stopId = this.stop;
  loopId = this.loop;

  disableSystemSounds = () => {
    this.hasSystemSounds = false;
  };

  firstSoundPlayed: SoundCommandSet['firstSoundPlayed'] = (callback) => callback(null, true);
}
