/*
 * Joins the stored documents with their progress and with the state of courses and lessons, to
 * tell whether a document is open, what keeps it from being shown and which lessons still lock it.
 * `isDocumentAvailable` decides on openness, and the statuses, the cards and the error code build
 * on it. Some selectors take the state as their last argument, others take their arguments first
 * and return a function of the state.
 */
import { ServerErrorCode } from '@/core/requests/serverErrors';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { userSelectors } from '@/session/user/selectors';
import { getCourse, isSameCourse } from '../courses/records';
import { coveringFailure } from '../failures';
import { getLockFailure } from '../lessons/activities';
import { getLesson, getLessonsProgress, isLessonDone } from '../lessons/records';
import type { CoursewareStatus, UnlockPayloadItem } from '../records';
import { wasUnlocked } from '../seenLocks/state';
import { coursewareStatus } from '../status';
import type { BriefcaseDocument, DocumentProgress } from './state';

export type DocumentWithProgress = BriefcaseDocument & { progress?: DocumentProgress; status: CoursewareStatus };

const getDocuments = ({ courseware }: RootState) => courseware.documents.documents;
const getDocument = (documentId: string, state: RootState) => recordOf(getDocuments(state), documentId);
const progressOf = (documentId: string, { courseware }: RootState) =>
  recordOf(courseware.documents.documentsProgress, documentId);

/**
 * A reviewer passes whatever the progress says. For others, missing progress counts as locked.
 */
const isDocumentAvailable = (documentId: string, state: RootState): boolean =>
  userSelectors.isReviewer(state.user) || Boolean(progressOf(documentId, state)?.unlocked);

const getDocumentStatus = ({ id }: Pick<BriefcaseDocument, 'id'>, state: RootState): CoursewareStatus =>
  isDocumentAvailable(id, state)
    ? coursewareStatus('active', 'course.status.active')
    : coursewareStatus('locked', 'course.status.locked');

const withProgress = (document: BriefcaseDocument, state: RootState): DocumentWithProgress => ({
  ...document,
  progress: progressOf(document.id, state),
  status: getDocumentStatus(document, state),
});

const getDocumentsForCourseId = (courseId: string, state: RootState) =>
  Object.values(getDocuments(state)).filter((document) => isSameCourse(document.courseId, courseId, state));

export const documentSelectors = {
  getDocuments,
  getDocument,
  isDocumentAvailable,
  getDocumentStatus,
  getDocumentsForCourseId,
  /** Documents come with their course. */
  getFetchErrorCode(state: RootState, courseId: string, documentId: string) {
    // The order of the checks matters: a recorded failure of the course sync comes first, then a
    // document or progress that is missing, and locks last, as they mean little before the rest is
    // known.
    const { courseSyncErrorCode, awaitedCourses } = state.courseware.courses;
    const hasCome = getDocumentsForCourseId(courseId, state).length > 0;
    // With two documents stored, a `NullResponse` gives undefined here and the checks go on; with
    // none stored it is returned. Other codes are returned in both cases, though not always
    // unchanged.
    const failure = coveringFailure(recordOf(courseSyncErrorCode, courseId), hasCome);
    if (failure) return failure;
    const document = getDocument(documentId, state);
    // While the course is absent or still awaited, a missing document or missing progress proves
    // nothing, so both checks are skipped and only the lock check below answers.
    if (getCourse(courseId, state) && !awaitedCourses.includes(courseId)) {
      // The course is there, and has no such document.
      if (!document) return ServerErrorCode.NotSpecified;
      // Nobody knows whether it is open.
      if (!progressOf(documentId, state)) return ServerErrorCode.NullResponse;
    }
    // An available document hands over no prerequisites, so unfinished lessons can't hold back a
    // reviewer or a document that is already unlocked. The course is still passed on.
    const prerequisites = isDocumentAvailable(documentId, state) ? undefined : document?.prerequisites;
    return getLockFailure({ courseId, prerequisites }, state);
  },
  getCourseDocumentsWithProgress: (documents: BriefcaseDocument[], state: RootState) =>
    documents.map((document) => withProgress(document, state)),
  getCourseDocumentWithProgress(documentId: string, state: RootState) {
    const document = getDocument(documentId, state);
    return document && withProgress(document, state);
  },
  // Each run builds a new array with new objects, so comparing results by reference shows a change
  // even when the contents are equal.
  getBriefcaseSummaryCardList: (courseId: string) => (state: RootState) =>
    getDocumentsForCourseId(courseId, state).map((document) => {
      const { id, title, description } = document;
      return { id, title, description, status: getDocumentStatus(document, state) };
    }),

  /** The lessons that still hold a document locked. */
  getDocumentPrerequisites:
    (courseId: string, document?: Pick<BriefcaseDocument, 'prerequisites'>) =>
    (state: RootState): { title: string; prereqId: string }[] => {
      const summaries = getCourse(courseId, state)?.lessonSummaries ?? [];
      // Lessons that are done, or found neither in the summaries nor in the store, drop out. With
      // prerequisites a, b and c, where a is done and c can't be found, only b is listed.
      return (document?.prerequisites ?? []).flatMap((prereqId) => {
        if (isLessonDone(prereqId, state)) return [];
        // Those of other courses have come by themselves.
        const lesson = summaries.find(({ lessonId }) => lessonId === prereqId) ?? getLesson(prereqId, state);
        return lesson ? { title: lesson.title, prereqId } : [];
      });
    },
  /** Whether a document can be unlocked: the back end calls it locked, but its prerequisites are completed. */
  shouldUnlockDocument:
    ({ briefcaseDocumentId, unlocked }: DocumentProgress) =>
    (state: RootState): boolean => {
      const document = getDocument(briefcaseDocumentId, state);
      // `every` is true for an empty list, so a locked document without prerequisites can be
      // unlocked at once. A document that isn't stored gives false.
      return (
        !unlocked && document !== undefined && (document.prerequisites ?? []).every((id) => isLessonDone(id, state))
      );
    },
  /** Documents of other courses that open because this lesson was their last missing prerequisite. */
  getUnlockPayloadFromPrerequisites:
    (lessonId: string, courseId: string) =>
    (state: RootState): UnlockPayloadItem[] => {
      // The lesson itself is among the prerequisites checked below, so its completion must already
      // be in the state, or the result is empty. If a document needs a and b, completing a yields
      // nothing while b is open; completing b then yields the document.
      const progress = getLessonsProgress(state);
      return Object.values(getDocuments(state))
        .filter(({ courseId: own, prerequisites = [] }) => own !== courseId && prerequisites.includes(lessonId))
        .filter(({ prerequisites = [] }) => prerequisites.every((id) => recordOf(progress, id)?.completed))
        .map(({ id, title }) => ({
          id,
          title,
          unlocked: true,
          wasUnlocked: wasUnlocked(id, progressOf(id, state), state),
        }));
    },
};
