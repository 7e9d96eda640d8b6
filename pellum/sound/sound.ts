import type { SoundCommandSet } from './commands';
import { Html5AudioSoundDriver } from './Html5AudioSoundDriver';

/** The player's sound; one for the whole page. */
export const sound: SoundCommandSet = new Html5AudioSoundDriver();
