/*
 * Builds the messages that open and close the loading dialog and set its state; the reducer next
 * to it turns them into store state.
 */
import { actionCreator } from '@/core/store/actions';
import type { LessonDialogState } from './state';

export const lessonDialogActions = {
  openLessonLoadingDialog: actionCreator('OPEN_LESSON_LOADING_DIALOG', (title: string) => ({ title })),
  closeLessonLoadingDialog: actionCreator('CLOSE_LESSON_LOADING_DIALOG'),
  setLessonLoadingDialogState: actionCreator(
    'SET_LESSON_LOADING_DIALOG_STATE',
    (state: LessonDialogState['loadingDialogState']) => ({ state }),
  ),
};
