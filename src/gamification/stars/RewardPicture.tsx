/*
 * Draws the picture of the reward as inline SVG, which screen readers skip. One outline serves for
 * both the large and the small star, and the stylesheet animates the group of the large one.
 */
import * as styles from './stars.css';

/**
 * Drawn around the origin, so that translate sets the centre and scale the size. The lowest points
 * are at 31: the small star ends at 112.5 + 31 * 0.5 = 128, the top of its block.
 */
const STAR = 'M0-34 10-12 34-9 16 7 21 31 0 19-21 31-16 7-34-9-10-12Z';

/** A star on a shelf, in front of a pale sun. */
export const RewardPicture = () => (
  <svg className={styles.picture} viewBox="0 0 320 200" aria-hidden="true">
    <circle cx="206" cy="84" r="68" fill="#1d3a63" />
    <path d="M0 164h320v10a6 6 0 0 1-6 6H6a6 6 0 0 1-6-6Z" fill="#2c4f80" />
    <path d="M44 128h40v36H44Z" fill="#46b4e9" />
    <path d="M84 104h40v60H84Z" fill="#0d75b5" />
    <path d="M236 132h44a22 22 0 0 1-22 32 22 22 0 0 1-22-32Z" fill="#83d9f9" />
    <path d="M278 136a10 10 0 0 1-2 20" fill="none" stroke="#83d9f9" strokeWidth="5" />
    <g className={styles.star}>
      <path d={STAR} transform="translate(172 108) scale(1.800)" fill="#ffb100" />
      <path d="M0-34 10-12 0 0Z" transform="translate(172 108) scale(1.800)" fill="#ffd36b" />
    </g>
    <path d={STAR} transform="translate(64 112.500) scale(.500)" fill="#ffb100" />
  </svg>
);
