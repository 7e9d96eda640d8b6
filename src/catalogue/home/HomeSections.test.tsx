/*
 * Renders the home widgets against states taken from a started test learner. The first test breaks
 * the data of one section and expects its neighbour to be drawn; the second lets requests fail and
 * expects a way to retry instead of the welcome for an empty home. Both copy the learner's state
 * into a plain store, so that nothing changes while the screen is looked at.
 */
import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { homeActions } from '@/courseware/home/actions';
import { HomeSectionType } from '@/courseware/home/state';
import { playlistActions } from '@/courseware/playlists/actions';
import { HomeEmptyState } from './HomeEmptyState';
import { HomeWidgetList } from './HomeSections';
import { HomeWidgetsProvider } from './HomeWidgetsProvider';

/**
 * Links need only these two: createHref gives the path back unchanged.
 */
const router = { getHistory: () => ({ createHref: (path: string) => path, location: { pathname: '/home' } }) };

test('a section that can not be drawn leaves the others standing', async () => {
  // React logs an error that a boundary catches; this keeps it out of the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('__router', router);
  const { dispatch, getState, until } = startLearner();
  dispatch(playlistActions.fetchPlaylists());
  await until('FETCH_PLAYLISTS_COMPLETED');
  const { courseware, ...state } = getState();
  // The null item is what makes drawing this section throw.
  const rapidRefreshes = { ...courseware.rapidRefreshes, items: [null] };
  const store = configureStore({ reducer: () => ({ ...state, courseware: { ...courseware, rapidRefreshes } }) });
  render(
    <Provider store={store}>
      <HomeWidgetList widgets={[HomeSectionType.RapidRefreshSection, HomeSectionType.PlaylistsSection]} />
    </Provider>,
  );
  // Waits, because the cards come only after their placeholders.
  expect(await screen.findByText('Your first month')).toBeTruthy();
});

test.each([
  ['everything', 'noa@example.com', /collections|playlists/i],
  ['one list of two', 'ada@example.com', /collections/i],
])('home says that %s did not load, and has it tried again', async (_, like, lost) => {
  vi.stubGlobal('__router', router);
  const { dispatch, getState, until } = startLearner(like);
  // Kept before the stub below takes its place, or the stub would call itself without end.
  const answer = fetch;
  vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
    lost.test(url) ? Promise.resolve(new Response('{}', { status: 503 })) : answer(url, init),
  );
  dispatch(homeActions.prepareUpNext());
  await until('COMPLETE_UP_NEXT');
  // As a reducer, getState ignores its arguments and returns the learner's state as it stands.
  const store = configureStore({ reducer: getState });
  render(
    <Provider store={store}>
      <HomeWidgetsProvider placeholder={<HomeEmptyState />}>
        <HomeWidgetList widgets={[HomeSectionType.CoursesInProgressSection, HomeSectionType.PlaylistsSection]} />
      </HomeWidgetsProvider>
    </Provider>,
  );
  expect(screen.getByRole('button', { name: 'Retry' })).toBeTruthy();
  expect(screen.queryByTestId('BrowseLibrary')).toBeNull();
});
