/*
 * Declares the route of a course document, with its place in the layout, its parent and its
 * loading. On loading it fetches the course, waits for that course to finish, and then opens the
 * locked dialog if the document turns out to be locked.
 */
import { lazyWithRetry } from '@/core/lazyWithRetry';
import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { put, select, waitForAction } from '@/core/store/effects';
import { courseActions } from '@/courseware/courses/actions';
import { toCourse } from '@/courseware/courses/origin';
import { documentSelectors } from '@/courseware/documents/selectors';
import { lockedDialogActions } from '@/courseware/lockedDialog/actions';

export const documentRoutes = [
  route('briefcaseDocument', {
    component: lazyWithRetry(() => import('./Briefcase'), 'Briefcase'),
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', backButtonStyles: { color: 'white', bgColor: 'black' } },
      parents: ['course'],
    },
    entered: ({ id, documentId }) => did.didNavigateToBriefcaseDocument(id, documentId),
    *load({ id, documentId }) {
      // A snapshot from before the fetch, good only for deciding how to fetch. The document is
      // selected again after the wait, because this state doesn't change.
      const before = yield* select();
      // It may have opened meanwhile, or be gone. Until that is known, it shows what the store says of it.
      const isKnown =
        documentSelectors.getDocument(documentId, before) &&
        !documentSelectors.getFetchErrorCode(before, id, documentId);
      // The second argument is true if the document is absent or has a fetch error, and false if
      // the store already holds it without one.
      yield* put(courseActions.fetchSyncCourse(id, !isKnown));
      // Matching on `courseId` keeps the completion of another course from ending the wait early.
      yield* waitForAction(courseActions.fetchSyncCourseCompleted, { courseId: id });
      const document = documentSelectors.getCourseDocumentWithProgress(documentId, yield* select());
      // A document without progress opens no dialog: only progress that is there and not
      // `unlocked` counts as locked.
      if (document?.progress && !document.progress.unlocked) {
        yield* put(lockedDialogActions.openLockedBriefcase(documentId));
      }
    },
    parent: ({ id }, state) => toCourse(id, state),
    searchItemType: 'BriefcaseDocument',
  }),
] as const;
