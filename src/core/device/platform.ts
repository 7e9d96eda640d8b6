import { bridge } from './bridge';

/** From this window width on the app shows two panes. */
const WIDE_WINDOW = 744;

const userAgent = () => bridge.navigator?.userAgent ?? '';

const isTouch = () => 'ontouchstart' in globalThis;

/** Engines of old desktop browsers, each with the words that stand before its version. */
const OLD_ENGINES = [
  ['MSIE ', 'MSIE '],
  ['Trident/', 'rv:'],
  ['Edge/', 'Edge/'],
] as const;

export const platform = {
  isTouch,
  isWeb: () => bridge.LocalFileSystem === undefined,
  isDevice: () => !platform.isWeb(),
  isMobile: (width = window.innerWidth) => width < WIDE_WINDOW,

  /** The major version of an old desktop browser, else false. */
  isIE(): number | false {
    const agent = userAgent();
    const engine = OLD_ENGINES.find(([name]) => agent.indexOf(name) > 0);
    return engine ? Number.parseInt(agent.slice(agent.indexOf(engine[1]) + engine[1].length), 10) : false;
  },

  /** "iOS" or "Android" inside the app package, else "browser-device" or "browser-desktop". */
  get(): string {
    if (bridge.device?.platform) return bridge.device.platform;
    return /iPhone|iPad|iPod|Android|Mobile/i.test(userAgent()) ? 'browser-device' : 'browser-desktop';
  },

  pointer: isTouch()
    ? { start: 'touchstart', move: 'touchmove', end: 'touchend' }
    : { start: 'mousedown', move: 'mousemove', end: 'mouseup' },
} as const;
