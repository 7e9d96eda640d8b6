/*
 * Draws the bulb and the flame as inline pictures that are hidden from screen readers. They bring
 * only shapes and class names; the movement is in the styles. Bulb moves when isMoving puts the
 * shining class on its svg, while Flame depends on its place among its siblings and on the state
 * of their parent.
 */
import { useId } from 'react';
import { classNames } from '@/design/primitives/styleProps';
import * as styles from './brainBoost.css';

type BulbProps = { isMoving: boolean; className?: string };

/** What was learned lights up again: the flash blinks, and two dots rise. */
export const Bulb = ({ isMoving, className }: BulbProps) => (
  <svg viewBox="0 0 143 150" aria-hidden className={classNames(className, isMoving && styles.shining)}>
    <path
      fill="#00baff"
      d="M71.5 6A50 50 0 0 1 99 97.5C94 101 92 105 92 110H51C51 105 49 101 44 97.5A50 50 0 0 1 71.5 6Z"
    />
    <path fill="#59d2ff" d="M71.5 6A50 50 0 0 1 99 97.5C94 101 92 105 92 110H71.5Z" />
    <path className={styles.flash} fill="#fff" d="M78 26L49 64H67L62 92L94 52H75Z" />
    <rect x="51" y="114" width="41" height="9" rx="4.5" fill="#8e96a1" />
    <rect x="54" y="127" width="35" height="9" rx="4.5" fill="#6b7587" />
    <rect x="61" y="140" width="21" height="8" rx="4" fill="#8e96a1" />
    <circle className={styles.dot} cx="8" cy="34" r="5" fill="#59d2ff" />
    <circle className={styles.dot} cx="136" cy="76" r="4" fill="#00baff" />
  </svg>
);

/** In the shape of the fire in the results. */
export function Flame() {
  // A gradient is looked up by its id in the whole page, where several flames may stand side by
  // side: each needs an id of its own.
  const heat = useId();
  // The viewBox of 140 by 200 keeps its proportions: a box of 70 by 80 shows the flame at 56 by
  // 80, one of 70 by 110 at 70 by 100.
  return (
    <svg viewBox="40 10 140 200" aria-hidden className={styles.flame}>
      <linearGradient id={heat} x1="0" y1="0" x2="0" y2="1">
        <stop offset="0" stopColor="#e8453c" />
        <stop offset="1" stopColor="#ffb100" />
      </linearGradient>
      <path
        fill={`url(#${heat})`}
        d="M115 17C119 52 176 92 176 140A66 66 0 0 1 44 140C44 108 68 88 76 61C81 71 88 79 97 82C106 66 112 44 115 17Z"
      />
      <path
        fill="#ffe23d"
        d="M115 84C117 101 145 121 145 151A35 35 0 0 1 75 151C75 134 88 124 92 110C95 115 98 119 103 121C109 112 112 99 115 84Z"
      />
    </svg>
  );
}
