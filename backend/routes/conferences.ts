/*
 * Serves sessions by joining two sources under one id: the sample session and the lesson that
 * knows its course and version. Both paths use `findSession` for the join, and the list then drops
 * what is past or already opened.
 */
import type { Conference } from '@/social/conferences/state';
import { findCourse, findLesson, lessonProgress } from '../courseware';
import { sessions } from '../organisation/sessions';
import { paths } from '../paths';
import { refusal } from '../refusal';

function findSession(id: string): Conference {
  const [session, lesson] = [sessions[id], findLesson(id)];
  // Each key of `sessions` needs a lesson with the same id, because the list sends them all
  // through here.
  if (!session || !lesson) throw refusal(404, 'CoursewareIsNotPublished', 'There is no such session.');
  const { courseId, courseVersionNumber } = lesson;
  return { id, courseId, courseVersionNumber, isPublished: true, ...session };
}

export const routes = paths(({ get }) => {
  /** Those that the learner has not looked at yet. */
  get('upcomingConferences', (c) => {
    // Without a start date the parse gives NaN, which is not greater than now, so the session is
    // left out.
    const isToCome = ({ id, startDate = '' }: Conference) =>
      Date.parse(startDate) > Date.now() && !lessonProgress(c.get('learner'), id).opened;
    const items = Object.keys(sessions)
      .map(findSession)
      .filter(isToCome)
      .map(({ id, courseId, courseVersionNumber, title }) => {
        const courseTitle = findCourse(courseId)?.title ?? '';
        return { id, courseId, courseVersionNumber, title, courseTitle };
      });
    return { items, totalCount: items.length };
  });
  get('conference', (_c, id) => findSession(id));
});
