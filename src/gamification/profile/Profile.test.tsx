/*
 * Renders the whole profile on the app's root reducer with a prepared state and looks for its
 * texts. The tests check which rows appear in a browser, on a phone and with features switched
 * off, what remains without a connection, and where the privacy and support links lead. fakeDevice
 * has to run before showProfile, because the platform is asked during rendering.
 */
import { createStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { initialRootState, rootReducer } from '@/app/rootReducer';
import { configActions } from '@/core/config/actions';
import { appConfig } from '@/core/config/appConfig';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { Profile } from './Profile';

/**
 * Laid over the user's ks. Even with all of these on, the cellular row still needs a phone.
 */
const everything = {
  leaderboardEnabled: true,
  enableStars: true,
  enableStarBar: true,
  enableSpinToWin: true,
  myPerformanceEnabled: true,
  offlineEnabled: true,
};

/**
 * The order counts: getShown follows it, and the expected lists are compared item by item.
 */
const rows = {
  leaderboards: 'Leaderboards',
  game: 'Star Bar',
  results: 'Practical assessment results',
  performance: 'My Performance',
  settings: 'Account settings',
  cellular: 'Allow cellular data to download lessons',
};

/**
 * An empty array adds nothing in flatMap, so absent rows drop out. The result follows the order of
 * rows, not the order on the screen.
 */
const getShown = () => Object.entries(rows).flatMap(([name, text]) => (screen.queryByText(text) ? name : []));

/** The profile of Noor, in an organisation with these settings. */
function showProfile(settings: object, customPrivacyPolicyUrl: string | null = null) {
  // No media query matches, and the listeners do nothing, so the narrow layout stays throughout.
  vi.stubGlobal('matchMedia', () => ({ matches: false, addEventListener() {}, removeEventListener() {} }));
  vi.stubGlobal('__router', { getHistory: () => ({ createHref: (path: string) => path }) });
  const state = initialRootState();
  const { user, game } = state;
  // The lottery is spread once more because its key replaces the whole object; without that, its
  // other fields would be lost.
  const ks = { ...user.ks, ...settings, lottery: { ...user.ks.lottery, playerId: '1' } };
  const store = createStore(
    rootReducer as never,
    {
      ...state,
      user: { ...user, email: 'noor@example.com', roles: ['prizing-user'], ks, customPrivacyPolicyUrl },
      game: { ...game, isKnown: true, lottery: { ...game.lottery, enableSpinToWin: true } },
    } as never,
  );
  render(
    <Provider store={store as never}>
      <Profile />
    </Provider>,
  );
  // Lets a test dispatch after the first render.
  return store;
}

// Results and settings are in each expected list, as neither row depends on a setting.
test.each([
  ['a browser', () => {}, everything, ['leaderboards', 'game', 'results', 'performance', 'settings']],
  ['a phone', fakeDevice, everything, Object.keys(rows)],
  ['an organisation that has switched off the rest', () => {}, {}, ['results', 'settings']],
])('the rows of %s', (_, start, settings, shown) => {
  start();
  showProfile(settings);
  expect(getShown()).toEqual(shown);
  expect(screen.getByRole('heading', { name: 'noor@example.com' })).toBeDefined();
  // Leaderboards and game are either both shown or both absent in this table, so looking for one
  // of them tells whether the section should be there.
  expect(Boolean(screen.queryByTestId('game-section'))).toBe(shown.includes('leaderboards'));
});

test('on a phone, rows that need a connection go with it', () => {
  fakeDevice();
  const store = showProfile(everything);
  // Within act, React has rendered the change before the rows are read. The void keeps the
  // dispatched action from being returned to act.
  act(() => void store.dispatch(configActions.setOnline(false, true)));
  // The leaderboards, the game and the cellular toggle are gone.
  expect(getShown()).toEqual(['results', 'performance', 'settings']);
});

test.each([
  ['https://org.example/privacy', 'https://org.example/privacy'],
  ['org.example/privacy', 'http://org.example/privacy'],
  ['javascript://%0Aalert(1)', appConfig.websiteUrl('/privacy-policy/')],
  ['data:text/html,<script>', appConfig.websiteUrl('/privacy-policy/')],
  ['/privacy', appConfig.websiteUrl('/privacy-policy/')],
])('the privacy policy at %s is opened at %s', (given, opened) => {
  showProfile({}, given);
  expect(screen.getByText('Privacy Policy').getAttribute('href')).toBe(opened);
});

test.each(['help@org.example', undefined])('support at %s', (address) => {
  Object.assign(appConfig, { SUPPORT_EMAIL: address });
  showProfile({});
  // Without an address both sides come to undefined: no link is found and none is expected.
  expect(screen.queryByText('Contact support')?.getAttribute('href')).toBe(address && `mailto:${address}`);
});
