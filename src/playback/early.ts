/*
 * Gathers the reducers, workflows and routes that the playback feature loads through its `early`
 * import. The keys of `reducers` match the slices whose initial states the feature declares.
 */
import { interactionWatchers } from './interactions/workflows';
import { lessonPlayRoutes } from './lessonPlay/routes';
import { lessonRoadWatchers } from './lessonRoad/workflows';
import { lessonDialogReducer } from './loadingDialog/reducer';
import { offlineReducer } from './offline/reducer';
import { pellumReducer } from './player/reducer';
import { playerWatchers } from './player/workflows';

export const reducers = {
  offline: offlineReducer,
  pellum: pellumReducer,
  lessonDialog: lessonDialogReducer,
};

export const watchers = [interactionWatchers, lessonRoadWatchers, playerWatchers];

export const routes = lessonPlayRoutes;
