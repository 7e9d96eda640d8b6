import { appConfig } from '@/core/config/appConfig';
import { isOnlineOrWeb } from '@/core/device/network';
import type { RootState } from '@/core/store/state';
import { fixFileUrlsInDictionary } from '@/playback/offline/files';
import { getBrandingStyleObject } from '../styles';
import type { CourseCollection } from './state';

const getCollections = ({ courseware, offline }: RootState): Record<string, CourseCollection> =>
  isOnlineOrWeb() ? courseware.collections.items : fixFileUrlsInDictionary(offline.courseware.collections);

const getCollection = (collectionId: string, state: RootState): CourseCollection | undefined =>
  getCollections(state)[collectionId];

const currentCollection = (state: RootState) => getCollection(state.navigation.collectionId, state);

export const collectionSelectors = {
  getCollections,
  getCollection,
  getFetchErrorCode: ({ courseware }: RootState) => courseware.collections.fetchCollectionsErrorCode,
  getTitle: (state: RootState, isViewHeadSubtle = false) =>
    (!isViewHeadSubtle && currentCollection(state)?.title) || '',
  getTextColor(state: RootState) {
    const collection = currentCollection(state);
    return collection && getBrandingStyleObject(collection).text;
  },
  getBackground: (state: RootState) => appConfig.imageUrl(currentCollection(state)?.brandingImage),
};
