/*
 * Describes what home remembers and what it starts with before any reply has come. The enums name
 * the criteria and sections that the back end sends, and the defaults let courses be ordered and
 * sections be chosen without it.
 */
import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { CourseSummary } from '../records';

/**
 * The values are compared with strings from replies, so they must match those exactly; the builder
 * treats any other as unknown.
 */
export enum UpNextCriteria {
  PublishedDate = 'PublishedDate',
  PlaylistCourseOrder = 'PlaylistCourseOrder',
  Mandatory = 'Mandatory',
  Overdue = 'Overdue',
  DueWithinSevenDays = 'DueWithinSevenDays',
  Due = 'Due',
  Availability = 'Availability',
}

export enum HomeSectionType {
  RapidRefreshSection = 'RapidRefreshSection',
  PlaylistsSection = 'PlaylistsSection',
  CourseCollectionsSection = 'CourseCollectionsSection',
  CoursesAndCourseCollectionsSection = 'CoursesAndCourseCollectionsSection',
  BrainBoostCard = 'BrainBoostCard',
  CoursesInProgressSection = 'CoursesInProgressSection',
  CoursesCompletedSection = 'CoursesCompletedSection',
  UpNextSection = 'UpNextSection',
  Banners = 'Banners',
}

/**
 * Only the widgets have a request status here. The criteria have none: if they don't come, the
 * last order simply holds.
 */
export type HomeState = RequestStatus<'fetchForYouWidgets'> & {
  isLoading: boolean;
  tabIndex: number;
  /** The groups in which courses come up next, most urgent first. */
  criteriaOrder: UpNextCriteria[][];
  forYouWidgets: HomeSectionType[];
  /**
   * Already in order, as `completeUpNext` delivered it.
   */
  upNext: CourseSummary[];
  /** The learner's courses and their progress have come at least once. */
  areCoursesKnown: boolean;
};

/**
 * Selectors compare `forYouWidgets` with this very array to tell whether a reply ever came. In the
 * default groups an optional course needs an unfinished playlist or a date of publication to come
 * up at all.
 */
export const initialHomeState: HomeState = {
  ...idleRequests('fetchForYouWidgets'),
  isLoading: false,
  tabIndex: 0,
  criteriaOrder: [
    [UpNextCriteria.Mandatory, UpNextCriteria.Overdue],
    [UpNextCriteria.Mandatory, UpNextCriteria.DueWithinSevenDays],
    [UpNextCriteria.Mandatory, UpNextCriteria.Due],
    [UpNextCriteria.Mandatory],
    [UpNextCriteria.PlaylistCourseOrder],
    [UpNextCriteria.PublishedDate],
  ],
  forYouWidgets: [
    HomeSectionType.CoursesInProgressSection,
    HomeSectionType.PlaylistsSection,
    HomeSectionType.CourseCollectionsSection,
    HomeSectionType.UpNextSection,
    HomeSectionType.CoursesCompletedSection,
  ],
  upNext: [],
  areCoursesKnown: false,
};

declare module '@/core/store/state' {
  interface RootState {
    home: HomeState;
  }
}
