/**
 * Shapes the performance slice: one flat list of courses with what is done and what there is in
 * each, and the paging that fills it. Page n takes the places from (n - 1) × `pageSize`, so a
 * change of size needs a fresh start.
 */
export type CoursePerformance = {
  courseId: string;
  courseTitle: string;
  lessonsCompleted: number;
  lessonsTotal: number;
  documentsOpened: number;
  documentsTotal: number;
  starsEarned: number;
  starsTotal: number;
};

export type PerformanceState = {
  coursePerformances: CoursePerformance[];
  /** -1 until the first page has arrived. */
  totalCoursePerformances: number;
  isFetching: boolean;
  /** The next page to ask for. */
  currentPage: number;
  pageSize: number;
};

export const initialPerformanceState: PerformanceState = {
  coursePerformances: [],
  totalCoursePerformances: -1,
  isFetching: false,
  currentPage: 1,
  pageSize: 25,
};

declare module '@/core/store/state' {
  interface RootState {
    performance: PerformanceState;
  }
}
