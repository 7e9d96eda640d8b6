/*
 * Stacks a picture or icon, a title, a description and the children in a centred column inside a
 * padded box. The parts that are not given are left out. Other box props go to the outer box after
 * the defaults, so a caller can replace its padding, colour or border; `gap` goes to the inner
 * column.
 */
import type { ComponentType, ReactNode } from 'react';
import type { IconProps } from '../icons/BaseIcon';
import { Box, type BoxProps } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import type { ColorName } from '../theme/palettes';
import { WebUiTypography } from '../webUi/WebUiTypography';
import * as styles from './EmptyStateCard.css';

type EmptyStateCardProps = Omit<BoxProps, 'title'> & {
  icon?: ComponentType<IconProps>;
  iconColor?: ColorName;
  /** Shown instead of the icon. */
  image?: ReactNode;
  title?: ReactNode;
  description?: ReactNode;
  /**
   * Switches three things together: the white fill, the border and the round ground behind the
   * icon.
   */
  showBackground?: boolean;
  /**
   * Limits title and description, each in its own box; the children keep their full width.
   */
  maxTextWidth?: number | string;
  isFullScreen?: boolean;
};

/** Says what would be here, and offers the next step. */
export function EmptyStateCard({
  icon: Icon,
  iconColor = 'text',
  image,
  title,
  description,
  showBackground = true,
  maxTextWidth = '100%',
  gap = 1,
  isFullScreen,
  className,
  children,
  ...props
}: EmptyStateCardProps) {
  // Used only while `image` is null or undefined.
  const icon = Icon && (
    <div className={showBackground ? styles.iconBackground : undefined}>
      <Icon size="xl" color={iconColor} />
    </div>
  );
  return (
    <Box
      rounded
      p={6}
      bgColor={showBackground ? 'white' : undefined}
      border={showBackground}
      className={classNames(isFullScreen && styles.fullScreen, className)}
      {...props}
    >
      <Box flex flexDirection="column" alignItems="center" justifyContent="center" textAlign="center" gap={gap}>
        {image ?? icon}
        {title && (
          <Box style={{ maxWidth: maxTextWidth }}>
            <WebUiTypography variant="titleLarge" component="h2">
              {title}
            </WebUiTypography>
          </Box>
        )}
        {description && (
          <Box style={{ maxWidth: maxTextWidth }}>
            <Typography variant="small" color="textMuted">
              {description}
            </Typography>
          </Box>
        )}
        {children}
      </Box>
    </Box>
  );
}
