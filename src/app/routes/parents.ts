import type { RouteMatch, RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import { routeRecords } from './records';

/** Where a route belongs. Unknown for an item that the store does not hold. */
export const findParentRoute = ({ routeName, params }: RouteMatch, state: RootState): RouteMatch | undefined =>
  routeRecords[routeName].parent?.(params as RouteParams, state);

export function isOpenedFromSearch(id: string, type: string, { search }: RootState): boolean {
  const { isOpen, lastSearchItemSelected: item } = search;
  return isOpen && item?.id === id && item.type === type;
}

/** Where "back" leads: to the open search, if the item was found there, else to where it belongs. */
export function getParentRoute(match: RouteMatch, state: RootState): RouteMatch | undefined {
  const type = routeRecords[match.routeName].searchItemType;
  const { id = '', documentId = id } = match.params as Record<string, string>;
  if (!type || !isOpenedFromSearch(documentId, type, state)) return findParentRoute(match, state);
  return { routeName: userSelectors.hasNewNavbarEnabled(state) ? 'search' : 'home', params: {} };
}
