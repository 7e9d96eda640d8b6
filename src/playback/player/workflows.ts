/*
 * Carries out what screens ask of a running player. The watchers hand each action to a workflow,
 * which finds the player by lesson id in playerRegistry and calls it directly. getPlayer throws
 * for an id it doesn't know, so each workflow asks hasPlayer first.
 */
import { select, takeLatest } from '@/core/store/effects';
import { pellumActions } from './actions';
import { playerRegistry } from './playerRegistry';
import { pellumSelectors } from './selectors';

type Command<Name extends keyof typeof pellumActions> = ReturnType<(typeof pellumActions)[Name]>;

/** What the app's screens ask of the player that runs. */
function* goToSlideIndexWorkflow({ payload: { lessonId, index } }: Command<'goToSlideIndex'>) {
  // Compared with the slide index in the store: when that is 4 already, a wish to go to 4 never
  // reaches the player.
  const isThere = (yield* select(pellumSelectors.getSlideIndex)) === index;
  if (!isThere && playerRegistry.hasPlayer(lessonId)) playerRegistry.getPlayer(lessonId).goToPage(index);
}

function closePellumWorkflow({ payload: { lessonId } }: Command<'closePellum'>) {
  if (playerRegistry.hasPlayer(lessonId)) playerRegistry.getPlayer(lessonId).leave();
  // The lesson was still on its way.
  else __router.navigate('lesson', { id: lessonId }, true);
}

function toggleHeaderWorkflow({ payload: { lessonId, mode } }: Command<'toggleHeader'>) {
  if (playerRegistry.hasPlayer(lessonId)) playerRegistry.getPlayer(lessonId).toggleHeader(mode);
}

export function* playerWatchers() {
  yield* takeLatest(pellumActions.goToSlideIndex, goToSlideIndexWorkflow);
  yield* takeLatest(pellumActions.closePellum, closePellumWorkflow);
  yield* takeLatest(pellumActions.toggleHeader, toggleHeaderWorkflow);
}
