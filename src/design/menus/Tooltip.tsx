/*
 * Shows a bubble beside its one child, which it clones to add a ref, handlers and a description
 * id. Without `isOpen`, pointer and focus events ask for showing or hiding; with it, an effect
 * asks instead. Both go through one timer in `useDelayed`, whose result feeds `usePresence`, so
 * the panel stays mounted while it fades out. The floating library works out the place from the
 * child's ref and the panel's, and the arrow is set from its answer.
 */
import { arrow, autoUpdate, flip, type Placement, shift, useFloating } from '@floating-ui/react';
import {
  type CSSProperties,
  cloneElement,
  type FocusEvent,
  type PointerEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useId,
  useMemo,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { usePresence } from '../motion/usePresence';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { appTheme } from '../theme/theme';
import { mergeRefs } from '../utilities/mergeRefs';
import { useFirst } from '../utilities/useFirst';
import * as styles from './Tooltip.css';

type Handlers = {
  onPointerEnter?: (event: PointerEvent<HTMLElement>) => void;
  onPointerLeave?: (event: PointerEvent<HTMLElement>) => void;
  onFocus?: (event: FocusEvent<HTMLElement>) => void;
  onBlur?: (event: FocusEvent<HTMLElement>) => void;
};

type TooltipProps = {
  content: ReactNode;
  /** When given, the tooltip follows it and not the pointer. */
  isOpen?: boolean;
  placement?: Placement;
  size?: keyof typeof styles.sizes;
  bgColor?: ColorName;
  color?: ColorName;
  showArrow?: boolean;
  /** Milliseconds. */
  delay?: number;
  /** Milliseconds; 0 takes the `delay`. */
  closeDelay?: number;
  usePortal?: boolean;
  dropShadow?: keyof typeof appTheme.dropShadows;
  maxWidth?: CSSProperties['maxWidth'];
  className?: string;
  testId?: string;
  ref?: Ref<HTMLDivElement>;
  /** Filled with the element that it explains. */
  anchorRef?: Ref<HTMLElement>;
  /** The element that it explains. */
  children: ReactElement<Handlers & { ref?: Ref<HTMLElement>; 'aria-describedby'?: string }>;
};

/**
 * Pixels from the child to the bubble, given to the panel as padding through `--gap`.
 */
const GAPS = { xs: 8, sm: 8, md: 12 };
/**
 * Half the side of the arrow's square. For `md` the square is 16 px and starts 12 - 8 = 4 px from
 * the panel's edge, so 8 px of it fill the gap up to the bubble and 8 px lie under it.
 */
const ARROWS = { xs: 4, sm: 4, md: 8 };

/**
 * The edge of the panel that is nearest the child: a tooltip on top has its arrow measured from
 * the bottom.
 */
const FACING = { top: 'bottom', right: 'left', bottom: 'top', left: 'right' } as const;

/** Shown or not, each change after a wait of its own. A new wish takes the place of one that waits. */
function useDelayed(isOpen: boolean) {
  // What is open at the first render shows without a wait.
  const [isShown, setIsShown] = useState(isOpen);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a waiting change from setting state after unmount.
  useEffect(() => () => clearTimeout(timer.current), []);
  // With a delay of 300, a pointer that leaves after 100 cancels the showing, so nothing appears.
  const request = (next: boolean, wait: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsShown(next), wait);
  };
  return [isShown, request] as const;
}

/**
 * Keeps the child's own handler, which cloning would otherwise replace, and runs it first.
 */
const both =
  <E,>(own: ((event: E) => void) | undefined, act: () => void) =>
  (event: E) => {
    own?.(event);
    act();
  };

/** A few words about an element, while the learner points at it. */
export function Tooltip({
  content,
  isOpen,
  placement = 'top',
  size = 'sm',
  bgColor = 'navyHover',
  color = 'fixedWhite',
  showArrow = true,
  delay = 0,
  closeDelay = 0,
  usePortal = false,
  dropShadow,
  maxWidth,
  className,
  testId = 'tooltip',
  ref,
  anchorRef,
  children,
}: TooltipProps) {
  const id = useId();
  const arrowElement = useRef<HTMLSpanElement>(null);
  const [isShown, request] = useDelayed(Boolean(isOpen));
  const { ref: panel, isPresent, isLeaving } = usePresence<HTMLDivElement>(isShown);
  const floating = useFloating({
    open: isPresent,
    placement,
    middleware: [flip(), shift({ padding: 8 }), arrow({ element: arrowElement, padding: 4 })],
    whileElementsMounted: autoUpdate,
  });
  const { refs, middlewareData } = floating;
  // Taken from the computed placement, since `flip` may have changed the one asked for;
  // 'top-start' gives 'top'.
  const side = floating.placement.split('-')[0] as keyof typeof FACING;

  // Reads the latest `delay` without making the effect run again when it changes. Closing by
  // `isOpen` waits 0 ms, whatever `closeDelay` says.
  const follow = useEffectEvent((open: boolean) => request(open, open ? delay : 0));
  useEffect(() => {
    if (isOpen !== undefined) follow(isOpen);
  }, [isOpen]);

  // Only a tooltip led by pointer and focus closes on Escape; with `isOpen` the caller decides.
  useFirst('keydown', isShown && isOpen === undefined, ({ key }) => {
    if (key === 'Escape') request(false, 0);
  });

  const show = () => request(true, delay);
  const hide = () => request(false, closeDelay || delay);
  const own = children.props;
  const handlers: Handlers = {
    onPointerEnter: both(own.onPointerEnter, show),
    onPointerLeave: both(own.onPointerLeave, hide),
    onFocus: both(own.onFocus, show),
    onBlur: both(own.onBlur, hide),
  };
  // Kept between renders, because React detaches and attaches again a ref that has changed.
  const anchorRefs = useMemo(() => mergeRefs([refs.setReference, anchorRef, own.ref]), [refs, anchorRef, own.ref]);
  const panelRef = useMemo(() => mergeRefs([refs.setFloating, panel, ref]), [refs, panel, ref]);

  const tooltip = isPresent && (
    <Box
      ref={panelRef}
      id={id}
      role="tooltip"
      className={styles.container}
      style={
        {
          ...floating.floatingStyles,
          '--gap': `${GAPS[size]}px`,
          maxWidth,
          filter: dropShadow && appTheme.dropShadows[dropShadow],
        } as CSSProperties
      }
      inert={isLeaving}
      data-placement={floating.placement}
      {...(isOpen === undefined && { onPointerEnter: show, onPointerLeave: hide })}
    >
      {showArrow && (
        <span
          ref={arrowElement}
          className={styles.arrow}
          style={{
            width: 2 * ARROWS[size],
            height: 2 * ARROWS[size],
            left: middlewareData.arrow?.x,
            top: middlewareData.arrow?.y,
            [FACING[side]]: GAPS[size] - ARROWS[size],
            background: colors[bgColor],
          }}
        />
      )}
      <div
        className={classNames(
          styles.bubble,
          styles.sizes[size],
          typeof content === 'string' && styles.plainText,
          className,
        )}
        style={{ background: colors[bgColor], color: colors[color] }}
        data-testid={testId}
      >
        {content}
      </div>
    </Box>
  );
  return (
    <>
      {cloneElement(children, {
        ...(isOpen === undefined && handlers),
        ref: anchorRefs,
        'aria-describedby': isShown ? id : own['aria-describedby'],
      })}
      {usePortal ? createPortal(tooltip, document.body) : tooltip}
    </>
  );
}
