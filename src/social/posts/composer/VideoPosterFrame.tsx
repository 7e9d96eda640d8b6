import { cssUrl } from '@slides/addresses';
import * as styles from './composer.css';

/** Shows the middle of the video: the first frame is often black. */
const showMiddle = (video: HTMLVideoElement | null) => {
  if (video && Number.isFinite(video.duration)) video.currentTime = video.duration / 2;
};

/** A still of a video. Once it is uploaded, the media service keeps one beside it. */
export function VideoPosterFrame({ src }: { src: string }) {
  if (/^https?:/i.test(src)) {
    const still = `${src.replace(/\.[^.]*$/, '')}.jpg`;
    return <div className={styles.previewPicture} style={{ backgroundImage: cssUrl(still) }} />;
  }
  return (
    <video
      // It may have been loaded before anyone listens.
      ref={showMiddle}
      src={src}
      muted
      playsInline
      preload="metadata"
      className={styles.previewVideo}
      onLoadedMetadata={({ currentTarget }) => showMiddle(currentTarget)}
    />
  );
}
