import { type ChangeEvent, useState } from 'react';
import { Input, type InputProps } from '../controls/Input';

type NumberInputProps = Omit<InputProps, 'value' | 'defaultValue' | 'onChange' | 'min' | 'max'> & {
  /** Without it the field keeps its own. */
  value?: number;
  /** Is told nothing when the field is emptied. */
  onChange?: (value?: number) => void;
  min?: number;
  max?: number;
  isInteger?: boolean;
};

export function clampNumber(value?: number, min?: number, max?: number, isInteger?: boolean): number | undefined {
  if (value === undefined) return undefined;
  const held = Math.min(Math.max(value, min ?? -Infinity), max ?? Infinity);
  return isInteger ? Math.floor(held) : held;
}

/** A field for a number, held within its bounds as it changes. */
export function NumberInput({
  value,
  onChange,
  min,
  max,
  isInteger,
  testId = 'number-input',
  ...props
}: NumberInputProps) {
  const [own, setOwn] = useState<number>();
  const shown = value === undefined ? own : clampNumber(value, min, max, isInteger);
  const change = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const next = target.value === '' ? undefined : clampNumber(Number(target.value), min, max, isInteger);
    setOwn(next);
    onChange?.(next);
  };
  return <Input type="number" value={shown ?? ''} onChange={change} min={min} max={max} testId={testId} {...props} />;
}
