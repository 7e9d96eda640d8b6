import { memo, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { getLastOpened } from '@/core/router/selectors';
import { useTexts } from '@/core/texts/useTexts';
import { usePresence } from '@/design/motion/usePresence';
import * as styles from './media.css';
import { PlayButton } from './PlayButton';

/** A video with one large button, until it is played for the first time. */
export const PostVideoPreview = memo(function PostVideoPreview({ src }: { src?: string }) {
  const { t } = useTexts();
  const { route } = useSelector(getLastOpened);
  const video = useRef<HTMLVideoElement>(null);
  const [isReady, setIsReady] = useState(false);
  const [wasPlayed, setWasPlayed] = useState(false);
  const button = usePresence<HTMLButtonElement>(isReady && !wasPlayed);

  // biome-ignore lint/correctness/useExhaustiveDependencies: pauses on each change of route, since the post may stay on the screen
  useEffect(() => video.current?.pause(), [route]);

  const getReady = () => {
    if (isReady) return;
    setIsReady(true);
    if (video.current) video.current.currentTime = 0;
  };
  const getReadyIfItIs = useEffectEvent(() => {
    const { current } = video;
    if (!current) return;
    const { readyState, networkState, HAVE_FUTURE_DATA, NETWORK_IDLE } = current;
    if (readyState >= HAVE_FUTURE_DATA || networkState === NETWORK_IDLE) getReady();
  });
  // A screen is built outside the page. What happens there reaches no listener.
  useEffect(() => getReadyIfItIs(), []);

  if (!src) return null;
  return (
    <div className={styles.video}>
      {/* biome-ignore lint/a11y/useMediaCaption: learners film without captions */}
      <video
        ref={video}
        preload="metadata"
        playsInline
        controls={wasPlayed}
        className={styles.picture}
        onCanPlay={getReady}
        // Some browsers load no more before it is played.
        onSuspend={getReady}
        onPlay={() => setWasPlayed(true)}
      >
        {/* Not the first picture, which is often black. */}
        <source src={`${src}#t=0.1`} />
      </video>
      {button.isPresent && (
        <PlayButton
          ref={button.ref}
          label={t('game.play-action')}
          isLeaving={button.isLeaving}
          onClick={() => video.current?.play()}
        />
      )}
    </div>
  );
});
