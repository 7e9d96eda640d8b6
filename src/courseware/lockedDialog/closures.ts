import { useSelector } from 'react-redux';
import { splitViewLayoutSelectors } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import type { Closure } from '@/design/access/LockedOverlay';
import { userSelectors } from '@/session/user/selectors';
import { getCourseAccess, isAccessAwaited } from '../courses/availability';
import { documentSelectors } from '../documents/selectors';
import { findCourseId, lessonActivitySelectors } from '../lessons/activities';
import type { ActivityType } from '../lessons/state';
import { explainCourseInPath, explainLockedCourse, explainLockedDocument, explainLockedLesson } from './reasons';

const { getCurrentSplitViewDetail: getDetail } = splitViewLayoutSelectors;

type FindClosure = (state: RootState) => Closure | undefined;

const ofCourse =
  (courseId: string): FindClosure =>
  (state) => {
    const { isAvailable, lockedInPlaylists } = getCourseAccess(courseId, state);
    if (isAvailable) return undefined;
    const [playlistId] = lockedInPlaylists;
    // A course that shows beside its path needs no button that leads to the path.
    const isInList = getDetail(state)?.routeName === 'course';
    const reason = playlistId && !isInList ? explainCourseInPath(playlistId) : explainLockedCourse(courseId, state);
    return { title: __l10n.t('locked.course.title'), ...reason };
  };

/** Somebody else says why. */
const unsaid: Closure = { title: '', contentText: '' };

/** What stands beside a course has an id of its own. What stands beside an activity has that of a post. */
const isBesideCourse = (state: RootState) => 'id' in (getDetail(state)?.params ?? {});

/** With its course, everything in it is closed. Beside it, the course says so itself. */
function ofItsCourse(courseId: string | undefined, state: RootState): Closure | undefined {
  const course = courseId ? ofCourse(courseId)(state) : undefined;
  return course && isBesideCourse(state) ? unsaid : course;
}

/** Why something is closed, and where the learner can go on. What is open, or not known yet, has no closure. */
export const closureOf = {
  course: ofCourse,
  activity:
    (id: string, type: ActivityType): FindClosure =>
    (state) => {
      const row = lessonActivitySelectors.findLessonSummaryWithProgress(id, type)(state);
      if (!row || lessonActivitySelectors.isLessonAvailableForActivity(state, id, type)) return undefined;
      const course = ofItsCourse(findCourseId(id, type, state), state);
      return course ?? { title: __l10n.t('locked.lesson.title'), ...explainLockedLesson(row, state) };
    },
  document:
    (documentId: string): FindClosure =>
    (state) => {
      const document = documentSelectors.getDocument(documentId, state);
      if (!document || userSelectors.isReviewer(state.user)) return undefined;
      const course = ofItsCourse(document.courseId, state);
      if (course || documentSelectors.isDocumentAvailable(documentId, state)) return course;
      return { title: __l10n.t('locked.document.title'), ...explainLockedDocument(document, state) };
    },
};

const isSame = (one?: Closure, other?: Closure) => JSON.stringify(one) === JSON.stringify(other);

/**
 * `const closure = useClosure(closureOf.activity(id, 'Discussion'))` goes into a `LockedOverlay` as it is. Below a dialog it
 * has no words: `hasDialog` where one says why as soon as everything is known.
 */
export const useClosure = (find: FindClosure, hasDialog = false) =>
  useSelector((state: RootState) => {
    const closure = find(state);
    const isSaid = state.lockedDialog.isOpen || (hasDialog && isAccessAwaited(state));
    return closure && isSaid ? unsaid : closure;
  }, isSame);
