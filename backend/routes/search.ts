/*
 * Flattens courses, lessons, collections, playlists and documents into one catalogue of entries of
 * the same shape, built once when the module loads. Each course is directly followed by its
 * lessons. The whole catalogue goes out in one reply, whatever the request asks.
 */
import type { ActivityType } from '@/courseware/lessons/state';
import type { SearchCatalogItem, SearchItemType } from '@/courseware/search/state';
import { coverPath } from '../media/covers';
import { courses, documents, manualCollections, playlists } from '../organisation/courses';
import { paths } from '../paths';

type Found = { id: string; title: string; description?: string };

/** The app searches the texts of `metadata`. */
const entry = (type: SearchItemType, { id, title, description = '' }: Found, more?: object): SearchCatalogItem => ({
  id,
  type,
  title,
  description,
  thumbnail: coverPath(title),
  metadata: { title, description, ...more },
});

/**
 * Being a full `Record`, this stops compiling when `ActivityType` gains a member that is not
 * mapped. Only Assessment changes its name on the way.
 */
const lessonTypes: Record<ActivityType, SearchItemType> = {
  Lesson: 'Lesson',
  Discussion: 'Discussion',
  Assessment: 'Assignment',
  Conference: 'Conference',
  Observation: 'Observation',
};

/**
 * A lesson carries the title of its course in its metadata, so that a search for the course can
 * find the lesson too.
 */
const catalog = [
  ...courses.flatMap((course) => [
    entry('Course', course),
    ...course.lessons.map((lesson) => entry(lessonTypes[lesson.lessonType], lesson, { course: course.title })),
  ]),
  ...manualCollections.map((collection) => entry('CourseCollection', collection)),
  ...playlists.map((playlist) => entry('Playlist', playlist)),
  ...documents.map((document) => entry('BriefcaseDocument', document, { courseId: document.courseId })),
];

export const routes = paths(({ get }) => {
  get('searchCatalog', () => catalog);
});
