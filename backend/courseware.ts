/*
 * Turns the fixed sample courses, playlists and documents into the replies that the app expects,
 * combined with what one learner has done. Progress is worked out upwards on each call: stored
 * lesson records lead to lesson progress, that to course progress, and that to credentials,
 * playlists and performance. The lesson index and the organisation's collections are built once on
 * loading and are shared by its learners, so they must hold nothing personal. Choices from the
 * library and ratings are kept per learner.
 */
import type { CourseCollection } from '@/courseware/collections/state';
import { judgeCourse } from '@/courseware/courses/criteria';
import type { CourseProgress } from '@/courseware/courses/progress';
import type { Course } from '@/courseware/courses/state';
import type { DocumentProgress } from '@/courseware/documents/state';
import type { LessonProgress } from '@/courseware/lessons/progress';
import type { Lesson, LessonSummary } from '@/courseware/lessons/state';
import type { CoursePerformance } from '@/courseware/performance/state';
import type { Playlist, PlaylistSummary } from '@/courseware/playlists/state';
import { type CourseSummary, DueDateType } from '@/courseware/records';
import { type Learner, perLearner } from './learners';
import { learningOf } from './learning';
import { coverAddress, coverColors, coverPath, headerAddress } from './media/covers';
import { courses, documents, manualCollections, playlists, type SampleCourse } from './organisation/courses';
import { daysFromNow } from './organisation/days';
import { libraryCourses } from './organisation/library';

/** What the sample organisation's courseware is for one learner. Everything that can be worked out is. */

const VERSION = 1;

/** The same in each reply, or lists by date would change their order. */
const longAgo = daysFromNow(-90);

/** Those of the organisation, and those that learners on their own may choose. */
const allCourses: SampleCourse[] = [
  ...courses,
  ...libraryCourses.map(({ id, title, description, lessons }) => ({ id, title, description, lessons })),
];

/** A lesson looks like its course. */
const brandedConfiguration = ({ title }: SampleCourse, { lessonType, configuration }: Lesson) => {
  // Entries of type 'Lesson' get the cover of the course as background, other types its header
  // image. The colours come from the title too, so lessons of one course match.
  const background = lessonType === 'Lesson' ? coverAddress(title) : headerAddress(title);
  const style = { colors: coverColors(title), background };
  return { ...configuration, styleConfiguration: { ...configuration.styleConfiguration, ...style } };
};

/**
 * Index by lesson id across all courses, with branding, course id and bare prerequisite ids filled
 * in. Lesson ids must be unique over the organisation and the library: with a duplicate, the later
 * course would win and the lesson would point to that one.
 */
const lessons = new Map<string, Lesson>(
  allCourses.flatMap((course) =>
    course.lessons.map((lesson) => [
      lesson.id,
      {
        ...lesson,
        courseId: course.id,
        configuration: brandedConfiguration(course, lesson),
        prerequisites: lesson.prerequisitesWithTitle?.map(({ id }) => id) ?? [],
      },
    ]),
  ),
);

export const findLesson = (id: string) => lessons.get(id);
export const findCourse = (id: string) => allCourses.find((course) => course.id === id);
/**
 * Keeps the order of the ids and drops those that no course has.
 */
const coursesOf = (ids: string[]) => ids.flatMap((id) => findCourse(id) ?? []);

/**
 * Every lesson gets a record, also without progress: some rules of the app take a missing one for locked, others for
 * open.
 */
export function lessonProgress(learner: Learner, lessonId: string): LessonProgress {
  const { progress } = learningOf(learner);
  const prerequisites = findLesson(lessonId)?.prerequisites ?? [];
  // Without prerequisites `every` yields true, so such a lesson is open from the start. Only the
  // stored records of the prerequisites count here.
  const unlocked = prerequisites.every((id) => progress[id]?.completed);
  // The stored record comes last, so its fields win over the derived defaults, `unlocked`
  // included.
  return { lessonId, unlocked, opened: false, completed: false, ...progress[lessonId] };
}

/**
 * Builds a record for each lesson and lets `judgeCourse` apply the course's completion criteria,
 * the same judgement that the app imports from. Whether the course is unlocked is found by calling
 * itself for each prerequisite, so prerequisites between courses must not form a circle, or the
 * recursion would not end.
 */
export function courseProgress(learner: Learner, courseId: string): CourseProgress {
  const course = findCourse(courseId);
  const ids = (course?.lessons ?? []).map(({ id }) => id);
  const records = Object.fromEntries(ids.map((id) => [id, lessonProgress(learner, id)]));
  const { isCompleted, ...judged } = judgeCourse(ids, records, course?.completionCriteria);
  // ISO dates in one format sort by time as plain text. A missing date becomes an empty text and
  // sorts first, so `at(-1)` below takes the latest known one: of '', '2024-03-01' and
  // '2024-02-01' it is '2024-03-01'.
  const dates = judged.completedLessonsIds.map((id) => records[id]?.completedDate ?? '').sort();
  return {
    courseId,
    unlocked: (course?.prerequisites ?? []).every((id) => courseProgress(learner, id).completed),
    lessonsUnlocked: judged.unlockedLessonsIds.length,
    opened: judged.openedLessonsIds.length > 0,
    lessonsOpened: judged.openedLessonsIds.length,
    completed: isCompleted,
    completedDate: isCompleted ? dates.at(-1) : null,
    lessonsCompleted: judged.completedLessonsIds.length,
    lessonsTotal: ids.length,
    percentageCompleted: judged.percentageCompleted,
  };
}

/** Slides whose content no download can bring along. */
const FROM_ELSEWHERE = ['aicc', 'scorm', 'url', 'vimeo-video-embed', 'youtube-video-embed'];

function lessonSummary(learner: Learner, lesson: Lesson): LessonSummary {
  const { prerequisitesWithTitle, lessonType, title, description, moduleId } = lesson;
  const { features, planning, platformsAvailable, totalStars } = lesson;
  // Callers pass the lesson as the course lists it, without branding. The indexed one has the
  // background and colours; the lesson itself is only the fallback.
  const { configuration } = findLesson(lesson.id) ?? lesson;
  const { styleConfiguration, slides, duration = 0 } = configuration;
  // Stars that were never earned count as 0: with 6 in total and 4 earned, 2 remain.
  const { earnedStars = 0 } = lessonProgress(learner, lesson.id);
  return {
    typeName: 'LessonSummary',
    lessonId: lesson.id,
    lessonType,
    title,
    description,
    moduleId,
    features,
    planning,
    platformsAvailable,
    totalStars,
    duration,
    remainingStars: totalStars - earnedStars,
    numberOfSlides: slides.length,
    minimumScore: styleConfiguration.minimumScore,
    prerequisites: prerequisitesWithTitle,
    downloadable: !slides.some(({ type }) => FROM_ELSEWHERE.includes(type)),
    styleConfiguration: { colors: styleConfiguration.colors, background: styleConfiguration.background },
  };
}

/** Credentials are issued so many milliseconds after their course was completed. */
const ISSUING_TIME = 5000;

/**
 * Gives undefined for a course without a credential, the plain credential while it is not yet
 * issued, and an earned one with its public address afterwards. For a course completed at 12:00:00
 * that is from 12:00:05 on. Nothing is stored: the time is compared on each call.
 */
function microCredential(learner: Learner, { id, microCredential: credential }: SampleCourse) {
  const { completedDate } = courseProgress(learner, id);
  if (!credential || !completedDate || Date.now() < Date.parse(completedDate) + ISSUING_TIME) return credential;
  return { ...credential, earned: true, publicUrl: `https://learn.example/${learner.user.id}/${credential.id}` };
}

/**
 * Courses without a credential give an empty list, which `flatMap` removes. Library courses are
 * not looked at.
 */
export const earnableCredentials = (learner: Learner) =>
  courses.flatMap((course) => microCredential(learner, course) ?? []);

/** What a learner thinks of courses, by their ids. */
export const ratingsOf = perLearner((): Record<string, Pick<Course, 'userRating' | 'userReview'>> => ({}));

/**
 * The order of the spreads matters. A course's own image or colours replace the generated ones,
 * the learner's rating comes after the course, and the computed credential must follow the course,
 * or the unearned original would overwrite it.
 */
export const courseInfo = (learner: Learner, { lessons, ...course }: SampleCourse): Course => ({
  typeName: 'Course',
  versionNumber: VERSION,
  brandingImage: coverPath(course.title),
  colors: coverColors(course.title),
  ...course,
  ...ratingsOf(learner)[course.id],
  microCredential: microCredential(learner, { lessons, ...course }),
  lessonSummaries: lessons.map((lesson) => lessonSummary(learner, lesson)),
});

/**
 * Depends on the course alone and not on a learner, which lets the shared collections hold it. The
 * due date decides whether the course is mandatory. Lessons are reduced to one entry each, enough
 * to count them.
 */
const courseSummary = ({ id, title, description, planning, prerequisites = [], ...course }: SampleCourse) =>
  ({
    typeName: 'CourseSummary',
    courseId: id,
    title,
    description,
    brandingImage: coverPath(title),
    versionNumber: VERSION,
    prerequisites: coursesOf(prerequisites).map((course) => ({ id: course.id, title: course.title })),
    planning: { startDateTime: planning?.start, endDateTime: planning?.end },
    mandatory: {
      enabled: Boolean(course.dueDate),
      type: course.dueDate ? DueDateType.DueBy : DueDateType.NoDueDate,
      date: course.dueDate,
    },
    publishedAt: course.publishedAt ?? longAgo,
    percentageRequired: 100,
    isSponsored: false,
    sequentialPlaylists: playlists
      .filter(({ playlistType, courseIds }) => playlistType === 'Sequential' && courseIds.includes(id))
      .map((playlist) => playlist.id),
    lessons: course.lessons.map(() => ({ isPublished: true })),
  }) satisfies CourseSummary;

/**
 * What a manual collection and a single course have in common once both are prepared for
 * `toCollection`.
 */
type SampleCollection = Pick<CourseCollection, 'id' | 'title' | 'description'> & {
  isManual: boolean;
  courseIds: string[];
};

/**
 * Meant to be passed to `map`, whose index becomes the rank. The order of the list is therefore
 * the order of the collections.
 */
const toCollection = (
  { id, title, description, isManual, courseIds }: SampleCollection,
  rank: number,
): CourseCollection => ({
  typeName: 'CourseCollection',
  id,
  title,
  description,
  isManual,
  rank,
  brandingImage: coverPath(title, 'list'),
  brandingTextColor: 'white',
  numberOfCourse: courseIds.length,
  courses: coursesOf(courseIds).map(courseSummary),
});

/**
 * The spread keeps the course's id and title, so the collection goes by the same id as its only
 * course.
 */
const standingForItself = (course: SampleCourse) => ({ ...course, isManual: false, courseIds: [course.id] });

/**
 * Manual collections come first, then each course that none of them holds, as a collection of one.
 * With courses a, b and c and one manual collection holding b, the ranks are 0 for the manual one,
 * 1 for a and 2 for c.
 */
const collections = [
  ...manualCollections.map((collection) => ({ ...collection, isManual: true })),
  ...courses
    .filter(({ id }) => !manualCollections.some(({ courseIds }) => courseIds.includes(id)))
    .map(standingForItself),
].map(toCollection);

export const isOnTheirOwn = ({ user }: Learner) => user.roles.includes('individual-learner');

/** The ids of the courses that a learner has chosen from the library. */
export const chosenCourses = perLearner(() => new Set<string>());

/**
 * A set keeps the order of insertion, so chosen courses are ranked in the order they were chosen.
 * This list is rebuilt on each call, while learners of the organisation get the shared array,
 * which callers must not change.
 */
export const collectionsOf = (learner: Learner): CourseCollection[] =>
  isOnTheirOwn(learner)
    ? coursesOf([...chosenCourses(learner)])
        .map(standingForItself)
        .map(toCollection)
    : collections;

type SamplePlaylist = (typeof playlists)[number];

/**
 * A playlist's own cover image wins over the generated one. `courseIds` is left out of the result,
 * so a caller that needs the ids has to add them again.
 */
const playlistCover = (learner: Learner, { courseIds, ...playlist }: SamplePlaylist) => ({
  coverImage: coverPath(playlist.title, 'list'),
  ...playlist,
  courseCount: courseIds.length,
  isCompleted: courseIds.every((id) => courseProgress(learner, id).completed),
});

/**
 * Learners on their own have no playlists, as these belong to the organisation.
 */
export const playlistSummaries = (learner: Learner): PlaylistSummary[] =>
  (isOnTheirOwn(learner) ? [] : playlists).map((playlist) => ({
    typeName: 'PlaylistSummary',
    ...playlistCover(learner, playlist),
    courseIds: playlist.courseIds,
    lastActivity: '',
  }));

/**
 * An unknown id gives undefined, and it is left to the caller to answer that.
 */
export function findPlaylist(learner: Learner, id: string): Playlist | undefined {
  const playlist = playlists.find((candidate) => candidate.id === id);
  return (
    playlist && {
      typeName: 'Playlist',
      ...playlistCover(learner, playlist),
      courses: coursesOf(playlist.courseIds).map(courseSummary),
    }
  );
}

/** In a sequential playlist a course opens once all before it are completed. */
export function playlistLocks(learner: Learner, ids: string[]): Record<string, Record<string, boolean>> {
  // Keyed by course and then by playlist, since one course can be locked in one playlist and open
  // in another.
  const locks: Record<string, Record<string, boolean>> = {};
  for (const { id, playlistType, courseIds } of playlists.filter((playlist) => ids.includes(playlist.id))) {
    let isLocked = false;
    for (const courseId of courseIds) {
      locks[courseId] = { ...locks[courseId], [id]: isLocked };
      // The flag is raised after the course's own lock is noted, so the first unfinished course
      // stays open and those behind it are locked. With a completed and b not, the sequence a, b,
      // c gives false, false, true. Once raised, the flag stays, and later courses are not judged
      // any more. In other types of playlist it never rises.
      isLocked ||= playlistType === 'Sequential' && !courseProgress(learner, courseId).completed;
    }
  }
  return locks;
}

export const courseDocuments = (courseId: string) => documents.filter((document) => document.courseId === courseId);

/**
 * Documents wait for lessons, not for other documents. One without prerequisites is unlocked at
 * once.
 */
export const documentProgress = (learner: Learner, courseId: string): DocumentProgress[] =>
  courseDocuments(courseId).map(({ id, prerequisites = [] }) => ({
    briefcaseDocumentId: id,
    unlocked: prerequisites.every((lessonId) => lessonProgress(learner, lessonId).completed),
    opened: learningOf(learner).documents.has(id),
  }));

/** How far the learner is, for each course that is theirs. */
export const coursePerformances = (learner: Learner): CoursePerformance[] =>
  collectionsOf(learner).flatMap(({ courses }) =>
    courses.map(({ courseId, title }) => {
      // The summaries in a collection carry only placeholders for lessons, so the full lessons,
      // with their stars, are looked up again by course id.
      const lessons = findCourse(courseId)?.lessons ?? [];
      const documents = documentProgress(learner, courseId);
      const starsOf = (lesson: Lesson) => lessonProgress(learner, lesson.id).earnedStars ?? 0;
      return {
        courseId,
        courseTitle: title,
        lessonsCompleted: courseProgress(learner, courseId).lessonsCompleted ?? 0,
        lessonsTotal: lessons.length,
        documentsOpened: documents.filter(({ opened }) => opened).length,
        documentsTotal: documents.length,
        starsEarned: lessons.reduce((sum, lesson) => sum + starsOf(lesson), 0),
        starsTotal: lessons.reduce((sum, { totalStars }) => sum + totalStars, 0),
      };
    }),
  );

/** The stars and the engines' states of a lesson's slides. */
export const slideProgress = (learner: Learner, lessonId: string) =>
  (findLesson(lessonId)?.configuration.slides ?? []).flatMap(({ id: slideId }) => {
    // Slides that the learner has not touched are left out. Stored stars replace the 0, which
    // stands in only for a record without any.
    const kept = learningOf(learner).slides[slideId];
    return kept ? [{ lessonId, slideId, earnedStars: 0, ...kept }] : [];
  });

/**
 * Without an open attempt the reply is an empty object, not undefined.
 */
export const openAttempt = (learner: Learner, lessonId: string) => learningOf(learner).attempts[lessonId] ?? {};

/** Where a lesson belongs, from the whole to the part. */
export function breadcrumb(learner: Learner, lessonId: string) {
  // An unknown lesson has no course, and then the other two ids stay undefined as well. Where a
  // course stands in several collections or playlists, the first one that holds it counts.
  const courseId = findLesson(lessonId)?.courseId;
  const holdsCourse = ({ courses }: CourseCollection) => courses.some((course) => course.courseId === courseId);
  return {
    courseId,
    courseCollectionId: collectionsOf(learner).find(holdsCourse)?.id,
    playlistId: playlists.find(({ courseIds }) => courseIds.some((id) => id === courseId))?.id,
  };
}
