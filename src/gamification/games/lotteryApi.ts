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

/** What costs stars, or brings a prize. The back end alone decides how it ends. */
export const lotteryApi = {
  /** Plays any of the games of chance. */
  playSpinToWin: () => sendDirectly('POST', pathTo('api/lottery/spin-to-win')),

  playAuction: (prizeId: string, auctionId: string, numberOfStars: number) =>
    sendDirectly('POST', pathTo('api/lottery/auction-bid'), { prizeId, auctionId, numberOfStars }),

  async claimPrize(values: PrizeClaim, callback: (error: unknown, reply?: ClaimReply) => void): Promise<void> {
    let reply: ClaimReply;
    try {
      reply = await sendDirectly('POST', pathTo('api/lottery/claim-prize'), values);
      __store.dispatch(gameActions.removeClaimedPrize({ roundId: reply.roundId }));
      __store.dispatch(userActions.claimPrizeAction(values));
      __store.dispatch(starActions.fetchStarBalance());
    } catch (error) {
      callback(error);
      return;
    }
    callback(undefined, reply);
  },
};
