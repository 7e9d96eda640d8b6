import { CopyButton } from './CopyButton';
import * as styles from './sharing.css';

type CopyLinkProps = { url: string; label: string; id?: string };

/** A link to take along. Where the browser can't copy, it can still be selected. */
export const CopyLink = ({ url, label, id }: CopyLinkProps) => (
  <div className={styles.copyRow}>
    <input
      id={id}
      readOnly
      value={url}
      aria-label={label}
      className={styles.link}
      onFocus={({ target }) => target.select()}
    />
    <CopyButton text={url} label={label} />
  </div>
);
