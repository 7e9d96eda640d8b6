import type { ComponentPropsWithRef, ComponentType, CSSProperties, MouseEvent } from 'react';
import { Link } from '@/core/router/Link';
import { Loading } from '../feedback/Loading';
import type { IconProps } from '../icons/BaseIcon';
import { classNames, styleProps } from '../primitives/styleProps';
import { type MarginProps, marginStyles, splitSpacing } from '../theme/spacing';
import * as styles from './Button.css';

type Look = {
  variant?: styles.ButtonVariant;
  size?: styles.ButtonSize;
  isFullWidth?: boolean;
  className?: string;
  style?: CSSProperties;
};

const lookOf = ({ variant = 'light', size = 'md', isFullWidth, className, style }: Look, margins: MarginProps) =>
  styleProps(
    marginStyles(margins),
    classNames(styles.button, styles.sizes[size], styles.variants[variant], isFullWidth && styles.fullWidth, className),
    style,
  );

export type ButtonProps = ComponentPropsWithRef<'button'> &
  MarginProps &
  Look & {
    isLoading?: boolean;
    isDisabled?: boolean;
    testId?: string;
  };

const LOADING_SIZES = { xs: 24, sm: 32, md: 40, lg: 48, xl: 56.5 };

/** What a form still lacks, or refuses. A box may be left without a tick, so it is suspected last. */
const LACKING = [':is([aria-invalid="true"], :placeholder-shown):enabled', '[type="checkbox"]:enabled:not(:checked)'];

function refuse(event: MouseEvent<HTMLButtonElement>) {
  event.preventDefault();
  event.stopPropagation();
  const { form } = event.currentTarget;
  const [field] = LACKING.flatMap((selector) => form?.querySelector<HTMLElement>(selector) ?? []);
  field?.focus();
}

/**
 * One that is off stays in reach, so that nobody loses their place with it. Pressed, it sends nothing, and leads to the first
 * field that keeps it off.
 */
export function Button({ isLoading = false, disabled, isDisabled, testId = 'button', ...props }: ButtonProps) {
  const isOff = Boolean(disabled || isDisabled || isLoading);
  const [margins, { variant, size = 'md', isFullWidth, className, style, children, ...rest }] = splitSpacing(props);
  return (
    <button
      data-testid={testId}
      aria-busy={(isLoading && !rest.dangerouslySetInnerHTML) || undefined}
      {...rest}
      {...(isOff && { 'aria-disabled': true, onClick: refuse })}
      {...lookOf({ variant, size, isFullWidth, className, style }, margins)}
    >
      {/* React takes either markup or children. */}
      {rest.dangerouslySetInnerHTML ? undefined : (
        <>
          {children}
          {isLoading && (
            <Loading size={LOADING_SIZES[size]} color={variant && styles.accents[variant]} className={styles.loading} />
          )}
        </>
      )}
    </button>
  );
}

export type IconButtonProps = ButtonProps & {
  icon?: ComponentType<IconProps>;
  iconSize?: IconProps['size'];
  iconWidth?: number;
  iconHeight?: number;
  iconColor?: string;
  /** Off for an icon that says what no label does. */
  ariaHideIcon?: boolean;
  /** The icon follows the label. */
  right?: boolean;
};

const ICON_SIZES = { xs: 'xs', sm: 'md', md: 'md', lg: 'lg', xl: 'lg' } as const;

/** A button with an icon, alone or beside a label. */
export function IconButton({
  icon: Icon,
  iconSize,
  iconWidth,
  iconHeight,
  iconColor,
  ariaHideIcon = true,
  right,
  testId = 'icon-button',
  className,
  children,
  ...rest
}: IconButtonProps) {
  const { size = 'md', variant = 'light', disabled, isDisabled } = rest;
  const iconElement = Icon && (
    <Icon
      size={iconSize ?? ICON_SIZES[size]}
      width={iconWidth}
      height={iconHeight}
      color={disabled || isDisabled ? 'textMuted' : (iconColor ?? styles.accents[variant])}
      aria-hidden={ariaHideIcon}
    />
  );
  return (
    <Button
      {...rest}
      testId={testId}
      className={classNames(children ? styles.labelled : styles.squares[size], className)}
    >
      {!right && iconElement}
      {children}
      {right && iconElement}
    </Button>
  );
}

type ButtonLinkProps = Omit<ComponentPropsWithRef<'a'>, 'href'> &
  MarginProps &
  Look & { testId?: string } & (
    | { href: string; to?: undefined }
    /** An address inside the app. */
    | { to: string; href?: undefined }
  );

/** A link that looks like a button. */
export function ButtonLink({ testId = 'button-link', ...props }: ButtonLinkProps) {
  const [margins, { variant, size, isFullWidth, className, style, to, href, ...rest }] = splitSpacing(props);
  const link = { 'data-testid': testId, ...rest, ...lookOf({ variant, size, isFullWidth, className, style }, margins) };
  return to === undefined ? <a href={href} {...link} /> : <Link to={to} {...link} />;
}
