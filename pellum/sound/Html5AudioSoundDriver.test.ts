/*
 * Runs the driver against fake media elements and fake timers, so that hours of sound would take
 * no time and nothing is heard. FakeAudio keeps its instances in the order they were made: for a
 * looped sound, 0 is the main element and 1 its partner. The tests fire media events by hand and
 * count the calls of play.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { soundAddress } from './commands';
import { Html5AudioSoundDriver } from './Html5AudioSoundDriver';

/** A media element that plays nothing and does what tests tell it. */
class FakeAudio extends EventTarget {
  static made: FakeAudio[] = [];
  /**
   * Must be null: on an error the driver calls load(), which this fake doesn't have.
   */
  error = null;
  currentTime = 0;
  /**
   * In seconds. The driver makes 2000 ms of it for each turn of a loop.
   */
  duration = 2;
  volume = 1;
  play = vi.fn(() => Promise.resolve());
  pause = vi.fn();

  constructor(readonly src: string) {
    super();
    FakeAudio.made.push(this);
  }
}

const made = (index = 0) => FakeAudio.made[index] as FakeAudio;

beforeEach(() => {
  // The list is static and would otherwise carry elements over from the test before.
  FakeAudio.made = [];
  vi.stubGlobal('Audio', FakeAudio);
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

test.each([
  ['system:correct', 'audio/correct.mp3'],
  ['https://example.com/told', 'https://example.com/told'],
  ['told/first.wav', 'told/first.wav'],
  ['told/first', 'told/first.mp3'],
])('%s is the file %s', (path, address) => {
  expect(soundAddress(path)).toBe(address);
});

test('playing a sound again starts it anew, and only the latest caller hears of its end', () => {
  const driver = new Html5AudioSoundDriver();
  const [first, second] = [vi.fn(), vi.fn()];
  driver.play('a', { onComplete: first });
  made().currentTime = 1;
  driver.play('a', { onComplete: second });
  expect(made().currentTime).toBe(0);
  made().dispatchEvent(new Event('ended'));
  expect([first, second].map((caller) => caller.mock.calls.length)).toEqual([0, 1]);
  expect(FakeAudio.made).toHaveLength(1);
});

test('a sound that can not be played says so once', async () => {
  const driver = new Html5AudioSoundDriver();
  const onError = vi.fn();
  // Makes the element now, so that its play can be set to fail before the driver calls it.
  driver.preload('gone');
  made().play.mockRejectedValue(new DOMException('', 'NotSupportedError'));
  driver.play('gone', { onError });
  await vi.runAllTimersAsync();
  // The rejected play has already removed the listeners, so this second failure isn't reported.
  made().dispatchEvent(new Event('error'));
  expect(onError).toHaveBeenCalledTimes(1);
});

test('a touch starts again what the phone has paused, and nothing that was stopped', () => {
  const driver = new Html5AudioSoundDriver();
  driver.play('told');
  const touch = () => {
    Object.assign(made(), { paused: true });
    window.dispatchEvent(new Event('pointerup'));
    return made().play.mock.calls.length;
  };
  // One call from play() and one from the touch. While resting, a touch adds none; the end of the
  // rest makes the third, and after stop() there is nothing to go on with.
  expect(touch()).toBe(2);
  driver.rest(true);
  expect(touch()).toBe(2);
  driver.rest(false);
  driver.stop('told');
  expect(touch()).toBe(3);
});

test('a loop takes turns between two elements until everything is stopped', () => {
  const driver = new Html5AudioSoundDriver();
  driver.loop('music');
  // The main element starts at 0 and 4000 ms, the second at 2000 ms.
  vi.advanceTimersByTime(4100);
  const plays = () => FakeAudio.made.map(({ play }) => play.mock.calls.length);
  expect(plays()).toEqual([2, 1]);
  driver.stopAll();
  vi.advanceTimersByTime(10_000);
  expect(plays()).toEqual([2, 1]);
});

test('a fade ends where it should, and gives the volume back', () => {
  const driver = new Html5AudioSoundDriver();
  driver.fadeIn('music');
  // The step is made at once, then every 100 ms (2000 × 0.05). The twentieth comes at 1900 ms and
  // ends the fade.
  expect(made().volume).toBeCloseTo(0.05);
  vi.advanceTimersByTime(2000);
  expect(made().volume).toBe(1);
  driver.fadeOut('music');
  vi.advanceTimersByTime(2000);
  expect(made().pause).toHaveBeenCalled();
  expect(made().volume).toBe(1);
  // Takes the volume down by a step at once; stop() must end the fade and set it back to 1.
  driver.fadeOut('music');
  driver.stop('music');
  expect(made().volume).toBe(1);
});

test('once system sounds are off, only those that were loaded before still play', () => {
  const driver = new Html5AudioSoundDriver();
  driver.preload('system:correct');
  driver.disableSystemSounds();
  const played = vi.fn();
  driver.play('system:correct');
  // No element is made for this one, but its callback is still called.
  driver.play('system:incorrect', played);
  expect(FakeAudio.made.map(({ src }) => src)).toEqual(['audio/correct.mp3']);
  expect(played).toHaveBeenCalledWith({ name: 'system:incorrect' });
});
