import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'navigation'>;

export const navigationSelectors = {
  getRouteName: ({ navigation }: State) => navigation.route,
  /** The playlist that the current course was opened from. */
  getPlaylistIdFromCourse: ({ navigation }: State) => navigation.course.from.playlistId,
};

export const splitViewLayoutSelectors = {
  getCurrentSplitViewDetail: ({ splitViewLayout }: Pick<RootState, 'splitViewLayout'>) => splitViewLayout.detail,
  getCurrentSplitViewDetailRouteName: ({ splitViewLayout }: Pick<RootState, 'splitViewLayout'>) =>
    splitViewLayout.detail?.routeName,
};
