/*
 * Draws the ratings of a course: the average with its count, and single reviews with stars, age
 * and text. Both parts depend on their props alone, so the course information and the list of
 * reviews can share them.
 */
import { formatDecimal } from '@/core/texts/numbers';
import type { CourseReview } from '@/courseware/contentLibrary/actions';
import { StarRating } from '@/design/controls/StarRating';
import { StarIcon } from '@/design/icons/icons';
import { TimeAgo } from '@/design/texts/TimeAgo';
import * as styles from './course.css';

/**
 * Both are optional because callers spread a rating that may itself be undefined.
 */
type CourseAverageRatingProps = { averageRating?: number; numberOfRatings?: number };

export function CourseAverageRating({ averageRating, numberOfRatings = 0 }: CourseAverageRatingProps) {
  // A missing average and one of 0 both draw nothing. An average of 4.5 with 12 ratings shows a
  // star, the formatted average and (12).
  if (!averageRating) return null;
  return (
    <p className={styles.average}>
      <StarIcon size="md" color="gold" />
      <span>
        <b>{formatDecimal(averageRating, 1)}</b>&nbsp;({numberOfRatings})
      </span>
    </p>
  );
}

export const CourseReviewItem = ({ userReview: { rating, review, updatedAt } }: { userReview: CourseReview }) => (
  <article className={styles.review}>
    <div className={styles.reviewHead}>
      <StarRating
        value={rating}
        iconSize="sm"
        padding={0.25}
        starColor="gold"
        secondaryStarColor="grey"
        secondaryStarOpacity={0.4}
      />
      <span className={styles.quiet}>
        <TimeAgo time={updatedAt} />
      </span>
    </div>
    <p className={styles.words}>{review}</p>
  </article>
);
