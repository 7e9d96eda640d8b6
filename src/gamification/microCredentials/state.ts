export type MicroCredential = {
  id: string;
  title: string;
  image: string;
  /** The course offers it. */
  active: boolean;
  /** The learner holds it. */
  earned: boolean;
  publicUrl?: string;
};

export type MicroCredentialsState = {
  byId: Record<string, MicroCredential>;
  /** The id of each course's credential. */
  byCourseId: Record<string, string>;
  /** Credentials that the back end was asked to issue. */
  polling: Record<string, boolean>;
  earnedList: { isLoading: boolean; error: string; totalCount: number };
};

export const initialMicroCredentialsState: MicroCredentialsState = {
  byId: {},
  byCourseId: {},
  polling: {},
  earnedList: { isLoading: false, error: '', totalCount: 0 },
};

declare module '@/courseware/state' {
  interface CoursewareState {
    microCredentials: MicroCredentialsState;
  }
}
