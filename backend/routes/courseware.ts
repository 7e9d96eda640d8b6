import { Hono } from 'hono';
import {
  breadcrumb,
  collections,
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
  slideProgress,
} from '../courseware';
import { type LearnerEnv, learnerOnly } from '../credentials';
import { refusal } from '../refusal';

const notPublished = () => refusal(404, 'CoursewareIsNotPublished', 'There is no such courseware.');

export const coursewareRoutes = new Hono<LearnerEnv>()
  .get('/api/courses/:id/sync', learnerOnly, (c) => {
    const learner = c.get('learner');
    const course = findCourse(c.req.param('id'));
    if (!course) throw notPublished();
    return c.json({
      courseInfo: courseInfo(learner, course),
      courseProgress: courseProgress(learner, course.id),
      briefcaseDocuments: courseDocuments(course.id),
      briefcaseDocumentsProgress: documentProgress(learner, course.id),
    });
  })
  .get('/api/courseprogress/sync', learnerOnly, (c) => {
    const items = (c.req.queries('courseIds') ?? []).map((id) => courseProgress(c.get('learner'), id));
    return c.json({ items, totalCount: items.length });
  })
  .get('/api/course/:id/lessons', learnerOnly, (c) => {
    const course = findCourse(c.req.param('id'));
    if (!course) throw notPublished();
    return c.json(course.lessons.map(({ id }) => ({ lessonId: id })));
  })
  .get('/api/user-course-certificates/:courseId/:userId/details', learnerOnly, (c) => {
    const certificateUrl = new URL(`/website/certificates/${c.req.param('courseId')}`, c.req.url).href;
    return c.json({ certificateUrl, certificateShareUrl: certificateUrl });
  })
  .post('/api/courses/:id/rating', learnerOnly, (c) => c.json({}))

  .get('/api/course-collections/sync', learnerOnly, (c) => {
    const ids = c.req.queries('ids');
    const items = collections.filter(({ id }) => !ids || ids.includes(id));
    const totalCourses = items.reduce((sum, { courses }) => sum + courses.length, 0);
    return c.json({ items, totalCount: items.length, totalCourses });
  })
  .get('/api/playlists/sync', learnerOnly, (c) => {
    const items = playlistSummaries(c.get('learner'));
    return c.json({ items, totalCount: items.length });
  })
  .get('/api/playlists/:id/sync', learnerOnly, (c) => {
    const playlist = findPlaylist(c.get('learner'), c.req.param('id'));
    if (!playlist) throw notPublished();
    return c.json(playlist);
  })
  .post('/api/playlists/progress/sync', learnerOnly, async (c) => {
    const { ids } = await c.req.json<{ ids: string[] }>();
    return c.json(playlistLocks(c.get('learner'), ids));
  })

  .get('/api/lessons/sync', learnerOnly, (c) =>
    c.json({ items: (c.req.queries('ids') ?? []).flatMap((id) => findLesson(id) ?? []) }),
  )
  .get('/api/lessons/access', learnerOnly, (c) =>
    c.json((c.req.queries('Ids') ?? []).map((lessonId) => ({ lessonId, hasAccess: Boolean(findLesson(lessonId)) }))),
  )
  .get('/api/lesson-progress', learnerOnly, (c) =>
    c.json((c.req.queries('lessonIds') ?? []).map((id) => lessonProgress(c.get('learner'), id))),
  )
  .get('/api/lesson-progress/:id/attempt', learnerOnly, (c) => c.json(openAttempt(c.req.param('id'))))
  .get('/api/breadcrumb-info/lesson/:id', learnerOnly, (c) => c.json(breadcrumb(c.req.param('id'))))
  .get('/api/slide-progress', learnerOnly, (c) => {
    const items = (c.req.queries('lessonIds') ?? []).flatMap((id) => slideProgress(c.get('learner'), id));
    return c.json({ items, totalCount: items.length });
  });
