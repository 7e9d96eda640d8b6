/*
 * Runs `PostWriteView` against a small real store to check what becomes of a draft and of an
 * upload when things change around them. The first test leaves a draft, comes back to a post that
 * has changed, and changes it again. The second lets an upload finish after the learner has
 * cancelled. Both end by looking for an empty `unsent`, which shows that nothing stays behind.
 */
import { combineReducers, createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { mediaUpload } from '@/core/requests/mediaUpload';
import { requestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import { MediaType } from '@/courseware/records';
import { unsentReducer } from '@/session/unsent/unsent';
import { placeOf } from '../places';
import type { PostMedia } from '../records';
import { PostWriteView } from './PostWriteView';

vi.mock('@/core/requests/mediaUpload');

const labels = { placeholder: 'Say it', saveButtonLabel: 'Save', savingButtonLabel: '', cancelButtonLabel: 'Cancel' };

test('a draft keeps what was changed elsewhere, and stands below a text that is not the one it began with', () => {
  // The drafts live in this store and not in the component, so they outlast the unmounting below.
  const store = createStore(combineReducers({ unsent: unsentReducer, user: () => ({ id: 'ada' }) }));
  const onSave = vi.fn();
  const field = () => screen.getByRole<HTMLTextAreaElement>('textbox');
  const show = (content: string, media: PostMedia[] = []) => (
    <Provider store={store}>
      <PostWriteView
        {...{ place: placeOf.edit('p'), isMediaEditable: true, onSave, onClose: vi.fn(), ...labels }}
        initialPostContent={{ content, media }}
      />
    </Provider>
  );
  const first = render(show('Short'));
  fireEvent.change(field(), { target: { value: 'Short, and longer' } });
  // Leaving without Save or Cancel keeps the draft, which began from 'Short' with no media.
  first.unmount();

  // Meanwhile the post gains a picture. The draft changed only the text, so its text stays and the
  // picture is taken over from the post.
  const picture = { type: MediaType.IMAGE, location: '/parcel.png' };
  const { rerender } = render(show('Short', [picture]));
  expect(field().value).toBe('Short, and longer');
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  expect(onSave).toHaveBeenCalledWith('Short, and longer', [picture]);

  // Now the text itself differs from the 'Short' that the draft began with, and both sides have
  // changed it. The post's 'Short.' takes the field, and the draft moves to the kept words below.
  rerender(show('Short.', [picture]));
  expect(field().value).toBe('Short.');
  expect(screen.getByTestId('post-text').textContent).toBe('Short, and longer');
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  // Cancel clears the kept words along with the draft.
  expect(store.getState().unsent).toEqual({});
});

test('a picture that arrives after its post was given up does not come back', async () => {
  // The promise's executor runs at once, so `arrive` is the real resolver long before it is
  // called.
  let arrive = (_reply: { url: string }) => {};
  const upload = new Promise((resolve) => {
    arrive = resolve;
  });
  vi.mocked(mediaUpload).mockReturnValue(upload as never);
  requestSession.getToken = () => undefined;
  const store = createStore(combineReducers({ unsent: unsentReducer, user: () => ({ id: 'ada' }) }));
  // Copies the store's methods onto the app's own store object, so that code which uses that
  // object works on the same state as the provider.
  Object.assign(__store, store);
  const { container } = render(
    <Provider store={store}>
      <PostWriteView place={placeOf.post('d')} isMediaEditable onSave={vi.fn()} onClose={vi.fn()} {...labels} />
    </Provider>,
  );
  const input = container.querySelector('input[type=file]') as HTMLInputElement;
  fireEvent.change(input, { target: { files: [new File(['x'], 'parcel.png', { type: 'image/png' })] } });
  // Makes sure that the upload is under way before Cancel; otherwise the test would prove nothing.
  expect(mediaUpload).toHaveBeenCalled();
  // The view is still moving out.
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  // Waiting inside `act` lets the effects of the late reply run before the store is looked at.
  await act(async () => arrive({ url: '/parcel.png' }));
  expect(store.getState().unsent).toEqual({});
});
