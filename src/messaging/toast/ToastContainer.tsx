import { useEffect } from 'react';
import { createPortal } from 'react-dom';
import { useDispatch, useSelector } from 'react-redux';
import { toastActions } from '@/core/config/toast';
import type { RootState } from '@/core/store/state';
import { Toast } from './Toast';

const SHOWN_TIME = 3500;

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

  return createPortal(
    // Screen readers speak what changes in an element that they know.
    <div role="status">
      <Toast {...toast} />
    </div>,
    document.body,
  );
}
