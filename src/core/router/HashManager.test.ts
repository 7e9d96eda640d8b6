/*
 * Checks how HashManager turns an address into a route name with parameters, and back again with
 * createUrl. One matcher, built from the real route table with the base path /app, serves all the
 * cases, so a new route is covered by the round trip without a new row.
 */
import { expect, test } from 'vitest';
import { HashManager } from './HashManager';
import { getCurrentLocation, parseQueryString } from './location';
import { createUrl, type RouteName, type RouteParams, routeUrls } from './routes';

const matcher = new HashManager(routeUrls, '/app');

test.each<[string, RouteName, RouteParams]>([
  ['course/5', 'course', { id: '5' }],
  ['#course/5', 'course', { id: '5' }],
  ['/#/course/5?a=1', 'course', { id: '5', query: { a: '1' } }],
  ['/app/course/5', 'course', { id: '5' }],
  ['/Course/5/?', 'course', { id: '5' }],
  ['/discussion/5/post/9', 'thread', { discussionId: '5', postId: '9' }],
  ['/lesson/5/peer-authoring/9', 'peerAuthoringLesson', { id: '5', slideId: '9' }],
  ['/playlist/12', 'oldPlaylist', { id: '12' }],
  ['/practical-assessment-results', 'observationResults', {}],
  ['/home/?lang=%E0%A4%A', 'home', { query: { lang: '%E0%A4%A' } }],
])('%s is the route %s', (url, routeName, params) => {
  expect(matcher.findMatch(url)).toEqual({ routeName, params });
});

// The base path has to end where a template begins: after /app, "lication/course/5" fits none. A
// broken escape in the path rejects the match, while in the query above it stays as written.
test.each(['/', '/course', '/course/5/extra', '/application/course/5', '/course/%E0%A4%A'])('%s is no route', (url) => {
  expect(matcher.findMatch(url)).toBeUndefined();
});

test('every route is found by its own address, also with the strangest parameters', () => {
  for (const [name, url] of Object.entries(routeUrls)) {
    // The index makes the values differ, so two swapped parameters would show. The slash must
    // arrive escaped, since a parameter matches up to the next slash.
    const params = Object.fromEntries(
      [...url.template().matchAll(/:(\w+)/g)].map(([, parameter], i) => [parameter, `${i} /?#%&='"é`]),
    );
    const match = { routeName: name, params: { ...params, query: { b: "it's=1&", a: '' } } };
    const address = createUrl(match as never);
    // The first fitting template wins, so this also fails when an earlier one catches the address
    // of a later route.
    expect(matcher.findMatch(address)).toEqual(match);
    // The URL parser escapes some characters by itself, such as an apostrophe in an https query.
    // The address has to come through unchanged.
    expect(getCurrentLocation(new URL(address, 'https://app.example') as never)).toBe(address);
  }
});

test('a query is read pair by pair', () => {
  // The later a wins, a plus stays a plus, and d ends at its second equals sign.
  expect(parseQueryString('a=1&b&c=x%20y+z&a=2&d=e=f&%=%&')).toEqual({ a: '2', b: '', c: 'x y+z', d: 'e', '%': '%' });
  expect(parseQueryString()).toEqual({});
});
