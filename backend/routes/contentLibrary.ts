/*
 * Serves the course library: its sections, a search, reviews and author profiles, and the
 * learner's own choice of courses. Sample courses pass through `toLibraryCourse` on their way out,
 * which replaces the lessons by their number. Choosing courses changes a set kept for the learner,
 * while editing a profile changes the author record that all learners share.
 */
import type { Context } from 'hono';
import type { AuthorProfileRecord } from '@/courseware/authorProfiles/actions';
import type { LibraryCourse } from '@/courseware/contentLibrary/state';
import { isText, listOf, readBody, withFields } from '../body';
import { chosenCourses, findCourse } from '../courseware';
import { authors, libraryCourses, librarySections } from '../organisation/library';
import { pageOf } from '../pageOf';
import { paths } from '../paths';
import { refusal } from '../refusal';

type SampleCourse = (typeof libraryCourses)[number];

/**
 * Turns a lookup that came back empty into a 404, so that callers can use the result without a
 * check.
 */
function found<Item>(item: Item | undefined): Item {
  if (!item) throw refusal(404, 'CoursewareIsNotPublished', 'The library has nothing of that name.');
  return item;
}

const toLibraryCourse = ({ id, title, description, lessons, sheet }: SampleCourse): LibraryCourse => ({
  id,
  title,
  description,
  ...sheet,
  lessonsCount: lessons.length,
});

/**
 * Courses have paging names of their own, so that a request can page through them without moving
 * the page of sections around them.
 */
const coursesIn = (c: Context, courses: SampleCourse[]) =>
  pageOf(c, courses.map(toLibraryCourse), 'coursesPage', 'coursesPageSize');

/**
 * Trimmed and in lower case, " Safe " finds "Working safely". A missing or blank term becomes an
 * empty text, which every course includes.
 */
const matches =
  (term = '') =>
  ({ title, description, sheet }: SampleCourse) =>
    `${title} ${description} ${sheet.companyName}`.toLowerCase().includes(term.trim().toLowerCase());

const readCourses = (c: Context) => readBody(c, withFields({ courseIds: listOf(isText) }));

export const routes = paths(({ get, post, put, delete: remove }) => {
  get('librarySections', (c) => {
    const { items, totalCount } = pageOf(c, librarySections);
    // Every section begins with its first page of courses.
    return {
      items: items.map(({ courses, ...section }) => ({ ...section, courses: coursesIn(c, courses) })),
      totalCount,
    };
  });
  get('librarySection', (c, id) => {
    const { courses, ...section } = found(librarySections.find((one) => one.id === id));
    return { ...section, courses: coursesIn(c, courses) };
  });
  get('libraryCourses', (c) =>
    pageOf(c, libraryCourses.filter(matches(c.req.query('searchTerm'))).map(toLibraryCourse)),
  );
  get('libraryCourse', (_c, id) => toLibraryCourse(found(libraryCourses.find((course) => course.id === id))));
  // An unknown course gives an empty page here, not a 404.
  get('courseReviews', (c, id) => pageOf(c, libraryCourses.find((course) => course.id === id)?.reviews ?? []));
  post('courseFlag', (_c, id) => {
    found(findCourse(id));
    return {};
  });

  post('myCourses', async (c) => {
    const { courseIds } = await readCourses(c);
    for (const id of courseIds) chosenCourses(c.get('learner')).add(found(findCourse(id)).id);
    return {};
  });
  remove('myCourses', async (c) => {
    const { courseIds } = await readCourses(c);
    // Unlike adding, removing does not look the course up, so an id that is no longer known raises
    // no 404.
    for (const id of courseIds) chosenCourses(c.get('learner')).delete(id);
    return {};
  });

  get('authorProfiles', (c) => pageOf(c, authors));
  // The result keeps the order of `authors`, not that of the ids. Without ids nothing matches.
  get('authorProfileSearch', (c) =>
    pageOf(
      c,
      authors.filter(({ id }) => c.req.queries('ids')?.includes(id)),
    ),
  );
  put('authorProfile', async (c, id) => {
    const isProfile = (body: unknown): body is Partial<AuthorProfileRecord> =>
      typeof body === 'object' && body !== null;
    // Changes the shared record in place, so the lists above show the edit at once, and fields
    // absent from the body keep their value. The `id` comes last so that the body cannot replace
    // it.
    return Object.assign(found(authors.find((author) => author.id === id)), await readBody(c, isProfile), { id });
  });
});
