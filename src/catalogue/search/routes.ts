import { route } from '@/core/router/records';
import { Upcoming } from '@/design/feedback/Upcoming';
import { titled } from '@/session/routeParts';
import { onPhonesOnly } from '../home/routes';

export const searchRoutes = [
  route('search', {
    component: Upcoming,
    stackIndex: 0,
    viewLayout: { ...titled('home.search'), getViewHeadType: () => onPhonesOnly },
  }),
] as const;
