import { platform } from '@/core/device/platform';
import { Monitoring } from '@/core/monitoring/monitoring';
import type { SavedState } from '@/core/store/entries';
import type { PersistenceSettings } from '@/core/store/persistence';
import type { RootState } from '@/core/store/state';
import { databaseStorage } from '@/core/store/storage';
import { lessonCopies } from '@/courseware/lessons/copies';
import { initialSearchState } from '@/courseware/search/state';
import { longLivedExpiry } from '@/session/user/state';

type Slice = Record<string, unknown>;
type Step = (state: SavedState) => SavedState;

const isRecord = (value: unknown): value is Slice => typeof value === 'object' && value !== null;

/** Changes one slice; a record without it stays as it is. */
const changeSlice = (state: SavedState, name: string, change: (slice: Slice) => Slice): SavedState => {
  const slice = state[name];
  return isRecord(slice) ? { ...state, [name]: change(slice) } : state;
};

const without = (slice: Slice, ...names: string[]): Slice =>
  Object.fromEntries(Object.entries(slice).filter(([name]) => !names.includes(name)));

const hasValue = (value: unknown) => value !== undefined && value !== null && value !== '';

/** The sign-in record of an old web generation. An unreadable one is dropped: it must not stop the start. */
function takeLegacyCampusToken(): unknown {
  const entry = localStorage.getItem('userInfo');
  if (entry === null) return undefined;
  localStorage.removeItem('userInfo');
  try {
    const record = JSON.parse(entry);
    return isRecord(record) ? record.campus_token : undefined;
  } catch {
    Monitoring.captureEvent('Unreadable legacy user record', 'warning');
    return undefined;
  }
}

const rapidRefreshSession = ({ rapidRefreshId }: Slice, otherwise?: unknown) =>
  hasValue(rapidRefreshId) ? { rapidRefreshId, session: 1 } : otherwise;

/** What records are saved with. Step 12 waits for the next version, whose own step will be 13. */
const VERSION = 11;

/** Step N lifts a record of an older version to version N. A slice that a record lacks begins as new, without a step. */
export const storeMigrations: Record<number, Step> = {
  0: (state) => {
    const campusToken = platform.isWeb() ? takeLegacyCampusToken() : undefined;
    return hasValue(campusToken) ? changeSlice(state, 'user', (user) => ({ ...user, campusToken })) : state;
  },
  1: (state) =>
    changeSlice(state, 'user', (user) => ({
      ...user,
      ks: { ...(user.ks as Slice), notifications: { enabled: false, content: '', prizing: '' } },
    })),
  2: (state) => {
    const upcoming = (state.profile as Slice | undefined)?.upcomingLocalNotifications;
    const lessonId = isRecord(upcoming) ? upcoming.lessonId : undefined;
    return hasValue(lessonId)
      ? changeSlice(state, 'local_notification', (slice) => ({ ...slice, lastLessonIdScheduled: lessonId }))
      : state;
  },
  3: (state) =>
    changeSlice(state, 'navigation', (navigation) => {
      const rapidRefreshSessionId = rapidRefreshSession(navigation);
      return rapidRefreshSessionId ? { ...navigation, rapidRefreshSessionId } : navigation;
    }),
  4: (state) =>
    changeSlice(state, 'navigation', (navigation) => ({
      ...navigation,
      rapidRefreshSessionId: rapidRefreshSession(navigation, { rapidRefreshId: '', session: 0 }),
    })),
  5: (state) =>
    changeSlice(state, 'navigation', (navigation) => ({
      ...navigation,
      course: { id: navigation.courseId, from: {} },
    })),
  6: (state) =>
    changeSlice(state, 'brainBoost', (slice) => ({ ...slice, toast: { ...(slice.toast as Slice), streak: 0 } })),
  7: (state) => changeSlice(state, 'user', (user) => without(user, 'username')),
  8: (state) =>
    changeSlice(state, 'profile', (profile) => ({
      ...without(profile, 'switchingAccounts'),
      accounts: (state.user as Slice | undefined)?.accounts,
    })),
  9: (state) => {
    const legacyRecords = Object.keys(localStorage).filter((key) => key.endsWith(':KS-pellum'));
    for (const key of legacyRecords) localStorage.removeItem(key);
    return state;
  },
  10: (state) =>
    changeSlice(state, 'offline', (offline) => ({
      ...offline,
      courseware: { ...(offline.courseware as Slice), playlists: {} },
    })),
  11: (state) =>
    changeSlice(state, 'user', (user) => {
      const { campusToken: value, campusTokenExpiry } = user;
      const expiresAt = campusTokenExpiry ?? longLivedExpiry().toISOString();
      return { ...user, tokens: hasValue(value) ? [{ type: 'CampusToken', value, expiresAt }] : [] };
    }),
  12: (state) => changeSlice(state, 'user', (user) => without(user, 'campusToken', 'campusTokenExpiry')),
};

/** A first start migrates the initial state, so that it holds what the steps add. */
export const migrateFrom =
  (initialState: object) =>
  (saved: SavedState | undefined, version: number): SavedState => {
    const base = saved ?? structuredClone(initialState as SavedState);
    const from = (base._persist as { version?: number } | undefined)?.version ?? -1;
    return Object.entries(storeMigrations)
      .filter(([step]) => Number(step) > from && Number(step) <= version)
      .sort(([a], [b]) => Number(a) - Number(b))
      .reduce((state, [, migrate]) => migrate(state), base);
  };

/** What was found, and in what, is of its day: a start finds the app without a search. */
const endSearch = (state: SavedState): SavedState =>
  changeSlice(state, 'search', ({ recentSearchesTerms }) => ({
    ...initialSearchState,
    ...(Array.isArray(recentSearchesTerms) && { recentSearchesTerms }),
  }));

/** For a while, what was earned and spent here had another name. */
const nameOwnStars = (state: SavedState): SavedState =>
  changeSlice(state, 'star', ({ ownBalance, ...star }) =>
    ownBalance === undefined ? star : { ...star, clientBalance: ownBalance, clientTimestamp: Date.now() },
  );

/** Whole lessons are read when they are opened: hundreds of them would hold up the start. */
export const stateStorage = databaseStorage('ks', lessonCopies);

export const persistConfig = (initialState: object): PersistenceSettings => ({
  version: VERSION,
  whitelist: [
    'user',
    'offline',
    'star',
    'navigation',
    'profile',
    'local_notification',
    'learnerDemographic',
    'search',
    'featureFlags',
    'seenLocks',
  ],
  cuts: {
    offline: {
      status: {},
      courseware: {
        lessons: { lessons: {}, lessonsProgress: {} },
        courses: { courses: {}, coursesProgress: {}, newIds: {} },
        collections: {},
        playlists: {},
      },
    },
    search: { catalog: 'groups', filteredItems: 'groups' },
  },
  getOwner: ({ user }: RootState) => user.id || '',
  isOfTab: ([slice, field]) =>
    slice === '_persist' ||
    slice === 'navigation' ||
    (slice === 'search' && field !== 'recentSearchesTerms') ||
    (slice === 'learnerDemographic' && field === 'isOpen'),
  storage: stateStorage,
  migrate: (saved, version) => nameOwnStars(endSearch(migrateFrom(initialState)(saved, version))),
});
