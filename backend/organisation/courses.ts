/*
 * Holds the sample catalogue and what learners have done before their first sign-in. The parts are
 * joined by ids: collections, playlists and documents name courses, earlier progress and attempts
 * name lessons, and earlier stars name slides. These are plain strings to the compiler, so an id
 * that is renamed has to be changed wherever it is used. Dates are counted from the day on which
 * the module loads. The earlier records are shared by all learners and have to be copied before
 * they are changed.
 */
import type { CourseCollection } from '@/courseware/collections/state';
import type { Course } from '@/courseware/courses/state';
import type { BriefcaseDocument } from '@/courseware/documents/state';
import type { LessonProgress } from '@/courseware/lessons/progress';
import type { Lesson, StoredLessonAttempt } from '@/courseware/lessons/state';
import type { Playlist } from '@/courseware/playlists/state';
import { daysFromNow } from './days';
import {
  leadingLessons,
  lessonsOfEveryState,
  safetyLessons,
  saleLessons,
  serviceLessons,
  sharingLessons,
  shortLessons,
  slideTypeLessons,
  tillLessons,
  welcomeLessons,
} from './lessons';

/** What a course is made of. Its list of lessons and everything else that follows is worked out for each learner. */
export type SampleCourse = Omit<Course, 'typeName' | 'versionNumber' | 'lessonSummaries'> & {
  /**
   * The whole lessons, not their ids. A reset of a course goes through this list to find whose
   * progress to clear.
   */
  lessons: Lesson[];
  /**
   * Among the courses below only the short ones have it, three days apart: 'allergens' at index 0
   * came out 3 days ago, 'breaks' at index 11 came out 36 days ago. A course without it brings no
   * notification.
   */
  publishedAt?: string;
  /** Mandatory until this day. */
  dueDate?: string;
};

/**
 * The id has to be a key of `shortLessons`, so a course without lessons there doesn't compile. The
 * due date is tested against undefined, not for being falsy, so that 0 would mean today and only a
 * missing number means no due date.
 */
const shortCourse = (id: keyof typeof shortLessons, title: string, description: string, dueInDays?: number) => ({
  id,
  title,
  description,
  lessons: shortLessons[id],
  dueDate: dueInDays === undefined ? undefined : daysFromNow(dueInDays),
});

/** What every shop has: the newest first. */
const shortCourses = [
  shortCourse(
    'allergens',
    'Allergens at the counter',
    'Fourteen names to know, and what to say when you are not sure.',
    7,
  ),
  shortCourse('forklift', 'Forklift basics', 'Drive it as if your best friend stood behind the shelf.', 50),
  shortCourse('phishing', 'Spot the phishing mail', 'Read the sender, hover over the link, ask a colleague.'),
  shortCourse('coaching', 'Coaching on the shop floor', 'One question that helps more than ten answers.'),
  shortCourse('freezer', 'Cold chain in five minutes', 'From the ramp to the freezer without a gap.'),
  shortCourse('waste', 'Sort it right', 'Paper, film, glass: less work for everybody.'),
  shortCourse('window', 'A window that stops people', 'Three things, one colour, good light.'),
  shortCourse('returns', 'Returns with a smile', 'Turn a wrong size into a good memory.'),
  shortCourse('feedback', 'Feedback that lands', 'Say what you saw, and what it did.'),
  shortCourse('stock', 'Stocktaking without tears', 'Count once, well, and go home on time.'),
  shortCourse('signs', 'Signs and what they say', 'Shapes and colours that keep you well.'),
  shortCourse('breaks', 'Breaks that work', 'Five minutes that last for three hours.'),
].map((course, index) => ({ ...course, publishedAt: daysFromNow(-3 * (index + 1)) }));

const credential = (courseId: string, title: string) => ({
  id: `credential-${courseId}`,
  title,
  image: 'rosette.svg',
  active: true,
  earned: false,
});

/**
 * The order matters to the notifications, which keep it and look at the course just before each
 * published one. The short courses therefore stay together and newest first. An undated course put
 * between them would leave the news after it unread.
 */
export const courses: SampleCourse[] = [
  {
    id: 'welcome',
    title: 'Welcome to Example Stores',
    description: 'Your first days, and the people you spend them with.',
    lessons: welcomeLessons,
  },
  {
    id: 'safety',
    title: 'Working safely',
    description: 'Ten minutes that keep you and your colleagues well.',
    completionCriteria: { certificateEnabled: true },
    microCredential: credential('safety', 'Working safely'),
    lessons: safetyLessons,
  },
  {
    id: 'service',
    title: 'Serving customers',
    description: 'From the first hello to the complaint that ends well.',
    leaderboard: { id: 'service-ranking', isEnabled: true },
    modules: [
      { id: 'meeting', title: 'Meeting people' },
      { id: 'trouble', title: 'When it gets difficult' },
    ],
    lessons: serviceLessons,
  },
  {
    id: 'till',
    title: 'At the till',
    description: 'Opens once you know how to serve customers.',
    prerequisites: ['service'],
    lessons: tillLessons,
  },
  {
    id: 'sale',
    title: 'The summer sale',
    description: 'It was busy, and it is over.',
    planning: { start: daysFromNow(-60), end: daysFromNow(-7) },
    lessons: saleLessons,
  },
  {
    id: 'leading',
    title: 'Leading a shift',
    description: 'The last step on the way to your own team.',
    microCredential: credential('leading', 'Leading a shift'),
    lessons: leadingLessons,
  },
  {
    id: 'sharing',
    title: 'Among colleagues',
    description: 'Talk about it, show it, and see how others do it.',
    lessons: sharingLessons,
  },
  {
    id: 'lesson-states',
    title: 'A lesson in every state',
    description: 'For those who build and test this app.',
    completionCriteria: { milestone: 'lessons', lessonIds: ['state-required'] },
    lessons: lessonsOfEveryState,
  },
  {
    id: 'slide-types',
    title: 'Every slide type',
    description: 'For those who build and test this app.',
    lessons: slideTypeLessons,
  },
  ...shortCourses,
];

/**
 * Names its courses by id instead of holding them, so that a course can be in several lists, as
 * 'safety' is in a collection and in both playlists.
 */
type CourseList<Item> = Omit<Item, 'typeName' | 'courses'> & { courseIds: string[] };

const collection = (id: string, title: string, description: string, ...courseIds: string[]) => ({
  id,
  title,
  description,
  courseIds,
});

/** Those that were put together by hand. Every other course stands for itself. */
export const manualCollections = [
  collection('first-days', 'First days', 'What everybody needs to begin with.', 'welcome', 'safety'),
  collection('shop-floor', 'On the shop floor', 'Customers, the till and the season.', 'service', 'till', 'sale'),
] satisfies Partial<CourseList<CourseCollection>>[];

/**
 * Spread first in each playlist, so a field that is named there as well would win.
 */
const playlist = { isPublished: true, coverImageTextColor: 'white' };

/**
 * The two fields left out follow from other data: the count from `courseIds`, and completion from
 * what a learner has done.
 */
export const playlists: Omit<CourseList<Playlist>, 'courseCount' | 'isCompleted'>[] = [
  {
    ...playlist,
    id: 'first-month',
    title: 'Your first month',
    description: 'One course after the other.',
    playlistType: 'Sequential',
    lexoRank: 'a',
    courseIds: ['safety', 'welcome', 'leading'],
    completionText: 'You have arrived. See you on the shop floor!',
    completionImage: 'rosette.svg',
  },
  {
    ...playlist,
    id: 'refresher',
    title: 'Good to know again',
    description: 'In any order you like.',
    playlistType: 'Free',
    lexoRank: 'b',
    courseIds: ['service', 'safety'],
  },
];

/**
 * The prerequisite of 'phrases' is not the id of a course in this file, unlike that of 'till',
 * which names the course 'service'.
 */
export const documents: BriefcaseDocument[] = [
  {
    typeName: 'BriefcaseDocument',
    id: 'house-rules',
    courseId: 'welcome',
    title: 'House rules',
    description: 'Two pages for your locker.',
    file: 'house-rules.pdf',
  },
  {
    typeName: 'BriefcaseDocument',
    id: 'phrases',
    courseId: 'welcome',
    title: 'Phrases that help',
    description: 'For days on which the words do not come.',
    file: 'phrases.pdf',
    prerequisites: ['words-between-us'],
  },
];

/**
 * Opened and completed on the same day, `days` ago: `completed(100, 9)` gives a best score of 100
 * and both dates nine days back. Stars are added by the entries that have them, and have to match
 * `earlierStars`: the 2 of 'lifting' are the 2 of its slide 'lifting-2'. Without the slide's
 * entry, answering it again would add its stars to the lesson a second time.
 */
const completed = (score: number, days: number): Partial<LessonProgress> => ({
  opened: true,
  openedDate: daysFromNow(-days),
  completed: true,
  completedDate: daysFromNow(-days),
  bestScore: score,
});

/** What every sample learner has done before they first sign in, by lesson. */
export const earlierProgress: Record<string, Partial<LessonProgress>> = {
  'who-we-are': { ...completed(100, 2), earnedStars: 2 },
  'first-day': { opened: true, openedDate: daysFromNow(-1) },
  lifting: { ...completed(100, 9), earnedStars: 2 },
  alarm: completed(100, 9),
  'state-half-done': { opened: true, openedDate: daysFromNow(-1) },
  'state-completed': completed(80, 3),
  'state-once': completed(80, 3),
  'state-failed': {
    opened: true,
    openedDate: daysFromNow(0),
    completedDate: daysFromNow(0),
    lastFailedAttemptDate: daysFromNow(0),
    numberOfFailedAttempts: 1,
  },
};

/** Lessons that were left in the middle, after their second slide. */
export const earlierAttempts: Record<string, StoredLessonAttempt> = Object.fromEntries(
  ['first-day', 'state-half-done'].map((id) => [
    id,
    { attemptId: `attempt-${id}`, slides: [{ id: `${id}-1` }, { id: `${id}-2` }] },
  ]),
);

/** By slide. */
export const earlierStars = { 'who-we-are-3': { earnedStars: 2 }, 'lifting-2': { earnedStars: 2 } };
