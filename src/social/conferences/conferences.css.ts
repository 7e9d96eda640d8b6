/*
 * Styles the session's header and details and the dialog for upcoming sessions. Spacing comes from
 * the theme, and each style carries a readable label.
 */
import { acrossDialog } from '@/design/dialogs/Dialog.css';
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem, textStyle } from '@/design/theme/theme';

const { mixins, screenMaxWidth, space } = appTheme;

/** As high as with a button, so that the words never cover the things at the foot of the picture. */
export const lower = screenStyle(
  { display: 'grid', placeItems: 'center', boxSizing: 'border-box', minHeight: rem(88), padding: space(3) },
  'ConferenceHeader__Lower',
);

/**
 * A column of plain 1fr would grow with a long address that can't wrap. The minimum of 0 lets it
 * shrink, so that the address is cut off instead.
 */
export const details = screenStyle(
  {
    boxSizing: 'border-box',
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 1fr)',
    gap: space(2),
    width: '100%',
    maxWidth: screenMaxWidth,
    marginInline: 'auto',
    padding: space(3),
  },
  'ConferenceDetails',
);
export const detail = screenStyle({ display: 'flex', gap: 12 }, 'ConferenceDetails__Detail');
/**
 * The pre-line value keeps the line breaks of a text but merges its blanks.
 */
export const detailText = screenStyle(
  { ...mixins.wordBreak, minWidth: 0, whiteSpace: 'pre-line' },
  'ConferenceDetails__Text',
);

export const linkRow = screenStyle({ display: 'flex', alignItems: 'center', gap: space() }, 'ConferenceLink');
/**
 * The dots need hidden overflow and nowrap together, and a flex item shrinks below its content
 * only with a minWidth of 0.
 */
const oneLine = {
  ...textStyle(16, 24, 400),
  minWidth: 0,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
} as const;
export const noLink = screenStyle({ ...oneLine, color: colors.text }, 'ConferenceLink__Text');
export const link = screenStyle(
  {
    ...oneLine,
    color: colors.textBlue,
    textDecoration: 'none',
    ':hover': { textDecoration: 'underline' },
  },
  'ConferenceLink__Link',
);

/**
 * The negative margin pulls the picture up towards the dialog's edge.
 */
export const banner = screenStyle(
  {
    ...acrossDialog,
    height: 132,
    marginBlock: `${-space(5)}px ${space(3)}px`,
    backgroundPosition: 'center',
    backgroundSize: 'cover',
  },
  'UpcomingConferenceDialog__Banner',
);
export const viewDetails = screenStyle({ marginTop: space(2) }, 'UpcomingConferenceDialog__ViewDetails');
