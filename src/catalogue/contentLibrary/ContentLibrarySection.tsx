/*
 * Draws one section of the library as a grid of course cards that grows as the learner scrolls.
 * The section id from the route selects the section in the store and is sent with each page that
 * is asked for. List and status share the store's loading and error state, so a failed page can be
 * asked for again below the grid.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useRouteParams } from '@/core/router/hooks';
import { COURSES_PER_PAGE, contentLibraryActions } from '@/courseware/contentLibrary/actions';
import { contentLibraryLookup, contentLibrarySelectors } from '@/courseware/contentLibrary/selectors';
import { EndlessList } from '@/design/lists/EndlessList';
import { CardGrid } from '../cards/CardGrid';
import { ContentLibraryLayout } from './ContentLibraryLayout';
import { LibraryCourseCard } from './LibraryCourseCard';
import { LibraryStatus } from './LibraryStatus';
import * as styles from './library.css';

/** All courses of a section. */
export function ContentLibrarySection() {
  const { sectionId } = useRouteParams<'contentLibrarySection'>();
  const dispatch = useDispatch();
  // The section is read below without a check, so this selector has to give an object with courses
  // and a name for any id the route can carry.
  const section = useSelector(contentLibraryLookup.getSection(sectionId));
  const { items, totalCount } = section.courses;
  const isLoading = useSelector(contentLibrarySelectors.getIsLoading);
  const error = useSelector(contentLibrarySelectors.getError);
  const load = (page: number) => dispatch(contentLibraryActions.fetchSection(sectionId, page));
  // The next page follows from the full pages held, so a partly filled page is asked for again. If
  // a page had 10 courses, 25 held would give floor(25 / 10) + 1 = 3, the page that holds courses
  // 21 to 30.
  const loadNext = () => load(Math.floor(items.length / COURSES_PER_PAGE) + 1);
  return (
    <ContentLibraryLayout title={section.name} action="go-back">
      {(scrollElement) => (
        <>
          <CardGrid className={styles.grid} testId="library-section-grid">
            <EndlessList
              items={items}
              pageSize={COURSES_PER_PAGE}
              loadPage={load}
              hasMore={items.length < totalCount}
              isLoading={isLoading}
              hasFailed={Boolean(error)}
              scrollElement={scrollElement}
            >
              {(course) => <LibraryCourseCard course={course} sectionId={sectionId} headingLevel="h2" />}
            </EndlessList>
          </CardGrid>
          <LibraryStatus count={items.length} totalCount={totalCount} onRetry={loadNext} />
        </>
      )}
    </ContentLibraryLayout>
  );
}
