import { collectionRoutes } from '@/catalogue/collection/routes';
import { contentLibraryRoutes } from '@/catalogue/contentLibrary/routes';
import { courseRoutes } from '@/catalogue/course/routes';
import { documentRoutes } from '@/catalogue/document/routes';
import { homeRoutes } from '@/catalogue/home/routes';
import { lessonRoutes } from '@/catalogue/lesson/routes';
import { performanceRoutes } from '@/catalogue/performance/routes';
import { playlistRoutes } from '@/catalogue/playlist/routes';
import { searchRoutes } from '@/catalogue/search/routes';
import { achievementRoutes } from '@/gamification/achievements/routes';
import { brainBoostRoutes } from '@/gamification/brainBoost/routes';
import { certificateRoutes } from '@/gamification/certificates/routes';
import { gameRoutes } from '@/gamification/games/routes';
import { leaderboardRoutes } from '@/gamification/leaderboards/routes';
import { microCredentialRoutes } from '@/gamification/microCredentials/routes';
import { profileRoutes } from '@/gamification/profile/routes';
import { rapidRefreshRoutes } from '@/gamification/rapidRefresh/routes';
import { notificationRoutes } from '@/messaging/notifications/routes';
import { lessonPlayRoutes } from '@/playback/lessonPlay/routes';
import { accountSettingsRoutes } from '@/session/accountSettings/routes';
import { assessmentRoutes } from '@/social/assessments/routes';
import { conferenceRoutes } from '@/social/conferences/routes';
import { discussionRoutes } from '@/social/discussions/routes';
import { groupTrainingRoutes } from '@/social/groupTraining/routes';
import { observationRoutes } from '@/social/observations/routes';
import { slideCommentRoutes } from '@/social/slideComments/routes';

/** The records of what only signed-in learners see, one list for each feature. */
export const learnerRoutes = [
  ...accountSettingsRoutes,
  ...achievementRoutes,
  ...assessmentRoutes,
  ...brainBoostRoutes,
  ...certificateRoutes,
  ...collectionRoutes,
  ...conferenceRoutes,
  ...contentLibraryRoutes,
  ...courseRoutes,
  ...discussionRoutes,
  ...documentRoutes,
  ...gameRoutes,
  ...groupTrainingRoutes,
  ...homeRoutes,
  ...leaderboardRoutes,
  ...lessonPlayRoutes,
  ...lessonRoutes,
  ...microCredentialRoutes,
  ...notificationRoutes,
  ...observationRoutes,
  ...performanceRoutes,
  ...playlistRoutes,
  ...profileRoutes,
  ...rapidRefreshRoutes,
  ...searchRoutes,
  ...slideCommentRoutes,
] as const;
