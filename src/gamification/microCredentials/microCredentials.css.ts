/*
 * Styles for the list of micro-credentials, its loading panel, the cards and the share dialog. The
 * card and the panel spread the same sheet, so a change to its border, corners or background
 * reaches both.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { mixins, sizes, space } = appTheme;

const sheet = {
  border: `1px solid ${colors.grey}`,
  borderRadius: 2 * sizes.borderRadius,
  background: colors.white,
} as const;

/**
 * With border-box the 480 includes the padding, so the cards themselves stay narrower than that.
 */
export const list = screenStyle(
  {
    display: 'grid',
    gap: space(2),
    boxSizing: 'border-box',
    maxWidth: 480,
    marginInline: 'auto',
    padding: space(2),
  },
  'MicroCredentials__List',
);
export const loading = screenStyle(
  { ...sheet, display: 'flex', justifyContent: 'center', padding: space(3) },
  'MicroCredentials__Loading',
);

export const card = screenStyle(
  { ...sheet, display: 'flex', alignItems: 'center', padding: `${space(0.5)}px ${space()}px` },
  'MicroCredentialCard',
);
/**
 * A long text beside it can't squeeze the picture, and contain fits the whole image in the square
 * without distorting it.
 */
export const picture = screenStyle(
  { flex: 'none', width: 66, height: 66, objectFit: 'contain' },
  'MicroCredentialCard__Picture',
);
/**
 * By default a flex item does not shrink below its content. With minWidth 0 it can, so a long word
 * can't push the share button out of the card.
 */
export const words = screenStyle(
  { ...mixins.wordBreak, flex: 1, minWidth: 0, marginInlineStart: space(2), marginInlineEnd: space() },
  'MicroCredentialCard__Words',
);
/** Keeps its place while there is nothing to share. */
export const share = screenStyle(
  {
    flex: 'none',
    display: 'grid',
    placeItems: 'center',
    width: rem(44),
    height: rem(44),
    padding: 0,
    border: 0,
    background: 'none',
    cursor: 'pointer',
    selectors: { '&:disabled': { visibility: 'hidden' } },
  },
  'MicroCredentialCard__Share',
);

export const dialog = screenStyle(
  { padding: `${space(5)}px ${space(4)}px ${space(4)}px` },
  'MicroCredentialShareDialog',
);
