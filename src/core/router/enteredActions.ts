/*
 * Translates a matched route into the action that tells the store which ids are now in view. A
 * table maps route names to small functions, and getEnteredAction looks up the right one after
 * making sure that the params have a query. Routes without an entry yield no action, which a
 * caller has to expect.
 */
import type { Action } from '@/core/store/actions';
import { navigationActions as did } from './actions';
import { ensureQuery } from './location';
import type { RouteMatch, RouteName, RouteParams, RouteQuery } from './routes';

/** The parameters of a route that is being entered. Its query may be empty, but is there. */
export type EnteredParams<Name extends RouteName> = RouteParams<Name> & { query: RouteQuery };

/** What each route loads when it is entered. A feature brings the entries of its own screens. */
export type RouteEntries = { [Name in RouteName]?: (params: EnteredParams<Name>) => Generator | undefined };

/** How each route tells the store what the learner now looks at. */
const enteredActions: { [Name in RouteName]?: (params: EnteredParams<Name>) => Action } = {
  login: ({ query }) => did.didNavigateToLogin(query.error, query.page),
  ssoLoginFailure: () => did.didNavigateToSSOLoginFailure(),
  register: ({ code, query }) => did.didNavigateToRegister(code, query.email, query.courseId),
  home: () => did.didNavigateToHome(),
  playlist: ({ id }) => did.didNavigateToPlaylist(id),
  courseCollection: ({ id }) => did.didNavigateToCourseCollection(id),
  // The whole query serves as the origin of the visit, so its keys reach the store as the address
  // has them.
  course: ({ id, query }) => did.didNavigateToCourse(id, query),
  briefcaseDocument: ({ id, documentId }) => did.didNavigateToBriefcaseDocument(id, documentId),
  lesson: ({ id }) => did.didNavigateToLesson(id),
  peerAuthoringLesson: ({ id, slideId }) => did.didNavigateToLesson(id, slideId),
  lessonPlay: ({ id, query }) => did.didNavigateToLessonPlay(id, query.slideIndex),
  // The lesson stands in the query, not in the path, so it may be absent; the fallback keeps the
  // argument a string, as the creator demands.
  launchLesson: ({ query }) => did.didNavigateToLaunchLesson(query.lesson ?? ''),
  assignment: ({ id }) => did.didNavigateToAssessment(id),
  // Mind the order: the post goes first, here and for thread.
  submission: ({ postId, assessmentId }) => did.didNavigateToSubmission(postId, assessmentId),
  discussion: ({ id }) => did.didNavigateToDiscussion(id),
  thread: ({ postId, discussionId }) => did.didNavigateToThread(postId, discussionId),
  conference: ({ id }) => did.didNavigateToConference(id),
  observation: ({ id }) => did.didNavigateToObservation(id),
  observationFeedback: ({ observationId }) => did.didNavigateToObservationFeedback(observationId),
  socialLearning: ({ lessonId }) => did.didNavigateToSocialLearning(lessonId),
  // The slide id of the address is dropped: the lesson counts as what is in view.
  socialLearningSlide: ({ lessonId }) => did.didNavigateToSocialLearning(lessonId),
  // The address supplies text: '2' becomes 2, and text that is no number becomes NaN.
  rapidRefresh: ({ id, session }) => did.didNavigateToRapidRefresh(id, Number(session)),
  contentLibrarySection: ({ sectionId }) => did.didNavigateToContentLibrarySection(sectionId),
  contentLibraryCourse: ({ courseId }) => did.didNavigateToContentLibraryCourse(courseId),
};

export function getEnteredAction({ routeName, params }: RouteMatch): Action | undefined {
  // For a name known only at run time the compiler can't pair the entry with its params, hence the
  // casts here and below.
  const create = enteredActions[routeName] as ((params: EnteredParams<RouteName>) => Action) | undefined;
  // A match for /course/5 has no query key. The entries read query.page and the like without a
  // check and would throw without this step.
  return create?.(ensureQuery(params) as EnteredParams<RouteName>);
}
