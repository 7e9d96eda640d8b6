/*
 * Lays out the basic boxes in rows: sizes with their icons, shadows, then links and cut-off text,
 * and last the bar at the top of a screen. The sizes are listed by hand, while the shadows are
 * read from the theme. One box has its padding and corners set both by props and by the `restyled`
 * class, which shows which of the two wins.
 */
import { SearchIcon } from '../icons/icons';
import { Box, type BoxProps } from '../primitives/Box';
import { TopBarContainer, TopBarContent } from '../primitives/containers';
import { Typography } from '../primitives/Typography';
import { colors } from '../theme/colors';
import { appTheme } from '../theme/theme';
import { restyled } from './Boxes.css';

/**
 * `as const` keeps the literal names, which `p` and the icon's `size` need. The same five go
 * through both, so padding and icons can be compared.
 */
const sizes = ['xs', 'sm', 'md', 'lg', 'xl'] as const;
/**
 * `Object.keys` gives plain strings, and the cast turns them back into names that `boxShadow`
 * accepts. A shadow added to the theme gets a box here by itself.
 */
const shadows = Object.keys(appTheme.shadows) as (keyof typeof appTheme.shadows)[];

/**
 * The props come last, so a row can change a default: the first one replaces `center` with
 * `flex-end` to stand boxes of different heights on one line.
 */
const Row = (props: BoxProps) => <Box flex flexWrap="wrap" alignItems="center" gap="sm" mb="sm" {...props} />;

/** Sizes, shadows, the boxes that they are for, and what stands at the top of a screen. */
export const Boxes = () => (
  <>
    <Row alignItems="flex-end">
      {sizes.map((size) => (
        <Box key={size} textAlign="center">
          <Box p={size} isInline bgColor="blue" />
          <Typography variant="subtext" as="p">
            {size}
          </Typography>
        </Box>
      ))}
      {sizes.map((size) => (
        <Box key={size} textAlign="center">
          <SearchIcon size={size} />
          <Typography variant="subtext" as="p">
            icon {size}
          </Typography>
        </Box>
      ))}
      <i className="icon icon-lg icon-chevron-up" style={{ color: colors.text }} />
      <i className="icon icon-lg icon-chevron-down" style={{ color: colors.text }} />
    </Row>
    <Row>
      {shadows.map((name) => (
        <Box key={name} p="sm" rounded bgColor="white" boxShadow={name}>
          <Typography variant="small">{name}</Typography>
        </Box>
      ))}
      <Box p="sm" rounded border>
        <Typography variant="small">rounded, border</Typography>
      </Box>
      <Box p="sm" rounded border className={restyled} testId="restyled">
        <Typography variant="small">restyled</Typography>
      </Box>
    </Row>
    <Row>
      <Typography isLink href="#link">
        A link
      </Typography>
      <Typography lineClamp={2} width={160}>
        Two lines of a text that would need four of them, or five
      </Typography>
    </Row>
    <TopBarContainer aria-label="Example">
      <TopBarContent>
        <Typography variant="title3" as="p">
          The top of a screen
        </Typography>
      </TopBarContent>
    </TopBarContainer>
  </>
);
