import { configActions } from '@/core/config/actions';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { getCurrentLocation } from '@/core/router/location';
import type { RouteName } from '@/core/router/routes';
import { select, takeEvery } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { collectionSelectors } from '@/courseware/collections/selectors';
import { isCourseOnDevice } from '@/courseware/courses/records';
import { isLessonOnDevice } from '@/courseware/lessons/records';
import { lessonSelectors } from '@/courseware/lessons/selectors';

/** Without a connection these show only what is on the device. */
const isThere: { [Name in RouteName]?: (id: string, state: RootState) => boolean } = {
  courseCollection: (id, state) => Boolean(collectionSelectors.getCollection(id, state)),
  course: isCourseOnDevice,
  lesson: (id, state) => isLessonOnDevice(id, state) || Boolean(lessonSelectors.getLesson(id, state)),
  game: () => false,
};

function canStay(state: RootState): boolean {
  const { routeName, params } = __router.getOpened();
  return isThere[routeName]?.((params as { id: string }).id, state) ?? true;
}

/** The screens that the learner looks at load again what they could not. */
function loadAgain() {
  const path = getCurrentLocation();
  const match = __router.findMatch(path);
  if (match) __router.loadAgain();
  else Monitoring.captureEvent('Could not find match', 'error', { online: true, wasOnline: false, path, match });
}

/** The connection has come or gone. Whoever plays a lesson, or reads what came of it, is left in peace. */
function* onlineChangeSaga({ payload: { online, wasOnline } }: ReturnType<typeof configActions.setOnline>) {
  if (online && !wasOnline) AppEventBus.emit('line-back');
  const isPlaying = yield* select(({ pellum }) => pellum.isOpen);
  const isSummaryOpen = yield* select(lessonSelectors.getIsSummaryDialogOpen);
  if ((online && wasOnline) || isPlaying || isSummaryOpen) return;
  if (online) loadAgain();
  else if (!(yield* select(canStay))) __router.navigate('home', {}, true);
}

export function* connectionWatchers() {
  yield* takeEvery(configActions.setOnline, onlineChangeSaga);
}
