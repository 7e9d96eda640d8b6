/*
 * Holds the lessons a learner has opened, with their attempts, progress, access, fetch errors and
 * dialog flags. An attempt comes in by being started here, recalled, or reported by the back end;
 * it gains slides as they are viewed, and goes when it is finished or a reply shows that it is
 * over. While isRunning is set, replies neither replace nor drop it, and closing the lesson takes
 * that flag away. Handlers change the draft in place, and an action without a case of its own goes
 * on to the progress reducer.
 */
import { createReducer } from '@reduxjs/toolkit';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { recordOf } from '@/core/utilities';
import { failureCode } from '../failures';
import { noteAbsent, stored, storeProgress } from '../progress';
import { slideProgressActions } from '../slideProgress/actions';
import { lessonActions } from './actions';
import type { LessonProgress } from './progress';
import { lessonsProgressReducer } from './progressReducer';
import { type AttemptSlide, initialLessonsState, type LessonsState } from './state';

/**
 * askedFor holds the ids of the request, so that the reply can be compared with what was wanted.
 */
type ProgressReply = { payload: LessonProgress[]; askedFor: { ids: string[] } };

function takeProgress(state: LessonsState, { payload, askedFor }: ProgressReply) {
  storeProgress(state.lessonsProgress, payload, 'lessonId');
  for (const { lessonId, endedRun } of payload) {
    // An attempt goes here only if the reply names that very run as ended and it isn't being
    // played. With endedRun 'r1', a known attempt 'r2' stays, and so does 'r1' while it is
    // running.
    const run = endedRun && state.lessonsAttempts[lessonId];
    if (run && run.attemptId === endedRun && !run.isRunning) delete state.lessonsAttempts[lessonId];
  }
  const received = payload.map(({ lessonId }) => lessonId);
  noteAbsent(state.withoutProgress, askedFor.ids, received);
}

/** A slide's view follows its interaction and knows less: it must not replace it. */
const withSlide = (slides: AttemptSlide[], slide: AttemptSlide): AttemptSlide[] =>
  slides.some(({ id }) => id === slide.id)
    ? slides.map((known) => (known.id === slide.id ? { ...known, ...slide } : known))
    : [...slides, slide];

const endWait = (state: LessonsState, lessonId: string) => {
  // The filter takes out every entry of the lesson, because two requests for it put its id in the
  // list twice.
  state.awaitedAttempts = state.awaitedAttempts.filter((id) => id !== lessonId);
  // Set after a failure too: isWayInKnown asks for this mark, and without it a failed request
  // would leave the way into the lesson unknown.
  state.knownAttempts[lessonId] = true;
};

/** The next one may have begun. */
function forgetPlayed(state: LessonsState, lessonId: string) {
  if (state.playedLesson?.id === lessonId) delete state.playedLesson;
}

export const lessonsReducer = createReducer(initialLessonsState, (on) => {
  // A new request forgets the old error. The success case doesn't clear it, so it would otherwise
  // stay beside the lesson that has arrived.
  on.addCase(lessonActions.fetchLesson, (state, { payload }) => {
    delete state.fetchLessonErrorCode[payload.lessonId];
  });
  const fail = (state: LessonsState, { lessonId }: { lessonId: string }, code: string) => {
    state.fetchLessonErrorCode[lessonId] = code;
  };
  on.addCase(lessonActions.fetchLessonSuccess, (state, { payload, askedFor }) => {
    for (const lesson of payload.items) state.lessons[lesson.id] = lesson;
    // For a lesson that no longer exists the back end sends an empty list, not an error.
    if (!payload.items.length) fail(state, askedFor, ServerErrorCode.NotSpecified);
  });
  on.addCase(lessonActions.fetchLessonFailure, (state, { payload, askedFor }) =>
    fail(state, askedFor, failureCode(payload)),
  );
  on.addCase(lessonActions.fetchLessonsProgressSuccess, takeProgress);
  on.addCase(lessonActions.fetchPrerequisitesProgressSuccess, takeProgress);
  // Takes off the marks of an earlier failure, so that the progress of these lessons counts as on
  // its way again.
  const tryAgain = ({ missingProgress }: LessonsState, { payload: { ids } }: { payload: { ids: string[] } }) => {
    for (const id of ids) delete missingProgress[id];
  };
  on.addCase(lessonActions.fetchPrerequisitesProgress, tryAgain);
  on.addCase(lessonActions.fetchLessonsProgress, (state, action) => {
    // A course asks for all its lessons by the way: the screen of one of them must not open meanwhile.
    if (action.payload.ids.length === 1) tryAgain(state, action);
  });
  // Inside this loop the name fail stands for an action creator and hides the helper above. The
  // marks set here end the wait in isNextLessonComing.
  for (const fail of [lessonActions.fetchLessonsProgressFailure, lessonActions.fetchPrerequisitesProgressFailure]) {
    on.addCase(fail, ({ missingProgress }, { askedFor }) => {
      for (const id of askedFor.ids) missingProgress[id] = true;
    });
  }

  on.addCase(lessonActions.fetchLessonsAccessSuccess, ({ withdrawn }, { payload }) => {
    // Lessons that the reply doesn't name keep the mark they have, or their lack of one.
    for (const { lessonId, hasAccess } of payload) {
      if (hasAccess) delete withdrawn[lessonId];
      else withdrawn[lessonId] = true;
    }
  });

  on.addCase(lessonActions.recallLesson, ({ lessonsAttempts }, { payload: { lessonId, attempt } }) => {
    const { attemptId, slides = [] } = attempt;
    // What is recalled fills a gap and replaces nothing, since ??= assigns only where no attempt
    // is known. The reduce joins views of the same slide: ids 1, 2, 1 become two entries, the
    // first with the later fields laid over it.
    if (attemptId) lessonsAttempts[lessonId] ??= { attemptId, slides: slides.reduce(withSlide, []) };
  });
  on.addCase(lessonActions.fetchLessonAttempt, (state, { payload }) => {
    state.awaitedAttempts.push(payload.lessonId);
  });
  on.addCase(lessonActions.fetchLessonAttemptFailure, (state, { askedFor }) => endWait(state, askedFor.lessonId));
  on.addCase(lessonActions.fetchLessonAttemptSuccess, (state, { payload }) => {
    // Has to come before the early return below, or a reply without an attempt would leave the
    // lesson waiting.
    endWait(state, payload.lessonId);
    const { lessonId, attemptId, slides = [], uncountedRun } = payload;
    const known = state.lessonsAttempts[lessonId];
    // It has ended elsewhere, unless the back end has yet to hear of it.
    if (!attemptId && !known?.isRunning && known?.attemptId !== uncountedRun) delete state.lessonsAttempts[lessonId];
    // The attempt that was finished last on this device must not come back through a late reply.
    if (!attemptId || attemptId === state.lastAttempt?.attemptId) return;
    // Known slides come last in the list, so their fields win. Received 1 and 2, known 2 and 3:
    // the result is 1, 2, 3, with the known fields of 2 over the received ones.
    if (known?.attemptId === attemptId) known.slides = [...slides, ...known.slides].reduce(withSlide, []);
    // The attempt that is being played is kept, whatever a late reply or another device says.
    else if (!known?.isRunning) state.lessonsAttempts[lessonId] = { attemptId, slides: slides.reduce(withSlide, []) };
  });
  on.addCase(slideProgressActions.fetchSlidesProgress, (state, { payload }) => {
    // The Set keeps an id once when requests overlap: waiting for a and b, a request for b and c
    // leaves a, b, c.
    state.awaitedSlides = [...new Set([...state.awaitedSlides, ...payload.lessonIds])];
  });
  on.addCase(slideProgressActions.fetchSlidesProgressSuccess, (state, { askedFor }) => {
    state.awaitedSlides = state.awaitedSlides.filter((id) => !askedFor.lessonIds.includes(id));
  });
  on.addCase(lessonActions.startAttemptLesson, (state, { payload: { lessonId, attempt } }) => {
    const { attemptId, interactions } = attempt;
    const known = state.lessonsAttempts[lessonId];
    // A resumed attempt goes on with everything that the learner has seen.
    const slides = known?.attemptId === attemptId ? known.slides : interactions;
    // Any other attempt of this lesson is replaced. The flag is what the reply handlers look at
    // before they touch an attempt.
    state.lessonsAttempts[lessonId] = { attemptId, slides, isRunning: true };
    // Keeps the edition being played apart from state.lessons, where a reply may put a newer one
    // meanwhile.
    state.playedLesson = attempt.lesson;
  });
  on.addCase(lessonActions.attemptSlide, (state, { payload: { lessonId, attemptId, attemptSlide } }) => {
    const attempt = state.lessonsAttempts[lessonId];
    // Ignored if the attempt is over: the last view may arrive after it.
    if (attempt?.attemptId === attemptId) attempt.slides = withSlide(attempt.slides, attemptSlide);
  });
  on.addCase(lessonActions.finishAttemptLesson, (state, { payload: { lessonId, attempt } }) => {
    const { attemptId, interactions, score, successful } = attempt;
    // A lesson without a best score counts as 0. After a best of 60, a score of 80 gives 60 and
    // 80, and a score of 40 gives 60 and 60.
    const prevBestScore = recordOf(stored(state.lessonsProgress), lessonId)?.bestScore ?? 0;
    delete state.lessonsAttempts[lessonId];
    state.lastAttempt = { attemptId, interactions, score, successful };
    state.lastLessonsScore[lessonId] = { prevBestScore, currBestScore: Math.max(prevBestScore, score) };
  });

  on.addCase(lessonActions.closeLesson, (state, { payload: { lessonId, wasPlayed } }) => {
    // From here on it may go on elsewhere, or end there.
    delete state.lessonsAttempts[lessonId]?.isRunning;
    // After a run the summary still shows the played edition, so that stays until
    // closeLessonSummaryDialog lets go of it.
    if (!wasPlayed) forgetPlayed(state, lessonId);
  });

  on.addCase(lessonActions.openLessonSummaryDialog, (state) => {
    state.summaryDialogOpen = true;
  });
  on.addCase(lessonActions.closeLessonSummaryDialog, (state, { payload }) => {
    state.summaryDialogOpen = false;
    forgetPlayed(state, payload.lessonId);
  });
  on.addCase(lessonActions.setLeaderboardSummaryDialogIsOpen, (state, { payload }) => {
    state.leaderboardSummaryDialogIsOpen = payload.open;
  });
  on.addDefaultCase((state, action) => {
    // The returned value is dropped, so the nested reducer takes effect through its changes to the
    // draft.
    lessonsProgressReducer(state.lessonsProgress, action);
  });
});
