import type { SplitViewLayout } from '@/core/router/records';
import type { RootState } from '@/core/store/state';

type Read<T> = (state: RootState) => T;

/** A cover with the title of the current course, list or lesson. */
export const covered = ({
  getTitle,
  getTextColor,
  getBackground,
}: Record<'getTitle' | 'getTextColor' | 'getBackground', Read<string | undefined>>): SplitViewLayout['main'] => ({
  toolbarBehaviour: 'sticky',
  getTitle: (state) => getTitle(state),
  getToolbarTextColor: getTextColor,
  getToolbarBackground: getBackground,
});
