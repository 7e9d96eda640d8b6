/*
 * Keeps the offline part of the store: the status of downloads and the copies of lessons, courses,
 * collections and playlists with their progress. Saving a lesson writes all its copies in one
 * step, and deletions take out one record each, along with references to files in a removed
 * lesson, course or collection folder. Other actions go on to the progress reducers, so that the
 * copies follow what the learner does.
 */
import { createReducer, current } from '@reduxjs/toolkit';
import { addDays, deepMap } from '@/core/utilities';
import { courseRecordsReducer } from '@/courseware/courses/progressReducer';
import { lessonsProgressReducer } from '@/courseware/lessons/progressReducer';
import { initialOfflineState, type OfflineState } from '@/courseware/offline/state';
import { offlineActions } from './actions';
import { type AssetEntity, folderOf } from './folders';

/**
 * Counted from the moment of saving: a copy saved on 1 January expires on 15 February, and saving
 * it again starts the count anew.
 */
const DAYS_KEPT = 45;

/** Copies share files. With a folder those go that others have found in it. */
function forgetFiles({ courses, collections, playlists }: OfflineState['courseware'], entity: AssetEntity, id: string) {
  // The closing slash keeps lesson `a` from matching files in `downloads/lessons/ab/`.
  const folder = `${folderOf(entity, id)}/`;
  const forget = (value: unknown) => (typeof value === 'string' && value.startsWith(folder) ? undefined : value);
  for (const copies of [courses.courses, collections, playlists] as Record<string, unknown>[]) {
    // `current` turns the draft into a plain snapshot, so entries can be replaced during the loop.
    for (const [key, copy] of Object.entries(current(copies))) {
      // Copies that don't mention the folder are left untouched and keep their identity.
      if (JSON.stringify(copy).includes(folder)) copies[key] = deepMap(copy, forget);
    }
  }
}

export const offlineReducer = createReducer(initialOfflineState, (on) => {
  on.addCase(offlineActions.downloadLessonOffline, (state) => {
    state.downloading = true;
  });
  on.addCase(offlineActions.downloadLessonOfflineProgress, ({ status }, { payload: { lessonId, progress } }) => {
    status[lessonId] = { ...status[lessonId], progress };
  });
  on.addCase(offlineActions.allDownloadsCompleted, (state) => {
    state.downloading = false;
  });
  on.addCase(offlineActions.saveDataOffline, ({ status, courseware }, { payload }) => {
    const { lesson, lessonProgresses, course, courseProgress, collection, playlist, oldCourseIds } = payload;
    const { lessons, courses, collections, playlists } = courseware;
    status[lesson.id] = { progress: 100, expiryDate: addDays(new Date(), DAYS_KEPT).toISOString() };
    lessons.lessons[lesson.id] = lesson;
    // Merged, not replaced: it may hold progress of lessons that have no copy themselves.
    Object.assign(lessons.lessonsProgress, lessonProgresses);
    courses.courses[course.id] = course;
    for (const id of oldCourseIds) courses.newIds[id] = course.id;
    if (courseProgress) courses.coursesProgress[course.id] = courseProgress;
    collections[collection.id] = collection;
    if (playlist) playlists[playlist.id] = playlist;
  });

  on.addCase(offlineActions.deleteLessonOfflineSuccess, (state, { payload: { lessonId } }) => {
    delete state.status[lessonId];
    // What the learner has done in it stays with the course: other lessons may wait for it.
    delete state.courseware.lessons.lessons[lessonId];
    forgetFiles(state.courseware, 'lesson', lessonId);
    // Runs after the status is gone, so the deleted lesson no longer counts. The negated
    // comparison also takes a missing progress for an unfinished download.
    state.downloading = Object.values(state.status).some(({ progress }) => !(progress >= 100));
  });
  on.addCase(offlineActions.deleteCourseOfflineSuccess, ({ courseware }, { payload: { courseId } }) => {
    // Read before the copy is deleted, since only its summaries tell whose progress has to go.
    const { lessonSummaries = [] } = courseware.courses.courses[courseId] ?? {};
    for (const { lessonId } of lessonSummaries) delete courseware.lessons.lessonsProgress[lessonId];
    delete courseware.courses.courses[courseId];
    delete courseware.courses.coursesProgress[courseId];
    const { newIds } = courseware.courses;
    // Otherwise old ids would lead to a course that is gone.
    for (const [oldId, id] of Object.entries(newIds)) if (id === courseId) delete newIds[oldId];
    forgetFiles(courseware, 'course', courseId);
  });
  on.addCase(offlineActions.deleteCollectionOfflineSuccess, ({ courseware }, { payload }) => {
    delete courseware.collections[payload.collectionId];
    forgetFiles(courseware, 'collection', payload.collectionId);
  });
  on.addCase(offlineActions.deletePlaylistOfflineSuccess, ({ courseware }, { payload }) => {
    delete courseware.playlists[payload.playlistId];
  });

  // Both reducers work directly on the draft. Their return values are not used, so they have to
  // change the records in place.
  on.addDefaultCase(({ courseware }, action) => {
    lessonsProgressReducer(courseware.lessons.lessonsProgress, action);
    courseRecordsReducer(courseware.courses, action);
  });
});
