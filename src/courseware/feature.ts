/*
 * Declares the state of the courseware feature with its initial values, apart from the code that
 * changes it. The initial states are imported directly, whereas reducers and watchers come from
 * `early.ts` on demand. Each slice here has its reducer there under the same path, such as
 * `courseware.documents`.
 */
import { feature } from '@/core/feature';
import { initialBannersState } from './banners/state';
import { initialCollectionsState } from './collections/state';
import { initialCoursesState } from './courses/state';
import { initialDocumentsState } from './documents/state';
import { initialHomeState } from './home/state';
import { initialLessonsState } from './lessons/state';
import { initialLockedDialogState } from './lockedDialog/state';
import { initialPlaylistsState } from './playlists/state';
import { initialRatingDialogState } from './ratings/state';
import { initialSearchState } from './search/state';
import { initialSeenLocks } from './seenLocks/state';
import { initialSlideProgressState } from './slideProgress/state';

export const coursewareFeature = feature({
  slices: {
    courseware: {
      courses: initialCoursesState,
      lessons: initialLessonsState,
      collections: initialCollectionsState,
      playlists: initialPlaylistsState,
      documents: initialDocumentsState,
      isLoading: true,
    },
    slideProgress: initialSlideProgressState,
    seenLocks: initialSeenLocks,
    home: initialHomeState,
    banners: initialBannersState,
    search: initialSearchState,
    lockedDialog: initialLockedDialogState,
    ratingDialog: initialRatingDialogState,
  },
  // The import sits inside a function, so the module is requested only when that function is
  // called.
  early: () => import('./early'),
});
