import type { SplitViewLayout } from '@/core/router/records';
import type { RootState } from '@/core/store/state';

type Read = (state: RootState, id: string) => string | undefined;

/** A cover with the title of the course or list that the route shows. */
export const covered = ({
  getTitle,
  getTextColor,
  getBackground,
}: Record<'getTitle' | 'getTextColor' | 'getBackground', Read>): SplitViewLayout<
  'course' | 'courseCollection' | 'playlist'
>['main'] => ({
  toolbarBehaviour: 'sticky',
  getTitle: (state, { id }) => getTitle(state, id),
  getToolbarTextColor: (state, { id }) => getTextColor(state, id),
  getToolbarBackground: (state, { id }) => getBackground(state, id),
});
