/*
 * Wraps a hidden native checkbox, a drawn track with its knob, and optional text in one label, so
 * that a click on any of them flips the checkbox. The track and knob get no state from here: CSS
 * reads it from the input, so the track must stay the input's next sibling. `useChecked` holds the
 * state, and the change handler tells it first and the parent after.
 */
import type { ComponentPropsWithRef, ReactNode, Ref } from 'react';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import * as styles from './choices.css';
import { useChecked } from './useChecked';

type ToggleProps = Omit<ComponentPropsWithRef<'input'>, 'title' | 'type' | 'size' | 'onChange' | 'ref'> & {
  onChange?: (checked: boolean) => void;
  isDisabled?: boolean;
  size?: keyof typeof styles.toggles;
  title?: ReactNode;
  /**
   * Shown only beside a `title` or `children`; alone it draws nothing.
   */
  description?: ReactNode;
  testId?: string;
  ref?: Ref<HTMLLabelElement>;
};

/** A switch. */
export function Toggle({ checked, defaultChecked, onChange, size = 'md', testId = 'toggle', ...props }: ToggleProps) {
  // `ref` and `className` go to the label, while `rest`, with things like `name` or `aria-label`,
  // goes to the input.
  const { disabled, isDisabled, title, description, children, className, ref, ...rest } = props;
  const [isOn, follow] = useChecked(checked, defaultChecked);
  const look = styles.toggles[size];
  return (
    <label ref={ref} className={classNames(styles.choice, styles.inline, className)} data-testid={testId}>
      <input
        {...rest}
        type="checkbox"
        role="switch"
        checked={isOn}
        aria-checked={isOn}
        onChange={(event) => {
          // Has no effect when the parent passes `checked`: the switch then stays as it is until a
          // new value comes down.
          follow(event.target.checked);
          onChange?.(event.target.checked);
        }}
        disabled={disabled || isDisabled}
        className={styles.hiddenInput}
        data-testid={`${testId}-Checkbox`}
      />
      <span className={classNames(styles.track, look.track)}>
        <span className={look.knob} />
      </span>
      {(title || children) && (
        <Typography as="span" variant="subtitle1" className={styles.label}>
          {title}
          {description && (
            <Typography as="span" variant="subtext" color="textMuted">
              {description}
            </Typography>
          )}
          {children}
        </Typography>
      )}
    </label>
  );
}
