/*
 * Shows a course ranking under a title, with a button to close it. The rankings arrive as a prop,
 * so Leaderboard is told that nothing loads and nothing failed; without an end date it leaves out
 * the line about the end. As the type is Course, tabs appear once a group takes part. The button
 * stands outside the scrolling part and stays in view, and closing is left wholly to onClose.
 */
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { restAtFirst } from '@/design/utilities/restAtFirst';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { Leaderboard, useLeaderboardTexts } from './Leaderboard';
import * as styles from './leaderboard.css';
import type { LeaderboardParticipant } from './ranking';
import { LeaderboardType } from './state';

type LeaderboardSummaryProps = { title: string; rankings?: LeaderboardParticipant[]; onClose: () => void };

/** What a lesson or a quiz has changed in the ranking. */
export function LeaderboardSummary({ title, rankings = [], onClose }: LeaderboardSummaryProps) {
  const { t } = useTexts();
  const textOptions = useLeaderboardTexts();
  return (
    <div ref={restAtFirst} className={styles.frame}>
      <div className={styles.main}>
        <WebUiTypography variant="headlineSmall" component="h2" textAlign="center" className={styles.summaryTitle}>
          {title}
        </WebUiTypography>
        <Leaderboard
          rankings={rankings}
          type={LeaderboardType.Course}
          loading={false}
          error=""
          textOptions={textOptions}
        />
      </div>
      <div className={styles.footer}>
        <Button type="button" variant="primary" onClick={onClose} className={styles.close}>
          {t('lesson-summary.actions.close')}
        </Button>
      </div>
    </div>
  );
}
