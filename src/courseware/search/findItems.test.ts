/*
 * Checks which catalog items a search term finds, and in which order they come.
 */
import { expect, test } from 'vitest';
import { findItems } from './findItems';
import type { SearchCatalogItem } from './state';

/**
 * The title is also the id and, by default, the only metadata, because finding looks at the
 * metadata and ordering at the title.
 */
const item = (title: string, metadata: Record<string, unknown> = { title }) =>
  ({ id: title, type: 'Course', title, metadata }) as SearchCatalogItem;

// Unescaped, 'c++ (' would not be a valid pattern. In the second row the matches sort as 'Net',
// 'net', 'net,net'.
test.each([
  ['as it was typed', 'c++ (', ['C++ (part 1)', 'C (part 2)'], ['C++ (part 1)']],
  [
    'capitals first, then once before twice',
    'net',
    ['net, internet', 'a net', 'Net'],
    ['Net', 'a net', 'net, internet'],
  ],
])('finds a text %s', (_, term, titles, found) => {
  const catalog = titles.map((title) => item(title));
  expect(findItems(catalog, term).map(({ title }) => title)).toEqual(found);
});

// 'Ladders' is found by its keywords only and comes last. A title that its metadata doesn't repeat
// is not found, and numbers, null or missing metadata do no harm.
test('looks through all texts about an item, and puts those with the word in their title first', () => {
  const catalog = [
    item('Ladders', { minutes: 5, description: null, keywords: 'fire exit' }),
    item('Fire drill'),
    item('Fire in the title alone', { title: 'Drill' }),
    { ...item('Not said'), metadata: undefined as never },
  ];
  expect(findItems(catalog, 'fire').map(({ title }) => title)).toEqual(['Fire drill', 'Ladders']);
});
