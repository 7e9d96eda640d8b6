import { cssUrl } from '@slides/addresses';
import type { SyntheticEvent } from 'react';
import * as styles from './composer.css';

/** Shows the middle of the video: the first frame is often black. */
const showMiddle = ({ currentTarget: video }: SyntheticEvent<HTMLVideoElement>) => {
  if (Number.isFinite(video.duration)) video.currentTime = video.duration / 2;
};

/** A still of a video. Once it is uploaded, the media service keeps one beside it. */
export function VideoPosterFrame({ src }: { src: string }) {
  if (/^https?:/i.test(src)) {
    const still = `${src.replace(/\.[^.]*$/, '')}.jpg`;
    return <div className={styles.previewPicture} style={{ backgroundImage: cssUrl(still) }} />;
  }
  return (
    <video
      src={src}
      muted
      playsInline
      preload="metadata"
      className={styles.previewVideo}
      onLoadedMetadata={showMiddle}
    />
  );
}
