/*
 * Reads the two sign-out flags from the logout slice alone.
 */
import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'logout'>;

export const logoutSelectors = {
  getLoading: ({ logout }: State) => logout.loading,
  getDialogOpen: ({ logout }: State) => logout.dialogOpen,
};
