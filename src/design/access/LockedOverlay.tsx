import { useState } from 'react';
import { LockIcon } from '../icons/icons';
import { usePresence } from '../motion/usePresence';
import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { WebUiTypography } from '../webUi/WebUiTypography';
import * as styles from './access.css';

type LockedOverlayProps = { show: boolean; title: string; contentText: string; textColor?: ColorName };

/** Covers an item that the learner may not open yet, and says why. What lies below is `inert`. The texts are markup. */
export function LockedOverlay({ show, title, contentText, textColor = 'fixedWhite' }: LockedOverlayProps) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  // What has opened has no reason any more: the last one fades out with the rest.
  const [reason, setReason] = useState(contentText);
  if (show && reason !== contentText) setReason(contentText);
  if (!isPresent) return null;
  return (
    <div className={styles.overlayFrame}>
      <div
        ref={ref}
        className={styles.overlay}
        data-leaving={isLeaving || undefined}
        data-testid="locked-overlay"
        style={{ color: colors[textColor] }}
      >
        <LockIcon size="xl" color={textColor} />
        <WebUiTypography
          variant="titleLarge"
          component="h2"
          color="inherit"
          className={styles.overlayText}
          html={title}
        />
        <WebUiTypography variant="bodyMedium" color="inherit" className={styles.overlayText} html={reason} />
      </div>
    </div>
  );
}
