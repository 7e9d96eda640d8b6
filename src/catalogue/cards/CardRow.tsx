import type { ReactNode } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { HorizontalScroller } from '@/design/paging/HorizontalScroller';
import { StyledLink } from '@/design/primitives/links';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './cards.css';

type CardRowProps = {
  title: string;
  /** How many cards there are in all. */
  count: number;
  /** The address of the page that shows them all. */
  all?: string;
  /** Where the title stands among those of its screen. */
  titleAs?: 'h2' | 'h3';
  className?: string;
  testId: string;
  children: ReactNode;
};

/** A title and a row of cards that goes on beyond the edge. */
export function CardRow({ title, count, all, titleAs = 'h2', className, testId, children }: CardRowProps) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  if (!count) return null;
  return (
    <section className={classNames(styles.row, className)} data-testid={`${testId}-section`}>
      <header className={styles.rowHead}>
        <Typography variant="subtitle1" as={titleAs} className={styles.rowTitle}>
          {title}
        </Typography>
        {all && (
          <StyledLink to={all} className={styles.all} aria-label={`${t('common.view-all')} (${count}), ${title}`}>
            <Typography variant="subtext" color="textBlue">
              {t('common.view-all')} ({count})
            </Typography>
          </StyledLink>
        )}
      </header>
      <HorizontalScroller testId={`${testId}-scroll`} className={isMobile ? styles.rowOfCardsOnPhone : undefined}>
        {children}
      </HorizontalScroller>
    </section>
  );
}
