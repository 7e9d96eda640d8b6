import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useMediaUpload } from '@/core/requests/useMediaUpload';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { useTextDraft } from '@/design/utilities/useTextDraft';
import { ErrorLine } from '@/session/forms/ServerErrorMessage';
import type { PostMedia } from '../records';
import type { Unsent } from '../unsent';
import { AutoTextarea } from './AutoTextarea';
import { ComposerMediaPreview } from './ComposerMediaPreview';
import * as styles from './composer.css';
import { MediaFileButton } from './MediaFileButton';
import { useSaved } from './useSaved';

export type PostContent = { content: string; media: PostMedia[] };

/** What the browser's file dialog offers. */
const acceptedPostMediaTypes = [
  'image/jpeg',
  'image/gif',
  'image/png',
  'image/bmp',
  'image/heic',
  'video/quicktime',
  'video/mp4',
  'video/mpeg',
  'video/x-msvideo',
];

type PostWriteViewProps = {
  /** What is there already, when a post is changed. */
  initialPostContent?: PostContent;
  isMediaEditable: boolean;
  placeholder: string;
  saveButtonLabel: string;
  savingButtonLabel: string;
  cancelButtonLabel: string;
  /** What the learner has left here, or what is on its way. */
  unsent?: Unsent;
  onSave: (content: string, media: PostMedia[]) => void;
  /** What stays for the next time: nothing, when the learner has given up. */
  onLeave: (content: string, media: PostMedia[]) => void;
  /** The learner has given up, or the post is saved. */
  onClose: () => void;
};

/** The medium of a post: what it had, and what the learner chooses now. */
function useAttachment(initial: PostMedia[], unsent = initial) {
  const [media, setMedia] = useState(unsent);
  const [file, setFile] = useState<File>();
  const { isUploading, progress, hasFailed, resolved, retry } = useMediaUpload(file);
  useEffect(() => {
    if (resolved) setMedia([resolved as PostMedia]);
  }, [resolved]);
  const remove = () => {
    setMedia([]);
    setFile(undefined);
  };
  return {
    media,
    shown: media.at(-1) ?? file,
    isChanged: media !== initial,
    /** The file is not uploaded yet. Send stays off, so that the post isn't sent without it. */
    isOnItsWay: Boolean(file) && !media.length,
    isUploading,
    progress,
    hasFailed,
    retry,
    choose: setFile,
    remove,
  };
}

export function PostWriteView({ initialPostContent, unsent, onSave, onLeave, onClose, ...props }: PostWriteViewProps) {
  const { t } = useTexts();
  const { isMediaEditable, placeholder, saveButtonLabel, savingButtonLabel, cancelButtonLabel } = props;
  const [initial] = useState({ content: initialPostContent?.content ?? '', media: initialPostContent?.media ?? [] });
  const { isSaving: saving = false, error: savingError = '' } = unsent ?? {};
  const [content, setContent] = useState(unsent?.content ?? initial.content);
  const attachment = useAttachment(initial.media, unsent?.media);
  const draft = useTextDraft(initialPostContent ? 'write-view-edit' : 'write-view-create', content);
  useEffect(() => {
    if (draft) setContent(draft);
  }, [draft]);

  const isClosed = useRef(false);
  const close = () => {
    isClosed.current = true;
    setContent('');
    onLeave('', []);
    onClose();
  };
  useSaved(saving, savingError, close);

  const isChanged = !initialPostContent || content !== initial.content || attachment.isChanged;
  const isEmpty = !content.trim() && !attachment.media.length;
  // The way back leads away from here, too.
  const leave = useEffectEvent(() => {
    if (!saving && !isClosed.current && isChanged) onLeave(content, attachment.media);
  });
  useEffect(() => () => leave(), []);
  return (
    <div className={styles.writeView}>
      <AutoTextarea
        autoFocus
        value={content}
        onChange={setContent}
        placeholder={placeholder}
        aria-label={placeholder}
        disabled={saving}
        className={styles.text}
        // Selecting text with the mouse must not swipe to the other page.
        onPointerDown={(event) => event.pointerType === 'mouse' && event.stopPropagation()}
      />
      {attachment.shown && (
        <div className={styles.attached}>
          <ComposerMediaPreview
            media={attachment.shown}
            isUploading={attachment.isUploading}
            progress={attachment.progress}
            disabled={!isMediaEditable}
            onRemove={attachment.remove}
          />
          {attachment.hasFailed && (
            <div>
              <ErrorLine>{t('dialog.error.message')}</ErrorLine>
              <Button type="button" variant="tertiary" onClick={attachment.retry}>
                {t('common.retry')}
              </Button>
            </div>
          )}
        </div>
      )}
      {savingError && !saving && <ErrorLine className={styles.error}>{savingError}</ErrorLine>}
      <footer className={styles.footer}>
        <MediaFileButton
          accept={acceptedPostMediaTypes.join()}
          disabled={!isMediaEditable || Boolean(attachment.shown) || saving}
          onChange={attachment.choose}
        />
        <Button
          type="button"
          variant="transparent"
          size="lg"
          className={styles.cancel}
          disabled={saving}
          onClick={close}
        >
          {cancelButtonLabel}
        </Button>
        <Button
          type="button"
          variant="primary"
          size="lg"
          disabled={saving || attachment.isOnItsWay || isEmpty || !isChanged}
          onClick={() => onSave(content, attachment.media)}
        >
          {saving ? savingButtonLabel : saveButtonLabel}
        </Button>
      </footer>
    </div>
  );
}
