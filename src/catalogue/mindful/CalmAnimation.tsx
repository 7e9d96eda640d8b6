/*
 * Fetches the animation's data as a separate chunk after mounting and plays it in a loop; until it
 * arrives, or if it fails, the box stays empty at its full size.
 */
import { useEffect, useState } from 'react';
import { Lottie } from '@/design/media/Lottie';
import * as styles from './mindful.css';

export function CalmAnimation() {
  const [animation, setAnimation] = useState<object>();
  useEffect(() => {
    // The animation is optional.
    import('@/design/animations/lottie-calm.json').then(
      ({ default: data }) => setAnimation(data),
      () => undefined,
    );
  }, []);
  return <div className={styles.animation}>{animation && <Lottie data={animation} autoplay loop rest={0.5} />}</div>;
}
