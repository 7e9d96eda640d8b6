import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './detail.css';

/** Says above a detail pane what stands there. */
export const TitleBar = ({ title, className }: { title: string; className?: string }) => (
  <Typography
    as="div"
    variant="subtitle1"
    textTransform="none"
    textAlign="center"
    className={classNames(styles.titleBar, className)}
  >
    {title}
  </Typography>
);

/** A few words, and a line up to the end. */
export const LabelledDivider = ({ label }: { label: string }) => (
  <Typography as="div" variant="subtext2" color="textMuted" className={styles.labelledDivider}>
    {label}
  </Typography>
);
