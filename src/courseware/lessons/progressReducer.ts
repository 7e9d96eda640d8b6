/*
 * Keeps the progress records by lesson id in step with replies from the back end and with the
 * learner's own steps. Replies go through renewProgress, steps in a single lesson through change,
 * while unlocks and resets take several lessons at once. The updaters only build the changed
 * records; they are then written over the draft, where the other entries stay.
 */
import { createReducer } from '@reduxjs/toolkit';
import { recordOf } from '@/core/utilities';
import { starRewardActions } from '@/courseware/lessons/starRewards';
import { renewProgress, stored } from '../progress';
import { lessonActions } from './actions';
import { type LessonProgress, type LessonsProgress, lessonProgressUpdaters } from './progress';

/**
 * A lesson without a record is left alone, so completing an unknown one creates nothing.
 */
function change(records: LessonsProgress, id: string, update: (progress: LessonProgress) => LessonsProgress) {
  const progress = recordOf(stored(records), id);
  if (progress) Object.assign(records, update(progress));
}

/** What learners do on this device and elsewhere. The store's records and the offline copies follow it alike. */
export const lessonsProgressReducer = createReducer({} as LessonsProgress, (on) => {
  for (const answer of [lessonActions.fetchLessonsProgressSuccess, lessonActions.fetchPrerequisitesProgressSuccess]) {
    on.addCase(answer, (records, { payload }) => renewProgress(records, payload, 'lessonId'));
  }
  on.addCase(lessonActions.updateLessonOpened, (records, { payload: { lessonId } }) =>
    change(records, lessonId, (progress) => lessonProgressUpdaters.openLessonProgress(progress, lessonId)),
  );
  on.addCase(lessonActions.updateLessonCompleted, (records, { payload: { lessonId, score } }) =>
    change(records, lessonId, (progress) => lessonProgressUpdaters.completeLessonProgress(progress, lessonId, score)),
  );
  // The payload names the lesson `id` here, not `lessonId`. A failure can raise the best score but
  // leaves `completed` as it was.
  on.addCase(lessonActions.updateLessonAttemptFailure, (records, { payload: { id, score } }) =>
    change(records, id, (progress) => lessonProgressUpdaters.failLessonAttemptProgress(progress, id, score)),
  );
  // Stars add up: 3 and then 2 make 5, so a repeated action counts twice.
  on.addCase(starRewardActions.rewardStarsFromSlide, (records, { payload: { lessonId, stars } }) =>
    change(records, lessonId, (progress) => lessonProgressUpdaters.addEarnedStars(progress, lessonId, stars)),
  );
  on.addCase(lessonActions.updateLessonsUnlock, (records, { payload }) => {
    Object.assign(records, lessonProgressUpdaters.unlockLessonsProgress(stored(records), payload.items));
  });
  // Lessons without a record are skipped; earned stars outlast the reset.
  on.addCase(lessonActions.resetLessonsProgress, (records, { payload }) => {
    Object.assign(records, lessonProgressUpdaters.resetLessonsCompletion(stored(records), payload.lessonIds));
  });
});
