/*
 * Shows the breathing flower with its two cues, and a finish button once the time is up or the way
 * out is asked for. The movement and the timing of the cues are pure CSS; the only clock here
 * decides when the button appears. The session does not end by itself: it goes on until the button
 * calls `onEndSession`.
 */
import { useEffect, useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './mindful.css';

type MindfulBreathingProps = {
  sessionDurationSeconds?: number;
  /** Whether the learner has asked for the way out. */
  showExit?: boolean;
  onEndSession: () => void;
};

/** In with the flower as it opens, out as it closes. */
export function MindfulBreathing({
  sessionDurationSeconds = 30,
  showExit = false,
  onEndSession,
}: MindfulBreathingProps) {
  const { t } = useTexts();
  const [canFinish, setCanFinish] = useState(showExit);
  // Follows the prop both ways, so asking again hides the button.
  useEffect(() => setCanFinish(showExit), [showExit]);
  useEffect(() => {
    // 30 seconds become 30000 ms. Another duration starts the count anew, and the cleanup stops a
    // timer that would outlive the screen.
    const timer = setTimeout(() => setCanFinish(true), sessionDurationSeconds * 1000);
    return () => clearTimeout(timer);
  }, [sessionDurationSeconds]);
  return (
    <>
      <div className={styles.flower} aria-hidden>
        {styles.discs.map((disc) => (
          <span key={disc} className={disc} />
        ))}
      </div>
      <div className={styles.foot}>
        <Typography color="fixedWhite" className={styles.inhale}>
          {t('mindful.breathe.inhale')}
        </Typography>
        <Typography color="fixedWhite" className={styles.exhale}>
          {t('mindful.breathe.exhale')}
        </Typography>
        {canFinish && (
          <Button type="button" variant="pale" className={styles.finish} onClick={onEndSession}>
            {t('mindful.breathe.finish')}
          </Button>
        )}
      </div>
    </>
  );
}
