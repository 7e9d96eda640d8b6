/*
 * Sets the style and colour of the device's status bar, and shows or hides it. Styling first
 * passes a check of the platform and version; showing and hiding don't. Without the plugin nothing
 * happens.
 */
import { bridge } from './bridge';
import { platform } from './platform';

/** On these versions the status bar keeps the system's own style. */
const UNSTYLED_ANDROID_VERSIONS = ['12', '13'];

/**
 * A device that tells no version is styled.
 */
const canStyle = () =>
  platform.get() !== 'Android' || !UNSTYLED_ANDROID_VERSIONS.includes(bridge.device?.version ?? '');

export const statusBar = {
  setLightContent(colour = '#1f232f'): void {
    if (!canStyle()) return;
    bridge.StatusBar?.styleLightContent();
    bridge.StatusBar?.backgroundColorByHexString?.(colour);
  },

  setDefault(colour = '#FFFFFF'): void {
    if (!canStyle()) return;
    bridge.StatusBar?.styleDefault();
    bridge.StatusBar?.backgroundColorByHexString?.(colour);
  },

  show: () => bridge.StatusBar?.show(),
  hide: () => bridge.StatusBar?.hide(),
};
