import { weakMapMemoize } from 'reselect';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { isAvailableForPlatform } from '../availability';
import { getCourse } from '../courses/records';
import type { CoursewareState } from '../state';
import { isLessonAvailable } from './locks';
import type { LessonProgress } from './progress';
import { getLesson, getLessonProgress } from './records';
import type { ActivityType, Lesson, LessonSummary } from './state';

type Discussion = CoursewareState['discussions']['discussions'][string];
type Assessment = CoursewareState['assessments']['assessments'][string];
type Conference = CoursewareState['conferences']['byId'][string];
type Observation = CoursewareState['observations']['selectedObservation'];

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

type Shared = Pick<LessonSummary, 'title' | 'description' | 'platformsAvailable' | 'planning' | 'moduleId'> & {
  id: string;
  prerequisitesWithTitle?: LessonSummary['prerequisites'];
};

const fromPost = (lessonType: ActivityType, activity: Discussion | Assessment): LessonSummary => {
  const { id, title, description, platformsAvailable, planning, moduleId, prerequisitesWithTitle } =
    activity as unknown as Shared;
  const known = { title, description, platformsAvailable, planning, moduleId, prerequisites: prerequisitesWithTitle };
  return { ...unplayed, lessonType, lessonId: id, ...known };
};

/** Builds the row of an activity that no course in the store lists. */
export const LessonSummaryMapper = {
  mapDiscussionToLessonSummary: (discussion: Discussion) => fromPost('Discussion', discussion),
  mapAssessmentToLessonSummary: (assessment: Assessment) => fromPost('Assessment', assessment),
  mapConferenceToLessonSummary: ({ id, title, description = '', startDate, endDate, isPublished }: Conference) =>
    ({
      ...unplayed,
      lessonType: 'Conference',
      lessonId: id,
      ...{ title, description },
      prerequisites: [],
      planning: { startDateTime: startDate || undefined, endDateTime: endDate || undefined },
      displayActive: isPublished,
    }) satisfies LessonSummary as LessonSummary,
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
  mapObservationToLessonSummary: ({ id, name, description, planning, prerequisitesWithTitle }: Observation) =>
    ({
      ...unplayed,
      lessonType: 'Observation',
      lessonId: id,
      ...{ title: name, description, planning },
      prerequisites: prerequisitesWithTitle,
    }) satisfies LessonSummary as LessonSummary,
};

const withProgress = weakMapMemoize(
  (summary: LessonSummary, progress?: LessonProgress): LessonSummary => ({ ...summary, progress }),
);

/** The same record gives the same row, so that screens don't render for nothing. */
const rowOf = weakMapMemoize(
  <Item extends object>(item: Item, map: (item: Item) => LessonSummary, progress?: LessonProgress) =>
    withProgress(map(item), progress),
) as <Item extends object>(item: Item, map: (item: Item) => LessonSummary, progress?: LessonProgress) => LessonSummary;

/** By itself, as it was loaded for a link, a search or a notification. */
const finders: Record<
  ActivityType,
  (id: string, state: RootState, progress?: LessonProgress) => LessonSummary | undefined
> = {
  Lesson(id, state, progress) {
    const lesson = getLesson(id, state);
    return lesson && rowOf(lesson, LessonSummaryMapper.mapLessonToLessonSummary, progress);
  },
  Discussion(id, { courseware }, progress) {
    const discussion = recordOf(courseware.discussions.discussions, id);
    return discussion && rowOf(discussion, LessonSummaryMapper.mapDiscussionToLessonSummary, progress);
  },
  Assessment(id, { courseware }, progress) {
    const assessment = recordOf(courseware.assessments.assessments, id);
    return assessment && rowOf(assessment, LessonSummaryMapper.mapAssessmentToLessonSummary, progress);
  },
  Conference(id, { courseware }, progress) {
    const conference = recordOf(courseware.conferences.byId, id);
    return conference && rowOf(conference, LessonSummaryMapper.mapConferenceToLessonSummary, progress);
  },
  Observation(id, { courseware }, progress) {
    const { selectedObservation: observation } = courseware.observations;
    return observation.id === id
      ? rowOf(observation, LessonSummaryMapper.mapObservationToLessonSummary, progress)
      : undefined;
  },
};

/** An activity of any kind as its course lists it, with the learner's progress. */
const findLessonSummaryWithProgress =
  (id: string, lessonType: ActivityType) =>
  (state: RootState): LessonSummary | undefined => {
    const progress = getLessonProgress(id, state);
    const summaries = getCourse(state.navigation.course.id, state)?.lessonSummaries;
    const listed = summaries?.find(({ lessonId }) => lessonId === id);
    return listed ? withProgress(listed, progress) : finders[lessonType](id, state, progress);
  };

export const lessonActivitySelectors = {
  findLessonSummaryWithProgress,
  isLessonAvailableForActivity(state: RootState, id: string, lessonType: ActivityType): boolean {
    const row = findLessonSummaryWithProgress(id, lessonType)(state);
    return isLessonAvailable(row, state) && isAvailableForPlatform(row);
  },
};
