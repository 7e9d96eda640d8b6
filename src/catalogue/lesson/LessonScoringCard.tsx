/*
 * Shows a pill with the learner's best score and a sentence about the pass mark. `messageOf` picks
 * that sentence by going through its cases from the most to the least specific, so their order
 * carries meaning. While an attempt is in progress, the pill says so and the sentence is left
 * empty.
 */
import { memo } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { formatPercent } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import type { LessonProgress } from '@/courseware/lessons/progress';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson } from '@/courseware/lessons/state';
import { needsPackage } from '@/playback/attempts/isMissingPackage';
import { ProgressCard } from '../course/ProgressCard';
import * as styles from './Lesson.css';

/** The first thing that applies. */
function messageOf(lesson: Lesson, progress?: LessonProgress) {
  const minimumScore = lessonSelectors.getPassMark(lesson);
  const best = progress?.bestScore ?? 0;
  if (progress?.completed) return 'lesson.scoring.completed';
  // With a pass mark of 80, a best score of 60 ends here. A score of 0 doesn't count as failed and
  // falls through to the target.
  if (best > 0 && best < minimumScore) return 'lesson.scoring.failed';
  // A score that gets here has reached the pass mark, as the line above took the lower ones, yet
  // the lesson isn't completed.
  if (best > 0 && minimumScore > 0 && needsPackage(lesson)) return 'lesson.scoring.unfinished';
  if (minimumScore === 100) return 'lesson.scoring.max-target';
  return minimumScore > 0 ? 'lesson.scoring.target' : 'lesson.scoring.default';
}

/** The learner's best score beside the one that it takes. */
export const LessonScoringCard = memo(function LessonScoringCard({ lessonId }: { lessonId: string }) {
  const { t } = useTexts();
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(lessonId, state));
  const progress = useSelector((state: RootState) => lessonSelectors.getLessonProgress(lessonId, state));
  const isInProgress = useSelector(lessonSelectors.getIsLessonInProgress(lessonId));
  if (!lesson || lesson.shouldHideProgress) return null;
  const best = progress?.bestScore ?? 0;
  const minimumScore = lessonSelectors.getPassMark(lesson);
  // Without a pass mark, 0 is enough and the pill is blue. With one of 80 and no attempt yet, it
  // is orange and shows 0 percent.
  const isFine = isInProgress || best >= minimumScore;
  return (
    <div className={styles.scoring}>
      <ProgressCard
        bgColor="lightGrey"
        labelVariant="small"
        pillTextColor={isFine ? 'textBlue' : 'textOrange'}
        pillBgColor={isFine ? 'blue' : 'orange'}
        pillLabel={isInProgress ? t('lesson.scoring.in-progress') : formatPercent(best)}
        label={isInProgress ? '' : t(messageOf(lesson, progress), { minimumScore })}
      />
    </div>
  );
});
