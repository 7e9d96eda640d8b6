/*
 * Runs one value at a time through a named rule and compares whether it was accepted with the
 * expected flag. The messages themselves are not checked.
 */
import { expect, test } from 'vitest';
import { validators } from './validators';

test.each<[keyof typeof validators, string | undefined, boolean]>([
  ['required', '  ', false],
  ['required', undefined, false],
  ['email', 'ada@example.com', true],
  ['email', 'ada.moreau+1@mail.example.co', true],
  ['email', 'ada@example', false],
  ['email', 'ada@example.c', false],
  ['email', 'ada..moreau@example.com', false],
  ['email', 'ada @example.com', false],
  ['specialCharacter', 'a-b-c', false],
  ['specialCharacter', 'abc!', true],
  ['isValidUserName', 'ada.m+1@x', true],
  ['isValidUserName', 'ada m', false],
  ['isValidName', 'Zoë Ólafur 李', true],
  ['isValidName', 'R2', false],
  ['password', 'Abcdefg1', true],
  ['password', 'abcdefg1', false],
  ['isValidEmailSubject', 'Well done.', false],
])('%s %j: %s', (name, value, isValid) => {
  // The cast gives the rules and the factories among them one call signature. A rule accepts by
  // returning `undefined`.
  expect((validators[name] as (value?: string) => unknown)(value) === undefined).toBe(isValid);
});
