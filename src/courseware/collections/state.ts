import { idleRequests, type RequestStatus } from '@/core/store/requestStatus';
import type { CourseSummary, CoursewareColors, CoursewareEntityType } from '../records';

export type CourseCollection = {
  typeName: `${CoursewareEntityType.COLLECTION}`;
  id: string;
  title: string;
  description: string;
  brandingImage?: string;
  brandingTextColor?: string;
  colors?: CoursewareColors;
  thumbnail?: string;
  courses: CourseSummary[];
  /** Put together by hand. Other collections hold one course and stand for it. */
  isManual?: boolean;
  numberOfCourse: number;
  rank: number;
  /** When it was last changed. */
  modified?: string;
};

export type LibrarySortOption = 'publishDate' | 'alphabets';

export type CollectionsState = RequestStatus<'fetchCollections'> & {
  fetchCollectionsErrorCode?: string;
  /** When a single one was asked for. */
  failedCollectionId?: string;
  currentPage: number;
  totalCount: number;
  totalCourses: number;
  items: Record<string, CourseCollection>;
  /** What the pages of the whole list have brought so far. */
  listedIds: string[];
  librarySortOption: LibrarySortOption;
};

export const initialCollectionsState: CollectionsState = {
  ...idleRequests('fetchCollections'),
  currentPage: 1,
  totalCount: 0,
  totalCourses: 0,
  items: {},
  listedIds: [],
  librarySortOption: 'publishDate',
};

declare module '@/courseware/state' {
  interface CoursewareState {
    collections: CollectionsState;
  }
}
