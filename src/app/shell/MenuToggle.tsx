/*
 * Draws the one button at the head that either goes back or toggles the side menu. Which of the
 * two it is depends on `hasBackButton` from the shell context, and icon, label and click handler
 * switch together on it. The open state lives in that context too, not in the button.
 */
import { type CSSProperties, useContext, useLayoutEffect, useRef } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { Typography } from '@/design/primitives/Typography';
import { rem } from '@/design/theme/theme';
import { restAtFirst } from '@/design/utilities/restAtFirst';
import { AppMobileContext } from './AppMobileContext';
import * as styles from './MenuToggle.css';

/**
 * Both forms list the same functions in the same order, so the transition can move between them
 * one by one. As an arrow, a bar 20 wide shrinks to 12 and shifts by 30% of 20, which the scale
 * reduces from 6 to 3.6.
 */
const outerBar = (isBack: boolean, degrees: number): CSSProperties =>
  isBack
    ? { transform: `rotate(${degrees}deg) scale(0.6) translateX(-30%)`, height: rem(3) }
    : { transform: 'rotate(0deg) scale(1) translateX(0)', height: rem(2) };

/** Three bars for a menu. Where there is a way back, the outer two turn into an arrow. */
function AnimatedMenuIcon({ isBack }: { isBack: boolean }) {
  // The middle bar only turns transparent: taken out, it would leave the layout of the outer two
  // to change.
  return (
    <span className={styles.icon} aria-hidden>
      <span className={styles.bar} style={outerBar(isBack, -45)} data-testid="icon-top-bar" />
      <span className={styles.bar} style={{ opacity: isBack ? 0 : 1 }} data-testid="icon-middle-bar" />
      <span className={styles.bar} style={outerBar(isBack, 45)} data-testid="icon-bottom-bar" />
    </span>
  );
}

/** Leads back where there is a way back, else opens the side menu. */
export function MenuToggle() {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  const { hasBackButton, hideNavigation, onGoBack, isAppMenuOpen, setIsAppMenuOpen } = useContext(AppMobileContext);
  const button = useRef<HTMLButtonElement>(null);
  // A double click would close the menu again.
  useLayoutEffect(() => (isAppMenuOpen ? restAtFirst(button.current) : undefined), [isAppMenuOpen]);
  // In a restricted app without a way back the button would have nothing to do. This return must
  // stay below the hooks, which have to run on every render.
  if (hideNavigation && !hasBackButton) return null;
  return (
    <button
      ref={button}
      type="button"
      id="menu-toggle"
      className={styles.toggle}
      onClick={hasBackButton ? onGoBack : () => setIsAppMenuOpen(!isAppMenuOpen)}
      aria-expanded={hasBackButton ? undefined : isAppMenuOpen}
      aria-label={t(hasBackButton ? 'generic.back' : 'common.more')}
      data-testid="menu-toggle"
    >
      <AnimatedMenuIcon isBack={hasBackButton} />
      {hasBackButton && !isMobile && (
        <Typography variant="subtext2" color="inherit" testId="menu-back-text">
          {t('generic.back')}
        </Typography>
      )}
    </button>
  );
}
