import { createPortal } from 'react-dom';
import { useSelector } from 'react-redux';
import { Loading } from '@/design/feedback/Loading';
import { sessionSelectors } from '@/session/login/selectors';
import { overlay } from './SsoAuthenticationOverlay.css';

/** Covers the app while the identity provider and the back end talk to each other. */
export function SsoAuthenticationOverlay() {
  const isInProgress = useSelector(sessionSelectors.getSSOAuthenticationProgress);
  if (!isInProgress) return null;
  return createPortal(
    <div className={overlay} data-testid="sso-authentication-overlay">
      <Loading size={80} />
    </div>,
    document.body,
  );
}
