/*
 * Presses the real download button in a store and on a faked device, and checks whether the
 * download starts at once or only after a dialog. The cases vary the connection, the lesson size
 * and the learner's consent to mobile data. Both paths must end in the same single action.
 */
import { createStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { initialRootState, rootReducer } from '@/app/rootReducer';
import { fakeDevice } from '@/core/testing/fakeDevice';
import { offlineActions } from '@/playback/offline/actions';
import { CourseDialogs, CourseDialogsProvider } from './CourseDialogs';
import { LessonDownloadButton } from './LessonDownloadButton';

const Connection = { UNKNOWN: 'unknown', NONE: 'none', WIFI: 'wifi', ETHERNET: 'ethernet' };

/**
 * `getByText` matches the whole text, so this has to equal the dialog's wording exactly.
 */
const ASKS = 'You are about to download a lesson that is over 50MB without Wi-Fi. Are you sure you want to continue?';

// 50_000_000 is the limit itself and still downloads at once, while an unknown size is asked about
// like a large one.
test.each([
  { type: 'wifi', size: 60_000_000, isAllowed: false, downloads: true },
  { type: '4g', size: 60_000_000, isAllowed: false, downloads: false },
  { type: '4g', size: undefined, isAllowed: false, downloads: false },
  { type: '4g', size: 50_000_000, isAllowed: false, downloads: true },
  { type: '4g', size: 60_000_000, isAllowed: true, downloads: true },
])(
  'a lesson of $size bytes over $type, with mobile data allowed: $isAllowed',
  ({ type, size, isAllowed, downloads }) => {
    fakeDevice({ Connection, navigator: { userAgent: '', onLine: true, connection: { type } } });
    const state = initialRootState();
    const { user, profile } = state;
    // Without `offlineEnabled` the button would render nothing here, because no lesson status is
    // passed that could keep it visible.
    const store = createStore(
      rootReducer as never,
      {
        ...state,
        user: { ...user, ks: { ...user.ks, offlineEnabled: true } },
        profile: { ...profile, downloadOverData: isAllowed },
      } as never,
    );
    // The spy has to be in place before the render, since `useDispatch` hands the component the
    // store's `dispatch` of that moment.
    const dispatch = vi.spyOn(store, 'dispatch');
    render(
      <Provider store={store as never}>
        <CourseDialogsProvider>
          <LessonDownloadButton lessonId="a" downloadAvailable fileSize={size} isOnline />
          <CourseDialogs />
        </CourseDialogsProvider>
      </Provider>,
    );
    fireEvent.click(screen.getByRole('button', { name: 'Download' }));
    // Where a question is expected, the press itself must not dispatch anything.
    expect(dispatch).toHaveBeenCalledTimes(downloads ? 1 : 0);
    if (!downloads) {
      expect(screen.getByText(ASKS)).toBeTruthy();
      fireEvent.click(screen.getByRole('button', { name: 'Continue' }));
    }
    // This holds for both paths, so Continue starts the download once and a direct download is not
    // repeated.
    expect(dispatch).toHaveBeenCalledExactlyOnceWith(offlineActions.downloadLessonOffline('a'));
  },
);
