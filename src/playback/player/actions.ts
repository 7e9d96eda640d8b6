/*
 * Declares the actions by which the app's screens and the lesson player talk over the store. Some
 * only change the player's state in the reducer. goToSlideIndex, closePellum and toggleHeader
 * carry a lesson id instead: the watchers in workflows.ts take them and pass them to the player
 * that runs under that id.
 */
import { actionCreator } from '@/core/store/actions';
import type { HeaderMode } from './PellumBridge';

export const pellumActions = {
  closePellum: actionCreator('CLOSE_PELLUM', (lessonId: string) => ({ lessonId })),
  setQuizOpen: actionCreator('SET_QUIZ_OPEN', (isOpen: boolean) => ({ isOpen })),
  /** The element that the player's frame goes into is there. */
  domIsReady: actionCreator('DOM_IS_READY', () => ({})),
  setLastCompletedSlideIndex: actionCreator('SET_LAST_COMPLETED_SLIDE_INDEX', (index: number) => ({ index })),
  goToSlideIndex: actionCreator('GO_TO_SLIDE_INDEX', (lessonId: string, index: number) => ({ lessonId, index })),
  setSlideIndex: actionCreator('SET_SLIDE_INDEX', (index: number) => ({ index })),
  disableNavigation: actionCreator('DISABLE_NAVIGATION', () => ({})),
  enableNavigation: actionCreator('ENABLE_NAVIGATION', () => ({})),
  setIsOpenMenu: actionCreator('SET_IS_OPEN_MENU', (isOpen: boolean) => ({ isOpen })),
  toggleHeader: actionCreator('TOGGLE_HEADER', (lessonId: string, mode: HeaderMode) => ({ lessonId, mode })),
};
