/*
 * Supplies the parts of a course page for progress, the leaderboard link and the learner's rating.
 * The progress section reads its numbers from the store by course id and sets the leaderboard link
 * inside its card. The two rating parts ask the same access selector and exclude each other: one
 * needs a rating to exist, the other needs it to be absent. Both open the same dialog through a
 * shared hook.
 */
import { useDispatch, useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import { formatPercent, wholePercent } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import { courseSelectors } from '@/courseware/courses/selectors';
import type { Course } from '@/courseware/courses/state';
import { ratingDialogActions } from '@/courseware/ratings/actions';
import { Button } from '@/design/controls/Button';
import { StarRating } from '@/design/controls/StarRating';
import { PlusIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './Course.css';
import { ProgressCard } from './ProgressCard';
import { getCourseRequirementText } from './requirement';

/**
 * The progress section needs no more than these two fields, so a caller may pass less than a whole
 * course.
 */
type Known = Pick<Course, 'id' | 'leaderboard'>;

function CourseLeaderboardLink({ course: { leaderboard } }: { course: Known }) {
  const { t } = useTexts();
  const isOnline = useSelector(configSelectors.isOnline);
  const hasLeaderboard = useSelector(({ user }: RootState) => userSelectors.hasLeaderboard(user));
  // All three must hold: the course has its leaderboard enabled, the user has access to
  // leaderboards, and there is a connection. Going offline therefore takes the link away.
  if (!leaderboard?.isEnabled || !hasLeaderboard || !isOnline) return null;
  return (
    <Typography
      as="button"
      type="button"
      variant="subtext"
      color="textBlue"
      className={styles.link}
      onClick={() => leaderboard.id && __router.navigate('leaderboard', { id: leaderboard.id })}
    >
      {t('rapid-refresh.leaderboard')}
    </Typography>
  );
}

export function CourseProgressSection({ course }: { course: Known }) {
  // Nothing takes its result: the labels below come from plain functions that are given no `t`, so
  // this call is the component's only hook on the texts.
  useTexts();
  const progress = useSelector((state: RootState) => courseSelectors.getCoursePercentageCompleted(course.id, state));
  const criteria = useSelector((state: RootState) => courseSelectors.getCompletionCriteria(course.id, state));
  const isCompleted = useSelector((state: RootState) => courseSelectors.isCourseCompleted(course.id, state));
  // A required percentage that is missing or 0 is read as 100, because of `||`: criteria of 80
  // give 80, while 0 or no criteria at all give 100.
  return (
    <section className={styles.details}>
      <ProgressCard
        bgColor="lightGrey"
        pillLabel={formatPercent(wholePercent(progress))}
        label={getCourseRequirementText(criteria?.percentage || 100, isCompleted, criteria)}
        labelVariant="subtext"
        className={styles.progressCard}
      >
        <CourseLeaderboardLink course={course} />
      </ProgressCard>
    </section>
  );
}

/**
 * Gives back a function for a click handler, so nothing is dispatched during render. The whole
 * course travels in the action, not just its id.
 */
function useRatingDialog(course: Course) {
  const dispatch = useDispatch();
  return () => dispatch(ratingDialogActions.openRatingDialog(course));
}

/** What the learner gave the course. */
export function CourseRatingSection({ course }: { course: Course }) {
  const openDialog = useRatingDialog(course);
  const { hasAccessToRatings, lessonsCompleted } = useSelector(courseSelectors.getAccessToRating(course.id));
  // Either condition is enough to show a rating already given, whereas adding one needs both. A
  // rating of 0 counts as none. The stars are disabled, as the button around them takes the click.
  if (!course.userRating || !(hasAccessToRatings || lessonsCompleted)) return null;
  return (
    <section className={styles.details}>
      <button type="button" className={styles.rating} onClick={openDialog}>
        <StarRating disabled value={course.userRating} iconSize="sm" starColor="textBlue" />
      </button>
    </section>
  );
}

export function AddRatingButton({ course }: { course: Course }) {
  const { t } = useTexts();
  const openDialog = useRatingDialog(course);
  const { hasAccessToRatings, lessonsCompleted } = useSelector(courseSelectors.getAccessToRating(course.id));
  // Access without finished lessons is not enough here. A learner who has access but lessons left
  // sees no button, yet would still see stars given earlier.
  if (course.userRating || !hasAccessToRatings || !lessonsCompleted) return null;
  return (
    <div className={styles.addRating}>
      <Button type="button" variant="light" isFullWidth onClick={openDialog}>
        <PlusIcon size="sm" />
        <Typography weight={600} ml={1}>
          {t('rating.add-rating')}
        </Typography>
      </Button>
    </div>
  );
}
