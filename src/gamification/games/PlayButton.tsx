/*
 * Draws the play button and the offline notice below it. Two conditions close the button
 * independently: without stars it is disabled and its label says so, without `canPlay` it is inert
 * and the notice becomes visible. While a play is waited for, it stays enabled but has no click
 * handler.
 */
import { useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { classNames } from '@/design/primitives/styleProps';
import { useStarBalance } from '../stars/useStarBalance';
import type { ChanceGameProps } from './chanceGames';
import { gameSelectors } from './selectors';

export function PlayButton({ onPlay, isWaiting }: Pick<ChanceGameProps, 'onPlay' | 'isWaiting'>) {
  const { t } = useTexts();
  const canPlay = useSelector(gameSelectors.canPlay);
  const { balance, isKnown } = useStarBalance();
  // A balance of 0 counts as out of stars once it is known; until then a play is offered.
  const hasStars = balance > 0 || !isKnown;
  return (
    <div className="play">
      <button
        type="button"
        id="play-btn"
        className={classNames('btn btn-blue', !hasStars && 'disabled')}
        disabled={!hasStars}
        aria-busy={isWaiting}
        inert={!canPlay}
        onClick={isWaiting ? undefined : onPlay}
      >
        {t(hasStars ? 'game.play-action' : 'game.out-of-stars')}
      </button>
      <p className={classNames('err-offline', !canPlay && 'visible')} aria-hidden={canPlay}>
        {t('game.offline.main')}
        <small>{t('game.offline.subtitle')}</small>
      </p>
    </div>
  );
}
