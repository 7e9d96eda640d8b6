/*
 * Shows a copy button and, for a second after a press, a word that confirms it. The press hands
 * the text to the function from `copyToClipboard` and starts a timer that hides the word again.
 */
import { useEffect, useRef, useState } from 'react';
import { copyToClipboard } from '@/core/device/share';
import { useTexts } from '@/core/texts/useTexts';
import { CopyIcon } from '../icons/icons';
import { Typography } from '../primitives/Typography';
import type { ColorName } from '../theme/palettes';
import * as styles from './sharing.css';

type CopyButtonProps = { text: string; label: string; color?: ColorName; size?: 'lg' | 'xl' };

/** Copies a text and says so. Nothing where the browser can't copy. */
export function CopyButton({ text, label, color = 'text', size = 'xl' }: CopyButtonProps) {
  const { t } = useTexts();
  const [isCopied, setIsCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const copy = copyToClipboard();
  // Stands after the hooks, which must run in the same order on every render.
  if (!copy) return null;
  const copyText = () => {
    // A second press restarts the second: after presses at 0 and 600 ms the word goes at 1600 ms.
    clearTimeout(timer.current);
    copy(text);
    setIsCopied(true);
    timer.current = setTimeout(() => setIsCopied(false), 1000);
  };
  // The status element stays in the page while empty, because screen readers announce changes
  // inside a live region that is already there.
  return (
    <span className={styles.copyFrame}>
      <button type="button" aria-label={label} className={styles.copy} onClick={copyText}>
        <CopyIcon size={size} color={color} />
      </button>
      <Typography variant="subtext" role="status" className={styles.copied} data-shown={isCopied || undefined}>
        {isCopied && t('common.copied')}
      </Typography>
    </span>
  );
}
