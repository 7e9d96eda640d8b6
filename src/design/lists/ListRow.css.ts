/*
 * Lays out a list row as a line of picture, words and end sign inside one button. The row is the
 * box that clips and holds the dividing line, while the button carries padding, hover and focus.
 * The words take the width that is left and are the container that title and description measure
 * themselves against. Locked and disabled looks are separate classes, so that they can be
 * combined.
 */
import { colors, withAlpha } from '../theme/colors';
import { componentStyle } from '../theme/layers.css';
import { appTheme, rem } from '../theme/theme';

export const list = componentStyle({ listStyle: 'none', margin: 0, padding: 0 }, 'ListRow__List');

/**
 * Until a row has been drawn, 84px stands in for its height; after that `auto` uses the size it
 * last had, which keeps the scroll bar steady. The containment also makes the row a stacking
 * context, so the selected ground at `zIndex: -1` can't slip behind the list.
 */
export const row = componentStyle(
  {
    position: 'relative',
    // A long list draws only what can be seen.
    contentVisibility: 'auto',
    containIntrinsicSize: 'auto 84px',
    selectors: {
      '&:not(:last-child)::after': {
        content: '',
        position: 'absolute',
        bottom: 0,
        insetInline: 0,
        borderBottom: `1px solid ${colors.lightGrey}`,
      },
    },
  },
  'ListRow__Row',
);

/**
 * Being positioned, it is what the selected ground stretches over. Its own background is
 * transparent at rest, or it would cover that ground.
 */
export const button = componentStyle(
  {
    position: 'relative',
    display: 'flex',
    alignItems: 'center',
    gap: 16,
    boxSizing: 'border-box',
    width: '100%',
    minHeight: 44,
    padding: '16px 8px',
    border: 0,
    borderRadius: 8,
    background: 'none',
    color: colors.text,
    font: 'inherit',
    textAlign: 'left',
    cursor: 'pointer',
    transition: `background ${appTheme.transition.fast}`,
    '@media': {
      '(hover: hover)': { selectors: { '&:hover:not([aria-disabled])': { background: withAlpha(colors.blue, 0.05) } } },
    },
    selectors: {
      '&[aria-disabled]': { color: colors.textMuted, cursor: 'default' },
      // The row cuts off what lies outside of it.
      '&:focus-visible': { outlineOffset: -2 },
    },
  },
  'ListRow__Button',
);

/** Lies under the words and glides from row to row. */
export const selected = componentStyle(
  {
    position: 'absolute',
    inset: 0,
    zIndex: -1,
    borderRadius: 8,
    background: withAlpha(colors.blue, 0.1),
    '@media': { '(forced-colors: active)': { outline: '2px solid Highlight', outlineOffset: -2 } },
  },
  'ListRow__Selected',
);

export const picture = componentStyle(
  {
    flexShrink: 0,
    width: 50,
    height: 50,
    borderRadius: 4,
  },
  'ListRow__Picture',
);
/**
 * A picture may be `greyed` and `faded` at once; the two multiply, 0.5 × 0.4, and leave it at 0.2.
 */
export const greyed = componentStyle({ filter: 'grayscale(1) opacity(0.5)' }, 'ListRow__Greyed');
export const faded = componentStyle({ opacity: 0.4 }, 'ListRow__Faded');

/**
 * `minWidth: 0` lets long words be cut instead of pushing the end sign out. As an inline-size
 * container it gets no width from its content, so it depends on `flexGrow`.
 */
export const words = componentStyle({ flexGrow: 1, minWidth: 0, containerType: 'inline-size' }, 'ListRow__Words');
/** Large text leaves room for a word or two in a line: then a title takes more lines. */
const moreLines = { '@container': { [`(width < ${rem(192)})`]: { WebkitLineClamp: 3 } } } as const;
export const titleRow = componentStyle({ display: 'flex', alignItems: 'center', gap: 8 }, 'ListRow__TitleRow');
export const title = componentStyle(
  { ...moreLines, '@media': { [`(max-width: ${rem(appTheme.screens.screenLgMin)})`]: { fontWeight: 600 } } },
  'ListRow__Title',
);
export const description = componentStyle(moreLines, 'ListRow__Description');
/**
 * The element is rendered even without facts; hiding it when empty saves its 4px margin.
 */
export const facts = componentStyle(
  {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 16,
    rowGap: 4,
    marginTop: 4,
    selectors: { '&:empty': { display: 'none' } },
  },
  'ListRow__Facts',
);
export const fact = componentStyle({ display: 'inline-flex', alignItems: 'center', gap: 4 }, 'ListRow__Fact');
/** A sign of 20 px below the facts: what belongs to it lies over the row. */
export const room = componentStyle({ display: 'block', height: `calc(8px + ${rem(20)})` }, 'ListRow__Room');
export const end = componentStyle({ flexShrink: 0, display: 'grid' }, 'ListRow__End');
