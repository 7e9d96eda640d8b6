/*
 * Renders a strip with the stars of a lesson and a button that opens its comments, each only if it
 * applies, and nothing at all if neither does. The figures come in as props, so the caller decides
 * when they are ready.
 */
import { useTexts } from '@/core/texts/useTexts';
import { ChatCountIcon, ChatIcon, StarIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './Lesson.css';

type LessonStarsCommentsBarProps = {
  lessonId: string;
  /**
   * `displayStars` decides whether stars appear at all, `showProgress` only which wording they
   * get.
   */
  stars: { showProgress?: boolean; displayStars: boolean; available: number; earned: number };
  socialLearning: { display: boolean; hasUnreadComments: boolean; totalComments: number };
};

/** What can be earned here, and what others say. */
export function LessonStarsCommentsBar({ lessonId, stars, socialLearning }: LessonStarsCommentsBarProps) {
  const { t } = useTexts();
  const { showProgress, displayStars, available, earned } = stars;
  // Without the check for more than 0, a lesson with no stars to earn would read as complete,
  // since 0 of 0 passes the comparison below.
  const hasStars = displayStars && available > 0;
  if (!hasStars && !socialLearning.display) return null;
  // 3 of 3 is complete, whatever `showProgress` says. 1 of 3 names the earned ones if it is set
  // and the total if not.
  const text =
    earned >= available ? 'lesson.stars.complete' : showProgress ? 'lesson.stars.earned' : 'lesson.stars.total';
  return (
    <div className={styles.bar}>
      {hasStars && (
        <span className={classNames(styles.fact, styles.stars)}>
          <StarIcon size="sm" color="orange" />
          <Typography variant="subtext2">{t(text, { earned, available })}</Typography>
        </span>
      )}
      {socialLearning.display && (
        <button
          type="button"
          className={classNames(styles.fact, styles.comments)}
          onClick={() => __router.navigate('socialLearning', { lessonId })}
        >
          {socialLearning.hasUnreadComments ? (
            <span className={styles.unread}>
              <ChatCountIcon size="sm" color="textBlue" />
              <span className={styles.dot} />
            </span>
          ) : (
            <ChatIcon size="sm" color="textBlue" />
          )}
          <Typography variant="subtext2">
            {t('comments.commentCount', { count: socialLearning.totalComments })}
          </Typography>
        </button>
      )}
    </div>
  );
}
