/*
 * Shows a courseware status in the smallest form that fits: an icon, a progress bar or, failing
 * both, its words. The bar can also be used alone, with its percentage beside it.
 */
import type { CoursewareStatus } from '@/courseware/records';
import { LockIcon, TickIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import * as styles from './rapidRefresh.css';

/** In percent. */
type Progress = { current: number; target: number };

type ProgressBarProps = Progress & { label?: string; showPercentage?: boolean };

/** How far the learner is, over how far they should be. */
export function ProgressBar({ current, target, label, showPercentage }: ProgressBarProps) {
  // The widths and the ARIA value take the numbers as they come, and only the printed percentage
  // is rounded. Callers keep both numbers within 0 to 100.
  return (
    <span className={classNames(styles.progress, showPercentage && styles.framed)} data-testid="progressWrapper">
      <span
        className={styles.track}
        role="progressbar"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={current}
        data-testid="progressContainer"
      >
        <span className={styles.target} style={{ width: `${target}%` }} data-testid="targetPercentage" />
        <span className={styles.current} style={{ width: `${current}%` }} data-testid="currentPercentage" />
      </span>
      {showPercentage && <span data-testid="progressPercentage">{Math.round(current)}%</span>}
    </span>
  );
}

/**
 * A status without an entry here has no sign and goes on to the bar or the words.
 */
const signs: { [Id in CoursewareStatus['id']]?: typeof LockIcon } = { locked: LockIcon, complete: TickIcon };

/** What a status says, at a glance. */
export function CoursewareStatusChip({ status, progress }: { status: CoursewareStatus; progress?: Progress }) {
  // A sign comes before progress: a locked item with 40% behind it still shows the lock.
  const Sign = signs[status.id];
  if (Sign) {
    return (
      <span className={styles.sign} role="img" aria-label={status.text} data-status={status.id}>
        <Sign size="xs" color="fixedWhite" />
      </span>
    );
  }
  // A new item shows its words even when progress is passed in.
  if (progress && status.id !== 'new') return <ProgressBar {...progress} label={status.text} />;
  return <span className={styles.news}>{status.text}</span>;
}
