/*
 * Checks each slide record against its own model, and each slide stylesheet against the type in
 * whose folder it lies. outOfBounds walks a model and an example side by side and gathers one
 * message for each value beyond its bounds, so that a failure shows them together. Stylesheets are
 * read from disk, relative to the working directory.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { parse, type Rule } from 'postcss';
import { expect, test } from 'vitest';
import { flattenTemplateModel } from './flattenTemplateModel';
import type { SlideTemplate, TemplateField, TemplateModel } from './model';
import { slideRecords } from './records';

const records: readonly SlideTemplate[] = slideRecords;

/** The compiler holds examples to the names and types of their fields; this finds what their bounds forbid. */
function outOfBounds(entry: TemplateField | TemplateModel, value: unknown, path: string): string[] {
  if (value === undefined || typeof entry !== 'object') return [];
  // Neither type nor types: a group of named fields, so each name leads to a field and its value.
  if (!entry.type && !entry.types) {
    return Object.entries(entry as TemplateModel).flatMap(([name, field]) =>
      outOfBounds(field as TemplateField, (value as Record<string, unknown>)[name], `${path}.${name}`),
    );
  }
  const { type, min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY } = entry as TemplateField;
  const items = Array.isArray(value) && typeof type === 'object' ? value : [];
  // A list counts by its length, anything else by its number: one item under a min of 2 gives
  // "examples[0].list is 1". An empty list falls through to Number([]), which is 0; words give
  // NaN, which passes both comparisons.
  const size = items.length || Number(value);
  const faults = items.flatMap((item, i) => outOfBounds(type?.[0] as TemplateModel, item, `${path}[${i}]`));
  return size < min || size > max ? [`${path} is ${size}`, ...faults] : faults;
}

test.each(records)('$title describes its data, and its examples keep within it', ({ model, examples = [] }) => {
  expect(flattenTemplateModel(model)?.elements).not.toHaveLength(0);
  expect(examples.flatMap((example, i) => outOfBounds(model, example, `examples[${i}]`))).toEqual([]);
});

const stylesheets = readdirSync('slides', { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('/style.css'),
);

const isNested = ({ parent }: Rule) =>
  parent?.type === 'rule' || (parent?.type === 'atrule' && 'name' in parent && parent.name === 'keyframes');

test.each(stylesheets)('%s styles no slide of another type', (file) => {
  const ownClass = `.slide-${file.replace('/style.css', '')}`;
  const astray: string[] = [];
  parse(readFileSync(`slides/${file}`, 'utf8')).walkRules((rule) => {
    if (!isNested(rule)) astray.push(...rule.selectors.filter((selector) => !selector.includes(ownClass)));
  });
  expect(astray).toEqual([]);
});
