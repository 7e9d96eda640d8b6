/*
 * Shows one post of a discussion with its replies and a field for answering. The route gives both
 * ids: lookups of the post and its replies go by postId, while the actions need discussionId as
 * well. The parts read the store themselves and dispatch their own requests, so the screen just
 * passes down the ids and the scrolling element. Editing uses the same dialog as the list.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useMovingState, useRouteParams } from '@/core/router/hooks';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { userSelectors } from '@/session/user/selectors';
import { CommentList } from '../posts/detail/CommentList';
import { DetailPost } from '../posts/detail/DetailPost';
import { PostScreen } from '../posts/detail/PostScreen';
import { ReplyComposer } from '../posts/detail/ReplyComposer';
import { LabelledDivider } from '../posts/detail/smallParts';
import { placeOf } from '../posts/places';
import { discussionActions } from './actions';
import { DiscussionPostDialog } from './DiscussionPostDialog';
import { discussionSelectors } from './selectors';

type Ids = { discussionId: string; postId: string };

function ThreadPost({ discussionId, postId }: Ids) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const post = useSelector(discussionSelectors.getPost(postId));
  // While the post is missing this compares with undefined, but the early return below comes
  // before isOwn is used. For another's post onEdit is left undefined.
  const isOwn = useSelector(userSelectors.getId) === post?.userId;
  const [isEditing, setIsEditing] = useMovingState('editing', false);
  // Stands after the hooks, which React needs in the same order on each render. Everything below
  // can take the post as given.
  if (!post) return null;
  return (
    <>
      <DetailPost
        post={post}
        editLabel={t('discussions.edit')}
        onEdit={isOwn ? () => setIsEditing(true) : undefined}
        onChangeWatching={(isWatching) =>
          dispatch(discussionActions.editPostSubscription(discussionId, post.id, isWatching))
        }
      />
      <DiscussionPostDialog
        discussionId={discussionId}
        open={isEditing}
        onClose={() => setIsEditing(false)}
        editingPost={post}
      />
    </>
  );
}

type ThreadRepliesProps = Ids & { scrollParent: HTMLElement | null };

function ThreadReplies({ discussionId, postId, scrollParent }: ThreadRepliesProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const replies = useSelector(discussionSelectors.getPostComments(postId));
  // Loading and error are held once for the whole slice, while the replies are looked up by post.
  const { fetchingPostCommentsLoading, fetchingPostCommentsError } = useSelector(
    ({ courseware }: RootState) => courseware.discussions,
  );
  // The divider waits for isKnown, so that a thread whose replies haven't come yet doesn't claim a
  // count. The same text with a count names the replies that are missing from the list.
  return (
    <>
      {replies.isKnown && <LabelledDivider label={t('thread.replyCount', { count: replies.totalCount })} />}
      <CommentList
        comments={replies}
        isLoading={fetchingPostCommentsLoading}
        hasFailed={Boolean(fetchingPostCommentsError)}
        nameMissing={(count) => t('thread.replyCount', { count })}
        onLoadMore={(page) => dispatch(discussionActions.fetchPostComments(discussionId, postId, page))}
        scrollParent={scrollParent}
      />
    </>
  );
}

/** A post with its replies. */
function ThreadScreen() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { discussionId, postId } = useRouteParams<'thread'>();
  // Until the discussion is in the store, the post is passed on as awaited, whatever the store
  // says of it. The route's load asks for the post after the discussion, so a verdict on the post
  // would come too early.
  const isReady = Boolean(useSelector(discussionSelectors.getDiscussionItem(discussionId)));
  const presence = useSelector(discussionSelectors.getPostPresence(postId));
  return (
    <PostScreen
      activityId={discussionId}
      type="Discussion"
      postId={postId}
      presence={isReady ? presence : 'awaited'}
      panel={
        <ReplyComposer
          place={placeOf.comment(postId)}
          placeholder={t('thread.replyPlaceholder')}
          onSend={(text) => dispatch(discussionActions.saveComment(discussionId, postId, text))}
        />
      }
    >
      {(scrollParent) => (
        <>
          <ThreadPost discussionId={discussionId} postId={postId} />
          <ThreadReplies discussionId={discussionId} postId={postId} scrollParent={scrollParent} />
        </>
      )}
    </PostScreen>
  );
}

/**
 * The error is looked up by the discussion's id, which this route calls discussionId. The state of
 * the post itself reaches the screen through its presence.
 */
export const Thread = withCoursewareError<'thread'>(ThreadScreen, {
  errorSelector: (state, { discussionId }) => discussionSelectors.getFetchErrorCode(state, discussionId),
});
