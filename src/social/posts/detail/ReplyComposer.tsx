/*
 * Joins a text field that can unfold with the draft that `useWriting` keeps for `place`. Typing
 * goes into the draft, and the button hands its current words to `onSend`. Saving state and error
 * come back through the same hook, so the only state held here is whether the field is unfolded.
 */
import { useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { ErrorLine } from '@/session/forms/ServerErrorMessage';
import type { Place } from '@/session/unsent/unsent';
import { useWriting } from '@/session/unsent/useWriting';
import { replyError } from './detail.css';
import { ExpandableTextArea } from './ExpandableTextArea';

type ReplyComposerProps = {
  place: Place<string>;
  placeholder: string;
  /** The learner has asked to write. */
  takesFocus?: boolean;
  /**
   * Gets the words untrimmed. Trimming only decides whether the button works: three blanks keep it
   * disabled, while " hi " is handed over with its blanks.
   */
  onSend: (text: string) => void;
};

/** Where a reply or a comment is written. What was not taken stays, ready to be sent again. */
export function ReplyComposer({ place, placeholder, takesFocus, onSend }: ReplyComposerProps) {
  const { t } = useTexts();
  const [isExpanded, setIsExpanded] = useState(false);
  const writing = useWriting(place, '', () => setIsExpanded(false));
  const { words: text, isSaving, error } = writing;
  return (
    <ExpandableTextArea
      expanded={isExpanded}
      onToggle={setIsExpanded}
      isSaving={isSaving}
      text={text}
      onChange={writing.write}
      placeholder={placeholder}
      takesFocus={takesFocus}
      error={error && <ErrorLine className={replyError}>{error}</ErrorLine>}
      actions={
        <Button
          type="button"
          variant="primary"
          size="lg"
          disabled={isSaving || !text.trim()}
          onClick={() => onSend(text)}
        >
          {t('discussions.send')}
        </Button>
      }
    />
  );
}
