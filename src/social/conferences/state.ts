/** A scheduled live session of a course. */
export type Conference = {
  id: string;
  courseId: string;
  courseVersionNumber: number;
  title: string;
  description?: string;
  isPublished: boolean;
  startDate?: string;
  endDate?: string;
  /** The meeting's address, or the name of a place. */
  link?: string;
  recordingLink?: string;
};

export type UpcomingConference = {
  id: string;
  courseId: string;
  courseVersionNumber: number;
  title: string;
  courseTitle: string;
};

export type ConferencesState = {
  byId: Record<string, Conference>;
  upcoming: { items: UpcomingConference[]; totalCount: number };
  isLoading: boolean;
  loadingError: string;
  loadingErrorCode?: string;
  /** Which session that was. */
  failedId?: string;
};

export const initialConferencesState: ConferencesState = {
  byId: {},
  upcoming: { items: [], totalCount: 0 },
  isLoading: false,
  loadingError: '',
};

declare module '@/courseware/state' {
  interface CoursewareState {
    conferences: ConferencesState;
  }
}
