/*
 * Shows a library course over its blurred branding picture, or a loading sign or a failure while
 * there is no course. The course comes in as a prop, but the loading flag and the error are read
 * from the store. A retry therefore only dispatches a fetch, and the course arrives through the
 * prop.
 */
import { useDispatch, useSelector } from 'react-redux';
import { contentLibraryActions } from '@/courseware/contentLibrary/actions';
import { contentLibrarySelectors } from '@/courseware/contentLibrary/selectors';
import type { LibraryCourse } from '@/courseware/contentLibrary/state';
import { CentredLoading } from '@/design/feedback/Loading';
import { BackgroundImage } from '@/design/media/BackgroundImage';
import { classNames } from '@/design/primitives/styleProps';
import { colors } from '@/design/theme/colors';
import { LibraryFailure } from '../LibraryStatus';
import * as styles from './course.css';
import { LibraryCourseInfo } from './LibraryCourseInfo';
import { SheetBackButton } from './SheetBackButton';

type LibraryCourseInfoViewProps = {
  courseId: string;
  course?: LibraryCourse;
  isShown: boolean;
  slideToReviews: () => void;
};

export function LibraryCourseInfoView({ courseId, course, isShown, slideToReviews }: LibraryCourseInfoViewProps) {
  const dispatch = useDispatch();
  const isLoading = useSelector(contentLibrarySelectors.getIsLoading);
  const error = useSelector(contentLibrarySelectors.getError);
  // Only the exact value 'black' gives dark words; a missing course counts as light, so the back
  // button is white then.
  const hasDarkWords = course?.brandingTextColor === 'black';
  const textColor = hasDarkWords ? colors.tqBlack : colors.fixedWhite;
  const veil = hasDarkWords ? styles.darkWords : styles.lightWords;
  // A course that is there wins over loading and error, so a later failure doesn't take it away.
  // The key remounts the info for another courseId, so its local state isn't carried over.
  return (
    <div className={styles.infoView}>
      {course && <BackgroundImage src={course.brandingImage} className={classNames(styles.blurredBackground, veil)} />}
      {course && (
        <LibraryCourseInfo
          key={courseId}
          course={course}
          textColor={textColor}
          veil={veil}
          slideToReviews={slideToReviews}
        />
      )}
      {!course && isLoading && <CentredLoading />}
      {!course && !isLoading && error && (
        <LibraryFailure error={error} onRetry={() => dispatch(contentLibraryActions.fetchCourseItem(courseId))} />
      )}
      <SheetBackButton isShown={isShown} color={textColor} onClick={() => __router.goBack()} />
    </div>
  );
}
