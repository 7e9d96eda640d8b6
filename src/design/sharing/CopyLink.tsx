import { useEffect, useRef, useState } from 'react';
import { copyToClipboard } from '@/core/device/share';
import { useTexts } from '@/core/texts/useTexts';
import { CopyIcon } from '../icons/icons';
import { Typography } from '../primitives/Typography';
import * as styles from './sharing.css';

type CopyLinkProps = { url: string; label: string; id?: string };

/** A link to take along. Where the browser can't copy, it can still be selected. */
export function CopyLink({ url, label, id }: CopyLinkProps) {
  const { t } = useTexts();
  const [isCopied, setIsCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const copy = copyToClipboard();
  const copyLink = () => {
    clearTimeout(timer.current);
    copy?.(url);
    setIsCopied(true);
    timer.current = setTimeout(() => setIsCopied(false), 1000);
  };
  return (
    <div className={styles.copyRow}>
      <input
        id={id}
        readOnly
        value={url}
        aria-label={label}
        className={styles.link}
        onFocus={({ target }) => target.select()}
      />
      {copy && (
        <button type="button" aria-label={label} className={styles.copy} onClick={copyLink}>
          <CopyIcon size="xl" color="text" />
        </button>
      )}
      <Typography variant="subtext" role="status" className={styles.copied} data-shown={isCopied || undefined}>
        {isCopied && t('common.copied')}
      </Typography>
    </div>
  );
}
