import type { BannerItem } from '@/courseware/banners/state';
import { courseProgress, findCourse } from '../courseware';
import { coverPath } from '../media/covers';
import { paths } from '../paths';

const titleOf = (courseId: string) => findCourse(courseId)?.title ?? '';

/** A course, a course with a picture of its own, and a link. */
const banners: BannerItem[] = [
  {
    id: 'allergens',
    bannerType: 'Course',
    title: titleOf('allergens'),
    mediaUrl: coverPath(titleOf('allergens'), 'banner'),
    courseId: 'allergens',
  },
  {
    id: 'winter',
    bannerType: 'Course',
    title: 'Winter comes to aisle four',
    mediaUrl: 'posters/winter.svg',
    courseId: 'window',
    isCustomised: true,
  },
  {
    id: 'summer-party',
    bannerType: 'Custom',
    title: 'Summer party, 12 June, on the roof',
    mediaUrl: 'posters/summer-party.svg',
    destinationUrl: 'https://example.com/summer-party',
  },
];

export const routes = paths(({ get }) => {
  // Nobody is invited to a course that they have completed.
  get('banners', (c) =>
    banners.filter(({ courseId }) => !courseId || !courseProgress(c.get('learner'), courseId).completed),
  );
});
