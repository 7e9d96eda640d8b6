import { publications } from '../host';
import { isSystemSound, type PlayOptions, type SoundCommandSet, soundAddress } from './commands';

const contextClass = () =>
  globalThis.AudioContext ?? (globalThis as { webkitAudioContext?: typeof AudioContext }).webkitAudioContext;

/** A page that was opened as a file may not read the files beside it. */
export const canDecodeSounds = () => Boolean(contextClass()) && location.protocol !== 'file:';

interface Playback {
  source: AudioBufferSourceNode;
  volume: AudioParam;
}

interface Sound {
  loaded?: Promise<AudioBuffer>;
  /** What is being heard, the latest at the end. */
  playbacks: Playback[];
  /** Ends what is still on its way. */
  stopping: AbortController;
}

/** Plays decoded sounds: each play comes at once, and over those that are still to be heard. */
export class WebAudioSoundDriver implements SoundCommandSet {
  private context?: Promise<AudioContext>;
  private followsVideo = false;
  private isUnlocked = false;
  private hasSystemSounds = true;
  private readonly sounds = new Map<string, Sound>();
  private heldPreloads: (() => void)[] = [];

  constructor() {
    publications.on('video-play', () => {
      this.followsVideo ||= !this.context;
    });
    const touched = new AbortController();
    const unlock = () => {
      touched.abort();
      this.playEmpty();
    };
    for (const type of ['click', 'touchend', 'touchstart']) {
      window.addEventListener(type, unlock, { capture: true, signal: touched.signal });
    }
  }

  private getContext(): Promise<AudioContext> {
    this.context ??= this.createContext();
    return this.context;
  }

  private async createContext(): Promise<AudioContext> {
    const Context = contextClass();
    const context = new Context();
    if (!this.followsVideo) return context;
    // On some phones the first context after a video keeps the video's pace, and sounds come too high or too low.
    await context.close();
    return new Context();
  }

  private sound(path: string): Sound {
    const sound = this.sounds.get(path) ?? { playbacks: [], stopping: new AbortController() };
    this.sounds.set(path, sound);
    return sound;
  }

  /** Brings nothing for a system sound that came too late to be loaded. */
  private load(path: string): Promise<AudioBuffer> | undefined {
    const sound = this.sound(path);
    const { signal } = sound.stopping;
    const load = async () => {
      // What was loaded ahead is not fetched again.
      const response = await fetch(soundAddress(path), { cache: 'force-cache', signal });
      const context = await this.getContext();
      return context.decodeAudioData(await response.arrayBuffer());
    };
    if (this.hasSystemSounds || !isSystemSound(path)) sound.loaded = load();
    return sound.loaded;
  }

  private async start(path: string, options: PlayOptions, loop = false): Promise<void> {
    const { cb, onProgress, onComplete, onError } = options;
    const sound = this.sound(path);
    const { signal } = sound.stopping;
    const loaded = this.load(path);
    if (!loaded) return cb?.({ name: path });
    this.isUnlocked = true;
    try {
      const [buffer, context] = await Promise.all([loaded, this.getContext()]);
      signal.throwIfAborted();
      if (loop && !buffer.duration) return;
      // A phone call, for example, suspends the audio context.
      if (context.state !== 'running') context.resume().catch(() => undefined);
      // Earlier loops play to their end and stop.
      for (const { source } of sound.playbacks) source.loop = false;
      const [source, gain] = [context.createBufferSource(), context.createGain()];
      Object.assign(source, { buffer, loop });
      source.connect(gain).connect(context.destination);
      const playback = { source, volume: gain.gain };
      sound.playbacks.push(playback);
      const startTime = context.currentTime;
      const report = () => onProgress?.(Math.min(1, (context.currentTime - startTime) / buffer.duration));
      const progress = onProgress && setInterval(report, 20);
      source.onended = () => {
        clearInterval(progress);
        sound.playbacks = sound.playbacks.filter((other) => other !== playback);
        onProgress?.(1);
        onComplete?.();
      };
      source.start();
      cb?.({ name: path });
    } catch (error) {
      if (!signal.aborted) onError?.(error as Error);
    }
  }

  preload: SoundCommandSet['preload'] = (path, id, callback) => {
    if (!this.isUnlocked) {
      this.heldPreloads.push(() => this.preload(path, id, callback));
      return;
    }
    this.load(path)?.catch(() => undefined);
    callback?.();
  };

  play: SoundCommandSet['play'] = (path, options = {}) =>
    void this.start(path, typeof options === 'function' ? { cb: options } : options);

  loop: SoundCommandSet['loop'] = (path, callback) => void this.start(path, { cb: () => callback?.() }, true);

  /** Moves the latest playback's volume by `step` at once and at even intervals, as often as leads from silence to full. */
  private fade(path: string, duration: number, step: number, whenDone?: (playback: Playback) => void): void {
    const playback = this.sound(path).playbacks.at(-1);
    if (!playback) {
      console.log('get audio err', 'no audio playing');
      return;
    }
    let stepsLeft = Math.round(1 / Math.abs(step));
    const change = () => {
      playback.volume.value = Math.min(1, Math.max(0, playback.volume.value + step));
      stepsLeft -= 1;
      if (stepsLeft > 0) return;
      clearInterval(timer);
      whenDone?.(playback);
    };
    const timer = setInterval(change, duration * Math.abs(step));
    change();
  }

  fadeIn: SoundCommandSet['fadeIn'] = (path, duration = 2000, step = 0.05) =>
    this.loop(path, () => {
      const playback = this.sound(path).playbacks.at(-1);
      if (playback) playback.volume.value = 0;
      this.fade(path, duration, step);
    });

  fadeOut: SoundCommandSet['fadeOut'] = (path, duration = 2000, step = 0.05) =>
    this.fade(path, duration, -step, ({ source }) => source.stop());

  stop: SoundCommandSet['stop'] = (path, callback) => {
    const sound = this.sound(path);
    sound.stopping.abort();
    sound.stopping = new AbortController();
    for (const { source } of sound.playbacks) source.stop();
    callback?.();
  };

  stopAll = () => {
    for (const path of this.sounds.keys()) this.stop(path);
  };

  /** Plays half a second of silence: phones that wait for a touch let the page be heard from then on. */
  playEmpty = async (callback?: () => void): Promise<void> => {
    try {
      const context = await this.getContext();
      if (!this.isUnlocked || context.state !== 'running') {
        // Sounds that were waiting for the first touch would be heard too late.
        this.stopAll();
        this.isUnlocked = true;
        context.resume().catch(() => undefined);
        const source = context.createBufferSource();
        source.buffer = context.createBuffer(2, 22_050, 44_100);
        source.connect(context.destination);
        source.start();
      }
      const preloads = this.heldPreloads;
      this.heldPreloads = [];
      for (const preload of preloads) preload();
      callback?.();
    } catch (error) {
      console.log('sound error', error);
    }
  };

  firstSoundPlayed: SoundCommandSet['firstSoundPlayed'] = (callback) =>
    void this.getContext().then(({ state }) => callback(null, state !== 'suspended' && this.isUnlocked));

  disableSystemSounds = () => {
    this.hasSystemSounds = false;
  };

  playId = this.play;
  stopId = this.stop;
  loopId = this.loop;
}
