/*
 * Defines the actions for keeping lessons offline: asking for a download, reporting its progress,
 * cancelling, saving the finished records, and deleting or purging. A creator pairs a type from
 * the enum with a function that packs its arguments into a payload, or with none where the type
 * alone is enough. Requests and deletions travel as ids, while saving carries whole records.
 */
import { actionCreator } from '@/core/store/actions';
import type { CourseCollection } from '@/courseware/collections/state';
import type { CourseProgress } from '@/courseware/courses/progress';
import type { Course } from '@/courseware/courses/state';
import type { LessonsProgress } from '@/courseware/lessons/progress';
import type { Lesson } from '@/courseware/lessons/state';
import type { Playlist } from '@/courseware/playlists/state';

/**
 * These strings tell the actions apart wherever they are matched, so no two members may share a
 * value.
 */
enum OfflineActionType {
  DOWNLOAD_LESSON_OFFLINE = 'DOWNLOAD_LESSON_OFFLINE',
  DOWNLOAD_LESSON_OFFLINE_PROGRESS = 'DOWNLOAD_LESSON_OFFLINE_PROGRESS',
  /**
   * Goes out without a lesson id, so the sender can't choose which download ends.
   */
  DOWNLOAD_LESSON_OFFLINE_CANCEL_CURRENT = 'DOWNLOAD_LESSON_OFFLINE_CANCEL_CURRENT',
  SAVE_DATA_OFFLINE = 'SAVE_DATA_OFFLINE',
  ALL_DOWNLOADS_COMPLETED = 'ALL_DOWNLOADS_COMPLETED',
  /**
   * A lesson's deletion has both a request and a report, each with the lesson's id. Courses,
   * collections and playlists have a report alone.
   */
  DELETE_LESSON_OFFLINE = 'DELETE_LESSON_OFFLINE',
  DELETE_LESSON_OFFLINE_SUCCESS = 'DELETE_LESSON_OFFLINE_SUCCESS',
  DELETE_COURSE_OFFLINE_SUCCESS = 'DELETE_COURSE_OFFLINE_SUCCESS',
  DELETE_COLLECTION_OFFLINE_SUCCESS = 'DELETE_COLLECTION_OFFLINE_SUCCESS',
  DELETE_PLAYLIST_OFFLINE_SUCCESS = 'DELETE_PLAYLSIT_OFFLINE_SUCCESS',
  PURGE_LESSONS_OFFLINE = 'PURGE_LESSONS_OFFLINE',
}

/**
 * Arguments go by position, payloads by name. When saving, `courseProgress` may be undefined but
 * stands before the collection, so it has to be passed explicitly; the same holds for a missing
 * playlist when `oldCourseIds` follows. Left out, `oldCourseIds` arrives as an empty list, whereas
 * a `courseId` left out of a download request arrives as undefined.
 */
export const offlineActions = {
  downloadLessonOffline: actionCreator(
    OfflineActionType.DOWNLOAD_LESSON_OFFLINE,
    (lessonId: string, courseId?: string) => ({ lessonId, courseId }),
  ),
  downloadLessonOfflineProgress: actionCreator(
    OfflineActionType.DOWNLOAD_LESSON_OFFLINE_PROGRESS,
    (lessonId: string, progress: number) => ({ lessonId, progress }),
  ),
  /** Ends the download that runs; the next one in line begins. */
  cancelCurrentDownload: actionCreator(OfflineActionType.DOWNLOAD_LESSON_OFFLINE_CANCEL_CURRENT),
  /** The media in these records are on the device by now. */
  saveDataOffline: actionCreator(
    OfflineActionType.SAVE_DATA_OFFLINE,
    (
      lesson: Lesson,
      lessonProgresses: LessonsProgress,
      course: Course,
      courseProgress: CourseProgress | undefined,
      collection: CourseCollection,
      playlist?: Playlist,
      /** Those that lists and lessons may still give the course. */
      oldCourseIds: string[] = [],
    ) => ({ lesson, lessonProgresses, collection, course, courseProgress, playlist, oldCourseIds }),
  ),
  allDownloadsCompleted: actionCreator(OfflineActionType.ALL_DOWNLOADS_COMPLETED),
  deleteLessonOffline: actionCreator(OfflineActionType.DELETE_LESSON_OFFLINE, (lessonId: string) => ({ lessonId })),
  deleteLessonOfflineSuccess: actionCreator(OfflineActionType.DELETE_LESSON_OFFLINE_SUCCESS, (lessonId: string) => ({
    lessonId,
  })),
  deleteCourseOfflineSuccess: actionCreator(OfflineActionType.DELETE_COURSE_OFFLINE_SUCCESS, (courseId: string) => ({
    courseId,
  })),
  deleteCollectionOfflineSuccess: actionCreator(
    OfflineActionType.DELETE_COLLECTION_OFFLINE_SUCCESS,
    (collectionId: string) => ({ collectionId }),
  ),
  deletePlaylistOfflineSuccess: actionCreator(
    OfflineActionType.DELETE_PLAYLIST_OFFLINE_SUCCESS,
    (playlistId: string) => ({ playlistId }),
  ),
  /** Deletes what has expired or is no longer allowed, and on request every download that is not complete. */
  purgeLessonsOffline: actionCreator(OfflineActionType.PURGE_LESSONS_OFFLINE, (purgeDownloadsInProgress: boolean) => ({
    purgeDownloadsInProgress,
  })),
};
