import type { ComponentPropsWithRef } from 'react';
import { Box, type BoxProps } from './Box';
import * as styles from './containers.css';
import { classNames } from './styleProps';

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
