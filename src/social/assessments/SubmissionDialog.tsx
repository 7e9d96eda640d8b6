/*
 * Lends the shared composer to both handing in and handing in again. Whether `editingPost` is
 * given decides everything that differs: the place, the initial content, the action on saving and
 * the button labels. The assessment's own description goes along, so the task can be read while
 * writing.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { PostComposer } from '../posts/composer/PostComposer';
import { placeOf } from '../posts/places';
import type { Post } from '../posts/records';
import { assessmentActions } from './actions';
import { assessmentSelectors } from './selectors';

type SubmissionDialogProps = {
  assessmentId: string;
  open: boolean;
  /**
   * Saving does not call this from here; `onSave` only returns what the dispatch gives, and
   * closing is left to the composer.
   */
  onClose: () => void;
  /** What is handed in again. */
  editingPost?: Pick<Post, 'id' | 'content' | 'media'>;
};

/** Where a learner hands in their work. */
export function SubmissionDialog({ assessmentId, open, onClose, editingPost }: SubmissionDialogProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const description = useSelector(assessmentSelectors.getAssessmentItem(assessmentId))?.description;
  // Unsent words are kept by place, so a new post and an edit must not share one. A new post is
  // filed under the assessment's id, an edit under the post's: editing 'p' in assessment 'a' uses
  // placeOf.edit('p'), not placeOf.post('a').
  return (
    <PostComposer
      place={editingPost ? placeOf.edit(editingPost.id) : placeOf.post(assessmentId)}
      open={open}
      onClose={onClose}
      initialPostContent={editingPost}
      isMediaEditable
      onSave={(text, media) =>
        dispatch(
          editingPost
            ? assessmentActions.editPost(assessmentId, editingPost.id, text, media)
            : assessmentActions.savePost(assessmentId, text, media),
        )
      }
      saveButtonLabel={t(editingPost ? 'assessments.post.resubmit' : 'assessments.post.submit')}
      savingButtonLabel={t(editingPost ? 'assessments.post.resubmitting' : 'assessments.post.submitting')}
      cancelButtonLabel={t('assessments.post.cancel')}
      placeholder={t('assessments.post.placeholder')}
      writeViewLabel={t('assessments.post.submission')}
      textDescriptionViewLabel={t('assessments.post.task')}
      textDescription={description ?? ''}
    />
  );
}
