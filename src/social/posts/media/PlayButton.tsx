/*
 * Draws a large play sign as a real button. It neither plays nor hides anything itself: the caller
 * does both.
 */
import type { MouseEvent, Ref } from 'react';
import { PlayIcon } from '@/design/icons/icons';
import * as styles from './media.css';

type PlayButtonProps = {
  /**
   * The button holds only an icon, so this is its whole accessible name.
   */
  label: string;
  onClick: (event: MouseEvent) => void;
  /**
   * While it fades out the button is still on the page; `inert` keeps it from being pressed or
   * focused again.
   */
  isLeaving?: boolean;
  ref?: Ref<HTMLButtonElement>;
};

/** Lies over a video that has not been played yet. */
export const PlayButton = ({ label, onClick, isLeaving, ref }: PlayButtonProps) => (
  <button ref={ref} type="button" className={styles.playButton} aria-label={label} inert={isLeaving} onClick={onClick}>
    <span className={styles.playSign}>
      <PlayIcon width={42} height={42} color="fixedWhite" className={styles.playIcon} />
    </span>
  </button>
);
