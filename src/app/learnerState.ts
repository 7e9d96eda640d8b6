/*
 * Gathers the initial states of the learner's slices into one object shaped like the root state,
 * and derives from its keys the type of that same portion. The slices are the imported objects
 * themselves, held by reference, so changing one in place would change it for its own module too.
 * `courseware` is put together here from the states of several modules, and its `isLoading` starts
 * as true, so the content counts as loading from the outset. `Partial` reaches only the top level:
 * a whole slice can be left out without a type error, but a required part of `courseware` cannot.
 */
import type { RootState } from '@/core/store/state';
import { initialAuthorProfileState } from '@/courseware/authorProfiles/state';
import { initialBannersState } from '@/courseware/banners/state';
import { initialCollectionsState } from '@/courseware/collections/state';
import { initialContentLibraryState } from '@/courseware/contentLibrary/state';
import { initialCoursesState } from '@/courseware/courses/state';
import { initialDocumentsState } from '@/courseware/documents/state';
import { initialHomeState } from '@/courseware/home/state';
import { initialLessonsState } from '@/courseware/lessons/state';
import { initialLockedDialogState } from '@/courseware/lockedDialog/state';
import { initialPerformanceState } from '@/courseware/performance/state';
import { initialPlaylistsState } from '@/courseware/playlists/state';
import { initialRatingDialogState } from '@/courseware/ratings/state';
import { initialSearchState } from '@/courseware/search/state';
import { initialSlideProgressState } from '@/courseware/slideProgress/state';
import { initialCustomAchievementsState } from '@/gamification/achievements/state';
import { initialBrainBoostState } from '@/gamification/brainBoost/state';
import { initialAwardedCertificatesState } from '@/gamification/certificates/state';
import { initialGameState } from '@/gamification/games/state';
import { initialLeaderboardsState } from '@/gamification/leaderboards/state';
import { initialMicroCredentialsState } from '@/gamification/microCredentials/state';
import { initialRapidRefreshState } from '@/gamification/rapidRefresh/state';
import { initialStarState } from '@/gamification/stars/state';
import { initialLocalNotificationState } from '@/messaging/reminders/state';
import { initialLearnerDemographicState } from '@/messaging/survey/state';
import { lessonDialogInitialState } from '@/playback/loadingDialog/state';
import { initialOfflineState } from '@/playback/offline/state';
import { initialPellumState } from '@/playback/player/state';
import { initialAssessmentsState } from '@/social/assessments/state';
import { initialConferencesState } from '@/social/conferences/state';
import { initialDiscussionsState } from '@/social/discussions/state';
import { initialGroupTrainingState } from '@/social/groupTraining/state';
import { initialObservationsState } from '@/social/observations/state';
import { initialSocialLearningState } from '@/social/slideComments/state';

/** What the store holds of a learner before their reducers have loaded. */
export const initialLearnerState = {
  offline: initialOfflineState,
  customAchievements: initialCustomAchievementsState,
  courseware: {
    courses: initialCoursesState,
    lessons: initialLessonsState,
    collections: initialCollectionsState,
    playlists: initialPlaylistsState,
    documents: initialDocumentsState,
    isLoading: true,
    discussions: initialDiscussionsState,
    assessments: initialAssessmentsState,
    conferences: initialConferencesState,
    observations: initialObservationsState,
    groupTraining: initialGroupTrainingState,
    microCredentials: initialMicroCredentialsState,
    rapidRefreshes: initialRapidRefreshState,
    awardedCertificates: initialAwardedCertificatesState,
  },
  game: initialGameState,
  performance: initialPerformanceState,
  slideProgress: initialSlideProgressState,
  star: initialStarState,
  pellum: initialPellumState,
  social_learning: initialSocialLearningState,
  local_notification: initialLocalNotificationState,
  brainBoost: initialBrainBoostState,
  lockedDialog: initialLockedDialogState,
  ratingDialog: initialRatingDialogState,
  banners: initialBannersState,
  contentLibrary: initialContentLibraryState,
  authorProfile: initialAuthorProfileState,
  learnerDemographic: initialLearnerDemographicState,
  lessonDialog: lessonDialogInitialState,
  leaderboards: initialLeaderboardsState,
  search: initialSearchState,
  home: initialHomeState,
} satisfies Partial<RootState>;

/**
 * The keys come from the object above, so a slice added there joins this type without a change
 * here, while one added only to `RootState` stays out. This works because `satisfies` checks the
 * object but leaves it its own inferred type: annotated as `Partial<RootState>`, it would make
 * `keyof` yield all keys of the root state. `Pick` takes the value types from `RootState`, not
 * from the initial values, so a slice is typed for what it may hold later and not just for what it
 * starts with.
 */
export type LearnerState = Pick<RootState, keyof typeof initialLearnerState>;
