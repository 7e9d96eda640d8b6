import { combineReducers, createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { mediaUpload } from '@/core/requests/mediaUpload';
import { requestSession } from '@/core/requests/requestSession';
import { __store } from '@/core/store/createAppStore';
import { unsentReducer } from '@/session/unsent/unsent';
import { placeOf } from '../places';
import { PostWriteView } from './PostWriteView';

vi.mock('@/core/requests/mediaUpload');

test('a draft that is older than the text of its post is not offered as that text', () => {
  const store = createStore(combineReducers({ unsent: unsentReducer, user: () => ({ id: 'ada' }) }));
  const labels = { placeholder: 'Say it', saveButtonLabel: 'Send', savingButtonLabel: '', cancelButtonLabel: 'Cancel' };
  const open = (content: string) => {
    const view = (
      <PostWriteView
        {...{ place: placeOf.edit('p'), isMediaEditable: true, onSave: vi.fn(), onClose: vi.fn(), ...labels }}
        initialPostContent={{ content, media: [] }}
      />
    );
    const { unmount } = render(<Provider store={store}>{view}</Provider>);
    const field = screen.getByRole<HTMLTextAreaElement>('textbox');
    return { field, close: unmount };
  };
  const first = open('Short');
  fireEvent.change(first.field, { target: { value: 'Short, and longer' } });
  first.close();
  const again = open('Short');
  expect(again.field.value).toBe('Short, and longer');
  again.close();
  expect(open('Changed on the phone').field.value).toBe('Changed on the phone');
});

test('a picture that arrives after its post was given up does not come back', async () => {
  let arrive = (_reply: { url: string }) => {};
  const upload = new Promise((resolve) => {
    arrive = resolve;
  });
  vi.mocked(mediaUpload).mockReturnValue(upload as never);
  requestSession.getToken = () => undefined;
  const store = createStore(combineReducers({ unsent: unsentReducer, user: () => ({ id: 'ada' }) }));
  Object.assign(__store, store);
  const labels = { placeholder: 'Say it', saveButtonLabel: 'Send', savingButtonLabel: '', cancelButtonLabel: 'Cancel' };
  const { container } = render(
    <Provider store={store}>
      <PostWriteView place={placeOf.post('d')} isMediaEditable onSave={vi.fn()} onClose={vi.fn()} {...labels} />
    </Provider>,
  );
  const input = container.querySelector('input[type=file]') as HTMLInputElement;
  fireEvent.change(input, { target: { files: [new File(['x'], 'parcel.png', { type: 'image/png' })] } });
  expect(mediaUpload).toHaveBeenCalled();
  // The view is still moving out.
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  await act(async () => arrive({ url: '/parcel.png' }));
  expect(store.getState().unsent).toEqual({});
});
