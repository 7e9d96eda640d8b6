import type { ReactNode } from 'react';
import { Form, useFormState } from 'react-final-form';
import { InfoIcon } from '@/design/icons/firstIcons';
import { AnimatedCollapse } from '@/design/motion/AnimatedCollapse';
import { useDebounce } from '@/design/utilities/hooks';
import * as styles from './claim.css';

/** A learner who is still typing is left in peace. */
const PATIENCE = 1500;

/** What is wrong with the fields that were changed. */
export function FormErrorList() {
  const { errors = {}, modified = {} } = useFormState({ subscription: { errors: true, modified: true } });
  const refused = Object.keys(errors).filter((name) => errors[name] && modified[name]);
  const settled = useDebounce(refused.join(), PATIENCE).split(',');
  return Object.keys(modified).map((name) => (
    <AnimatedCollapse key={name} show={settled.includes(name) && refused.includes(name)}>
      <p className={styles.error} role="alert" data-testid="form-errors">
        <InfoIcon size="sm" color="fixedWhite" />
        {errors[name]}
      </p>
    </AnimatedCollapse>
  ));
}

type ClaimFormFrameProps<Values> = {
  /** Tells whether it has succeeded. */
  onSubmit: (values: Values) => Promise<boolean>;
  showErrors?: boolean;
  /** After a success the form is as it was at first. What was refused stays, so that nobody types it again. */
  resetOnSubmit?: boolean;
  onEnterPressed?: () => void;
  children: ReactNode;
};

export function ClaimFormFrame<Values>({
  onSubmit,
  showErrors = true,
  resetOnSubmit = false,
  onEnterPressed,
  children,
}: ClaimFormFrameProps<Values>) {
  return (
    <Form<Values>
      onSubmit={async (values, form) => {
        const hasSucceeded = await onSubmit(values);
        // The form ends the submission first.
        if (resetOnSubmit && hasSucceeded) setTimeout(form.reset);
      }}
    >
      {({ handleSubmit }) => (
        <form
          className={styles.card}
          onSubmit={handleSubmit}
          onKeyDown={({ key }) => key === 'Enter' && onEnterPressed?.()}
          noValidate
        >
          {children}
          {showErrors && <FormErrorList />}
        </form>
      )}
    </Form>
  );
}
