/*
 * Pairs a native checkbox with a drawn box, both inside one label, so that a press on the box or
 * the words toggles the input. The ticked state comes from `useChecked` and feeds the input and
 * the drawing alike, which keeps the two in step. A change goes first to that hook and then to the
 * parent's `onChange`. The undetermined state is separate: it belongs to the parent, and is
 * written to the DOM element by hand.
 */
import {
  type ComponentPropsWithRef,
  type CSSProperties,
  type ReactNode,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import { MinusIcon, TickIcon } from '../icons/icons';
import { classNames, styleProps } from '../primitives/styleProps';
import { Typography, type TypographyProps } from '../primitives/Typography';
import { colors, onAccent } from '../theme/colors';
import type { ColorName } from '../theme/palettes';
import { mergeRefs } from '../utilities/mergeRefs';
import * as styles from './choices.css';
import { useFieldProps } from './FormField';
import { useChecked } from './useChecked';

/**
 * The native `title` is a string, so it is taken out to make room for one that can be any content.
 * `type` is taken out because it is fixed.
 */
type CheckboxProps = Omit<ComponentPropsWithRef<'input'>, 'title' | 'type'> & {
  title?: ReactNode;
  titleVariant?: TypographyProps['variant'];
  description?: ReactNode;
  descriptionVariant?: TypographyProps['variant'];
  isDisabled?: boolean;
  /** Neither ticked nor not: some of what it stands for is. */
  undetermined?: boolean;
  isFullWidth?: boolean;
  /** The fill of a ticked box. */
  backgroundColor?: ColorName;
  /**
   * Sets the margin class of the label and also the class that places the box beside the words.
   */
  hasMargin?: boolean;
  rounded?: boolean;
  alignItems?: CSSProperties['alignItems'];
  testId?: string;
  labelTestId?: string;
  visibleTestId?: string;
};

/**
 * `className` goes to the label, while the remaining props go to the input. They are spread before
 * `type`, `checked` and `onChange`, so they cannot replace these. If the box is both ticked and
 * undetermined, the minus is drawn and the tick is not.
 */
export function Checkbox({
  checked,
  defaultChecked,
  onChange,
  disabled,
  isDisabled,
  undetermined,
  title,
  titleVariant = 'subtitle1',
  description,
  descriptionVariant = 'small',
  children,
  isFullWidth,
  backgroundColor = 'blue',
  hasMargin = true,
  rounded,
  alignItems = 'flex-start',
  className,
  testId = 'checkbox',
  labelTestId = 'checkbox-label',
  visibleTestId = 'checkbox-visible',
  ref,
  ...rest
}: CheckboxProps) {
  const [isChecked, follow] = useChecked(checked, defaultChecked);
  // Empty outside a `FormField`. It is spread ahead of the caller's props, so an `id` given to the
  // checkbox itself wins.
  const field = useFieldProps();
  const isOff = disabled || isDisabled;
  const input = useRef<HTMLInputElement>(null);
  // React releases and sets a ref again whenever its identity changes. The memo limits that to the
  // times when the parent passes another `ref`.
  const refs = useMemo(() => mergeRefs([input, ref]), [ref]);
  // HTML has no attribute for this state, only a DOM property, so React cannot render it from a
  // prop. A layout effect sets it before the browser paints. It runs only when `undetermined`
  // changes, which is why `onChange` has to put the state back after a press.
  useLayoutEffect(() => {
    if (input.current) input.current.indeterminate = Boolean(undetermined);
  }, [undetermined]);
  return (
    <label
      {...styleProps(
        { alignItems },
        classNames(styles.choice, styles.besideBox, hasMargin && styles.withMargin, className),
      )}
      data-testid={labelTestId}
    >
      <input
        {...field}
        {...rest}
        ref={refs}
        type="checkbox"
        checked={isChecked}
        onChange={(event) => {
          follow(event.target.checked);
          onChange?.(event);
          // The browser ends this state with each press, but the owner decides.
          event.target.indeterminate = Boolean(undetermined);
        }}
        disabled={isOff}
        className={styles.hiddenInput}
        data-testid={testId}
      />
      <span
        className={classNames(styles.box, rounded && styles.round, hasMargin && styles.boxInLine)}
        data-filled={isChecked || undetermined || undefined}
        style={{ '--fill': colors[backgroundColor] } as CSSProperties}
        data-testid={visibleTestId}
      >
        {undetermined && <MinusIcon size="xs" color={onAccent} testId={`${testId}-icon-undetermined`} />}
        {isChecked && !undetermined && (
          <TickIcon size="xs" color={isOff ? 'greyHover' : onAccent} testId={`${testId}-icon-checked`} />
        )}
      </span>
      {(title || description || children) && (
        <Typography
          as="span"
          variant={titleVariant}
          color={isOff ? 'textMuted' : 'text'}
          className={classNames(styles.label, isFullWidth && styles.fullWidth)}
        >
          {title}
          {description && (
            <Typography as="span" variant={descriptionVariant} color="textMuted">
              {description}
            </Typography>
          )}
          {children}
        </Typography>
      )}
    </label>
  );
}
