/*
 * Holds the styles of the observation screens: QR code, submission cards, assessor feedback,
 * results list, search bar and filter dialog. Sizes that should follow the text are in `rem`,
 * while gaps and padding come from `space`. Many boxes set `minWidth: 0` or `minmax(0, 1fr)`,
 * because flex and grid children otherwise refuse to become narrower than their content, and the
 * cut-off with an ellipsis would not happen.
 */
import { colors } from '@/design/theme/colors';
import { componentStyle, screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { mixins, screenMaxWidth, shadows, space } = appTheme;

/**
 * Gives `column` and `searchRow` the same greatest width and the same middle. With `border-box`
 * their padding counts within the 100%; otherwise they would stick out of their parent.
 */
const centred = { boxSizing: 'border-box', width: '100%', maxWidth: screenMaxWidth, marginInline: 'auto' } as const;

/**
 * A literal white instead of a theme colour, so the black squares keep their contrast in dark
 * schemes.
 */
export const qrCode = screenStyle(
  { display: 'grid', width: 200, padding: space(2), borderRadius: 8, background: '#fff' },
  'ObservationHeader__QrCode',
);
/** Ends above the things at the foot of the picture. */
export const invitation = screenStyle(
  { marginBottom: space(5), textAlign: 'center', textWrap: 'pretty' },
  'ObservationHeader__Invitation',
);

/**
 * A plain `1fr` would let one long word widen the column past the screen.
 */
export const column = screenStyle(
  { ...centred, display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: space(), padding: space(2) },
  'ObservationColumn',
);

/**
 * Without an ancestor that sets `--toolbar-room`, the padding is 0.
 */
export const ground = screenStyle(
  { boxSizing: 'border-box', paddingTop: 'var(--toolbar-room, 0px)', background: colors.lightGrey },
  'ObservationFeedback',
);
/**
 * `--title-case` has no fallback: where it is unset, the title inherits its case from the parent.
 */
export const titleBar = screenStyle(
  { minHeight: rem(64), marginBottom: 0, borderBottom: `1px solid ${colors.grey}`, textTransform: 'var(--title-case)' },
  'ObservationFeedback__TitleBar',
);

/**
 * Hiding the overflow cuts the header and rows to the rounded corners. It also cuts outlines,
 * which is why `pressable` draws its own inwards.
 */
export const card = componentStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    overflow: 'hidden',
    border: `1px solid ${colors.grey}`,
    borderRadius: 8,
    background: colors.white,
  },
  'SubmissionCard',
);
/**
 * `space` gives a bare number: inside a template string it needs `px`, while a numeric property
 * gets the unit by itself.
 */
export const cardHeader = componentStyle(
  { display: 'flex', alignItems: 'center', gap: 12, padding: `12px ${space(2)}px` },
  'SubmissionCardHeader',
);
/**
 * The grey shows when the header sets neither picture nor colour. `cover` fills the square and
 * crops a picture of another shape.
 */
export const picture = componentStyle(
  {
    flex: 'none',
    width: 40,
    height: 40,
    borderRadius: 4,
    backgroundColor: colors.lightGrey,
    backgroundPosition: 'center',
    backgroundSize: 'cover',
  },
  'SubmissionCardHeader__Picture',
);
/**
 * The basis grows with the text size. Once it and `outcome` no longer fit side by side, the latter
 * wraps to the next line.
 */
export const texts = componentStyle({ flex: `1 1 ${rem(104)}`, minWidth: 0 }, 'SubmissionCard__Texts');
export const oneLine = componentStyle(
  { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  'SubmissionCard__OneLine',
);
/** With large text, how it went moves below the date. */
export const item = componentStyle(
  {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    padding: space(2),
    selectors: { '* + &': { borderTop: `1px solid ${colors.lightGrey}` } },
  },
  'SubmissionCardItem',
);
/**
 * The negative offset keeps the focus outline inside the row, where the card can't clip it.
 */
export const pressable = componentStyle(
  { cursor: 'pointer', ':focus-visible': { outlineOffset: -2 } },
  'SubmissionCardItem--pressable',
);
export const line = componentStyle({ display: 'flex', alignItems: 'center', gap: space() }, 'SubmissionCardItem__Line');
/**
 * The automatic margin holds this at the far end of the row, also after it has wrapped.
 */
export const outcome = componentStyle(
  { display: 'flex', alignItems: 'center', gap: 12, maxWidth: '100%', marginInlineStart: 'auto' },
  'SubmissionCardItem__Outcome',
);

export const feedback = componentStyle(
  { display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: space(), marginTop: space(2) },
  'AssessorFeedback',
);
/**
 * `pre-line` keeps the line breaks of the feedback but folds repeated spaces.
 */
export const feedbackText = componentStyle(
  { ...mixins.wordBreak, padding: space(2), whiteSpace: 'pre-line' },
  'AssessorFeedback__Text',
);
/**
 * A grid child fills its column by default; from medium screens on, the button keeps its own
 * width.
 */
export const download = componentStyle(
  {
    marginTop: space(),
    '@media': { [`(min-width: ${appTheme.screens.screenMdMin}px)`]: { justifySelf: 'start' } },
  },
  'AssessorFeedback__Download',
);

export const results = screenStyle(
  { display: 'flex', flexDirection: 'column', height: '100%', background: colors.lightGrey },
  'ObservationResults',
);
/**
 * Takes the height that the search bar leaves. Without `minHeight: 0` the list could not become
 * shorter than its content.
 */
export const resultsList = screenStyle({ flex: '1 1 0', minHeight: 0 }, 'ObservationResults__List');
export const searchBar = screenStyle(
  { position: 'relative', zIndex: 21, background: colors.white, boxShadow: shadows.shallow },
  'ObservationSearchBar',
);
export const searchRow = screenStyle(
  { ...centred, display: 'flex', alignItems: 'center', gap: space(), minHeight: 72, padding: `12px ${space(2)}px` },
  'ObservationSearchBar__Row',
);
export const searchField = screenStyle({ flex: 1, minWidth: 0, maxWidth: 440 }, 'ObservationSearchBar__Field');
export const leaveSearch = screenStyle({ flex: 'none' }, 'ObservationSearchBar__Leave');
export const filterButton = screenStyle({ flex: 'none', color: colors.text }, 'ObservationSearchBar__Filter');

/** Full screen on phones, where the dialog has its own width. */
export const filterDialog = screenStyle(
  {
    display: 'flex',
    flexDirection: 'column',
    padding: 0,
    '@media': { '(min-width: 744px)': { width: 'min(700px, 90%)' } },
  },
  'ObservationFilterDialog',
);
export const filterHead = screenStyle(
  {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 64,
    padding: `0 ${space(2)}px`,
    borderBottom: `1px solid ${colors.grey}`,
  },
  'ObservationFilterDialog__Head',
);
/**
 * Changes to two columns at 744px, the width at which `filterDialog` stops filling the screen, so
 * the two numbers belong together. `start` keeps the rows from stretching over the free height.
 */
export const filterOptions = screenStyle(
  {
    flex: 1,
    display: 'grid',
    alignContent: 'start',
    gap: space(2),
    padding: space(3),
    '@media': { '(min-width: 744px)': { gridTemplateColumns: '1fr 1fr' } },
  },
  'ObservationFilterOptions',
);
export const filterFoot = screenStyle(
  { display: 'flex', justifyContent: 'center', padding: space(3) },
  'ObservationFilterDialog__Foot',
);
export const applyFilters = screenStyle({ width: '100%', maxWidth: 240 }, 'ObservationFilterDialog__Apply');
