import { componentStyle } from '../theme/layers.css';
import { appTheme } from '../theme/theme';

const { slow } = appTheme.transition;

const closed = { gridTemplateRows: '0fr', opacity: 0 };

/** A grid row can grow to the height of what is in it. */
export const collapse = componentStyle(
  {
    display: 'grid',
    gridTemplateRows: '1fr',
    gridTemplateColumns: 'minmax(0, 1fr)',
    transition: `grid-template-rows ${slow}, opacity ${slow}`,
    selectors: { '&[inert]': closed },
  },
  'AnimatedCollapse',
);

/** What is there from the start has its room at once. */
export const opening = componentStyle({ '@starting-style': closed }, 'AnimatedCollapse--opening');

/** Leaves room for the focus rings of what is in it. A field that has the focus from the start would scroll it as it opens. */
export const content = componentStyle(
  {
    minHeight: 0,
    margin: -4,
    padding: 4,
    overflow: 'hidden',
    '@supports': { '(overflow: clip)': { overflow: 'clip' } },
  },
  'AnimatedCollapse__Content',
);
