import { useEffect, useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { useTextDraft } from '@/design/utilities/useTextDraft';
import { ErrorLine } from '@/session/forms/ServerErrorMessage';
import { useSaved } from '../composer/useSaved';
import { replyError } from './detail.css';
import { ExpandableTextArea } from './ExpandableTextArea';

type ReplyComposerProps = {
  draftId: 'thread-text-area' | 'submission-text-area';
  placeholder: string;
  saving: boolean;
  /** Why the last reply was not taken; "" when it was. */
  savingError: string;
  onSend: (text: string) => void;
};

/** Where a reply or a comment is written. What was not taken stays, ready to be sent again. */
export function ReplyComposer({ draftId, placeholder, saving, savingError, onSend }: ReplyComposerProps) {
  const { t } = useTexts();
  const [text, setText] = useState('');
  const [isExpanded, setIsExpanded] = useState(false);
  const draft = useTextDraft(draftId, text);
  useEffect(() => {
    if (draft) setText(draft);
  }, [draft]);
  useSaved(saving, savingError, () => {
    setText('');
    setIsExpanded(false);
  });
  return (
    <ExpandableTextArea
      expanded={isExpanded}
      onToggle={setIsExpanded}
      isSaving={saving}
      text={text}
      onChange={setText}
      placeholder={placeholder}
      error={savingError && <ErrorLine className={replyError}>{savingError}</ErrorLine>}
      actions={
        <Button
          type="button"
          variant="primary"
          size="lg"
          disabled={saving || !text.trim()}
          onClick={() => onSend(text)}
        >
          {t('discussions.send')}
        </Button>
      }
    />
  );
}
