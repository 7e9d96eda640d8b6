/*
 * Lets the learner add one library course and then closes the page. Loading and error come from
 * the store and are not kept by course, so a local flag records that this button did the asking.
 * Success is derived from the three together, and it changes the label and starts the timer that
 * goes back.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { toastActions } from '@/core/config/toast';
import { useIfShown } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { contentLibraryActions } from '@/courseware/contentLibrary/actions';
import { contentLibrarySelectors } from '@/courseware/contentLibrary/selectors';
import { IconButton } from '@/design/controls/Button';
import { TickIcon } from '@/design/icons/icons';
import * as styles from './course.css';

/** Leaves time to read that the course was added. */
const CLOSING_TIME = 750;

export function AddCourseButton({ courseId, variant }: { courseId: string; variant: 'primary' | 'pale-dark' }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isAdding = useSelector(contentLibrarySelectors.getAddingCoursesLoading);
  const error = useSelector(contentLibrarySelectors.getAddingCoursesError);
  const [isAsked, setIsAsked] = useState(false);
  // Nothing stores success as such: it means asked, no longer loading and without an error.
  // Without isAsked, an idle store would make a fresh button look as if its course had been added.
  const isAdded = isAsked && !isAdding && !error;

  const ifShown = useIfShown();
  // The going back is handed to ifShown, so that it depends on this page being shown when the
  // timer fires.
  const close = useEffectEvent(() => ifShown(() => __router.goBack()));
  useEffect(() => {
    if (!isAdded) return;
    const closing = setTimeout(() => close(), CLOSING_TIME);
    // Unmounting before the time is up cancels the timer, so a learner who has already left is not
    // sent back a second time.
    return () => clearTimeout(closing);
  }, [isAdded]);

  const tell = useEffectEvent((text: string) => {
    // An error left in the store from before this button was pressed is not announced here.
    if (isAsked && text) dispatch(toastActions.showToast(true, text));
  });
  useEffect(() => tell(error), [error]);

  const add = () => {
    // A second press during the request or after success does nothing. After a failure both are
    // false, so the learner can try again.
    if (isAdding || isAdded) return;
    dispatch(contentLibraryActions.addCoursesToLibrary([courseId]));
    setIsAsked(true);
  };
  const label = isAdded ? t('content-library.added') : t('content-library.add');
  return (
    <IconButton
      type="button"
      size="lg"
      variant={variant}
      icon={isAdded ? TickIcon : undefined}
      iconColor="currentColor"
      right
      className={styles.add}
      data-added={isAdded || undefined}
      aria-live="polite"
      testId="AddCourseButton"
      onClick={add}
    >
      {isAdding ? `${t('content-library.adding')}...` : label}
    </IconButton>
  );
}
