/*
 * Fills the space beside a course while none of its lessons is open there. It chooses in a fixed
 * order: blank when the course is closed, a loading sign while a lesson may still open, and
 * otherwise a message with a button to the home page. The exported version is wrapped with the
 * course's sync error.
 */
import { useSelector } from 'react-redux';
import type { RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { courseSelectors } from '@/courseware/courses/selectors';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { Button } from '@/design/controls/Button';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { EducationIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './Course.css';

function NothingChosen({ params: { id: courseId } }: { params: RouteParams<'course'> }) {
  const { t } = useTexts();
  const isLoading = useSelector(({ courseware }: RootState) => courseware.isLoading);
  // A course not in the store counts as having no lessons.
  const hasLessons = useSelector((state: RootState) =>
    Boolean(courseSelectors.getCourse(courseId, state)?.lessonSummaries.length),
  );
  // The course itself says why.
  if (useClosure(closureOf.course(courseId))) return <div className={styles.placeholder} />;
  // One of its lessons is about to open here.
  if (isLoading || hasLessons) {
    // Lessons alone are enough to keep the sign: with loading over and three lessons it still
    // turns, with loading over and none the message below appears.
    return (
      <div className={styles.placeholder}>
        <LoadingIndicator />
      </div>
    );
  }
  return (
    <div className={styles.placeholder}>
      <EducationIcon width={108} height={108} color="textMuted" aria-label="lesson-icon" />
      <div>
        <Typography variant="small" as="p" color="textMuted">
          {t('course.empty.title')}
        </Typography>
        <Typography variant="small" as="p" color="textMuted">
          {t('course.empty.subtitle')}
        </Typography>
      </div>
      <Button type="button" variant="primary" size="lg" onClick={() => __router.navigate('home', {})}>
        {t('course.empty.button')}
      </Button>
    </div>
  );
}

/** What stands beside a course until one of its lessons does. */
export const CourseDetailPlaceholder = withCoursewareError<'course'>(NothingChosen, {
  // Takes the id from the route parameters, the same one the wrapped component uses.
  errorSelector: (state, { id }) => courseSelectors.getCourseSyncErrorCode(state, id),
  isBeside: true,
});
