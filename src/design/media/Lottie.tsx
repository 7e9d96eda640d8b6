import type { AnimationItem, LottiePlayer } from 'lottie-web';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Monitoring } from '@/core/monitoring/monitoring';
import { wantsLessMotion } from '../motion/lessMotion';

type LottieProps = {
  /** A document in the format of the animation player. */
  data: object;
  autoplay?: boolean;
  loop?: boolean;
  /** Starts it, now or later. */
  play?: boolean;
  /** What shows where nothing moves, as a share of its time. What plays once leads to its last picture. */
  rest?: number;
  className?: string;
};

const loadPlayer = async (): Promise<LottiePlayer> => (await import('lottie-web/build/player/lottie_light')).default;

/** A drawing that moves. Its player loads when the first one shows. */
export function Lottie({ data, autoplay, loop = false, play, rest = loop ? 0 : 1, className }: LottieProps) {
  const container = useRef<HTMLDivElement>(null);
  const animation = useRef<AnimationItem>(undefined);

  const create = useEffectEvent((player: LottiePlayer) => {
    if (!container.current) return;
    animation.current = player.loadAnimation({
      container: container.current,
      renderer: 'svg',
      loop,
      autoplay: Boolean(play || autoplay) && !wantsLessMotion(),
      // The player writes into it, and the same drawing may show twice.
      animationData: structuredClone(data),
    });
    if (wantsLessMotion()) animation.current.goToAndStop(rest * (animation.current.totalFrames - 1), true);
  });

  useEffect(() => {
    let isGone = false;
    loadPlayer().then(
      (player) => !isGone && create(player),
      // The screen is complete without it.
      (error) => Monitoring.captureEvent('The animation player could not be loaded', 'warning', { error }),
    );
    return () => {
      isGone = true;
      animation.current?.destroy();
      animation.current = undefined;
    };
  }, []);

  useEffect(() => {
    if (play && !wantsLessMotion()) animation.current?.play();
  }, [play]);

  // Words beside it say the same.
  return <div ref={container} className={className} aria-hidden />;
}
