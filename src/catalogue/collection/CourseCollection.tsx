/*
 * Shows one collection of courses from the store, its title and description above the tab of its
 * cards. It dispatches nothing itself, so what appears depends on what the store holds: the
 * collection, a loading sign, or nothing. The exported version is wrapped in withCoursewareError,
 * which receives a selector for the fetch error of the same route id.
 */
import { useSelector } from 'react-redux';
import type { RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { Loading } from '@/design/feedback/Loading';
import { group } from '../course/Course.css';
import { CourseCardsTab, CourseGroupType } from '../course/CourseCardsTab';
import { CoursewareAbout } from '../course/CoursewareAbout';

/** Courses that belong together. */
export function CollectionComponent({ params: { id } }: { params: RouteParams<'courseCollection'> }) {
  const collection = useSelector((state: RootState) => collectionSelectors.getCollection(id, state));
  // This flag belongs to the collections state as a whole and is not kept by id.
  const isLoading = useSelector(({ courseware }: RootState) => courseware.collections.fetchCollectionsLoading);
  // A collection already in the store stays on screen while a fetch runs. With neither a
  // collection nor a fetch this returns false, which React draws as nothing.
  if (!collection) return isLoading && <Loading my={4} />;
  return (
    <div className={group}>
      <CoursewareAbout title={collection.title} description={collection.description} testId="collectionTitle" />
      <CourseCardsTab courseGroup={collection} courseGroupType={CourseGroupType.collection} />
    </div>
  );
}

export const CourseCollection = withCoursewareError<'courseCollection'>(CollectionComponent, {
  errorSelector: (state, { id }) => collectionSelectors.getFetchErrorCode(state, id),
});
