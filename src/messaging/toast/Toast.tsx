/*
 * Shows or hides the toast from its props alone, and outlives show for a moment. usePresence tells
 * when it may unmount, and inert, set while it leaves, is what the styles take as the sign to fade
 * it.
 */
import type { ToastState } from '@/core/config/toast';
import { NotificationsIcon } from '@/design/icons/icons';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './Toast.css';

export function Toast({ show, isOn, text }: ToastState) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  if (!isPresent) return null;
  return (
    <div ref={ref} className={styles.toast} inert={isLeaving} data-testid="toast">
      <span className={classNames(styles.icon, !isOn && styles.iconOff)}>
        <NotificationsIcon size="md" color={isOn ? 'blue' : 'textMuted'} />
      </span>
      <Typography color="fixedWhite">{text}</Typography>
    </div>
  );
}
