import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { startLearner } from '@/app/testing';
import { HomeSectionType } from '@/courseware/home/state';
import { playlistActions } from '@/courseware/playlists/actions';
import { HomeWidgetList } from './HomeSections';

test('a section that can not be drawn leaves the others standing', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('__router', { getHistory: () => ({ createHref: (path: string) => path }) });
  const { dispatch, getState, until } = startLearner();
  dispatch(playlistActions.fetchPlaylists());
  await until('FETCH_PLAYLISTS_COMPLETED');
  const { courseware, ...state } = getState();
  const rapidRefreshes = { ...courseware.rapidRefreshes, items: [null] };
  const store = configureStore({ reducer: () => ({ ...state, courseware: { ...courseware, rapidRefreshes } }) });
  render(
    <Provider store={store}>
      <HomeWidgetList widgets={[HomeSectionType.RapidRefreshSection, HomeSectionType.PlaylistsSection]} />
    </Provider>,
  );
  expect(await screen.findByText('Your first month')).toBeTruthy();
});
