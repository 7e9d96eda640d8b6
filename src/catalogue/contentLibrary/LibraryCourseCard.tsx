/*
 * Draws the card of one library course and opens the course on a click. Everything shown comes
 * from the course object, with small differences for mobile screens and sponsored courses. The
 * component is memoized, so a growing list need not draw a card again while its props stay the
 * same objects and values.
 */
import { memo } from 'react';
import { useIsMobile } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import type { LibraryCourse } from '@/courseware/contentLibrary/state';
import { Logo, LogoWrapper } from '@/design/kit/SummaryCard';
import { colors } from '@/design/theme/colors';
import { CourseLayout, CoursewareCardLayout } from '@/design/webUi/cards';
import { TallCardShell } from '../cards/CardShell';
import * as cardStyles from '../cards/cards.css';

type LibraryCourseCardProps = {
  /**
   * Compared by reference in memo, so a changed course has to arrive as a new object.
   */
  course: LibraryCourse;
  /** The section to which closing the course leads back. */
  sectionId?: string;
  /**
   * Search results and the grid of a section pass h2; the rows of the library's front page leave
   * it out.
   */
  headingLevel?: 'h2' | 'h3';
};

export const LibraryCourseCard = memo(function LibraryCourseCard({
  course,
  sectionId,
  headingLevel,
}: LibraryCourseCardProps) {
  const { id, title, brandingImage, libraryImage, lessonsCount, companyName, isSponsored, logo, rating } = course;
  const { t } = useTexts();
  const isMobile = useIsMobile();
  // The space after the label sits inside the string, since JSX drops the line break before the
  // name. Mobile screens show the name alone, and a sponsored course shows the sponsored text
  // instead of this.
  const author = (
    <>
      {!isMobile && `${t('content-library.content-by')} `}
      <b>{companyName}</b>
    </>
  );
  // The section id goes into the query and is undefined for cards outside a section page. A course
  // without a rating passes undefined as its average, while a rating that lacks an average passes
  // 0, so the two cases stay distinct.
  return (
    <TallCardShell
      isMobile={isMobile}
      testId={`LibraryCourseCard-${id}`}
      onClick={() => __router.navigate('contentLibraryCourse', { courseId: id, query: { sectionId } })}
    >
      <CoursewareCardLayout className={cardStyles.card}>
        <CourseLayout
          title={title}
          headingLevel={headingLevel}
          src={libraryImage || brandingImage}
          bgColor={brandingImage ? colors.lightGrey : colors.blue}
          numberOfLessons={lessonsCount}
          aspectRatio={2}
          isMobile={isMobile}
          subtext={isSponsored ? t('content-library.sponsored') : author}
          thumbnail={
            isSponsored &&
            logo && (
              <LogoWrapper logoBackgroundColor={course.logoBackgroundColor ?? 'navy'}>
                <Logo src={logo} transformation="card_thumbnail" />
              </LogoWrapper>
            )
          }
          averageRating={rating && (rating.averageRating ?? 0)}
          numberOfRatings={rating?.numberOfRatings}
        />
      </CoursewareCardLayout>
    </TallCardShell>
  );
});
