/*
 * Plays a lesson from its opening to the screen where the learner goes on, for passed and failed
 * runs, and checks that opening doesn't wait for slide progress that isn't needed. Player events
 * are passed in by hand, as no frame is created. Navigation, messages to the hosting page and
 * tracking events are noted among the dispatched actions, so one ordered list proves the whole
 * course of events.
 */
import 'fake-indexeddb/auto';
import type { Slide } from '@slides/lesson';
import { expect, onTestFinished, test, vi } from 'vitest';
import { type LearnerSession, startLearner, stayAt } from '@/app/testing';
import { HostedWebviewUtils } from '@/core/hostingPage';
import type { Path } from '@/core/requests/endpoints';
import { sendDirectly } from '@/core/requests/sendDirectly';
import { routeRecords } from '@/core/router/records';
import type { RouteMatch } from '@/core/router/routes';
import { __store } from '@/core/store/createAppStore';
import { appTracker } from '@/core/tracking/tracking';
import { courseActions } from '@/courseware/courses/actions';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson } from '@/courseware/lessons/state';
import { slideProgressActions } from '@/courseware/slideProgress/actions';
import { pellumActions } from '../player/actions';
import { IFrameBridge } from '../player/IFrameBridge';
import { LessonAssets } from '../player/LessonAssets';
import { passOn } from '../player/playerEvents';
import * as stages from '../player/stages';

/** Where the learner is led, and what others are told, stands among the actions: so `until` finds all of it in order. */
function noteAll({ actions }: LearnerSession): void {
  const note = (type: string) => void actions.push({ type, payload: undefined });
  // The router stub has to remember where it was led: the workflows ask it whether the learner is
  // still at the lesson.
  let place = { routeName: 'lessonPlay', params: { id: 'greeting' } } as RouteMatch;
  const getPlace = () => place;
  stayAt('lessonPlay', {
    getMain: getPlace,
    getOpened: getPlace,
    // Closing a played lesson calls this, so it must exist although nothing is checked here.
    setReloadRoute: () => undefined,
    // The note carries the route and the id, as in `at lesson advising`, which the test awaits at
    // its end.
    navigate: (routeName: string, params: { id: string }) => {
      place = { routeName, params } as RouteMatch;
      note(`at ${routeName} ${params.id}`);
    },
  } as Partial<typeof __router>);
  vi.spyOn(HostedWebviewUtils, 'triggerEvent').mockImplementation(note);
  // The real function is kept before it is replaced. Calling it through `appTracker` inside the
  // mock would call the mock again without end.
  const { trackEvent } = appTracker;
  vi.spyOn(appTracker, 'trackEvent').mockImplementation((event) => {
    note(typeof event === 'string' ? event : event.name);
    return trackEvent(event);
  });
}

const say = (event: string, payload?: object) =>
  passOn({ lessonId: 'greeting', event, payload } as Parameters<typeof passOn>[0]);

/** The learner answers the only question, and leaves by the closing card. */
function play({ id, data }: Slide, correct: boolean): void {
  const slide = { slide_id: id, slideData: data, configuration: data.challenge_configuration };
  say('interaction', {
    id,
    ...slide,
    lesson_id: 'greeting',
    type: 'question',
    duration: 5,
    playedSound: true,
    correct,
  });
  // The order matters: the answer comes before the view of its slide, and the run is completed
  // before the learner exits. An exit without completion would be a run left in the middle.
  say('view', { id, name: 'Slide', duration: 9, session: 'x' });
  say('completed');
  say('exit');
}

// Each row gives a name, whether the answer is right, the earlier runs, the steps the result must
// cause, the lesson reached, and the progress expected. Only the passed run leads on to another
// lesson.
test.each([
  [
    'passed',
    true,
    [],
    ['UPDATE_LESSON_COMPLETED', 'lesson-completed'],
    'advising',
    { completed: true, bestScore: 100 },
  ],
  ['failed', false, [], ['UPDATE_LESSON_ATTEMPT_FAILURE'], 'greeting', { completed: false, numberOfFailedAttempts: 1 }],
  [
    'failed after it was passed',
    false,
    [false, true],
    ['UPDATE_LESSON_ATTEMPT_FAILURE'],
    'greeting',
    { completed: true },
  ],
  [
    'failed once too often',
    false,
    [false],
    ['RESET_LESSONS_PROGRESS', 'reset-course-completion'],
    'greeting',
    { completed: false, numberOfFailedAttempts: 0 },
  ],
])(
  'a lesson that is %s: from "Start" to where the learner goes on',
  async (_, isRight, before, result, next, progress) => {
    const learner = startLearner();
    const { dispatch, getState, until } = learner;
    // Code that reads the global store now meets this learner's session.
    Object.assign(__store, learner);
    vi.spyOn(IFrameBridge.prototype, 'createIframe').mockResolvedValue();
    vi.spyOn(LessonAssets.prototype, 'getUrl').mockReturnValue('');
    // Earlier runs become records with their index as id: `[false, true]` gives run 0 with score 0
    // and run 1 with score 100. They are sent before the course is fetched, so the progress that
    // arrives includes them.
    const earlier = before.map((successful, run) => ({
      ...{ ClientId: `${run}`, type: 'attempt', attempt: `${run}`, entity: 'greeting', courseId: 'service' },
      ...{ score: successful ? 100 : 0, successful },
    }));
    await sendDirectly('POST', 'api/Interactions/batch' as Path, earlier);
    dispatch(courseActions.fetchSyncCourse('service'));
    await until('FETCH_SYNC_COURSE_COMPLETED');
    dispatch(lessonActions.fetchLessonWithProgress('greeting'));
    await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
    const lesson = lessonSelectors.getLesson('greeting', getState()) as Lesson;
    // With a limit of 1, a first failure finds 0 earlier ones and is counted, as 0 < 1. After one
    // earlier failure, 1 < 1 is false, and the course is reset. A lesson passed before is spared.
    const features = { ...lesson.features, attemptRestrictionApiResource: { resetCourseOnNumberAttempts: 1 } };
    dispatch(lessonActions.fetchLessonSuccess({ lessonId: 'greeting' }, { items: [{ ...lesson, features }] }));
    noteAll(learner);
    // One that has failed leaves no player to the next.
    onTestFinished(() => say('exit'));

    dispatch(lessonActions.openLesson('greeting', undefined, undefined, 'mobile'));
    await until('OPEN_LESSON_LOADING_DIALOG');
    // No frame was created that could report this, so the test says it once the loading dialog is
    // open.
    say('pellum-ready');
    await until('open-lesson');

    play(lesson.configuration.slides[1] as Slide, isRight);
    // These are awaited before the dialog is closed, so the result is counted and sent while the
    // summary still shows.
    for (const step of [...result, 'OPEN_LESSON_SUMMARY_DIALOG', 'syncCompleted', 'lessonClosed']) await until(step);
    const reached = lessonSelectors.getLessonProgress('greeting', getState());
    // Progress may lack the number of failures, which then counts as 0.
    expect({ numberOfFailedAttempts: 0, ...reached }).toMatchObject(progress);

    dispatch(lessonActions.closeLessonSummaryDialog('greeting', isRight));
    await until(`at lesson ${next}`);
    await until('FINISHED_PELLUM_LESSON');
  },
);

test('a lesson whose slides keep no place opens before it is known what they remember', async () => {
  // The route waits for a stage before it goes on. With one found at once, a single `domIsReady`
  // is enough.
  vi.spyOn(stages, 'findStage').mockReturnValue(document.body);
  stayAt('lessonPlay');
  const play = () => routeRecords.lessonPlay.load?.({ id: 'greeting', query: {} }) as Generator;
  const { dispatch, until } = startLearner(undefined, {}, [play]);
  dispatch(lessonActions.fetchLessonWithProgress('greeting'));
  await until('FETCH_LESSON_WITH_PROGRESS_SUCCESS');
  // The replies for slide progress never come, while other requests are answered as before. If the
  // route waited for them, only its own time limit of 10 seconds would let it go on.
  const answer = globalThis.fetch;
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) =>
    url.includes('slide-progress') ? new Promise(() => undefined) : answer(url, init),
  );
  // Requested after the stub is in place, so this progress stays awaited while the lesson opens.
  dispatch(slideProgressActions.fetchSlidesProgress(['greeting']));
  dispatch(pellumActions.domIsReady());
  const asked = performance.now();
  await until('OPEN_LESSON');
  // So long it would wait for a package.
  expect(performance.now() - asked).toBeLessThan(10_000);
});
