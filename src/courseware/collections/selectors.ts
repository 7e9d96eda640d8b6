import { appConfig } from '@/core/config/appConfig';
import { isOnlineOrWeb } from '@/core/device/network';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { fixFileUrlsInDictionary } from '@/courseware/offlineFiles';
import type { CourseSummary } from '../records';
import { getBrandingStyleObject } from '../styles';
import type { CourseCollection } from './state';

const getCollections = ({ courseware, offline }: RootState): Record<string, CourseCollection> =>
  isOnlineOrWeb() ? courseware.collections.items : fixFileUrlsInDictionary(offline.courseware.collections);

const getCollection = (collectionId: string, state: RootState): CourseCollection | undefined =>
  recordOf(getCollections(state), collectionId);

const currentCollection = (state: RootState) => getCollection(state.navigation.collectionId, state);

/** The current course, if it is one of them, else the first. */
export const currentOrFirst = (courses: CourseSummary[] = [], { navigation }: RootState): CourseSummary | undefined =>
  courses.find(({ courseId }) => courseId === navigation.course.id) ?? courses[0];

export const collectionSelectors = {
  getCollections,
  getCollection,
  getCourseForCollection: (collectionId: string) => (state: RootState) =>
    currentOrFirst(getCollection(collectionId, state)?.courses, state),
  getFetchErrorCode: ({ courseware }: RootState) => courseware.collections.fetchCollectionsErrorCode,
  getTitle: (state: RootState, isViewHeadSubtle = false) =>
    (!isViewHeadSubtle && currentCollection(state)?.title) || '',
  getTextColor(state: RootState) {
    const collection = currentCollection(state);
    return collection && getBrandingStyleObject(collection).text;
  },
  getBackground: (state: RootState) => appConfig.imageUrl(currentCollection(state)?.brandingImage),
};
