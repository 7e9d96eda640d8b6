import {
  autoUpdate,
  FloatingList,
  flip,
  type Middleware,
  offset as moveBy,
  type Placement,
  shift,
  size,
  useFloating,
  useInteractions,
  useListNavigation,
  useRole,
  useTypeahead,
} from '@floating-ui/react';
import {
  Children,
  type CSSProperties,
  cloneElement,
  isValidElement,
  type KeyboardEvent,
  type MouseEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useMemo,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { useNewOnReturn } from '@/core/layout/newOnReturn';
import { usePresence } from '../motion/usePresence';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { getSpacing, type SpaceValue } from '../theme/spacing';
import { mergeRefs } from '../utilities/mergeRefs';
import { useFirst } from '../utilities/useFirst';
import * as styles from './Dropdown.css';
import { RowPropsContext } from './RowPropsContext';

type Clickable = ReactElement<{
  id?: string;
  onClick?: (event: MouseEvent) => void;
  ref?: Ref<HTMLElement>;
}>;

type DropdownProps = {
  /** The element that opens the menu. */
  trigger: Clickable;
  /** When given, the menu follows it, and `onClick` is told what the learner wants. */
  isOpen?: boolean;
  onClick?: (open: boolean) => void;
  placement?: Placement;
  /** The distance from the trigger. */
  offset?: SpaceValue;
  /** More about its position, applied after the distance. */
  modifiers?: Middleware[];
  /** The menu is at least as wide as the trigger. */
  matchTriggerWidth?: boolean;
  closeOnOutsideClick?: boolean;
  closeOnScroll?: boolean;
  closeOnClickItem?: boolean;
  keepOpenOnClickTrigger?: boolean;
  isDisabled?: boolean;
  /** Holds anything but rows: keys work there as anywhere else. */
  isPanel?: boolean;
  /** Where the menu stands in the page, when not beside its trigger. */
  menuPortalTarget?: Element;
  className?: string;
  style?: CSSProperties;
  /** The menu has opened, or has closed. */
  onAnimationComplete?: () => void;
  testId?: string;
  children: ReactNode;
};

const MARGIN = getSpacing('xs');

/** A menu that is longer than the window scrolls. */
const fitWindow = size({
  padding: MARGIN,
  apply: ({ availableHeight, elements }) =>
    elements.floating.style.setProperty('--room', `${Math.floor(availableHeight)}px`),
});

/** The rows are no buttons of their own. Keys that the menu took for the letters of a row do not come here. */
function pressRow(event: KeyboardEvent) {
  const row = event.target as HTMLElement;
  if (row.role !== 'menuitem' || (event.key !== 'Enter' && event.key !== ' ')) return;
  event.preventDefault();
  row.click();
}

/** A menu beside its trigger. */
export function Dropdown({
  trigger,
  isOpen,
  onClick,
  placement = 'bottom-start',
  offset = 'xs',
  modifiers = [],
  matchTriggerWidth = true,
  closeOnOutsideClick = true,
  closeOnScroll = true,
  closeOnClickItem = false,
  keepOpenOnClickTrigger = true,
  isDisabled,
  isPanel = false,
  menuPortalTarget,
  className,
  style,
  onAnimationComplete,
  testId = 'dropdown',
  children,
}: DropdownProps) {
  const [isShown, setIsShown] = useState(Boolean(isOpen));
  const [lastIsOpen, setLastIsOpen] = useState(isOpen);
  if (isOpen !== lastIsOpen) {
    setLastIsOpen(isOpen);
    setIsShown(Boolean(isOpen));
  }

  const { ref, isPresent, isLeaving } = usePresence<HTMLDivElement>(isShown);
  useNewOnReturn(isPresent);
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const { refs, elements, floatingStyles, context } = useFloating({
    elements: { reference: anchor },
    open: isShown,
    onOpenChange: (open) => ask(open),
    placement,
    strategy: 'fixed',
    middleware: [moveBy(getSpacing(offset)), ...modifiers, flip(), shift({ padding: MARGIN }), fitWindow],
    whileElementsMounted: autoUpdate,
  });
  const triggerRef = useMemo(() => mergeRefs([setAnchor, trigger.props.ref]), [trigger.props.ref]);
  const panelRef = useMemo(() => mergeRefs([refs.setFloating, ref]), [refs, ref]);
  const isOutside = ({ target }: Event) =>
    target instanceof Node && ![anchor, elements.floating].some((element) => element?.contains(target));

  /** What the learner wants: a parent that holds the state decides. */
  const ask = (open: boolean) => {
    onClick?.(open);
    if (isOpen === undefined) setIsShown(open);
  };
  const close = () => {
    onClick?.(false);
    setIsShown(false);
  };

  const [activeIndex, setActiveIndex] = useState<number | null>(null);
  const rows = useRef<(HTMLElement | null)[]>([]);
  const labels = useRef<(string | null)[]>([]);
  const { getReferenceProps, getFloatingProps, getItemProps } = useInteractions([
    useRole(context, { role: isPanel ? 'dialog' : 'menu' }),
    useListNavigation(context, {
      enabled: !isDisabled && !isPanel,
      listRef: rows,
      activeIndex,
      onNavigate: setActiveIndex,
      loop: true,
      focusItemOnHover: false,
    }),
    useTypeahead(context, { enabled: isShown && !isPanel, listRef: labels, activeIndex, onMatch: setActiveIndex }),
  ]);

  useFirst('click', closeOnOutsideClick, (event) => {
    if (isOutside(event)) ask(false);
  });
  useFirst('scroll', isShown && closeOnScroll, (event) => {
    if (!isOutside(event)) return;
    close();
    anchor?.blur();
  });
  useFirst('keydown', isShown, (event) => {
    if (event.key !== 'Escape' && (event.key !== 'Tab' || isPanel)) return;
    // A dialog around the menu stays open. The browser goes on from the trigger, not from the end of the menu.
    if (event.key === 'Escape') event.stopPropagation();
    anchor?.focus();
    ask(false);
  });

  const pressTrigger = (event: MouseEvent) => {
    event.preventDefault();
    event.stopPropagation();
    trigger.props.onClick?.(event);
    if (!isDisabled && !(keepOpenOnClickTrigger && isShown)) ask(!isShown);
  };
  const pressItem = (item: Clickable) => (event: MouseEvent) => {
    // The focused row is about to disappear, so the focus returns to the trigger first.
    anchor?.focus();
    item.props.onClick?.(event);
    close();
  };

  const Content = isPanel ? 'div' : 'ul';
  const menu = isPresent && (
    <Box
      ref={panelRef}
      className={classNames(styles.panel, className)}
      style={{ ...floatingStyles, ...style }}
      data-leaving={isLeaving || undefined}
      // React passes events from a menu on to the component that renders it: without this, a click would open the card.
      onClick={(event) => event.stopPropagation()}
      onKeyDown={pressRow}
      onAnimationEnd={({ target, currentTarget }) => target === currentTarget && onAnimationComplete?.()}
    >
      <Content
        {...getFloatingProps()}
        aria-labelledby={anchor?.id}
        // `inert` turns off the rows while the panel leaves. The layer around them still catches the second half of a
        // double click.
        inert={isLeaving}
        className={styles.options}
        style={{ minWidth: matchTriggerWidth ? anchor?.offsetWidth : undefined }}
        data-testid={testId}
      >
        <RowPropsContext value={getItemProps}>
          <FloatingList elementsRef={rows} labelsRef={labels}>
            {closeOnClickItem
              ? Children.map(children, (item) =>
                  isValidElement(item)
                    ? cloneElement(item as Clickable, { onClick: pressItem(item as Clickable) })
                    : item,
                )
              : children}
          </FloatingList>
        </RowPropsContext>
      </Content>
    </Box>
  );
  return (
    <>
      {cloneElement(trigger, {
        ...getReferenceProps({ ...trigger.props, onClick: pressTrigger }),
        ref: triggerRef,
        ...(trigger.props.id && { id: trigger.props.id }),
      })}
      {menuPortalTarget ? createPortal(menu, menuPortalTarget) : menu}
    </>
  );
}
