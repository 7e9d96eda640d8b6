/*
 * Draws a decorative picture, hidden from screen readers: a chosen thing and a potted plant on a
 * shelf, before a pale disc.
 */
import type { ReactNode } from 'react';
import { emptyShelf, tone } from './detail.css';

/**
 * Each drawing stands on y = 0 and grows upwards into negative y; its `translate` puts that base
 * at 98, where the shelf begins. The bubble, 96 high at a scale of .78, thus reaches up to about
 * 23. `satisfies` keeps the exact keys, which are the values that `with` accepts.
 */
const things = {
  /** A speech bubble. */
  talk: (
    <g transform="translate(48 98) scale(.78)">
      <path
        d="M12-96H108a12 12 0 0 1 12 12V-34a12 12 0 0 1-12 12H50L26 0V-22H12A12 12 0 0 1 0-34V-84A12 12 0 0 1 12-96Z"
        fill={tone[50]}
      />
      <rect x="22" y="-74" width="34" height="8" rx="4" fill={tone[14]} />
    </g>
  ),
  /** Two parcels. */
  parcels: (
    <g transform="translate(50 98) scale(.74)">
      <rect y="-52" width="88" height="52" rx="3" fill={tone[62]} />
      <rect x="36" y="-52" width="16" height="20" fill={tone[16]} />
      <rect x="16" y="-92" width="54" height="40" rx="3" fill={tone[42]} />
      <rect x="37" y="-92" width="12" height="14" fill={tone[16]} />
    </g>
  ),
} satisfies Record<string, ReactNode>;

/** Stands above the words of an empty list. */
export const EmptyShelf = ({ with: thing }: { with: keyof typeof things }) => (
  <svg viewBox="0 0 200 112" className={emptyShelf} aria-hidden="true">
    <circle cx="124" cy="46" r="44" fill={tone[12]} />
    {things[thing]}
    <g transform="translate(152 98) scale(.36)">
      <path d="M32-34C32-66 12-78 0-80C0-54 12-36 32-34ZM32-34C32-72 46-92 64-100C66-66 54-40 32-34Z" fill="#ffcc5a" />
      <path d="M10-38H54L48 0H16Z" fill="#ffb100" />
    </g>
    <rect y="98" width="200" height="12" rx="6" fill={tone[40]} />
  </svg>
);
