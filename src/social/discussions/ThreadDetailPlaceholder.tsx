/*
 * Fills the pane beside a discussion that has no posts, and draws nothing otherwise. With a post
 * to show, the discussion route opens a thread there instead.
 */
import { useSelector } from 'react-redux';
import { useSplitViewMain } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { ActivityPlaceholder } from '../activities/ActivityPlaceholder';
import { discussionSelectors } from './selectors';

function NoThread() {
  const { t } = useTexts();
  // The component stands in the detail pane, so it takes the id from the main pane. The cast holds
  // because the discussion route is the one that names this placeholder.
  const { id } = useSplitViewMain().mainParams as RouteParams<'discussion'>;
  const { isEmpty } = useSelector(discussionSelectors.getPosts(id));
  if (!isEmpty) return null;
  return <ActivityPlaceholder id={id} type="Discussion" label={t('discussions.postList.placeholder')} />;
}

/** Stands beside a discussion in which nothing has been posted. */
export const ThreadDetailPlaceholder = withCoursewareError<'discussion'>(NoThread, {
  errorSelector: (state, { id }) => discussionSelectors.getFetchErrorCode(state, id),
  isBeside: true,
});
