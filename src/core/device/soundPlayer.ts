import { Monitoring } from '@/core/monitoring/monitoring';
import { bridge } from './bridge';
import { FileSystem } from './fileSystem';
import { platform } from './platform';

type AudioPlugin = NonNullable<NonNullable<typeof bridge.plugins>['NativeAudio']>;

/** One call of the native service, which answers by callbacks. */
const ask = (call: (done: () => void, failed: (error: unknown) => void) => void) =>
  new Promise<void>((done, failed) => call(() => done(), failed));

/** What the native service holds, and what plays at the moment. */
const preloadedSounds = new Set<string>();
const librarySounds = new Map<string, HTMLAudioElement>();

let isSilent = () => false;

/** The app's short sounds, unless the learner has switched them off. */
export const SoundPlayer = {
  /** iOS lets a page play sounds only after a press; its own service always can. */
  getAudioPlugin: (): AudioPlugin | undefined => (platform.get() === 'iOS' ? bridge.plugins?.NativeAudio : undefined),

  /** The learner's wish is asked for anew with each sound. */
  async initialize(isSoundDisabled: () => boolean): Promise<void> {
    isSilent = isSoundDisabled;
    preloadedSounds.clear();
    librarySounds.clear();
    if (SoundPlayer.getAudioPlugin()) await SoundPlayer.preloadAllNative();
  },

  async preloadAllNative(): Promise<void> {
    try {
      const files = await FileSystem.listDirectory(FileSystem.wwwDirectory);
      const sounds = files.map(({ name }) => name).filter((name) => name.endsWith('.mp3'));
      await Promise.all(sounds.map(SoundPlayer.preloadNative));
    } catch {
      // A failure doesn't matter: each sound is loaded again when it is played.
    }
  },

  async preloadNative(file: string): Promise<void> {
    const plugin = SoundPlayer.getAudioPlugin();
    if (!plugin) return;
    try {
      await ask((done, failed) => plugin.preloadComplex(file, file, 1, 1, 0, done, failed));
    } catch (err) {
      if (!String(err).includes('already exists')) {
        Monitoring.captureEvent('Failed to load sound', 'error', { err, soundFile: file });
        throw err;
      }
    }
    preloadedSounds.add(file);
  },

  async ensureLoaded(file: string): Promise<void> {
    if (preloadedSounds.has(file)) return;
    await SoundPlayer.preloadNative(file);
    Monitoring.captureEvent('Sound not preloaded', 'warning', { soundFile: file });
  },

  async play(file: string, loop = false): Promise<void> {
    if (isSilent()) return;
    const plugin = SoundPlayer.getAudioPlugin();
    if (!plugin) {
      SoundPlayer.playLibrarySound(file, loop);
      return;
    }
    await SoundPlayer.ensureLoaded(file);
    await ask((done, failed) => (loop ? plugin.loop(file, done, failed) : plugin.play(file, done, failed)));
  },

  async stop(file: string): Promise<void> {
    const plugin = SoundPlayer.getAudioPlugin();
    if (!plugin) {
      librarySounds.get(file)?.pause();
      SoundPlayer.removeLibrarySound(file);
      return;
    }
    await SoundPlayer.ensureLoaded(file);
    await ask((done, failed) => plugin.stop(file, done, failed));
  },

  playLibrarySound(file: string, loop: boolean): void {
    const report = (error: unknown) =>
      Monitoring.captureEvent('A sound could not be played', 'error', { error, soundFile: file, loop });
    // Not beside the route: the files stand in the web root.
    const sound = new Audio(import.meta.env.BASE_URL + file);
    sound.loop = loop;
    // Only if it is still the current sound of this file: it may have been replaced.
    sound.addEventListener('ended', () => {
      if (librarySounds.get(file) === sound) SoundPlayer.removeLibrarySound(file);
    });
    librarySounds.set(file, sound);
    // Before the first press browsers refuse every sound, which is no failure.
    sound.play().catch((error) => error?.name !== 'NotAllowedError' && error?.name !== 'AbortError' && report(error));
  },

  removeLibrarySound: (file: string): void => void librarySounds.delete(file),
};
