import { loadEarlyFeatures } from '../loadFeatures';
import { routeRecords } from '../routes/records';
import { whenIdle } from '../whenIdle';
import { Navigation } from './AppLayout';

const load = () =>
  loadEarlyFeatures()
    .then(() => Promise.all([Navigation.preload(), routeRecords.home.component.preload?.()]))
    // It is asked for again when it is needed.
    .catch(() => undefined);

/** Where a redirect may lead at any time loads while nothing else does: by then the connection may be lost. */
export function loadAhead(): () => void {
  window.addEventListener('online', load);
  whenIdle(load);
  return () => window.removeEventListener('online', load);
}
