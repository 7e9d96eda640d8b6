/*
 * The last screen of the exercise, with one button below its closing words. Given `onStartLesson`,
 * the button goes on to the lesson; without it, the button only closes. Both ways run
 * `handleClose`, through which the modal reports the session.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Button, IconButton } from '@/design/controls/Button';
import { VideoIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { CalmAnimation } from './CalmAnimation';
import * as styles from './mindful.css';

/**
 * Whether `onStartLesson` is present decides which of the two buttons is drawn.
 */
type MindfulOutroProps = { handleClose: () => void; onStartLesson?: () => void };

export function MindfulOutro({ handleClose, onStartLesson }: MindfulOutroProps) {
  const { t } = useTexts();
  const startLesson = () => {
    // Closing comes first, so the session is reported and the dialog told to close before the
    // lesson starts.
    handleClose();
    onStartLesson?.();
  };
  return (
    <div className={classNames(styles.column, styles.outro)}>
      <CalmAnimation />
      <WebUiTypography variant="headlineSmall" component="h2" color="inverse.text.default" className={styles.title}>
        {t('mindful.outro.title')}
      </WebUiTypography>
      <Typography variant="paragraph" color="fixedWhite" className={styles.description}>
        {t('mindful.outro.description')}
      </Typography>
      <div className={styles.choice}>
        {onStartLesson ? (
          <IconButton type="button" variant="pale" isFullWidth icon={VideoIcon} onClick={startLesson}>
            {t('mindful.outro.start-lesson')}
          </IconButton>
        ) : (
          <Button type="button" variant="pale" isFullWidth onClick={handleClose}>
            {t('mindful.outro.back')}
          </Button>
        )}
      </div>
    </div>
  );
}
