export type LessonDialogState = {
  loadingDialogIsOpen: boolean;
  loadingDialogTitle: string;
  /** "timeout" once loading takes long enough to offer a way out. */
  loadingDialogState: 'loading' | 'timeout';
  /** In milliseconds since the epoch. */
  loadingDialogOpenTimestamp: number;
};

export const lessonDialogInitialState: LessonDialogState = {
  loadingDialogIsOpen: false,
  loadingDialogTitle: '',
  loadingDialogState: 'loading',
  loadingDialogOpenTimestamp: 0,
};

declare module '@/core/store/state' {
  interface RootState {
    lessonDialog: LessonDialogState;
  }
}
