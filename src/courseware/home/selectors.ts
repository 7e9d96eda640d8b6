/*
 * Answers what home shows: which sections in which order, which courses could come up next, and
 * whether something needed is still missing. It joins the home state with collections, playlists
 * and progress of other parts of the store. The workflow feeds the incomplete courses and their
 * availability to `UpNextBuilder`, and its result comes back through `getUpNext`. Derived lists
 * are memoized, so they keep their identity while their inputs do.
 */
import { createSelector } from 'reselect';
import { configSelectors } from '@/core/config/selectors';
import type { RootState } from '@/core/store/state';
import type { TextKey } from '@/core/texts/keys';
import { recordOf } from '@/core/utilities';
import { isOver } from '../availability';
import { collectionSelectors } from '../collections/selectors';
import { isCourseAvailable } from '../courses/availability';
import { getCoursesProgress } from '../courses/records';
import { playlistSelectors } from '../playlists/selectors';
import type { CourseSummary } from '../records';
import { HomeSectionType, initialHomeState } from './state';

const { PlaylistsSection, CoursesCompletedSection } = HomeSectionType;

/**
 * Partial, since `BrainBoostCard` and `Banners` have no title: for them `getSectionTitle` gives an
 * empty string.
 */
const titles: Partial<Record<HomeSectionType, TextKey>> = {
  [HomeSectionType.UpNextSection]: 'home.up-next',
  [HomeSectionType.CoursesInProgressSection]: 'home.continue-learning',
  [HomeSectionType.CoursesCompletedSection]: 'common.postPill.completed',
  [HomeSectionType.PlaylistsSection]: 'playlists.title',
  [HomeSectionType.RapidRefreshSection]: 'rapid-refresh.title',
  [HomeSectionType.CoursesAndCourseCollectionsSection]: 'menu.item.courses.title',
  [HomeSectionType.CourseCollectionsSection]: 'home.collections',
};

export const homeSectionTitles = {
  getSectionTitle(sectionType: HomeSectionType): string {
    const key = recordOf(titles, sectionType);
    // Translated at the time of the call and not in the table above, which is built once when the
    // module loads.
    return key ? __l10n.t(key) : '';
  },
};

/** What else may fail on home. The quizzes there hand in their answer as they arrive. */
export const homeFailures = { getRapidRefreshError: (_state: RootState) => '' };

const getIsLoading = ({ home }: RootState) => home.isLoading;

/** What the learner has not begun, and still can. Of a new course the back end may have no progress yet. */
const getAllIncompleteCourseSummaries = createSelector(
  collectionSelectors.getAllCoursesInCollections,
  getCoursesProgress,
  ({ courseware }: RootState) => courseware.courses.withoutProgress,
  (courses, progress, withoutProgress) =>
    courses.filter(({ courseId, planning }) => {
      // With a record, both fields must be falsy: a course at 10 percent has been begun and drops
      // out. Without one, the course counts as new only if it is listed in `withoutProgress`;
      // otherwise its progress is simply unknown, and it is left out.
      const record = recordOf(progress, courseId);
      const isNew = record
        ? !record.completed && !record.percentageCompleted
        : Object.hasOwn(withoutProgress, courseId);
      // Even a course that was never begun is no use here after its end date.
      return isNew && !isOver(planning?.endDateTime);
    }),
);

export const homeSelectors = {
  getCriteriaOrder: ({ home }: RootState) => home.criteriaOrder,
  getAllIncompleteCourseSummaries,
  // Holds the outcome of the last `completeUpNext`; changes to courses or progress don't show
  // until the next one.
  getUpNext: ({ home }: RootState) => home.upNext,
  getUpNextCount: ({ home }: RootState) => home.upNext.length,
  /** All that was to do is done. */
  getIsUpNextCompleted: (state: RootState) =>
    !getIsLoading(state) &&
    !state.home.upNext.length &&
    !collectionSelectors.getCoursesInProgress(state).length &&
    collectionSelectors.getCoursesCompleted(state).length > 0,
  /** Playlists without anything left to do make room for the rest. */
  getForYouWidgets: createSelector(
    ({ home }: RootState) => home.forYouWidgets,
    playlistSelectors.getIncompletePlaylists,
    (widgets, incomplete) => {
      // One incomplete playlist is enough to leave the order as it came.
      if (incomplete.length || !widgets.includes(PlaylistsSection)) return [...widgets];
      // The playlists move to just before the completed courses. The default order becomes in
      // progress, collections, up next, playlists, completed. Without a completed section there is
      // no place to move them to, and the order stays.
      return widgets.includes(CoursesCompletedSection)
        ? widgets
            .filter((widget) => widget !== PlaylistsSection)
            .flatMap((widget) => (widget === CoursesCompletedSection ? [PlaylistsSection, widget] : widget))
        : [...widgets];
    },
  ),
  getIsLoading,
  getError: (state: RootState) =>
    state.courseware.collections.fetchCollectionsError ||
    state.courseware.playlists.fetchPlaylistsError ||
    homeFailures.getRapidRefreshError(state),
  /** Those on the device are there without a connection. */
  hasCourses: (state: RootState): boolean =>
    state.home.areCoursesKnown ||
    (!configSelectors.isOnlineOrWeb(state) && collectionSelectors.getCollectionsCount(state) > 0),
  /** Nobody knows what a list holds that has never come. */
  isListMissing(state: RootState): boolean {
    // A failed load alone is not enough: a list that came earlier can still be shown. For the
    // widgets that is told by identity, as the reducer replaces the array only when a list
    // arrives. So a reply equal to the defaults still counts as known, while a copy of the
    // defaults made elsewhere would break the test.
    const { playlists, fetchPlaylistsError } = state.courseware.playlists;
    const { areCoursesKnown, forYouWidgets, fetchForYouWidgetsError } = state.home;
    return (
      !areCoursesKnown ||
      (Boolean(fetchForYouWidgetsError) && forYouWidgets === initialHomeState.forYouWidgets) ||
      (Boolean(fetchPlaylistsError) && !playlists.length) ||
      Boolean(homeFailures.getRapidRefreshError(state))
    );
  },
  getHomeSectionTitle: (_state: RootState, props?: { sectionType: HomeSectionType }) =>
    props ? homeSectionTitles.getSectionTitle(props.sectionType) : '',
  getSelectedTabIndex: ({ home }: RootState) => home.tabIndex,
  // Takes the summaries first and returns a selector, so the workflow can apply it to the same
  // state that it took the courses from. The result is a new object on each call.
  getCoursesAvailability:
    (summaries: CourseSummary[]) =>
    (state: RootState): Record<string, boolean> => {
      const availability: Record<string, boolean> = {};
      for (const { courseId, planning } of summaries) {
        // If a course is given twice, it is available as soon as one of its summaries is: a true
        // from the first is not overwritten by the second.
        availability[courseId] ||= isCourseAvailable(
          courseId,
          planning?.startDateTime,
          planning?.endDateTime,
          state,
        ).isAvailable;
      }
      return availability;
    },
};
