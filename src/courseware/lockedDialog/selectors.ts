/*
 * Reads the dialog's two texts; callers need to pass no more than its slice.
 */
import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'lockedDialog'>;

export const lockedDialogSelectors = {
  getTitle: ({ lockedDialog }: State) => lockedDialog.title,
  getContentText: ({ lockedDialog }: State) => lockedDialog.contentText,
};
