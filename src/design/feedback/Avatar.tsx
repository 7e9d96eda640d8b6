import {
  Children,
  type ComponentPropsWithRef,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
} from 'react';
import { Image } from '../media/Image';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import * as styles from './Avatar.css';

type AvatarProps = Omit<ComponentPropsWithRef<'span'>, 'color'> & {
  size?: keyof typeof styles.sizes;
  /** "normal", "primary", or any colour. */
  color?: string;
  src?: string;
  alt?: string;
  testId?: string;
  /** Letters or a count, where there is no picture. */
  children?: ReactNode;
};

const LOOKS: Record<string, { background: string; color: string }> = {
  normal: { background: colors.grey, color: colors.text },
  primary: { background: colors.navy, color: colors.fixedWhite },
};

/** A person's picture or initials. */
export function Avatar({
  size = 'sm',
  color = 'normal',
  src,
  alt,
  testId = 'avatar',
  children,
  ...props
}: AvatarProps) {
  const { className, style, ...rest } = props;
  const look = LOOKS[color] ?? { background: color, color: colors.fixedWhite };
  return (
    <span
      {...rest}
      className={classNames(styles.avatar, styles.sizes[size], className)}
      style={{ ...look, ...style }}
      data-testid={testId}
    >
      {src ? <Image src={src} alt={alt} className={styles.picture} /> : children}
    </span>
  );
}

type AvatarGroupProps = {
  maxItems?: number;
  size?: AvatarProps['size'];
  /** How many there are, when not all are given. */
  totalCount?: number;
  children: ReactNode;
};

/** Avatars that overlap, and how many more there are. */
export function AvatarGroup({ maxItems = 3, size = 'sm', totalCount, children }: AvatarGroupProps) {
  const avatars = Children.toArray(children).filter((child): child is ReactElement<AvatarProps> =>
    isValidElement(child),
  );
  const count = totalCount ?? avatars.length;
  const style = { marginLeft: size === 'sm' || size === 'md' ? -6 : -8 };
  return (
    <Box flex className={styles.group}>
      {avatars
        .slice(0, maxItems)
        .map((avatar) =>
          cloneElement(avatar, { size, style, className: classNames(styles.overlap, avatar.props.className) }),
        )}
      {count > maxItems && (
        <Avatar size={size} style={style} className={classNames(styles.overlap, styles.rest)}>
          +{count - maxItems}
        </Avatar>
      )}
    </Box>
  );
}
