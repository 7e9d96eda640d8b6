import { type FocusEvent, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { keyboard } from '@/core/device/keyboard';
import { platform } from '@/core/device/platform';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { CollapseExpandIcon, CollapseIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { usePrevious } from '@/design/utilities/hooks';
import { AutoTextarea } from '../composer/AutoTextarea';
import * as styles from './detail.css';
import { StickyBottomContainer } from './StickyBottomContainer';

/**
 * Puts the focus back into the field after a reply was sent with the keyboard. After a tap on Send it doesn't: the soft
 * keyboard would open again.
 */
function useKeptFocus(isSaving: boolean, takesFocus?: boolean) {
  const field = useRef<HTMLTextAreaElement>(null);
  const begin = useEffectEvent(() => {
    if (takesFocus) field.current?.focus({ preventScroll: true });
  });
  useEffect(() => begin(), []);
  const isByKeys = useRef(false);
  useEffect(() => {
    const { activeElement } = document;
    const isHere = activeElement === document.body || field.current?.parentElement?.contains(activeElement);
    if (!isSaving && isByKeys.current && isHere) field.current?.focus();
  }, [isSaving]);
  const onFocus = ({ target }: FocusEvent) => {
    isByKeys.current = target.matches('button:focus-visible');
  };
  return { field, onFocus };
}

type ExpandableTextAreaProps = {
  expanded: boolean;
  onToggle: (expanded: boolean) => void;
  isSaving: boolean;
  text: string;
  onChange: (text: string) => void;
  placeholder: string;
  /** As soon as it shows. */
  takesFocus?: boolean;
  /** Why the last attempt to save has failed. */
  error?: ReactNode;
  actions: ReactNode;
};

/** A field for a reply or a comment. It unfolds for a longer one. */
export function ExpandableTextArea({
  expanded,
  onToggle,
  isSaving,
  text,
  onChange,
  ...props
}: ExpandableTextAreaProps) {
  const { placeholder, takesFocus, error, actions } = props;
  const { t } = useTexts();
  const isTyping = keyboard.useKeyboardHeight() > 0;
  const wasTyping = usePrevious(isTyping);
  const fold = useEffectEvent(() => {
    if (wasTyping) onToggle(false);
  });
  useEffect(() => {
    if (!isTyping) fold();
  }, [isTyping]);

  const keptFocus = useKeptFocus(isSaving, takesFocus);

  // In the app the field folds up when the soft keyboard closes. Browsers don't report their keyboard.
  const isExpanded = expanded && (isTyping || platform.isWeb());
  return (
    <StickyBottomContainer data-expanded={isExpanded || undefined} onFocus={keptFocus.onFocus}>
      <div className={styles.reply}>
        {isSaving ? (
          <Typography as="p" role="status" m={3}>
            {t('common.saving')}
          </Typography>
        ) : (
          <>
            <AutoTextarea
              ref={keptFocus.field}
              rows={1}
              value={text}
              onChange={onChange}
              placeholder={placeholder}
              aria-label={placeholder}
              className={styles.replyText}
              testId="expandable-text-area"
            />
            {error}
            <div className={styles.replyActions}>{actions}</div>
          </>
        )}
        <IconButton
          type="button"
          variant="transparent"
          icon={isExpanded ? CollapseIcon : CollapseExpandIcon}
          iconSize="md"
          iconColor="greyHover"
          className={styles.foldButton}
          aria-label={t(isExpanded ? 'common.less' : 'common.more')}
          aria-expanded={isExpanded}
          // Keeps the focus in the field, so that the soft keyboard stays open.
          onPointerDown={(event) => event.preventDefault()}
          onClick={() => onToggle(!expanded)}
        />
      </div>
    </StickyBottomContainer>
  );
}
