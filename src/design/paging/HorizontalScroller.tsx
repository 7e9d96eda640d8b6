/*
 * Lays its children in a row that scrolls natively and shows an arrow on each side where more can
 * be reached, except on mobile. `measure` reads the scroll position into `canGo`, which steers the
 * arrows and the fading edge. It runs after a change of width or count and, through `follow`,
 * after scrolling. The arrows only call `scroll`, whose movement then leads back to `measure` by
 * scroll events.
 */
import { Children, memo, type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { rememberRow } from '@/core/layout/rememberScroll';
import { IconButton } from '../controls/Button';
import { ChevronLeftIcon, ChevronRightIcon } from '../icons/icons';
import { classNames } from '../primitives/styleProps';
import { useMeasure } from '../utilities/hooks';
import { mergeRefs } from '../utilities/mergeRefs';
import * as styles from './HorizontalScroller.css';

type ScrollArrowButtonProps = { position: 'left' | 'right'; show: boolean; onClick: () => void };

/** For the mouse: fingers swipe, and keys lead from card to card. */
export const ScrollArrowButton = ({ position, show, onClick }: ScrollArrowButtonProps) => (
  <IconButton
    type="button"
    size="sm"
    variant="dark"
    tabIndex={-1}
    icon={position === 'left' ? ChevronLeftIcon : ChevronRightIcon}
    aria-label={`scroll ${position}`}
    aria-hidden={!show}
    className={styles.arrow}
    data-position={position}
    data-hidden={show ? undefined : ''}
    onClick={onClick}
  />
);

type HorizontalScrollerProps = { className?: string; testId: string; children?: ReactNode };

/** One row of cards that goes on beyond the edge. The arrows move by as many cards as are seen whole. */
export const HorizontalScroller = memo(function HorizontalScroller({
  className,
  testId,
  children,
}: HorizontalScrollerProps) {
  const isMobile = useIsMobile();
  const { ref: track, bounds } = useMeasure<HTMLDivElement>();
  const refs = useMemo(() => mergeRefs([track, rememberRow(testId)]), [track, testId]);
  const [canGo, setCanGo] = useState({ left: false, right: false });
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const count = Children.count(children);

  const measure = () => {
    const element = track.current;
    if (!element) return;
    // In right-to-left text the start is 0 too, and the rest lies below it.
    const offset = element.scrollLeft;
    const room = element.scrollWidth - element.clientWidth;
    // Scroll positions can be fractions, so the last pixel counts as the end: with 600 px of room,
    // 598.6 rounds to 599 and the right arrow goes.
    setCanGo({ left: offset > 0, right: Math.round(offset) < room - 1 });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: another width or number of cards is measured anew
  useEffect(measure, [bounds?.width, count]);
  useEffect(() => () => clearTimeout(pending.current), []);

  const follow = () => {
    // Each scroll event replaces the waiting measurement, so a quick run of them is measured once.
    clearTimeout(pending.current);
    pending.current = setTimeout(measure, 0);
  };

  const scroll = (step: -1 | 1) => {
    const element = track.current;
    const first = element?.firstElementChild;
    if (!element || !first) return;
    const { columnGap } = getComputedStyle(element);
    // The sums take every card to be as wide as the first.
    const width = first.getBoundingClientRect().width + Number.parseFloat(columnGap);
    const position = element.scrollLeft / width;
    const visible = element.clientWidth / width;
    // Cards of 190 px with a gap of 10 px in a 500 px track: from 0 forward gives floor(0 + 2.5) =
    // 2, so 400 px; from 600 back gives ceil(3 - 2.5) = 1, so 200 px.
    const target = step > 0 ? Math.floor(position + visible) : Math.max(0, Math.ceil(position - visible));
    element.scrollTo({ left: width * target, behavior: 'smooth' });
  };

  // Stands after the hooks, which must run in the same order on every render.
  if (!count) return null;
  return (
    <div className={classNames(styles.scroller, className)} data-testid={testId}>
      {!isMobile && <ScrollArrowButton position="left" show={canGo.left} onClick={() => scroll(-1)} />}
      <div ref={refs} className={classNames(styles.track, !isMobile && canGo.right && styles.fading)} onScroll={follow}>
        {Children.map(children, (card) => (
          <div className={styles.item}>{card}</div>
        ))}
      </div>
      {!isMobile && <ScrollArrowButton position="right" show={canGo.right} onClick={() => scroll(1)} />}
    </div>
  );
});
