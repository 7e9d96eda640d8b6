/*
 * Gives activities of all kinds one common row and decides whether a learner may open them. A row
 * comes from the course that lists the activity, or else is mapped from the activity's own record,
 * and in both cases gets the learner's progress. The access check at the end combines that row's
 * locks, its platforms and the state of its course; `getLockFailure` tells apart a lock from a
 * state that could not be determined. Lookups are memoized on objects of the store, which must
 * therefore be replaced and never changed in place.
 */
import { weakMapMemoize } from 'reselect';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import { isAvailableForPlatform } from '../availability';
import { getCourseAccess } from '../courses/availability';
import { getCourse, getCourses } from '../courses/records';
import { courseSelectors } from '../courses/selectors';
import type { Course } from '../courses/state';
import { isLessonAvailable } from './locks';
import { type LessonProgress, withProgress } from './progress';
import { getLesson, getLessonProgress, isLessonProgressKnown } from './records';
import type { ActivityType, Lesson, LessonSummary } from './state';

/** What an activity has that nobody plays. */
const unplayed = {
  typeName: 'LessonSummary',
  numberOfSlides: 0,
  duration: 0,
  minimumScore: 0,
  hideScore: false,
  totalStars: 0,
  remainingStars: 0,
  features: {
    areStarsEnabled: false,
    attemptRestrictionApiResource: {
      lockIntervalMin: 0,
      resetCourseOnNumberAttempts: 0,
      shouldLockOnCompletion: false,
    },
  },
  displayActive: true,
  downloadable: false,
  archiveSize: 0,
  showStarProgressScore: false,
  shouldHideContentType: false,
  shouldUseCourseBranding: false,
  platformsAvailable: [],
  moduleId: '',
} satisfies Partial<LessonSummary>;

// What a row needs of each kind.
type Activity = { id: string; courseId: string; courseVersionNumber: number };
/**
 * `prerequisitesWithTitle` ends up as `prerequisites` in the row.
 */
type Planned = Activity & Pick<LessonSummary, 'planning'> & { prerequisitesWithTitle?: LessonSummary['prerequisites'] };
type PostActivity = Planned & Pick<LessonSummary, 'title' | 'description' | 'platformsAvailable' | 'moduleId'>;
/**
 * The only kind without `planning` or prerequisites: its two dates are turned into a planning by
 * the mapper.
 */
type Conference = Activity & {
  title: string;
  description?: string;
  startDate?: string;
  endDate?: string;
  isPublished: boolean;
};
type Observation = Planned & { name: string; description: string };

/**
 * Ties each kind to the shape of its record. The lookups and mappers below are typed over
 * `ActivityType`, so a new kind without an entry there doesn't compile.
 */
type ActivityRecords = {
  Lesson: Lesson;
  Discussion: PostActivity;
  Assessment: PostActivity;
  Conference: Conference;
  Observation: Observation;
};

const fromPost = (lessonType: ActivityType, activity: PostActivity): LessonSummary => {
  const { id, title, description, platformsAvailable, planning, moduleId, prerequisitesWithTitle } = activity;
  const known = { title, description, platformsAvailable, planning, moduleId, prerequisites: prerequisitesWithTitle };
  // `known` is spread last to win over the neutral values. It always has all its keys, so a field
  // that is undefined in the record is undefined in the row too, and the default doesn't come
  // back.
  return { ...unplayed, lessonType, lessonId: id, ...known };
};

/** Builds the row of an activity that no course in the store lists. */
export const LessonSummaryMapper = {
  mapDiscussionToLessonSummary: (discussion: PostActivity) => fromPost('Discussion', discussion),
  mapAssessmentToLessonSummary: (assessment: PostActivity) => fromPost('Assessment', assessment),
  // An empty date becomes undefined, so that it reads as no limit given and not as a date.
  // Platforms keep the empty list of `unplayed`.
  mapConferenceToLessonSummary: ({ id, title, description = '', startDate, endDate, isPublished }: Conference) =>
    ({
      ...unplayed,
      lessonType: 'Conference',
      lessonId: id,
      title,
      description,
      prerequisites: [],
      planning: { startDateTime: startDate || undefined, endDateTime: endDate || undefined },
      displayActive: isPublished,
    }) satisfies LessonSummary as LessonSummary,
  // Describes the lesson alone: `remainingStars` starts at 0, and what the learner has reached is
  // added by `withProgress` in `rowOf`. The number of slides is counted from the configuration,
  // and a missing duration becomes 0.
  mapLessonToLessonSummary: (lesson: Lesson): LessonSummary => ({
    typeName: 'LessonSummary',
    lessonType: lesson.lessonType,
    lessonId: lesson.id,
    title: lesson.title,
    description: lesson.description,
    numberOfSlides: lesson.configuration.slides.length,
    duration: lesson.configuration.duration ?? 0,
    platformsAvailable: lesson.platformsAvailable,
    minimumScore: lesson.configuration.styleConfiguration?.minimumScore,
    hideScore: lesson.shouldHideScore,
    prerequisites: lesson.prerequisitesWithTitle,
    planning: lesson.planning,
    totalStars: lesson.totalStars,
    remainingStars: 0,
    moduleId: lesson.moduleId ?? '',
    features: lesson.features,
    displayActive: lesson.isDisplayActive,
    downloadable: lesson.configuration.isOnline,
    archiveSize: lesson.archiveSize,
    showStarProgressScore: lesson.shouldShowStarProgressScore,
    shouldHideContentType: lesson.shouldHideContentType,
    shouldUseCourseBranding: lesson.shouldUseCourseBranding,
  }),
  // Here the title comes from `name`, and no platforms are passed on.
  mapObservationToLessonSummary: ({ id, name, description, planning, prerequisitesWithTitle }: Observation) =>
    ({
      ...unplayed,
      lessonType: 'Observation',
      lessonId: id,
      title: name,
      description,
      planning,
      prerequisites: prerequisitesWithTitle,
    }) satisfies LessonSummary as LessonSummary,
};

const notThere = () => undefined;

/** By itself, as it was loaded for a link, a search or a notification. All but lessons hand in theirs as they arrive. */
export const recordsOf: {
  /**
   * Other kinds replace their entry later, so look a function up here at each call; a copy taken
   * at load time would go on finding nothing.
   */
  [Type in ActivityType]: (id: string, state: RootState) => ActivityRecords[Type] | undefined;
} = { Lesson: getLesson, Discussion: notThere, Assessment: notThere, Conference: notThere, Observation: notThere };

/**
 * Each mapper accepts only the record of its own kind. `rowOf` casts that check away, so its
 * caller must pass a record and a `lessonType` that belong together.
 */
const mappers = {
  Lesson: LessonSummaryMapper.mapLessonToLessonSummary,
  Discussion: LessonSummaryMapper.mapDiscussionToLessonSummary,
  Assessment: LessonSummaryMapper.mapAssessmentToLessonSummary,
  Conference: LessonSummaryMapper.mapConferenceToLessonSummary,
  Observation: LessonSummaryMapper.mapObservationToLessonSummary,
} satisfies { [Type in ActivityType]: (record: ActivityRecords[Type]) => LessonSummary };

/** The same record gives the same row, so that screens don't render for nothing. */
const rowOf = weakMapMemoize((record: object, lessonType: ActivityType, progress?: LessonProgress) =>
  withProgress(mappers[lessonType](record as never), progress),
);

/**
 * Built once for each `courses` object, which spares a search through all courses for every row.
 * If two courses list the same activity, the later one wins: with `x` in both `a` and `b`, in that
 * order, the map gives `b`.
 */
const listingsIn = weakMapMemoize(
  (courses: Record<string, Course>) =>
    new Map(
      Object.values(courses).flatMap((course) => course.lessonSummaries.map(({ lessonId }) => [lessonId, course.id])),
    ),
);

/** The course that lists an activity. */
function findListing(id: string, state: RootState): Course | undefined {
  const courseId = listingsIn(getCourses(state)).get(id);
  return courseId ? getCourse(courseId, state) : undefined;
}

/** An activity of any kind as its course lists it, with the learner's progress. */
const findLessonSummaryWithProgress =
  (id: string, lessonType: ActivityType) =>
  (state: RootState): LessonSummary | undefined => {
    // Read by id alone, so a listed activity and one loaded by itself show the same progress.
    const progress = getLessonProgress(id, state);
    const listed = findListing(id, state)?.lessonSummaries.find(({ lessonId }) => lessonId === id);
    // The listing goes before the activity's own record; that record is consulted only where no
    // course lists the id.
    if (listed) return withProgress(listed, progress);
    const record = recordsOf[lessonType](id, state);
    // Undefined if the activity is neither listed nor loaded.
    return record && rowOf(record, lessonType, progress);
  };

/** The course that an activity belongs to: it may be listed before it has loaded itself. */
export function findCourseId(id: string, lessonType: ActivityType, state: RootState): string | undefined {
  // The other way round than for the row: a loaded record names its course itself, and the listing
  // only fills in until then.
  const record = recordsOf[lessonType](id, state);
  return record ? record.courseId : findListing(id, state)?.id;
}

type Lockable = { id?: string; courseId?: string; prerequisites?: string[] };

/** Nobody can tell whether something is open, or what it waits for: that is a failed load, too. */
export function getLockFailure({ id = '', courseId, prerequisites = [] }: Lockable, state: RootState) {
  const { missingProgress } = state.courseware.lessons;
  // An entry in `missingProgress` stops counting once the progress is known after all, so a later
  // load that succeeds lifts the failure.
  const isMissing = (lessonId: string) =>
    Object.hasOwn(missingProgress, lessonId) && !isLessonProgressKnown(lessonId, state);
  // One gap is enough: if `b` waits for `a` and the progress of `a` is missing, `b` can't be
  // judged either, even if its own progress is there.
  if ([id, ...prerequisites].some(isMissing)) return ServerErrorCode.NullResponse;
  // A course that isn't in the store says nothing here. One that is there and closed counts as a
  // failure only if its sync left an error code; otherwise it is simply closed, and the result is
  // undefined.
  const isClosed = courseId && getCourse(courseId, state) && !getCourseAccess(courseId, state).isAvailable;
  return isClosed ? courseSelectors.getCourseSyncErrorCode(state, courseId) : undefined;
}

/** Nothing in a closed course is open, whichever way the learner came to it. */
function isCourseOpen(courseId: string | undefined, state: RootState): boolean {
  // An activity without a known course isn't held back by this rule, and reviewers pass whatever
  // the state of the course.
  return !courseId || userSelectors.isReviewer(state.user) || getCourseAccess(courseId, state).isAvailable;
}

export const lessonActivitySelectors = {
  findLessonSummaryWithProgress,
  isLessonAvailableForActivity(state: RootState, id: string, lessonType: ActivityType): boolean {
    // A live session waits for nobody: whoever knows of it may join, or see it later.
    if (lessonType === 'Conference') return true;
    // Found through the same lookup that screens use, so the decision rests on the progress that
    // they show.
    const row = findLessonSummaryWithProgress(id, lessonType)(state);
    // All three must hold: a lesson with its prerequisites met still stays shut on a platform it
    // isn't meant for, or in a closed course.
    return (
      isLessonAvailable(row, state) &&
      isAvailableForPlatform(row) &&
      isCourseOpen(findCourseId(id, lessonType, state), state)
    );
  },
};
