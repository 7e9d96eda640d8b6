/*
 * Draws a row of five stars from `value`: buttons when a rating can be given, plain spans
 * otherwise. A press only passes the star's number to `onClick`, and the row changes once the
 * parent hands back a new `value`. The one state held here is the star under the pointer, which
 * previews a rating through opacity and colour.
 */
import { useState } from 'react';
import type { IconProps } from '../icons/BaseIcon';
import { StarIcon } from '../icons/icons';
import { Box, type BoxProps } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import type { ColorName } from '../theme/palettes';
import { getSpacing, type SpaceValue } from '../theme/spacing';
import * as styles from './StarRating.css';

type StarRatingProps = Omit<BoxProps, 'onClick'> & {
  value?: number;
  onClick?: (stars: number) => void;
  disabled?: boolean;
  starColor?: ColorName;
  secondaryStarColor?: ColorName;
  secondaryStarOpacity?: number;
  iconSize?: IconProps['size'];
  /** The room after each star. */
  padding?: SpaceValue;
};

/** Up to five stars. The rating never changes by itself. */
export function StarRating({
  value = 0,
  onClick,
  disabled,
  starColor = 'blue',
  secondaryStarColor = starColor,
  secondaryStarOpacity = 0.5,
  iconSize = 'lg',
  padding = 'xs',
  ...props
}: StarRatingProps) {
  // Stars count from 1, so 0 is free to mean that none is pointed at.
  const [pointedAt, setPointedAt] = useState(0);
  // Undefined when disabled or without a handler, which also turns the row from a group of buttons
  // into one labelled image.
  const rate = disabled ? undefined : onClick;
  return (
    <Box flex justifyContent="center" role={rate ? 'group' : 'img'} aria-label={`${value} / 5`} {...props}>
      {[1, 2, 3, 4, 5].map((star) => {
        const isGiven = star <= value;
        // With a value of 4 and the pointer on 2, stars 1 and 2 stay opaque while 3 and 4 fade.
        const isFull = isGiven && (!pointedAt || star <= pointedAt);
        const look = {
          className: classNames(styles.star, rate && styles.pressable),
          style: { padding: 0, paddingInlineEnd: getSpacing(padding), opacity: isFull ? 1 : secondaryStarOpacity },
        };
        // With a value of 2 and the pointer on 4, stars 3 and 4 take the main colour but stay
        // faded, as they aren't given yet.
        const icon = <StarIcon size={iconSize} color={isGiven || star <= pointedAt ? starColor : secondaryStarColor} />;
        if (!rate) {
          return (
            <span key={star} {...look}>
              {icon}
            </span>
          );
        }
        return (
          <button
            key={star}
            type="button"
            aria-label={String(star)}
            aria-pressed={star === value}
            onClick={() => rate(star)}
            onPointerEnter={() => setPointedAt(star)}
            onPointerLeave={() => setPointedAt(0)}
            {...look}
          >
            {icon}
          </button>
        );
      })}
    </Box>
  );
}
