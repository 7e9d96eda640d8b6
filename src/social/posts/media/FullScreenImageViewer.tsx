/*
 * Shows one picture in a full-screen dialog, below a head with its author and a cross. It keeps no
 * state: the owner holds `isOpen`, and the dialog and the cross both report through the same
 * `onClose`. Nothing closes until the owner changes `isOpen`.
 */
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { Dialog } from '@/design/dialogs/Dialog';
import { CrossIcon } from '@/design/icons/firstIcons';
import { appTheme } from '@/design/theme/theme';
import { authorDisplayName } from '@/session/user/authorDisplayName';
import type { PostAuthor } from '../authors';
import { PostAuthorHeader } from '../PostAuthorHeader';
import * as styles from './media.css';

type FullScreenImageViewerProps = {
  isOpen: boolean;
  /**
   * Used exactly as given. `PostImagePreview` has already put it through `transformImageUrl`, so
   * it isn't transformed again here.
   */
  src: string;
  onClose: () => void;
  author: PostAuthor;
  fields?: string[];
};

/** A picture from edge to edge, and whose it is. */
export function FullScreenImageViewer({ isOpen, src, onClose, author, fields }: FullScreenImageViewerProps) {
  const { t } = useTexts();
  // Serves twice, as the label of the dialog and as the alternative text of the picture, since no
  // description of the picture is passed in.
  const name = authorDisplayName(author);
  return (
    <Dialog
      isOpen={isOpen}
      onClose={onClose}
      isFullScreen
      animationType="fadeIn"
      dialogWrapperStyle={{ zIndex: appTheme.zIndex.POST_HEADER }}
      className={styles.viewer}
      aria-label={name}
      testId="image-viewer"
    >
      <div className={styles.viewerHead}>
        <PostAuthorHeader author={author} fields={fields} />
        <IconButton
          type="button"
          variant="pale"
          icon={CrossIcon}
          iconSize="md"
          className={styles.viewerClose}
          aria-label={t('lesson-summary.actions.close')}
          onClick={onClose}
        />
      </div>
      <div className={styles.viewerPicture}>
        <img src={src} alt={name} className={styles.wholePicture} />
      </div>
    </Dialog>
  );
}
