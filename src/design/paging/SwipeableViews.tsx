import { Children, type CSSProperties, type ReactNode, type Ref, useEffect, useState } from 'react';
import { classNames } from '../primitives/styleProps';
import * as styles from './paging.css';
import { useSwipe } from './useSwipe';

export type SwipeableViewsProps = {
  viewIndex: number;
  /** A swipe asks for another view; the caller decides. */
  onChangeViewIndex?: (index: number) => void;
  /** From the last view on to the first. */
  isInfiniteSwipe?: boolean;
  disabled?: boolean;
  slideContainerTransition?: { duration: number };
  /** How long a view takes for what `slideAnimation` changes. */
  slideTransition?: { duration: number };
  /** Views stay put while a pointer moves over them. */
  disableSlideDiff?: boolean;
  disableInitialAnimation?: boolean;
  /** More rules for a view, by the distance of the pointer that drags. */
  slideAnimation?: (offset: number, index: number) => CSSProperties;
  wrapperRef?: Ref<HTMLDivElement>;
  className?: string;
  children: ReactNode;
};

/** Views side by side, one of which shows. They are turned by a swipe, or by the caller. */
export function SwipeableViews({
  viewIndex,
  onChangeViewIndex,
  isInfiniteSwipe,
  disabled,
  slideContainerTransition,
  slideTransition,
  disableSlideDiff,
  disableInitialAnimation,
  slideAnimation,
  wrapperRef,
  className,
  children,
}: SwipeableViewsProps) {
  const views = Children.toArray(children);
  const [isStarting, setIsStarting] = useState(!disableInitialAnimation && viewIndex > 0);
  useEffect(() => setIsStarting(false), []);

  const { offset, isDragging, handlers } = useSwipe({
    disabled,
    onSwipe(step) {
      const next = viewIndex + step;
      const index = isInfiniteSwipe ? (next + views.length) % views.length : next;
      if (views[index]) onChangeViewIndex?.(index);
    },
  });
  const placement = {
    '--view': isStarting ? 0 : viewIndex,
    '--offset': `${disableSlideDiff ? 0 : offset}px`,
    '--duration': slideContainerTransition && `${slideContainerTransition.duration}s`,
  } as CSSProperties;
  return (
    <div ref={wrapperRef} className={classNames(styles.wrapper, className)} {...handlers}>
      <div className={styles.track} style={placement} data-still={isDragging || undefined}>
        {views.map((view, index) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a view is known by its place
            key={index}
            className={styles.view}
            style={{
              transition: slideTransition && `${slideTransition.duration}s`,
              ...slideAnimation?.(offset, index),
            }}
            inert={index !== viewIndex}
          >
            {view}
          </div>
        ))}
      </div>
    </div>
  );
}
