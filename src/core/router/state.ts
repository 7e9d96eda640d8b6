/** The current route and the ids of what the learner is looking at; "" for none. */
export type NavigationState = {
  route: string;
  collectionId: string;
  courseId: string;
  /** The current course with the list that it was opened from. */
  course: { id: string; from: { playlistId?: string; collectionId?: string } };
  lessonId: string;
  slideId: string;
  rapidRefreshSessionId: { rapidRefreshId: string; session: number };
  assessmentId: string;
  discussionId: string;
  conferenceId: string;
  documentId: string;
  playlistId: string;
  observationId: string;
  contentLibraryCourseId: string;
  contentLibrarySectionId: string;
  postId: string;
  inviteCode: string;
  registerEmail: string;
  companyId: string;
  /** The course in which to enrol after registration. */
  selfEnrollCourseId: string;
};

export const initialNavigationState: NavigationState = {
  route: 'home',
  collectionId: '',
  courseId: '',
  course: { id: '', from: {} },
  lessonId: '',
  slideId: '',
  rapidRefreshSessionId: { rapidRefreshId: '', session: 0 },
  assessmentId: '',
  discussionId: '',
  conferenceId: '',
  documentId: '',
  playlistId: '',
  observationId: '',
  contentLibraryCourseId: '',
  contentLibrarySectionId: '',
  postId: '',
  inviteCode: '',
  registerEmail: '',
  companyId: '',
  selfEnrollCourseId: '',
};

/** The values of a route's named parameters, and its query. */
export type RouteParams = {
  query?: Record<string, string>;
  [name: string]: string | Record<string, string> | undefined;
};

/** What the detail pane of a wide window shows. */
export type SplitViewLayoutState = {
  detail?: { routeName: string; params: RouteParams };
};

export const initialSplitViewLayoutState: SplitViewLayoutState = {};

declare module '@/core/store/state' {
  interface RootState {
    navigation: NavigationState;
    splitViewLayout: SplitViewLayoutState;
  }
}
