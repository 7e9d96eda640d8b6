/** Times are in milliseconds since the epoch. */
export type StarState = {
  /** The balance of the back end's last reply, with what still had to be sent, and when it arrived. */
  syncedBalance: number;
  syncedTimestamp?: number;
  /** The balance as stars were earned and spent on this device since, and when it last changed. */
  clientBalance: number;
  clientTimestamp?: number;
  /** Stars of a daily reward that the learner has not acknowledged yet. */
  numberOfStarsFromDailyLoginReward: number;
  /** When the back end last answered a check for a daily reward. */
  dailyRewardTimestamp?: number;
};

export const initialStarState: StarState = {
  syncedBalance: 0,
  clientBalance: 0,
  numberOfStarsFromDailyLoginReward: 0,
};

declare module '@/core/store/state' {
  interface RootState {
    star: StarState;
  }
}
