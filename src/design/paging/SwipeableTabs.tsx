import {
  type CSSProperties,
  type ElementType,
  type KeyboardEvent,
  memo,
  type ReactNode,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import { usePrevious } from '../utilities/hooks';
import * as styles from './paging.css';
import { useSwipe } from './useSwipe';

export type TabOption = { label: string; content: ReactNode };

export type SwipeableTabsProps = {
  options: TabOption[];
  selectedTab?: number;
  /** A label was chosen, or a swipe asks for another tab. */
  onClick?: (index: number) => void;
  disableSwipeableView?: boolean;
  /** How far a swipe has to go, in pixels. The default is for wide panels: more than a phone can give. */
  threshold?: number;
  labelMarkup?: ElementType;
  className?: string;
  barClassName?: string;
};

const inKebabCase = (label: string) =>
  label
    .trim()
    .toLowerCase()
    .split(/[^\p{L}\p{N}]+/u)
    .join('-');

/** Where the chosen label lies in the bar. It moves with the window, the texts and the size of the letters. */
function useSlider(selected: number) {
  const ref = useRef<HTMLDivElement>(null);
  const [place, setPlace] = useState<CSSProperties>();
  useLayoutEffect(() => {
    const list = ref.current;
    if (!list) return;
    const measure = () => {
      const label = list.children[selected] as HTMLElement | undefined;
      if (!label) return;
      setPlace({ '--left': `${label.offsetLeft}px`, '--width': `${label.offsetWidth}px` } as CSSProperties);
    };
    measure();
    const observer = new ResizeObserver(measure);
    for (const element of [list, ...list.querySelectorAll('[role=tab]')]) observer.observe(element);
    return () => observer.disconnect();
  }, [selected]);
  return { ref, place };
}

/** Tabs whose panels come in from the side on which their label lies. */
export const SwipeableTabs = memo(function SwipeableTabs({
  options,
  selectedTab = 0,
  onClick,
  disableSwipeableView,
  threshold = 350,
  labelMarkup = 'span',
  className,
  barClassName,
}: SwipeableTabsProps) {
  const id = useId();
  const selected = Math.max(0, Math.min(selectedTab, options.length - 1));
  const before = usePrevious(selected);
  const [entered, setEntered] = useState(selected);
  const { ref, place } = useSlider(selected);
  const { handlers } = useSwipe({
    disabled: disableSwipeableView,
    threshold,
    onSwipe: (step) => onClick?.(Math.max(0, Math.min(selected + step, options.length - 1))),
  });

  const chooseByKey = (event: KeyboardEvent<HTMLElement>) => {
    const steps: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };
    const step = steps[event.key];
    const ends: Record<string, number> = { Home: 0, End: options.length - 1 };
    const index = step ? (selected + step + options.length) % options.length : ends[event.key];
    if (index === undefined) return;
    event.preventDefault();
    onClick?.(index);
    (event.currentTarget.children[index] as HTMLElement).focus();
  };

  const option = options[selected];
  return (
    <div className={classNames(styles.tabs, className)}>
      <div className={classNames(styles.tabBar, barClassName)}>
        <div ref={ref} role="tablist" className={styles.tabList} onKeyDown={chooseByKey}>
          {options.map(({ label }, index) => {
            const isSelected = index === selected;
            return (
              <button
                key={label}
                type="button"
                role="tab"
                id={`${id}-tab-${index}`}
                aria-selected={isSelected}
                aria-controls={`${id}-panel`}
                tabIndex={isSelected ? 0 : -1}
                className={styles.tabLabel}
                data-testid={`tab-label-${inKebabCase(label)}`}
                onClick={() => onClick?.(index)}
              >
                <Typography
                  as={labelMarkup}
                  variant={isSelected ? 'subtitle1' : 'normal'}
                  color={isSelected ? 'text' : 'textMuted'}
                  textTransform="var(--title-case)"
                >
                  {label}
                </Typography>
              </button>
            );
          })}
          {place && <span className={styles.tabSlider} style={place} data-testid="tab-slider" />}
        </div>
      </div>
      {option && (
        <div className={styles.panels} {...handlers}>
          <div
            key={selected}
            role="tabpanel"
            id={`${id}-panel`}
            aria-labelledby={`${id}-tab-${selected}`}
            className={styles.panel}
            data-entering={selected !== entered || undefined}
            style={{ '--direction': selected < (before ?? selected) ? -1 : 1 } as CSSProperties}
            onAnimationEnd={() => setEntered(selected)}
          >
            <Box testId={`tab-content-${inKebabCase(option.label)}`}>{option.content}</Box>
          </div>
        </div>
      )}
    </div>
  );
});
