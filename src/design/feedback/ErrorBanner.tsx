/*
 * Slides a red banner open while there is a text that has not been hidden yet. A timer or a click
 * hides it by remembering that text, and both lead through the same state.
 */
import { type MouseEvent, useEffect, useState } from 'react';
import { CrossIcon, WarningIcon } from '../icons/icons';
import { AnimatedCollapse } from '../motion/AnimatedCollapse';
import { Typography } from '../primitives/Typography';
import { asButton } from '../utilities/asButton';
import * as styles from './ErrorBanner.css';

type ErrorBannerProps = {
  text: string;
  /** Lets the learner put it away. */
  onAcknowledge?: () => void;
  /**
   * Turns off only the timer; a click can still put the banner away.
   */
  stayOpen?: boolean;
  /** How many milliseconds it shows. */
  duration?: number;
  testId?: string;
};

/** Says in passing what went wrong, above a part that scrolls. A new text shows it again. */
export function ErrorBanner({
  text,
  onAcknowledge,
  stayOpen = false,
  duration = 4000,
  testId = 'error-banner',
}: ErrorBannerProps) {
  // Holds the hidden text instead of a flag, so a different text shows without any reset.
  const [hidden, setHidden] = useState('');
  const isShown = Boolean(text) && hidden !== text;
  useEffect(() => {
    if (stayOpen || !isShown) return;
    const timer = setTimeout(() => setHidden(text), duration);
    // A new text or duration drops the old timer, so the new text gets its full time.
    return () => clearTimeout(timer);
  }, [stayOpen, isShown, text, duration]);

  const acknowledge = (event: MouseEvent) => {
    // Keeps the click from also reaching handlers of the elements around the banner.
    event.stopPropagation();
    onAcknowledge?.();
    setHidden(text);
  };
  return (
    <div className={styles.place} role="alert">
      <AnimatedCollapse show={isShown}>
        <div
          className={styles.banner}
          data-testid={testId}
          {...(onAcknowledge && { ...asButton, onClick: acknowledge })}
        >
          <WarningIcon color="fixedWhite" size="md" />
          <Typography color="fixedWhite" className={styles.text}>
            {text}
          </Typography>
          {onAcknowledge && <CrossIcon color="fixedWhite" />}
        </div>
      </AnimatedCollapse>
    </div>
  );
}
