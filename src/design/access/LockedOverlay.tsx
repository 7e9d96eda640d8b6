import { type CSSProperties, useState } from 'react';
import type { RouteMatch } from '@/core/router/routes';
import { Button } from '../controls/Button';
import { LockIcon } from '../icons/icons';
import { usePresence } from '../motion/usePresence';
import { colors } from '../theme/colors';
import { WebUiTypography } from '../webUi/WebUiTypography';
import * as styles from './access.css';

/** Why something is closed, and where the learner can go on. The texts are markup. */
export type Closure = { title: string; contentText: string; wayOn?: { text: string; match: RouteMatch } };

type LockedOverlayProps = Partial<Closure> & {
  show: boolean;
  /** Those of what it covers. */
  textColor?: string;
  ground?: string;
};

/** Covers an item that the learner may not open yet, and says why. What lies below is `inert`. */
export function LockedOverlay({
  show,
  textColor = colors.text,
  ground = colors.white,
  ...closure
}: LockedOverlayProps) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  // Once the item is open there is no reason to show, so the last one stays until the overlay has faded out.
  const [shown, setShown] = useState(closure);
  if (show && (shown.title !== closure.title || shown.contentText !== closure.contentText)) setShown(closure);
  if (!isPresent) return null;
  const { title = '', contentText = '', wayOn } = shown;
  return (
    <div className={styles.overlayFrame}>
      <div
        ref={ref}
        className={styles.overlay}
        data-leaving={isLeaving || undefined}
        data-testid="locked-overlay"
        style={{ color: textColor, '--ground': ground } as CSSProperties}
      >
        <div className={styles.message}>
          <LockIcon size="xl" color="currentColor" />
          {title && (
            <WebUiTypography
              variant="titleLarge"
              component="h2"
              color="inherit"
              className={styles.overlayText}
              html={title}
            />
          )}
          <WebUiTypography variant="bodyMedium" color="inherit" className={styles.overlayText} html={contentText} />
          {wayOn && (
            <Button
              type="button"
              variant="primary"
              onClick={() => __router.navigate(wayOn.match.routeName, wayOn.match.params)}
            >
              {wayOn.text}
            </Button>
          )}
        </div>
      </div>
    </div>
  );
}
