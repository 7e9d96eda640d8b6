/** The message for a refused value, or nothing. */
export type Validator = (value?: string, values?: Record<string, unknown>) => string | undefined;

const rule =
  (message: string, passes: (value: string, values: Record<string, unknown>) => boolean): Validator =>
  (value, values = {}) =>
    passes(value ?? '', values) ? undefined : message;

const pattern = (regex: RegExp, message = 'Please enter a valid value.') => rule(message, (value) => regex.test(value));

const notEmpty = (message = 'Please fill out this field.') => rule(message, (value) => value.trim() !== '');

const minLength = (length: number) => rule(`${length} characters minimum`, (value) => value.length >= length);

const specialCharacter = pattern(/[\d~!@#$%^&*()+={[}\]|\\:;<,>.?/_`'"]/, 'One number or special character');
const lowercase = pattern(/[a-z]/, 'One lowercase letter');
const uppercase = pattern(/[A-Z]/, 'One uppercase letter');

/** A new password. Names the first rule that it breaks. */
const password: Validator = (value) =>
  [minLength(8), specialCharacter, uppercase, lowercase].map((validate) => validate(value)).find(Boolean);

/** Names joined by single full stops, or anything in quotes; then a domain, or an IP address in brackets. */
const EMAIL =
  /^([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i;

/** The rules of form fields. Their messages are English in every language. */
export const validators = {
  required: notEmpty('This field is required'),
  notEmpty,
  minLength,
  maxLength: (length: number) => rule(`${length} characters maximum`, (value) => value.length <= length),
  regex: pattern,
  email: pattern(EMAIL, 'Please enter a valid email address.'),
  /** The same as another field of the form. */
  match: (field: string, message = 'Values must match.') =>
    rule(message, (value, values) => value === (values[field] ?? '')),
  password,
  specialCharacter,
  lowercase,
  uppercase,
  postCodeAU: pattern(/^\d{4}$/, 'Please, enter a valid 4-digit AU Zip Code.'),
  postCodeUS: pattern(/^\d{5}$/, 'Please, enter a valid 5-digit US Zip Code.'),
  isValidUserName: pattern(
    /^[a-z\d+\-_@.]*$/i,
    'Only alphanumeric characters and the + - _ @ . symbols are allowed. No spaces permitted.',
  ),
  // Many scripts write vowels and accents as marks of their own.
  isValidName: pattern(/^[\p{L}\p{M} ]*$/u, 'Only language characters and spaces are allowed.'),
  isValidEmailSubject: rule(
    'Please enter an email subject without special characters.',
    (value) => !/[./]/.test(value) && value.length <= 320,
  ),
};
