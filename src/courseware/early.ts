/*
 * Gathers the reducers and the workflows of the courseware feature into two exports, which
 * `feature.ts` reaches through a dynamic import. State changes go through `reducers`, side effects
 * through `watchers`. Importing this module pulls in the code of all of them, so it stays out of
 * whatever only needs the initial states.
 */
import { bannersReducer } from './banners/reducer';
import { collectionsReducer } from './collections/reducer';
import { collectionWatchers } from './collections/workflows';
import { coursesReducer } from './courses/reducer';
import { courseWatchers } from './courses/workflows';
import { documentsReducer } from './documents/reducer';
import { documentWatchers } from './documents/workflows';
import { homeReducer } from './home/reducer';
import { homeWatchers } from './home/workflows';
import { lessonsReducer } from './lessons/reducer';
import { lessonWatchers } from './lessons/workflows';
import { isLoadingReducer } from './loading/reducer';
import { stopLoadingOnFailure } from './loading/workflows';
import { lockedDialogReducer } from './lockedDialog/reducer';
import { lockedDialogWatchers } from './lockedDialog/workflows';
import { playlistsReducer } from './playlists/reducer';
import { playlistWatchers } from './playlists/workflows';
import { ratingDialogReducer } from './ratings/reducer';
import { ratingWatchers } from './ratings/workflows';
import { searchReducer } from './search/reducer';
import { seenLocksReducer } from './seenLocks/reducer';
import { slideProgressReducer } from './slideProgress/reducer';

/**
 * The keys and their nesting mirror `slices` in `feature.ts`. A key that differs would separate a
 * reducer from its initial state, so a new slice has to be entered in both places under one name.
 */
export const reducers = {
  courseware: {
    courses: coursesReducer,
    lessons: lessonsReducer,
    collections: collectionsReducer,
    playlists: playlistsReducer,
    documents: documentsReducer,
    isLoading: isLoadingReducer,
  },
  slideProgress: slideProgressReducer,
  seenLocks: seenLocksReducer,
  home: homeReducer,
  banners: bannersReducer,
  search: searchReducer,
  lockedDialog: lockedDialogReducer,
  ratingDialog: ratingDialogReducer,
};

/**
 * The functions are listed without being called. A workflow left out here isn't started through
 * this list.
 */
export const watchers = [
  stopLoadingOnFailure,
  collectionWatchers,
  courseWatchers,
  documentWatchers,
  homeWatchers,
  lessonWatchers,
  lockedDialogWatchers,
  playlistWatchers,
  ratingWatchers,
];
