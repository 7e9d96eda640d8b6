/*
 * Shows one submission with its feedback, its comments and a panel at the bottom for reading or
 * writing them. The screen takes both ids from the route and first settles whether the submission
 * may be seen at all; a hidden one is replaced by a placeholder. Otherwise the parts read the
 * store by id, and changes go out as dispatched actions. The panel and the comment section share
 * one piece of state: pressing the preview stores the post's id, which swaps the preview for the
 * composer and lets the comments appear.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useMovingState, useRouteParams } from '@/core/router/hooks';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { Loading } from '@/design/feedback/Loading';
import { ChevronDownIcon, LockIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { userSelectors } from '@/session/user/selectors';
import { ActivityPlaceholder } from '../activities/ActivityPlaceholder';
import { CommentAvatars } from '../posts/detail/CommentAvatars';
import { CommentList } from '../posts/detail/CommentList';
import { DetailPost } from '../posts/detail/DetailPost';
import { PostScreen } from '../posts/detail/PostScreen';
import { ReplyComposer } from '../posts/detail/ReplyComposer';
import { StickyBottomContainer } from '../posts/detail/StickyBottomContainer';
import { LabelledDivider } from '../posts/detail/smallParts';
import { cardOf, PostCard } from '../posts/PostCard';
import { PostTimestamp } from '../posts/PostTimestamp';
import { placeOf } from '../posts/places';
import { assessmentActions } from './actions';
import * as styles from './assessments.css';
import { SubmissionDialog } from './SubmissionDialog';
import { assessmentSelectors } from './selectors';
import { SubmissionStatus } from './state';

/** What the assessor has said. Only the author of a submission gets to see it. */
function FeedbackPost({ postId }: { postId: string }) {
  const { t } = useTexts();
  // Feedback that is already there stays in view during a reload, since loading matters only while
  // there is none. No feedback and no loading leaves out the divider as well, so the submission
  // stands without a heading.
  const { loading, feedback } = useSelector(assessmentSelectors.getFeedback(postId));
  if (!feedback) return loading ? <Loading my={3} /> : null;
  return (
    <>
      <div className={styles.feedback}>
        <PostCard
          {...cardOf(feedback)}
          id="feedback-post"
          isBold
          actionComponent={<PostTimestamp isoTimestamp={feedback.timestamp} />}
          footerComponent={
            <div className={styles.feedbackNote}>
              <LockIcon color="text" />
              <Typography variant="subtext">{t('assessments.feedback.footerLabel')}</Typography>
            </div>
          }
        />
      </div>
      <LabelledDivider label={t('assessments.post.submission')} />
    </>
  );
}

type Ids = { assessmentId: string; postId: string };

/**
 * Draws the submission itself, with the feedback above it and the dialog for handing it in again.
 * The dialog gets the stored post as `editingPost`, which is what makes it edit instead of create.
 */
function SubmissionPost({ assessmentId, postId }: Ids) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const submission = useSelector(assessmentSelectors.getPost(postId));
  // With no submission in the store this compares the user's id with undefined. The result is not
  // used then, because the component returns null below, after its hooks have run.
  const isOwn = useSelector(userSelectors.getId) === submission?.userId;
  // This is the viewer's own progress, not that of the submission's author. It matters only
  // together with isOwn: the author may edit until the status is PASSED, and after that no edit
  // handler is handed down.
  const isPassed = useSelector(assessmentSelectors.getProgress(assessmentId))?.status === SubmissionStatus.PASSED;
  const [isEditing, setIsEditing] = useMovingState('editing', false);
  if (!submission) return null;
  return (
    <>
      {isOwn && <FeedbackPost postId={postId} />}
      <DetailPost
        post={submission}
        editLabel={t('assessments.post.edit')}
        onEdit={isOwn && !isPassed ? () => setIsEditing(true) : undefined}
        onChangeWatching={(isWatching) =>
          dispatch(assessmentActions.editPostSubscription(assessmentId, submission.id, isWatching))
        }
      />
      <SubmissionDialog
        assessmentId={assessmentId}
        open={isEditing}
        onClose={() => setIsEditing(false)}
        editingPost={submission}
      />
    </>
  );
}

/** Scrolls to the comments that have opened: below a long submission they would be out of sight. */
const showWhole = (comments: HTMLElement | null) => comments?.scrollIntoView({ behavior: 'smooth' });

type SubmissionCommentsProps = Ids & { scrollParent: HTMLElement | null };

/**
 * The wrapper mounts only once there are comments or an error, and its ref then scrolls it into
 * view. Since `showWhole` is defined outside the component, its identity stays the same and React
 * calls it on mounting and, with null, on unmounting. An inline function would be called on each
 * render and pull the page back again and again.
 */
function SubmissionComments({ assessmentId, postId, scrollParent }: SubmissionCommentsProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // Comments are looked up by post, but the loading flag and the error below are single fields of
  // the slice, shared by whichever post's comments are being fetched.
  const comments = useSelector(assessmentSelectors.getPostComments(postId));
  const { fetchingPostCommentsLoading, fetchingPostCommentsError } = useSelector(
    ({ courseware }: RootState) => courseware.assessments,
  );
  // An error has to get past this check, or a first load that failed would leave nothing on the
  // screen to say so.
  if (!comments.items.length && !fetchingPostCommentsError) return null;
  return (
    <div ref={showWhole} className={styles.comments}>
      <LabelledDivider label={t('comments.comments')} />
      <CommentList
        comments={comments}
        isLoading={fetchingPostCommentsLoading}
        hasFailed={Boolean(fetchingPostCommentsError)}
        nameMissing={(count) => t('comments.viewComments', { count })}
        onLoadMore={(page) => dispatch(assessmentActions.fetchPostComments(assessmentId, postId, page))}
        scrollParent={scrollParent}
      />
    </div>
  );
}

/**
 * `isWriting` says whether the composer that replaces the preview should take the focus.
 */
type SubmissionCommentPreviewProps = { postId: string; onShowComments: (isWriting: boolean) => void };

/** Who has said something, and the way to read it. */
function SubmissionCommentPreview({ postId, onShowComments }: SubmissionCommentPreviewProps) {
  const { t } = useTexts();
  const { items, totalCount } = useSelector(assessmentSelectors.getPostComments(postId));
  // A click's detail is 0 when it comes from the keyboard and at least 1 from a pointer. With 3
  // comments a mouse click gives false, so the comments open for reading, while Enter gives true.
  // With 0 comments both give true, as there is nothing to read and the label offers to add one.
  return (
    <StickyBottomContainer className={styles.raised}>
      <button
        type="button"
        className={styles.commentPreview}
        // The button goes: keys go on in the field that takes its place.
        onClick={({ detail: isPointer }) => onShowComments(!totalCount || !isPointer)}
      >
        <span className={styles.commentCount}>
          {items.length > 0 && <CommentAvatars comments={items} />}
          <Typography variant="small" as="span" weight={300} color="textMuted">
            {t('comments.commentCount', { count: totalCount })}
          </Typography>
        </span>
        <Typography variant="button" as="span" className={styles.openComments}>
          {totalCount ? t('comments.viewComments', { count: totalCount }) : t('comments.addComment')}
          <ChevronDownIcon size="md" />
        </Typography>
      </button>
    </StickyBottomContainer>
  );
}

/** What a learner has handed in, and what others say to it. */
function SubmissionScreen() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { assessmentId, postId } = useRouteParams<'submission'>();
  const isReady = useSelector(assessmentSelectors.isReady(assessmentId));
  const found = useSelector(assessmentSelectors.getPostPresence(postId));
  // Asked separately from presence, because a hidden submission gets a placeholder in place of the
  // whole PostScreen, with no panel to comment from.
  const isHidden = useSelector(assessmentSelectors.isHidden(assessmentId, postId));
  // Until the assessment is ready, the answer about the post is held back as 'awaited', so a post
  // that is not in the store yet is not reported as missing too early.
  const presence = isReady ? found : 'awaited';
  /** The submission whose comments are open. */
  const [open, setOpen] = useMovingState<{ id: string; isWriting: boolean } | undefined>('comments', undefined);
  // Comparing ids closes the comments when the route moves to another post. If they were opened
  // for 'p1' and postId is now 'p2', this is false and the preview comes back without any reset.
  const isOpen = open?.id === postId;
  // This return has to stay below all the hooks, since React needs the same hooks in the same
  // order on each render, and isHidden can change while the screen is up.
  if (isHidden) {
    const label = t('assessments.submissionList.notSubmittedPlaceholder');
    return <ActivityPlaceholder id={assessmentId} type="Assessment" label={label} />;
  }
  return (
    <PostScreen
      activityId={assessmentId}
      type="Assessment"
      postId={postId}
      presence={presence}
      panel={
        isOpen ? (
          <ReplyComposer
            place={placeOf.comment(postId)}
            takesFocus={open.isWriting}
            placeholder={t('comments.addComment')}
            onSend={(text) => dispatch(assessmentActions.saveComment(assessmentId, postId, text))}
          />
        ) : (
          presence === 'here' && (
            <SubmissionCommentPreview
              postId={postId}
              onShowComments={(isWriting) => setOpen({ id: postId, isWriting })}
            />
          )
        )
      }
    >
      {(scrollParent) => (
        <>
          <SubmissionPost assessmentId={assessmentId} postId={postId} />
          {isOpen && <SubmissionComments assessmentId={assessmentId} postId={postId} scrollParent={scrollParent} />}
        </>
      )}
    </PostScreen>
  );
}

/**
 * Errors are looked up by the assessment's id, not the post's, so this screen reports the same
 * fetch error code as the list it belongs to.
 */
export const Submission = withCoursewareError<'submission'>(SubmissionScreen, {
  errorSelector: (state, { assessmentId }) => assessmentSelectors.getFetchErrorCode(state, assessmentId),
});
