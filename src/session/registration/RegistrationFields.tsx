/*
 * Turns one field of an organisation's settings into a labelled input that is tied to the
 * surrounding react-final-form. The field's name decides first which rule applies, and its type
 * which control is drawn. A broken rule makes the whole form invalid from the start, which keeps
 * its button disabled, but the message waits until the learner has left the field. It has to be
 * rendered inside a `Form`.
 */
import { useField } from 'react-final-form';
import { Checkbox } from '@/design/controls/Checkbox';
import { FormField, Label } from '@/design/controls/FormField';
import { PasswordInput } from '@/design/controls/Input';
import { SafeHtml } from '@/design/texts/SafeHtml';
import { type Validator, validators } from '@/design/validators';
import { openOutside } from '../forms/openOutside';
import { PasswordStrength } from './PasswordStrength';
import * as styles from './Register.css';
import { RegisterTextInput } from './RegisterTextInput';
import type { RegistrationField } from './state';

type Value = string | boolean | undefined;
/**
 * Undefined means that the rule is met; a text is the message to show.
 */
type Validate = (value: Value) => string | undefined;

/**
 * Lets a validator for texts take whatever the form holds. An untouched field is undefined and is
 * checked as an empty text, so it fails where something is required.
 */
const forText =
  (validate: Validator): Validate =>
  (value) =>
    validate(typeof value === 'string' ? value : '');

/**
 * Without a message the answer is undefined for a ticked and an empty box alike, which makes the
 * box optional.
 */
const isTicked =
  (message?: string): Validate =>
  (value) =>
    value ? undefined : message;

/** What is asked of a field, by its name. */
const rules = new Map<string, Validate>([
  ['email', forText(validators.email)],
  ['password', forText(validators.password)],
  ['postcodeAU', forText(validators.postCodeAU)],
  ['postcodeUS', forText(validators.postCodeUS)],
  ['compliance', isTicked('Please, agree to compliance.')],
]);

/** A text has to be filled in, required or not. A box that is not required is an answer as it stands. */
function ruleOf({ name, type, requiredToRegister }: RegistrationField): Validate {
  // A known name beats both the type and `requiredToRegister`: the `compliance` box has to be
  // ticked even when the settings do not require it.
  const rule = rules.get(name);
  if (rule) return rule;
  if (type !== 'checkbox') return forText(validators.required);
  // The validator for texts is called with an empty one just to get its message.
  return isTicked(requiredToRegister ? validators.required('') : undefined);
}

/** What the browser can fill in by itself. */
const knownToBrowser: Record<string, string> = {
  email: 'email',
  password: 'new-password',
  firstName: 'given-name',
  lastName: 'family-name',
};

/** One of the fields that the organisation asks for. */
export function RegistrationFieldInput({ field, isDisabled }: { field: RegistrationField; isDisabled: boolean }) {
  const { name, type, title, label, placeholder, requiredToRegister } = field;
  const isCheckbox = type === 'checkbox';
  // Given the type `checkbox`, react-final-form supplies `checked` and turns a change into true or
  // false.
  const { input, meta } = useField<Value>(name, {
    type,
    validate: ruleOf(field),
    // By default react-final-form turns an emptied text into undefined. Here it stays an empty
    // text.
    parse: (value) => value,
  });
  // Nothing is shown before the field has been touched, so the page does not open full of errors.
  // A password is left out because its input gets the error directly.
  const message = meta.touched && type !== 'password' ? meta.error : undefined;
  const common = {
    ...input,
    id: name,
    disabled: isDisabled,
    required: requiredToRegister,
  };
  // The input is controlled and needs a text, so a missing value becomes an empty one. Names
  // unknown to the table give undefined, and the attribute is left off.
  const text = { ...common, value: String(input.value ?? ''), placeholder, autoComplete: knownToBrowser[name] };
  // The list of password rules appears with the first change, and `aria-describedby` waits for the
  // same moment, so it does not point to an element that is not there. The id is built from the
  // name in both places and has to stay the same.
  return (
    <div className={isCheckbox ? styles.wideField : styles.field}>
      {!isCheckbox && (
        <Label
          htmlFor={name}
          textTransform="none"
          mb={1}
          color={isDisabled ? 'textMuted' : 'text'}
          className={styles.label}
        >
          {title || label}
        </Label>
      )}
      {type === 'password' && (
        <PasswordInput
          {...text}
          isFullWidth
          hasMargin={false}
          error={meta.touched && meta.error}
          aria-describedby={meta.dirty ? `${name}-rules` : undefined}
          className={styles.passwordInput}
        />
      )}
      {name === 'password' && meta.dirty && <PasswordStrength id={`${name}-rules`} password={text.value} />}
      {isCheckbox && (
        // biome-ignore lint/a11y/noStaticElementInteractions: the links inside are what is pressed
        // biome-ignore lint/a11y/useKeyWithClickEvents: a key on a link is a click
        <div onClick={openOutside}>
          <FormField name={name} error={message} errorVariant="small">
            <Checkbox
              {...common}
              value={undefined}
              hasMargin={false}
              titleVariant="small"
              title={<SafeHtml html={label || title} className={styles.consent} />}
            />
          </FormField>
        </div>
      )}
      {!isCheckbox && type !== 'password' && <RegisterTextInput {...text} type={type} error={message} />}
    </div>
  );
}
