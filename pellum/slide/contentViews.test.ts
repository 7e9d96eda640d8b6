/*
 * Mounts slide views through `showSlide`, drives them with clicks and media events, and reads the
 * outcome from state classes, focus, emitted events and results. Abstract views are tried through
 * tiny subclasses that supply little more than a template, real slide types through their own
 * classes, imported or loaded by name. Most tests follow one path: `state-prompt` holds the
 * learner, something happens, and `state-touched` lets them go on. Time is faked throughout, so
 * waits pass only when a test advances the clock.
 */
import { ImageView } from '@slides/image/view';
import { ImageCollectionView } from '@slides/image-collection/view';
import { ImageWaypointsView } from '@slides/image-waypoints/view';
import type { SlideData } from '@slides/lesson';
import { markup } from '@slides/markup/markup';
import { loadSlideViews, type SlideViewClass } from '@slides/views';
import { beforeEach, expect, test, vi } from 'vitest';
import { recordings } from '../sound/sound';
import { MediaView } from './MediaView';
import { TilesView } from './TilesView';
import { showSlide } from './testing';

beforeEach(() => {
  vi.useFakeTimers();
  // Set on the prototype, the mock is shared by all media elements; a fresh one before each test
  // starts without calls.
  HTMLMediaElement.prototype.pause = vi.fn();
  // Vitest runs a returned function after each test, so real timers come back even when an
  // expectation fails.
  return () => vi.useRealTimers();
});

class Tiles extends TilesView<'list'> {
  protected readonly template = () => markup`
    <div class="tappy">1</div><div class="tappy">2</div>
    <p class="detail"><video></video></p><p class="detail"></p>`;
  protected override readonly detailSelector = '.detail';
}

test('tiles open one at a time, and all of them open the way on', async () => {
  const { element } = showSlide(Tiles);
  const [first, second] = element.querySelectorAll<HTMLElement>('.tappy');
  const [detail] = element.querySelectorAll<HTMLElement>('.detail');
  first?.click();
  expect(document.activeElement).toBe(detail);
  // A tap on the film inside must leave the detail open; only the tap on the detail itself, below,
  // closes it and hands the focus back to its tile.
  detail?.querySelector('video')?.click();
  expect(element.classList).toContain('details-active');
  detail?.click();
  expect(document.activeElement).toBe(first);
  // Advancing by nothing still runs timers that are due and lets promises settle, so work put off
  // while closing is done before the checks.
  await vi.advanceTimersByTimeAsync(0);
  expect(detail?.querySelector('video')?.pause).toHaveBeenCalled();
  // One of two tiles isn't enough. The second counts as soon as it opens, without being closed.
  expect(element.classList).toContain('state-prompt');
  second?.click();
  expect(element.classList).toContain('state-touched');
});

/**
 * Filled by `loadSlideViews` and keyed by type; both tables below share it.
 */
const loaded = new Map<string, SlideViewClass>();

test.each([
  ...['reveal', 'image-collection', 'multiple-choice-game', 'multiple-choice-survey', 'quadrant-survey'],
  ...['categorise', 'connect', 'drag-to-match', 'find-a-word', 'number-sentence', 'ratio', 'reorder', 'tap-in-order'],
])('a slide that its author has left empty holds nobody, and is no mistake of theirs: %s', async (type) => {
  await loadSlideViews([type], loaded);
  const { element, results } = showSlide(loaded.get(type) as SlideViewClass);
  expect(element.classList).toContain('state-touched');
  element.querySelector<HTMLElement>('.btn-done')?.click();
  // Exactly one result must arrive. Its `isCorrect` may be true or absent, but not false.
  expect(results).toEqual([expect.not.objectContaining({ isCorrect: false })]);
});

/**
 * The last entry has no words, so three entries must yield two choices.
 */
const texts = [{ content: 'One' }, { content: 'Other' }, {}];

test.each<[string, SlideData, string]>([
  ['multiple-choice-game', { answers: texts }, '.selectable'],
  ['chat', { answers: { incorrect: ['One', 'Other'] } }, '.message--answer'],
  ['matrix', { columns: [{ title: 'Which?', incorrect: ['One', 'Other'] }] }, '.selectable'],
  ['multiple-choice-survey', { answers: texts }, '.selectable'],
  ['number-sentence', { numbers: [{ number: 1 }, { number: 2 }] }, '.btn-up .btn'],
  ['categorise', { categories: texts.map(({ content }) => ({ text: content })) }, '.category'],
])('%s offers what has words, and where no answer is marked as right, none is wrong', async (type, data, choice) => {
  await loadSlideViews([type], loaded);
  const { element, results } = showSlide(loaded.get(type) as SlideViewClass, data);
  const choices = element.querySelectorAll<HTMLElement>(choice);
  // Two numbers leave a single matching button in a number sentence; the other rows offer two
  // choices each.
  expect(choices).toHaveLength(type === 'number-sentence' ? 1 : 2);
  // Where there is something to drag, it is tapped before its target; elsewhere this does nothing.
  element.querySelector<HTMLElement>('.draggy')?.click();
  choices[0]?.click();
  element.querySelector<HTMLElement>('.btn-done')?.click();
  expect(results).toEqual([expect.not.objectContaining({ isCorrect: false })]);
});

class Watching extends MediaView<'list'> {
  /**
   * No space between the tags, since a row below reaches the source as `firstChild`.
   */
  protected readonly template = () => markup`<video><source></video>`;
}

// None of these events bubbles, so one fired on the source reaches an ancestor only through a
// capturing listener.
test.each([
  ['its end', (video: HTMLElement) => video.dispatchEvent(new Event('ended'))],
  ['an address that leads nowhere', (video: HTMLElement) => video.firstChild?.dispatchEvent(new Event('error'))],
  [
    'a video that should play and never comes',
    (video: HTMLElement) => {
      video.dispatchEvent(new Event('play'));
      // A view that waits longer than these ten seconds before giving up fails this row.
      vi.advanceTimersByTime(10_000);
    },
  ],
])('%s opens the way on', (_, happen) => {
  const { element } = showSlide(Watching);
  expect(element.classList).toContain('state-prompt');
  happen(element.querySelector('video') as HTMLElement);
  expect(element.classList).toContain('state-touched');
});

test('a video that has stalled is seen again as soon as it plays', () => {
  const { element } = showSlide(Watching);
  const video = element.querySelector('video') as HTMLElement;
  video.dispatchEvent(new Event('waiting'));
  vi.advanceTimersByTime(10_000);
  expect(element.classList).toContain('video-error');
  video.dispatchEvent(new Event('playing'));
  expect(element.classList).not.toContain('video-error');
});

test('a slide is drawn whatever its author has chosen', () => {
  // Two spaces and a capital must still end as one hyphen and small letters: `waypoint-dark-blue`.
  const data = { appearance: { waypointColor: 'Dark  blue' }, waypoints: [{ region: { x: 0, y: 0 } }] };
  expect(showSlide(ImageWaypointsView, data).element.className).toContain('waypoint-dark-blue');
});

test('a tap anywhere leads on, but not past a narration that has to be heard', () => {
  const { view, element } = showSlide(ImageView, { tapAnywhere: true });
  const next = vi.fn();
  view.events.on('next', next);
  const press = () => element.querySelector<HTMLElement>('.content-fill')?.click();
  // The same press is made twice, and only the end of the narration between them makes it count.
  view.setState('narration');
  press();
  expect(next).not.toHaveBeenCalled();
  view.onNarrationComplete();
  press();
  expect(next).toHaveBeenCalled();
});

test('guided, a learner sees each point before they may go on, and hears the slide before its first point', () => {
  // With `play` replaced, nothing sounds and the requested recordings can be checked by name.
  const play = vi.spyOn(recordings, 'play').mockReturnValue();
  const waypoints = ['a.mp3', 'b.mp3'].map((narration) => ({ narration }));
  const { view, element } = showSlide(ImageWaypointsView, {
    guided: true,
    waypoints,
    narration: { audio_file: 'slide.mp3' },
  });
  expect(element.classList).toContain('state-prompt');
  expect(play).not.toHaveBeenCalled();
  view.onNarrationComplete();
  expect(play).toHaveBeenCalledWith('a.mp3', expect.anything());
  // With two points, one step forward reaches the last; stepping back afterwards must not undo
  // `state-touched`.
  for (const way of ['next', 'prev']) element.querySelector<HTMLElement>(`.${way}-wp`)?.click();
  expect(element.classList).toContain('state-touched');
});

test('what is told of a part silences what spoke before, unless the slide has to be heard', () => {
  const play = vi.spyOn(recordings, 'play').mockReturnValue();
  const images = ['a.mp3', 'b.mp3'].map((narration) => ({ narration }));
  const { view, element } = showSlide(ImageCollectionView, { images });
  const giveWay = vi.fn();
  // The callback stands for whoever spoke before, and must be told to give way exactly once over
  // both taps.
  view.voice.speak({}, giveWay);
  const [first, second] = element.querySelectorAll<HTMLElement>('.tappy');
  view.setState('narration');
  first?.click();
  expect(play).not.toHaveBeenCalled();
  view.onNarrationComplete();
  second?.click();
  expect(play).toHaveBeenCalledWith('b.mp3', expect.anything());
  expect(giveWay).toHaveBeenCalledTimes(1);
});
