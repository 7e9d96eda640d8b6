import type { RouteMatch, RouteName, RouteParams } from '@/core/router/routes';
import type { CourseOrigin, NavigationState } from '@/core/router/state';
import type { RootState } from '@/core/store/state';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { SearchItemType } from '@/courseware/search/state';
import { userSelectors } from '@/session/user/selectors';
import { observationSelectors } from '@/social/observations/selectors';

type FindParent<Name extends RouteName> = (params: RouteParams<Name>, state: RootState) => RouteMatch | undefined;

/** The list that the current course was opened from. */
export const courseOrigin = (courseId: string, course: NavigationState['course']): CourseOrigin =>
  courseId === course.id ? course.from : {};

const toCourse = (id: string, { navigation }: RootState): RouteMatch => ({
  routeName: 'course',
  params: { id, query: courseOrigin(id, navigation.course) },
});

/** To the course of an item, if the store holds the item and it has one. */
const toCourseOf =
  (find: (id: string, state: RootState) => { courseId: string } | undefined) =>
  ({ id }: { id: string }, state: RootState) => {
    const item = find(id, state);
    return item?.courseId ? toCourse(item.courseId, state) : undefined;
  };

const to =
  (routeName: 'home' | 'profile' | 'game' | 'leaderboards' | 'performance' | 'ssoLogin') => (): RouteMatch => ({
    routeName,
    params: {},
  });

/** Without the new navigation bar these have menu items of their own. */
const toProfile = (_: unknown, state: RootState) =>
  userSelectors.hasNewNavbarEnabled(state) ? to('profile')() : undefined;

const parentRoutes: { [Name in RouteName]?: FindParent<Name> } = {
  playlist: to('home'),
  courseCollection: to('home'),
  accountSettings: to('profile'),
  achievements: to('profile'),
  pastWinners: to('game'),
  upcomingPrizes: to('game'),
  performance: toProfile,
  game: toProfile,
  leaderboards: toProfile,
  leaderboard: to('leaderboards'),
  microCredentials: to('performance'),
  ssoLoginFailure: to('ssoLogin'),
  socialLearning: ({ lessonId }) => ({ routeName: 'lesson', params: { id: lessonId } }),
  socialLearningSlide: ({ lessonId }) => ({ routeName: 'socialLearning', params: { lessonId } }),
  thread: ({ discussionId }) => ({ routeName: 'discussion', params: { id: discussionId } }),
  submission: ({ assessmentId }) => ({ routeName: 'assignment', params: { id: assessmentId } }),
  briefcaseDocument: ({ id }, state) => toCourse(id, state),
  lesson: toCourseOf(lessonSelectors.getLesson),
  conference: toCourseOf((id, { courseware }) => courseware.conferences.byId[id]),
  discussion: toCourseOf((id, { courseware }) => courseware.discussions.discussions[id]),
  assignment: toCourseOf((id, { courseware }) => courseware.assessments.assessments[id]),
  observation: toCourseOf((id, state) => observationSelectors.getObservation(id)(state)),
  course({ id }, { navigation }) {
    const { playlistId, collectionId } = courseOrigin(id, navigation.course);
    if (playlistId) return { routeName: 'playlist', params: { id: playlistId } };
    if (collectionId) return { routeName: 'courseCollection', params: { id: collectionId } };
    return to('home')();
  },
};

/** Where a route belongs. Unknown for an item that the store does not hold. */
export const findParentRoute = ({ routeName, params }: RouteMatch, state: RootState): RouteMatch | undefined =>
  (parentRoutes[routeName] as FindParent<RouteName> | undefined)?.(params, state);

const searchItemTypes: Partial<Record<RouteName, SearchItemType>> = {
  briefcaseDocument: 'BriefcaseDocument',
  conference: 'Conference',
  discussion: 'Discussion',
  assignment: 'Assignment',
  lesson: 'Lesson',
  observation: 'Observation',
  course: 'Course',
};

export function isOpenedFromSearch(id: string, type: SearchItemType, { search, navigation }: RootState): boolean {
  const { isOpen, lastSearchItemSelected: item } = search;
  const isSearching = isOpen && !['home', 'search'].includes(navigation.route);
  return isSearching && item?.id === id && item.type === type;
}

/** Where "back" leads: to the open search, if the item was found there, else to where it belongs. */
export function getParentRoute(match: RouteMatch, state: RootState): RouteMatch | undefined {
  const type = searchItemTypes[match.routeName];
  const { id = '', documentId = id } = match.params as Record<string, string>;
  if (!type || !isOpenedFromSearch(documentId, type, state)) return findParentRoute(match, state);
  return { routeName: userSelectors.hasNewNavbarEnabled(state) ? 'search' : 'home', params: {} };
}
