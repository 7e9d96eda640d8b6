import { Typography } from '@/design/primitives/Typography';
import * as styles from './detail.css';

/** Says above a detail pane what stands there. */
export const TitleBar = ({ title }: { title: string }) => (
  <Typography as="div" variant="subtitle1" textTransform="none" textAlign="center" className={styles.titleBar}>
    {title}
  </Typography>
);

/** A few words, and a line up to the end. */
export const LabelledDivider = ({ label }: { label: string }) => (
  <Typography as="div" variant="subtext2" color="textMuted" className={styles.labelledDivider}>
    {label}
  </Typography>
);
