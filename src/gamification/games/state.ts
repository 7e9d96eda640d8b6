export type StarBar = {
  id: string;
  active: boolean;
  description: string;
  gameType: string;
  /** Which game is played: "AUCTION", "REVEAL", "IMAGE-FLIP" or "SPIN-TO-WIN". */
  gameId?: string;
  image: string;
  isDefault: boolean;
  name: string;
};

export type Lottery = {
  enableSpinToWin: boolean;
  gameType: string;
  starBar: StarBar;
};

/** One round that the learner played; `id` is the round's. */
export type GamePlay = {
  id: string;
  created: string;
  win?: boolean;
};

export type Prize = {
  prizeId: string;
  auctionId?: string;
  name: string;
  description?: string;
  imageUrl: string;
  backgroundImage?: string;
  /** A text that ends in the prize's money value. */
  value?: string;
  /** When bidding closes. */
  end?: string;
  bids?: number;
};

export type PrizeWinner = {
  round: {
    drawId: string;
    /** Empty for an anonymous winner. */
    firstName: string;
    created: string;
    advice?: string;
    prize?: { fields?: { value?: { value?: number | string } } };
  };
  item: { id: string; name: string; imageUrl: string };
};

/** What the back end says of the star bar. */
export type GameData = {
  lottery: Lottery;
  plays: GamePlay[];
  prizes: Prize[];
  winners: PrizeWinner[];
};

export type GameState = GameData & {
  loading: boolean;
  /** The back end has answered since the start. */
  isKnown: boolean;
  /** A play is shown, or a bid is made. */
  isPlaying: boolean;
  /** The learner has just won, and is about to be asked where the prize should go. */
  isClaimNear: boolean;
};

/** The claimant's details, and a word for their colleagues. */
export type PrizeClaim = Record<'email' | 'firstName' | 'lastName' | 'advice', string>;

export const initialGameState: GameState = {
  loading: true,
  isKnown: false,
  isPlaying: false,
  isClaimNear: false,
  lottery: {
    enableSpinToWin: false,
    gameType: '',
    starBar: { id: '', active: false, description: '', gameType: '', image: '', isDefault: false, name: '' },
  },
  plays: [],
  prizes: [],
  winners: [],
};

declare module '@/core/store/state' {
  interface RootState {
    game: GameState;
  }
}
