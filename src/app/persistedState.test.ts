/*
 * Checks how saved records are brought up to date at a start, and which fields such records hold.
 * Most tests call the bare migration with an explicit target version of 11; those on search and
 * stars go through persistConfig, which adds two changes that run at every start. The last test
 * compares the fields of each whitelisted slice with a written list. Storage is emptied before
 * each test, because two of the steps read and delete entries there.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { platform } from '@/core/device/platform';
import { initialSearchState } from '@/courseware/search/state';
import { starSelectors } from '@/gamification/stars/selectors';
import type { StarState } from '@/gamification/stars/state';
import { migrateFrom, persistConfig } from './persistedState';
import { initialRootState } from './rootReducer';

/**
 * Version -1 lies below step 0, so a first start runs every step up to the target. Slices missing
 * here, such as brainBoost, are left out by the steps that would change them.
 */
const initialState = {
  _persist: { version: -1, rehydrated: false },
  user: { id: '', ks: { enableStars: true }, accounts: [] },
  navigation: { route: '', courseId: '' },
  profile: { accounts: [] },
  offline: { courseware: { lessons: {} } },
};

const migrate = migrateFrom(initialState);
const saved = (version: number, slices: object) => ({ _persist: { version, rehydrated: true }, ...slices });

beforeEach(() => {
  localStorage.clear();
  // Step 0 looks for the old sign-in entry only on the web.
  vi.spyOn(platform, 'isWeb').mockReturnValue(true);
});

test('a first start holds what the steps add', () => {
  expect(migrate(undefined, 11)).toMatchObject({
    user: { tokens: [], ks: { enableStars: true, notifications: { enabled: false, content: '', prizing: '' } } },
    navigation: { rapidRefreshSessionId: { rapidRefreshId: '', session: 0 }, course: { id: '', from: {} } },
    offline: { courseware: { lessons: {}, playlists: {} } },
  });
  // The steps work on a copy; otherwise the tests that follow would begin from an already migrated
  // state.
  expect(initialState.user).not.toHaveProperty('tokens');
});

test('a learner of the old web generation stays signed in for 30 days', () => {
  localStorage.setItem('userInfo', '{"campus_token":"abc"}');
  vi.setSystemTime('2026-01-10T12:00:00Z');
  // Step 0 moves campus_token into the user slice and step 11 turns it into a token. Without a
  // stored expiry the term counts from now: 10 January plus 30 days is 9 February.
  expect(migrate(undefined, 11).user).toMatchObject({
    tokens: [{ type: 'CampusToken', value: 'abc', expiresAt: '2026-02-09T12:00:00.000Z' }],
  });
  expect(localStorage.getItem('userInfo')).toBeNull();
  vi.useRealTimers();
});

test('an unreadable legacy entry does not stop the start', () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  localStorage.setItem('userInfo', '{broken');
  expect(migrate(undefined, 11).user).toMatchObject({ tokens: [] });
  // The entry is removed before it is parsed, so a broken one is met only once.
  expect(localStorage.getItem('userInfo')).toBeNull();
});

test('an old record runs only the steps above its version', () => {
  localStorage.setItem('persist::KS-pellum', 'old');
  const user = { username: 'ada', campusToken: 'abc', campusTokenExpiry: '2027-01-01', accounts: ['b'] };
  const navigation = { courseId: '5', rapidRefreshId: '7' };
  // From version 4 to 11, steps 5 to 11 run. Step 4 is skipped, so rapidRefreshId '7' yields no
  // rapidRefreshSessionId. Step 7 drops username, step 8 copies the accounts from user to profile,
  // and step 9 deletes the stored key. campusToken stays, because only step 12 would remove it.
  const state = migrate(saved(4, { user, navigation, profile: { switchingAccounts: true } }), 11);
  // The version in the record is still 4: migrating does not raise it.
  expect(state).toEqual(
    saved(4, {
      user: {
        campusToken: 'abc',
        campusTokenExpiry: '2027-01-01',
        accounts: ['b'],
        tokens: [{ type: 'CampusToken', value: 'abc', expiresAt: '2027-01-01' }],
      },
      navigation: { courseId: '5', rapidRefreshId: '7', course: { id: '5', from: {} } },
      profile: { accounts: ['b'] },
    }),
  );
  expect(localStorage.getItem('persist::KS-pellum')).toBeNull();
});

test.each([11, 12, 40])('a record of version %i is restored unchanged', (version) => {
  const record = saved(version, { user: { username: 'ada' } });
  // With no step to run, the very same object comes back. Step 12 lies above the target of 11, and
  // a newer record, such as 40, is not turned back.
  expect(migrate(record, 11)).toBe(record);
});

test('of a search only its terms outlast a start', () => {
  const search = { isOpen: true, searchTerm: 'till', catalog: [{ id: 'old' }], recentSearchesTerms: ['till'] };
  const { migrate: start, version } = persistConfig(initialState);
  // The record already has the current version, so no numbered step runs and the change comes from
  // the reset of the search slice alone.
  expect(start(saved(version, { search }), version).search).toEqual({
    ...initialSearchState,
    recentSearchesTerms: ['till'],
  });
});

test('nobody loses stars to the name that their count had for a while', () => {
  const { migrate: start, version } = persistConfig(initialState);
  // Version 12 is above the current one, yet the renaming still applies, as it is not a numbered
  // step. It moves ownBalance 23 to clientBalance and stamps it with the present time, so 23 is
  // shown and not the synced 20.
  const { star } = start(saved(12, { star: { syncedBalance: 20, syncedTimestamp: 1, ownBalance: 23 } }), version);
  expect(starSelectors.getDisplayedStarBalance(star as StarState)).toBe(23);
});

/**
 * Names are in the order in which the initial slice declares them, since the comparison below is
 * between arrays.
 */
const savedFields: Record<string, string> = {
  user:
    'ks invited invitationStatus hasRatedApp accounts roles id account applicationId applicationName ' +
    'bids tokens dateLastOpened email externalIdentifier firstName quobbSyncEnabled lastName name ' +
    'ssoDetails ssoToken ssoTokenExpiry status lessonCompletedDates splashScreen ' +
    'demographicQuestionFrequency recommendedAppVersion soundDisabled ssoLogoutUrl ' +
    'hasLoggedInWithSSO customPrivacyPolicyUrl locale avatarUrl provisioningType',
  offline: 'downloading status courseware',
  star: 'syncedBalance clientBalance numberOfStarsFromDailyLoginReward',
  navigation:
    'route collectionId courseId course lessonId slideId rapidRefreshSessionId assessmentId ' +
    'discussionId conferenceId documentId playlistId observationId contentLibraryCourseId ' +
    'contentLibrarySectionId postId inviteCode registerEmail companyId selfEnrollCourseId',
  profile: 'downloadOverData accounts',
  local_notification: 'lastLessonIdScheduled upcomingLessonNotifications',
  learnerDemographic: 'isOpen numberOfLessonsClosed questions',
  search:
    'isOpen isPreviewMode isLoadingCatalog isFilteringCatalog catalog filteredItems searchTerm ' +
    'recentSearchesTerms',
  featureFlags: 'flags fetched error',
  seenLocks: 'ids',
};

test.each(persistConfig(initialState).whitelist)('the fields of %s are those that saved records have', (name) => {
  const fields = Object.keys(initialRootState()[name as 'user']);
  const advice =
    'Whoever was here before lacks a new field: add a step to storeMigrations that brings it, then its name here';
  // A whitelisted slice without an entry in savedFields fails too, as its fields are then compared
  // with undefined.
  expect(fields, advice).toEqual(savedFields[name]?.split(' '));
});
