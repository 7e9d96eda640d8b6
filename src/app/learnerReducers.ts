import type { Reducer } from '@reduxjs/toolkit';
import { authorProfileReducer } from '@/courseware/authorProfiles/reducer';
import { bannersReducer } from '@/courseware/banners/reducer';
import { contentLibraryReducer } from '@/courseware/contentLibrary/reducer';
import { homeReducer } from '@/courseware/home/reducer';
import { lockedDialogReducer } from '@/courseware/lockedDialog/reducer';
import { userPerformanceReducer } from '@/courseware/performance/reducer';
import { ratingDialogReducer } from '@/courseware/ratings/reducer';
import { searchReducer } from '@/courseware/search/reducer';
import { slideProgressReducer } from '@/courseware/slideProgress/reducer';
import { customAchievementsReducer } from '@/gamification/achievements/reducer';
import { brainBoostReducer } from '@/gamification/brainBoost/reducer';
import { gameReducer } from '@/gamification/games/reducer';
import { leaderboardReducer } from '@/gamification/leaderboards/reducer';
import { starReducer } from '@/gamification/stars/reducer';
import { localNotificationReducer } from '@/messaging/reminders/reducer';
import { learnerDemographicReducer } from '@/messaging/survey/reducer';
import { lessonDialogReducer } from '@/playback/loadingDialog/reducer';
import { offlineReducer } from '@/playback/offline/reducer';
import { pellumReducer } from '@/playback/player/reducer';
import { socialLearningReducer } from '@/social/slideComments/reducer';
import { coursewareReducer } from './coursewareReducer';
import type { LearnerState } from './learnerState';

/** They change nothing before somebody is signed in, and come with the rest of what learners need. */
export const learnerReducers = {
  offline: offlineReducer,
  customAchievements: customAchievementsReducer,
  courseware: coursewareReducer,
  game: gameReducer,
  performance: userPerformanceReducer,
  slideProgress: slideProgressReducer,
  star: starReducer,
  pellum: pellumReducer,
  social_learning: socialLearningReducer,
  local_notification: localNotificationReducer,
  brainBoost: brainBoostReducer,
  lockedDialog: lockedDialogReducer,
  ratingDialog: ratingDialogReducer,
  banners: bannersReducer,
  contentLibrary: contentLibraryReducer,
  authorProfile: authorProfileReducer,
  learnerDemographic: learnerDemographicReducer,
  lessonDialog: lessonDialogReducer,
  leaderboards: leaderboardReducer,
  search: searchReducer,
  home: homeReducer,
} satisfies { [Name in keyof LearnerState]: Reducer<LearnerState[Name]> };
