/*
 * Checks that the play button appears from the video's state at mounting alone, as no media event
 * is fired here.
 */
import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { PostVideoPreview } from './PostVideoPreview';

// Each row meets just one of the two conditions: 4 is above HAVE_FUTURE_DATA (3) while still
// loading, and 1 is NETWORK_IDLE with no data yet.
test.each<[string, object]>([
  ['can be played before it is on the page', { readyState: 4, networkState: 2 }],
  ['is not loaded before somebody plays it', { readyState: 0, networkState: 1 }],
])('a video that %s has its button', (_, state) => {
  // The getters have to be replaced before rendering, because the component reads them once, in an
  // effect on mounting.
  for (const [name, value] of Object.entries(state))
    vi.spyOn(HTMLMediaElement.prototype, name as 'readyState', 'get').mockReturnValue(value);
  // The effect that pauses on a change of route also runs on mounting.
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  const store = configureStore({ reducer: () => ({ navigation: { route: 'thread' } }) });
  render(<PostVideoPreview src="parcel.mp4" />, { wrapper: (props) => <Provider store={store} {...props} /> });
  expect(screen.getByRole('button', { name: 'Play' })).toBeDefined();
});
