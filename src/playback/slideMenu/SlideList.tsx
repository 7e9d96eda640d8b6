/*
 * Draws the slides of a lesson as a list to move about in, and a small indicator of the current
 * position. SlideList works out for each slide whether it is completed and whether it may be
 * opened, and reports a choice through onSlideSelected; the new index comes back as a prop. After
 * a change it measures the current row, moves the highlight there and scrolls if needed. The list
 * counts slides from 0, the indicator from 1.
 */
import type { Slide } from '@slides/lesson';
import { type ComponentPropsWithRef, type CSSProperties, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { ChaptersIcon, CircleTickIcon, LockIcon } from '@/design/icons/icons';
import { Lottie } from '@/design/media/Lottie';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import { SlideName } from './SlideName';
import * as styles from './slideMenu.css';
import { canNavigateToSlide } from './slideTitles';

type SlideIndicatorProps = {
  /** Counted from 1. */
  slideIndex: number;
  slideCount: number;
  /**
   * When off, the numbers vanish from the visible text only; screen readers still hear them.
   */
  showProgress?: boolean;
};

/**
 * The position is there twice: a full sentence for screen readers, and a short form that is hidden
 * from them so that it isn't read out again.
 */
export function SlideIndicator({ slideIndex, slideCount, showProgress = true }: SlideIndicatorProps) {
  const { t } = useTexts();
  return (
    <div className={styles.indicator}>
      <ChaptersIcon aria-hidden />
      <span className={visuallyHidden}>{t('lesson.slide-indicator', { slideIndex, slideCount })}</span>
      <Typography variant="subtitle2" as="span" aria-hidden>
        {t('lesson.slide')} {showProgress && `${slideIndex}/${slideCount}`}
      </Typography>
    </div>
  );
}

/**
 * className is taken out of the props so that it joins the row's style instead of replacing it.
 */
export const SlideListItem = ({ className, ...props }: ComponentPropsWithRef<'button'>) => (
  <button type="button" className={classNames(styles.row, className)} {...props} />
);

/** Drawn once, when a slide is done; a phone has enough to do. */
function CompletedTick() {
  const isMobile = useIsMobile();
  const [animation, setAnimation] = useState<object>();
  // The animation is loaded on demand, and not at all on a phone. A failed load is swallowed,
  // since the still icon is there anyway.
  useEffect(() => {
    if (isMobile) return;
    import('@/design/animations/lottie-slide-completed.json').then(
      ({ default: data }) => setAnimation(data),
      () => undefined,
    );
  }, [isMobile]);
  // Also shown while the animation is on its way, and for good if it can't be loaded.
  if (isMobile || !animation) return <CircleTickIcon color="blue" className={styles.tick} />;
  return <Lottie data={animation} autoplay className={styles.tick} />;
}

type SlideListProps = {
  slides: Slide[];
  currentSlideIndex: number;
  /**
   * -1 while no slide is completed.
   */
  lastCompletedSlideIndex: number;
  onSlideSelected: (index: number) => void;
  isNavEnabled: boolean;
  /**
   * Whether slides up to the last completed one may be opened again.
   */
  canNavigateBack: boolean;
  /**
   * Whether slides beyond the next one may be opened.
   */
  canNavigateAhead: boolean;
  /** The ids of slides that were left before their end, and have to be completed. */
  missing?: string[];
  className?: string;
};

/** Every slide of a lesson: what is done, where the learner is and where they may go. */
export function SlideList(props: SlideListProps) {
  const { slides, currentSlideIndex, lastCompletedSlideIndex, onSlideSelected, className } = props;
  const { isNavEnabled, canNavigateBack, canNavigateAhead, missing = [] } = props;
  const { t } = useTexts();
  const list = useRef<HTMLOListElement>(null);
  // Undefined until a current row has been measured; no highlight is drawn before that.
  const [place, setPlace] = useState<CSSProperties>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows move with the slides
  useLayoutEffect(() => {
    // Only the row at currentSlideIndex carries aria-current. If the index fits no slide, there is
    // no such row and the highlight stays where it was.
    const row = list.current?.querySelector<HTMLElement>('[aria-current]');
    if (!row || !list.current) return;
    const { offsetTop, offsetHeight } = row;
    // offsetTop counts from the list, because the list is positioned. The highlight's style reads
    // both variables.
    setPlace({ '--top': `${offsetTop}px`, '--height': `${offsetHeight}px` } as CSSProperties);
    // How far the row's lower edge lies below the visible part. A row at 480 with a height of 48,
    // in a list 400 high and scrolled by 100, gives 480 + 48 - 400 - 100 = 28, so the list scrolls
    // down by 28. A row above the visible part gives a negative number and causes no scrolling.
    const hidden = offsetTop + offsetHeight - list.current.clientHeight - list.current.scrollTop;
    // Both heights are 0 while the list isn't displayed; there is nothing to scroll then.
    if (offsetHeight && list.current.clientHeight && hidden > 0) {
      list.current.scrollBy({ top: hidden, behavior: 'smooth' });
    }
  }, [currentSlideIndex, slides]);

  const nameOf = (type: string) => {
    // A type without a text of its own gets the general one for untitled slides.
    const key = `slide-types.types.${type}`;
    return t(__l10n.exists(key) ? key : 'lesson.slides.untitled');
  };
  return (
    <ol ref={list} className={classNames(styles.list, className)}>
      {place && <li aria-hidden className={styles.highlight} style={place} />}
      {slides.map((slide, index) => {
        // A missing slide gets no tick even when it lies before the last completed one, and it can
        // be opened although going back is barred. With 4 as the last completed index and slide 2
        // missing, slide 2 opens as long as navigation is enabled.
        const isMissing = missing.includes(slide.id);
        const isCompleted = index <= lastCompletedSlideIndex && !isMissing;
        const canOpen = canNavigateToSlide(
          isNavEnabled,
          index,
          lastCompletedSlideIndex,
          canNavigateBack || isMissing,
          canNavigateAhead,
        );
        // A locked row is only marked aria-disabled, so it can still take focus and show its lock.
        // It also still gets clicks, which is why the handler has to check canOpen itself.
        return (
          <li key={slide.id} data-testid={`slide-list-item-${index}`}>
            <SlideListItem
              aria-disabled={!canOpen}
              aria-current={index === currentSlideIndex ? 'step' : undefined}
              onClick={() => canOpen && onSlideSelected(index)}
            >
              <span className={styles.name}>
                <SlideName
                  slide={slide}
                  withTypography={false}
                  showSlideTypeForInteractiveSlides
                  getUntitledLabel={nameOf}
                />
              </span>
              {isCompleted && (
                <>
                  <span className={visuallyHidden}>{t('lesson.completions.completed')}</span>
                  <CompletedTick />
                </>
              )}
              {!isCompleted && !canOpen && (
                <LockIcon color="textMuted" className={styles.lock} aria-label={t('lesson.status.locked')} />
              )}
            </SlideListItem>
          </li>
        );
      })}
    </ol>
  );
}
