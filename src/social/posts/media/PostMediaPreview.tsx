import { MediaType } from '@/courseware/records';
import type { PostAuthor } from '../authors';
import type { PostMedia } from '../records';
import { PostImagePreview } from './PostImagePreview';
import { PostVideoPreview } from './PostVideoPreview';

type PostMediaPreviewProps = { media: PostMedia; author: PostAuthor; fields?: string[] };

/** What is attached to a post. Files that are neither picture nor video don't show. */
export function PostMediaPreview({ media: { location, type }, author, fields }: PostMediaPreviewProps) {
  if (type === MediaType.IMAGE) return <PostImagePreview src={location} author={author} fields={fields} />;
  // A browser stays with the source that it has loaded: another video has an element of its own.
  if (type === MediaType.VIDEO) return <PostVideoPreview key={location} src={location} />;
  return null;
}
