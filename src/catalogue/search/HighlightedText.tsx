import { plainText } from '@slides/text';
import { escapeRegExp } from '@slides/utilities';
import { Fragment } from 'react';
import { appTheme } from '@/design/theme/theme';
import * as styles from './search.css';

/** Coming with the first letter that is typed, their fonts would move what was found. */
export function loadHighlights(): void {
  // Without a line, the device's own will do.
  for (const weight of Object.values(styles.weights))
    document.fonts?.load(`${weight} 1em ${appTheme.fontFamily}`).catch(() => undefined);
}

const withoutMarkup = (text: string) => (/[<&]/.test(text) ? plainText(text) : text);

/** What was typed is light, the rest of the text bold. */
export function HighlightedText({ searchTerm = '', text }: { searchTerm?: string; text: string }) {
  const plain = withoutMarkup(text);
  // Every other part is a match.
  const parts = searchTerm ? plain.split(new RegExp(`(${escapeRegExp(searchTerm)})`, 'gi')) : [];
  if (parts.length < 2) return plain;
  return (
    <b className={styles.around}>
      {parts.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place
        <Fragment key={index}>{index % 2 ? <span className={styles.match}>{part}</span> : part}</Fragment>
      ))}
    </b>
  );
}
