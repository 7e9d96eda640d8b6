/*
 * Shows a picture as a button and keeps the state of the full-screen viewer that it opens. The
 * viewer is mounted from the start and told by `isOpen` whether to show.
 */
import { memo, useState } from 'react';
import { transformImageUrl } from '@/core/images/imageUrls';
import { authorDisplayName } from '@/session/user/authorDisplayName';
import type { PostAuthor } from '../authors';
import { FullScreenImageViewer } from './FullScreenImageViewer';
import * as styles from './media.css';

type PostImagePreviewProps = { src?: string; author: PostAuthor; fields?: string[] };

/** A picture that shows on the whole screen when it is pressed. */
export const PostImagePreview = memo(function PostImagePreview({ src, author, fields }: PostImagePreviewProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Stands after `useState`, since hooks must run in the same order on each render. An empty
  // address draws nothing, either.
  if (!src) return null;
  // Preview and viewer share one address, so the browser can show the picture it has already
  // loaded.
  const address = transformImageUrl(src);
  return (
    <>
      <button type="button" className={styles.imageButton} onClick={() => setIsOpen(true)}>
        <img src={address} alt={authorDisplayName(author)} className={styles.picture} data-testid="postImagePreview" />
      </button>
      <FullScreenImageViewer
        isOpen={isOpen}
        src={address}
        onClose={() => setIsOpen(false)}
        author={author}
        fields={fields}
      />
    </>
  );
});
