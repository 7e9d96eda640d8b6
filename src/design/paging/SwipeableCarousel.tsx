/*
 * Keeps one slide current and moves between slides by swipe, arrow, dot or timer. The index from
 * `usePlace` is the state that the parts share: it goes to `SwipeableViews`, picks the active dot
 * and decides which arrows stand there. Changes by the user go through `turnTo` or `turnBack`,
 * which tell the caller first, while the timer sets the index directly. Two flags stop that timer:
 * `isHeld` while pointer or focus is inside, `isStopped` by the pause button or a wish for less
 * motion.
 */
import {
  Children,
  type ComponentPropsWithoutRef,
  type ComponentType,
  type CSSProperties,
  isValidElement,
  memo,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';
import { useTexts } from '@/core/texts/useTexts';
import type { IconProps } from '../icons/BaseIcon';
import { ChevronLeftIcon, ChevronRightIcon, DotIcon, PauseIcon, PlayIcon } from '../icons/icons';
import { wantsLessMotion } from '../motion/lessMotion';
import { classNames } from '../primitives/styleProps';
import type { ColorName } from '../theme/palettes';
import { MediaQuery } from '../utilities/MediaQuery';
import * as styles from './paging.css';
import { SwipeableViews } from './SwipeableViews';
import { usePlace } from './usePlace';

type ArrowProps = { direction: 'previous' | 'next'; disabled?: boolean; onClick?: () => void; className?: string };

/**
 * The default arrow. A component given in its place gets the same `direction` and `onClick` from
 * the carousel, which leaves out an arrow rather than pass `disabled`.
 */
export function SwipeableCarouselArrow({ direction, disabled, onClick, className }: ArrowProps) {
  const { t } = useTexts('tq-web-ui');
  const Icon = direction === 'previous' ? ChevronLeftIcon : ChevronRightIcon;
  return (
    <button
      type="button"
      className={classNames(styles.arrow, className)}
      data-direction={direction}
      data-testid={`carousel-arrow-${direction}`}
      aria-label={t(direction === 'previous' ? 'carousel.show-previous' : 'carousel.show-next')}
      disabled={disabled}
      onClick={onClick}
    >
      <Icon size="md" color="currentColor" />
    </button>
  );
}

type DotLook = { color?: ColorName; size?: IconProps['size']; outline?: boolean };

/**
 * The div's own `onClick` and `color` are taken out because here they mean a dot's index and a
 * theme colour.
 */
type DotGroupProps = Omit<ComponentPropsWithoutRef<'div'>, 'onClick' | 'color'> &
  DotLook & { slidesCount: number; currentPosition: number; onClick?: (index: number) => void };

export function SwipeableCarouselDotGroup({
  slidesCount,
  currentPosition,
  onClick,
  color,
  size,
  outline,
  className,
  children,
  ...props
}: DotGroupProps) {
  // A single slide needs no dots; `children` go with them, so the pause button is gone too.
  if (slidesCount < 2) return null;
  return (
    <div className={classNames(styles.dots, className)} {...props}>
      {Array.from({ length: slidesCount }, (_, index) => {
        const isActive = index === currentPosition;
        // Rings are for the other dots; the current one stays filled.
        const ring = outline && !isActive ? { stroke: color ?? 'textMuted', fill: 'none' } : undefined;
        return (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            key={index}
            type="button"
            className={styles.dot}
            aria-current={isActive || undefined}
            aria-label={`${index + 1} / ${slidesCount}`}
            onClick={() => onClick?.(index)}
          >
            <MediaQuery query="only screen and (max-width: 560px)">
              {(isNarrow: boolean) => (
                <DotIcon size={size ?? (isNarrow ? 'xs' : 'sm')} color={color} className={styles.dotIcon} {...ring} />
              )}
            </MediaQuery>
          </button>
        );
      })}
      {children}
    </div>
  );
}

/**
 * One look value for the current slide and one for the others.
 */
type Change = { activeValue: number; inactiveValue: number };

export type SwipeableCarouselProps = ComponentPropsWithoutRef<'div'> & {
  children: ReactNode;
  showDots?: boolean;
  dotsColor?: ColorName;
  dotsSize?: IconProps['size'];
  hideArrows?: boolean;
  customPrevArrow?: ComponentType<ArrowProps>;
  customNextArrow?: ComponentType<ArrowProps>;
  /** Hears of steps back by the arrow. */
  onBeforePrevSlide?: (index: number) => void;
  /** Hears of every other change, also backwards. */
  onBeforeNextSlide?: (index: number) => void;
  animations?: { opacity?: Change; scale?: Change };
  disabled?: boolean;
  /** Slides reach the edges, and the dots lie on them. */
  showFullContent?: boolean;
  /** Without it the slides never turn by themselves. */
  autoplay?: boolean;
  autoplayDelay?: number;
};

/**
 * Both values are 1, so without `animations` no slide differs from another in opacity or scale.
 */
const steady: Change = { activeValue: 1, inactiveValue: 1 };

/** Turns its slides itself. A slide with `showArrows={false}` has none beside it. */
export const SwipeableCarousel = memo(function SwipeableCarousel({
  children,
  showDots,
  dotsColor,
  dotsSize,
  hideArrows,
  customPrevArrow: PreviousArrow = SwipeableCarouselArrow,
  customNextArrow: NextArrow = SwipeableCarouselArrow,
  onBeforePrevSlide,
  onBeforeNextSlide,
  animations: { opacity = steady, scale = steady } = {},
  disabled,
  showFullContent,
  autoplay,
  autoplayDelay = 5000,
  className,
  ...props
}: SwipeableCarouselProps) {
  const { t } = useTexts('tq-web-ui');
  // Drops empty children such as null and false, so that they take no place among the indexes, and
  // gives every element a key.
  const slides = Children.toArray(children);
  const [current, setCurrent] = usePlace(slides.map((slide) => (isValidElement(slide) ? slide.key : undefined)));
  const [isHeld, setIsHeld] = useState(false);
  // Starts true for those who want less motion; the button can still start the slides.
  const [isStopped, setIsStopped] = useState(wantsLessMotion);

  // Lets the timer use the latest setter without listing it as a dependency. Neither callback
  // hears of a turn by the timer.
  const turnOn = useEffectEvent(setCurrent);
  // Every change begins the wait anew.
  useEffect(() => {
    if (!autoplay || isStopped || isHeld || slides.length < 2) return;
    // After the last slide comes the first: of three, (2 + 1) % 3 = 0. The arrows do not wrap.
    const timer = setTimeout(() => turnOn((current + 1) % slides.length), autoplayDelay);
    return () => clearTimeout(timer);
  }, [autoplay, isStopped, isHeld, autoplayDelay, slides.length, current]);

  // A slide that has led to another screen is held no longer, also after the way back.
  useEffect(() => () => setIsHeld(false), []);

  // For dots, the next arrow and changes that `SwipeableViews` reports. The caller hears the index
  // to come before the state changes.
  const turnTo = (index: number) => {
    onBeforeNextSlide?.(index);
    setCurrent(index);
  };
  // Needs no lower bound, since the previous arrow stands there only when `current` is above 0.
  const turnBack = () => {
    onBeforePrevSlide?.(current - 1);
    setCurrent(current - 1);
  };
  const slide = slides[current];
  // Only an explicit false on the slide's own element hides the arrows; a slide without the prop
  // keeps them, and plain text has no props to ask.
  const isBare = isValidElement<{ showArrows?: boolean }>(slide) && slide.props.showArrows === false;
  // Shows what a press will do, not the present state.
  const Sign = isStopped ? PlayIcon : PauseIcon;
  const hasArrows = !hideArrows && !isBare && !disabled;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: whoever looks closer stops the slides
    <div
      className={classNames(styles.carousel, className)}
      onPointerEnter={() => setIsHeld(true)}
      onPointerLeave={() => setIsHeld(false)}
      onFocus={() => setIsHeld(true)}
      onBlur={() => setIsHeld(false)}
      {...props}
    >
      {hasArrows && current > 0 && <PreviousArrow direction="previous" onClick={turnBack} />}
      <SwipeableViews
        viewIndex={current}
        onChangeViewIndex={turnTo}
        disabled={disabled}
        className={styles.carouselViews}
      >
        {slides.map((content, index) => {
          // With an `opacity` of 1 active and 0.5 inactive, the current slide gets 1 and its
          // neighbours 0.5.
          const kind = index === current ? 'activeValue' : 'inactiveValue';
          const look = {
            '--slide-spacing': showFullContent ? '0' : '0 8px',
            '--slide-opacity': opacity[kind],
            '--slide-scale': scale[kind],
          } as CSSProperties;
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a slide is known by its place
            <div key={index} className={styles.slide} style={look}>
              {content}
            </div>
          );
        })}
      </SwipeableViews>
      {hasArrows && current < slides.length - 1 && <NextArrow direction="next" onClick={() => turnTo(current + 1)} />}
      {showDots && (
        <SwipeableCarouselDotGroup
          className={showFullContent ? styles.dotsOverSlides : undefined}
          slidesCount={slides.length}
          currentPosition={current}
          onClick={turnTo}
          color={dotsColor}
          size={dotsSize}
        >
          {autoplay !== undefined && (
            <button
              type="button"
              className={styles.pause}
              aria-label={t(isStopped ? 'carousel.play' : 'carousel.pause')}
              onClick={() => setIsStopped(!isStopped)}
            >
              <Sign size="sm" color={dotsColor} className={styles.pauseIcon} />
            </button>
          )}
        </SwipeableCarouselDotGroup>
      )}
    </div>
  );
});
