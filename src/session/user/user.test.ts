/*
 * Runs the reducers and selectors together on a frozen clock, without a store or network. Most
 * states are built by sending real actions through userReducer, so the tests also cover what the
 * action creators do to a payload before it reaches the reducer. Expected times are worked out
 * from the fixed start at noon UTC, and a change to the default lifetime or the grace period shows
 * up here as a different date or token.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { accountSettingsActions } from '../accountSettings/actions';
import { type LoginToken, sessionActions } from '../login/actions';
import { type SyncedUser, userActions } from './actions';
import { profileReducer, userReducer } from './reducer';
import { userSelectors } from './selectors';
import { initialUserState, type User } from './state';

const now = Date.parse('2026-03-02T12:00:00.000Z');

beforeEach(() => {
  vi.useFakeTimers({ now });
  // Vitest runs the function returned from beforeEach as the clean-up after each test, so the
  // frozen clock does not leak into the next one.
  return () => void vi.useRealTimers();
});

/**
 * The undefined state makes the reducer start from initialUserState.
 */
const login = (...tokens: LoginToken[]) =>
  userReducer(undefined, sessionActions.sessionLogin(tokens, { redirect: false }));
const learner = (changes: Partial<User>): User => ({ ...initialUserState, ...changes });

// Zero must give the present moment and not 1970, which a check for a truthy lifetime would get
// wrong. For the long-lived token, 30 days from 2 March end on 1 April, and 1e300 seconds fall
// back to that same date.
test.each<[string, Partial<LoginToken>, string]>([
  ['AccessToken', { expiresInSeconds: 90 }, '2026-03-02T12:01:30.000Z'],
  ['AccessToken', { expiresInSeconds: 0 }, '2026-03-02T12:00:00.000Z'],
  ['AccessToken', {}, '1970-01-01T00:00:00.000Z'],
  ['CampusToken', {}, '2026-04-01T12:00:00.000Z'],
  ['CampusToken', { expiresInSeconds: 1e300 }, '2026-04-01T12:00:00.000Z'],
])('a %s that comes with %o expires at %s', (type, lifetime, expiresAt) => {
  expect(login({ type, value: 'x', ...lifetime }).tokens).toEqual([{ type, value: 'x', expiresAt }]);
});

test('the last access token is sent until a minute after its end, then the long-lived one', () => {
  // This token would last the full 900 seconds, yet it is passed over because a later access token
  // exists.
  const user = login(
    { type: 'AccessToken', value: 'first', expiresInSeconds: 900 },
    { type: 'CampusToken', value: 'campus', expiresInSeconds: 900 },
    { type: 'AccessToken', value: 'last', expiresInSeconds: 10 },
  );
  const tokenAfter = (seconds: number) => {
    vi.setSystemTime(now + seconds * 1000);
    return userSelectors.getToken({ user })?.value;
  };
  // The last token ends at 10 seconds. At 69 the limit is 69 - 60 = 9, and 10 is above it; at 70
  // the limit is 10, which is no longer below the end, so the long-lived token takes over.
  expect([0, 69, 70].map(tokenAfter)).toEqual(['last', 'last', 'campus']);
  expect(userSelectors.getToken({ user: initialUserState })).toBeUndefined();
});

test('a sync replaces what it brings and nothing else', () => {
  const before = login({ type: 'CampusToken', value: 'x' });
  const accounts = [{ userId: '2', userName: 'ada', applicationName: 'Other' }];
  const reply = {
    id: 'ada',
    accounts,
    ks: { ...initialUserState.ks, enableStars: true },
    campusToken: 'y',
    campusTokenExpiry: '',
  };
  const synced = userActions.syncUserSuccess(reply);
  // The expected record still holds token "x" from the sign-in and has no campusToken field, so a
  // "y" that slipped into the state would fail the comparison.
  expect(userReducer(before, synced)).toEqual({ ...before, id: 'ada', accounts, ks: reply.ks });
  expect(profileReducer(undefined, synced)).toEqual({ downloadOverData: false, accounts });
});

test('what the back end leaves out or knows as `null` is as if nobody had said it, also among the switches', () => {
  const content = { nbLessonsPerDay: 2, lessonOnWeekends: null };
  const ks = { enableStars: true, hasAccess: null, lottery: null, content };
  // The cast is needed because the declared type does not allow these nulls.
  const reply = { id: 'ada', firstName: null, lastName: 'Moreau', roles: null, ks } as unknown as SyncedUser;
  const initial = initialUserState.ks;
  // Absent and null fields keep their initial values, with one exception to mind: lessonOnWeekends
  // arrives as null and is expected to be true, while the initial state holds false.
  expect(userReducer(undefined, userActions.syncUserSuccess(reply))).toEqual({
    ...initialUserState,
    id: 'ada',
    lastName: 'Moreau',
    ks: { ...initial, enableStars: true, content: { ...initial.content, nbLessonsPerDay: 2, lessonOnWeekends: true } },
  });
});

// The null case shows that the choice is tracked apart from the value: the reply says "fr", and
// null must still win.
test.each(['de', null])('the language %j that the learner has chosen outlasts a sync', (locale) => {
  const chosen = userReducer(learner({ locale: 'fr' }), accountSettingsActions.setLanguage(locale));
  expect(userReducer(chosen, userActions.syncUserSuccess({ id: 'ada', locale: 'fr' })).locale).toBe(locale);
});

test('bids and finished lessons find their place also in a record that has none', () => {
  const bare = learner({ bids: undefined, ks: { ...initialUserState.ks, lessonCompletedDates: undefined as never } });
  const bid = (stars: number) => userActions.bidOnAuction({ auctionId: '7', stars });
  // Each action is applied to the result of the one before, so the bid of 5 stars meets the bid of
  // 2 on the same auction and replaces it.
  const user = [bid(2), bid(5), userActions.countLessonCompleted()].reduce(userReducer, bare);
  expect(user.bids).toEqual({ 7: { created: now, stars: 5 } });
  expect(user.ks.lessonCompletedDates).toEqual(['2026-03-02T12:00:00.000Z']);
});

test.each<[Partial<User>, boolean]>([
  [{ invitationStatus: '' }, false],
  [{ invitationStatus: 'verified' }, false],
  [{ invitationStatus: 'pending' }, true],
  [{ invitationStatus: 'pending', invited: true }, false],
])('a learner with %o is unverified: %s', (changes, unverified) => {
  expect(userSelectors.isUserUnverified(learner(changes))).toBe(unverified);
});

// The same two roles are used throughout. Only the name changes, which takes away the admin role
// but leaves the reviewer role.
test('a learner who only tries the app is never staff', () => {
  const roles = ['ks-admin', 'reviewer'];
  expect(userSelectors.isKsAdmin(learner({ roles }))).toBe(true);
  expect(userSelectors.isKsAdmin(learner({ roles, name: 'demo' }))).toBe(false);
  expect(userSelectors.isReviewer(learner({ roles, name: 'demo' }))).toBe(true);
});
