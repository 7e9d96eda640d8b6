import { shuffled } from '@slides/shuffled';
import { memo, type RefObject, useRef, useState } from 'react';
import { SoundPlayer } from '@/core/device/soundPlayer';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { wantsLessMotion } from '@/design/motion/lessMotion';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import { type ChanceGameProps, drawNumber, useEachPlay } from './chanceGames';
import { reelPictures, sparks } from './drawings/pictures';
import { PlayButton } from './PlayButton';

const REELS = [0, 1, 2, 3];
const COUNT = reelPictures.length;
/** How many pictures stand above the first one again, so that a reel goes round without a seam. Three follow the last. */
const ABOVE = 4;
const CYCLES = 4;
const DURATION = 5000;

const stopTime = (reel: number) => DURATION * (1 - (REELS.length - 1 - reel) / 6);

function shuffledReel(): number[] {
  const order = shuffled([...reelPictures.keys()]);
  return [...order.slice(-ABOVE), ...order, ...order.slice(0, 3)];
}

/** The picture that each reel stops at. Four of the same are for winners. */
function drawTargets(hasWon: boolean): number[] {
  if (hasWon) return REELS.map(() => 0).fill(drawNumber(COUNT));
  const targets = REELS.map(() => drawNumber(COUNT));
  const [first = 0] = targets;
  return targets.every((target) => target === first) ? [...targets.slice(1), (first + 1) % COUNT] : targets;
}

/** Shows a place of the reel in the middle of the board. The style sheet knows how large a picture is. */
const showPlace = (place: number) => `translate3d(0, calc(var(--first) - ${place} * var(--step)), 0)`;

/** The same picture, with others above and below it */
const goRound = (place: number) => ((place - 1) % COUNT) + 1;

const ease = (progress: number) => (progress < 0.5 ? 2 * progress ** 2 : 1 - 2 * (1 - progress) ** 2);

const STEPS = 100;

/** A reel on its way. The browser moves it by itself: slow phones could not draw each of its pictures in time. */
function turn(from: number, to: number): Keyframe[] {
  const frames: Keyframe[] = [];
  let rounds = 0;
  for (let step = 0; step <= STEPS; step += 1) {
    const offset = step / STEPS;
    const place = from + (to - from) * ease(offset);
    frames.push({ offset, transform: showPlace(place - rounds * COUNT) });
    // The same pictures stand at the other end.
    if (place - rounds * COUNT <= COUNT + 1) continue;
    rounds += 1;
    frames.push({ offset, transform: showPlace(place - rounds * COUNT) });
  }
  return frames;
}

type ReelsProps = { reels: number[][]; columns: RefObject<(HTMLDivElement | null)[]> };

/** So many pictures that a play would begin late if they were looked through for it. */
const Reels = memo(({ reels, columns }: ReelsProps) => (
  <div className="reels">
    {reels.map((pictures, reel) => (
      <div
        // biome-ignore lint/suspicious/noArrayIndexKey: a reel is its place
        key={reel}
        ref={(element) => {
          columns.current[reel] = element;
        }}
        className="column"
        style={{ transform: showPlace(1) }}
      >
        {pictures.map((picture, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes
          <img key={place} className="image" src={reelPictures[picture]} alt="" />
        ))}
      </div>
    ))}
  </div>
));

export function SpinToWinGame({ isPlaying, hasWon, onPlay, isWaiting, onDonePlaying }: ChanceGameProps) {
  const { t } = useTexts();
  const [reels] = useState(() => REELS.map(shuffledReel));
  const columns = useRef<(HTMLDivElement | null)[]>([]);
  const places = useRef(REELS.map(() => 1));
  const [hasEnded, setHasEnded] = useState(false);

  const turnTo = (reel: number, place: number) => {
    places.current[reel] = goRound(place);
    const column = columns.current[reel];
    if (column) column.style.transform = showPlace(goRound(place));
  };

  useEachPlay(isPlaying, (after) => {
    const targets = drawTargets(hasWon);
    const ways = reels.map((pictures, reel) => ({
      from: places.current[reel] ?? 1,
      to: CYCLES * COUNT + pictures.indexOf(targets[reel] ?? 0),
    }));
    for (const [reel, { to }] of ways.entries()) turnTo(reel, to);
    let turns: (Animation | undefined)[] = [];
    const finish = () => {
      for (const each of turns) each?.cancel();
      SoundPlayer.play(hasWon ? 'spin-win.mp3' : 'spin-fail.mp3');
      setHasEnded(true);
      onDonePlaying();
    };
    if (wantsLessMotion()) {
      finish();
      return;
    }

    turns = ways.map(({ from, to }, reel) => columns.current[reel]?.animate(turn(from, to), stopTime(reel)));
    SoundPlayer.play('spinning.mp3', true);
    // Not with the pictures: a page in the background draws none.
    for (const reel of REELS) after(stopTime(reel), () => SoundPlayer.play('spin-stop.mp3'));
    after(DURATION, finish);
    return () => SoundPlayer.stop('spinning.mp3');
  });

  const isOver = hasEnded && !isPlaying;
  const play = () => {
    trackingPlan.starBarPlay({ game: 'spin_to_win' });
    onPlay();
  };
  return (
    <>
      <Typography as="h2" variant="title3" className="game-instruction">
        {t('spin-to-win.instruction')}
      </Typography>
      <div id="spin-to-win" className={classNames('game-content', isOver && hasWon && 'won')}>
        <Reels reels={reels} columns={columns} />
        <div className="shade" />
        <div className="spin-to-win-gloss" />
        {isOver && hasWon && <img className="sparks" src={sparks} alt="" />}
      </div>
      <p role="status" className={visuallyHidden}>
        {isOver && t(hasWon ? 'image-flip.win' : 'image-flip.loss')}
      </p>
      <PlayButton onPlay={play} isWaiting={isWaiting} />
    </>
  );
}
