import { useSelector } from 'react-redux';
import { useSplitViewMain } from '@/core/layout/contexts';
import type { RouteName } from '@/core/router/routes';
import { splitViewLayoutSelectors } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import { isSame } from '@/core/utilities';
import type { Closure } from '@/design/access/LockedOverlay';
import { useAwaited } from '@/design/utilities/hooks';
import { userSelectors } from '@/session/user/selectors';
import { getCourseAccess, isAccessAwaited } from '../courses/availability';
import { documentSelectors } from '../documents/selectors';
import { findCourseId, lessonActivitySelectors } from '../lessons/activities';
import type { ActivityType } from '../lessons/state';
import { explainCourseInPath, explainLockedCourse, explainLockedDocument, explainLockedLesson } from './reasons';

type FindClosure = (state: RootState) => Closure | undefined;

const ofCourse =
  (courseId: string): FindClosure =>
  (state) => {
    const { isAvailable, lockedInPlaylists } = getCourseAccess(courseId, state);
    if (isAvailable) return undefined;
    const [playlistId] = lockedInPlaylists;
    // A course that shows beside its path needs no button that leads to the path.
    const isInList = splitViewLayoutSelectors.getCurrentSplitViewDetailRouteName(state) === 'course';
    const reason = playlistId && !isInList ? explainCourseInPath(playlistId) : explainLockedCourse(courseId, state);
    return { title: __l10n.t('locked.course.title'), ...reason };
  };

/**
 * Why something is closed, and where the learner can go on. With its course, everything in it is closed. What is open, or
 * not known yet, has no closure.
 */
export const closureOf = {
  course: ofCourse,
  activity:
    (id: string, type: ActivityType): FindClosure =>
    (state) => {
      const row = lessonActivitySelectors.findLessonSummaryWithProgress(id, type)(state);
      if (!row || lessonActivitySelectors.isLessonAvailableForActivity(state, id, type)) return undefined;
      const course = ofCourse(findCourseId(id, type, state) ?? '')(state);
      return course ?? { title: __l10n.t('locked.lesson.title'), ...explainLockedLesson(row, state) };
    },
  document:
    (documentId: string): FindClosure =>
    (state) => {
      const document = documentSelectors.getDocument(documentId, state);
      if (!document || userSelectors.isReviewer(state.user)) return undefined;
      const course = ofCourse(document.courseId)(state);
      if (course || documentSelectors.isDocumentAvailable(documentId, state)) return course;
      return { title: __l10n.t('locked.document.title'), ...explainLockedDocument(document, state) };
    },
};

/** Here the reason stands in place. Anywhere else a dialog says it, once everything is known. */
const withoutDialog: RouteName[] = ['lesson', 'briefcaseDocument', 'playlist', 'courseCollection'];

/**
 * `const closure = useClosure(closureOf.activity(id, 'Discussion'))` goes into a `LockedOverlay` as it is. It has no words
 * while a dialog says them, or may be about to: but not for long.
 */
export function useClosure(find: FindClosure): Closure | undefined {
  const hasDialog = !withoutDialog.includes(useSplitViewMain().mainRoute);
  const mayBeSaid = useAwaited(useSelector(isAccessAwaited)) && hasDialog;
  return useSelector((state: RootState) => {
    const closure = find(state);
    const isSaid = state.lockedDialog.isOpen || mayBeSaid;
    return closure && isSaid ? { title: '', contentText: '' } : closure;
  }, isSame);
}
