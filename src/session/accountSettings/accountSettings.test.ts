/*
 * Checks the names of the languages and the rules for a new password, mostly by tables of cases.
 */
import { expect, test } from 'vitest';
import { SUPPORTED_LANGUAGES } from '@/core/texts/languages';
import { findLanguageName } from './languageNames';
import { validateChangePassword } from './validateChangePassword';

// The last row holds the rule for an unknown code: no name, and no exception.
test.each([
  ['pt-BR', 'Português'],
  ['zh-TW', '繁體中文'],
  ['zh-CN', '简体中文'],
  ['xx', undefined],
])('the name of %s', (code, nativeName) => {
  expect(findLanguageName(code)?.nativeName).toBe(nativeName);
});

// Compares a list rather than a count, so a failure shows which codes lack a name.
test('every language of the app has a name', () => {
  expect(SUPPORTED_LANGUAGES.filter((code) => !findLanguageName(code))).toEqual([]);
});

// The last column names the refused fields in the order of the keys. An unchanged password is
// refused at `newPassword` alone.
test.each([
  ['old', 'new', 'new', []],
  ['', 'new', 'new', ['oldPassword']],
  ['same', 'same', 'same', ['newPassword']],
  ['old', 'new', 'other', ['confirmPassword']],
  ['', '', '', ['oldPassword', 'newPassword', 'confirmPassword']],
])('from "%s" to "%s", again "%s", is refused for %j', (oldPassword, newPassword, confirmPassword, refused) => {
  expect(Object.keys(validateChangePassword({ oldPassword, newPassword, confirmPassword }))).toEqual(refused);
});
