/*
 * Describes the route of a course collection to the router, with home as its parent. One saga
 * serves both the first load and the renewal, and the route's detail is worked out from the
 * collection that this saga asks for.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { collectionActions } from '@/courseware/collections/actions';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { to } from '@/session/routeParts';
import { covered } from '../routeParts';

function* loadCollection({ id }: { id: string }) {
  // The action takes a list, so the single id is wrapped in one. Because of yield*, this saga ends
  // only when the waiting does.
  yield* waitForOutcome(collectionActions.fetchCollectionsWithProgress({ ids: [id] }));
}

export const collectionRoutes = [
  route('courseCollection', {
    component: lazyWithRetry(() => import('./CourseCollection'), 'CourseCollection'),
    stackIndex: 1,
    locked: true,
    splitViewLayout: {
      main: covered(collectionSelectors),
      parents: [],
    },
    entered: ({ id }) => did.didNavigateToCourseCollection(id),
    load: loadCollection,
    renew: loadCollection,
    parent: to('home'),
    detail({ id }, state) {
      // Without a course the falsy result is returned as it is, so there is no detail to show.
      // Otherwise the collection id travels along in the query of the course.
      const course = collectionSelectors.getCourseForCollection(id)(state);
      return course && { routeName: 'course', params: { id: course.courseId, query: { collectionId: id } } };
    },
  }),
] as const;
