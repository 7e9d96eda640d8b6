import { escapeRegExp } from '@slides/utilities';
import type { SearchCatalogItem } from './state';

/**
 * The items that have the term in one of their texts. Those that have it in their title come first, in the order of what
 * was found there: capitals before small letters, once before twice.
 */
export function findItems(catalog: readonly SearchCatalogItem[], searchTerm: string): SearchCatalogItem[] {
  const term = escapeRegExp(searchTerm);
  const [once, everywhere] = [new RegExp(term, 'i'), new RegExp(term, 'gi')];
  const isFound = ({ metadata }: SearchCatalogItem) =>
    Boolean(Object.values(metadata ?? {}).find((text) => typeof text === 'string' && once.test(text)));
  const found = catalog.filter(isFound).map((item) => ({ item, key: item.title?.match(everywhere)?.join() }));
  const withKey = found.filter(({ key }) => key !== undefined) as { item: SearchCatalogItem; key: string }[];
  return [
    ...withKey.sort((a, b) => (a.key < b.key ? -1 : Number(a.key > b.key))),
    ...found.filter(({ key }) => key === undefined),
  ].map(({ item }) => item);
}
