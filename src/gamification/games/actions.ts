/*
 * Builds the actions that load the game data and those that record how a play goes, for the
 * reducers to work on.
 */
import { endpoints } from '@/core/requests/endpoints';
import { inSteps, load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { GameData, GamePlay } from './state';

declare module '@/core/requests/endpoints' {
  // Merged into the shared interface. `Partial` makes whoever reads the reply allow for absent
  // fields.
  interface Replies {
    game: Partial<GameData>;
  }
}

export const gameActions = {
  ...load(
    'fetchGameData',
    'FETCH_GAME_DATA',
    () => ({}),
    inSteps(() => ({ uri: endpoints.game() })),
  ),
  setPlaying: actionCreator('SET_GAME_PLAYING', (isPlaying: boolean) => ({ isPlaying })),
  /** A play has shown how it ended. */
  finishPlay: actionCreator('FINISH_GAME_PLAY', (play: GamePlay) => play),
  removeClaimedPrize: actionCreator('PRIZE_CLAIMED', (play: { roundId: string }) => play),
};
