import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import type { User } from '@/session/user/state';
import { useClock } from './auction/countdown';
import type { GameData, Prize } from './state';

const isLotteryOn = (user: User, game: RootState['game']): boolean =>
  Boolean(user.ks.enableSpinToWin && userSelectors.hasStarsEnabled(user) && game.lottery.enableSpinToWin);

const canPlayLottery = (user: User, game: RootState['game']): boolean =>
  isLotteryOn(user, game) && Boolean(user.ks.lottery?.playerId);

export const gameSelectors = {
  canPlayLottery,
  /** The organisation has a star bar, which shows what there is to win also to who can't play yet. */
  isGameOn: (state: RootState): boolean => gameSelectors.isAskedFor(state) && isLotteryOn(state.user, state.game),
  /** The organisation lets this learner win something. */
  isGameOffered: (state: RootState): boolean =>
    gameSelectors.isAskedFor(state) && canPlayLottery(state.user, state.game),
  isGameAvailable: (state: RootState): boolean => configSelectors.isOnline(state) && gameSelectors.isGameOffered(state),
  canPlay: (state: RootState): boolean => configSelectors.isOnline(state) && Boolean(state.user.ks.lottery?.playerId),
  /** An app that was opened for one screen has no games. */
  isGameEnabled: (state: RootState): boolean =>
    !configSelectors.isRestricted(state) && userSelectors.hasStarBarEnabled(state.user),
  /** The back end is asked only for who may win something. */
  isAskedFor: (state: RootState): boolean =>
    userSelectors.isPrizingUser(state.user) && gameSelectors.isGameEnabled(state),
  /** The back end has still to say whether there is a game. */
  isComing: (state: RootState): boolean => gameSelectors.isAskedFor(state) && state.game.loading && !state.game.isKnown,
};

/** Which game the star bar plays. */
export const getStarBarId = ({ game }: { game: Pick<GameData, 'lottery'> }): string | undefined =>
  game.lottery.starBar?.gameId;

const endOf = ({ end = '' }: Prize) => Date.parse(end);

/** Auctions count until they close, the next to close first. */
export function getUpcomingPrizes({ game }: { game: Pick<GameData, 'prizes' | 'lottery'> }, now = Date.now()): Prize[] {
  const { prizes } = game;
  if (getStarBarId({ game }) !== 'AUCTION') return prizes;
  return prizes.filter((prize) => endOf(prize) > now).sort((a, b) => endOf(a) - endOf(b));
}

/** So long an auction that closes before the learner's eyes says so. Then it gives way to the next one. */
const FAREWELL = 10_000;

export function useUpcomingPrizes(): Prize[] {
  const game = useSelector((state: RootState) => state.game);
  return getUpcomingPrizes({ game }, useClock(getStarBarId({ game }) === 'AUCTION') - FAREWELL);
}
