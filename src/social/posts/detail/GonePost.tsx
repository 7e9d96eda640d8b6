import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { InfoPanel } from '@/design/feedback/InfoPanel';
import { getUnsent } from '@/session/unsent/unsent';
import { PostCard } from '../PostCard';
import { placeOf } from '../places';

/** Stands for a post that is deleted. What the learner was writing there can still be read, and copied. */
export function GonePost({ postId }: { postId: string }) {
  const { t } = useTexts();
  const user = useSelector((state: RootState) => state.user);
  const edit = useSelector(getUnsent(user.id, placeOf.edit(postId)))?.words;
  const comment = useSelector(getUnsent(user.id, placeOf.comment(postId)))?.words;
  return (
    <>
      <InfoPanel text={t('thread.deleted')} subTitle={(edit || comment) && t('thread.kept')} testId="gone-post" />
      {edit && <PostCard id="edit" author={user} textContent={edit.content} media={edit.media} />}
      {comment && <PostCard id="comment" author={user} textContent={comment} />}
    </>
  );
}
