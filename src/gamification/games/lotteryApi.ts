import { endpoints } from '@/core/requests/endpoints';
import type { RequestFailure } from '@/core/requests/errors';
import { pathTo } from '@/core/requests/paths';
import { sendDirectly } from '@/core/requests/sendDirectly';
import { __store } from '@/core/store/createAppStore';
import { userActions } from '@/session/user/actions';
import { starActions } from '../stars/actions';
import { gameActions } from './actions';
import type { GamePlay, PrizeClaim } from './state';

declare module '@/core/requests/endpoints' {
  interface Replies {
    'api/lottery/spin-to-win': GamePlay;
    'api/lottery/auction-bid': { auctionId: string; numberOfStarsBid: number };
    'api/lottery/claim-prize': { roundId: string };
  }
}

type ClaimReply = { roundId: string };

/** Long enough for a line that comes back */
const PAUSE = 1500;

const askForPlays = async () => (await sendDirectly('GET', endpoints.game())).plays ?? [];

/** What a claim brings: of the prizes that are still open, the one that was won first. */
async function findNextPrize(): Promise<GamePlay | undefined> {
  const won = __store.getState().game.plays.filter(({ win }) => win);
  if (won.length < 2) return won[0];
  // One of them may have been claimed elsewhere.
  const plays = await askForPlays().catch(() => won);
  return won.find(({ id }) => plays.some((play) => play.id === id && play.win));
}

/** The reply may be lost on its way. A claimed prize stays among the plays; one that has expired is gone. */
async function findClaimOf(prize?: GamePlay): Promise<ClaimReply | undefined> {
  const claimed = prize && (await askForPlays()).find(({ id, win }) => id === prize.id && !win);
  return claimed && { roundId: claimed.id };
}

const hasReply = (failure: unknown) => Boolean((failure as RequestFailure).statusCode);

export const isSecondBid = (failure: unknown) =>
  (failure as RequestFailure).errorResponse?.message === 'user-has-already-bid';

/** What costs stars, or brings a prize. The back end alone decides how it ends. */
export const lotteryApi = {
  /** Plays any of the games of chance. */
  playSpinToWin: () => sendDirectly('POST', pathTo('api/lottery/spin-to-win')),

  /** One bid counts on each auction. So one without a reply can be sent again, and is refused where it had arrived. */
  async playAuction(prizeId: string, auctionId: string, numberOfStars: number) {
    const send = () => sendDirectly('POST', pathTo('api/lottery/auction-bid'), { prizeId, auctionId, numberOfStars });
    try {
      return await send();
    } catch (failure) {
      if (hasReply(failure)) throw failure;
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
      try {
        return await send();
      } catch (second) {
        if (!isSecondBid(second)) throw second;
        return { auctionId, numberOfStarsBid: numberOfStars };
      }
    }
  },

  async claimPrize(values: PrizeClaim, callback: (error: unknown, reply?: ClaimReply) => void): Promise<void> {
    let reply: ClaimReply;
    try {
      const prize = await findNextPrize();
      reply = await sendDirectly('POST', pathTo('api/lottery/claim-prize'), values).catch(async (error) => {
        const claimed = await findClaimOf(prize).catch(() => undefined);
        if (claimed) return claimed;
        throw error;
      });
      __store.dispatch(gameActions.removeClaimedPrize({ roundId: reply.roundId }));
      __store.dispatch(userActions.claimPrizeAction(values));
      __store.dispatch(starActions.fetchStarBalance());
    } catch (error) {
      // What has expired is no longer offered.
      __store.dispatch(gameActions.fetchGameData());
      callback(error);
      return;
    }
    callback(undefined, reply);
  },
};
