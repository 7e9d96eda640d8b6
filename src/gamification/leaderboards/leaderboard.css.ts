/*
 * Styles the podium, the list and the frame around them. Height is handed down through nested flex
 * columns, and minHeight 0 on the way lets each shrink below its content; without it the inner
 * boxes would grow instead of scroll. Enlarged text is met with rem sizes, container queries and
 * widths that may shrink.
 */
import { colors } from '@/design/theme/colors';
import { screenStyle } from '@/design/theme/layers.css';
import { appTheme, rem } from '@/design/theme/theme';

const { space } = appTheme;
/**
 * Shared by the learner's own place and the box of the others, so that their corners match.
 */
const radius = 2 * appTheme.sizes.borderRadius;

export const leaderboard = screenStyle(
  { flex: '1 1 auto', minHeight: 0, display: 'flex', flexDirection: 'column', width: '100%' },
  'Leaderboard',
);

/** Faces, scores and names have a line of their own: a long name lifts nobody above the winner. */
export const podium = screenStyle(
  {
    flex: 'none',
    containerType: 'inline-size',
    display: 'grid',
    gridTemplateRows: 'auto auto auto',
    gridAutoColumns: `minmax(0, ${rem(160)})`,
    justifyContent: 'center',
    padding: space(2),
    background: colors.white,
  },
  'TopThree',
);
export const place = screenStyle(
  {
    display: 'grid',
    gridRow: '1 / 4',
    gridTemplateRows: ['1fr auto auto', 'subgrid'],
    gridTemplateColumns: 'minmax(0, 1fr)',
    justifyItems: 'center',
    padding: '0 4px',
    textAlign: 'center',
    overflowWrap: 'anywhere',
    hyphens: 'auto',
  },
  'TopThree__Place',
);
/**
 * Resting at the end of its row, the smaller pictures stand on the same line as the winner's.
 */
export const face = screenStyle(
  { alignSelf: 'end', display: 'flex', flexDirection: 'column', alignItems: 'center', maxWidth: '100%' },
  'TopThree__Face',
);
/** The coin takes the middle of its picture, and the sparkles the rest. */
export const medal = screenStyle({ flex: 'none', display: 'block', width: 64, height: 64 }, 'Medal');
/**
 * Of its 64 pixels in height the medal takes up only 64 - 12 - 28 = 24, and the lower 28 lie over
 * the picture. The position is there for zIndex, which keeps the medal on top.
 */
export const podiumMedal = screenStyle({ position: 'relative', zIndex: 1, margin: '-12px 0 -28px' }, 'TopThree__Medal');

/** Three stand beside each other, however large the text. */
export const picture = screenStyle({ maxWidth: '100%', height: 'auto', aspectRatio: '1' }, 'TopThree__Picture');

/** Large text leaves a third of a phone for six digits. */
export const points = screenStyle(
  {
    fontSize: rem(14),
    whiteSpace: 'nowrap',
    '@supports': { '(width: 1cqi)': { fontSize: `min(${rem(14)}, 7cqi)` } },
  },
  'TopThree__Points',
);

/**
 * May shrink like its parent, so that the list inside gets a limit to scroll within.
 */
export const ranks = screenStyle(
  {
    flex: '1 1 auto',
    minHeight: 0,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    padding: `0 ${space(2)}px ${space(2)}px`,
    background: colors.lightGrey,
  },
  'Leaderboard__Ranks',
);
export const tabs = screenStyle({ flex: 'none', padding: 0 }, 'Leaderboard__Tabs');
export const tabBar = screenStyle({ border: 0 }, 'Leaderboard__TabBar');
/**
 * The selected state sits on the parent, so the title must stay a direct child of the element with
 * aria-selected.
 */
export const tabTitle = screenStyle(
  { color: colors.text, selectors: { '[aria-selected="true"] > &': { color: colors.textBlue } } },
  'Leaderboard__TabTitle',
);

/** Only the box of the others scrolls. */
export const ranking = screenStyle(
  {
    flex: '0 1 auto',
    minHeight: 0,
    display: 'flex',
    flexDirection: 'column',
    gap: space(2),
    width: '100%',
    maxWidth: 601,
    maxHeight: '100dvh',
    marginTop: space(2),
  },
  'LeaderboardRanking',
);
export const mine = screenStyle(
  {
    flex: 'none',
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space(),
    padding: `${space(1.5)}px ${space(2)}px`,
    border: `1px solid ${colors.blue}`,
    borderRadius: radius,
    background: colors.white,
  },
  'SummaryRankingItem',
);
/**
 * The auto margin takes up the free room and pushes the score to the end of its line, whichever
 * way the text runs.
 */
export const score = screenStyle({ marginInlineStart: 'auto' }, 'LeaderboardRanking__Score');

/**
 * Kept in brackets and without calc, as it serves both as a factor and right after the word calc.
 * At a root size of 16px it is 16 + 40 = 56px.
 */
const rowHeight = '(16px + 2.5rem)';

/**
 * At least three rows stay visible, or fewer if there are fewer: 2 rows give 112px, 10 rows give
 * 168px at the usual root size. The element must set --rows, or the minimum is lost. This box is
 * also the container whose width rowPicture asks about.
 */
export const others = screenStyle(
  {
    containerType: 'inline-size',
    boxSizing: 'border-box',
    // Where there is hardly any room, the page scrolls too.
    minHeight: `calc(min(3, var(--rows)) * ${rowHeight})`,
    margin: 0,
    padding: 0,
    overflowY: 'auto',
    listStyle: 'none',
    border: `1px solid ${colors.grey}`,
    borderRadius: radius,
    background: colors.white,
  },
  'OtherParticipantsContainer',
);
/**
 * The line is drawn only between neighbours, so none doubles the border of the box at the top.
 */
export const row = screenStyle(
  {
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    gap: space(1.5),
    minHeight: `calc${rowHeight}`,
    padding: `0 ${space(2)}px`,
    color: colors.text,
    selectors: { '& + &': { borderTop: `1px solid ${colors.grey}` } },
  },
  'LeaderboardRankingItem',
);
/**
 * An inset shadow takes no room, unlike a border, so the row keeps its height. Must come after
 * row, since both set the colour and the later one wins.
 */
export const me = screenStyle(
  { color: colors.textBlue, boxShadow: `inset 0 0 0 1px ${colors.blue}` },
  'LeaderboardRankingItem--me',
);
/** With large text, the name needs its room. */
export const rowPicture = screenStyle(
  { '@container': { [`(width < ${rem(200)})`]: { display: 'none' } } },
  'LeaderboardRankingItem__Picture',
);
export const order = screenStyle(
  { flex: 'none', display: 'flex', justifyContent: 'center', minWidth: rem(24) },
  'RankingOrder',
);
/**
 * Takes 20 pixels off each side, so a medal of 64 counts as 24: it fits the column of the numbers
 * and does not make its row higher.
 */
export const orderMedal = screenStyle({ margin: '-20px' }, 'RankingOrder__Medal');
/**
 * A flex item does not shrink below its text by default; without minWidth 0 a long name would push
 * the score out instead of ending in an ellipsis.
 */
export const name = screenStyle(
  { minWidth: 0, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' },
  'LeaderboardRankingItem__Name',
);

/** A ranking, and below it what leads on. */
export const frame = screenStyle(
  { display: 'flex', flexDirection: 'column', height: '100%', background: colors.white },
  'LeaderboardFrame',
);
/**
 * Takes the height that the footer leaves and scrolls within it, so the footer stays in place.
 */
export const main = screenStyle(
  {
    flex: '1 1 0',
    minHeight: 0,
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    overflowY: 'auto',
    background: colors.lightGrey,
  },
  'LeaderboardFrame__Main',
);
/**
 * Must not shrink, or a long ranking above could squeeze the button.
 */
export const footer = screenStyle(
  {
    flex: 'none',
    display: 'flex',
    justifyContent: 'center',
    padding: `${space(2)}px ${space(3)}px calc(${space(2)}px + var(--sab))`,
    borderTop: `1px solid ${colors.grey}`,
    background: colors.white,
  },
  'LeaderboardFrame__Footer',
);
export const close = screenStyle({ minWidth: rem(160) }, 'LeaderboardSummary__Close');
export const toCourse = screenStyle(
  { width: '100%', '@media': { [`(min-width: ${rem(appTheme.screens.screenMdMin)})`]: { width: rem(160) } } },
  'LeaderboardScreen__ToCourse',
);
export const summaryTitle = screenStyle(
  {
    flex: 'none',
    boxSizing: 'border-box',
    width: '100%',
    padding: `${space(3)}px ${space(2)}px ${space(2)}px`,
    background: colors.white,
  },
  'LeaderboardSummary__Title',
);
