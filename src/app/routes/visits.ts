import { waitUntilLeft } from '@/core/router/leaving';
import { type EnteredParams, getEnteredAction } from '@/core/router/records';
import { createUrl, isSameItem, type RouteMatch, type RouteName } from '@/core/router/routes';
import { call, put, type Step, spawn } from '@/core/store/effects';
import { routeRecords } from './records';

/**
 * From when a learner comes to a route until neither pane shows it any more. Meanwhile it may load again, when the line is
 * back or the learner asks for it, and move into the other pane.
 */
export type Visit = {
  readonly match: RouteMatch;
  /** Where it was entered last. */
  url?: string;
  isOpened?: true;
  hasLoaded?: true;
};

function* endWhenLeft(visit: Visit, visits: Set<Visit>) {
  yield* waitUntilLeft(visit.match);
  visits.delete(visit);
}

/** The visit on which the learner is, or a new one. */
export function* visitTo(match: RouteMatch, visits: Set<Visit>): Step<Visit> {
  const current = [...visits].find((visit) => isSameItem(visit.match, match));
  if (current) return current;
  const visit = { match };
  visits.add(visit);
  yield* spawn(endWhenLeft, visit, visits);
  return visit;
}

/** Tells the store where the learner is, unless it knows. */
export function* enter(visit: Visit, match: RouteMatch): Step<void> {
  const url = createUrl(match);
  if (visit.url === url) return;
  visit.url = url;
  const entered = getEnteredAction(match);
  if (entered) yield* put(entered);
}

/** Does what the route's record says, in its order. Brings the route where the learner belongs instead. */
export function* load(visit: Visit, { routeName, params }: RouteMatch): Step<RouteMatch | undefined> {
  const record = routeRecords[routeName];
  const given = params as EnteredParams<RouteName>;
  if (!visit.isOpened) {
    visit.isOpened = true;
    if (record.opened) yield* call(record.opened, given);
  }
  const outcome = record.load && (yield* call(record.load, given));
  if (typeof outcome === 'object') return outcome;
  if (outcome === false || visit.hasLoaded) return undefined;
  visit.hasLoaded = true;
  if (record.loaded) yield* call(record.loaded, given);
  return undefined;
}
