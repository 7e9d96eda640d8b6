/*
 * Joins the reducers of courseware, gamification and social features into one slice of the state.
 * Each action goes to all of them, and each is handed only the part under its own key, so none can
 * read or change another's. When no part changes, combineReducers returns the same object, and
 * comparisons by reference see no change.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { collectionsReducer } from '@/courseware/collections/reducer';
import { coursesReducer } from '@/courseware/courses/reducer';
import { documentsReducer } from '@/courseware/documents/reducer';
import { lessonsReducer } from '@/courseware/lessons/reducer';
import { isLoadingReducer } from '@/courseware/loading/reducer';
import { playlistsReducer } from '@/courseware/playlists/reducer';
import type { CoursewareState } from '@/courseware/state';
import { awardedCertificatesReducer } from '@/gamification/certificates/reducer';
import { microCredentialsReducer } from '@/gamification/microCredentials/reducer';
import { rapidRefreshReducer } from '@/gamification/rapidRefresh/reducer';
import { assessmentsReducer } from '@/social/assessments/reducer';
import { conferencesReducer } from '@/social/conferences/reducer';
import { discussionsReducer } from '@/social/discussions/reducer';
import { groupTrainingReducer } from '@/social/groupTraining/reducer';
import { observationsReducer } from '@/social/observations/reducer';

/**
 * A new part of CoursewareState needs its reducer here: satisfies stops the build while one is
 * absent or has the wrong type. Each reducer must return an initial value for an undefined state,
 * or combineReducers throws.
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
