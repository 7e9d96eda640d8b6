import type { CourseCollection } from '../collections/state';
import type { CoursesState } from '../courses/state';
import type { Lesson, LessonsState } from '../lessons/state';
import type { Playlist } from '../playlists/state';

export type OfflineLessonStatus = {
  /** From 0 (waits for its turn) to 100 (on the device). */
  progress: number;
  expiryDate?: string;
};

/**
 * The lessons on this device, with copies of what they need. Media in the copies are paths below the app's data folder:
 * readers turn them into addresses with `fixFileUrls`.
 */
export type OfflineState = {
  downloading: boolean;
  status: Record<string, OfflineLessonStatus>;
  courseware: {
    lessons: Pick<LessonsState, 'lessonsProgress'> & {
      /** `null` stands for one that has not been read from the device since the start. */
      lessons: Record<string, Lesson | null>;
    };
    courses: Pick<CoursesState, 'courses' | 'coursesProgress' | 'newIds'>;
    collections: Record<string, CourseCollection>;
    playlists: Record<string, Playlist>;
  };
};

export const initialOfflineState: OfflineState = {
  downloading: false,
  status: {},
  courseware: {
    lessons: { lessons: {}, lessonsProgress: {} },
    courses: { courses: {}, coursesProgress: {}, newIds: {} },
    collections: {},
    playlists: {},
  },
};

declare module '@/core/store/state' {
  interface RootState {
    offline: OfflineState;
  }
}
