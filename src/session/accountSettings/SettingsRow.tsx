/*
 * Lays out the rows of the settings and the boxes around them. A row becomes a link, a plain block
 * or a button, depending on what it is given, with the same content and look each time. The boxes
 * add their own class to that of the caller and pass the rest on to `Box`.
 */
import type { ReactNode } from 'react';
import { ChevronRightIcon } from '@/design/icons/icons';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { StyledLink } from '@/design/primitives/links';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './settings.css';

/** Holds rows that belong together. */
export const SettingsGroup = ({ className, ...props }: BoxProps) => (
  <Box className={classNames(styles.group, className)} {...props} />
);

type SettingsRowProps = {
  /** An address inside the app. */
  to?: string;
  onClick?: () => void;
  /** Without either, a `NativeSelect` among the children takes the press. */
  children: ReactNode;
};

/** Leads on. */
export function SettingsRow({ to, onClick, children }: SettingsRowProps) {
  const content = (
    <>
      <Typography>{children}</Typography>
      <ChevronRightIcon size="sm" color="textMuted" className={styles.rowIcon} />
    </>
  );
  // An address wins over `onClick`, which then runs on the link as well.
  if (to) {
    return (
      <StyledLink to={to} onClick={onClick} className={styles.row}>
        {content}
      </StyledLink>
    );
  }
  // A `select` may not stand inside a button, so a row that leaves the press to one is a `div`.
  if (!onClick) return <div className={styles.row}>{content}</div>;
  return (
    <button type="button" onClick={onClick} className={styles.row}>
      {content}
    </button>
  );
}

export const SettingsCard = ({ className, ...props }: BoxProps) => (
  <Box className={classNames(styles.card, className)} {...props} />
);
