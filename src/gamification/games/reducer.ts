import { createReducer } from '@reduxjs/toolkit';
import { asList } from '@/core/requests/loads';
import { navigationActions } from '@/core/router/actions';
import { userActions } from '@/session/user/actions';
import { gameActions } from './actions';
import { initialGameState } from './state';

export const gameReducer = createReducer(initialGameState, (on) => {
  on.addCase(gameActions.fetchGameData, (state) => {
    state.loading = true;
  });
  on.addCase(gameActions.fetchGameDataSuccess, (state, { payload }) => ({
    ...state,
    loading: false,
    isKnown: true,
    lottery: { ...state.lottery, ...payload.lottery },
    plays: asList(payload.plays).sort((a, b) => Date.parse(a.created) - Date.parse(b.created)),
    prizes: asList(payload.prizes),
    // A prize that is no longer there has no record, nor has a round whose player has left.
    winners: asList(payload.winners).flatMap(({ item, round }) =>
      item ? { item, round: round ?? { drawId: '', firstName: '', created: '' } } : [],
    ),
  }));
  on.addCase(gameActions.fetchGameDataFailure, (state) => {
    state.loading = false;
  });
  on.addCase(gameActions.setPlaying, (state, { payload }) => {
    state.isPlaying = payload.isPlaying;
  });
  on.addCase(gameActions.finishPlay, (state, { payload }) => {
    state.isClaimNear = Boolean(payload.win);
  });
  // The code of the claim's screen may still be on its way: until it shows, no further star is taken.
  on.addCase(navigationActions.didNavigateRoute, (state, { payload }) => {
    if (payload.route !== 'game') state.isClaimNear = false;
  });
  on.addCase(userActions.winPrize, (state, { payload: { roundId: id } }) => {
    if (!state.plays.some((play) => play.id === id))
      state.plays.push({ id, created: new Date().toISOString(), win: true });
  });
  on.addCase(userActions.bidOnAuction, (state, { payload: { auctionId, stars } }) => {
    const prize = state.prizes.find((candidate) => candidate.auctionId === auctionId);
    // One without stars was made elsewhere, and may be counted already.
    if (stars && typeof prize?.bids === 'number') prize.bids += 1;
  });
  on.addCase(gameActions.removeClaimedPrize, (state, { payload }) => {
    state.plays = state.plays.filter(({ id }) => id !== payload.roundId);
  });
});
