/*
 * Shows one of its element children at a time and fits its height to it. The chosen step lives in
 * the context, counted from 1, where the header, the dots and the parent's `currentStep` prop all
 * meet. The visible step lags behind it until the old one has left, and the measured height of
 * what is visible then sets the height of the frame.
 */
import {
  Children,
  type CSSProperties,
  isValidElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';
import { usePresence } from '../motion/usePresence';
import { Box, type BoxProps } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { useMeasure } from '../utilities/hooks';
import { CarouselProvider, useCarousel } from './CarouselContext';
import * as styles from './carousel.css';

type CarouselProps = Omit<BoxProps, 'children'> & {
  /** The step to show. Whatever is inside may go on from there. */
  currentStep?: number;
  infinite?: boolean;
  showDots?: boolean;
  /** Stands above the steps, and knows them by `useCarousel`. */
  header?: ReactNode;
  /**
   * Holds at rest; while the height changes, the frame clips instead.
   */
  overflow?: CSSProperties['overflow'];
  children?: ReactNode;
};

/** The old step leaves before the next one comes. */
function Step({ steps }: { steps: ReactNode[] }) {
  const { currentStep } = useCarousel();
  const [shown, setShown] = useState(currentStep);
  // Keeps the entering style off the very first step.
  const [hasMoved, setHasMoved] = useState(false);
  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(shown === currentStep);
  // Setting state while rendering swaps the step before anything is painted, and ends once both
  // are equal. If the choice goes from 2 to 3 while 1 is leaving, 3 comes next.
  if (!isPresent && shown !== currentStep) {
    setShown(currentStep);
    setHasMoved(true);
  }
  // Going from 1 to 2, the leaving step gets side -1; from 3 to 2 it gets 1.
  return (
    <div
      key={shown}
      ref={ref}
      inert={isLeaving}
      className={classNames(styles.step, hasMoved && styles.entering)}
      style={{ '--side': shown < currentStep ? -1 : 1 } as CSSProperties}
    >
      {steps[shown - 1]}
    </div>
  );
}

type CarouselBodyProps = Omit<CarouselProps, 'infinite' | 'children'> & { steps: ReactNode[] };

function CarouselBody({ currentStep, showDots, header, overflow, steps, className, ...props }: CarouselBodyProps) {
  const carousel = useCarousel();
  const { ref, bounds } = useMeasure<HTMLDivElement>();
  const [isMoving, setIsMoving] = useState(false);

  // Reads the newest context without making it a dependency. The effect thus runs only when the
  // prop changes, and moves made inside are not undone.
  const follow = useEffectEvent((step: number) => carousel.goToStep(step));
  useEffect(() => follow(currentStep || 1), [currentStep]);

  // Transitions inside a step bubble up here too, hence the target checks.
  return (
    <Box className={classNames(styles.carousel, className)} {...props}>
      {header}
      {showDots && (
        <div className={styles.dots}>
          {steps.map((_, index) => (
            <span
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
              key={index}
              className={styles.dot}
              data-current={index === carousel.currentStep - 1 || undefined}
            />
          ))}
        </div>
      )}
      <div
        className={styles.content}
        style={{ height: bounds?.height ?? 0, overflow: isMoving ? 'hidden' : overflow }}
        onTransitionRun={({ target, currentTarget }) => target === currentTarget && setIsMoving(true)}
        onTransitionEnd={({ target, currentTarget }) => target === currentTarget && setIsMoving(false)}
      >
        <div ref={ref}>
          <Step steps={steps} />
        </div>
      </div>
    </Box>
  );
}

/** One step at a time, in a place that is as high as the step. */
export function Carousel({ infinite, showDots = true, overflow = 'auto', children, ...props }: CarouselProps) {
  // Drops text and null, so the total matches what can be shown. A fragment counts as one step.
  const steps = Children.toArray(children).filter(isValidElement);
  return (
    <CarouselProvider totalSteps={steps.length} currentStep={props.currentStep || 1} infinite={infinite}>
      <CarouselBody {...props} showDots={showDots} overflow={overflow} steps={steps} />
    </CarouselProvider>
  );
}
