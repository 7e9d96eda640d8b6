/*
 * Puts the screen of one assessment together: a header with the learner's own standing, the list
 * of posts below it and the dialog for writing. The id comes from the route, and the parts read
 * the store by it themselves, so mostly ids and callbacks go down as props. The header's button
 * raises the flag that opens the dialog, while header and cards open a post through one shared
 * callback, which navigates to the submission route. Further pages of the list are asked for by
 * dispatching.
 */
import { memo, useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useMovingState, useRouteParams } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { IconButton } from '@/design/controls/Button';
import { ChevronRightIcon } from '@/design/icons/icons';
import { ActivityScreen } from '../activities/ActivityScreen';
import { EmptyShelf } from '../posts/detail/EmptyShelf';
import { PostList } from '../posts/detail/PostList';
import { cardOf, PostCard } from '../posts/PostCard';
import { PostTimestamp } from '../posts/PostTimestamp';
import type { Post } from '../posts/records';
import { AssessmentHeader } from './AssessmentHeader';
import { assessmentActions } from './actions';
import * as styles from './assessments.css';
import { SubmissionDialog } from './SubmissionDialog';
import { assessmentSelectors } from './selectors';
import { SubmissionStatus } from './state';

type SubmissionCardProps = { submission: Post; onOpen: (postId: string) => void };

/** The beginning of what a learner has handed in. */
const SubmissionCard = memo(function SubmissionCard({ submission, onOpen }: SubmissionCardProps) {
  const { t } = useTexts();
  return (
    <div className={styles.submission}>
      <PostCard
        {...cardOf(submission)}
        textContentTruncated
        media={submission.media}
        onClick={onOpen}
        headerComponent={<PostTimestamp isoTimestamp={submission.timestamp} />}
        footerComponent={
          <div className={styles.readMore}>
            <IconButton
              type="button"
              variant="transparent"
              icon={ChevronRightIcon}
              iconWidth={24}
              iconHeight={24}
              right
              onClick={() => onOpen(submission.id)}
            >
              {t('assessments.submissionList.readMore')}
            </IconButton>
          </div>
        }
      />
    </div>
  );
});

type SubmissionListProps = {
  assessmentId: string;
  scrollParent: HTMLElement | null;
  onOpen: (postId: string) => void;
};

/** What others have handed in shows to whoever has handed in something, too. */
function SubmissionList({ assessmentId, scrollParent, onOpen }: SubmissionListProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { posts, loading, error, hasMore, nextPage } = useSelector(assessmentSelectors.getPosts(assessmentId));
  // Progress that is not in the store yet gives undefined, which differs from NOSUBMISSION, so the
  // list counts as open until the status is known. With NOSUBMISSION it is closed.
  const hasSubmitted =
    useSelector(assessmentSelectors.getProgress(assessmentId))?.status !== SubmissionStatus.NOSUBMISSION;
  // Posts, loading and failure are all masked by the same flag. With NOSUBMISSION and ten posts in
  // the store, the list gets an empty array and neither a spinner nor an error, so what shows is
  // the placeholder that asks for a submission first.
  return (
    <PostList
      posts={hasSubmitted ? posts : []}
      isLoading={loading && hasSubmitted}
      hasFailed={Boolean(error) && hasSubmitted}
      hasMore={hasMore}
      nextPage={nextPage}
      onLoadMore={(page) => dispatch(assessmentActions.fetchPosts(assessmentId, page))}
      scrollParent={scrollParent}
      loadingText={t('assessments.submissionList.loading')}
      placeholderText={t(
        hasSubmitted
          ? 'assessments.submissionList.submittedPlaceholder'
          : 'assessments.submissionList.notSubmittedPlaceholder',
      )}
      placeholderPicture={<EmptyShelf with="parcels" />}
    >
      {(submission) => <SubmissionCard submission={submission} onOpen={onOpen} />}
    </PostList>
  );
}

/** Learners hand in their work, an assessor grades it, and they see what others have made. */
function AssessmentScreen() {
  const { id } = useRouteParams<'assignment'>();
  const isReady = useSelector(assessmentSelectors.isReady(id));
  // The flag lives here because the button that sets it is in the header, while the dialog is
  // rendered outside the ActivityScreen.
  const [isWriting, setIsWriting] = useMovingState('writing', false);
  // Keeps its identity as long as the id stays the same. SubmissionCard is memoised and takes this
  // as a prop, so a new function on each render would make every card render again.
  const open = useCallback((postId: string) => __router.navigate('submission', { assessmentId: id, postId }), [id]);
  return (
    <>
      <SubmissionDialog assessmentId={id} open={isWriting} onClose={() => setIsWriting(false)} />
      <ActivityScreen id={id} type="Assessment" list="assignment-post-list" isReady={isReady}>
        {(scrollParent) => (
          <>
            <AssessmentHeader assessmentId={id} onAddPost={() => setIsWriting(true)} onOpen={open} />
            <SubmissionList assessmentId={id} scrollParent={scrollParent} onOpen={open} />
          </>
        )}
      </ActivityScreen>
    </>
  );
}

/**
 * The route calls its parameter id, and the error code is looked up under that same id.
 */
export const Assessment = withCoursewareError<'assignment'>(AssessmentScreen, {
  errorSelector: (state, { id }) => assessmentSelectors.getFetchErrorCode(state, id),
});
