import type { ComponentProps } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { classNames } from '@/design/primitives/styleProps';
import { PlaceholderCard } from './CardShell';
import * as styles from './cards.css';

/** Cards in as many columns as there is room for. */
export function CardGrid({ isCollection = false, className, ...props }: BoxProps & { isCollection?: boolean }) {
  const isMobile = useIsMobile();
  const kind = isCollection ? 'collections' : 'courses';
  const layout = styles.gridOf[isMobile ? (`${kind}OnPhone` as const) : kind];
  return <Box className={classNames(styles.grid, layout, className)} {...props} />;
}

type PlaceholderGridProps = ComponentProps<typeof CardGrid> & { numOfCards: number; atMost: number };

/** Keeps the place of cards that are still to be drawn. */
export const PlaceholderGrid = ({ numOfCards, atMost, ...grid }: PlaceholderGridProps) =>
  numOfCards > 0 && (
    <CardGrid {...grid}>
      {Array.from({ length: Math.min(numOfCards, atMost) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <PlaceholderCard key={index} id="placeholder" isWide={grid.isCollection} />
      ))}
    </CardGrid>
  );
