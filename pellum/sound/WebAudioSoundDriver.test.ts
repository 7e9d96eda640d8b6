/*
 * Runs the driver against a fake audio context and a stubbed fetch, with timers under the tests'
 * control, so neither loudspeaker nor network takes part. The driver builds its contexts from the
 * stubbed global, each instance adds itself to a shared list, and the tests look up the sources
 * and gains created there. Commands return before loading is done, so pending promises have to
 * settle before most results can be checked.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { publish } from '../host';
import { WebAudioSoundDriver } from './WebAudioSoundDriver';

function createSource() {
  const source = {
    buffer: null as { duration: number } | null,
    loop: false,
    // Replaced by the driver after creation; `stop` looks it up when called, so stopping runs the
    // driver's handler at once.
    onended: () => {},
    connect: (node: unknown) => node,
    start: vi.fn(),
    stop: vi.fn(() => source.onended()),
  };
  return source;
}

/** Sounds of two seconds, of which nothing is heard. */
class FakeContext {
  static made: FakeContext[] = [];
  state = 'running';
  /**
   * Moves only when a test sets it; advancing the timers leaves playback where it was.
   */
  currentTime = 0;
  destination = {};
  sources: ReturnType<typeof createSource>[] = [];
  gains: { gain: { value: number } }[] = [];
  close = vi.fn(async () => undefined);
  resume = vi.fn(async () => undefined);
  createBuffer = () => ({ duration: 0.5 });
  decodeAudioData = async () => ({ duration: 2 });

  constructor() {
    FakeContext.made.push(this);
  }

  createBufferSource() {
    const source = createSource();
    this.sources.push(source);
    return source;
  }

  createGain() {
    const gain = { gain: { value: 1 }, connect: (node: unknown) => node };
    this.gains.push(gain);
    return gain;
  }
}

const context = () => FakeContext.made.at(-1) as FakeContext;
const sounds = () => context().sources.filter(({ buffer }) => buffer?.duration === 2);
/**
 * Lets pending promises run through without firing the 20 ms progress reports.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);
const fetched = vi.fn(async (_address: string) => new Response());

beforeEach(() => {
  FakeContext.made = [];
  fetched.mockClear();
  vi.stubGlobal('AudioContext', FakeContext);
  vi.stubGlobal('fetch', fetched);
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

test('what is loaded ahead waits for the first touch, which is followed by silence', async () => {
  const driver = new WebAudioSoundDriver();
  const loaded = vi.fn();
  driver.preload('system:correct', undefined, loaded);
  await settle();
  expect(fetched).not.toHaveBeenCalled();
  // The first event removes the listeners of all three, so one silence plays: 22,050 frames at
  // 44,100 a second last 0.5 seconds.
  for (const type of ['touchstart', 'touchend', 'click']) window.dispatchEvent(new Event(type));
  await settle();
  expect(fetched.mock.calls.map(([address]) => address)).toEqual(['audio/correct.mp3']);
  expect(loaded).toHaveBeenCalledTimes(1);
  expect(context().sources.map(({ buffer }) => buffer?.duration)).toEqual([0.5]);
});

test('each play is heard, until the sound is stopped; what was still loading stays silent', async () => {
  const driver = new WebAudioSoundDriver();
  const [onProgress, onComplete] = [vi.fn(), vi.fn()];
  driver.play('a', { onProgress, onComplete });
  driver.play('a');
  await settle();
  expect(sounds().map(({ start }) => start.mock.calls.length)).toEqual([1, 1]);
  context().currentTime = 1;
  vi.advanceTimersByTime(20);
  expect(onProgress).toHaveBeenLastCalledWith(0.5);
  driver.play('a');
  // Aborts the third play while it loads, so it never creates a source, and ends the two already
  // heard, which reports 1 and completion for the first.
  driver.stop('a');
  await settle();
  vi.advanceTimersByTime(100);
  expect(sounds()).toHaveLength(2);
  expect(onProgress.mock.calls).toEqual([[0.5], [1]]);
  expect(onComplete).toHaveBeenCalledTimes(1);
});

test('a loop fades in, ends with the next play of its sound, and fades out', async () => {
  const driver = new WebAudioSoundDriver();
  driver.fadeIn('music');
  await settle();
  const volume = () => context().gains[0]?.gain.value;
  expect([sounds()[0]?.loop, volume()]).toEqual([true, 0.05]);
  // The first 0.05 came at once; the other 19 steps follow 100 ms apart, so full volume is reached
  // after 1900 ms.
  vi.advanceTimersByTime(2000);
  expect(volume()).toBeCloseTo(1);
  driver.fadeOut('music');
  vi.advanceTimersByTime(1900);
  expect([volume(), sounds()[0]?.stop.mock.calls.length]).toEqual([expect.closeTo(0), 1]);
  driver.loop('music');
  await settle();
  driver.play('music');
  await settle();
  // The first source had ended before, so its flag stays; the second is still held when `play`
  // starts, which clears its loop.
  expect(sounds().map(({ loop }) => loop)).toEqual([true, false, false]);
});

test('sound can start once the page was touched or has played something', async () => {
  const driver = new WebAudioSoundDriver();
  const canStart = async () => {
    const answer = vi.fn();
    driver.firstSoundPlayed?.(answer);
    await settle();
    return answer.mock.lastCall?.[1];
  };
  // Asking creates a running context, but nothing has unlocked the driver yet.
  expect(await canStart()).toBe(false);
  driver.play('a');
  expect(await canStart()).toBe(true);
  context().state = 'suspended';
  expect(await canStart()).toBe(false);
});

test('after a video the first context is given up for a second one', async () => {
  const driver = new WebAudioSoundDriver();
  // Has to come before the driver's first context exists, or the driver ignores it.
  publish('video-play', {});
  driver.play('a');
  await settle();
  expect(FakeContext.made.map(({ close, sources }) => [close.mock.calls.length, sources.length])).toEqual([
    [1, 0],
    [0, 1],
  ]);
});

test('a system sound that was never loaded stays silent once they are off, and a sound that is gone is no secret', async () => {
  const driver = new WebAudioSoundDriver();
  const [played, onError] = [vi.fn(), vi.fn()];
  driver.disableSystemSounds();
  driver.play('system:correct', played);
  // The callback runs before the first await, so nothing has to settle.
  expect(played).toHaveBeenCalledWith({ name: 'system:correct' });
  fetched.mockRejectedValueOnce(new TypeError('load error'));
  driver.play('gone', { onError });
  await settle();
  expect([fetched.mock.calls.length, onError.mock.calls.length]).toEqual([1, 1]);
});
