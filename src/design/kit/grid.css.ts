/*
 * Lays out rows and columns with flexbox, each column's width being a share of the grid that is
 * read from custom properties.
 */
import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { breakpoints, gridSize, gutterWidth } = appTheme.flexboxgrid;

/**
 * The negative margin cancels the outer padding of the first and last columns.
 */
export const row = componentStyle(
  { display: 'flex', flexWrap: 'wrap', marginInline: `-${gutterWidth / 2}rem` },
  'Grid__Row',
);

const sizes = ['xs', 'sm', 'md', 'lg', 'xlg'] as const;
export type ColumnSize = (typeof sizes)[number];

/** The widest size that is given and fits. */
const columns = (size: ColumnSize): string => {
  // At `xs` the index is -1 and nothing is found, which ends the recursion. `columns('md')`
  // becomes `var(--md, var(--sm, var(--xs, …)))`, with `gridSize`, the full width, innermost.
  const smaller = sizes[sizes.indexOf(size) - 1];
  return `var(--${size}, ${smaller ? columns(smaller) : gridSize})`;
};

export const col = componentStyle(
  {
    boxSizing: 'border-box',
    flex: '0 0 auto',
    paddingInline: `${gutterWidth / 2}rem`,
    vars: { '--column-height': '100%' },
    width: `calc(${columns('xs')} / ${gridSize} * 100%)`,
    '@media': Object.fromEntries(
      sizes
        .slice(1)
        .map((size) => [
          `(min-width: ${breakpoints[size]}rem)`,
          { width: `calc(${columns(size)} / ${gridSize} * 100%)` },
        ]),
    ),
  },
  'Grid__Col',
);
