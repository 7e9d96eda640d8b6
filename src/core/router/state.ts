import type { RouteMatch, RouteName } from './routes';

/** The list that a course was opened from; empty when it was opened from elsewhere. */
export type CourseOrigin = { playlistId?: string; collectionId?: string };

/** The current route and the ids of what the learner is looking at; "" for none. */
export type NavigationState = {
  route: RouteName;
  collectionId: string;
  courseId: string;
  course: { id: string; from: CourseOrigin };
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

/** What the detail pane of a wide window shows. */
export type SplitViewLayoutState = {
  detail?: RouteMatch;
};

export const initialSplitViewLayoutState: SplitViewLayoutState = {};

declare module '@/core/store/state' {
  interface RootState {
    navigation: NavigationState;
    splitViewLayout: SplitViewLayoutState;
  }
}
