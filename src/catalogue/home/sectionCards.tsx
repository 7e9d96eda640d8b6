/*
 * Describes what home sections hold and turns a section type into cards. A table maps a type to
 * its selector, the id and card of an item, and optional flags; `useSectionCards` looks the entry
 * up, subscribes to its items and visibility, and hands back a function that builds the cards.
 * Item types differ from section to section, so the table keeps them loosely typed, while the
 * `section` helper checks each entry where it is written. A type without an entry gives an empty
 * list, not an error.
 */
import { Fragment, type ReactNode } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { collectionSelectors } from '@/courseware/collections/selectors';
import type { CourseCollection } from '@/courseware/collections/state';
import { homeSelectors } from '@/courseware/home/selectors';
import { HomeSectionType } from '@/courseware/home/state';
import { playlistSelectors } from '@/courseware/playlists/selectors';
import type { CourseSummary } from '@/courseware/records';
import { rapidRefreshSelectors } from '@/gamification/rapidRefresh/selectors';
import { userSelectors } from '@/session/user/selectors';
import { CourseCard } from '../cards/CourseCard';
import { CourseCollectionCard, PlaylistCard, RapidRefreshCard } from '../cards/listCards';
import type { CardPlace } from '../cards/useOpenCard';

type CardProps = CardPlace & { showDescription: boolean };

/**
 * With `never` as the parameter type, functions for any kind of item fit in one table. The price
 * is that a caller has to cast, as `useSectionCards` does, and must pass an item only to the entry
 * whose `select` produced it.
 */
type Section = {
  select: (state: RootState) => unknown[];
  isShown?: (state: RootState) => boolean;
  /** Tells a card from the others of its section. */
  getId: (item: never) => string;
  card: (item: never, props: CardProps) => ReactNode;
  /** They are all picture. */
  areWide?: boolean;
};

/**
 * Returns its argument unchanged and exists for the types: `Item` is inferred from the entry, so a
 * `card` or `getId` that doesn't fit what `select` gives fails to compile.
 */
const section = <Item,>(definition: {
  select: (state: RootState) => Item[];
  isShown?: (state: RootState) => boolean;
  getId: (item: Item) => string;
  card: (item: Item, props: CardProps) => ReactNode;
  areWide?: boolean;
}): Section => definition;

const courses = {
  getId: ({ courseId }: CourseSummary) => courseId,
  card: (course: CourseSummary, props: CardProps) => <CourseCard course={course} {...props} />,
};

const collections = {
  areWide: true,
  getId: ({ id }: CourseCollection) => id,
  // `showDescription` is taken out here so that it isn't passed on to a card that is given only
  // its place.
  card: (collection: CourseCollection, { showDescription: _, ...place }: CardProps) => (
    <CourseCollectionCard collection={collection} {...place} />
  ),
};

/**
 * Whatever isn't a `CourseSummary` by its `typeName` is handled as a collection, so a third kind
 * of item in the mixed list would need a case of its own.
 */
const isCourse = (item: CourseSummary | CourseCollection): item is CourseSummary => item.typeName === 'CourseSummary';

/** What each section holds, on the home screen and on a page of its own. */
const sections: Partial<Record<string, Section>> = {
  [HomeSectionType.UpNextSection]: section({
    ...courses,
    select: homeSelectors.getUpNext,
    isShown: ({ user }) => userSelectors.shouldShowUpNextSection(user),
  }),
  [HomeSectionType.CoursesInProgressSection]: section({ ...courses, select: collectionSelectors.getCoursesInProgress }),
  [HomeSectionType.CoursesCompletedSection]: section({ ...courses, select: collectionSelectors.getCoursesCompleted }),
  [HomeSectionType.PlaylistsSection]: section({
    areWide: true,
    select: playlistSelectors.getSortedPlaylists,
    getId: ({ id }) => id,
    card: (playlist, { showDescription: _, ...place }) => <PlaylistCard playlist={playlist} {...place} />,
  }),
  [HomeSectionType.RapidRefreshSection]: section({
    select: rapidRefreshSelectors.getRapidRefreshItems,
    getId: ({ courseId }) => courseId,
    card: (rapidRefresh, props) => <RapidRefreshCard rapidRefresh={rapidRefresh} {...props} />,
  }),
  [HomeSectionType.CourseCollectionsSection]: section({
    ...collections,
    select: collectionSelectors.getManualCollectionsSortedByRank,
    isShown: ({ user }) => userSelectors.shouldShowCourseCollectionSection(user),
  }),
  [HomeSectionType.CoursesAndCourseCollectionsSection]: section({
    select: collectionSelectors.getCoursesAndCourseCollections,
    getId: (item) => (isCourse(item) ? courses.getId(item) : collections.getId(item)),
    card: (item, props) => (isCourse(item) ? courses.card(item, props) : collections.card(item, props)),
  }),
};

/**
 * One shared array, so that a type without an entry gives the selector the same value each time.
 */
const NONE: unknown[] = [];

/** The cards of a section, at most `limit` of them, and how many there are. */
export function useSectionCards(sectionType: HomeSectionType, from: string, limit = Number.POSITIVE_INFINITY) {
  const definition = recordOf(sections, sectionType);
  // Compared item by item, so a selector that builds a new array from the same items causes no new
  // render.
  const items = useSelector((state: RootState) => definition?.select(state) ?? NONE, shallowEqual);
  // A section without a rule of its own counts as shown, and so does an unknown type, with a count
  // of 0.
  const isShown = useSelector((state: RootState) => definition?.isShown?.(state) ?? true);
  const showDescription = !useIsMobile();
  // A function, so that a caller that needs just the count or hides the section builds no
  // elements. Without a limit, slicing to infinity keeps the whole list.
  const cards = () =>
    items.slice(0, limit).map((item, sectionIndex) => {
      const props = { from, sectionName: sectionType, sectionIndex, showDescription };
      return (
        // A course may stand in a list twice.
        // biome-ignore lint/suspicious/noArrayIndexKey: the place tells two of the same apart
        <Fragment key={`${definition?.getId(item as never)}-${sectionIndex}`}>
          {definition?.card(item as never, props)}
        </Fragment>
      );
    });
  // The count is taken before the limit: 12 items with a limit of 5 give 5 cards and a count of
  // 12, which tells the caller that there are more.
  return { count: items.length, isShown, cards, areWide: definition?.areWide };
}
