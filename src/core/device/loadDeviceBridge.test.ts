import { expect, test, vi } from 'vitest';
import { initialConfigState } from '@/core/config/state';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { loadDeviceBridge } from './loadDeviceBridge';

type Screen = { restrictToCourseScreen?: boolean; isOpen?: boolean };

function load(routeName = 'course', { isOpen = false, ...config }: Screen = {}) {
  const goBack = vi.fn();
  const ready = loadDeviceBridge({
    store: { getState: () => ({ config: { ...initialConfigState, ...config }, lockedDialog: { isOpen } }) },
    router: { getMain: () => ({ routeName }), goBack },
  });
  // The loader appends its script synchronously, so it is already the last child here.
  return { goBack, ready, script: document.head.lastElementChild as HTMLScriptElement };
}

// The first row fixes the order of the checks: `home` exits even with a dialog open and the course
// restriction set.
test.each<[string, Screen, 'exits' | 'stays' | 'goes back']>([
  ['home', { isOpen: true, restrictToCourseScreen: true }, 'exits'],
  ['login', {}, 'exits'],
  ['course', { restrictToCourseScreen: true }, 'stays'],
  ['course', { isOpen: true }, 'stays'],
  ['lessonPlay', {}, 'stays'],
  ['course', {}, 'goes back'],
])('the back button on %s with %j %s', async (routeName, screen, expected) => {
  const exitApp = vi.fn();
  fakeDevice({ navigator: { userAgent: '', onLine: true, app: { exitApp } } });
  const listeners = vi.spyOn(document, 'addEventListener');
  const { goBack, script } = load(routeName, screen);
  script.dispatchEvent(new Event('load'));
  const press = listeners.mock.calls.find(([name]) => name === 'backbutton')?.[1] as (event: Event) => void;
  // Unless the event is cancelable, `preventDefault` would leave `defaultPrevented` false.
  const event = new Event('backbutton', { cancelable: true });
  press(event);
  // Compares all three outcomes at once, so "stays" must give [0, 1, 0]: no exit, default
  // prevented, no step back.
  expect([exitApp.mock.calls.length, Number(event.defaultPrevented), goBack.mock.calls.length]).toEqual(
    ['exits', 'stays', 'goes back'].map((outcome) => Number(outcome === expected)),
  );
});

test('the app waits for the device and hears its events', async () => {
  const resumed = vi.fn();
  AppEventBus.on('resume', resumed);
  const { ready, script } = load();
  script.dispatchEvent(new Event('load'));
  // Fired before `load`, this would go unheard and `ready` would stay pending.
  document.dispatchEvent(new Event('deviceready'));
  await ready;
  document.dispatchEvent(new Event('resume'));
  expect(resumed).toHaveBeenCalled();
});

test('a bridge that fails to load is reported and ends the wait', async () => {
  const report = vi.spyOn(Monitoring, 'captureEvent').mockReturnValue();
  const { ready, script } = load();
  script.dispatchEvent(new Event('error'));
  await expect(ready).rejects.toThrow('Device bridge failed to load');
  expect(report).toHaveBeenCalledWith('Device bridge failed to load', 'fatal', expect.anything());
});
