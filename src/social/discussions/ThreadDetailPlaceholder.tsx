import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { DetailPlaceholderLabel } from '@/design/primitives/containers';
import { discussionSelectors } from './selectors';

function NoThread() {
  const { t } = useTexts();
  return <DetailPlaceholderLabel label={t('discussions.postList.placeholder')} />;
}

/** Stands beside a discussion in which nothing has been posted. */
export const ThreadDetailPlaceholder = withCoursewareError(NoThread, {
  errorSelector: discussionSelectors.getFetchErrorCode,
});
