import { createReducer } from '@reduxjs/toolkit';
import { IS_DEVICE_BUILD } from '@/core/device/deviceBuild';
import { actionCreator } from '@/core/store/actions';
import type { AppStore } from '@/core/store/createAppStore';
import type { RootState } from '@/core/store/state';
import { recall, remember } from '@/core/texts/remembered';
import { recordOf } from '@/core/utilities';
import { logoutActions } from '../logout/actions';

declare const wordsOf: unique symbol;

/** Where something is written. It knows what the words are made of. */
export type Place<Words = unknown> = string & { readonly [wordsOf]: Words };

/** What a learner has written and the back end has not taken. It is there again when they come back to its place. */
export type Unsent<Words = unknown> = {
  words: Words;
  /** What the field held without them when they were begun. */
  base?: Words;
  isSaving: boolean;
  /** Why it was not taken; "" as long as it was not sent. */
  error: string;
  /**
   * Something was sent from here that may have arrived, though its reply was lost. These of the learner's own were there
   * before, by id.
   */
  sentBeside?: string[];
};

/** By learner, then by place. It outlasts the session, and whoever writes to it says whose words they are. */
export type UnsentState = Record<string, Record<string, Unsent>>;

declare module '@/core/store/state' {
  interface RootState {
    unsent: UnsentState;
  }
}

export const unsentActions = {
  /** What the learner has written so far. Without words, nothing of it stays. */
  keepUnsent: actionCreator('KEEP_UNSENT', (learnerId: string, place: Place, words?: unknown, base?: unknown) => ({
    learnerId,
    place,
    words,
    base,
  })),
  /** The account is deleted. */
  forgetUnsent: actionCreator('FORGET_UNSENT', (learnerId: string) => ({ learnerId })),
  /** It is on its way to the back end. */
  sendUnsent: actionCreator('SEND_UNSENT', (learnerId: string, place: Place, words: unknown) => ({
    learnerId,
    place,
    words,
  })),
  tryUnsent: actionCreator('TRY_UNSENT', (learnerId: string, place: Place, beside: string[]) => ({
    learnerId,
    place,
    beside,
  })),
  unsentRefused: actionCreator('UNSENT_REFUSED', (learnerId: string, place: Place, error: string) => ({
    learnerId,
    place,
    error,
  })),
};

/** Nobody hears any more what becomes of what was on its way. */
function stopSending(state: UnsentState): UnsentState {
  for (const unsent of Object.values(state).flatMap(Object.values<Unsent>))
    Object.assign(unsent, { isSaving: false, error: '' });
  return state;
}

/** What the tab held before a reload, or before it went to an identity provider and came back. */
const STORAGE_KEY = 'unsent';

const readStored = () => (IS_DEVICE_BUILD ? recall(STORAGE_KEY) : sessionStorage.getItem(STORAGE_KEY));

function readKept(): UnsentState {
  try {
    return stopSending(JSON.parse(readStored() ?? '{}'));
  } catch {
    return {};
  }
}

/** A phone may end the app at any time, also while the reply to what was sent is on its way. */
function keepOnDevice({ getState, subscribe }: Pick<AppStore, 'getState' | 'subscribe'>): void {
  let kept = getState().unsent;
  subscribe(() => {
    const { unsent } = getState();
    if (unsent === kept) return;
    kept = unsent;
    remember(STORAGE_KEY, JSON.stringify(unsent));
  });
}

/** The page may go whenever it is hidden. */
export function keepUnsentOverReloads(store: Pick<AppStore, 'getState' | 'subscribe'>): void {
  if (IS_DEVICE_BUILD) {
    keepOnDevice(store);
    return;
  }
  // The store has it by now.
  sessionStorage.removeItem(STORAGE_KEY);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) sessionStorage.setItem(STORAGE_KEY, JSON.stringify(store.getState().unsent));
  });
}

export const unsentReducer = createReducer<UnsentState>(readKept, (on) => {
  on.addCase(unsentActions.keepUnsent, (state, { payload: { learnerId, place, words, base } }) => {
    const { [place]: before, ...others } = state[learnerId] ?? {};
    if (words !== undefined)
      state[learnerId] = { ...others, [place]: { base, ...before, words, isSaving: false, error: '' } };
    else if (Object.keys(others).length) state[learnerId] = others;
    else delete state[learnerId];
  });
  on.addCase(unsentActions.forgetUnsent, (state, { payload }) => {
    delete state[payload.learnerId];
  });
  on.addCase(unsentActions.sendUnsent, (state, { payload: { learnerId, place, words } }) => {
    const held = state[learnerId];
    state[learnerId] = { ...held, [place]: { ...held?.[place], words, isSaving: true, error: '' } };
  });
  on.addCase(unsentActions.tryUnsent, (state, { payload: { learnerId, place, beside } }) => {
    const unsent = state[learnerId]?.[place];
    if (unsent) unsent.sentBeside ??= beside;
  });
  on.addCase(unsentActions.unsentRefused, (state, { payload: { learnerId, place, error } }) => {
    const unsent = state[learnerId]?.[place];
    if (unsent) Object.assign(unsent, { isSaving: false, error });
  });
  on.addCase(logoutActions.userDidLogout, stopSending);
});

export const getUnsent =
  <Words>(learnerId: string, place: Place<Words>) =>
  ({ unsent }: Pick<RootState, 'unsent'>) =>
    recordOf(recordOf(unsent, learnerId) ?? {}, place) as Unsent<Words> | undefined;
