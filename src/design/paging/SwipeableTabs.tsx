import {
  type ComponentPropsWithoutRef,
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
import { usePresence } from '../motion/usePresence';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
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
  const [place, setPlace] = useState<Record<string, string>>();
  useLayoutEffect(() => {
    const list = ref.current;
    if (!list) return;
    const measure = (glide: Record<string, string> = {}) => {
      const label = list.children[selected] as HTMLElement | undefined;
      if (!label) return;
      const [left, width] = [`${label.offsetLeft}px`, `${label.offsetWidth}px`];
      const next = { '--left': left, '--width': width, ...glide };
      setPlace((held) => (held?.['--left'] === left && held['--width'] === width ? held : next));
    };
    measure();
    // The line glides to a label that was chosen, and stays under one that moves with the window.
    const follow = () => measure({ transitionDuration: '0s' });
    const observer = new ResizeObserver(follow);
    for (const element of [list, ...list.querySelectorAll('[role=tab]')]) observer.observe(element);
    // Labels may also move while nothing changes its size.
    window.addEventListener('resize', follow);
    return () => {
      observer.disconnect();
      window.removeEventListener('resize', follow);
    };
  }, [selected]);
  return { ref, place };
}

type PanelProps = Omit<ComponentPropsWithoutRef<'div'>, 'inert'> & {
  isSelected: boolean;
  isEntering: boolean;
  /** 1 where it lies to the right of the tab that it gives way to or takes over from, -1 to the left of it. */
  side: number;
  /** How far a finger has moved it. */
  pull: number;
};

function Panel({ isSelected, isEntering, side, pull, ...props }: PanelProps) {
  const { ref, isPresent } = usePresence<HTMLDivElement>(isSelected);
  if (!isPresent) return null;
  return (
    <div
      ref={ref}
      role="tabpanel"
      className={styles.panel}
      inert={!isSelected}
      data-entering={isEntering || undefined}
      data-pulled={Boolean(pull) || undefined}
      style={{ '--side': side, '--pull': `${pull}px` } as CSSProperties}
      {...props}
    />
  );
}

/** Tabs whose panels come in from the side on which their label lies, while the last one leaves on the other. */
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
  /** The tab that shows, and the one that it takes over from. They are the same once it has come in. */
  const [shown, setShown] = useState({ tab: selected, before: selected });
  if (shown.tab !== selected) setShown({ tab: selected, before: shown.tab });
  const { ref, place } = useSlider(selected);
  const { offset, handlers } = useSwipe({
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
      <div className={styles.panels} {...handlers}>
        {options.map(({ label, content }, index) => {
          const isSelected = index === selected;
          return (
            <Panel
              key={label}
              id={isSelected ? `${id}-panel` : undefined}
              aria-labelledby={`${id}-tab-${index}`}
              isSelected={isSelected}
              isEntering={isSelected && shown.before !== selected}
              side={Math.sign(index - (isSelected ? shown.before : selected))}
              pull={isSelected ? offset / 2 : 0}
              onTransitionEnd={({ target, currentTarget }) => {
                if (isSelected && target === currentTarget) setShown({ tab: selected, before: selected });
              }}
            >
              <Box testId={`tab-content-${inKebabCase(label)}`}>{content}</Box>
            </Panel>
          );
        })}
      </div>
    </div>
  );
});
