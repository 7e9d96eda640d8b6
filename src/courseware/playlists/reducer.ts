/*
 * Holds the learner's playlists, the single ones that were opened, and which courses they lock.
 * Locks arrive apart from the list, so two flags follow them: `areLocksAwaited` spans one whole
 * load, while `areLocksKnown` stays true once it is set. Both a new list and a new set of locks
 * first clear entries that no longer hold.
 */
import { createReducer } from '@reduxjs/toolkit';
import { describeFailure } from '@/core/requests/errors';
import { ServerErrorCode } from '@/core/requests/serverErrors';
import { recordOf } from '@/core/utilities';
import { failureCode } from '../failures';
import { playlistActions } from './actions';
import { initialPlaylistsState, type PlaylistsState } from './state';

/**
 * Removes the playlists from each course but keeps the course's record, even an empty one.
 * `isHeldByPath` takes the presence of a record as a sign that the locks are known.
 */
const forgetLocks = (state: PlaylistsState, ids: string[]) => {
  for (const lockedBy of Object.values(state.playlistProgressesByCourseId)) for (const id of ids) delete lockedBy[id];
};

export const playlistsReducer = createReducer(initialPlaylistsState, (on) => {
  on.addCase(playlistActions.fetchPlaylists, (state) => {
    state.fetchPlaylistsLoading = true;
    // Ended by `fetchPlaylistsCompleted` alone; neither success nor failure of the list clears it.
    state.areLocksAwaited = true;
    state.fetchPlaylistsError = '';
  });
  on.addCase(playlistActions.fetchPlaylistsSuccess, (state, { payload }) => {
    state.fetchPlaylistsLoading = false;
    // A playlist that the learner no longer has locks nothing.
    const ids = payload.items.map(({ id }) => id);
    // Compares the old list with the new, so it must run before `state.playlists` is replaced.
    forgetLocks(
      state,
      state.playlists.flatMap(({ id }) => (ids.includes(id) ? [] : id)),
    );
    state.playlists = payload.items;
    // Counts the items that came, not the total that the reply states.
    state.totalCount = payload.items.length;
    // Without playlists there are no locks to ask for, so they count as known at once.
    state.areLocksKnown ||= !payload.items.length;
  });
  on.addCase(playlistActions.fetchPlaylistsFailure, (state, { payload }) => {
    state.fetchPlaylistsLoading = false;
    // The old list and its locks stay, so the learner keeps what was there before.
    state.fetchPlaylistsError = describeFailure(payload).message;
  });
  on.addCase(playlistActions.fetchPlaylistsCompleted, (state) => {
    state.areLocksAwaited = false;
  });

  on.addCase(playlistActions.fetchPlaylistItem, (state) => {
    state.fetchPlaylistItemLoading = true;
    state.fetchPlaylistItemError = '';
    state.fetchPlaylistItemErrorCode = undefined;
  });
  on.addCase(playlistActions.fetchPlaylistItemSuccess, (state, { payload: playlist, askedFor }) => {
    state.fetchPlaylistItemLoading = false;
    // For one that no longer exists the reply may be empty.
    if (!playlist.id) {
      state.fetchPlaylistItemErrorCode = ServerErrorCode.NotSpecified;
      // The reply has no id in this case, so it is taken from the request.
      state.failedPlaylistId = askedFor.id;
      return;
    }
    // Where the learner goes on is worked out here, after the load: until then the last answer stands.
    const nextItem = state.playlistItems[playlist.id]?.nextItem;
    // `nextItem` stands before the spread, so one that comes with the reply wins over the one
    // held.
    state.playlistItems[playlist.id] = { nextItem, ...playlist };
  });
  on.addCase(playlistActions.fetchPlaylistItemFailure, (state, { payload, askedFor }) => {
    state.fetchPlaylistItemLoading = false;
    state.fetchPlaylistItemError = describeFailure(payload).message;
    state.fetchPlaylistItemErrorCode = failureCode(payload);
    state.failedPlaylistId = askedFor.id;
  });
  // It would say of every course that it is open.
  on.addCase(playlistActions.fetchPlaylistItemWithProgressFailure, (state, { askedFor }) => {
    // Sets a code only where there is none, so that a more exact one from the item's own failure
    // is kept.
    state.fetchPlaylistItemErrorCode ??= ServerErrorCode.NullResponse;
    state.failedPlaylistId = askedFor.id;
  });
  on.addCase(playlistActions.updatePlaylistNextItemSuccess, (state, { payload: { id, nextItem } }) => {
    const playlist = recordOf(state.playlistItems, id);
    // An answer for a playlist that is not held is dropped, since an entry with just a next item
    // would pass for a loaded playlist.
    if (playlist) playlist.nextItem = nextItem;
  });

  on.addCase(playlistActions.fetchPlaylistProgressesSuccess, (state, { payload: locks, askedFor: { ids } }) => {
    // The reply speaks for the playlists that were asked for. Others may hold the same courses.
    forgetLocks(state, ids);
    const known = state.playlistProgressesByCourseId;
    // Adds the reply to what is left: with q: true held for a course and p: false in the reply,
    // both stand afterwards. A course without a record gets a new one.
    for (const [courseId, lockedBy] of Object.entries(locks)) known[courseId] = { ...known[courseId], ...lockedBy };
    // One request has to cover the whole list: with p and q listed, a reply for p alone does not
    // make the locks known.
    state.areLocksKnown ||= state.playlists.every(({ id }) => ids.includes(id));
  });
});
