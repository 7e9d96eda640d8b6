/*
 * Lays out the top of an observation: name and description above, the QR code with its caption
 * below. The style configuration is turned into a look for ActivityHeader, and the texts inherit
 * their colour instead of setting one.
 */
import { lessonStyleOf } from '@/courseware/styles';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { ActivityHeader } from '../activities/ActivityHeader';
import * as styles from '../activities/header.css';
import { invitation } from './observations.css';
import { QrCode } from './QrCode';
import type { Observation } from './state';

/**
 * Texts and address come in ready-made; the header does no translation or store lookup itself.
 */
type ObservationHeaderProps = {
  name: string;
  description: string;
  subtitle: string;
  /** What the assessor's camera opens. */
  qrCodeURL: string;
  /**
   * Tied to the field of Observation, so that a change to its type is checked here as well.
   */
  config: Observation['styleConfiguration'];
};

export function ObservationHeader({ name, description, subtitle, qrCodeURL, config }: ObservationHeaderProps) {
  return (
    <ActivityHeader look={lessonStyleOf(config)}>
      <div className={styles.upper}>
        <WebUiTypography
          variant="headlineSmall"
          component="h1"
          color="inherit"
          clamp={2}
          className={styles.title}
          testId="observation-title"
        >
          {name}
        </WebUiTypography>
        {description && (
          <Typography as="p" variant="paragraph" color="inherit" m={0} className={styles.description}>
            {description}
          </Typography>
        )}
      </div>
      <div className={styles.lower}>
        <QrCode text={qrCodeURL} />
        <Typography as="p" variant="small" color="inherit" m={0} className={invitation}>
          {subtitle}
        </Typography>
      </div>
    </ActivityHeader>
  );
}
