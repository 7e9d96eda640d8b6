/*
 * Shows a play as a tile that shrinks in steps, gives way to a message and comes back over it. One
 * set of timers belongs to the play and leads up to the message; an effect on the phase then
 * brings the tile back. They are separate because the parent hears of the end while the message is
 * still in view.
 */
import { type CSSProperties, useEffect, useState } from 'react';
import { SoundPlayer } from '@/core/device/soundPlayer';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { wantsLessMotion } from '@/design/motion/lessMotion';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { type ChanceGameProps, useEachPlay } from './chanceGames';
import { flipCover, flipLost, flipShuffle, flipWon, lostPicture, wonPicture } from './drawings/pictures';
import { PlayButton } from './PlayButton';

/** One step of the shuffling: the tile moves for 600 ms after it has rested for 400. */
const STEP = 1000;
/**
 * The first step has no sound of its own, as the background sound starts with it.
 */
const SHUFFLES = [
  { scale: 0.9 },
  { scale: 0.8, sound: 'image-flip-step-1.mp3' },
  { scale: 0.7, sound: 'image-flip-step-2.mp3' },
  { scale: 0.6, sound: 'image-flip-step-3.mp3' },
];
/** When the message and its picture have come, and when the tile begins to come back and covers them again */
const SHOWN = 1600;
/**
 * Counted from the reveal, like the time above, so the play is over 700 ms before the tile starts
 * to return.
 */
const RETURN = 2300;
const RETURN_TIME = 400;

/** What the tile does: it shuffles at this size, gives way to the message, or comes back. */
type Phase = 'rest' | 'reveal' | 'return' | { scale: number };

export function ImageFlipGame({ isPlaying, hasWon, onPlay, isWaiting, onDonePlaying }: ChanceGameProps) {
  const { t } = useTexts();
  const [phase, setPhase] = useState<Phase>('rest');
  const [outcome, setOutcome] = useState<'win' | 'lose'>();

  useEachPlay(isPlaying, (after) => {
    // Learners who want less motion get no shuffling. With four steps the message comes after 4000
    // ms and the play ends at 5600; without them these are 0 and 1600.
    const steps = wantsLessMotion() ? [] : SHUFFLES;
    if (steps.length) SoundPlayer.play('image-flip-bg.mp3');
    steps.forEach(({ scale, sound }, i) => {
      after(i * STEP, () => {
        setPhase({ scale });
        if (sound) SoundPlayer.play(sound);
      });
    });
    after(steps.length * STEP, () => {
      SoundPlayer.play(hasWon ? 'image-flip-win.mp3' : 'image-flip-lose.mp3');
      setOutcome(hasWon ? 'win' : 'lose');
      setPhase('reveal');
    });
    // From here on the parent may allow a new play, although the message still shows.
    after(steps.length * STEP + SHOWN, onDonePlaying);
    return undefined;
  });

  // Goes on when the play is over, until the next one begins.
  useEffect(() => {
    // Resting and shuffling need no timer here: the first waits for a play and the second is
    // driven by the timers of the play.
    if (phase !== 'reveal' && phase !== 'return') return;
    const isShown = phase === 'reveal';
    const timer = setTimeout(() => setPhase(isShown ? 'return' : 'rest'), isShown ? RETURN : RETURN_TIME);
    // A new play that starts shuffling during the message changes the phase, which drops this
    // timer; otherwise it would interrupt the shuffling.
    return () => clearTimeout(timer);
  }, [phase]);

  // The object form of the phase stands for shuffling alone, and this test also lets TypeScript
  // accept the scale below.
  const isShuffling = typeof phase === 'object';
  // The message stays through the return, so the tile covers it before it is removed.
  const isRevealed = phase === 'reveal' || phase === 'return';
  const play = () => {
    trackingPlan.starBarPlay({ game: 'lucky_dip' });
    onPlay();
  };
  // The status element is present from the start and gets its content with the reveal, which lets
  // screen readers announce the result.
  return (
    <>
      <Typography as="h2" variant="title3" className="game-instruction">
        {t('image-flip.instruction')}
      </Typography>
      <div id="image-flip" className={classNames('game-content', isRevealed && 'reveal', isRevealed && outcome)}>
        <div role="status">
          {isRevealed && (
            <>
              <img className="sun" src={outcome === 'win' ? flipWon : flipLost} alt="" />
              <div className={`message message-${outcome}`}>
                <img className="message-img" src={outcome === 'win' ? wonPicture : lostPicture} alt="" />
                <span>{t(outcome === 'win' ? 'image-flip.win' : 'image-flip.loss')}</span>
              </div>
            </>
          )}
        </div>
        <div
          className={classNames('tile', isShuffling ? 'shuffling' : phase)}
          style={isShuffling ? ({ '--scale': phase.scale } as CSSProperties) : undefined}
        >
          <img src={isShuffling ? flipShuffle : flipCover} alt="" />
        </div>
      </div>
      <PlayButton onPlay={play} isWaiting={isWaiting} />
    </>
  );
}
