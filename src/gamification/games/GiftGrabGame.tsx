/*
 * Lets the learner open tiles on a board of 16 until the result of the play comes up. Each play
 * draws a short list of outcomes at its start, and each newly opened tile takes the last one,
 * whichever tile it is. When the list is empty the play is decided, and after a pause the board is
 * covered again and the parent is told. Board and overlay take turns at being inert, so only one
 * of them can be used at a time.
 */
import { useRef, useState } from 'react';
import { appConfig } from '@/core/config/appConfig';
import { SoundPlayer } from '@/core/device/soundPlayer';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import { type After, type ChanceGameProps, drawNumber, useEachPlay } from './chanceGames';
import { anyPrize, cross, giftCover, nothing, tileSparks } from './drawings/pictures';
import { PlayButton } from './PlayButton';
import { useUpcomingPrizes } from './selectors';

type Outcome = 'win' | 'neutral' | 'loss';

const SIDE = 4;
/**
 * The numbers 0 to 15, row by row from the top left.
 */
const TILES = [...Array(SIDE * SIDE).keys()];

/** From the end of the list on, what the tiles show that the learner opens. The first of the list decides. */
export function generateGiftGrabOutcomes(hasWon: boolean): Outcome[] {
  // A win is preceded by three other wins, so it shows as the fourth; a loss follows at least one
  // win.
  const others: Outcome[] = Array(hasWon ? 3 : drawNumber(3) + 1).fill('win');
  // Neutral tiles go in at random places; an index past the end appends. For a win with one
  // neutral at index 1, the list returned is win, win, neutral, win, win, and the learner opens it
  // from the right.
  for (let left = drawNumber(3); left > 0; left -= 1) others.splice(drawNumber(others.length + 2), 0, 'neutral');
  return [hasWon ? 'win' : 'loss', ...others];
}

type TileProps = {
  tile: number;
  name: string;
  cover: string;
  picture?: string;
  outcome?: Outcome;
  isFlashing: boolean;
  hasSparks: boolean;
  onOpen: () => void;
};

function GiftGrabTile({ tile, name, cover, picture, outcome, isFlashing, hasSparks, onOpen }: TileProps) {
  // Every tile holds the same cover, shifted to its own part. Tile 6 is in column 2 and row 1, so
  // its picture moves by -200% and -100%.
  const [column, row] = [tile % SIDE, Math.floor(tile / SIDE)];
  const state = classNames(outcome && 'revealed', outcome, isFlashing && 'flash');
  // An open tile is marked as disabled but stays a working button, so it keeps the focus; the
  // handler ignores the press.
  return (
    <button type="button" className="tile" aria-label={name} aria-disabled={Boolean(outcome)} onClick={onOpen}>
      <span className={classNames('front', state)}>
        <img src={cover} alt="" style={{ left: `${-100 * column}%`, top: `${-100 * row}%` }} />
      </span>
      <span className={classNames('back', state)}>{outcome && <img src={picture} alt="" />}</span>
      {hasSparks && <img className="tile-sparks" src={tileSparks} alt="" />}
    </button>
  );
}

export function GiftGrabGame({ isPlaying, hasWon, onPlay, isWaiting, onDonePlaying }: ChanceGameProps) {
  const { t } = useTexts();
  const [prize] = useUpcomingPrizes();
  // The board falls back on a stock cover when the next prize has no picture of its own.
  const cover = appConfig.imageUrl(prize?.backgroundImage) || giftCover;
  const prizePicture = appConfig.imageUrl(prize?.imageUrl) || anyPrize;
  const pictures = { win: prizePicture, neutral: nothing, loss: cross };

  const board = useRef<HTMLDivElement>(null);
  // A ref, because taking an outcome off the list need not render anything.
  const outcomes = useRef<Outcome[]>([]);
  // Does nothing until the first play puts its own timer function here.
  const after = useRef<After>(() => undefined);
  const wasPlayedByKeys = useRef(false);
  const [opened, setOpened] = useState<Partial<Record<number, Outcome>>>({});
  const [flashing, setFlashing] = useState<Outcome>();
  const [lastOpened, setLastOpened] = useState<number>();
  const [isDecided, setIsDecided] = useState(false);
  const [message, setMessage] = useState('');

  useEachPlay(isPlaying, (later) => {
    after.current = later;
    outcomes.current = generateGiftGrabOutcomes(hasWon);
    // The focus goes on from the button to the tiles, and back to it.
    if (document.activeElement?.id === 'play-btn') board.current?.querySelector('button')?.focus();
    // Runs after a play and relies on the flag that the end of the play has set; clearing it keeps
    // the next play from moving the focus without need.
    return () => {
      if (wasPlayedByKeys.current) document.getElementById('play-btn')?.focus();
      wasPlayedByKeys.current = false;
    };
  });

  const end = () => {
    // Has to be read before the parent ends the play, since the board then turns inert and loses
    // the focus.
    wasPlayedByKeys.current = Boolean(board.current?.contains(document.activeElement));
    setOpened({});
    setIsDecided(false);
    setMessage(t(hasWon ? 'gift-grab.win' : 'gift-grab.loss'));
    onDonePlaying();
  };

  const open = (tile: number) => {
    // The check comes before the pop, so a second press on an open tile does not use up an
    // outcome. Before the first play and after the last outcome the list is empty, and the press
    // has no effect.
    const outcome = opened[tile] ? undefined : outcomes.current.pop();
    if (!outcome) return;
    setOpened({ ...opened, [tile]: outcome });
    setLastOpened(tile);
    if (outcome !== 'neutral') {
      // The flash lasts 250 ms and is kept by outcome and not by tile: a new win makes the wins
      // opened earlier flash too.
      after.current(300, () => setFlashing(outcome));
      after.current(550, () => setFlashing(undefined));
    }
    // As long as outcomes are left, this tile did not decide, and a win gets just the small sound.
    if (outcomes.current.length) {
      if (outcome === 'win') SoundPlayer.play('correct.mp3');
      return;
    }
    setIsDecided(true);
    SoundPlayer.play(outcome === 'win' ? 'spin-win.mp3' : 'spin-fail.mp3');
    // Leaves the decided board in view for 1.5 seconds, well after the flash has ended at 550 ms.
    after.current(1500, end);
  };

  // Gives a closed first tile the name "1 / 16" and adds the outcome once it is open. The same
  // text is announced in the status line.
  const nameOf = (tile: number) => {
    const outcome = opened[tile];
    return `${tile + 1} / ${TILES.length}${outcome ? `: ${t(`gift-grab.tiles.${outcome}`)}` : ''}`;
  };
  // Tracks the press before the parent checks anything, so a press that ends in the dialog is
  // counted too.
  const play = () => {
    trackingPlan.starBarPlay({ game: 'gift_grab' });
    onPlay();
  };
  // The status line empties itself after a play: the last tile is still remembered, but it is no
  // longer among the opened ones.
  return (
    <>
      <Typography as="h2" variant="title3" className="game-instruction">
        {t('gift-grab.instruction')}
      </Typography>
      <div id="gift-grab-game">
        <p role="status" className={visuallyHidden}>
          {lastOpened !== undefined && opened[lastOpened] && nameOf(lastOpened)}
        </p>
        <div ref={board} className="tiles-container" inert={!isPlaying}>
          {TILES.map((tile) => {
            const outcome = opened[tile];
            return (
              <GiftGrabTile
                key={tile}
                tile={tile}
                name={nameOf(tile)}
                cover={cover}
                picture={outcome && pictures[outcome]}
                outcome={outcome}
                isFlashing={outcome !== undefined && outcome === flashing}
                hasSparks={isDecided && hasWon && outcome === 'win'}
                onOpen={() => open(tile)}
              />
            );
          })}
        </div>
        <div className={classNames('gift-grab-overlay', !isPlaying && 'visible')} inert={isPlaying}>
          <div className="overlay-content">
            <p className="message" role="status">
              {message}
            </p>
            <PlayButton onPlay={play} isWaiting={isWaiting} />
          </div>
        </div>
      </div>
    </>
  );
}
