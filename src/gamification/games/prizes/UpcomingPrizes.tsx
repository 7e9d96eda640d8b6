/*
 * Lists the prizes still to be won as cards, with price and description where they have them, or a
 * notice when none are left.
 */
import { useTexts } from '@/core/texts/useTexts';
import { InfoPanel } from '@/design/feedback/InfoPanel';
import { ContentContainer } from '@/design/primitives/containers';
import { getPriceLabel, hyphenate } from '../prizeFormat';
import { StarBarData } from '../StarBarData';
import { useUpcomingPrizes } from '../selectors';
import { PrizeCard } from './PrizeCard';
import * as styles from './prizes.css';

export function UpcomingPrizes() {
  const { t } = useTexts();
  // In an auction the next to close comes first, and a prize stays for ten seconds after closing.
  // Other games keep the order of the store.
  const prizes = useUpcomingPrizes();
  return (
    <ContentContainer bgColor="lightGrey">
      <StarBarData>
        {!prizes.length && (
          <InfoPanel
            text={t('upcoming-prizes.empty.title')}
            subTitle={t('upcoming-prizes.empty.subtitle')}
            className={styles.empty}
          />
        )}
        {prizes.map((prize) => (
          <PrizeCard key={prize.prizeId} src={prize.imageUrl} price={getPriceLabel(prize)} title={prize.name}>
            {prize.description && <p className={styles.text}>{hyphenate(prize.description, 6)}</p>}
          </PrizeCard>
        ))}
      </StarBarData>
    </ContentContainer>
  );
}
