/*
 * Leads through the three screens of the exercise, from the intro through breathing to the outro,
 * and reports how it went on leaving. `begin` notes the time, `end` turns it into the seconds
 * really spent, and `exit` sends both durations before it closes. This component holds all the
 * state, and the screens only call back. During breathing there is no cross; a tap or a key brings
 * up the finish button instead.
 */
import { type KeyboardEvent, useEffect, useRef, useState } from 'react';
import { useRouteParams } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { IconButton } from '@/design/controls/Button';
import { CrossIcon } from '@/design/icons/icons';
import { MindfulBreathing } from './MindfulBreathing';
import { MindfulIntro } from './MindfulIntro';
import { MindfulOutro } from './MindfulOutro';
import * as styles from './mindful.css';

/** Nobody is asked how they feel, but reports have the fields. */
const NO_RATINGS = { preCalm: 0, postCalm: 0, preFocus: 0, postFocus: 0 };

type MindfulLearningModalProps = { onClose: () => void; onStartLesson?: () => void };

/** Choose how long, breathe, and go on to the lesson. */
export function MindfulLearningModal({ onClose, onStartLesson }: MindfulLearningModalProps) {
  const { t } = useTexts();
  const { id: lessonId } = useRouteParams<'lesson'>();
  const [screen, setScreen] = useState<'intro' | 'breathe' | 'outro'>('intro');
  // Only the breathing screen reads this, and `begin` sets it to false first, so breathing starts
  // without the button.
  const [showExit, setShowExit] = useState(true);
  const [selectedDurationSeconds, setSessionDuration] = useState(30);
  const [startTime, setStartTime] = useState(0);
  // Stays 0 until `end` has run, so leaving from the intro reports 0 seconds.
  const [actualDurationSeconds, setActualDuration] = useState(0);
  const element = useRef<HTMLDivElement>(null);

  // The button that was pressed has gone, and the focus with it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each screen takes it anew
  useEffect(() => element.current?.focus({ preventScroll: true }), [screen]);

  const begin = () => {
    setStartTime(Date.now());
    setShowExit(false);
    setScreen('breathe');
  };
  const end = () => {
    // Begun at 1000 ms and ended at 43500 ms gives 42.5 seconds. This can be less or more than the
    // chosen time, as the learner decides when to press finish.
    setActualDuration((Date.now() - startTime) / 1000);
    setScreen('outro');
  };
  // Shared by the cross, Escape and the outro's buttons; `screen` in the report tells where the
  // learner left.
  const exit = () => {
    const durations = { selectedDurationSeconds, actualDurationSeconds };
    trackingPlan.exitMindfulLearning({ screen, ...durations, ...NO_RATINGS, lessonId });
    onClose();
  };
  // Clicks on the buttons inside bubble up to here as well. The one on start changes nothing,
  // since `screen` is still 'intro' in that render.
  const toggleExit = () => screen === 'breathe' && setShowExit(!showExit);
  const pressByKey = ({ key, target, currentTarget }: KeyboardEvent) => {
    // During breathing Escape does not leave but toggles the finish button. Enter counts only on
    // the container itself: on a button it already causes a click, which bubbles up and would
    // toggle twice.
    if (key === 'Escape' && screen !== 'breathe') exit();
    else if (key === 'Escape' || (key === 'Enter' && target === currentTarget)) toggleExit();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a tap anywhere shows the way out
    <div
      ref={element}
      tabIndex={-1}
      className={styles.modal}
      onClick={toggleExit}
      onKeyDown={pressByKey}
      data-testid="prepare-modal"
    >
      {screen !== 'breathe' && (
        <IconButton
          type="button"
          variant="transparent"
          icon={CrossIcon}
          iconSize="md"
          iconColor="fixedWhite"
          className={styles.close}
          aria-label={t('common.dismiss')}
          onClick={exit}
        />
      )}
      {screen === 'intro' && (
        <MindfulIntro
          handleBegin={begin}
          sessionDuration={selectedDurationSeconds}
          setSessionDuration={setSessionDuration}
        />
      )}
      {screen === 'breathe' && (
        <MindfulBreathing sessionDurationSeconds={selectedDurationSeconds} showExit={showExit} onEndSession={end} />
      )}
      {screen === 'outro' && <MindfulOutro handleClose={exit} onStartLesson={onStartLesson} />}
    </div>
  );
}
