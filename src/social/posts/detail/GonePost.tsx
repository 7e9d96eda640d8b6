/*
 * Gathers the learner's unsent words about one post from the store and shows them below a notice.
 */
import { useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { InfoPanel } from '@/design/feedback/InfoPanel';
import { getUnsent } from '@/session/unsent/unsent';
import { userSelectors } from '@/session/user/selectors';
import { KeptWords } from '../KeptWords';
import { placeOf } from '../places';

/** Stands for a post that is deleted. What the learner was writing there can still be read, and copied. */
export function GonePost({ postId }: { postId: string }) {
  const { t } = useTexts();
  const learnerId = useSelector(userSelectors.getId);
  const place = placeOf.edit(postId);
  const outdated = useSelector(getUnsent(learnerId, placeOf.outdated(place)))?.words ?? [];
  const edit = useSelector(getUnsent(learnerId, place))?.words ?? [];
  const comment = useSelector(getUnsent(learnerId, placeOf.comment(postId)))?.words;
  // Older words come first, then the edit, then the comment, which is wrapped to look like the
  // others. `flat` makes one list of them: two outdated entries, no edit and a comment give three.
  // An empty comment adds nothing, so the subtitle stays away.
  const kept = [...outdated, edit, comment ? { content: comment, media: [] } : []].flat();
  return (
    <>
      <InfoPanel text={t('thread.deleted')} subTitle={kept.length > 0 && t('thread.kept')} testId="gone-post" />
      <KeptWords words={kept} />
    </>
  );
}
