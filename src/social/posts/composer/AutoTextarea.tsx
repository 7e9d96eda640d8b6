import { type ComponentPropsWithRef, useLayoutEffect, useMemo, useRef } from 'react';
import { fitHeight } from '@/design/controls/fitHeight';
import { classNames } from '@/design/primitives/styleProps';
import { mergeRefs } from '@/design/utilities/mergeRefs';
import { textarea } from './composer.css';

type AutoTextareaProps = Omit<ComponentPropsWithRef<'textarea'>, 'onChange'> & {
  onChange: (text: string) => void;
  testId?: string;
};

const growsByItself = globalThis.CSS?.supports('field-sizing', 'content');

/** A field for long texts, without a box of its own. It grows with its text, as far as whoever holds it lets it. */
export function AutoTextarea({ onChange, testId, className, ref, ...props }: AutoTextareaProps) {
  const field = useRef<HTMLTextAreaElement>(null);
  const refs = useMemo(() => mergeRefs([field, ref]), [ref]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text needs another height
  useLayoutEffect(() => {
    if (!growsByItself && field.current) fitHeight(field.current);
  }, [props.value]);

  return (
    <textarea
      {...props}
      ref={refs}
      className={classNames(textarea, className)}
      data-testid={testId}
      onChange={({ currentTarget }) => onChange(currentTarget.value)}
    />
  );
}
