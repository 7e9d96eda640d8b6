/*
 * Checks which media a download fetches for a lesson, its course and its collection, where they
 * land, and what the offline copies then name. A helper builds the operation from minimal records
 * on a fake phone. The table looks only at the list of files; the tests after it run the download,
 * one with a working line and the other with a dead one.
 */
import { expect, test, vi } from 'vitest';
import { appConfig } from '@/core/config/appConfig';
import type { CourseCollection } from '@/courseware/collections/state';
import type { Course } from '@/courseware/courses/state';
import type { Lesson } from '@/courseware/lessons/state';
import { OfflineDownloadOperation } from './OfflineDownloadOperation';
import { fakePhone } from './testing';

/**
 * Has to equal `appConfig.CDN`: relative paths get their address from there, and the expectations
 * cut this prefix off.
 */
const CDN = 'https://cdn.example/';

type Contents = { slide?: object; lesson?: object; course?: Partial<Course>; collection?: Partial<CourseCollection> };

/**
 * The given fields are spread last, so a case may replace the defaults, even the slides.
 */
function operationFor({ slide = {}, lesson, course, collection }: Contents) {
  Object.assign(appConfig, { CLOUDINARY_URL: 'https://media.example/', CLOUDINARY_CDN_URL: `${CDN}media/` });
  fakePhone();
  return new OfflineDownloadOperation(
    { id: 'l', configuration: { slides: [slide] }, ...lesson } as unknown as Lesson,
    { id: 'c', ...course } as Course,
    { id: 'k', courses: [], ...collection } as unknown as CourseCollection,
  );
}

// Two addresses end in `image.png` and share a folder, so the second becomes `image-2.png`; the
// repeated first address keeps its name and is dropped as a duplicate. Where a slide and a course
// name one picture, the course's `c.png` resolves to the same `images/c.png`, and the lesson's
// place wins because its media are collected first.
test.each<[string, Contents, [remoteURL: string, localPath: string][]]>([
  [
    'the media of a template',
    { slide: { a: '../../fit_content_assets/pack/a.png' } },
    [['assets/pack/a.png', 'lessons/l/a.png']],
  ],
  [
    'the media service',
    { slide: { a: 'https://media.example/image/upload/a.jpg' } },
    [['media/image/upload/a.jpg', 'lessons/l/a.jpg']],
  ],
  [
    'a picture of the lesson itself',
    { lesson: { title: 'What is a JPG', features: { cover: `${CDN}l.jpg` } } },
    [['l.jpg', 'lessons/l/l.jpg']],
  ],
  [
    'a picture of a course',
    { course: { thumbnail: 'covers/c.png' } },
    [['images/covers/c.png', 'courses/c/covers/c.png']],
  ],
  [
    'one picture of two records',
    { slide: { a: `${CDN}images/c.png` }, course: { thumbnail: 'c.png' } },
    [['images/c.png', 'lessons/l/c.png']],
  ],
  [
    'two pictures of one name',
    { slide: { a: `${CDN}1/image.png`, b: `${CDN}2/image.png`, c: `${CDN}1/image.png` } },
    [
      ['1/image.png', 'lessons/l/image.png'],
      ['2/image.png', 'lessons/l/image-2.png'],
    ],
  ],
  ["the player's own files", { slide: { a: 'img/star.png', b: 'audio/go.mp3' } }, []],
  ['a page that a slide frames', { slide: { type: 'url', data: { url: `${CDN}page.svg` } } }, []],
  [
    'sentences',
    { slide: { title: 'What is an MP3' }, collection: { courses: [{ title: 'Save it as logo.png' }] as never } },
    [],
  ],
  ['a path that leads elsewhere', { course: { brandingImage: 'covers/../../../state.png' } }, []],
])('%s: what is fetched, and where it lies', (_name, contents, expected) => {
  const assets = operationFor(contents).getAssets();
  expect(
    assets.map(({ remoteURL, localPath }) => [remoteURL.replace(CDN, ''), localPath.replace('downloads/', '')]),
  ).toEqual(expected);
});

test('copies name the files on the device, and keep every text', async () => {
  const operation = operationFor({
    slide: { title: 'What is an MP3', picture: `${CDN}a.png`, star: 'img/star.png' },
    course: { title: 'Course', thumbnail: 'c.png', brandingImage: 'mp3' },
    collection: { courses: [{ title: 'What is an MP3', brandingImage: 'c.png' }] as never },
  });
  const report = vi.fn();
  await operation.downloadAssets(report);
  // Two files are fetched, as `img/star.png` belongs to the player; with both complete, the
  // fraction is 2 / 2 = 1.
  expect(report).toHaveBeenLastCalledWith(1);
  const lesson = operation.getOfflineLessonConfiguration();
  expect(lesson.storedFiles).toMatchObject({ [`${CDN}a.png`]: 'downloads/lessons/l/a.png' });
  expect(lesson.configuration.slides).toEqual([
    { title: 'What is an MP3', picture: 'downloads/lessons/l/a.png', star: 'img/star.png' },
  ]);
  // `toEqual` passes over undefined fields. The branding image `mp3` looks like media but has no
  // extension, so nothing was fetched for it and the copy leaves it undefined.
  expect(operation.getOfflineCourseConfiguration()).toEqual({
    id: 'c',
    title: 'Course',
    thumbnail: 'downloads/courses/c/c.png',
  });
  // The collection's `c.png` has the same address as the course's, so the copy points into the
  // course's folder.
  expect(operation.getOfflineCollectionConfiguration().courses).toEqual([
    { title: 'What is an MP3', brandingImage: 'downloads/courses/c/c.png' },
  ]);
});

test('a dead address stops a download only where the lesson plays it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const cover = { lesson: { features: { cover: `${CDN}l.jpg` } }, course: { thumbnail: 'c.png' } };
  const download = (contents: Contents) => {
    const operation = operationFor(contents);
    fakePhone().line.isDown = true;
    return operation.downloadAssets(() => undefined).then(() => operation);
  };
  const operation = await download(cover);
  // In the lesson a missing file leaves the original address in place, while the course's own
  // picture fields have no such fallback and become undefined.
  expect(operation.getOfflineLessonConfiguration()).toMatchObject(cover.lesson);
  expect(operation.getOfflineCourseConfiguration().thumbnail).toBeUndefined();
  // Now a slide names `l.jpg` as well, which puts its address among those the configuration plays,
  // so the same failure rejects.
  await expect(download({ ...cover, slide: { picture: `${CDN}l.jpg` } })).rejects.toThrow('The line is down');
});
