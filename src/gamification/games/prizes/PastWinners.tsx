/*
 * Shows who won what, one card for each winner in the order of the store, or a notice when there
 * are none. The reducer has already dropped winners without an item and given those without a
 * round an empty one, so the cards need to deal only with empty texts.
 */
import { isValid, parseISO } from 'date-fns';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { formatDate } from '@/core/texts/dates';
import { useTexts } from '@/core/texts/useTexts';
import { InfoPanel } from '@/design/feedback/InfoPanel';
import { ContentContainer } from '@/design/primitives/containers';
import { getWinnerPriceLabel, hyphenate } from '../prizeFormat';
import { StarBarData } from '../StarBarData';
import type { PrizeWinner } from '../state';
import { PrizeCard } from './PrizeCard';
import * as styles from './prizes.css';

function WinnerCard({ round, item }: PrizeWinner) {
  const { t } = useTexts();
  // An empty name, not just a missing one, has to lead to the anonymous text, hence `||`.
  const user = round.firstName || t('past-winners.winner.anonymous');
  // An empty `created` parses to an invalid date, and the card then leaves out the time.
  const date = parseISO(round.created ?? '');
  return (
    <PrizeCard
      src={item.imageUrl}
      alt={item.name}
      price={getWinnerPriceLabel(round)}
      title={t('past-winners.winner.won-past-tense', { user, prize: item.name })}
    >
      {isValid(date) && (
        <time className={styles.time} dateTime={round.created}>
          {formatDate(date, 'eee d MMM')}
        </time>
      )}
      {round.advice && <p className={styles.text}>{hyphenate(round.advice, 6)}</p>}
    </PrizeCard>
  );
}

export function PastWinners() {
  const { t } = useTexts();
  const winners = useSelector(({ game }: RootState) => game.winners);
  return (
    <ContentContainer bgColor="lightGrey">
      <StarBarData>
        {!winners.length && (
          <InfoPanel
            text={t('past-winners.empty.title')}
            subTitle={t('past-winners.empty.subtitle')}
            className={styles.empty}
          />
        )}
        {winners.map((winner) => (
          <WinnerCard key={`${winner.round.drawId}-${winner.item.id}`} {...winner} />
        ))}
      </StarBarData>
    </ContentContainer>
  );
}
