/*
 * Styles pictures and videos in a post, and the viewer that shows a picture on the full screen. An
 * absolutely placed playButton takes its bounds from video, which is positioned for that. The
 * viewer is a column: its head keeps its height and the picture gets what is left. space gives a
 * plain number, so strings add the px themselves.
 */
import { colors, withAlpha } from '@/design/theme/colors';
import { componentStyle } from '@/design/theme/layers.css';
import { appTheme } from '@/design/theme/theme';

const { shadows, space } = appTheme;

const centred = { display: 'flex', justifyContent: 'center', marginTop: space(2) } as const;

export const imageButton = componentStyle(
  { ...centred, width: '100%', padding: 0, border: 0, background: 'none', color: 'inherit', cursor: 'pointer' },
  'PostImagePreview',
);

/**
 * With two limits and no fixed size, a picture shrinks in proportion: one of 800 by 1600 shows as
 * 200 by 400.
 */
export const picture = componentStyle(
  { display: 'block', maxWidth: '100%', maxHeight: 400, borderRadius: 5, outline: 'none', cursor: 'pointer' },
  'PostMediaPreview__Picture',
);

export const video = componentStyle({ ...centred, position: 'relative' }, 'PostVideoPreview');

/**
 * Fades in from the starting style, and out once it is inert. It has to stay in the page for those
 * 0.25 seconds, or the way out would not be seen.
 */
export const playButton = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    display: 'grid',
    placeItems: 'center',
    padding: 0,
    border: 0,
    background: 'none',
    cursor: 'pointer',
    transition: 'opacity 0.25s',
    '@starting-style': { opacity: 0 },
    selectors: { '&[inert]': { opacity: 0 } },
  },
  'PlayButton',
);

/**
 * The border counts towards the 80 pixels, which leaves 78 inside.
 */
export const playSign = componentStyle(
  {
    display: 'grid',
    placeItems: 'center',
    boxSizing: 'border-box',
    width: 80,
    height: 80,
    border: `1px solid ${colors.fixedWhite}`,
    borderRadius: '50%',
    background: withAlpha(colors.fixedBlack, 0.3),
  },
  'PlayButton__Sign',
);

/** Exactly centred, the triangle would look too far to the left. */
export const playIcon = componentStyle({ transform: 'translateX(5px)' }, 'PlayButton__Icon');

export const viewer = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    paddingTop: `calc(var(--sat) + ${space(2)}px)`,
    paddingBottom: space(2),
    background: `linear-gradient(${colors.mirage}, ${colors.riverBed})`,
    color: colors.fixedWhite,
  },
  'FullScreenImageViewer',
);

export const viewerHead = componentStyle(
  {
    display: 'flex',
    alignItems: 'center',
    flex: 'none',
    margin: `0 ${space(2)}px ${space(3)}px`,
    vars: { '--fields-color': withAlpha(colors.fixedWhite, 0.7) },
  },
  'FullScreenImageViewer__Head',
);

export const viewerClose = componentStyle({ flex: 'none', borderColor: 'transparent' }, 'FullScreenImageViewer__Close');

export const viewerPicture = componentStyle(
  {
    display: 'grid',
    // Not as high as the picture, which would then be cut off.
    gridTemplate: 'minmax(0, 1fr) / minmax(0, 1fr)',
    placeItems: 'center',
    flex: 1,
    minHeight: 0,
    overflow: 'hidden',
  },
  'FullScreenImageViewer__Middle',
);

/**
 * The percentages refer to the grid cell of viewerPicture, so the picture fits both ways.
 */
export const wholePicture = componentStyle(
  { maxWidth: '100%', maxHeight: '100%', borderRadius: 5, boxShadow: shadows.middle },
  'FullScreenImageViewer__Picture',
);
