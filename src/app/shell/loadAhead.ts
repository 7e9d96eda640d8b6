import { loadLearnerPart } from '../loadLearnerPart';
import { routeRecords } from '../routes/records';
import { Navigation } from './AppLayout';

const load = () =>
  loadLearnerPart()
    .then(() => Promise.all([Navigation.preload(), routeRecords.home.component.preload?.()]))
    // It is asked for again when it is needed.
    .catch(() => undefined);

/** Where a redirect may lead at any time loads while nothing else does: by then the connection may be lost. */
export function loadAhead(): () => void {
  window.addEventListener('online', load);
  // Older phones don't tell when they are idle.
  if ('requestIdleCallback' in window) requestIdleCallback(load);
  else setTimeout(load, 1000);
  return () => window.removeEventListener('online', load);
}
