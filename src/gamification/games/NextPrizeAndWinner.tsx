/*
 * Draws two links: one to the upcoming prizes, showing the first of them, and one to the past
 * winners, showing the first winner in the store. Each half fetches its own data through a hook
 * and takes no props. When there is nothing to show, a half falls back to a single line of text,
 * and the link around it stays in place.
 */
import { useSelector } from 'react-redux';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { StyledLink } from '@/design/primitives/links';
import { TimeAgo } from '@/design/texts/TimeAgo';
import { useUpcomingPrizes } from './selectors';

function NextPrize() {
  const { t } = useTexts();
  // The order of the list decides which prize counts as next; nothing is sorted here.
  const [prize] = useUpcomingPrizes();
  if (!prize) return <span className="none">{t('game.upcoming.prizes.empty')}</span>;
  return (
    <>
      <small>{t('game.upcoming.prizes.next')}</small>
      <b>{prize.name}</b>
      <small />
      <u>{t('game.upcoming.prizes.see-more')}</u>
    </>
  );
}

function LastWinner() {
  const { t } = useTexts();
  // Selecting the one entry instead of the list means that a change further down does not redraw
  // this.
  const winner = useSelector(({ game }: RootState) => game.winners[0]);
  if (!winner) return <span className="none">{t('game.upcoming.winners.empty')}</span>;
  const { round, item } = winner;
  return (
    <>
      <small>
        {t('game.upcoming.winners.won-past-tense', { user: round.firstName || t('game.upcoming.winners.anonymous') })}
      </small>
      <b>{item.name}</b>
      <small>
        <TimeAgo time={round.created} />
      </small>
      <u>{t('game.upcoming.winners.see-more')}</u>
    </>
  );
}

export const NextPrizeAndWinner = () => (
  <div className="block-winners-prizes">
    <StyledLink to={routeUrls.upcomingPrizes.create({})} className="touchable-bg">
      <NextPrize />
    </StyledLink>
    <StyledLink to={routeUrls.pastWinners.create({})} className="touchable-bg">
      <LastWinner />
    </StyledLink>
  </div>
);
