import { NotificationsIcon } from '@/design/icons/icons';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { appTheme } from '@/design/theme/theme';
import type { ToastState } from './state';
import * as styles from './Toast.css';

/** Just below the navigation. */
const top = `calc(var(--sat) + ${appTheme.getNavbarHeight() + appTheme.space()}px)`;

export function Toast({ show, isOn, text }: ToastState) {
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  if (!isPresent) return null;
  return (
    <div ref={ref} className={styles.toast} style={{ top }} inert={isLeaving} role="status" data-testid="toast">
      <span className={classNames(styles.icon, !isOn && styles.iconOff)}>
        <NotificationsIcon size="md" color={isOn ? 'blue' : 'textMuted'} />
      </span>
      <Typography color="fixedWhite">{text}</Typography>
    </div>
  );
}
