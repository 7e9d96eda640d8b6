import { i18n } from '../phrases/PlayerI18n';

/** How long a text is and has to be, as "104" and "min (120)", or nothing once it is long enough. */
export function missingLength(text: string, least: number): [written: string, wanted: string] | undefined {
  const written = text.trim().length;
  return written < least ? [String(written), `${i18n('free-text.min')} (${least})`] : undefined;
}
