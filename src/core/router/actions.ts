/*
 * Defines the Redux actions for navigation, in two groups: one for routes and the ids now in view,
 * one for the detail pane beside the main one. Each creator joins a string type from an enum with,
 * where there is data to carry, a function that turns positional arguments into named fields. Most
 * of the ids are plain strings, so the compiler does not notice two arguments in the wrong order.
 * The table in enteredActions.ts calls many of these creators with the parameters of a route that
 * has been entered.
 */
import { actionCreator } from '@/core/store/actions';
import type { RouteMatch, RouteName, RouteParams } from './routes';
import type { CourseOrigin } from './state';

enum NavigationActionType {
  /**
   * Carries the route name and its params, as built by the route helper below.
   */
  DID_NAVIGATE_ROUTE = 'DID_NAVIGATE_ROUTE',
  FALLBACK_DEFAULT_ROUTE = 'FALLBACK_DEFAULT_ROUTE',
  /**
   * Has the same fields as DID_NAVIGATE_ROUTE, so whoever creates it must name a route and its
   * params.
   */
  GO_BACK = 'GO_BACK',
  DID_NAVIGATE_HOME = 'DID_NAVIGATE_HOME',
  DID_NAVIGATE_PLAYLIST = 'DID_NAVIGATE_PLAYLIST',
  DID_NAVIGATE_COURSE_COLLECTION = 'DID_NAVIGATE_COURSE_COLLECTION',
  /**
   * Besides the id it carries where the learner came from. On entering the course route, that is
   * the whole query of the address: /course/5?a=1 gives courseId '5' and from { a: '1' }.
   */
  DID_NAVIGATE_COURSE = 'DID_NAVIGATE_COURSE',
  /**
   * The slide id is optional: the lesson route leaves it undefined, the peerAuthoringLesson route
   * fills it.
   */
  DID_NAVIGATE_LESSON = 'DID_NAVIGATE_LESSON',
  /**
   * The slide index is a string or undefined, as it stands in the query. Code that counts with it
   * has to convert it first.
   */
  DID_NAVIGATE_LESSON_PLAY = 'DID_NAVIGATE_LESSON_PLAY',
  DID_NAVIGATE_DISCUSSION = 'DID_NAVIGATE_DISCUSSION',
  /**
   * Entering the route named assignment leads to this one; the id of that route becomes
   * assessmentId.
   */
  DID_NAVIGATE_ASSESSMENT = 'DID_NAVIGATE_ASSESSMENT',
  /**
   * The creator takes the post first and the discussion second, the reverse of the address:
   * /discussion/5/post/9 becomes didNavigateToThread('9', '5').
   */
  DID_NAVIGATE_THREAD = 'DID_NAVIGATE_THREAD',
  /**
   * Here too the post comes first, before the assessment to which it belongs.
   */
  DID_NAVIGATE_SUBMISSION = 'DID_NAVIGATE_SUBMISSION',
  DID_NAVIGATE_CONFERENCE = 'DID_NAVIGATE_CONFERENCE',
  /**
   * The id is that of the course, not one of the briefcase itself.
   */
  DID_NAVIGATE_BRIEFCASE = 'DID_NAVIGATE_BRIEFCASE',
  DID_NAVIGATE_BRIEFCASE_DOCUMENT = 'DID_NAVIGATE_BRIEFCASE_DOCUMENT',
  DID_NAVIGATE_LOGIN = 'DID_NAVIGATE_LOGIN',
  /**
   * Uses the field name courseId like DID_NAVIGATE_COURSE, but has no from, so a reducer that
   * handles both can't count on an origin.
   */
  DID_NAVIGATE_CONTENT_LIBRARY_COURSE = 'DID_NAVIGATE_CONTENT_LIBRARY_COURSE',
  DID_NAVIGATE_CONTENT_LIBRARY_SECTION = 'DID_NAVIGATE_CONTENT_LIBRARY_SECTION',
  DID_NAVIGATE_REGISTER = 'DID_NAVIGATE_REGISTER',
  DID_NAVIGATE_SSO_LOGIN_FAILURE = 'DID_NAVIGATE_SSO_LOGIN_FAILURE',
  /**
   * All three values are optional and go by position: to pass a company id alone, the first two
   * must be given as undefined.
   */
  DID_NAVIGATE_SSO_LOGIN = 'DID_NAVIGATE_SSO_LOGIN',
  /**
   * The session is a number here, though an address can only supply text; the conversion happens
   * in enteredActions.ts.
   */
  DID_NAVIGATE_RAPID_REFRESH = 'DID_NAVIGATE_RAPID_REFRESH',
  DID_NAVIGATE_SOCIAL_LEARNING = 'DID_NAVIGATE_SOCIAL_LEARNING',
  /**
   * Adds the slide id, which DID_NAVIGATE_SOCIAL_LEARNING lacks even when it is created for the
   * slide's own route.
   */
  DID_NAVIGATE_SOCIAL_LEARNING_SLIDE = 'DID_NAVIGATE_SOCIAL_LEARNING_SLIDE',
  DID_NAVIGATE_LAUNCH_LESSON = 'DID_NAVIGATE_LAUNCH_LESSON',
  DID_NAVIGATE_OBSERVATION = 'DID_NAVIGATE_OBSERVATION',
  /**
   * Has the same single field as DID_NAVIGATE_OBSERVATION, so the type alone tells the two apart.
   */
  DID_NAVIGATE_OBSERVATION_FEEDBACK = 'DID_NAVIGATE_OBSERVATION_FEEDBACK',
  DID_NAVIGATE_OBSERVATION_RESULTS = 'DID_NAVIGATE_OBSERVATION_RESULTS',
  DID_NAVIGATE_AWARDED_CERTIFICATES = 'DID_NAVIGATE_AWARDED_CERTIFICATES',
  DID_NAVIGATE_GROUP_TRAINING = 'DID_NAVIGATE_GROUP_TRAINING',
  DID_NAVIGATE_ACCOUNT_SETTINGS = 'DID_NAVIGATE_ACCOUNT_SETTINGS',
  /**
   * Takes the same fields as DID_NAVIGATE_COURSE, including the origin. SET_LESSON_ID below has no
   * slide id, unlike its counterpart.
   */
  SET_COURSE_ID = 'SET_COURSE_ID',
  SET_LESSON_ID = 'SET_LESSON_ID',
}

/**
 * Shortens the values only: a const that refers to an enum can't be used as a type.
 */
const Type = NavigationActionType;

/**
 * Name ties the params to the route, so 'thread' asks for the parameters of a thread. The name
 * ends up under the key route, whereas a RouteMatch has routeName: the result can't stand in for
 * one.
 */
const route = <Name extends RouteName>(route: Name, params: RouteParams<Name>) => ({ route, params });

/**
 * The router announces every change of route with `didNavigateRoute`. The other `didNavigateTo…` say what the learner now
 * looks at: the ids that they carry are the current ones until the next.
 */
export const navigationActions = {
  didNavigateRoute: actionCreator(Type.DID_NAVIGATE_ROUTE, route),
  /** The address leads nowhere: to the screen that any learner has. */
  fallbackDefaultRoute: actionCreator(Type.FALLBACK_DEFAULT_ROUTE),
  goBack: actionCreator(Type.GO_BACK, route),

  didNavigateToHome: actionCreator(Type.DID_NAVIGATE_HOME, () => ({})),
  didNavigateToPlaylist: actionCreator(Type.DID_NAVIGATE_PLAYLIST, (playlistId: string) => ({ playlistId })),
  didNavigateToCourseCollection: actionCreator(Type.DID_NAVIGATE_COURSE_COLLECTION, (courseCollectionId: string) => ({
    courseCollectionId,
  })),
  didNavigateToCourse: actionCreator(Type.DID_NAVIGATE_COURSE, (courseId: string, from: CourseOrigin) => ({
    courseId,
    from,
  })),
  didNavigateToLesson: actionCreator(Type.DID_NAVIGATE_LESSON, (lessonId: string, slideId?: string) => ({
    lessonId,
    slideId,
  })),
  didNavigateToLessonPlay: actionCreator(Type.DID_NAVIGATE_LESSON_PLAY, (lessonId: string, slideIndex?: string) => ({
    lessonId,
    slideIndex,
  })),
  didNavigateToDiscussion: actionCreator(Type.DID_NAVIGATE_DISCUSSION, (discussionId: string) => ({ discussionId })),
  didNavigateToAssessment: actionCreator(Type.DID_NAVIGATE_ASSESSMENT, (assessmentId: string) => ({ assessmentId })),
  didNavigateToThread: actionCreator(Type.DID_NAVIGATE_THREAD, (postId: string, discussionId: string) => ({
    postId,
    discussionId,
  })),
  didNavigateToSubmission: actionCreator(Type.DID_NAVIGATE_SUBMISSION, (postId: string, assessmentId: string) => ({
    postId,
    assessmentId,
  })),
  didNavigateToConference: actionCreator(Type.DID_NAVIGATE_CONFERENCE, (conferenceId: string) => ({ conferenceId })),
  didNavigateToBriefcase: actionCreator(Type.DID_NAVIGATE_BRIEFCASE, (courseId: string) => ({ courseId })),
  didNavigateToBriefcaseDocument: actionCreator(
    Type.DID_NAVIGATE_BRIEFCASE_DOCUMENT,
    (courseId: string, documentId: string) => ({ courseId, documentId }),
  ),
  didNavigateToLogin: actionCreator(Type.DID_NAVIGATE_LOGIN, (error?: string, page?: string) => ({ error, page })),
  didNavigateToContentLibraryCourse: actionCreator(Type.DID_NAVIGATE_CONTENT_LIBRARY_COURSE, (courseId: string) => ({
    courseId,
  })),
  didNavigateToContentLibrarySection: actionCreator(Type.DID_NAVIGATE_CONTENT_LIBRARY_SECTION, (sectionId: string) => ({
    sectionId,
  })),
  didNavigateToRegister: actionCreator(
    Type.DID_NAVIGATE_REGISTER,
    (code: string, email?: string, courseId?: string) => ({ code, email, courseId }),
  ),
  didNavigateToSSOLoginFailure: actionCreator(Type.DID_NAVIGATE_SSO_LOGIN_FAILURE),
  didNavigateToSSOLogin: actionCreator(
    Type.DID_NAVIGATE_SSO_LOGIN,
    (token?: string, magicLink?: string, companyId?: string) => ({ token, magicLink, companyId }),
  ),
  didNavigateToRapidRefresh: actionCreator(Type.DID_NAVIGATE_RAPID_REFRESH, (id: string, session: number) => ({
    id,
    session,
  })),
  didNavigateToSocialLearning: actionCreator(Type.DID_NAVIGATE_SOCIAL_LEARNING, (lessonId: string) => ({ lessonId })),
  didNavigateToSocialLearningSlide: actionCreator(
    Type.DID_NAVIGATE_SOCIAL_LEARNING_SLIDE,
    (lessonId: string, slideId: string) => ({ lessonId, slideId }),
  ),
  didNavigateToLaunchLesson: actionCreator(Type.DID_NAVIGATE_LAUNCH_LESSON, (lessonId: string) => ({ lessonId })),
  didNavigateToObservation: actionCreator(Type.DID_NAVIGATE_OBSERVATION, (observationId: string) => ({
    observationId,
  })),
  didNavigateToObservationFeedback: actionCreator(Type.DID_NAVIGATE_OBSERVATION_FEEDBACK, (observationId: string) => ({
    observationId,
  })),
  didNavigateToObservationResults: actionCreator(Type.DID_NAVIGATE_OBSERVATION_RESULTS),
  didNavigateToAwardedCertificates: actionCreator(Type.DID_NAVIGATE_AWARDED_CERTIFICATES),
  didNavigateToGroupTraining: actionCreator(
    Type.DID_NAVIGATE_GROUP_TRAINING,
    (courseId: string, sessionId: string) => ({ courseId, sessionId }),
  ),
  didNavigateToAccountSettings: actionCreator(Type.DID_NAVIGATE_ACCOUNT_SETTINGS),

  /** Make a course or a lesson the current one without a change of route. */
  setCourseId: actionCreator(Type.SET_COURSE_ID, (courseId: string, from: CourseOrigin) => ({ courseId, from })),
  setLessonId: actionCreator(Type.SET_LESSON_ID, (lessonId: string) => ({ lessonId })),
};

/**
 * Redux tells actions apart by their type string, so these values must not repeat one of
 * NavigationActionType.
 */
enum SplitViewLayoutActionType {
  /**
   * Carries a RouteMatch, with the key routeName. The creator reaches that type by a cast: the
   * compiler does not check that the params belong to the route.
   */
  SET_DETAIL = 'SET_DETAIL',
  CLEAR_DETAIL = 'CLEAR_DETAIL',
  /**
   * Names its route under the key route, unlike SET_DETAIL, so a reducer that handles both reads
   * two different keys.
   */
  MAIN_NAVIGATE = 'MAIN_NAVIGATE',
}

export const splitViewLayoutActions = {
  setDetail: actionCreator(
    SplitViewLayoutActionType.SET_DETAIL,
    (routeName: RouteName, params: RouteParams) => ({ routeName, params }) as RouteMatch,
  ),
  clearDetail: actionCreator(SplitViewLayoutActionType.CLEAR_DETAIL, () => ({})),
  /** A route has opened in the main pane: the detail pane gets what belongs beside it. */
  mainNavigate: actionCreator(SplitViewLayoutActionType.MAIN_NAVIGATE, route),
};
