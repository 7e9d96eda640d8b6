/*
 * Shows a list of tasks with a tick at each one done, under a title that depends on whether all
 * are done. Without tasks, a single sentence takes the place of title and list.
 */
import { useTexts } from '@/core/texts/useTexts';
import { DialogActionButton, SmallDialog } from '@/design/dialogs/SmallDialog';
import { TickIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import * as styles from './detail.css';
import type { CompletionTask } from './status';

type PostCompletionDialogProps = {
  open: boolean;
  onClose: () => void;
  /**
   * The text of a task is also its key in the list, so no two tasks may share the same text.
   */
  tasks: CompletionTask[];
  title: string;
  completedTitle: string;
  noTasksTitle: string;
};

/** What it takes to complete a discussion or an assignment, and what of it is done. */
export function PostCompletionDialog({ open, onClose, tasks, ...titles }: PostCompletionDialogProps) {
  const { t } = useTexts();
  // `every` is also true for an empty list, which would yield the title for completion. That is
  // why both the label and the content ask for `tasks.length` before they use `title`.
  const isCompleted = tasks.every(({ completed }) => completed);
  const title = isCompleted ? titles.completedTitle : titles.title;
  // The dialog is named by the same words that it shows, in either case.
  return (
    <SmallDialog
      isOpen={open}
      onClose={onClose}
      className={styles.tasksDialog}
      aria-label={tasks.length ? title : titles.noTasksTitle}
    >
      {tasks.length ? (
        <>
          <h2 className={styles.tasksTitle}>{title}</h2>
          <ul className={styles.tasks}>
            {tasks.map(({ text, completed }) => (
              <li key={text} className={styles.task}>
                <span className={classNames(styles.taskSign, completed && styles.doneSign)}>
                  {completed && <TickIcon width={10} height={10} color="fixedWhite" />}
                </span>
                {text}
                {completed && <span className={visuallyHidden}>{t('common.completed')}</span>}
              </li>
            ))}
          </ul>
        </>
      ) : (
        titles.noTasksTitle
      )}
      <DialogActionButton variant="transparent" onClick={onClose}>
        {t('common.postCompletionDialog.ok')}
      </DialogActionButton>
    </SmallDialog>
  );
}
