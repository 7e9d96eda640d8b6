/*
 * Shows a discussion with its header, its posts and a dialog for writing. The header's button and
 * the edit button of a card both set the same writing state, which tells whether the dialog is
 * open and which post it changes. Posts come from the store, and the list dispatches a request
 * when it wants a further page. The outer wrapper picks the fetch error by the id in the route.
 */
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useMovingState, useRouteParams } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { ActivityScreen } from '../activities/ActivityScreen';
import { EmptyShelf } from '../posts/detail/EmptyShelf';
import { PostList } from '../posts/detail/PostList';
import type { Post } from '../posts/records';
import { discussionActions } from './actions';
import { DiscussionHeader } from './DiscussionHeader';
import { DiscussionPostCard } from './DiscussionPostCard';
import { DiscussionPostDialog } from './DiscussionPostDialog';
import { discussionSelectors } from './selectors';

type DiscussionPostListProps = {
  discussionId: string;
  scrollParent: HTMLElement | null;
  onEditPost: (post: Post) => void;
};

/**
 * Takes its posts from the store by discussionId, so the screen passes down nothing but the id,
 * the scrolling element and the edit handler.
 */
function DiscussionPostList({ discussionId, scrollParent, onEditPost }: DiscussionPostListProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { posts, loading, error, hasMore, nextPage } = useSelector(discussionSelectors.getPosts(discussionId));
  return (
    <PostList
      posts={posts}
      isLoading={loading}
      hasFailed={Boolean(error)}
      hasMore={hasMore}
      nextPage={nextPage}
      onLoadMore={(page) => dispatch(discussionActions.fetchPosts(discussionId, page))}
      scrollParent={scrollParent}
      loadingText={t('discussions.postList.loading')}
      placeholderText={t('discussions.postList.placeholder')}
      placeholderPicture={<EmptyShelf with="talk" />}
    >
      {(post) => <DiscussionPostCard discussionId={discussionId} post={post} onEdit={onEditPost} />}
    </PostList>
  );
}

/** Learners of a course talk about something. */
function DiscussionScreen() {
  const { id } = useRouteParams<'discussion'>();
  const discussion = useSelector(discussionSelectors.getDiscussionItem(id));
  // An error counts as ready too. With the discussion there, no progress and an error, the screen
  // opens and the header shows the failure, where it would otherwise go on waiting.
  const { progress, error } = useSelector(discussionSelectors.getProgress(id));
  // Without a post, the dialog writes a new one. Closing changes isOpen alone and keeps the post,
  // so the dialog doesn't turn into one for a new post while it closes. The add button replaces
  // the whole state and so drops the post.
  const [writing, setWriting] = useMovingState<{ isOpen: boolean; post?: Post }>('writing', { isOpen: false });
  // The store's record goes first, so the dialog gets the current post and not the copy taken when
  // editing began. That copy serves when the store has no such post.
  const editedPost = useSelector(discussionSelectors.getPost(writing.post?.id ?? '')) ?? writing.post;
  // Keeps its identity as long as setWriting does. It reaches the memoised post cards, which would
  // all render again if it were a new function each time.
  const editPost = useCallback((post: Post) => setWriting({ isOpen: true, post }), [setWriting]);
  return (
    <>
      <ActivityScreen
        id={id}
        type="Discussion"
        list="discussion-post-list"
        isReady={Boolean(discussion && (progress || error))}
      >
        {(scrollParent) => (
          <>
            <DiscussionHeader discussionId={id} onAddPost={() => setWriting({ isOpen: true })} />
            <DiscussionPostList discussionId={id} scrollParent={scrollParent} onEditPost={editPost} />
          </>
        )}
      </ActivityScreen>
      <DiscussionPostDialog
        discussionId={id}
        open={writing.isOpen}
        onClose={() => setWriting({ ...writing, isOpen: false })}
        editingPost={editedPost}
      />
    </>
  );
}

export const Discussion = withCoursewareError<'discussion'>(DiscussionScreen, {
  errorSelector: (state, { id }) => discussionSelectors.getFetchErrorCode(state, id),
});
