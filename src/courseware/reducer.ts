import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { awardedCertificatesReducer } from '@/gamification/certificates/reducer';
import { microCredentialsReducer } from '@/gamification/microCredentials/reducer';
import { rapidRefreshReducer } from '@/gamification/rapidRefresh/reducer';
import { assessmentsReducer } from '@/social/assessments/reducer';
import { conferencesReducer } from '@/social/conferences/reducer';
import { discussionsReducer } from '@/social/discussions/reducer';
import { groupTrainingReducer } from '@/social/groupTraining/reducer';
import { observationsReducer } from '@/social/observations/reducer';
import type { CoursewareState } from './state';

export const coursewareReducer = combineReducers({
  discussions: discussionsReducer,
  assessments: assessmentsReducer,
  conferences: conferencesReducer,
  observations: observationsReducer,
  groupTraining: groupTrainingReducer,
  microCredentials: microCredentialsReducer,
  rapidRefreshes: rapidRefreshReducer,
  awardedCertificates: awardedCertificatesReducer,
} satisfies { [Name in keyof CoursewareState]: Reducer<CoursewareState[Name]> });
