// @vitest-environment jsdom
import type { Slide, SlideData } from '@slides/lesson';
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { Monitoring } from '@/core/monitoring/monitoring';
import { __store } from '@/core/store/createAppStore';
import { lessonActions } from '@/courseware/lessons/actions';
import type { AttemptSlide, Lesson } from '@/courseware/lessons/state';
import { slideProgressActions } from '@/courseware/slideProgress/actions';
import { IFrameBridge } from './IFrameBridge';
import { LessonAssets } from './LessonAssets';
import { LessonPlayer } from './LessonPlayer';
import { PellumBridge } from './PellumBridge';
import { passOn } from './playerEvents';

const slideOf = (id: string, type: string, data: SlideData = {}): Slide => ({ id, type, data });
/**
 * Each question weighs 1, so one right answer out of two makes a score of 50.
 */
const question = (id: string) => slideOf(id, 'question', { challenge_configuration: { weighting: 1 } });
const title = slideOf('title', 'title');
const exit = slideOf('exit', 'exit');
/**
 * Two of the three questions are asked, so behind the title the pool takes places 1 and 2, and the
 * closing card stands at 3.
 */
const pool = slideOf('pool', 'question-pool', { content: ['a', 'b', 'c'].map(question), nbQuestionsToAsk: 2 });
/**
 * The second key makes the slide count as answered: with an id alone it was only seen.
 */
const answered = (id: string) => ({ id, weightedScore: 1 });

/**
 * Of the drawn questions c and a only c has an answer, so the second is open: the pool's place 1
 * plus 1 gives 2. The attempt has to be the stored one, or the run isn't kept.
 */
const run = { attempt: 'run', slides: ['c', 'a'], answers: { c: {} } };

/** The lesson opens with what was done in its last run. `places` are those to which the player is led. */
async function resume(slides: Slide[], seen: AttemptSlide[], minimumScore: number, poolRun?: object) {
  const learner = startLearner();
  // Other modules hold this same store object, so its members are replaced in place, before the
  // player reads from it.
  Object.assign(__store, learner);
  vi.spyOn(IFrameBridge.prototype, 'createIframe').mockResolvedValue();
  vi.spyOn(LessonAssets.prototype, 'getUrl').mockReturnValue('');
  vi.spyOn(Monitoring, 'captureEvent').mockReturnValue();
  const goToPage = vi.spyOn(PellumBridge.prototype, 'goToPage');
  const lesson = {
    id: 'a',
    courseId: 'service',
    isScoringEnabled: true,
    configuration: { slides, styleConfiguration: { minimumScore } },
  } as unknown as Lesson;
  // Has to come before the player is made, whose constructor reads the stored attempt.
  learner.dispatch(lessonActions.fetchLessonAttemptSuccess({ lessonId: 'a' }, { attemptId: 'run', slides: seen }));
  if (poolRun) learner.dispatch(slideProgressActions.updateSlideState('a', 'pool', poolRun));
  const player = new LessonPlayer(lesson);
  // Not awaited yet: open() listens for "pellum-ready" before it returns, and brings true only
  // once that event is passed on.
  const isOpen = player.open();
  passOn({ lessonId: 'a', event: 'pellum-ready' });
  expect(await isOpen).toBe(true);
  // A lesson that starts at its first slide never calls goToPage, which gives an empty list.
  return { player, places: () => goToPage.mock.calls.flat() };
}

// After the name come the slides, what was seen, the expected places, the expected score and the
// state of the pool. An answer that once brought 3 points now counts 1 of 2, thus 50.
test.each<[string, Slide[], AttemptSlide[], number[], number, object?]>([
  ['that is new', [title, question('1'), exit], [], [], 0],
  ['in its middle', [title, question('1'), question('2'), exit], [{ id: 'title' }, answered('1')], [2], 50],
  ['after its last question, which has to be seen', [title, question('1'), exit], [answered('1')], [1], 100],
  ['after its last question, where the score decides', [title, question('1'), exit], [answered('1')], [2], 100],
  ['after a question pool at its end', [title, pool, exit], [answered('pool')], [2], 100],
  ['in the middle of a question pool', [title, pool, exit], [answered('pool'), { id: 'c' }], [2], 100, run],
  [
    'in a question pool that this device knows nothing of',
    [title, pool, exit],
    [{ ...answered('pool'), isCompleted: false }],
    [1],
    0,
  ],
  ['after a pool of another attempt', [title, pool, exit], [{ id: 'title' }], [1], 0, { ...run, attempt: 'earlier' }],
  ['that has lost a question since', [title, question('1'), question('2'), exit], [answered('gone')], [], 0],
  [
    'whose questions count for less since',
    [title, question('1'), question('2')],
    [{ ...answered('1'), weightedScore: 3 }],
    [2],
    50,
  ],
  [
    'whose questions count for more since',
    [title, question('1'), question('2')],
    [{ id: '1', correct: true, weightedScore: 0.5 }],
    [2],
    50,
  ],
  ['whose last slide has a button of its own', [title, question('1')], [answered('1')], [1], 100],
])('a lesson %s goes on with what was answered', async (name, slides, seen, places, score, poolRun) => {
  // With a pass mark the run goes on at the closing card, here place 2; without one the place is
  // capped at the slide before it, 1.
  const passMark = name.endsWith('score decides') ? 50 : 0;
  const opened = await resume(slides, seen, passMark, poolRun);
  // Links to slides that the lesson doesn't have leave it where it is.
  for (const index of [-1, slides.length]) opened.player.goToSlide(index);
  expect(opened.places()).toEqual(places);
  expect(opened.player.attempt.calculateScore()).toBe(score);
});

test.each([
  { passMark: 50, points: 1, place: 'its closing card' },
  { passMark: 50, points: 0, place: 'its last slide' },
  { passMark: 0, points: 1, place: 'its last slide' },
  { passMark: 0, points: 0, place: 'its last slide' },
])(
  'with a pass mark of $passMark and $points points, a lesson that was left at its end goes on at $place',
  async ({ passMark, points, place }) => {
    // Without points no slide has any weight, so even a pass mark of 50 leads to the last slide,
    // not to the closing card.
    const last = points ? question('last') : slideOf('last', 'title');
    const seen = [{ id: 'title' }, points ? answered('last') : { id: 'last' }];
    const { places } = await resume([title, last, exit], seen, passMark);
    expect(places()).toEqual([place === 'its closing card' ? 2 : 1]);
  },
);
