import { componentStyle } from '../theme/layers.css';

export const frame = componentStyle(
  {
    display: 'block',
    vars: { '--line': '1.5em' },
    '@supports': { '(height: 1lh)': { vars: { '--line': '1lh' } } },
  },
  'TruncatedTypography',
);

export const text = componentStyle({ display: 'block' }, 'TruncatedTypography__Text');

export const clamped = componentStyle(
  { maxHeight: 'calc(var(--max-line) * var(--line))', overflow: 'hidden' },
  'TruncatedTypography__Clamped',
);

/** Keeps the ellipsis down in the last line. */
export const spacer = componentStyle(
  { float: ['right', 'inline-end'], width: 0, height: 'calc((var(--max-line) - 1) * var(--line))' },
  'TruncatedTypography__Spacer',
);

/** Stands at the end of the last line; the words run round it. */
export const ellipsis = componentStyle(
  { float: ['right', 'inline-end'], clear: 'both' },
  'TruncatedTypography__Ellipsis',
);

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
