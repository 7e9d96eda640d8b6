import type { MicroCredential } from '@/courseware/courses/state';

export type MicroCredentialsState = {
  byId: Record<string, MicroCredential>;
  /** The id of each course's credential. */
  byCourseId: Record<string, string>;
  /** The credential that is asked for again and again, until it is earned or another takes its place. */
  polling: Record<string, boolean>;
  /** Their pages. Other sources may know more of them. */
  earnedList: { isLoading: boolean; error: string; totalCount: number; nextPage: number };
};

export const initialMicroCredentialsState: MicroCredentialsState = {
  byId: {},
  byCourseId: {},
  polling: {},
  earnedList: { isLoading: false, error: '', totalCount: 0, nextPage: 1 },
};

declare module '@/courseware/state' {
  interface CoursewareState {
    microCredentials: MicroCredentialsState;
  }
}
