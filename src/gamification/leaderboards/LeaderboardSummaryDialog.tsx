/*
 * Brings two parts of the store together: the lessons say whether the summary is wanted, the
 * leaderboards hold what it shows. Closing dispatches false to the lessons, so no open state is
 * kept here.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { lessonActions } from '@/courseware/lessons/actions';
import { OverlayPanel } from '@/design/dialogs/OverlayPanel';
import { LeaderboardSummary } from './LeaderboardSummary';

/** Follows the summary of a lesson whose course has a ranking. */
export function LeaderboardSummaryDialog() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isWanted = useSelector(({ courseware }: RootState) => courseware.lessons.leaderboardSummaryDialogIsOpen);
  const rankings = useSelector(({ leaderboards }: RootState) => leaderboards.selectedLeaderboard?.rankings);
  const title = t('leaderboard.course-leaderboard');
  // The wish alone does not open the panel. If it comes before the rankings, the panel waits for
  // them, and with an empty ranking it stays shut.
  return (
    <OverlayPanel
      open={isWanted && Boolean(rankings?.length)}
      withoutBox
      backgroundColor="transparent"
      textColor="text"
      aria-label={title}
      testId="leaderboard-summary"
    >
      <LeaderboardSummary
        title={title}
        rankings={rankings}
        onClose={() => dispatch(lessonActions.setLeaderboardSummaryDialogIsOpen(false))}
      />
    </OverlayPanel>
  );
}
