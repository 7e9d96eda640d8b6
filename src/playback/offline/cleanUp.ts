import { FileSystem } from '@/core/device/fileSystem';
import { call, put, select } from '@/core/store/effects';
import { recordOf } from '@/core/utilities';
import type { Course } from '@/courseware/courses/state';
import { offlineActions } from './actions';
import { type AssetEntity, folderName, folderOf } from './folders';

/** What the lesson that is being downloaded belongs to. Its files may be on the device before any copy names them. */
export type Whereabouts = { lessonId: string; courseId?: string; collectionId?: string; playlistId?: string };

let removing: Promise<unknown> = Promise.resolve();

/** One after another, so that none looks for what another has just removed. */
function remove<Result>(work: () => Promise<Result>): Promise<Result> {
  const task = removing.then(work);
  removing = task.catch(() => undefined);
  return task;
}

/** No folder is filled while others are being removed. */
export const untilRemoved = () => removing;

const removeFolder = (entity: AssetEntity, id: string): Promise<void> =>
  FileSystem.deleteFolder(FileSystem.dataDirectory + folderOf(entity, id));

export const removeLesson = (id: string): Promise<void> => remove(() => removeFolder('lesson', id));

async function removeAllBut(needed: readonly string[], entity: AssetEntity): Promise<void> {
  try {
    const folders = await FileSystem.listDirectory(`${FileSystem.dataDirectory}downloads/${entity}s`);
    const kept = needed.map(folderName);
    const unneeded = folders.filter(({ name }) => !kept.includes(name));
    await Promise.all(unneeded.map(({ name }) => removeFolder(entity, name)));
  } catch (error) {
    console.error(`Error cleaning ${entity}s`, error);
  }
}

/**
 * Keeps what the lessons on the device need. All else goes, also what no copy names any more: the files of a download that
 * broke off, or of a learner who has signed out.
 */
export function* cleanUp(underWay?: Whereabouts) {
  const { status, courseware } = (yield* select()).offline;
  const { lessons, courses, collections, playlists } = courseware;
  const isNeeded = ({ lessonSummaries }: Course) =>
    lessonSummaries.some(({ lessonId }) => Object.hasOwn(lessons.lessons, lessonId));
  const courseIds = Object.values(courses.courses).flatMap((course) => (isNeeded(course) ? course.id : []));
  courseIds.push(underWay?.courseId ?? '');
  const isListed = ({ courseId }: { courseId: string }) =>
    courseIds.includes(courseId) || courseIds.includes(recordOf(courses.newIds, courseId) ?? courseId);
  const neededOf = (lists: Record<string, { id: string; courses: { courseId: string }[] }>, own = '') => [
    ...Object.values(lists).flatMap((list) => (list.courses.some(isListed) ? list.id : [])),
    own,
  ];
  const needed = {
    lesson: [...Object.keys(status), underWay?.lessonId ?? ''],
    course: courseIds,
    collection: neededOf(collections, underWay?.collectionId),
    playlist: neededOf(playlists, underWay?.playlistId),
  };
  const entities = Object.keys(needed) as AssetEntity[];
  yield* call(remove, () => Promise.all(entities.map((entity) => removeAllBut(needed[entity], entity))));

  const drop = function* (copies: object, kept: string[], forget: (id: string) => Parameters<typeof put>[0]) {
    for (const id of Object.keys(copies)) if (!kept.includes(id)) yield* put(forget(id));
  };
  yield* drop(courses.courses, needed.course, offlineActions.deleteCourseOfflineSuccess);
  yield* drop(collections, needed.collection, offlineActions.deleteCollectionOfflineSuccess);
  yield* drop(playlists, needed.playlist, offlineActions.deletePlaylistOfflineSuccess);
}
