import { useState } from 'react';
import { platform } from '@/core/device/platform';
import { useTexts } from '@/core/texts/useTexts';
import { PlayButton } from '../media/PlayButton';
import type { EmbeddedMediaSource } from './embeddedMedia';
import * as styles from './links.css';

/** The player of a service outside. On a device it waits for a tap: its page is large. */
export function EmbeddedMedia({ media: { service, address, preview } }: { media: EmbeddedMediaSource }) {
  const { t } = useTexts();
  const [isOpen, setIsOpen] = useState(() => !platform.isDevice());
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: what is pressed here is no press on the text around it
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <span className={styles.media} onClick={(event) => event.stopPropagation()}>
      {isOpen ? (
        <iframe
          src={address}
          title={service}
          className={styles.frame}
          loading="lazy"
          allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
          referrerPolicy="strict-origin-when-cross-origin"
        />
      ) : (
        <>
          {preview && <img src={preview} alt="" className={styles.frame} />}
          <PlayButton label={`${t('game.play-action')} ${service}`} onClick={() => setIsOpen(true)} />
        </>
      )}
    </span>
  );
}
