import type { ReactNode } from 'react';
import { KsIcon } from '../icons/icons';
import { Typography } from '../primitives/Typography';
import type { ColorName } from '../theme/palettes';
import { horizontal, vertical } from './AnimatedLogo.css';

type AnimatedLogoProps = {
  color: ColorName;
  /** The logo stands before the words, not above them. */
  horizontal?: boolean;
  /** Takes the place of the product's mark. */
  customLogo?: ReactNode;
};

/** The logo rolls in, then the words follow. */
export function AnimatedLogo({ color, horizontal: isHorizontal, customLogo }: AnimatedLogoProps) {
  const styles = isHorizontal ? horizontal : vertical;
  return (
    <div className={styles.root}>
      <span className={styles.logo}>{customLogo ?? <KsIcon size="md" color={color} />}</span>
      <Typography color={color} className={styles.text}>
        Powered by Kestova
      </Typography>
    </div>
  );
}
