/*
 * Draws a waiting sign from four rings laid out in one span, each running the same animation a
 * little apart from the others.
 */
import type { CSSProperties } from 'react';
import { colors } from '@/design/theme/colors';
import type { ColorName } from '@/design/theme/palettes';
import { loadingCircle, loadingRing } from './composer.css';

type LoadingCircleProps = { testId?: string; size?: string; circleThickness?: string; color?: ColorName };

/** An arc that goes round and draws its tail behind it. */
export function LoadingCircle({
  testId = 'loading-circle',
  size = '30px',
  circleThickness = '3px',
  color = 'fixedWhite',
}: LoadingCircleProps) {
  // Only the top edge gets the colour here.
  const ring: CSSProperties = { borderWidth: circleThickness, borderTopColor: colors[color] };
  // A negative delay starts an animation partway through: '-0.45s' begins 0.45 seconds in, '-0s'
  // at the start, so the rings are apart from the first frame.
  return (
    <span className={loadingCircle} style={{ width: size, height: size }} data-testid={testId}>
      {[0.45, 0.3, 0.15, 0].map((start) => (
        <i key={start} className={loadingRing} style={{ ...ring, animationDelay: `-${start}s` }} />
      ))}
    </span>
  );
}
