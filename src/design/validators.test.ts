/*
 * Checks the form rules with lists of accepted and refused values for each name, then the
 * factories that need an argument first. An accepted value yields no message, a refused one yields
 * some message.
 */
import { expect, test } from 'vitest';
import { validators } from './validators';

// 'Secre-1' has only seven characters, and 'Secret-word' fails because a hyphen doesn't count as a
// special character.
test.each<[keyof typeof validators, string[], string[]]>([
  ['required', ['a', ' a '], ['', '  ']],
  [
    'email',
    ['ada@site.example', 'a.b+c@x-y.co', '"a b"@x.io', 'a@[10.0.0.1]'],
    ['', 'a@b', 'a..b@x.io', 'a@x.io b', '@x.io'],
  ],
  ['specialCharacter', ['a1', 'a!', "a'"], ['a-b', 'abc']],
  ['password', ['Secret-1'], ['Secre-1', 'secret-1', 'SECRET-1', 'Secret-word']],
  ['postCodeAU', ['2000'], ['200', '20000', 'x2000']],
  ['postCodeUS', ['10001'], ['1000', '100011']],
  ['isValidUserName', ['', 'ada.l+1@x_y-z'], ['ada l', 'adá']],
  ['isValidName', ['', 'Ádám Núñez', 'सीता', 'សុខា'], ['R2', 'a-b']],
  ['isValidEmailSubject', ['', 'Hello there!'], ['a.b', 'a/b', 'a'.repeat(321)]],
])('%s', (name, accepted, refused) => {
  const validate = validators[name] as (value: string) => string | undefined;
  // Comparing the leftovers with an empty list makes a failure name the values that were judged
  // wrongly.
  expect(accepted.filter((value) => validate(value))).toEqual([]);
  expect(refused.filter((value) => !validate(value))).toEqual([]);
});

test('rules that take a value', () => {
  // Called without a value, the rule measures '', whose length 0 is below 8.
  expect(validators.minLength(8)()).toBe('8 characters minimum');
  expect(validators.maxLength(2)('abc')).toBe('2 characters maximum');
  expect(validators.match('password')('a', { password: 'b' })).toBe('Values must match.');
  expect(validators.match('password')('a', { password: 'a' })).toBeUndefined();
});
