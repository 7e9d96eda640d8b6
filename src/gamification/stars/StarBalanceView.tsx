/*
 * Shows the balance on a button with a star that moves when the number changes. A hook compares
 * each balance with the one before and turns the difference into CSS variables, which the class
 * for the movement reads. A click leads to the game, or opens a dialog while the device is
 * offline.
 */
import { type CSSProperties, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { StarIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { gameSelectors } from '../games/selectors';
import { StarBarOfflineDialog } from './StarBarOfflineDialog';
import * as styles from './stars.css';

/** The star moves once for each that came or went, up to six times, and rests after three seconds. */
const movementOf = (change: number) => {
  // A change of -4 gives 4 steps in 480 ms, 120 ms each. A change of +1 gives one step of 300 ms,
  // the shortest duration, and one of 10 stops at 6 steps in 720 ms. The change must not be 0, as
  // the duration is divided by the steps; the hook calls this for a difference only.
  const steps = Math.min(Math.abs(change), 6);
  const duration = Math.max(120 * steps, 300);
  return {
    '--steps': steps,
    '--step': `${duration / steps}ms`,
    '--direction': change > 0 ? 'reverse' : 'normal',
  } as CSSProperties;
};
const MOVEMENT_TIME = 3000;

function useMovement(balance: number) {
  const [shown, setShown] = useState(balance);
  const [movement, setMovement] = useState<CSSProperties>();
  // Setting state while rendering makes React render again before it paints, so the new number and
  // its movement appear together. Storing the balance first ends the repetition, because the next
  // pass finds no difference.
  if (balance !== shown) {
    setShown(balance);
    setMovement(movementOf(balance - shown));
  }
  // Each change makes a new object, so the effect runs again even for a change of the same size.
  // The cleanup stops the earlier timer, which would otherwise cut the newer movement short.
  useEffect(() => {
    if (!movement) return;
    const timer = setTimeout(() => setMovement(undefined), MOVEMENT_TIME);
    return () => clearTimeout(timer);
  }, [movement]);
  return movement;
}

/** The learner's stars. They lead to the games that they pay for. */
export function StarBalanceView({ balance }: { balance: number }) {
  const { t } = useTexts();
  const movement = useMovement(balance);
  const [isOfflineDialogOpen, setIsOfflineDialogOpen] = useState(false);
  const isOnline = useSelector(configSelectors.isOnline);
  const isGameAvailable = useSelector(gameSelectors.isGameAvailable);
  // Being offline is checked first, so the dialog opens then whether or not a game is available.
  // Online and without a game a click does nothing, which the default cursor hints at.
  const open = () => {
    if (!isOnline) setIsOfflineDialogOpen(true);
    else if (isGameAvailable) __router.navigate('game', {});
  };
  return (
    <>
      <IconButton
        type="button"
        variant="transparent"
        id="star-view"
        onClick={open}
        aria-label={`${t('stats.stars')}: ${balance}`}
        style={{ cursor: isGameAvailable ? undefined : 'default' }}
        testId="star-view"
      >
        <span
          // Another change begins the movement anew.
          key={balance}
          className={classNames(styles.token, movement && styles.moving)}
          style={movement}
          data-testid="star-balance-view-token-star"
        >
          <StarIcon size="md" color="gold" />
        </span>
        <span data-testid="star-balance-view-token-count">{balance}</span>
      </IconButton>
      <StarBarOfflineDialog open={isOfflineDialogOpen} onClose={() => setIsOfflineDialogOpen(false)} />
    </>
  );
}
