/*
 * Lists the reviews of a course in pages beside the course information. The view is given a flag
 * for being shown, and the first page is requested only once that flag is true; after that the
 * list asks for more as its container scrolls. The reviews are held by the request hook rather
 * than read from the store, and a failed request can be repeated below the list.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { endpoints } from '@/core/requests/endpoints';
import { usePaginatedRequest } from '@/core/requests/usePaginatedRequest';
import type { LibraryCourse } from '@/courseware/contentLibrary/state';
import { Loading } from '@/design/feedback/Loading';
import { EndlessList } from '@/design/lists/EndlessList';
import { ContentContainer } from '@/design/primitives/containers';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { userSelectors } from '@/session/user/selectors';
import { LibraryFailure } from '../LibraryStatus';
import { CourseAverageRating, CourseReviewItem } from './CourseReviewItem';
import * as styles from './course.css';
import { SheetBackButton } from './SheetBackButton';

/**
 * The request and the list have to use the same page size, so both read it from here.
 */
const REVIEWS_PER_PAGE = 25;

type CourseReviewsListProps = { courseId: string; isShown: boolean; scrollElement: HTMLElement | null };

/** Nothing is asked for before the learner comes to see it. */
function CourseReviewsList({ courseId, isShown, scrollElement }: CourseReviewsListProps) {
  // The useSelector call inside the argument is still a hook and runs on every render in the same
  // order.
  const { itemList, paginated, loading, error } = usePaginatedRequest({
    uri: endpoints.courseReviews(courseId),
    pageSize: REVIEWS_PER_PAGE,
    userToken: useSelector(userSelectors.getToken),
    quobbUrl: appConfig.QUOBB_API,
  });
  // An effect event, so that a new onLoadMore function from the hook does not set off the effect
  // below.
  const loadMore = useEffectEvent(paginated.onLoadMore);
  // Runs on mounting and when isShown changes, and asks only if it is true. Without it nobody
  // would request the first page at the moment the learner arrives.
  useEffect(() => {
    if (isShown) loadMore();
  }, [isShown]);
  // Each review gets its index as id, which replaces an id of its own because it is written after
  // the spread. The failure card waits until loading is over, so it makes way for the loading sign
  // during a retry.
  return (
    <>
      <EndlessList
        items={itemList.map((review, id) => ({ ...review, id }))}
        pageSize={REVIEWS_PER_PAGE}
        loadPage={paginated.onLoadMore}
        hasMore={paginated.hasMore}
        isLoading={loading}
        hasFailed={Boolean(error)}
        scrollElement={scrollElement}
        threshold={150}
      >
        {(review) => <CourseReviewItem userReview={review} />}
      </EndlessList>
      {loading && <Loading mt={3} />}
      {error && !loading && <LibraryFailure error={error} onRetry={paginated.onLoadMore} />}
    </>
  );
}

type CourseReviewsViewProps = {
  courseId: string;
  /**
   * Undefined while the course is not known, in which case the average is left out.
   */
  rating: LibraryCourse['rating'];
  isShown: boolean;
  slideToCourseInfo: () => void;
};

export function CourseReviewsView({ courseId, rating, isShown, slideToCourseInfo }: CourseReviewsViewProps) {
  // Kept in state instead of a plain ref, because the list needs another render once the element
  // exists; on the first render it is null.
  const [scrollElement, setScrollElement] = useState<HTMLElement | null>(null);
  // The key on the list ties its state to the course: another courseId mounts a new list, so
  // reviews of the previous course can't remain.
  return (
    <ContentContainer ref={setScrollElement} className={styles.reviewsView} testId="course-reviews">
      <SheetBackButton isShown={isShown} onClick={slideToCourseInfo} />
      <WebUiTypography variant="titleLarge" component="h2" color="white.default" textAlign="center">
        Ratings and reviews
      </WebUiTypography>
      <div className={styles.reviews}>
        <CourseAverageRating {...rating} />
        <CourseReviewsList key={courseId} courseId={courseId} isShown={isShown} scrollElement={scrollElement} />
      </div>
    </ContentContainer>
  );
}
