/*
 * Renders twelve points and compares the delay classes at both ends of the list.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { listTemplate } from './template';

test('the points of a long list enter one after another, the last ones together', () => {
  const list = Array.from({ length: 12 }, (_, i) => `Point ${i}`);
  const items = [...render(listTemplate, { title: 'Twelve', list }).querySelectorAll('.list-item')];
  // The template caps the index at 10, so point 11 shares `delay-10`.
  expect([0, 1, 10, 11].map((i) => items[i]?.className.match(/delay-\d+/)?.[0])).toEqual([
    'delay-0',
    'delay-1',
    'delay-10',
    'delay-10',
  ]);
});
