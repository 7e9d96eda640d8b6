import { createReducer } from '@reduxjs/toolkit';
import { initialRatingDialogState } from './state';

export const ratingDialogReducer = createReducer(initialRatingDialogState, () => {});
