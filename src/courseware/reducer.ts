import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import type { CoursewareState } from './state';

export const coursewareReducer = combineReducers(
  {} satisfies {
    [Name in keyof CoursewareState]: Reducer<CoursewareState[Name]>;
  },
) as unknown as Reducer<CoursewareState>;
