import type { ComponentPropsWithRef, ComponentType, ReactNode } from 'react';
import type { IconProps } from '../icons/BaseIcon';
import { useGlide } from '../motion/useGlide';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import type { ColorName } from '../theme/palettes';
import * as styles from './ListRow.css';

export const RowList = ({ className, ...props }: ComponentPropsWithRef<'ul'>) => (
  <ul className={classNames(styles.list, className)} {...props} />
);

const SelectedGround = ({ name }: { name: string }) => (
  <span ref={useGlide<HTMLSpanElement>(name)} className={styles.selected} />
);

type FactProps = {
  icon?: ComponentType<IconProps>;
  color?: ColorName;
  /** For screen readers, where the icon is needed to understand the fact. */
  label?: string;
  children: ReactNode;
};

/** A small fact in the last line of a row, behind its icon. */
export const RowFact = ({ icon: Icon, color = 'textMuted', label, children }: FactProps) => (
  <span className={styles.fact} {...(label && { role: 'img', 'aria-label': label })}>
    {Icon && <Icon size="xs" color={color} />}
    <Typography variant="subtext" color={color}>
      {children}
    </Typography>
  </span>
);

export type ListRowProps = {
  title: string;
  TitleIcon?: ComponentType<IconProps>;
  description?: string;
  descriptionLines?: number;
  /** The background of the picture at the start, as CSS. */
  picture?: string;
  /** Greys the picture of what can't be opened yet. */
  isLocked?: boolean;
  /** `RowFact`s below the words. */
  facts?: ReactNode;
  /** The sign at the end. */
  end?: ReactNode;
  /** Something of its own to press, in the 44 px at the lower start. It can't lie inside the row's button. */
  beside?: ReactNode;
  isSelected?: boolean;
  isDisabled?: boolean;
  onClick?: () => void;
  testId?: string;
};

/** One thing of many, which opens when it is pressed. Stands in a `RowList`. */
export function ListRow({
  title,
  TitleIcon,
  description,
  descriptionLines = 1,
  picture,
  isLocked,
  facts,
  end,
  beside,
  isSelected,
  isDisabled,
  onClick,
  testId,
}: ListRowProps) {
  const color: ColorName = isDisabled ? 'textMuted' : 'text';
  return (
    <li className={styles.row} data-testid={testId}>
      <button
        type="button"
        className={styles.button}
        // Still in reach: whoever is here keeps their place until it opens again.
        aria-disabled={isDisabled || undefined}
        aria-current={isSelected || undefined}
        onClick={isDisabled ? undefined : onClick}
      >
        {isSelected && <SelectedGround name="selected-background" />}
        {picture && (
          <span
            className={classNames(styles.picture, isLocked && styles.greyed, isDisabled && styles.faded)}
            style={{ background: `${picture} center / cover` }}
          />
        )}
        <span className={styles.words}>
          <span className={styles.titleRow}>
            {TitleIcon && <TitleIcon size="sm" color={isDisabled ? 'grey' : 'text'} />}
            <Typography variant="paragraph" as="span" color={color} lineClamp={1} className={styles.title}>
              {title}
            </Typography>
          </span>
          {description && (
            <Typography
              variant="small"
              as="span"
              color="textMuted"
              lineClamp={descriptionLines}
              className={styles.description}
            >
              {description}
            </Typography>
          )}
          <span className={styles.facts}>{facts}</span>
          {beside && <span className={styles.room} />}
        </span>
        <span className={styles.end}>{end}</span>
      </button>
      {beside}
    </li>
  );
}
