/*
 * Declares the course route: how a course is loaded, where its parent lies, and what opens beside
 * it in a split view. Loading syncs the course and the playlists side by side and ends in a
 * redirect, a success or a failure. The parent and the detail are then read from the state that
 * such loading has filled.
 */
import { HostedWebviewUtils } from '@/core/hostingPage';
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { hasSucceeded, waitForOutcome } from '@/core/requests/loads';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { all, fork, join, put, select, waitForAction } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { courseOrigin } from '@/courseware/courses/origin';
import { newIdOf } from '@/courseware/courses/records';
import { courseSelectors } from '@/courseware/courses/selectors';
import { fetchPlaylists } from '@/courseware/courses/workflows';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import { closureOf } from '@/courseware/lockedDialog/closures';
import { microCredentialFeature } from '@/gamification/microCredentials/feature';
import { to } from '@/session/routeParts';
import { covered } from '../routeParts';

export const courseRoutes = [
  route('course', {
    component: lazyWithRetry(() => import('./Course'), 'Course'),
    needs: [microCredentialFeature],
    stackIndex: 2,
    locked: true,
    splitViewLayout: {
      main: covered(courseSelectors),
      parents: ['courseCollection', 'playlist'],
      detailPlaceholder: lazyWithRetry(() => import('./DetailPlaceholders'), 'CourseDetailPlaceholder'),
    },
    entered: ({ id, query }) => did.didNavigateToCourse(id, query),
    opened: () => HostedWebviewUtils.triggerEvent('courseScreenRendered'),
    // Ends in one of three ways: a route to go to instead, true when the course can be shown, or
    // false when its sync left an error code.
    *load({ id, query }) {
      // Forked, so that the playlists load while the course syncs, and joined further down.
      const playlists = yield* fork(fetchPlaylists);
      const synced = yield* waitForOutcome(courseActions.fetchSyncCourse(id));
      // Stays undefined when the sync failed. The redirect is then skipped and the error code
      // decides at the end.
      const foundId = hasSucceeded(synced) ? synced.payload.courseInfo?.id : undefined;
      // Another has taken its place, unless that one has led here.
      if (foundId && foundId !== id && newIdOf(foundId, yield* select()) !== id) {
        // For example, a request for A that brings back B leads to B, with the query kept. If B's
        // own new id is A, the route stays on A, as the two would otherwise send the learner back
        // and forth.
        return { routeName: 'course', params: { id: foundId, query } };
      }
      yield* waitForAction(courseActions.fetchSyncCourseCompleted, { courseId: id });
      yield* join(playlists);
      // The state is selected again here, because the sync has changed it since the load began.
      return !courseSelectors.getCourseSyncErrorCode(yield* select(), id);
    },
    loaded: ({ id }) => put(courseActions.didOpenCourse(id)),
    renew: ({ id }) => all([fetchPlaylists(), put(courseActions.fetchSyncCourse(id, false))]),
    parent({ id }, state) {
      // A playlist takes precedence over a collection, and home is the last resort, so a course
      // always has a parent.
      const { playlistId, collectionId } = courseOrigin(id, state);
      if (playlistId) return { routeName: 'playlist', params: { id: playlistId } };
      if (collectionId) return { routeName: 'courseCollection', params: { id: collectionId } };
      return to('home')();
    },
    searchItemType: 'Course',
    detail({ id }, state) {
      // A locked course or one with a sync error offers no detail, even if something in it was
      // opened before.
      if (closureOf.course(id)(state) || courseSelectors.getCourseSyncErrorCode(state, id)) return undefined;
      const item = courseSelectors.getLastOpenedForCourse(id)(state);
      if (!item) return undefined;
      // The last opened item is either a lesson or a document, and only the `lessonId` key tells
      // them apart. A document's route needs the course id as well as its own.
      if ('lessonId' in item) return lessonHelpers.toRoute(item.lessonId, item.lessonType);
      return { routeName: 'briefcaseDocument', params: { id, documentId: item.id } };
    },
  }),
] as const;
