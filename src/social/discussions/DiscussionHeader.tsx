/*
 * Shows the title and topic of a discussion, the button for a new post and how far the learner has
 * come. The tasks are worked out on each render from what the discussion requires and what the
 * progress records. Their number and state feed both the status in the header and the dialog that
 * opens when the status is pressed.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { HeaderFailure } from '../activities/HeaderFailure';
import { PostCompletionDialog } from '../posts/detail/PostCompletionDialog';
import { PostDetailHeader } from '../posts/detail/PostDetailHeader';
import { type CompletionTask, PostStatus } from '../posts/detail/status';
import { discussionSelectors } from './selectors';

type DiscussionHeaderProps = { discussionId: string; onAddPost: () => void };

export function DiscussionHeader({ discussionId, onAddPost }: DiscussionHeaderProps) {
  const { t } = useTexts();
  const { progress, error } = useSelector(discussionSelectors.getProgress(discussionId));
  const discussion = useSelector(discussionSelectors.getDiscussionItem(discussionId));
  const [areTasksOpen, setAreTasksOpen] = useState(false);
  // An error matters just while a record is lacking: with both present the header stays, even if
  // an error is set. With a record lacking and no error, nothing is drawn. The hooks stand above
  // this return because React needs the same ones on each render.
  if (!progress || !discussion) return error ? <HeaderFailure /> : null;

  const { courseId, title, description, postRequired, commentRequired } = discussion;
  const tasks: CompletionTask[] = [];
  if (postRequired) tasks.push({ text: t('discussions.postCompletion.taskAddPost'), completed: progress.hasPosted });
  // A reply is a task beside a required post. With commentRequired alone the list stays empty.
  if (postRequired && commentRequired)
    tasks.push({ text: t('discussions.postCompletion.taskReply'), completed: progress.hasCommented });
  const openCount = tasks.filter(({ completed }) => !completed).length;
  // If both tasks apply and the learner has posted but not replied, openCount is 1 and the status
  // is INCOMPLETE. An empty list would come out as COMPLETE, which is why the header gets no
  // status when there are no tasks.
  const status = openCount ? PostStatus.INCOMPLETE : PostStatus.COMPLETE;
  return (
    <>
      <PostDetailHeader
        courseId={courseId}
        lessonId={discussionId}
        title={title}
        description={description}
        status={tasks.length ? status : undefined}
        statusOnClick={() => setAreTasksOpen(true)}
        incompleteTaskCount={openCount}
        action={({ text: color }) => (
          <Button type="button" variant="pale" style={{ color, borderColor: color }} onClick={onAddPost}>
            {t('discussions.addPost')}
          </Button>
        )}
      />
      <PostCompletionDialog
        open={areTasksOpen}
        onClose={() => setAreTasksOpen(false)}
        tasks={tasks}
        title={`${t('discussions.postCompletion.title')}:`}
        completedTitle={t('discussions.postCompletion.completedTitle')}
        noTasksTitle={t('discussions.postCompletion.noRequirements')}
      />
    </>
  );
}
