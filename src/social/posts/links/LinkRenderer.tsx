import type { Key, MouseEvent } from 'react';
import { isOpenableAddress } from '@/core/addresses';
import { externalLinks } from '@/core/device/externalLinks';
import { EmbeddedMedia } from './EmbeddedMedia';
import { findEmbeddedMedia } from './embeddedMedia';
import * as styles from './links.css';

/** An address that was found in a text, as a link. One that must not be opened stays text. */
export function TextLink({ href, children: text }: { href: string; children: string }) {
  if (!isOpenableAddress(href)) return text;
  const open = (event: MouseEvent) => {
    event.preventDefault();
    // The text around the link may react to a press, too.
    event.stopPropagation();
    externalLinks.openExternalUrl(href);
  };
  return (
    <a href={href} rel="noreferrer" className={styles.link} onClick={open}>
      {text}
    </a>
  );
}

/** A link, or a player if the address leads to a medium that can be embedded. */
export function LinkRenderer(href: string, text: string, key: Key) {
  const media = findEmbeddedMedia(href);
  if (media) return <EmbeddedMedia key={key} media={media} />;
  return (
    <TextLink key={key} href={href}>
      {text}
    </TextLink>
  );
}
