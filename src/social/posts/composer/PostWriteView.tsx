import { type PointerEvent, useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import type { MediaFile } from '@/core/device/fileSystem';
import { useMediaUpload } from '@/core/requests/useMediaUpload';
import { useTexts } from '@/core/texts/useTexts';
import { isSame } from '@/core/utilities';
import { Button } from '@/design/controls/Button';
import { Typography } from '@/design/primitives/Typography';
import { ErrorLine } from '@/session/forms/ServerErrorMessage';
import type { Place } from '@/session/unsent/unsent';
import { useWriting } from '@/session/unsent/useWriting';
import { userSelectors } from '@/session/user/selectors';
import { KeptWords } from '../KeptWords';
import { placeOf } from '../places';
import type { PostContent, PostMedia } from '../records';
import { AutoTextarea } from './AutoTextarea';
import { ComposerMediaPreview } from './ComposerMediaPreview';
import * as styles from './composer.css';
import { MediaFileButton } from './MediaFileButton';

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
  place: Place<PostContent>;
  /** What is there already, when a post is changed. */
  initialPostContent?: PostContent;
  isMediaEditable: boolean;
  placeholder: string;
  saveButtonLabel: string;
  savingButtonLabel: string;
  cancelButtonLabel: string;
  onSave: (content: string, media: PostMedia[]) => void;
  /** The learner has given up, or the post is saved. */
  onClose: () => void;
};

/** What learners have chosen and the back end doesn't have yet. It waits at its place, as their words do. */
const chosenFiles = new Map<string, MediaFile>();

/** The medium of a post: what it has, and what the learner chooses now. */
function useAttachment(place: Place, media: PostMedia[], onChange: (media: PostMedia[]) => void) {
  const key = `${useSelector(userSelectors.getId)} ${place}`;
  const [file, setFile] = useState(chosenFiles.get(key));
  const choose = (file?: MediaFile) => {
    if (file) chosenFiles.set(key, file);
    else chosenFiles.delete(key);
    setFile(file);
  };
  const { isUploading, progress, hasFailed, resolved, retry } = useMediaUpload(file);
  const take = useEffectEvent(onChange);
  useEffect(() => {
    if (!resolved) return;
    chosenFiles.delete(key);
    take([resolved as PostMedia]);
  }, [resolved, key]);
  const remove = () => {
    onChange([]);
    choose(undefined);
  };
  return {
    key,
    shown: media.at(-1) ?? file,
    /** The file is not uploaded yet. Send stays off, so that the post isn't sent without it. */
    isOnItsWay: Boolean(file) && !media.length,
    isUploading,
    progress,
    hasFailed,
    retry,
    choose,
    remove,
  };
}

/** Selecting text with the mouse must not swipe to the other page. */
const keepFromSwiping = (event: PointerEvent) => event.pointerType === 'mouse' && event.stopPropagation();

const isEmpty = ({ content, media }: PostContent) => !content.trim() && !media.length;

/**
 * What the learner makes of a post. Only what they have changed counts: the rest follows the post, which may have been
 * changed elsewhere. Where both have changed the text, what they had begun gives way, and is `outdated`.
 */
function usePostWriting(place: Place<PostContent>, initial: PostContent, onTaken: () => void) {
  const outdated = useWriting<PostContent[]>(placeOf.outdated(place), []);
  const giveUp = () => {
    writing.giveUp();
    outdated.giveUp();
  };
  const writing = useWriting(place, initial, () => {
    outdated.giveUp();
    onTaken();
  });

  const follow = useEffectEvent(() => {
    const { isChanged, isSaving, words, base = initial } = writing;
    if (!isChanged || isSaving || (isSame(base, initial) && !isEmpty(words))) return;
    writing.giveUp();
    // A post that was emptied and left is there again as it is.
    if (isEmpty(words)) return;
    const content = words.content === base.content ? initial.content : words.content;
    const media = isSame(words.media, base.media) ? initial.media : words.media;
    if (base.content === initial.content || content === initial.content) writing.write({ content, media });
    else outdated.write([...outdated.words.filter((before) => before.content !== words.content), words]);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the post has changed
  useEffect(() => follow(), [JSON.stringify(initial)]);

  return { ...writing, giveUp, outdated: outdated.words };
}

export function PostWriteView({ place, initialPostContent, onSave, onClose, ...props }: PostWriteViewProps) {
  const { t } = useTexts();
  const { isMediaEditable, placeholder, saveButtonLabel, savingButtonLabel, cancelButtonLabel } = props;
  const initial = { content: initialPostContent?.content ?? '', media: initialPostContent?.media ?? [] };
  const writing = usePostWriting(place, initial, onClose);
  const { isChanged, isSaving, error } = writing;
  const { content, media } = writing.words;
  const setContent = (content: string) => writing.write({ content, media });
  const attachment = useAttachment(place, media, (media) => writing.write({ content, media }));

  const cancel = () => {
    // Ends its upload, too: while the view moves out, the picture would come back.
    attachment.remove();
    writing.giveUp();
    onClose();
  };
  return (
    <div className={styles.writeView}>
      <AutoTextarea
        autoFocus
        value={content}
        onChange={setContent}
        placeholder={placeholder}
        aria-label={placeholder}
        disabled={isSaving}
        className={styles.text}
        onPointerDown={keepFromSwiping}
      />
      {writing.outdated.length > 0 && (
        // biome-ignore lint/a11y/noNoninteractiveTabindex: keys scroll it
        <div className={styles.outdated} tabIndex={0} onPointerDown={keepFromSwiping}>
          <Typography as="p" weight={300} color="textMuted">
            {t('thread.kept')}
          </Typography>
          <KeptWords words={writing.outdated} />
        </div>
      )}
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
      {error && <ErrorLine className={styles.error}>{error}</ErrorLine>}
      <footer className={styles.footer}>
        <MediaFileButton
          place={attachment.key}
          accept={acceptedPostMediaTypes.join()}
          disabled={!isMediaEditable || Boolean(attachment.shown) || isSaving}
          onChange={attachment.choose}
        />
        <Button
          type="button"
          variant="transparent"
          size="lg"
          className={styles.cancel}
          disabled={isSaving}
          onClick={cancel}
        >
          {cancelButtonLabel}
        </Button>
        <Button
          type="button"
          variant="primary"
          size="lg"
          disabled={isSaving || attachment.isOnItsWay || isEmpty(writing.words) || !isChanged}
          onClick={() => onSave(content, media)}
        >
          {isSaving ? savingButtonLabel : saveButtonLabel}
        </Button>
      </footer>
    </div>
  );
}
