/*
 * Opens a lesson's second bridge while its first still closes, and checks that the second gets the
 * player's events. Both listen under the same lesson id, and their own abort signals keep them
 * apart. Each companion notes its name in a shared list when a slide starts.
 */
import type { PlayerContext } from '@slides/messages';
import { beforeEach, expect, test, vi } from 'vitest';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { addPlayerCompanion } from './companions';
import { IFrameBridge } from './IFrameBridge';
import { PellumBridge } from './PellumBridge';
import { listenToPlayer, passOn } from './playerEvents';

const heard: string[] = [];

const companion = (name: string) => () => {
  const closed = new AbortController();
  return {
    activate: (_: unknown, id: string) => listenToPlayer(id, { 'slide-start': () => heard.push(name) }, closed.signal),
    deactivate: () => closed.abort(),
  };
};

beforeEach(() => {
  Object.assign(__store, { dispatch: () => undefined, getState: () => ({ user: {} }) });
  vi.spyOn(IFrameBridge.prototype, 'createIframe').mockResolvedValue();
  vi.spyOn(Monitoring, 'captureEvent').mockReturnValue();
});

function open() {
  const bridge = new PellumBridge({} as Element);
  // Handed back unawaited, since it brings true only after the test has passed on "pellum-ready".
  return { bridge, isReady: bridge.openPellum({ slidedeck: { id: 'a' } } as PlayerContext, '') };
}

test('a lesson that is opened again while it still closes starts, and everybody hears its player', async () => {
  for (const name of ['comments', 'another']) addPlayerCompanion(companion(name));
  const first = open();
  passOn({ lessonId: 'a', event: 'pellum-ready' });
  expect(await first.isReady).toBe(true);
  const closing = first.bridge.closePellum();
  // The first bridge still waits for the wake lock to be released.
  const second = open();
  await closing;
  passOn({ lessonId: 'a', event: 'pellum-ready' });
  expect(await second.isReady).toBe(true);
  passOn({ lessonId: 'a', event: 'slide-start', payload: { slideId: '1' } });
  // Each name comes once: the first bridge's companions have fallen silent, the second's haven't.
  expect(heard).toEqual(['comments', 'another']);
});
