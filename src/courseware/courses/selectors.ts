/*
 * Answers what screens and workflows ask about a course: its status, look, criteria, certificate
 * and whether it may open. Records and progress mostly come through `./records`, which chooses
 * between the store and the copies on the device, and locks come from `./availability`. A status
 * joins the two, with the lock first. Small objects are built by memoized helpers, so that equal
 * input gives the same object. Some selectors take the state as an argument and others return a
 * function of it.
 */
import { weakMapMemoize } from 'reselect';
import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { getLastOpened } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import { prettyList } from '@/core/texts/prettyList';
import { recordOf } from '@/core/utilities';
import { userSelectors } from '@/session/user/selectors';
import type { BriefcaseDocument } from '../documents/state';
import { coveringFailure } from '../failures';
import { isLessonProgressKnown } from '../lessons/records';
import type { LessonSummary } from '../lessons/state';
import type { CourseSummary, CoursewareStatus, PlanningWindow, UnlockPayloadItem } from '../records';
import { wasUnlocked } from '../seenLocks/state';
import { coursewareStatus } from '../status';
import { getBrandingStyleObject } from '../styles';
import { isCourseAvailable, isCourseAvailableInPlaylist } from './availability';
import { completeCriteria } from './criteria';
import type { CoursesProgress } from './progress';
import {
  getCourse,
  getCourseProgress,
  getCourses,
  getCoursesProgress,
  isCourseProgressKnown,
  isSameCourse,
} from './records';
import type { CompletionCriteria, Course } from './state';
import { findCourseSummary } from './summaries';

/** The lists that hold a course know its cover before the course itself has come. */
const coverOf = (id: string, state: RootState) => getCourse(id, state) ?? findCourseSummary(id, state);

/**
 * The order of the checks decides: a lock hides even a completed course, and completion outweighs
 * the counts of lessons.
 */
function getCourseStatus(courseId: string, planning: PlanningWindow | undefined, state: RootState): CoursewareStatus {
  const { isAvailable, lockedInPlaylists } = isCourseAvailable(
    courseId,
    planning?.startDateTime,
    planning?.endDateTime,
    state,
  );
  if (!isAvailable) return coursewareStatus('locked', 'course.status.locked', { lockedByPlaylists: lockedInPlaylists });
  const progress = getCourseProgress(courseId, state);
  // Without a record nobody can say that the course is new, so it gets a neutral status.
  if (!progress) return coursewareStatus('active', 'course.status.active');
  const { completed, lessonsCompleted, lessonsOpened, lessonsTotal } = progress;
  if (completed) return coursewareStatus('complete', 'course.completions.completed');
  if (!lessonsCompleted && !lessonsOpened) return coursewareStatus('new', 'course.completions.new');
  // An opened lesson is enough to get here, so the count may be missing: one opened of five, none
  // completed, reads as 0 of 5.
  const numbers = { completed: lessonsCompleted ?? 0, total: lessonsTotal ?? 0 };
  return coursewareStatus('in-progress', 'course.completions.in-progress', numbers);
}

function getCourseStatusInPlaylist(
  courseId: string,
  playlistId: string | undefined,
  planning: PlanningWindow | undefined,
  state: RootState,
): CoursewareStatus {
  const { startDateTime, endDateTime } = planning ?? {};
  // The lock of this playlist comes first. A course that is open here still goes through the
  // general check, which also tells its progress.
  return isCourseAvailableInPlaylist(courseId, playlistId, startDateTime, endDateTime, state).isAvailable
    ? getCourseStatus(courseId, planning, state)
    : coursewareStatus('locked', 'course.status.locked');
}

/**
 * Spreading makes a new object each time; memoized, the same criteria with the same text give the
 * same one.
 */
const withList = weakMapMemoize((criteria: CompletionCriteria, list: string) => ({ ...criteria, list }));

/** The criteria with the names of the courses to complete first, as HTML. */
function getCompletionCriteria(courseId: string, state: RootState) {
  const course = getCourse(courseId, state);
  if (!course) return undefined;
  // A course that has not loaded is named by its id, so that none drops out of the list or its
  // count.
  const names = (course.prerequisites ?? []).map((id) => getCourse(id, state)?.title ?? id);
  return withList(completeCriteria(course.completionCriteria), prettyList(names, 3, { wrap: 'strong', amp: '&' }));
}

/**
 * Reads the criteria as they were sent, without defaults, so this is undefined where a course
 * names no lessons.
 */
const getMandatoryLessonIds = (courseId: string, state: RootState) =>
  getCourse(courseId, state)?.completionCriteria?.lessonIds;

/**
 * Summaries hold their prerequisites as objects, while a full `Course` holds plain ids.
 */
const getPrerequisitesIds = ({ prerequisites }: Pick<CourseSummary, 'prerequisites'>) =>
  (prerequisites ?? []).map(({ id }) => id);

/**
 * An empty list counts as completed. A course without progress does not, unlike in `unlockCourse`
 * of the workflows, where an unknown one holds nothing back.
 */
const areCompleted = (courseIds: string[], progress: CoursesProgress) =>
  courseIds.every((id) => recordOf(progress, id)?.completed);

/** What the detail pane beside a course shows until the learner chooses: what they found or opened last. */
const getLastOpenedForCourse =
  (courseId: string) =>
  (state: RootState): LessonSummary | BriefcaseDocument | undefined => {
    const { search, courseware } = state;
    const { documents } = courseware.documents;
    const summaries = getCourse(courseId, state)?.lessonSummaries ?? [];
    const summaryOf = (id?: string) => summaries.find(({ lessonId }) => lessonId === id);

    const foundId = search.lastSearchItemSelected?.id;
    const { lessonId, observationId, assessmentId, discussionId, conferenceId, documentId } = getLastOpened(state);
    const openedDocument = recordOf(documents, documentId);
    // The first match wins: a lesson found by search, a document found by search, the activity
    // opened last, the document opened last, and at the end the first lesson. An activity of
    // another course is not among the summaries and falls through. A document may still carry the
    // old id of its course, hence `isSameCourse`. A course without lessons can end with undefined.
    return (
      summaryOf(foundId) ??
      recordOf(documents, foundId ?? '') ??
      summaryOf(lessonId || observationId || assessmentId || discussionId || conferenceId) ??
      (openedDocument && isSameCourse(openedDocument.courseId, courseId, state) ? openedDocument : summaries[0])
    );
  };

const ratingAccess = weakMapMemoize((hasAccessToRatings: boolean, lessonsCompleted: number) => ({
  hasAccessToRatings,
  lessonsCompleted,
}));

/**
 * Makes one selector for each field. It reads the synced record under exactly this id and leaves
 * the copies on the device aside.
 */
const certificateField =
  (field: 'certificateUrl' | 'certificateShareUrl' | 'certificateLogo') =>
  (courseId: string) =>
  ({ courseware }: RootState) =>
    recordOf(courseware.courses.courses, courseId)?.[field];

export const courseSelectors = {
  getCourse,
  getCourses,
  getCourseProgress,
  getCoursesProgress,
  getCoursePercentageCompleted: (courseId: string, state: RootState) =>
    getCourseProgress(courseId, state)?.percentageCompleted ?? 0,
  /** Also when it is closed by now, which its status says instead. */
  isCourseCompleted: (courseId: string, state: RootState) => Boolean(getCourseProgress(courseId, state)?.completed),
  getCourseSyncErrorCode(state: RootState, id: string) {
    const code = recordOf(state.courseware.courses.courseSyncErrorCode, id);
    if (!code) return undefined;
    const course = getCourse(id, state);
    // Whole means that the course is there and that the progress of its lessons and prerequisites
    // is known. Without a course this is undefined. `coveringFailure` weighs the code by it, since
    // a failed renewal can leave everything needed in place.
    const isWhole =
      course?.lessonSummaries.every(({ lessonId }) => isLessonProgressKnown(lessonId, state)) &&
      (course.prerequisites ?? []).every((courseId) => isCourseProgressKnown(courseId, state));
    return coveringFailure(code, isWhole);
  },

  isCourseAvailable,
  isCourseAvailableInPlaylist,
  /** At least one of its lessons is on the device, or on its way. */
  isCourseAvailableOffline: (courseId: string) => (state: RootState) =>
    getCourse(courseId, state)?.lessonSummaries.some(({ lessonId }) => state.offline.status[lessonId]),
  getCourseStatus,
  getCourseStatusInPlaylist,

  // From here to the background, the state comes first and the id second, the other way round from
  // `getCourse`.
  getTitle: (state: RootState, id: string) => coverOf(id, state)?.title,
  getTextColor(state: RootState, id: string) {
    const course = coverOf(id, state);
    // White stands in until the course or a list that holds it has come.
    return course ? getBrandingStyleObject(course).text : 'white';
  },
  getBackground: (state: RootState, id: string) => appConfig.imageUrl(coverOf(id, state)?.brandingImage) || undefined,

  getCompletionCriteria,
  getPrerequisitesIds,
  getMandatoryLessonIds,
  isLessonMandatory: (courseId: string, lessonId: string, state: RootState) =>
    getMandatoryLessonIds(courseId, state)?.includes(lessonId) ?? false,

  getLastOpenedForCourse,
  getLessonNavigationDirection:
    (courseId: string, fromLessonId: string, toLessonId: string) =>
    (state: RootState): 'up' | 'down' => {
      // With lessons a, b, c, going from b to c compares 2 with 1 and gives `down`; from c to a it
      // gives `up`. An id that is not listed has position -1, so coming from one to a listed
      // lesson is `down`. The same lesson twice gives `up`.
      const ids = getCourse(courseId, state)?.lessonSummaries.map(({ lessonId }) => lessonId) ?? [];
      return ids.indexOf(toLessonId) > ids.indexOf(fromLessonId) ? 'down' : 'up';
    },

  getCourseCertificateurl: certificateField('certificateUrl'),
  /** The learner has earned one, and the back end has still to say where it is, or could not. */
  getCertificateWait:
    (courseId: string) =>
    (state: RootState): 'coming' | 'failed' | undefined => {
      const course = getCourse(courseId, state);
      const isEarned = course?.completionCriteria?.certificateEnabled && getCourseProgress(courseId, state)?.completed;
      // Offline nothing can arrive, so there is nothing to wait for, and an address ends the wait.
      if (!isEarned || course?.certificateUrl || !configSelectors.isOnline(state)) return undefined;
      // Undefined means that no answer has come yet; the reducer writes an empty string once the
      // load has failed.
      return course?.certificateUrl === undefined ? 'coming' : 'failed';
    },
  getCourseCertificateShareUrl: certificateField('certificateShareUrl'),
  getCourseCertificateLogo: certificateField('certificateLogo'),
  getAccessToRating: (courseId: string) => (state: RootState) =>
    ratingAccess(
      userSelectors.isIndividualLearner(state.user),
      getCourseProgress(courseId, state)?.lessonsCompleted ?? 0,
    ),

  // A caller may hand in progress that differs from the store's. It only decides `unlocked`;
  // `wasUnlocked` is still judged by the state, so the item can show a lock that has just opened.
  getUnlockPayloadFromPrerequisitesForCourseSummaries:
    (courseSummaries: CourseSummary[], progress?: CoursesProgress) =>
    (state: RootState): UnlockPayloadItem[] =>
      courseSummaries.map((summary) => ({
        id: summary.courseId,
        title: summary.title,
        unlocked: areCompleted(getPrerequisitesIds(summary), progress ?? getCoursesProgress(state)),
        wasUnlocked: wasUnlocked(summary.courseId, getCourseProgress(summary.courseId, state), state),
        courseVersionNumber: summary.versionNumber,
      })),
  // The same for full courses, whose prerequisites are already ids. These items carry no version
  // number.
  getUnlockPayloadFromPrerequisitesForCourses:
    (courses: Course[], progress?: CoursesProgress) =>
    (state: RootState): UnlockPayloadItem[] =>
      courses.map(({ id, title, prerequisites }) => ({
        id,
        title,
        unlocked: areCompleted(prerequisites ?? [], progress ?? getCoursesProgress(state)),
        wasUnlocked: wasUnlocked(id, getCourseProgress(id, state), state),
      })),
};
