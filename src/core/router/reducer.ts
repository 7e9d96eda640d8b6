import { createReducer } from '@reduxjs/toolkit';
import { initialNavigationState, initialSplitViewLayoutState } from './state';

export const navigationReducer = createReducer(initialNavigationState, () => {});

export const splitViewLayoutReducer = createReducer(initialSplitViewLayoutState, () => {});
