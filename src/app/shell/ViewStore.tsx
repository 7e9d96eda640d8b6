import { type ReactNode, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { RootState } from '@/core/store/state';

/**
 * The store as one view sees it. It stands still once the learner has gone elsewhere: what says where the learner is, or
 * what went wrong there, is about the next view by then.
 */
export function ViewStore({ path, children }: { path: string; children: ReactNode }) {
  const store = useStore<RootState>();
  const [ownStore] = useState(() => {
    let shown = store.getState();
    const getState = () => {
      if (__router.getHistory().location.pathname === path) shown = store.getState();
      return shown;
    };
    return { ...store, getState };
  });
  return <Provider store={ownStore}>{children}</Provider>;
}
