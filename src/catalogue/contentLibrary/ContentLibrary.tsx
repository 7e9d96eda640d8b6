/*
 * Draws the front page of the content library as an endless list of sections, each a row of course
 * cards. The layout hands its scrolling element to the content, which gives it to the list so that
 * further pages load as the learner scrolls. Sections, total, loading and error come from the
 * store, and each load is a dispatched page number. The status below the list reads the same state
 * and offers a retry for the page that is missing.
 */
import { useDispatch, useSelector } from 'react-redux';
import { withoutRepeats } from '@/core/requests/pages';
import { routeUrls } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { contentLibraryActions, SECTIONS_PER_PAGE } from '@/courseware/contentLibrary/actions';
import { contentLibrarySelectors } from '@/courseware/contentLibrary/selectors';
import type { LibrarySection } from '@/courseware/contentLibrary/state';
import { EndlessList } from '@/design/lists/EndlessList';
import { CardRow } from '../cards/CardRow';
import { ContentLibraryLayout } from './ContentLibraryLayout';
import { LibraryCourseCard } from './LibraryCourseCard';
import { LibraryStatus } from './LibraryStatus';

function LibrarySectionRow({ section: { id, name, courses } }: { section: LibrarySection }) {
  // The same filtered list is counted and drawn, so the count of the row agrees with its cards,
  // whose React keys must be unique.
  const items = withoutRepeats(courses.items);
  return (
    <CardRow
      title={name}
      count={items.length}
      all={routeUrls.contentLibrarySection.create({ sectionId: id })}
      testId={id}
    >
      {items.map((course) => (
        <LibraryCourseCard key={course.id} course={course} />
      ))}
    </CardRow>
  );
}

/**
 * This is a component of its own because the scroll element exists only inside the layout's render
 * function, where hooks can't be called.
 */
function ContentLibraryContent({ scrollElement }: { scrollElement: HTMLElement | null }) {
  const dispatch = useDispatch();
  const { items, totalCount } = useSelector(contentLibrarySelectors.getSections);
  const isLoading = useSelector(contentLibrarySelectors.getIsLoading);
  const error = useSelector(contentLibrarySelectors.getError);
  const load = (page: number) => dispatch(contentLibraryActions.fetchSections(page));
  // Pages count from 1, and the next one follows from the full pages already held. If a page had
  // 10 sections, 20 held would give floor(20 / 10) + 1 = 3, and none held would give page 1.
  const loadNext = () => load(Math.floor(items.length / SECTIONS_PER_PAGE) + 1);
  return (
    <>
      <EndlessList
        items={items}
        pageSize={SECTIONS_PER_PAGE}
        loadPage={load}
        hasMore={items.length < totalCount}
        isLoading={isLoading}
        hasFailed={Boolean(error)}
        scrollElement={scrollElement}
      >
        {(section) => <LibrarySectionRow section={section} />}
      </EndlessList>
      <LibraryStatus count={items.length} totalCount={totalCount} onRetry={loadNext} />
    </>
  );
}

/** The sections of the library, each with its first courses. */
export function ContentLibrary() {
  // Closing this page goes to home, unlike a section page, which goes back.
  const { t } = useTexts();
  return (
    <ContentLibraryLayout title={t('content-library.title')} action="close">
      {(scrollElement) => <ContentLibraryContent scrollElement={scrollElement} />}
    </ContentLibraryLayout>
  );
}
