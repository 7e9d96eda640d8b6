import { configActions } from '@/core/config/actions';
import { platform } from '@/core/device/platform';
import { AppEventBus } from '@/core/eventBus';
import { Monitoring } from '@/core/monitoring/monitoring';
import { getCurrentLocation } from '@/core/router/location';
import type { RouteName } from '@/core/router/routes';
import { delay, put, select, takeLatest } from '@/core/store/effects';
import type { RootState } from '@/core/store/state';
import { recordOf } from '@/core/utilities';
import { isCourseOnDevice } from '@/courseware/courses/records';
import { isLessonOnDevice } from '@/courseware/lessons/records';
import { lessonSelectors } from '@/courseware/lessons/selectors';

/** Without a connection these show only what is on the device. */
const isThere: { [Name in RouteName]?: (id: string, state: RootState) => boolean } = {
  courseCollection: (id, { courseware, offline }) =>
    Boolean(recordOf(platform.isWeb() ? courseware.collections.items : offline.courseware.collections, id)),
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

/** Whoever plays a lesson, or reads what came of it, is left in peace. */
const isBusy = (state: RootState) => state.pellum.isOpen || lessonSelectors.getIsSummaryDialogOpen(state);

/** What the learner looks at is of no use without a line. */
const isStranded = (state: RootState) => !isBusy(state) && !canStay(state);

/** Phones have no line for a moment when they wake or change from one network to another. */
export const MOMENT = 5000;

/** The connection has come or gone. Its return ends the wait of those who have lost it. */
function* onlineChangeSaga({ payload: { online, wasOnline } }: ReturnType<typeof configActions.setOnline>) {
  if (online) {
    if (wasOnline) return;
    AppEventBus.emit('line-back');
    if (!(yield* select(isBusy))) loadAgain();
    return;
  }
  const wasStranded = yield* select(isStranded);
  yield* delay(MOMENT);
  yield* put(configActions.setCutOff());
  // The learner may have gone on meanwhile.
  if (wasStranded && (yield* select(isStranded))) __router.navigate('home', {}, true);
}

export function* connectionWatchers() {
  yield* takeLatest(configActions.setOnline, onlineChangeSaga);
}
