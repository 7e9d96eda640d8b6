/*
 * Shows a brief toast with flames and the number of right answers in a row. `show` and `streak`
 * come from the store; the outer component draws the card into the document body and dispatches
 * `hideToast` when the time is up. The card itself remembers the streak before the present one, so
 * that a lost streak can still be pictured.
 */
import { useEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { usePresence } from '@/design/motion/usePresence';
import { brainBoostActions } from './actions';
import * as styles from './brainBoost.css';
import { Flame } from './drawings';
import { brainBoostSelectors } from './selectors';

const SHOWN_FOR = 2000;
const MOST_FLAMES = 3;

type StreakFlamesProps = { streak: number; previousStreak: number };

/** One for each right answer in a row. A lost streak takes them along. */
export function StreakFlames({ streak, previousStreak }: StreakFlamesProps) {
  // A streak of 5 gives 3 flames. After a fall from 2 to 0 the earlier 2 are drawn once more,
  // marked by `data-lost`.
  const count = Math.min(streak || previousStreak, MOST_FLAMES);
  return (
    <div className={styles.flames} data-lost={streak ? undefined : ''} aria-hidden>
      {Array.from({ length: count }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one is like the other
        <Flame key={i} />
      ))}
    </div>
  );
}

type StreakToastCardProps = { streak: number; show: boolean };

export function StreakToastCard({ streak, show }: StreakToastCardProps) {
  const { t } = useTexts();
  // `isPresent`, not `show`, decides below whether the card is drawn, which leaves room for
  // `isLeaving` to style its exit.
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(show);
  const [shown, setShown] = useState({ streak, previousStreak: 0 });
  // Both branches set state while rendering and stop once their condition no longer holds. A fall
  // from 2 to 0 first gives a previous streak of 2; when the card is gone that turns to 0, so the
  // next wrong answer finds two zeros and draws nothing.
  if (shown.streak !== streak) setShown({ streak, previousStreak: shown.streak });
  // A streak is lost once.
  else if (!isPresent && shown.previousStreak !== streak) setShown({ streak, previousStreak: streak });
  // Where there was none, none is lost.
  if (!isPresent || !(shown.streak || shown.previousStreak)) return null;
  return (
    <div
      ref={ref}
      className={styles.toast}
      data-leaving={isLeaving ? '' : undefined}
      role="status"
      data-testid="streak-toast"
    >
      <StreakFlames {...shown} />
      <div className={styles.toastWords}>
        {t('brain-boost.streak')}
        <strong className={styles.toastFigure}>{shown.streak}</strong>
      </div>
    </div>
  );
}

/** Counts right answers in a row over the playing quiz. */
export function BrainBoostStreakToast() {
  const dispatch = useDispatch();
  const { streak, show } = useSelector(brainBoostSelectors.getBrainboostToastState);
  useEffect(() => {
    if (!show) return;
    // The time runs from the moment `show` turns true; a new `streak` alone doesn't restart it.
    // The cleanup stops the timer if the toast is hidden sooner.
    const timer = setTimeout(() => dispatch(brainBoostActions.hideToast()), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [show, dispatch]);
  // Drawing into the body keeps the toast clear of clipping by the quiz's own containers.
  return createPortal(<StreakToastCard streak={streak} show={show} />, document.body);
}
