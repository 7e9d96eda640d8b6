/*
 * Serves courses, lessons and playlists together with the learner's progress in them, and the
 * layout of the home screen. The handlers hold little logic of their own: they read ids from the
 * query, the path or the body, ask the courseware functions and shape the reply. Paths for a
 * single course or playlist go through `published`, which refuses an unknown id, while paths for
 * several ids use an empty list when the query names none.
 */
import { HomeSectionType, UpNextCriteria } from '@/courseware/home/state';
import { isNumber, isText, listOf, readBody, withFields } from '../body';
import {
  breadcrumb,
  collectionsOf,
  courseDocuments,
  courseInfo,
  courseProgress,
  documentProgress,
  findCourse,
  findLesson,
  findPlaylist,
  lessonProgress,
  openAttempt,
  playlistLocks,
  playlistSummaries,
  ratingsOf,
  slideProgress,
} from '../courseware';
import { pageOf } from '../pageOf';
import { paths } from '../paths';
import { refusal } from '../refusal';

/**
 * Narrows the type as well: past this call the item is known to exist.
 */
function published<Item>(item: Item | undefined): Item {
  if (!item) throw refusal(404, 'CoursewareIsNotPublished', 'There is no such courseware.');
  return item;
}

export const routes = paths(({ get, post }) => {
  get('course', (c, id) => {
    const learner = c.get('learner');
    // Looked up first, so that an unknown course ends in a 404 before progress or documents are
    // gathered.
    const course = published(findCourse(id));
    return {
      courseInfo: courseInfo(learner, course),
      courseProgress: courseProgress(learner, course.id),
      briefcaseDocuments: courseDocuments(course.id),
      briefcaseDocumentsProgress: documentProgress(learner, course.id),
    };
  });
  get('courseProgress', (c) => {
    const items = (c.req.queries('courseIds') ?? []).map((id) => courseProgress(c.get('learner'), id));
    return { items, totalCount: items.length };
  });
  get('courseLessons', (_c, id) => published(findCourse(id)).lessons.map((lesson) => ({ lessonId: lesson.id })));
  get('courseCertificate', (c, courseId) => {
    // Built on the address of the request, so the link leads to the same host that the app is
    // calling. Viewing and sharing use one address.
    const certificateUrl = new URL(`/website/certificates/${courseId}`, c.req.url).href;
    return { certificateUrl, certificateShareUrl: certificateUrl };
  });
  post('courseRating', async (c, id) => {
    const { rating, review } = await readBody(c, withFields({ rating: isNumber, review: isText }));
    // Replaces the learner's earlier rating of this course as a whole, the review included.
    ratingsOf(c.get('learner'))[id] = { userRating: rating, userReview: review };
    return {};
  });

  // This reply and the next are fixed: neither depends on who asks.
  get('homeScreenForYouWidgets', () => [
    HomeSectionType.BrainBoostCard,
    HomeSectionType.UpNextSection,
    HomeSectionType.CoursesInProgressSection,
    HomeSectionType.RapidRefreshSection,
    HomeSectionType.CoursesAndCourseCollectionsSection,
    HomeSectionType.PlaylistsSection,
    HomeSectionType.CourseCollectionsSection,
    HomeSectionType.CoursesCompletedSection,
  ]);
  get('homeScreenUpNextCriteria', () => [
    [UpNextCriteria.Mandatory, UpNextCriteria.Due],
    [UpNextCriteria.PlaylistCourseOrder],
    [UpNextCriteria.PublishedDate],
  ]);

  get('collections', (c) => {
    const ids = c.req.queries('ids');
    // No `ids` in the query means all collections; ids that are unknown are simply not found.
    const items = collectionsOf(c.get('learner')).filter(({ id }) => !ids || ids.includes(id));
    // Summed over all the collections that were kept, not just those on the page. A course in two
    // collections counts twice: collections of 3 and 2 courses give 5, even if they share one.
    const totalCourses = items.reduce((sum, { courses }) => sum + courses.length, 0);
    return { ...pageOf(c, items), totalCourses };
  });
  get('playlists', (c) => {
    const items = playlistSummaries(c.get('learner'));
    return { items, totalCount: items.length };
  });
  get('playlistItem', (c, id) => published(findPlaylist(c.get('learner'), id)));
  post('playlistProgresses', async (c) => {
    const { ids } = await readBody(c, withFields({ ids: listOf(isText) }));
    return playlistLocks(c.get('learner'), ids);
  });

  // An unknown id adds nothing, so there can be fewer items than ids, and a caller must match them
  // by id, not by place.
  get('lesson', (c) => ({ items: (c.req.queries('ids') ?? []).flatMap((id) => findLesson(id) ?? []) }));
  // Here an unknown id does get an entry, with `hasAccess` false, so the reply has one for each id
  // asked. The query name is `Ids` with a capital, and names are matched by case.
  get('lessonsAccess', (c) =>
    (c.req.queries('Ids') ?? []).map((lessonId) => ({ lessonId, hasAccess: Boolean(findLesson(lessonId)) })),
  );
  get('lessonProgress', (c) => (c.req.queries('lessonIds') ?? []).map((id) => lessonProgress(c.get('learner'), id)));
  get('lessonAttemptProgress', (c, id) => openAttempt(c.get('learner'), id));
  get('lessonBreadcrumb', (c, id) => breadcrumb(c.get('learner'), id));
  get('slideProgress', (c) => {
    // Joins the slides of all the lessons into one flat list, so `totalCount` counts entries for
    // slides, not lessons.
    const items = (c.req.queries('lessonIds') ?? []).flatMap((id) => slideProgress(c.get('learner'), id));
    return { items, totalCount: items.length };
  });
});
