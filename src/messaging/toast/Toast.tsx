import { useEffect } from 'react';
import { createPortal } from 'react-dom';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { NotificationsIcon } from '@/design/icons/icons';
import { usePresence } from '@/design/motion/usePresence';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { appTheme } from '@/design/theme/theme';
import { toastActions } from './actions';
import type { ToastState } from './state';
import * as styles from './Toast.css';

const SHOWN_TIME = 3500;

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

/** A line that confirms or reports something. Another that comes meanwhile takes its place, but not more time. */
export function ToastContainer() {
  const toast = useSelector((state: RootState) => state.toast);
  const dispatch = useDispatch();
  const { show } = toast;

  useEffect(() => {
    if (!show) return;
    const timer = setTimeout(() => dispatch(toastActions.hideToast()), SHOWN_TIME);
    return () => clearTimeout(timer);
  }, [show, dispatch]);

  return createPortal(<Toast {...toast} />, document.body);
}
