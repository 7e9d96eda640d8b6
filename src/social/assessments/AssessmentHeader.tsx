/*
 * Shows the learner's standing in an assessment and offers the one action that fits it. Status,
 * post id and comment flag come from the progress record, title and requirements from the
 * assessment record, and nothing but a failure notice can show until both are there. From the two
 * records it derives a list of tasks, which feeds both the count in the header and the dialog that
 * opens from the status. Writing and opening a post are left to the callbacks of the parent.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import { Button, IconButton } from '@/design/controls/Button';
import { ChevronRightIcon } from '@/design/icons/icons';
import { HeaderFailure } from '../activities/HeaderFailure';
import { PostCompletionDialog } from '../posts/detail/PostCompletionDialog';
import { PostDetailHeader } from '../posts/detail/PostDetailHeader';
import type { CompletionTask } from '../posts/detail/status';
import * as styles from './assessments.css';
import { assessmentSelectors } from './selectors';
import { SubmissionStatus } from './state';

/**
 * Holds the statuses for which there is a post to open. It is used twice: for the wording of the
 * button, and in `act` as the test of whether a press may open the post.
 */
const actionLabels: Partial<Record<SubmissionStatus, TextKey>> = {
  [SubmissionStatus.SUBMITTED]: 'assessments.reviewSubmission',
  [SubmissionStatus.TRYAGAIN]: 'assessments.viewFeedback',
  [SubmissionStatus.PASSED]: 'assessments.viewSubmission',
};

type AssessmentHeaderProps = { assessmentId: string; onAddPost: () => void; onOpen: (postId: string) => void };

export function AssessmentHeader({ assessmentId, onAddPost, onOpen }: AssessmentHeaderProps) {
  const { t } = useTexts();
  const progress = useSelector(assessmentSelectors.getProgress(assessmentId));
  // This error is one field for the whole slice, not kept by assessment id. It is looked at only
  // when a record is missing, so a failed refresh does not hide a header that can still be drawn.
  const error = useSelector(({ courseware }: RootState) => courseware.assessments.fetchingProgressError);
  const assessment = useSelector(assessmentSelectors.getAssessmentItem(assessmentId));
  const [areTasksOpen, setAreTasksOpen] = useState(false);
  if (!progress || !assessment) return error ? <HeaderFailure /> : null;

  const { courseId, title, description, postRequired, commentRequired } = assessment;
  const { status, postId, hasCommented } = progress;
  const isPassed = status === SubmissionStatus.PASSED;
  // A comment counts as a task only where a post is required too. With both required, status
  // SUBMITTED and hasCommented true, the tasks are open and done, so the header counts 1
  // incomplete. With no post required the list stays empty and the count is 0.
  const tasks: CompletionTask[] = [];
  if (postRequired) tasks.push({ text: t('assessments.postCompletion.taskSubmitPass'), completed: isPassed });
  if (postRequired && commentRequired)
    tasks.push({ text: t('assessments.postCompletion.taskComment'), completed: hasCommented });

  const label = t(actionLabels[status] ?? 'assessments.submit');
  // Follows the status in step with the label: NOSUBMISSION starts a new post, and a status with a
  // label of its own opens the existing one. Without a postId there is nothing to navigate to, so
  // the press does nothing.
  const act = () => {
    if (status === SubmissionStatus.NOSUBMISSION) onAddPost();
    else if (postId && actionLabels[status]) onOpen(postId);
  };
  return (
    <>
      <PostDetailHeader
        courseId={courseId}
        lessonId={assessmentId}
        title={title}
        description={description}
        status={status}
        statusOnClick={() => setAreTasksOpen(true)}
        incompleteTaskCount={tasks.filter(({ completed }) => !completed).length}
        action={({ text: color }) =>
          isPassed ? (
            <IconButton
              type="button"
              variant="pale"
              icon={ChevronRightIcon}
              iconSize="xs"
              iconColor={color}
              right
              className={styles.bareAction}
              style={{ color }}
              onClick={act}
            >
              {label}
            </IconButton>
          ) : (
            <Button type="button" variant="pale" style={{ color, borderColor: color }} onClick={act}>
              {label}
            </Button>
          )
        }
      />
      <PostCompletionDialog
        open={areTasksOpen}
        onClose={() => setAreTasksOpen(false)}
        tasks={tasks}
        title={`${t('assessments.postCompletion.title')}:`}
        completedTitle={t('assessments.postCompletion.completedTitle')}
        noTasksTitle={t('assessments.postCompletion.noRequirements')}
      />
    </>
  );
}
