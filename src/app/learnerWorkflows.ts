import { searchWatchers } from '@/catalogue/search/workflows';
import { authorProfileWatchers } from '@/courseware/authorProfiles/workflows';
import { bannerWatchers } from '@/courseware/banners/workflows';
import { collectionWatchers } from '@/courseware/collections/workflows';
import { contentLibraryWatchers } from '@/courseware/contentLibrary/workflows';
import { courseWatchers } from '@/courseware/courses/workflows';
import { documentWatchers } from '@/courseware/documents/workflows';
import { homeWatchers } from '@/courseware/home/workflows';
import { lessonWatchers } from '@/courseware/lessons/workflows';
import { stopLoadingOnFailure } from '@/courseware/loading/workflows';
import { lockedDialogWatchers } from '@/courseware/lockedDialog/workflows';
import { userPerformanceWatchers } from '@/courseware/performance/workflows';
import { playlistWatchers } from '@/courseware/playlists/workflows';
import { ratingWatchers } from '@/courseware/ratings/workflows';
import { slideProgressWatchers } from '@/courseware/slideProgress/workflows';
import { customAchievementWatchers } from '@/gamification/achievements/workflows';
import { brainBoostWatchers } from '@/gamification/brainBoost/workflows';
import { leaderboardWatchers } from '@/gamification/leaderboards/workflows';
import { rapidRefreshWatchers } from '@/gamification/rapidRefresh/workflows';
import { starWatchers } from '@/gamification/stars/workflows';
import { learnerDemographicWatchers } from '@/messaging/survey/workflows';
import { interactionWatchers } from '@/playback/interactions/workflows';
import { lessonRoadWatchers } from '@/playback/lessonRoad/workflows';
import { playerWatchers } from '@/playback/player/workflows';
import { avatarWatchers } from '@/session/accountSettings/workflows';
import { conferenceWatchers } from '@/social/conferences/workflows';
import { socialLearningWatchers } from '@/social/slideComments/workflows';
import { connectionWatchers } from './lifecycle/connection';
import { splitViewDetailWatchers } from './routes/splitViewDetail';
import type { WatcherList } from './watchLists';

/** What only a signed-in learner needs. */
export const learnerWorkflows: WatcherList[] = [
  connectionWatchers,
  splitViewDetailWatchers,
  avatarWatchers,
  stopLoadingOnFailure,
  authorProfileWatchers,
  bannerWatchers,
  collectionWatchers,
  contentLibraryWatchers,
  courseWatchers,
  documentWatchers,
  homeWatchers,
  lessonWatchers,
  lockedDialogWatchers,
  playlistWatchers,
  userPerformanceWatchers,
  ratingWatchers,
  searchWatchers,
  slideProgressWatchers,
  interactionWatchers,
  lessonRoadWatchers,
  playerWatchers,
  brainBoostWatchers,
  customAchievementWatchers,
  leaderboardWatchers,
  rapidRefreshWatchers,
  starWatchers,
  conferenceWatchers,
  learnerDemographicWatchers,
  socialLearningWatchers,
];
