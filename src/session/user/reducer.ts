/*
 * Keeps the signed-in learner's record and a small profile slice beside it. A sign-in turns login
 * tokens into stored ones with an absolute end, a refused token has its end set back to 1970, and
 * a sync lays the reply over the state. Both reducers answer the same sync action, so one reply
 * updates the learner and the profile's accounts. A handler either changes the Immer draft or
 * returns a new object, not both.
 */
import { createReducer } from '@reduxjs/toolkit';
import type { AuthToken } from '@/core/requests/httpClient';
import { accountSettingsActions } from '../accountSettings/actions';
import { type LoginToken, sessionActions } from '../login/actions';
import { userActions } from './actions';
import { initialProfileState, initialUserState, longLivedExpiry } from './state';

/** Without a lifetime an access token counts as expired; the long-lived one lasts until the next sign-in, or so. */
const expiryWithoutLifetime = (type: string) => (type === 'AccessToken' ? new Date(0) : longLivedExpiry());

/**
 * A missing lifetime becomes NaN and a huge one leaves the range of Date; both make an invalid
 * date and get the default for their type. At 12:00:00, 90 seconds give 12:01:30, while 0 is a
 * real lifetime that ends at once.
 */
function toAuthToken({ type, value, expiresInSeconds }: LoginToken): AuthToken {
  const lifetime = typeof expiresInSeconds === 'number' ? expiresInSeconds * 1000 : Number.NaN;
  const expiry = new Date(Date.now() + lifetime);
  // Must come before the conversion, as toISOString throws on an invalid date.
  const isDate = !Number.isNaN(expiry.getTime());
  return { type, value, expiresAt: (isDate ? expiry : expiryWithoutLifetime(type)).toISOString() };
}

export const userReducer = createReducer(initialUserState, (on) => {
  on.addCase(sessionActions.sessionLogin, (state, { payload }) => {
    state.tokens = payload.tokens.map(toAuthToken);
  });
  on.addCase(userActions.tokenRefused, (state, { payload }) => {
    // The token is marked as expired and not removed, since replies to other requests with it may still arrive.
    for (const token of state.tokens) if (token.value === payload.value) token.expiresAt = new Date(0).toISOString();
  });
  on.addCase(sessionActions.loginWithSSOSuccess, (state) => {
    state.hasLoggedInWithSSO = true;
  });
  on.addCase(userActions.syncUserSuccess, (state, { payload }) => {
    // Takes both campus fields out, so that spreading the rest does not add them to the record.
    const { campusToken, campusTokenExpiry, ...record } = payload;
    // The order counts: the reply overrides the state, then a locale chosen here overrides the
    // reply. Without the flag, nothing is spread last.
    return { ...state, ...record, ...(state.hasChosenLocale && { locale: state.locale }) };
  });
  on.addCase(accountSettingsActions.updateAvatar, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(accountSettingsActions.setLanguage, (state, { payload }) => {
    state.locale = payload.locale;
    // The flag records the choice, because null is a locale one can choose too.
    state.hasChosenLocale = true;
  });
  on.addCase(userActions.updateOpenedDateAction, (state) => {
    state.dateLastOpened = String(new Date());
  });
  on.addCase(userActions.setRegistrationDate, (state, { payload }) => {
    state.registrationDate = payload.date && String(payload.date);
  });
  on.addCase(userActions.remindRatingAction, (state, { payload }) => {
    state.remindRating = payload.dateTime;
  });
  on.addCase(userActions.declinedRatingAction, (state, { payload }) => {
    state.declinedRating = payload.dateTime;
  });
  on.addCase(userActions.winPrize, (state, { payload }) => {
    state.ks.lottery.lastRoundWon = payload.roundId;
  });
  on.addCase(userActions.claimPrizeAction, (state, { payload }) => {
    const { firstName, lastName, email } = payload.details;
    Object.assign(state.ks.lottery, { lastRoundWon: '', firstName, lastName, email });
  });
  on.addCase(userActions.bidOnAuction, (state, { payload }) => {
    // Spreading undefined adds nothing, so a record without bids works. A second bid on the same
    // auction replaces the first.
    state.bids = { ...state.bids, [payload.auctionId]: { created: Date.now(), stars: payload.stars } };
  });
  on.addCase(userActions.countLessonCompleted, (state) => {
    state.ks.lessonCompletedDates = [...(state.ks.lessonCompletedDates ?? []), new Date().toISOString()];
  });
});

export const profileReducer = createReducer(initialProfileState, (on) => {
  on.addCase(accountSettingsActions.updateDownloadOverData, (state, { payload }) => {
    state.downloadOverData = payload.value;
  });
  on.addCase(userActions.syncUserSuccess, (state, { payload }) => {
    state.accounts = payload.accounts;
  });
});
