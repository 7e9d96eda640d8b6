import type { ComponentPropsWithRef } from 'react';
import { Box, type BoxProps } from './Box';
import * as styles from './containers.css';
import { classNames } from './styleProps';
import { Typography } from './Typography';

/** The part of a screen that scrolls: it has the scroll events, and lists that load on scrolling take its reference. */
export const ContentContainer = ({ className, ...props }: BoxProps) => (
  <Box className={classNames(styles.content, className)} {...props} />
);

/** The bar at the top of a screen, with `TopBarContent` in it. */
export const TopBarContainer = ({ className, ...props }: ComponentPropsWithRef<'nav'>) => (
  <nav className={classNames(styles.topBar, className)} {...props} />
);

export const TopBarContent = ({ className, ...props }: ComponentPropsWithRef<'div'>) => (
  <div className={classNames(styles.topBarContent, className)} {...props} />
);

/** Stays at the bottom of the part that scrolls. */
export const StickyFooter = ({ className, ...props }: BoxProps) => (
  <Box className={classNames(styles.footer, className)} {...props} />
);

/** Fills a detail pane in which nothing is shown yet. */
export const DetailPlaceholderLabel = ({ label }: { label: string }) => (
  <Box flex alignItems="center" justifyContent="center" className={styles.placeholder}>
    <Typography>{label}</Typography>
  </Box>
);
