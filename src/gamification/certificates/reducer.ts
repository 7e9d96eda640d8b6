import { createReducer } from '@reduxjs/toolkit';
import { initialAwardedCertificatesState } from './state';

export const awardedCertificatesReducer = createReducer(initialAwardedCertificatesState, () => {});
