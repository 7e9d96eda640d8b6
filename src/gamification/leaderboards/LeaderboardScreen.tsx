/*
 * Shows the ranking that the leaderboards slice holds, and below a course ranking the way to its
 * course. It requests nothing itself: the route dispatches the load, and this component follows
 * selectedLeaderboard, loading and error. The box around the ranking also steers the head of the
 * view, which is subtle only while the box is scrolled to its top.
 */
import { useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { ViewHeadContext } from '@/core/layout/contexts';
import { rememberScroll } from '@/core/layout/rememberScroll';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { ButtonLink } from '@/design/controls/Button';
import { Leaderboard, useLeaderboardTexts } from './Leaderboard';
import * as styles from './leaderboard.css';
import { LeaderboardType } from './state';

/** One ranking. */
export function LeaderboardScreen() {
  const { t } = useTexts();
  const textOptions = useLeaderboardTexts();
  const { setIsViewHeadSubtle } = useContext(ViewHeadContext);
  const { selectedLeaderboard, loading, error } = useSelector(({ leaderboards }: RootState) => leaderboards);
  // Until a ranking is there, Individual takes the place of its type. The footer asks for Course,
  // so no link without a course id appears meanwhile.
  const type = selectedLeaderboard?.leaderBoardType ?? LeaderboardType.Individual;
  // onScroll speaks up only once something moves, so the state at the top has to be set when the
  // screen opens.
  useEffect(() => setIsViewHeadSubtle(true), [setIsViewHeadSubtle]);
  return (
    <div className={styles.frame}>
      <div
        ref={rememberScroll}
        className={styles.main}
        onScroll={({ currentTarget }) => setIsViewHeadSubtle(currentTarget.scrollTop === 0)}
      >
        <Leaderboard
          rankings={selectedLeaderboard?.rankings}
          type={type}
          endDate={selectedLeaderboard?.leaderBoardEndDate}
          loading={loading}
          error={error}
          textOptions={textOptions}
        />
      </div>
      {type === LeaderboardType.Course && !loading && (
        <div className={styles.footer}>
          <ButtonLink
            variant="primary"
            to={routeUrls.course.create({ id: selectedLeaderboard?.courseId ?? '' })}
            className={styles.toCourse}
          >
            {t('leaderboard.view_course')}
          </ButtonLink>
        </div>
      )}
    </div>
  );
}
