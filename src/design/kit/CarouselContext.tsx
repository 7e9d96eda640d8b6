/*
 * Keeps the step of a carousel in React state and shares it, with the functions that move it,
 * through a context. A requested step is first brought into range, by stopping at the ends or by
 * going round, and the stored step is brought into range again on each render before it is shared.
 */
import { createContext, type ReactNode, useContext, useState } from 'react';

/** Steps are counted from 1. */
type CarouselState = {
  currentStep: number;
  totalSteps: number;
  nextStep: () => void;
  lastStep: () => void;
  goToStep: (step: number) => void;
};

const CarouselContext = createContext<CarouselState | undefined>(undefined);

/** For whatever stands inside a carousel. */
export function useCarousel(): CarouselState {
  const carousel = useContext(CarouselContext);
  if (!carousel) throw new Error('Usage of "useCarousel" should be within the CarouselProvider component');
  return carousel;
}

/** One that goes round begins again beyond its end, however far. */
function findStep(step: number, totalSteps: number, infinite: boolean): number {
  // The lower bound comes last, so with no steps the result is still 1: min(1, 0) is 0, and max(1,
  // 0) is 1.
  if (!infinite) return Math.max(1, Math.min(step, totalSteps));
  if (step > totalSteps) return 1;
  return step < 1 ? totalSteps : step;
}

type CarouselProviderProps = {
  totalSteps: number;
  /** Where it begins. */
  currentStep?: number;
  infinite?: boolean;
  children?: ReactNode;
};

export function CarouselProvider({ totalSteps, infinite = false, children, ...props }: CarouselProviderProps) {
  const toStep = (step: number) => findStep(step, totalSteps, infinite);
  const [step, setStep] = useState(() => toStep(props.currentStep ?? 1));
  const carousel = {
    // Steps may have gone meanwhile.
    currentStep: toStep(step),
    totalSteps,
    nextStep: () => setStep((current) => toStep(current + 1)),
    // Goes one step back, not to the final one. From step 1 of 5 it stays at 1, or comes to 5 when
    // infinite.
    lastStep: () => setStep((current) => toStep(current - 1)),
    goToStep: (next: number) => setStep(toStep(next)),
  };
  return <CarouselContext value={carousel}>{children}</CarouselContext>;
}
