import { MediaType } from '@/courseware/records';
import type { PostAuthor } from '../authors';
import type { PostMedia } from '../records';
import { PostImagePreview } from './PostImagePreview';
import { PostVideoPreview } from './PostVideoPreview';

type PostMediaPreviewProps = { media: PostMedia; author: PostAuthor; fields?: string[] };

/** What is attached to a post. Files that are neither picture nor video don't show. */
export function PostMediaPreview({ media: { location, type }, author, fields }: PostMediaPreviewProps) {
  if (type === MediaType.IMAGE) return <PostImagePreview src={location} author={author} fields={fields} />;
  if (type === MediaType.VIDEO) return <PostVideoPreview src={location} />;
  return null;
}
