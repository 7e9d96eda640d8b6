import { type ReactNode, useState } from 'react';
import { ChevronDownIcon } from '../icons/icons';
import { AnimatedCollapse } from '../motion/AnimatedCollapse';
import { classNames } from '../primitives/styleProps';
import * as styles from './FoldingSection.css';

/** Stands in the head of a section, and points along the line while that is closed. */
export const FoldingSign = () => (
  <span className={styles.sign}>
    <ChevronDownIcon size="sm" color="textMuted" />
  </span>
);

type FoldingSectionProps = {
  /** What stands in the head. All of it is the button. */
  head: ReactNode;
  headClassName?: string;
  headerTestId?: string;
  listTestId?: string;
  children: ReactNode;
};

/** A part of a long list, which closes at a press on its head. */
export function FoldingSection({ head, headClassName, headerTestId, listTestId, children }: FoldingSectionProps) {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <section>
      <button
        type="button"
        className={classNames(styles.head, headClassName)}
        aria-expanded={isOpen}
        onClick={() => setIsOpen(!isOpen)}
        data-testid={headerTestId}
      >
        {head}
      </button>
      <AnimatedCollapse show={isOpen}>
        <div data-testid={listTestId}>{children}</div>
      </AnimatedCollapse>
    </section>
  );
}
