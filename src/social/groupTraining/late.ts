import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';

export const routes = [
  route('groupTraining', {
    component: Upcoming,
    stackIndex: 1,
    viewLayout: { getViewHeadType: () => 'subtle', viewHeadComponents: [] },
  }),
] as const;
