/*
 * Lets a learner pick one of the offered prizes, set a number of stars and send them as a bid.
 * `makeBid` freezes the prizes in `held`, the input changes `bidValue`, and `submitBid` sends it,
 * records the result in the store and ends in `resetBid`. The ticking clock redraws the game, and
 * with it comes the decision whether the chosen auction is still open. The items get all of this
 * as props and keep no state.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { ErrorDialog } from '@/design/dialogs/ErrorDialog';
import { SwipeableCarousel } from '@/design/paging/SwipeableCarousel';
import { userActions } from '@/session/user/actions';
import { starActions } from '../../stars/actions';
import { useStarBalance } from '../../stars/useStarBalance';
import { emptyShelf } from '../drawings/pictures';
import { isSecondBid, lotteryApi } from '../lotteryApi';
import { useUpcomingPrizes } from '../selectors';
import type { Prize } from '../state';
import { useUndisturbed } from '../useUndisturbed';
import { useUnhurried } from '../useUnhurried';
import { AuctionItem } from './AuctionItem';
import { isOver, useClock } from './countdown';

/** How many auctions are offered at a time. */
const OFFERED = 3;

function NoPrizes() {
  const { t } = useTexts();
  return (
    <div className="no-prizes">
      <img src={emptyShelf} alt="" />
      <h2>{t('auction.no-prizes.title')}</h2>
      <small>{t('auction.no-prizes.subtitle')}</small>
    </div>
  );
}

/** Learners bid stars on prizes, once on each. The back end settles who gets them. */
export function AuctionGame() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const now = useClock();
  const upcoming = useUpcomingPrizes().slice(0, OFFERED);
  const starsBalance = useStarBalance().balance;
  // The fallback stands outside the selector: inside, it would return a new object at each call
  // and cause needless redraws.
  const bids = useSelector(({ user }: RootState) => user.bids) ?? {};
  // While a bid is made, the prizes stay as they are: none may take the place of the one that is bid on.
  const [held, setHeld] = useState<{ prizes: Prize[]; chosen: Prize }>();
  // One amount serves all items, as one prize at most is chosen at a time. At 0 there is nothing
  // to send.
  const [bidValue, setBidValue] = useState(0);
  const [error, setError] = useState<{ isOpen: boolean; message?: string }>({ isOpen: false });
  // An auction that has closed takes no bid any more, and gives way to the next ones.
  const isBidding = held !== undefined && !isOver(held.chosen, now);

  useUndisturbed(isBidding);

  const resetBid = () => {
    setBidValue(0);
    setHeld(undefined);
  };
  // Starts from 0 stars, so an amount set for one prize is not carried over to another.
  const makeBid = (chosen: Prize) => {
    trackingPlan.starBarPlay({ game: 'star_bids' });
    setBidValue(0);
    setHeld({ prizes: upcoming, chosen });
  };

  const [submitBid, isSending] = useUnhurried(async ({ prizeId, auctionId }: Prize) => {
    if (!bidValue || !auctionId) return;
    // The amount was limited to the balance when it was set, so this catches a balance that has
    // shrunk since. The bid stays open and can be lowered.
    if (starsBalance < bidValue) {
      setError({ isOpen: true });
      return;
    }
    try {
      const bid = await lotteryApi.playAuction(prizeId, auctionId, bidValue);
      // The store records the stars that the reply names, not `bidValue`.
      dispatch(starActions.spendStars(bid.numberOfStarsBid));
      dispatch(userActions.bidOnAuction({ auctionId: bid.auctionId, stars: bid.numberOfStarsBid }));
    } catch (failure) {
      const isSecond = isSecondBid(failure);
      setError({ isOpen: true, message: isSecond ? t('auction.user-has-already-bid') : undefined });
      // The first was made on another device, or its reply was lost: nobody here knows how high it was.
      if (isSecond) dispatch(userActions.bidOnAuction({ auctionId, stars: 0 }));
      // After a failure the balance here may no longer match the back end, so it is fetched
      // instead of reckoned.
      dispatch(starActions.fetchStarBalance());
    }
    // Reached after success and after a failed request alike; the early returns above keep the bid
    // as it is.
    resetBid();
  });

  // `isSending` holds the prizes even when the auction closes while its bid is on the way.
  const prizes = held && (isBidding || isSending) ? held.prizes : upcoming;
  const bidding = {
    bidValue,
    starsBalance,
    bids,
    isSending,
    onMakeBid: makeBid,
    // With 12 stars and 5 chosen, a step of +10 asks for 15 and gives 12, and a step of −10 asks
    // for −5 and gives 0.
    onChangeBidAmount: (value: number) => setBidValue(Math.min(Math.max(value, 0), starsBalance)),
    onSubmitBid: submitBid,
    onResetBid: resetBid,
  };
  return (
    <div id="auction-game">
      {prizes.length ? (
        <>
          <p className="auction-instruction">{t('auction.instruction')}</p>
          <SwipeableCarousel
            className="auction-items"
            showDots
            dotsColor="fixedWhite"
            dotsSize="md"
            hideArrows
            disabled={isBidding}
            onBeforeNextSlide={() => !isSending && resetBid()}
          >
            {prizes.map((prize) => (
              <AuctionItem
                key={prize.auctionId ?? prize.name}
                prize={prize}
                now={now}
                isChosen={isBidding && prize.auctionId === held.chosen.auctionId}
                {...bidding}
              />
            ))}
          </SwipeableCarousel>
        </>
      ) : (
        <NoPrizes />
      )}
      <ErrorDialog
        open={error.isOpen}
        message={error.message}
        onConfirm={() => setError({ ...error, isOpen: false })}
      />
    </div>
  );
}
