/*
 * Defines the actions for micro-credentials: one that starts polling, and two sets of load
 * actions, for a single credential by ID and for a page of the earned ones.
 */
import { endpoints } from '@/core/requests/endpoints';
import { load } from '@/core/requests/loads';
import { actionCreator } from '@/core/store/actions';
import type { MicroCredential } from '@/courseware/courses/state';

/**
 * Adds the reply types to the shared interface by declaration merging; the keys match the
 * endpoints used below.
 */
declare module '@/core/requests/endpoints' {
  interface Replies {
    microCredential: MicroCredential;
    earnedMicroCredentials: { items: MicroCredential[]; totalCount: number };
  }
}

export const microCredentialActions = {
  /** Asks for a credential again and again, until it is there. */
  pollMicroCredential: actionCreator('POLL_MICRO_CREDENTIAL', (id: string) => ({ id })),
  ...load(
    'fetchMicroCredential',
    'FETCH_MICRO_CREDENTIAL',
    (id: string) => ({ id }),
    ({ id }) => ({ uri: endpoints.microCredential(id) }),
  ),
  ...load(
    'fetchEarnedMicroCredentials',
    'FETCH_EARNED_MICRO_CREDENTIALS',
    (page: number) => ({ page }),
    ({ page }) => ({ uri: endpoints.earnedMicroCredentials(), data: { page }, onlyNewest: true }),
  ),
};
