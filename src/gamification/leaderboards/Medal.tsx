/*
 * Ties the ranks 1 to 3 to their animated medals, with the rank as the label for screen readers.
 */
import { bronzeMedalAnimation, goldMedalAnimation, silverMedalAnimation } from '@/design/animations/medals';
import { Lottie } from '@/design/media/Lottie';
import { classNames } from '@/design/primitives/styleProps';
import * as styles from './leaderboard.css';

const medals = { 1: goldMedalAnimation, 2: silverMedalAnimation, 3: bronzeMedalAnimation };

/**
 * True for 1, 2 and 3, false for 0 or 4. It also narrows the type: Medal accepts only a rank that
 * has passed here or is known beforehand.
 */
export const hasMedal = (rank: number): rank is keyof typeof medals => rank in medals;

export const Medal = ({ rank, className }: { rank: keyof typeof medals; className: string }) => (
  <span role="img" aria-label={String(rank)} className={classNames(styles.medal, className)}>
    <Lottie data={medals[rank]} autoplay loop />
  </span>
);
