/*
 * Shows a number as a row of rollers, one for each digit, with a step up and a step down worth the
 * place of that digit. The value belongs to the caller: a step reports the whole new number
 * through `onChange`, and the rollers turn when it comes back as `value`. The caller must also
 * limit it: with 5 of at most 12, the tens still step up and report 15.
 */
import type { ComponentType } from 'react';
import type { IconProps } from '@/design/icons/BaseIcon';
import { ChevronDownIcon, ChevronUpIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';

/**
 * The order in which the digits stand in the strip, from top to bottom.
 */
const DIGITS = [9, 8, 7, 6, 5, 4, 3, 2, 1, 0];

type StepButtonProps = { icon: ComponentType<IconProps>; step: number; isDisabled: boolean; onChange: Change };
type Change = (difference: number) => void;

/** It keeps the focus when it leads no further. */
const StepButton = ({ icon: Icon, step, isDisabled, onChange }: StepButtonProps) => (
  <button
    type="button"
    className={classNames('bid-input-btn', isDisabled && 'disabled')}
    aria-disabled={isDisabled}
    aria-label={`${step > 0 ? '+' : '−'}${Math.abs(step)}`}
    onClick={() => !isDisabled && onChange(step)}
  >
    <Icon size="sm" color="currentColor" />
  </button>
);

type BidDigitRollerProps = {
  value: number;
  increment: number;
  /**
   * Set for leading zeros: in 042 the first digit, in 402 none, in 000 all three.
   */
  isMuted: boolean;
  /**
   * About the whole number, not this digit, so all rollers reach their limit together.
   */
  isMax: boolean;
  isMin: boolean;
  onChange: Change;
};

/**
 * The strip moves up by a tenth of its own height per digit: 7 stands at index 2, which gives
 * −20%. This needs ten digits of equal height.
 */
function BidDigitRoller({ value, increment, isMuted, isMax, isMin, onChange }: BidDigitRollerProps) {
  return (
    <div className="bid-input-number">
      <StepButton icon={ChevronUpIcon} step={increment} isDisabled={isMax} onChange={onChange} />
      <div className={classNames('bid-input-window', isMuted && 'text-muted')}>
        <div className="bid-input-number-wrapper" style={{ transform: `translateY(${-10 * DIGITS.indexOf(value)}%)` }}>
          {DIGITS.map((digit) => (
            <span key={digit} className="bid-input-number-digit" aria-hidden={digit !== value}>
              {digit}
            </span>
          ))}
        </div>
      </div>
      <StepButton icon={ChevronDownIcon} step={-increment} isDisabled={isMin} onChange={onChange} />
    </div>
  );
}

type BidInputProps = { value: number; max: number; onChange: (value: number) => void };

/** A number of stars, digit by digit. */
export function BidInput({ value, max, onChange }: BidInputProps) {
  // At least three digits: 42 becomes 0, 4, 2, and 1000 gets a fourth roller.
  const digits = [...String(value).padStart(3, '0')].map(Number);
  return digits.map((digit, place) => {
    // For 042 the steps are 100, 10 and 1. As the key, it lets a roller keep its place when a
    // digit is added in front.
    const increment = 10 ** (digits.length - 1 - place);
    return (
      <BidDigitRoller
        key={increment}
        value={digit}
        increment={increment}
        isMuted={digits.slice(0, place + 1).every((each) => each === 0)}
        isMax={value >= max}
        isMin={value === 0}
        onChange={(difference) => onChange(value + difference)}
      />
    );
  });
}
