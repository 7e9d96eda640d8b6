/*
 * Checks what the playlists reducer must keep when a new reply arrives: locks that belong to other
 * playlists, and the learner's next item. Each case reduces a short list of actions from the
 * initial state.
 */
import { expect, test } from 'vitest';
import { playlistActions } from './actions';
import { playlistsReducer } from './reducer';
import { initialPlaylistsState, type Playlist, type PlaylistSummary } from './state';

test('a reply for one playlist leaves the locks of others, and frees what it no longer holds', () => {
  // The second reply speaks for p only. In a, p turns to false and q stays; b is not mentioned, so
  // its lock by p goes and an empty record remains.
  const { playlistProgressesByCourseId } = [
    playlistActions.fetchPlaylistProgressesSuccess({ ids: ['p', 'q'] }, { a: { p: true, q: true }, b: { p: true } }),
    playlistActions.fetchPlaylistProgressesSuccess({ ids: ['p'] }, { a: { p: false } }),
  ].reduce(playlistsReducer, initialPlaylistsState);
  expect(playlistProgressesByCourseId).toEqual({ a: { p: false, q: true }, b: {} });
});

test('a playlist that the learner no longer has locks nothing', () => {
  const list = (...ids: string[]) =>
    playlistActions.fetchPlaylistsSuccess({}, { items: ids.map((id) => ({ id }) as PlaylistSummary), totalCount: 1 });
  // The second list lacks p, so p is removed from the record of a. The entry for q stays, although
  // it is false.
  const { playlistProgressesByCourseId } = [
    list('p', 'q'),
    playlistActions.fetchPlaylistProgressesSuccess({ ids: ['p', 'q'] }, { a: { p: true, q: false } }),
    list('q'),
  ].reduce(playlistsReducer, initialPlaylistsState);
  expect(playlistProgressesByCourseId).toEqual({ a: { q: false } });
});

test('where the learner goes on in a playlist outlasts its next load', () => {
  const playlist = { id: 'p', title: 'Old' } as Playlist;
  const nextItem = { id: 'lesson', type: 'lesson' } as const;
  // The second load brings no `nextItem`, so the one worked out in between has to be carried over
  // from the held playlist.
  const { playlistItems } = [
    playlistActions.fetchPlaylistItemSuccess({ id: 'p' }, playlist),
    playlistActions.updatePlaylistNextItemSuccess('p', nextItem),
    playlistActions.fetchPlaylistItemSuccess({ id: 'p' }, { ...playlist, title: 'New' }),
  ].reduce(playlistsReducer, initialPlaylistsState);
  expect(playlistItems.p).toEqual({ id: 'p', title: 'New', nextItem });
});
