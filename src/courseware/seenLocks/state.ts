import type { RootState } from '@/core/store/state';

/**
 * The ids of what the learner has last seen locked. The back end may call it open before the app has compared, also after
 * a reload, and the learner's records are to say that it has opened.
 */
export type SeenLocks = { ids: Record<string, true> };

export const initialSeenLocks: SeenLocks = { ids: {} };

declare module '@/core/store/state' {
  interface RootState {
    seenLocks: SeenLocks;
  }
}

/** Whether it was open for the learner until now; nothing where nobody knows. */
export const wasUnlocked = (id: string, progress: { unlocked: boolean } | undefined, { seenLocks }: RootState) =>
  Object.hasOwn(seenLocks?.ids ?? {}, id) ? false : progress?.unlocked;
