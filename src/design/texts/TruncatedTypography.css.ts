import { componentStyle } from '../theme/layers.css';

export const frame = componentStyle({ display: 'block' }, 'TruncatedTypography');

export const text = componentStyle({ display: 'block' }, 'TruncatedTypography__Text');

export const clamped = componentStyle(
  { maxHeight: 'calc(var(--max-line) * 1lh)', overflow: 'hidden' },
  'TruncatedTypography__Clamped',
);

/** Keeps the ellipsis down in the last line. */
export const spacer = componentStyle(
  { float: 'inline-end', width: 0, height: 'calc((var(--max-line) - 1) * 1lh)' },
  'TruncatedTypography__Spacer',
);

/** Stands at the end of the last line; the words run round it. */
export const ellipsis = componentStyle({ float: 'inline-end', clear: 'both' }, 'TruncatedTypography__Ellipsis');

export const toggle = componentStyle(
  {
    padding: 0,
    border: 0,
    background: 'none',
    lineHeight: 'inherit',
    cursor: 'pointer',
    ':hover': { textDecoration: 'underline' },
  },
  'TruncatedTypography__LineClampToggle',
);
