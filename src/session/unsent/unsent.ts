import { createReducer } from '@reduxjs/toolkit';
import { actionCreator } from '@/core/store/actions';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { logoutActions } from '../logout/actions';

declare const wordsOf: unique symbol;

/** Where something is written. It knows what the words are made of. */
export type Place<Words = unknown> = string & { readonly [wordsOf]: Words };

/** What a learner has written and the back end has not taken. It is there again when they come back to its place. */
export type Unsent<Words = unknown> = {
  words: Words;
  isSaving: boolean;
  /** Why it was not taken; "" as long as it was not sent. */
  error: string;
};

/** By learner, then by place. It outlasts the session, and whoever writes to it says whose words they are. */
export type UnsentState = Record<string, Record<string, Unsent>>;

declare module '@/core/store/state' {
  interface RootState {
    unsent: UnsentState;
  }
}

export const unsentActions = {
  /** The learner has left what they were writing. Without words, nothing of it stays. */
  keepUnsent: actionCreator('KEEP_UNSENT', (learnerId: string, place: Place, words?: unknown) => ({
    learnerId,
    place,
    words,
  })),
  /** It is on its way to the back end. */
  sendUnsent: actionCreator('SEND_UNSENT', (learnerId: string, place: Place, words: unknown) => ({
    learnerId,
    place,
    words,
  })),
  unsentRefused: actionCreator('UNSENT_REFUSED', (learnerId: string, place: Place, error: string) => ({
    learnerId,
    place,
    error,
  })),
};

export const unsentReducer = createReducer<UnsentState>({}, (on) => {
  on.addCase(unsentActions.keepUnsent, (state, { payload: { learnerId, place, words } }) => {
    if (words === undefined) delete state[learnerId]?.[place];
    else state[learnerId] = { ...state[learnerId], [place]: { words, isSaving: false, error: '' } };
  });
  on.addCase(unsentActions.sendUnsent, (state, { payload: { learnerId, place, words } }) => {
    state[learnerId] = { ...state[learnerId], [place]: { words, isSaving: true, error: '' } };
  });
  on.addCase(unsentActions.unsentRefused, (state, { payload: { learnerId, place, error } }) => {
    const refused = state[learnerId]?.[place];
    if (refused) Object.assign(refused, { isSaving: false, error });
  });
  // Nobody hears any more what becomes of what was on its way.
  on.addCase(logoutActions.userDidLogout, (state) => {
    for (const unsent of Object.values(state).flatMap(Object.values))
      Object.assign(unsent, { isSaving: false, error: '' });
  });
});

export const getUnsent =
  <Words>(learnerId: string, place: Place<Words>) =>
  ({ unsent }: Pick<RootState, 'unsent'>) =>
    recordOf(recordOf(unsent, learnerId) ?? {}, place) as Unsent<Words> | undefined;
