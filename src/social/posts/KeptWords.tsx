import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { PostCard } from './PostCard';
import type { PostContent } from './records';

/** What the learner was writing where it has no place any more. They can read it there, and copy it. */
export function KeptWords({ words }: { words: PostContent[] }) {
  const user = useSelector((state: RootState) => state.user);
  return words.map(({ content, media }) => (
    <PostCard key={content} id={content} author={user} textContent={content} media={media} />
  ));
}
