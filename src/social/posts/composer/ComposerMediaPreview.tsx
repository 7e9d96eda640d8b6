import { cssUrl } from '@slides/addresses';
import { useEffect, useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { CrossIcon } from '@/design/icons/firstIcons';
import { VideoCameraIcon } from '@/design/icons/icons';
import type { PostMedia } from '../records';
import * as styles from './composer.css';
import { LoadingCircle } from './LoadingCircle';
import { VideoPosterFrame } from './VideoPosterFrame';

/** Where the page finds a medium, also one that is still a file of the learner's. */
function useSource(media: PostMedia | Blob): string | undefined {
  const [fileAddress, setFileAddress] = useState<string>();
  useEffect(() => {
    if (!(media instanceof Blob)) return;
    const address = URL.createObjectURL(media);
    setFileAddress(address);
    return () => URL.revokeObjectURL(address);
  }, [media]);
  return media instanceof Blob ? fileAddress : media.location;
}

type ComposerMediaPreviewProps = {
  /** What the post holds, or what has been chosen for it. */
  media: PostMedia | Blob;
  isUploading: boolean;
  /** How much has been sent, from 0 to 1. */
  progress?: number;
  /** It can't be taken away. */
  disabled: boolean;
  onRemove: () => void;
};

/** The picture or video of a post that is being written. */
export function ComposerMediaPreview({
  media,
  isUploading,
  progress = 0,
  disabled,
  onRemove,
}: ComposerMediaPreviewProps) {
  const { t } = useTexts();
  const { t: tUploader } = useTexts('tq-web-ui');
  const source = useSource(media);
  const kind = (media.type.split('/')[0] ?? '').toLowerCase();
  return (
    <div className={styles.preview} data-disabled={disabled || undefined} data-testid="composer-media">
      {source && kind === 'image' && (
        <div className={styles.previewPicture} style={{ backgroundImage: cssUrl(source) }} />
      )}
      {source && kind === 'video' && <VideoPosterFrame src={source} />}
      {isUploading && (
        <div
          role="progressbar"
          aria-label={tUploader('uploader.uploading')}
          aria-valuenow={Math.round(100 * progress)}
          className={styles.previewVeil}
        >
          <LoadingCircle />
        </div>
      )}
      {kind === 'video' && <VideoCameraIcon size="sm" color="fixedWhite" className={styles.filmSign} />}
      {!disabled && !isUploading && (
        <button type="button" className={styles.remove} aria-label={t('common.remove')} onClick={onRemove}>
          <span className={styles.removeSign}>
            <CrossIcon width={8} height={8} color="fixedWhite" />
          </span>
        </button>
      )}
    </div>
  );
}
