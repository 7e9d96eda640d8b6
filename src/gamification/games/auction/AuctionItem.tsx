/*
 * Draws one prize on auction: its countdown, the bid input, the details and the buttons that make,
 * send or cancel a bid. Nothing is stored here: the stage follows from `now`, the end of the prize
 * and whether it is chosen, and presses go up through the callbacks of `Bidding` to come back as
 * new props. `AuctionItem` works out the stage once and hands it down, so that the countdown,
 * input and button agree.
 */
import { useTexts } from '@/core/texts/useTexts';
import { classNames } from '@/design/primitives/styleProps';
import type { User } from '@/session/user/state';
import { getPriceLabel } from '../prizeFormat';
import { PrizeThumb } from '../prizes/PrizeCard';
import type { Prize } from '../state';
import { AuctionCountdown } from './AuctionCountdown';
import { BidInput } from './BidInput';
import { type Duration, formatCountdown, getCountdownDuration, hasExpired } from './countdown';

/** What a learner can do about a prize. */
export type Bidding = {
  bidValue: number;
  starsBalance: number;
  /**
   * Looked up by `auctionId`. An entry closes the auction to a further bid, even if it holds 0
   * stars.
   */
  bids: NonNullable<User['bids']>;
  /** A bid is on its way. */
  isSending: boolean;
  onMakeBid: (prize: Prize) => void;
  onChangeBidAmount: (value: number) => void;
  onSubmitBid: (prize: Prize) => void;
  onResetBid: () => void;
};

type BidButtonProps = Bidding & { prize: Prize; isActive: boolean; isExpired: boolean };

/**
 * One button with two tasks: the first press chooses the prize, and once an amount is set, the
 * next one sends it. On a chosen prize with 0 stars, a press merely starts the bid again.
 */
function BidButton({ prize, bidValue, bids, isActive, isExpired, isSending, onMakeBid, onSubmitBid }: BidButtonProps) {
  const { t } = useTexts();
  const bid = bids[prize.auctionId ?? ''];
  const look = 'btn btn-blue make-bid';
  if (isExpired || bid) {
    // A bid with 0 stars stands for one whose height is not known, so the text gives no number.
    const made = bid?.stars ? t('auction.did-bid', { count: bid.stars }) : t('auction.user-has-already-bid');
    return (
      <button type="button" className={`${look} disabled`} disabled>
        {isExpired ? t('auction.expired') : made}
      </button>
    );
  }
  const isReady = isActive && bidValue > 0;
  return (
    <button
      type="button"
      className={look}
      aria-busy={isSending}
      onClick={() => (isReady ? onSubmitBid(prize) : onMakeBid(prize))}
    >
      {isReady ? t('auction.will-bid', { count: bidValue }) : t('auction.make-bid')}
    </button>
  );
}

type AuctionPrizeDetailsProps = { prize: Prize; duration: Duration; isActive: boolean };

function AuctionPrizeDetails({ prize, duration, isActive }: AuctionPrizeDetailsProps) {
  const { t } = useTexts();
  const { bids, imageUrl } = prize;
  // An absent number of bids adds no text, while 0 bids do; `filter(Boolean)` below drops what
  // does not apply, so no stray dot is left.
  const facts = [
    typeof bids === 'number' && (bids > 5 ? t('auction.more-than-five', { count: bids }) : t('auction.less-than-five')),
    isActive && t('auction.time-left', { time: formatCountdown(duration) }),
  ];
  return (
    <div className={classNames('block-details', imageUrl ? 'card-thumb' : 'card-no-thumb')}>
      {imageUrl && <PrizeThumb src={imageUrl} price={getPriceLabel(prize)} />}
      <b className="text-ellipsis">{prize.name}</b>
      <small>{facts.filter(Boolean).join(' • ')}</small>
    </div>
  );
}

type AuctionItemProps = Bidding & { prize: Prize; now: number; isChosen: boolean };

/** One prize: how long it can be bid on, and the bid that is being made. */
export function AuctionItem({ prize, now, isChosen, ...bidding }: AuctionItemProps) {
  const { t } = useTexts();
  // An end that cannot be parsed gives NaN, which comes out as no time left: the prize is shown as
  // expired.
  const duration = getCountdownDuration(now, Date.parse(prize.end ?? ''));
  const isExpired = hasExpired(duration);
  // Expiry wins over the choice, so a card falls back by itself when its time runs out in the
  // middle of a bid.
  const isActive = isChosen && !isExpired;
  // While a bid is sent the card still looks active, but its amount can no longer be changed or
  // cancelled.
  const isOpen = isActive && !bidding.isSending;
  return (
    <div className={classNames('auction-item', isActive && 'active')}>
      <AuctionCountdown duration={duration} />
      <div className="bid-input" inert={!isOpen}>
        {!isExpired && (
          <BidInput value={bidding.bidValue} max={bidding.starsBalance} onChange={bidding.onChangeBidAmount} />
        )}
      </div>
      <div className="card">
        <AuctionPrizeDetails prize={prize} duration={duration} isActive={isActive} />
        <BidButton {...bidding} prize={prize} isActive={isActive} isExpired={isExpired} />
      </div>
      <button type="button" className="cancel-bid" inert={!isOpen} onClick={bidding.onResetBid}>
        {t('auction.cancel')}
      </button>
    </div>
  );
}
