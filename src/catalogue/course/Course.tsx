import { useContext } from 'react';
import { useSelector } from 'react-redux';
import { ScrollContext } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import { navigationSelectors, splitViewLayoutSelectors } from '@/core/router/selectors';
import type { RootState } from '@/core/store/state';
import { courseSelectors } from '@/courseware/courses/selectors';
import type { Course as CourseRecord } from '@/courseware/courses/state';
import { coursewareHelpers } from '@/courseware/helpers';
import { lockedDialogSelectors } from '@/courseware/lockedDialog/selectors';
import { Delayed } from '@/design/motion/Delayed';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { TruncatedTypography } from '@/design/texts/TruncatedTypography';
import { LockedOverlay } from '../access/LockedOverlay';
import { withCoursewareError } from '../access/withCoursewareError';
import * as styles from './Course.css';
import { CourseProgressSection, CourseRatingSection } from './CourseDetails';
import { CourseTabs } from './CourseTabs';

function CourseCoverImage({ course }: { course: CourseRecord }) {
  const { background } = coursewareHelpers.getBrandingStyleObject(course);
  return (
    <div className={styles.cover} style={{ backgroundColor: background.color, backgroundImage: background.image }} />
  );
}

function CourseAbout({ course }: { course: CourseRecord }) {
  const { titleRef } = useContext(ScrollContext);
  return (
    <div className={styles.about}>
      <Typography ref={titleRef} variant="title3" as="h1" wordBreak="break-word" testId="courseTitle">
        <TruncatedTypography maxLine={5}>{course.title}</TruncatedTypography>
      </Typography>
      {course.description && (
        <Typography variant="paragraph" as="div" mt={1} wordBreak="break-word">
          <TruncatedTypography maxLine={3}>{course.description}</TruncatedTypography>
        </Typography>
      )}
    </div>
  );
}

/** Whether the learner may open it, as seen from the path that they came by. */
function useIsAvailable(id: string): boolean {
  return useSelector((state: RootState) => {
    const { start, end } = courseSelectors.getCourse(id, state)?.planning ?? {};
    const playlistId = navigationSelectors.getPlaylistIdFromCourse(state);
    return courseSelectors.isCourseAvailableInPlaylist(id, playlistId, start, end, state).isAvailable;
  });
}

/** A course: how far the learner is in it, and everything that it holds. */
function CourseScreen({ params: { id } }: { params: RouteParams<'course'> }) {
  const course = useSelector((state: RootState) => courseSelectors.getCourse(id, state));
  const isInDetail = useSelector(splitViewLayoutSelectors.getCurrentSplitViewDetailRouteName) === 'course';
  const isAvailable = useIsAvailable(id);
  const lockTitle = useSelector(lockedDialogSelectors.getTitle);
  const lockText = useSelector(lockedDialogSelectors.getContentText);
  return (
    <div className={classNames(styles.screen, isInDetail && styles.inDetail)}>
      {course && (
        <div key={course.id}>
          {isInDetail && <CourseCoverImage course={course} />}
          <CourseProgressSection course={course} />
          <CourseRatingSection course={course} />
          <div className={styles.column}>
            <CourseAbout course={course} />
            {/* A hundred lessons are drawn once the words above them show. */}
            <Delayed ms={0} name="CourseTabs" fallback={null}>
              <CourseTabs course={course} />
            </Delayed>
          </div>
        </div>
      )}
      <LockedOverlay show={!isAvailable} title={lockTitle} contentText={lockText} textColor="text" />
    </div>
  );
}

export const Course = withCoursewareError(CourseScreen, { errorSelector: courseSelectors.getCourseSyncErrorCode });
