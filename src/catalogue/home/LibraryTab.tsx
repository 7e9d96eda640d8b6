/*
 * Draws the library tab: a search bar, and in its slot the learner's collections followed by
 * courses. LibraryContent reads both lists from the store, reports their total to
 * HomeWidgetsProvider, and hands them to LibraryGrid, which shows placeholders before the cards.
 * The provider adds the empty state when that total is zero. Individual learners also get a
 * floating button that leads to the content library.
 */
import { memo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { collectionSelectors } from '@/courseware/collections/selectors';
import type { CourseCollection } from '@/courseware/collections/state';
import { HomeSectionType } from '@/courseware/home/state';
import type { CourseSummary } from '@/courseware/records';
import { IconButton } from '@/design/controls/Button';
import { PlusIcon } from '@/design/icons/icons';
import { GradualList } from '@/design/lists/GradualList';
import { Delayed } from '@/design/motion/Delayed';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import { userSelectors } from '@/session/user/selectors';
import { CardGrid, PlaceholderGrid } from '../cards/CardGrid';
import { CourseCard } from '../cards/CourseCard';
import { CourseCollectionCard } from '../cards/listCards';
import { HomeEmptyState } from './HomeEmptyState';
import { HomeSearchBar, SearchSlot } from './HomeSearchBar';
import { HomeWidgetsProvider, useWidgetCount } from './HomeWidgetsProvider';
import * as styles from './home.css';

/**
 * Both serve as section names on the cards; the second is also the key under which the whole
 * library is counted.
 */
const { CourseCollectionsSection, CoursesAndCourseCollectionsSection } = HomeSectionType;

/**
 * Shared by both placeholder grids, with collections first: 5 collections leave at most 7 places
 * for courses.
 */
const MOST_PLACEHOLDERS = 12;

/**
 * Either list may be left out; it then counts as empty and gets no grid.
 */
type LibraryGridProps = { from: string; courses?: CourseSummary[]; collections?: CourseCollection[] };

/** Light at first, so that the tab changes at once; the cards follow. */
export function LibraryGrid({ from, courses = [], collections = [] }: LibraryGridProps) {
  // Course descriptions are for wider screens only; collection cards are not told of this.
  const showDescription = !useIsMobile();
  // The fallback keeps the order and the spacing of the real grids, so that little moves when the
  // cards take over. An empty list gets no grid at all, and so no stray margin either.
  return (
    <Delayed
      ms={500}
      name="LibraryGrid"
      fallback={
        <>
          <PlaceholderGrid isCollection mb={3} numOfCards={collections.length} atMost={MOST_PLACEHOLDERS} />
          <PlaceholderGrid numOfCards={courses.length} atMost={MOST_PLACEHOLDERS - collections.length} />
        </>
      }
    >
      {collections.length > 0 && (
        <CardGrid isCollection mb={3} testId="library-collections-grid">
          <GradualList items={collections}>
            {(collection, index) => (
              <CourseCollectionCard
                key={collection.id}
                collection={collection}
                from={from}
                sectionIndex={index}
                sectionName={CourseCollectionsSection}
              />
            )}
          </GradualList>
        </CardGrid>
      )}
      {courses.length > 0 && (
        <CardGrid testId="library-courses-grid">
          <GradualList items={courses}>
            {(course, index) => (
              <CourseCard
                // A course may stand in the list twice.
                key={`${course.courseId}-${index}`}
                course={course}
                from={from}
                sectionIndex={index}
                sectionName={CoursesAndCourseCollectionsSection}
                showDescription={showDescription}
              />
            )}
          </GradualList>
        </CardGrid>
      )}
    </Delayed>
  );
}

export function LibraryContent({ from }: { from: string }) {
  const { t } = useTexts();
  // Compares the lists item by item. A selector that builds a new array of the same records then
  // causes no render, which would otherwise go through the whole grid.
  const courses = useSelector(collectionSelectors.getSortedLibraryCourses, shallowEqual);
  const collections = useSelector(collectionSelectors.getSortedLibraryCollections, shallowEqual);
  // One number for both lists, so that either is enough to keep the empty state away: 0 courses
  // and 2 collections count as 2.
  useWidgetCount(CoursesAndCourseCollectionsSection, courses.length + collections.length);
  // Drawn even when both lists are empty: the hidden heading stays for screen readers, and the
  // provider puts its placeholder below.
  return (
    <section className={styles.library} data-testid="library-section">
      <h2 className={visuallyHidden}>{t('home.library')}</h2>
      <LibraryGrid from={from} courses={courses} collections={collections} />
    </section>
  );
}

/** Where learners on their own get more to learn. */
export function ContentLibraryButton() {
  const { t } = useTexts();
  // The outer strip is fixed to the window, while the row inside it is as wide as the column of
  // cards, so the button lines up with them on wide screens.
  return (
    <div className={styles.moreStrip}>
      <div className={styles.moreRow}>
        <IconButton
          type="button"
          variant="light"
          icon={PlusIcon}
          iconSize="lg"
          aria-label={t('content-library.title')}
          className={styles.more}
          onClick={() => __router.navigate('contentLibrary', {})}
          testId="ContentLibraryButton"
        />
      </div>
    </div>
  );
}

/** All that there is for the learner. */
export const LibraryTab = memo(function LibraryTab() {
  // With memo and no props, a render of the parent stops here; the tab follows its own selector
  // and contexts.
  const isOnTheirOwn = useSelector(({ user }: RootState) => userSelectors.isIndividualLearner(user));
  // The button stands outside the provider: it neither waits for loading nor depends on the
  // counts. Being inside the slot, it comes and goes with it.
  return (
    <div className={styles.column}>
      <HomeSearchBar />
      <SearchSlot>
        <HomeWidgetsProvider placeholder={<HomeEmptyState />}>
          <LibraryContent from="home" />
        </HomeWidgetsProvider>
        {isOnTheirOwn && <ContentLibraryButton />}
      </SearchSlot>
    </div>
  );
});
