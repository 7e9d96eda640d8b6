/** The `courseware` slice: each feature adds the part it owns, as it does with `RootState`. */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it by declaration merging
export interface CoursewareState {}

declare module '@/core/store/state' {
  interface RootState {
    courseware: CoursewareState;
  }
}
