/*
 * A carousel with one slide per course, each with bars for lessons, documents and stars, and a
 * pager that counts along. The courses arrive in parts: going forward asks for the next part
 * before the loaded ones run out. The position, the number loaded and the total together decide
 * when to fetch and when to offer a retry.
 */
import { type ComponentProps, memo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { userPerformanceActions } from '@/courseware/performance/actions';
import type { CoursePerformance } from '@/courseware/performance/state';
import { Button } from '@/design/controls/Button';
import { SwipeableCarousel, SwipeableCarouselArrow } from '@/design/paging/SwipeableCarousel';
import { usePlace } from '@/design/paging/usePlace';
import { Typography } from '@/design/primitives/Typography';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './Performance.css';

type PerformanceStatBarProps = { label: string; completionLabel: string; percentage: number };

/**
 * A total of 0 makes the percentage 0 / 0, which is NaN; `|| 0` turns that into an empty bar. 3 of
 * 8 gives a width of 37.5%.
 */
export const PerformanceStatBar = ({ label, completionLabel, percentage }: PerformanceStatBarProps) => (
  <div className={styles.stat}>
    <div className={styles.statWords}>
      <Typography variant="subtext2">{label}</Typography>
      <Typography variant="subtext2" color="textMuted">
        {completionLabel}
      </Typography>
    </div>
    <div className={`progress course-stat-bar ${styles.bar}`}>
      <div
        className="progress-bar progress-bar-blue course-stat-bar-progress"
        style={{ width: `${percentage || 0}%` }}
      />
    </div>
  </div>
);

/**
 * Both props compare cheaply, so the memo skips a slide while its item stays the same object, for
 * instance when only the position changes.
 */
type CoursePerformanceSlideProps = { item: CoursePerformance; starsEnabled: boolean };

/** There may be hundreds of them, and only one shows. */
export const CoursePerformanceSlide = memo(function CoursePerformanceSlide({
  item,
  starsEnabled,
}: CoursePerformanceSlideProps) {
  const { t } = useTexts();
  // The lessons bar is drawn in any case, the other two only when there is something to count.
  // Stars also need the setting, and their words stop at the total: 12 earned of 10 reads as 10.
  const { lessonsCompleted, lessonsTotal, documentsOpened, documentsTotal, starsEarned, starsTotal } = item;
  return (
    <div className={styles.slide}>
      <Typography variant="title3" as="h2" textAlign="center" wordBreak="break-word" mb={5}>
        {item.courseTitle}
      </Typography>
      <PerformanceStatBar
        label={t('stats.lessons')}
        completionLabel={t('lesson.completions.in-progress', { completed: lessonsCompleted, total: lessonsTotal })}
        percentage={(100 * lessonsCompleted) / lessonsTotal}
      />
      {documentsTotal > 0 && (
        <PerformanceStatBar
          label={t('stats.briefcase')}
          completionLabel={t('material.completions.in-progress', { completed: documentsOpened, total: documentsTotal })}
          percentage={(100 * documentsOpened) / documentsTotal}
        />
      )}
      {starsTotal > 0 && starsEnabled && (
        <PerformanceStatBar
          label={t('stats.stars')}
          completionLabel={t('performance.stars-in-progress', {
            completed: Math.min(starsEarned, starsTotal),
            total: starsTotal,
          })}
          percentage={(100 * starsEarned) / starsTotal}
        />
      )}
    </div>
  );
});

type PerformancePagerProps = { currentCourseIndex: number; totalCourses: number };

/**
 * The index counts from 0, so the first of 40 courses shows as 1 / 40. The total includes courses
 * that have not been loaded yet.
 */
export const PerformancePager = ({ currentCourseIndex, totalCourses }: PerformancePagerProps) =>
  totalCourses > 0 && (
    <Typography variant="small" textTransform="uppercase" color="textMuted" role="status" testId="stats-pagination">
      {currentCourseIndex + 1} / {totalCourses}
    </Typography>
  );

/** They stand beside the position, where the thumb is. */
const Arrow = (props: ComponentProps<typeof SwipeableCarouselArrow>) => (
  <SwipeableCarouselArrow {...props} className={styles.arrow} />
);

/** How close to the last loaded course the next ones are asked for. */
const AHEAD = 10;

export function PerformanceCarousel() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { coursePerformances, totalCoursePerformances, isFetching } = useSelector(
    ({ performance }: RootState) => performance,
  );
  const starsEnabled = useSelector(({ user }: RootState) => userSelectors.hasStarsEnabled(user));
  // `current` is an index into the loaded courses; the hook is given their ids in the same order.
  const [current, setCurrent] = usePlace(coursePerformances.map(({ courseId }) => courseId));
  const loaded = coursePerformances.length;
  // Serves both `goOn` and the retry button, so neither sends a request while one is running or
  // once all courses are there.
  const canLoadMore = !isFetching && loaded < totalCoursePerformances;
  const loadMore = () => dispatch(userPerformanceActions.fetchUserPerformance());

  // With 50 courses loaded, the next ones are asked for from index 41 on. With fewer than 10
  // loaded, each step forward asks, if more remain. Going back only sets the position.
  const goOn = (index: number) => {
    setCurrent(index);
    if (canLoadMore && index > loaded - AHEAD) loadMore();
  };
  // Comes after the hooks, which have to run at each render, and replaces the carousel and pager
  // when there are no courses at all.
  if (!totalCoursePerformances) {
    return (
      <Typography variant="paragraph" color="textMuted" textAlign="center" p={6}>
        {t('stats.empty')}
      </Typography>
    );
  }
  return (
    <div className={styles.courses}>
      <SwipeableCarousel
        className={styles.carousel}
        showFullContent
        customPrevArrow={Arrow}
        customNextArrow={Arrow}
        onBeforePrevSlide={setCurrent}
        onBeforeNextSlide={goOn}
      >
        {coursePerformances.map((item) => (
          <CoursePerformanceSlide key={item.courseId} item={item} starsEnabled={starsEnabled} />
        ))}
      </SwipeableCarousel>
      <div className={styles.pager}>
        <PerformancePager currentCourseIndex={current} totalCourses={totalCoursePerformances} />
        {/* The next courses did not come, and there is no arrow to ask for them again. */}
        {canLoadMore && current === loaded - 1 && (
          <Button type="button" variant="tertiary" size="sm" className={styles.retry} onClick={loadMore}>
            {t('common.retry')}
          </Button>
        )}
      </div>
    </div>
  );
}
