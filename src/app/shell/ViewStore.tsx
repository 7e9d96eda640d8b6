import { type ReactNode, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { RootState } from '@/core/store/state';

/**
 * The store as one view sees it. It stops changing when the learner leaves the view: from then on the current course,
 * its errors and the like belong to the next view, while this one still moves out.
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
