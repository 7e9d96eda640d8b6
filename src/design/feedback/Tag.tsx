/*
 * Draws a short label on a tint, with a text colour chosen to match unless the caller names one.
 * With an `onClick` it also takes on the props of `asButton` and a pointer cursor. Those props
 * come before the caller's, so the caller can override them.
 */
import { Box, type BoxProps } from '../primitives/Box';
import { styleProps } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import { colors, withAlpha } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { asButton } from '../utilities/asButton';

export type TagProps = BoxProps & { label: string; background?: ColorName; text?: ColorName };

/** Words that can be read on a tint of the colour. */
const TEXT_COLORS: Partial<Record<ColorName, ColorName>> = {
  blue: 'textBlue',
  navy: 'fixedWhite',
  orange: 'textOrange',
  purple: 'purple',
  green: 'green',
  red: 'red',
};

/** A small label in a colour. */
export function Tag({ label, background = 'greyActive', text, className, style, children, ...props }: TagProps) {
  // Navy is filled solid and gets white words from `TEXT_COLORS`. Other colours are thinned to a
  // tenth: `red` gives red words on a tint of red at 0.1. A background missing from that table
  // leaves the text colour undefined.
  const fill = background === 'navy' ? colors.navy : withAlpha(colors[background], 0.1);
  return (
    <Box
      isInline
      rounded
      textAlign="center"
      px={0.75}
      py={0.25}
      {...(props.onClick && asButton)}
      {...props}
      {...styleProps({ background: fill, cursor: props.onClick && 'pointer' }, className, style)}
    >
      <Typography variant="subtitle2" as="span" color={text ?? TEXT_COLORS[background]}>
        {label}
      </Typography>
      {children}
    </Box>
  );
}
