import {
  type ComponentPropsWithRef,
  type CSSProperties,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { useNewOnReturn } from '@/core/layout/newOnReturn';
import { usePresence } from '../motion/usePresence';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { mergeRefs } from '../utilities/mergeRefs';
import { restAtFirst } from '../utilities/restAtFirst';
import * as styles from './Dialog.css';
import { useModalFocus } from './useModalFocus';

/** Where a dialog stands: at the end of the page, in an element or the first that a selector finds, or in place. */
type PortalTarget = boolean | string | Element;

export function getPortalTarget(target: PortalTarget): Element | undefined {
  if (target === false) return undefined;
  if (target instanceof Element) return target;
  return (typeof target === 'string' && document.querySelector(target)) || document.body;
}

type Place = { x?: number | string; y?: number | string; scale?: number; opacity?: number };

const toLength = (value: number | string) => (typeof value === 'number' ? `${value}px` : value);

const placeStyle = (state: string, { x = 0, y = 0, scale = 1, opacity = 1 }: Place = {}) => ({
  [`--${state}-opacity`]: opacity,
  [`--${state}-transform`]: `translate(${toLength(x)}, ${toLength(y)}) scale(${scale})`,
});

export type DialogProps = Omit<ComponentPropsWithRef<'div'>, 'onClick'> & {
  isOpen: boolean;
  /** The learner wants it closed. The parent decides. */
  onClose?: () => void;
  /** Whether a click beside it, or the Escape key, asks to close it. */
  isClosable?: boolean;
  animationType?: 'fadeInSlideDown' | keyof typeof styles.fades;
  /** Where it comes from and goes to, in place of `animationType`, such as those of `slideTransitions`. */
  variants?: { initial?: Place; exit?: Place };
  /** In seconds. */
  transition?: { duration: number };
  position?: keyof typeof styles.positions;
  usePortal?: PortalTarget;
  /** Off when the parent shows and hides the whole dialog: then it is there for as long as it is in the page. */
  withAnimatePresence?: boolean;
  useBackdrop?: boolean;
  blurBackdrop?: boolean;
  isFullScreen?: boolean;
  size?: keyof typeof styles.widths;
  /** For the stacking layer. */
  dialogWrapperStyle?: CSSProperties;
  onDialogClick?: ComponentPropsWithRef<'div'>['onClick'];
  testId?: string;
  backdropTestId?: string;
  wrapperTestId?: string;
};

type ElementRef = RefObject<HTMLDivElement | null>;

/** What lies behind does not scroll: the wrapper covers it, and a movement that starts beside the panel ends there. */
function useScrollLock(wrapper: ElementRef, panel: ElementRef) {
  useEffect(() => {
    const element = wrapper.current;
    const block = (event: Event) => {
      if (!panel.current?.contains(event.target as Node)) event.preventDefault();
    };
    // The handlers of React are passive: they can't hold a movement back.
    element?.addEventListener('wheel', block, { passive: false });
    element?.addEventListener('touchmove', block, { passive: false });
    return () => {
      element?.removeEventListener('wheel', block);
      element?.removeEventListener('touchmove', block);
    };
  }, [wrapper, panel]);
}

function OpenDialog({
  panel,
  isOpen,
  onClose,
  isClosable = true,
  animationType = 'fadeInSlideDown',
  variants,
  transition,
  position = 'center',
  size,
  usePortal = true,
  useBackdrop = true,
  blurBackdrop,
  isFullScreen,
  dialogWrapperStyle,
  onDialogClick,
  testId = 'dialog',
  backdropTestId = 'dialog-backdrop',
  wrapperTestId = 'dialog-wrapper',
  className,
  style,
  ref,
  ...rest
}: DialogProps & { panel: ElementRef }) {
  const wrapper = useRef<HTMLDivElement>(null);
  const refs = useMemo(() => mergeRefs([panel, ref]), [panel, ref]);
  const target = useMemo(() => getPortalTarget(usePortal), [usePortal]);
  const movement = {
    '--dialog-duration': transition && `${transition.duration}s`,
    ...(variants && { ...placeStyle('initial', variants.initial), ...placeStyle('exit', variants.exit) }),
  };
  const slideOrFade = animationType === 'fadeInSlideDown' ? styles.slides[position] : styles.fades[animationType];
  const askToClose = () => {
    if (isClosable && isOpen) onClose?.();
  };
  const onKeyDown = useModalFocus(panel, isOpen, askToClose);
  useScrollLock(wrapper, panel);
  useLayoutEffect(() => restAtFirst(wrapper.current), []);

  const dialog = (
    <Box
      ref={wrapper}
      className={classNames(styles.wrapper, target ? styles.inPortal : styles.inPlace)}
      style={dialogWrapperStyle}
      // While the panel leaves, the wrapper still covers the page, so that a double click doesn't press what lies
      // behind.
      data-leaving={!isOpen || undefined}
      // React passes events from a dialog on to the component that renders it: without this, a click would open the
      // card.
      onClick={(event) => event.stopPropagation()}
      onKeyDown={onKeyDown}
      testId={wrapperTestId}
    >
      {useBackdrop && !isFullScreen && (
        <Box
          className={classNames(styles.backdrop, blurBackdrop && styles.blurred)}
          onClick={askToClose}
          // The focus stays in the panel.
          onMouseDown={(event) => event.preventDefault()}
          testId={backdropTestId}
        />
      )}
      <div
        role="dialog"
        aria-modal
        tabIndex={-1}
        inert={!isOpen}
        data-testid={testId}
        {...rest}
        {...(onDialogClick && { onClick: onDialogClick })}
        ref={refs}
        className={classNames(
          styles.panel,
          isFullScreen ? styles.fullScreen : styles.positions[position],
          size && styles.widths[size],
          variants ? styles.varied : slideOrFade,
          className,
        )}
        style={{ ...movement, ...style } as CSSProperties}
      />
    </Box>
  );
  return target ? createPortal(dialog, target) : dialog;
}

/** A panel over the page. It never opens or closes by itself: its parent holds `isOpen`. */
export function Dialog({ withAnimatePresence = true, ...props }: DialogProps) {
  const isOpen = props.isOpen || !withAnimatePresence;
  const { ref, isPresent } = usePresence<HTMLDivElement>(isOpen);
  useNewOnReturn(isPresent);
  // Opened again while it moves out, it is as it opens, not as it was left.
  const [opening, setOpening] = useState({ isOpen, number: 0 });
  if (isOpen !== opening.isOpen) setOpening({ isOpen, number: opening.number + Number(isOpen) });
  return isPresent && <OpenDialog key={opening.number} {...props} isOpen={isOpen} panel={ref} />;
}
