/**
 * Builds form rules that return a message for a refused value and `undefined` for an accepted one.
 * Most of them come from `rule`, which turns a yes-or-no test into such a function; `matching`
 * narrows that to a regular expression. `password` runs several finished rules in order and
 * reports the first message it meets.
 */
type Rule = (value?: string) => string | undefined;

/**
 * A missing value is tested as '', so patterns ending in `*` accept an untouched field, while
 * `notEmpty` refuses it.
 */
const rule =
  (isValid: (value: string) => boolean, message: string): Rule =>
  (value = '') =>
    isValid(value) ? undefined : message;

/**
 * `pattern` must not carry the `g` or `y` flag: `test` would then begin where the last call
 * stopped.
 */
const matching = (pattern: RegExp, message: string) => rule((value) => pattern.test(value), message);

const notEmpty = (message = 'Please fill out this field.') => rule((value) => value.trim() !== '', message);

const EMAIL =
  /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/i;

/**
 * The hyphen is not in the set: `a-b-c` is refused, `abc!` passes.
 */
const specialCharacter = matching(/[\d~!@#$%^&*()+=`{[}\]|\\:;"'<,>.?/_]/, 'One number or special character');
const lowercase = matching(/[a-z]/, 'One lowercase letter');
const uppercase = matching(/[A-Z]/, 'One uppercase letter');

const minLength = (length: number) => rule((value) => value.length >= length, `${length} characters minimum`);

/** Each gives the message for a refused value, or nothing for a good one. The messages are English in every language. */
export const validators = {
  required: notEmpty('This field is required'),
  notEmpty,
  minLength,
  maxLength: (length: number) => rule((value) => value.length <= length, `${length} characters maximum`),
  // The pattern decides about empty input, too.
  regex: (pattern: RegExp, message = 'Please enter a valid value.') => matching(pattern, message),
  email: matching(EMAIL, 'Please enter a valid email address.'),
  match:
    (field: string, message = 'Values must match.') =>
    (value: unknown, values: Record<string, unknown>) =>
      value === values[field] ? undefined : message,
  /** A new password needs all that the list beside its field shows. */
  password: (value?: string) =>
    [minLength(8), specialCharacter, uppercase, lowercase].map((check) => check(value)).find(Boolean),
  specialCharacter,
  lowercase,
  uppercase,
  postCodeAU: matching(/^\d{4}$/, 'Please, enter a valid 4-digit AU Zip Code.'),
  postCodeUS: matching(/^\d{5}$/, 'Please, enter a valid 5-digit US Zip Code.'),
  isValidUserName: matching(
    /^[a-z\d+\-_@.]*$/i,
    'Only alphanumeric characters and the + - _ @ . symbols are allowed. No spaces permitted.',
  ),
  isValidName: matching(/^[\p{L}\p{M}\s]*$/u, 'Only language characters and spaces are allowed.'),
  isValidEmailSubject: rule(
    (value) => !/[./]/.test(value) && value.length <= 320,
    'Please enter an email subject without special characters.',
  ),
};
