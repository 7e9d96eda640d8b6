/*
 * Draws the page of a library course: a header over its picture, ratings, the author's profile,
 * and a footer with the button that adds it. The course comes in as a prop, while the learner's
 * kind and the author profiles are read from the store, and one review is requested as a sample.
 * Parts without data are left out. The colours of the header are chosen by the caller, which also
 * supplies the way to the full list of reviews.
 */
import { useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { useImageUrl } from '@/core/images/imageUrls';
import { endpoints } from '@/core/requests/endpoints';
import { useQuobbRequest } from '@/core/requests/useQuobbRequest';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import type { LibraryCourse } from '@/courseware/contentLibrary/state';
import { ChevronRightIcon, MicroCredentialIcon, TextLeftIcon } from '@/design/icons/icons';
import { BackgroundImage } from '@/design/media/BackgroundImage';
import { classNames } from '@/design/primitives/styleProps';
import { userSelectors } from '@/session/user/selectors';
import { AddCourseButton } from './AddCourseButton';
import { AuthorProfilePanel } from './AuthorProfilePanel';
import { CourseAverageRating, CourseReviewItem } from './CourseReviewItem';
import * as styles from './course.css';

/**
 * Defined once outside the components, so both users of it pass useSelector the same function on
 * every render.
 */
const isIndividualLearner = ({ user }: RootState) => userSelectors.isIndividualLearner(user);

type LibraryCourseInfoProps = {
  course: LibraryCourse;
  /**
   * Set as the colour of the header; its icons use currentColor and so follow it.
   */
  textColor: string;
  /** What lies between the picture and words of this colour. */
  veil: string;
  /**
   * Called by the link below the sample review.
   */
  slideToReviews: () => void;
};

/**
 * The micro credential line needs two things: an individual learner and a credential that is
 * active.
 */
function CourseHeader({ course, textColor, veil }: Omit<LibraryCourseInfoProps, 'slideToReviews'>) {
  const { t } = useTexts();
  const isOnTheirOwn = useSelector(isIndividualLearner);
  // Only the words before the company name differ between sponsored and other courses.
  const by = course.isSponsored ? 'content-library.sponsored-by' : 'content-library.content-by';
  return (
    <BackgroundImage
      src={course.brandingImage}
      loading="eager"
      className={classNames(styles.header, veil)}
      style={{ color: textColor }}
    >
      <div className={styles.headerWords}>
        <p className={styles.author}>
          {t(by)} {course.companyName}
        </p>
        <h1 className={styles.title}>{course.title}</h1>
        <p className={styles.description}>{course.description}</p>
        <p className={styles.fact}>
          <TextLeftIcon size="md" color="currentColor" />
          {t('content-library.lessons-count', { count: course.lessonsCount })}
        </p>
        {isOnTheirOwn && course.microCredential?.active && (
          <p className={styles.fact}>
            <MicroCredentialIcon size="md" color="currentColor" />
            {t('micro-credentials.available')}
          </p>
        )}
      </div>
    </BackgroundImage>
  );
}

/** What others think of the course, and the first of their reviews. */
function CourseRatings({ course, slideToReviews }: { course: LibraryCourse; slideToReviews: () => void }) {
  // A page size of 1 fetches just the newest entry that page 1 offers first, not the whole list.
  // This component is mounted only for courses with ratings, so the others make no such request.
  const { data } = useQuobbRequest({
    uri: endpoints.courseReviews(course.id),
    variables: { page: 1, pageSize: 1 },
    userToken: useSelector(userSelectors.getToken),
    quobbUrl: appConfig.QUOBB_API,
  });
  // Stays undefined while the request runs, after a failure or for an empty list. The average
  // still shows then, but the link to all reviews does not.
  const firstReview = data?.items?.[0];
  return (
    <div className={styles.ratings}>
      <CourseAverageRating {...course.rating} />
      {firstReview && (
        <>
          <CourseReviewItem userReview={firstReview} />
          <button type="button" className={styles.link} onClick={slideToReviews}>
            Read all reviews
            <ChevronRightIcon size="sm" color="currentColor" />
          </button>
        </>
      )}
    </div>
  );
}

/**
 * An individual learner gets the brief form of the author's profile, others the full one.
 */
export function LibraryCourseInfo({ course, textColor, veil, slideToReviews }: LibraryCourseInfoProps) {
  const { isSponsored, logoBackgroundColor, applicationProfileId = '' } = course;
  const authorProfile = useSelector(
    ({ authorProfile }: RootState) => authorProfile.authorProfiles[applicationProfileId],
  );
  const isOnTheirOwn = useSelector(isIndividualLearner);
  // Called even for a course without a logo, since hooks must run on every render.
  const logo = useImageUrl(course.logo);
  // A navy logo background counts only for a sponsored course. It marks the footer and selects the
  // primary button in place of the pale-dark one.
  const isNavy = isSponsored && logoBackgroundColor === 'navy';
  // The number of ratings is turned into a boolean because React would print a bare 0. Without a
  // logo an empty span stands in, so the button remains the second child of the footer.
  return (
    <article className={styles.info}>
      <div className={styles.infoScroll}>
        <CourseHeader course={course} textColor={textColor} veil={veil} />
        {Boolean(course.rating?.numberOfRatings) && <CourseRatings course={course} slideToReviews={slideToReviews} />}
        {authorProfile && <AuthorProfilePanel profile={authorProfile} isBrief={isOnTheirOwn} />}
      </div>
      <footer className={styles.footer} data-navy={isNavy || undefined}>
        {logo ? <img src={logo} alt={course.companyName} className={styles.logo} /> : <span />}
        <AddCourseButton courseId={course.id} variant={isNavy ? 'primary' : 'pale-dark'} />
      </footer>
    </article>
  );
}
