/*
 * Joins the reducers of courseware, gamification and social features into the one that keeps the
 * courseware state. Each reducer sees every action but only its own slice, and the keys given here
 * are the names under which selectors find the slices, such as courseware.playlists.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { awardedCertificatesReducer } from '@/gamification/certificates/reducer';
import { microCredentialsReducer } from '@/gamification/microCredentials/reducer';
import { rapidRefreshReducer } from '@/gamification/rapidRefresh/reducer';
import { assessmentsReducer } from '@/social/assessments/reducer';
import { conferencesReducer } from '@/social/conferences/reducer';
import { discussionsReducer } from '@/social/discussions/reducer';
import { groupTrainingReducer } from '@/social/groupTraining/reducer';
import { observationsReducer } from '@/social/observations/reducer';
import { collectionsReducer } from './collections/reducer';
import { coursesReducer } from './courses/reducer';
import { documentsReducer } from './documents/reducer';
import { lessonsReducer } from './lessons/reducer';
import { isLoadingReducer } from './loading/reducer';
import { playlistsReducer } from './playlists/reducer';
import type { CoursewareState } from './state';

/**
 * The check at the end ties this list to CoursewareState: a slice declared there but absent here,
 * or one whose reducer keeps another type, doesn't compile. A new slice therefore needs both its
 * declaration, as in playlists/state.ts, and its entry here.
 */
export const coursewareReducer = combineReducers({
  courses: coursesReducer,
  lessons: lessonsReducer,
  collections: collectionsReducer,
  playlists: playlistsReducer,
  documents: documentsReducer,
  isLoading: isLoadingReducer,
  discussions: discussionsReducer,
  assessments: assessmentsReducer,
  conferences: conferencesReducer,
  observations: observationsReducer,
  groupTraining: groupTrainingReducer,
  microCredentials: microCredentialsReducer,
  rapidRefreshes: rapidRefreshReducer,
  awardedCertificates: awardedCertificatesReducer,
} satisfies { [Name in keyof CoursewareState]: Reducer<CoursewareState[Name]> });
