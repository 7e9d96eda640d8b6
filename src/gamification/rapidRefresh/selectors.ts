import { appConfig } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { getCourseProgress } from '@/courseware/courses/records';
import type { RapidRefreshItem } from './state';

const NONE: RapidRefreshItem[] = [];

export const rapidRefreshSelectors = {
  /** They are played with a connection only. */
  getRapidRefreshItems: (state: RootState): RapidRefreshItem[] =>
    configSelectors.isOnline(state) ? state.courseware.rapidRefreshes.items : NONE,
  getRapidRefreshItem: (courseId: string, session: number) => (state: RootState) =>
    state.courseware.rapidRefreshes.items.find((item) => item.courseId === courseId && item.currentSession === session),
  isRapidRefreshLocked: (courseId: string) => (state: RootState) => !getCourseProgress(courseId, state)?.unlocked,
  getRapidRefreshBackground: ({ session, brandingImage }: RapidRefreshItem) =>
    appConfig.imageUrl(session?.styleConfiguration.background || brandingImage),
};
