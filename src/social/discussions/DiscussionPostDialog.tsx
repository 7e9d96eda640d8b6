/*
 * Sets up the composer for a new post or for a change to an existing one. The presence of
 * editingPost settles which: it chooses the place, the starting content, the action dispatched on
 * saving and the labels. The list of a discussion and the thread both use it.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { PostComposer } from '../posts/composer/PostComposer';
import { placeOf } from '../posts/places';
import type { Post } from '../posts/records';
import { discussionActions } from './actions';
import { discussionSelectors } from './selectors';

type DiscussionPostDialogProps = {
  /**
   * Needed for an edit as well: both actions take it, and the topic is looked up by it. As a place
   * it serves new posts alone, since an edit goes by the id of the post.
   */
  discussionId: string;
  open: boolean;
  onClose: () => void;
  /** Without it, the post is a new one. */
  editingPost?: Pick<Post, 'id' | 'content' | 'media'>;
};

/** Where a learner has their say. What a post shows stays when its words are changed. */
export function DiscussionPostDialog({ discussionId, open, onClose, editingPost }: DiscussionPostDialogProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // Shown in the composer as the topic. While the discussion isn't in the store, the composer gets
  // an empty text instead.
  const description = useSelector(discussionSelectors.getDiscussionItem(discussionId))?.description;
  return (
    <PostComposer
      place={editingPost ? placeOf.edit(editingPost.id) : placeOf.post(discussionId)}
      open={open}
      onClose={onClose}
      initialPostContent={editingPost}
      isMediaEditable={!editingPost}
      onSave={(text, media) =>
        dispatch(
          editingPost
            ? discussionActions.editPost(discussionId, editingPost.id, text, media)
            : discussionActions.savePost(discussionId, text, media),
        )
      }
      saveButtonLabel={t(editingPost ? 'discussions.save' : 'discussions.send')}
      savingButtonLabel={t(editingPost ? 'discussions.saving' : 'discussions.sending')}
      cancelButtonLabel={t('discussions.cancel')}
      placeholder={t('discussions.postDialog.placeholder')}
      writeViewLabel={t('discussions.post')}
      textDescriptionViewLabel={t('discussions.topic')}
      textDescription={description ?? ''}
    />
  );
}
