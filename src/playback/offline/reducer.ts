import { createReducer } from '@reduxjs/toolkit';
import { addDays } from '@/core/utilities';
import { courseRecordsReducer } from '@/courseware/courses/progressReducer';
import { lessonsProgressReducer } from '@/courseware/lessons/progressReducer';
import { offlineActions } from './actions';
import { initialOfflineState } from './state';

const DAYS_KEPT = 45;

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
    const { lesson, lessonProgresses, course, courseProgress, collection, playlist } = payload;
    const { lessons, courses, collections, playlists } = courseware;
    status[lesson.id] = { progress: 100, expiryDate: addDays(new Date(), DAYS_KEPT).toISOString() };
    lessons.lessons[lesson.id] = lesson;
    Object.assign(lessons.lessonsProgress, lessonProgresses);
    courses.courses[course.id] = course;
    courses.coursesProgress[courseProgress.courseId] = courseProgress;
    collections[collection.id] = collection;
    if (playlist) playlists[playlist.id] = playlist;
  });

  on.addCase(offlineActions.deleteLessonOfflineSuccess, (state, { payload: { lessonId } }) => {
    const { lessons, lessonsProgress } = state.courseware.lessons;
    delete state.status[lessonId];
    delete lessons[lessonId];
    delete lessonsProgress[lessonId];
    state.downloading = Object.values(state.status).some(({ progress }) => !(progress >= 100));
  });
  on.addCase(offlineActions.deleteCourseOfflineSuccess, ({ courseware }, { payload: { courseId } }) => {
    delete courseware.courses.courses[courseId];
    delete courseware.courses.coursesProgress[courseId];
  });
  on.addCase(offlineActions.deleteCollectionOfflineSuccess, ({ courseware }, { payload }) => {
    delete courseware.collections[payload.collectionId];
  });
  on.addCase(offlineActions.deletePlaylistOfflineSuccess, ({ courseware }, { payload }) => {
    delete courseware.playlists[payload.playlistId];
  });

  on.addDefaultCase(({ courseware }, action) => {
    lessonsProgressReducer(courseware.lessons.lessonsProgress, action);
    courseRecordsReducer(courseware.courses, action);
  });
});
