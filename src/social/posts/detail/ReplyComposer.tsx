import { useEffect, useEffectEvent, useState } from 'react';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { useTextDraft } from '@/design/utilities/useTextDraft';
import { ErrorLine } from '@/session/forms/ServerErrorMessage';
import { useSaved } from '../composer/useSaved';
import type { Unsent } from '../unsent';
import { replyError } from './detail.css';
import { ExpandableTextArea } from './ExpandableTextArea';

type ReplyComposerProps = {
  draftId: 'thread-text-area' | 'submission-text-area';
  placeholder: string;
  /** What the learner has left here, or what is on its way. */
  unsent?: Unsent;
  onSend: (text: string) => void;
  /** The learner leaves the post. */
  onLeave: (text: string) => void;
};

/** Where a reply or a comment is written. What was not taken stays, ready to be sent again. */
export function ReplyComposer({ draftId, placeholder, unsent, onSend, onLeave }: ReplyComposerProps) {
  const { t } = useTexts();
  const { isSaving: saving = false, error: savingError = '' } = unsent ?? {};
  const [text, setText] = useState(unsent?.content ?? '');
  const [isExpanded, setIsExpanded] = useState(false);
  const draft = useTextDraft(draftId, text);
  useEffect(() => {
    if (draft) setText(draft);
  }, [draft]);
  useSaved(saving, savingError, () => {
    setText('');
    setIsExpanded(false);
  });
  const leave = useEffectEvent(() => {
    if (!saving) onLeave(text);
  });
  useEffect(() => () => leave(), []);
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
