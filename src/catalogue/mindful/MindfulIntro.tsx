/*
 * The first screen of the exercise: an animation, a title, a few words, a choice of duration and
 * the start button. It keeps no state of its own. The chosen seconds come from the parent and go
 * back to it through `setSessionDuration`, so they outlast this screen and are there when
 * breathing begins.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { CalmAnimation } from './CalmAnimation';
import * as styles from './mindful.css';

/**
 * Both values are in seconds, whatever unit the label shows.
 */
type DurationProps = { sessionDuration: number; setSessionDuration: (seconds: number) => void };

export function MindfulDurationPicker({ sessionDuration, setSessionDuration }: DurationProps) {
  const { t } = useTexts();
  // The value stays in seconds while the label changes unit: 120 is shown as 2 minutes. The
  // parent's starting value should be among these, or no button shows as pressed.
  const options = [
    { seconds: 30, label: t('mindful.pre.seconds-abbrev', { seconds: 30 }) },
    { seconds: 60, label: t('mindful.pre.minutes-abbrev', { minutes: 1 }) },
    { seconds: 120, label: t('mindful.pre.minutes-abbrev', { minutes: 2 }) },
  ];
  return (
    <div className={styles.durations}>
      {options.map(({ seconds, label }) => (
        <button
          key={seconds}
          type="button"
          className={styles.duration}
          aria-pressed={seconds === sessionDuration}
          onClick={() => setSessionDuration(seconds)}
        >
          <Typography weight={600} color="inherit">
            {label}
          </Typography>
        </button>
      ))}
    </div>
  );
}

/**
 * `duration` gathers the two props that the picker needs, and they are passed on untouched.
 */
export function MindfulIntro({ handleBegin, ...duration }: DurationProps & { handleBegin: () => void }) {
  const { t } = useTexts();
  return (
    <div className={styles.column}>
      <CalmAnimation />
      <WebUiTypography variant="headlineSmall" component="h2" color="inverse.text.default" className={styles.title}>
        {t('mindful.title')}
      </WebUiTypography>
      <Typography variant="paragraph" color="fixedWhite" className={styles.description}>
        {t('mindful.description')}
      </Typography>
      <div className={styles.choice}>
        <MindfulDurationPicker {...duration} />
        <Button type="button" variant="pale" isFullWidth onClick={handleBegin}>
          {t('mindful.start')}
        </Button>
      </div>
    </div>
  );
}
