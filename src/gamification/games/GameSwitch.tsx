import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { recordOf } from '@/core/utilities';
import { AuctionGame } from './auction/AuctionGame';
import type { ChanceGameProps } from './chanceGames';
import { GiftGrabGame } from './GiftGrabGame';
import { ImageFlipGame } from './ImageFlipGame';
import { SpinToWinGame } from './SpinToWinGame';
import { getStarBarId } from './selectors';

const games: Record<string, ComponentType<ChanceGameProps>> = {
  AUCTION: AuctionGame,
  REVEAL: GiftGrabGame,
  'IMAGE-FLIP': ImageFlipGame,
  'SPIN-TO-WIN': SpinToWinGame,
};

/** The game that the organisation has chosen. One that this version does not know is left out. */
export function GameSwitch(props: ChanceGameProps) {
  const Game = recordOf(games, useSelector(getStarBarId) ?? '');
  return Game && <Game {...props} />;
}
