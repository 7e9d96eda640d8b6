/*
 * Lays out the progress card as a grid, with the pill on the left, the label beside it and the
 * actions below the label.
 */
import { componentStyle } from '@/design/theme/layers.css';

export const card = componentStyle(
  {
    display: 'grid',
    gridTemplateColumns: 'auto 1fr',
    gridTemplateAreas: '"progress label" ". actions"',
    columnGap: 8,
    alignItems: 'center',
    boxSizing: 'border-box',
    padding: '16px 24px',
  },
  'ProgressCard__Card',
);
export const progress = componentStyle({ gridArea: 'progress' }, 'ProgressCard__Progress');
export const label = componentStyle({ gridArea: 'label' }, 'ProgressCard__Label');
/**
 * The card renders this box even without children, and hiding it then removes its margin too.
 */
export const actions = componentStyle(
  { gridArea: 'actions', marginTop: 4, selectors: { '&:empty': { display: 'none' } } },
  'ProgressCard__Actions',
);
