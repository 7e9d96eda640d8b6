import { Hono } from 'hono';
import type { Env } from '../credentials';
import { accountRoutes } from './accounts';
import { achievementRoutes } from './achievements';
import { aiccRoutes } from './aicc';
import { bannerRoutes } from './banners';
import { contentLibraryRoutes } from './contentLibrary';
import { coursewareRoutes } from './courseware';
import { emptyReplyRoutes } from './emptyReplies';
import { featureFlagRoutes } from './featureFlags';
import { identityProviderRoutes } from './identityProvider';
import { leaderboardRoutes } from './leaderboards';
import { learningRoutes } from './learning';
import { peerMediaRoutes } from './peerMedia';
import { performanceRoutes } from './performance';
import { registrationRoutes } from './registration';
import { searchRoutes } from './search';
import { sessionRoutes } from './session';
import { socialLearningRoutes } from './socialLearning';
import { starRoutes } from './stars';
import { surveyRoutes } from './survey';
import { userRoutes } from './users';
import { websiteRoutes } from './website';

/** Every feature's paths, one file each beside this one. */
export const routes = new Hono<Env>()
  .route('/', sessionRoutes)
  .route('/', registrationRoutes)
  .route('/', identityProviderRoutes)
  .route('/', userRoutes)
  .route('/', accountRoutes)
  .route('/', featureFlagRoutes)
  .route('/', coursewareRoutes)
  .route('/', contentLibraryRoutes)
  .route('/', performanceRoutes)
  .route('/', bannerRoutes)
  .route('/', searchRoutes)
  .route('/', learningRoutes)
  .route('/', starRoutes)
  .route('/', leaderboardRoutes)
  .route('/', achievementRoutes)
  .route('/', peerMediaRoutes)
  .route('/', socialLearningRoutes)
  .route('/', surveyRoutes)
  .route('/', aiccRoutes)
  .route('/', websiteRoutes)
  .route('/', emptyReplyRoutes);
