import type { RootState } from '@/core/store/state';
import type { NavigationState } from './state';

type State = Pick<RootState, 'navigation'>;

/**
 * What the learner has opened last, for who comes back to where it is listed. What is on screen tells
 * `useRouteParams` to a component, and `__router` to a workflow.
 */
export const getLastOpened = ({ navigation }: State): NavigationState => navigation;

/** The company whose identity provider was asked last to sign somebody in. */
export const getCompanyId = ({ navigation }: State): string => navigation.companyId;

export const splitViewLayoutSelectors = {
  getCurrentSplitViewDetail: ({ splitViewLayout }: Pick<RootState, 'splitViewLayout'>) => splitViewLayout.detail,
  getCurrentSplitViewDetailRouteName: ({ splitViewLayout }: Pick<RootState, 'splitViewLayout'>) =>
    splitViewLayout.detail?.routeName,
};
