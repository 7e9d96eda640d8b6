/*
 * Shows a course in steps, as its data arrives. CourseScreen looks up the full record and a
 * summary by the id from the route; the summary is enough for the cover, title and description,
 * while rating, certificate and tabs wait for the record. The tabs also wait until the locks are
 * known. If the course itself is closed, an overlay covers the screen and the contents below can't
 * be used.
 */
import { useSelector } from 'react-redux';
import type { RouteParams } from '@/core/router/routes';
import { splitViewLayoutSelectors } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import { courseSelectors } from '@/courseware/courses/selectors';
import type { Course as CourseRecord } from '@/courseware/courses/state';
import { findCourseSummary } from '@/courseware/courses/summaries';
import { coursewareHelpers } from '@/courseware/helpers';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import type { CourseSummary } from '@/courseware/records';
import { LockedOverlay } from '@/design/access/LockedOverlay';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { Loading } from '@/design/feedback/Loading';
import { Delayed } from '@/design/motion/Delayed';
import { classNames } from '@/design/primitives/styleProps';
import { useSettled } from '@/design/utilities/hooks';
import * as styles from './Course.css';
import { CourseCertificateCard } from './CourseCertificateCard';
import { CourseProgressSection, CourseRatingSection } from './CourseDetails';
import { CourseMicroCredential } from './CourseMicroCredential';
import { CourseTabs } from './CourseTabs';
import { CoursewareAbout } from './CoursewareAbout';

/**
 * Works with the record or the summary, so the cover needn't wait for the full course.
 */
function CourseCoverImage({ course }: { course: CourseRecord | CourseSummary }) {
  const { background } = coursewareHelpers.getBrandingStyleObject(course);
  return (
    <div className={styles.cover} style={{ backgroundColor: background.color, backgroundImage: background.image }} />
  );
}

/** Comes once it is known whether the course is open: rows that close again under the finger would lead nowhere. */
function CourseContents({ course }: { course: CourseRecord }) {
  // Locks that nobody is waiting for count as known; otherwise the loading sign would never give
  // way to the tabs.
  const areLocksKnown = useSelector(
    ({ courseware: { playlists } }: RootState) => playlists.areLocksKnown || !playlists.areLocksAwaited,
  );
  return useSettled(areLocksKnown) ? <CourseTabs course={course} /> : <Loading my={4} />;
}

/** A course: how far the learner is in it, and everything that it holds. */
function CourseScreen({ params: { id } }: { params: RouteParams<'course'> }) {
  const course = useSelector((state: RootState) => courseSelectors.getCourse(id, state));
  const summary = useSelector((state: RootState) => findCourseSummary(id, state));
  // True when the course stands beside its list. It then shows its own cover and scrolls by
  // itself.
  const isInDetail = useSelector(splitViewLayoutSelectors.getCurrentSplitViewDetailRouteName) === 'course';
  // Absent while the course is open. Its presence alone decides on both inert and the overlay, and
  // its fields become the overlay's props.
  const closure = useClosure(closureOf.course(id));
  // Until it has come, the lists that hold it say what it is.
  const known = course ?? summary;
  // The key builds the contents anew for another id, so state such as a chosen tab isn't carried
  // over. The overlay stands outside the inert element, or its own buttons would be dead as well.
  // Until the record is there, the progress section gets a bare id and the loading sign stands
  // below whatever the summary could fill.
  return (
    <div className={classNames(styles.screen, isInDetail && styles.inDetail)}>
      {known && (
        <div key={id} inert={Boolean(closure)}>
          {isInDetail && <CourseCoverImage course={known} />}
          <CourseProgressSection course={course ?? { id }} />
          {course && <CourseRatingSection course={course} />}
          <div className={styles.column}>
            {course && <CourseCertificateCard courseId={course.id} courseTitle={course.title} />}
            <CourseMicroCredential courseId={id} />
            <CoursewareAbout title={known.title} description={known.description} testId="courseTitle" />
            {/* A hundred lessons are drawn once the words above them show. */}
            {course && (
              <Delayed ms={0} name="CourseTabs" fallback={null}>
                <CourseContents course={course} />
              </Delayed>
            )}
          </div>
        </div>
      )}
      {!course && <Loading my={4} />}
      <LockedOverlay {...closure} show={Boolean(closure)} />
    </div>
  );
}

/**
 * The wrapper gets the sync error of the same id that the screen reads from its params.
 */
export const Course = withCoursewareError<'course'>(CourseScreen, {
  errorSelector: (state, { id }) => courseSelectors.getCourseSyncErrorCode(state, id),
});
