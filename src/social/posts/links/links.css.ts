/*
 * Styles for links within a text and for embedded players, where `media` sets the size of the box
 * and `frame` fills it.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

export const link = componentStyle(
  { color: `var(--link-color, ${colors.textBlue})`, textDecoration: 'underline', textUnderlineOffset: 3 },
  'LinkRenderer__Link',
);

/**
 * 640 by 360 is 16:9. The fixed height holds the place before anything has loaded, so the text
 * below doesn't move.
 */
export const media = componentStyle(
  {
    position: 'relative',
    display: 'block',
    width: '100%',
    maxWidth: 640,
    height: 360,
    margin: '8px auto',
    overflow: 'hidden',
    borderRadius: 5,
    background: colors.fixedBlack,
    cursor: 'default',
    '@media': { [`(max-width: ${appTheme.screens.screenMdMin}px)`]: { height: 180 } },
  },
  'EmbeddedMedia',
);

/**
 * Shared by player and still picture; `cover` crops a still of another shape and doesn't stretch
 * it.
 */
export const frame = componentStyle(
  { display: 'block', width: '100%', height: '100%', border: 0, objectFit: 'cover' },
  'EmbeddedMedia__Frame',
);
