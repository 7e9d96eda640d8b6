import { contentLibraryFeature } from '@/catalogue/contentLibrary/feature';
import { catalogueFeature } from '@/catalogue/feature';
import { performanceFeature } from '@/catalogue/performance/feature';
import { coursewareFeature } from '@/courseware/feature';
import { achievementFeature } from '@/gamification/achievements/feature';
import { brainBoostFeature } from '@/gamification/brainBoost/feature';
import { certificateFeature } from '@/gamification/certificates/feature';
import { gameFeature } from '@/gamification/games/feature';
import { leaderboardFeature } from '@/gamification/leaderboards/feature';
import { microCredentialFeature } from '@/gamification/microCredentials/feature';
import { profileFeature } from '@/gamification/profile/feature';
import { rapidRefreshFeature } from '@/gamification/rapidRefresh/feature';
import { starFeature } from '@/gamification/stars/feature';
import { notificationFeature } from '@/messaging/notifications/feature';
import { reminderFeature } from '@/messaging/reminders/feature';
import { surveyFeature } from '@/messaging/survey/feature';
import { playbackFeature } from '@/playback/feature';
import { offlineFeature } from '@/playback/offline/feature';
import { accountSettingsFeature } from '@/session/accountSettings/feature';
import { sessionFeature } from '@/session/feature';
import { assessmentFeature } from '@/social/assessments/feature';
import { conferenceFeature } from '@/social/conferences/feature';
import { discussionFeature } from '@/social/discussions/feature';
import { groupTrainingFeature } from '@/social/groupTraining/feature';
import { observationFeature } from '@/social/observations/feature';
import { slideCommentFeature } from '@/social/slideComments/feature';
import { appFeature } from './feature';

/** Everything that the app is made of. */
export const features = [
  appFeature,
  sessionFeature,
  accountSettingsFeature,
  coursewareFeature,
  playbackFeature,
  offlineFeature,
  catalogueFeature,
  contentLibraryFeature,
  performanceFeature,
  achievementFeature,
  brainBoostFeature,
  certificateFeature,
  gameFeature,
  leaderboardFeature,
  microCredentialFeature,
  profileFeature,
  rapidRefreshFeature,
  starFeature,
  notificationFeature,
  reminderFeature,
  surveyFeature,
  assessmentFeature,
  conferenceFeature,
  discussionFeature,
  groupTrainingFeature,
  observationFeature,
  slideCommentFeature,
] as const;
