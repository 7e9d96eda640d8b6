import type { SoundCommandSet } from './commands';
import { Html5AudioSoundDriver } from './Html5AudioSoundDriver';
import { canDecodeSounds, WebAudioSoundDriver } from './WebAudioSoundDriver';

/** What authors have recorded. It is heard while it still loads, and may lie on a server that lets no script read it. */
export const recordings = new Html5AudioSoundDriver();

/** The player's own short sounds. They answer a touch, so they come at once and over each other. */
export const sound: SoundCommandSet = canDecodeSounds() ? new WebAudioSoundDriver() : recordings;
