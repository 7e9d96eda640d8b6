/*
 * Runs the star bar, where a star buys one play of a game of chance. The back end decides the
 * result before the game starts, and the game then merely acts it out. A press on play leads
 * either to a result and a running game or to a dialog, and closing that dialog starts a practice
 * play. The store holds the prizes and past plays, while the running play and its result live in
 * this component.
 */
import './games.css';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { ContentContainer } from '@/design/primitives/containers';
import { StyledLink } from '@/design/primitives/links';
import { classNames } from '@/design/primitives/styleProps';
import { starActions } from '../stars/actions';
import { useStarBalance } from '../stars/useStarBalance';
import { gameActions } from './actions';
import { waitingPrize } from './drawings/pictures';
import { GameSwitch } from './GameSwitch';
import { lotteryApi } from './lotteryApi';
import { NextPrizeAndWinner } from './NextPrizeAndWinner';
import { SpinUnavailableDialog } from './SpinUnavailableDialog';
import { StarBarData } from './StarBarData';
import { gameSelectors } from './selectors';
import type { GamePlay } from './state';
import { useUndisturbed } from './useUndisturbed';
import { useUnhurried } from './useUnhurried';

function UnclaimedPrizeBanner() {
  const { t } = useTexts();
  return (
    <StyledLink to={routeUrls.claim.create({})} className="unclaimed">
      <img id="claim-btn-img" src={waitingPrize} alt="" width={50} height={50} />
      {t('game.unclaimed-prize')}
    </StyledLink>
  );
}

/** The star bar: a game that stars pay for, and what there is to win. */
export function Game() {
  const dispatch = useDispatch();
  const canPlay = useSelector(gameSelectors.canPlay);
  const { balance } = useStarBalance();
  const { prizes, plays, isClaimNear } = useSelector(({ game }: RootState) => game);
  const [isPlaying, setIsPlaying] = useState(false);
  const [lastResult, setLastResult] = useState<GamePlay>();
  const [isUnavailable, setIsUnavailable] = useState(false);

  // A press during a running play does nothing. With no right to play, no star or no prize, the
  // dialog opens without asking the back end.
  const [play, isWaiting] = useUnhurried(async () => {
    if (isPlaying) return;
    if (!canPlay || balance <= 0 || !prizes.length) {
      setIsUnavailable(true);
      return;
    }
    try {
      const result = await lotteryApi.playSpinToWin();
      // The star is taken off the shown balance after the back end has accepted the play, so a
      // refused play does not lower it.
      dispatch(starActions.spendStars(1));
      // The result has to be there when playing begins, because the games settle what they will
      // show at their start.
      setLastResult(result);
      setIsPlaying(true);
    } catch {
      setIsUnavailable(true);
      // Where only the reply was lost, the play has counted.
      dispatch(starActions.fetchStarBalance());
      // Fetched along with the balance, so that a play that did count appears with its prize.
      dispatch(gameActions.fetchGameData());
    }
  });

  /** One play for fun, which costs nothing. */
  const practise = () => {
    setIsUnavailable(false);
    setIsPlaying(true);
  };

  // Covers the wait for the back end as well as the game, so there is no gap between the two.
  useUndisturbed(isPlaying || isWaiting);

  // Called by the game when its show is over. The result goes to the store now and not on arrival,
  // which would give it away early.
  const finish = () => {
    setIsPlaying(false);
    if (lastResult) dispatch(gameActions.finishPlay(lastResult));
  };

  // The prize of the play that is being shown is still a surprise.
  const hasUnclaimedPrize = plays.some(({ id, win }) => win && !(isPlaying && id === lastResult?.id));
  // The play button also waits while a claim is near, even though no request of this component is
  // running.
  return (
    <ContentContainer bgColor="lightGrey">
      <StarBarData>
        <div id="game-view">
          <div id="game-wrapper" className={classNames(isPlaying && 'playing')}>
            <GameSwitch
              isPlaying={isPlaying}
              hasWon={Boolean(lastResult?.win)}
              onPlay={play}
              isWaiting={isWaiting || isClaimNear}
              onDonePlaying={finish}
            />
            {hasUnclaimedPrize && <UnclaimedPrizeBanner />}
            <NextPrizeAndWinner />
          </div>
        </div>
      </StarBarData>
      <SpinUnavailableDialog isOpen={isUnavailable} onClose={practise} />
    </ContentContainer>
  );
}
