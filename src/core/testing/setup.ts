import { setMaxListeners } from 'node:events';
import { afterAll, afterEach, vi } from 'vitest';
import './englishTexts';

// Nothing else of the app is loaded here: a test that replaces a module comes too late for one that is.

// All that an open player listens to ends with one signal.
setMaxListeners(100);

// A machine that is busy is no fault: what never comes is told late, what comes is not waited for.
const { waitFor } = vi;
vi.waitFor = (check, options = 20_000) => waitFor(check, options);

// What a test has rendered goes with it.
if (globalThis.document) {
  // Node 25 and newer have storages of their own, which hide the window's.
  const { jsdom } = globalThis as typeof globalThis & { jsdom: { window: Window } };
  const { localStorage, sessionStorage } = jsdom.window;
  Object.assign(globalThis, { localStorage, sessionStorage });
  const { cleanup, configure } = await import('@testing-library/react');
  configure({ asyncUtilTimeout: 20_000 });
  afterEach(cleanup);
  // Nothing has a size in jsdom.
  globalThis.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
}

// What a test has left running may still speak when its file is done. If that was the last one, the test tool is closing
// by then, and takes it for an error.
const shared = globalThis as typeof globalThis & { openConsole?: Console };
shared.openConsole ??= console;
globalThis.console = shared.openConsole;
const silent = new Proxy(console, { get: () => () => undefined });

// Many files share one process and one window: none finds what another has left.
afterAll(async () => {
  // An import that is under way would go on within the next file, and load the real ones of what that replaces.
  await vi.dynamicImportSettled();
  globalThis.console = silent;
  vi.waitFor = waitFor;
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  vi.resetModules();
  if (!globalThis.document) return;
  document.body.replaceChildren();
  history.replaceState(null, '', '/');
  localStorage.clear();
  sessionStorage.clear();
});
