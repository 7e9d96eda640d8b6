import {
  Children,
  type ComponentPropsWithRef,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
} from 'react';
import { Image } from '../media/Image';
import { useStandIn } from '../media/missingPictures';
import { Box } from '../primitives/Box';
import { classNames, styleProps } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import * as styles from './Avatar.css';

type AvatarProps = Omit<ComponentPropsWithRef<'span'>, 'color'> & {
  size?: keyof typeof styles.sizes;
  /** "normal", "primary", or any colour. Unless given, someone with a name has a colour of their own. */
  color?: string;
  src?: string;
  /** Who it is. */
  alt?: string;
  /** It holds a picture of its own, which needs no ground. */
  isImage?: boolean;
  testId?: string;
  /** Shown where there is no picture; else the first letters of the name are. */
  children?: ReactNode;
};

const LOOKS: Record<string, { background: string; color: string }> = {
  normal: { background: colors.grey, color: colors.text },
  primary: { background: colors.navy, color: colors.fixedWhite },
};

/** Fills for people without a picture. */
export const avatarColors = [
  '#58b99e',
  '#8548a8',
  '#de8cbd',
  '#4a9e86',
  '#b14434',
  '#ca75aa',
  '#eac645',
  '#925cb1',
  '#e99b89',
  '#e7a03c',
  '#d75745',
  '#9da382',
  '#65c97a',
  '#818c8d',
  '#af935e',
  '#55ab68',
  '#2d3a4a',
  '#9d483b',
  '#c45c24',
  '#5296d5',
  '#437eb4',
];

/** Those on which white letters can be read. */
const READABLE = ['#8548a8', '#b14434', '#925cb1', '#2d3a4a', '#9d483b'];

/** Always the same for the same name. */
const colorOfPerson = (name: string) =>
  READABLE[[...name].reduce((sum, letter) => sum + (letter.codePointAt(0) ?? 0), 0) % READABLE.length];

/** "AL" for "Ada King Lovelace". */
const initialsOf = (name: string) =>
  name
    .trim()
    .split(/\s+/)
    .filter((_, i, { length }) => i === 0 || i === length - 1)
    .map((word) => [...word][0])
    .join('')
    .toUpperCase();

/** A person's picture or initials. */
export function Avatar({
  size = 'sm',
  alt,
  color = (alt && colorOfPerson(alt)) || 'normal',
  src,
  isImage,
  testId = 'avatar',
  className,
  style,
  children,
  ...rest
}: AvatarProps) {
  const [isMissing, onError] = useStandIn(src);
  const look = LOOKS[color] ?? { background: color, color: colors.fixedWhite };
  return (
    <span
      {...(alt && isMissing && { role: 'img', 'aria-label': alt })}
      {...rest}
      {...styleProps(isImage ? {} : look, classNames(styles.avatar, styles.sizes[size], className), style)}
      data-testid={testId}
    >
      {isMissing ? (
        children || (alt && initialsOf(alt))
      ) : (
        <Image src={src} alt={alt} className={styles.picture} onError={onError} />
      )}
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
  const isSmall = size === 'sm' || size === 'md';
  const overlap = isSmall ? styles.overlapLittle : styles.overlap;
  return (
    // The first one has none to overlap.
    <Box flex pl={isSmall ? 0.75 : 1} className={styles.group}>
      {avatars
        .slice(0, maxItems)
        .map((avatar) => cloneElement(avatar, { size, className: classNames(overlap, avatar.props.className) }))}
      {count > maxItems && (
        <Avatar size={size} className={classNames(overlap, styles.rest)}>
          +{count - maxItems}
        </Avatar>
      )}
    </Box>
  );
}
