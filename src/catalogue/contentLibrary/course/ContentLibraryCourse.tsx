/*
 * Places the information about a library course and its reviews side by side and shows one of them
 * at a time. The index is held here, and each view receives a callback that moves to the other and
 * a flag that tells whether it is shown.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useRouteParams } from '@/core/router/hooks';
import { contentLibraryLookup } from '@/courseware/contentLibrary/selectors';
import { SwipeableViews } from '@/design/paging/SwipeableViews';
import { CourseReviewsView } from './CourseReviewsView';
import * as styles from './course.css';
import { LibraryCourseInfoView } from './LibraryCourseInfoView';

/** A course of the library, before the learner chooses it; beside it, what others say of it. */
export function ContentLibraryCourse() {
  const { courseId } = useRouteParams<'contentLibraryCourse'>();
  // The course may be missing, which is why its rating is read with ?. below and the id from the
  // route is passed on separately.
  const course = useSelector(contentLibraryLookup.findCourse(courseId));
  const [viewIndex, setViewIndex] = useState(0);
  return (
    <SwipeableViews viewIndex={viewIndex} disabled className={styles.sheet}>
      <LibraryCourseInfoView
        courseId={courseId}
        course={course}
        isShown={viewIndex === 0}
        slideToReviews={() => setViewIndex(1)}
      />
      <CourseReviewsView
        courseId={courseId}
        rating={course?.rating}
        isShown={viewIndex === 1}
        slideToCourseInfo={() => setViewIndex(0)}
      />
    </SwipeableViews>
  );
}
