import { navigationActions as did } from '@/core/router/actions';
import { route } from '@/core/router/records';
import { toCourse } from '@/courseware/courses/origin';
import { Upcoming } from '@/design/feedback/Upcoming';

export const documentRoutes = [
  route('briefcaseDocument', {
    component: Upcoming,
    stackIndex: 3,
    locked: true,
    splitViewLayout: {
      main: { toolbarBehaviour: 'transparent', backButtonStyles: { color: 'white', bgColor: 'black' } },
      parents: ['course'],
    },
    entered: ({ id, documentId }) => did.didNavigateToBriefcaseDocument(id, documentId),
    parent: ({ id }, state) => toCourse(id, state),
    searchItemType: 'BriefcaseDocument',
  }),
] as const;
