import { componentStyle } from '@/design/theme/layers.css';

/** The dialogs stand after it in the page: however high something lies in here, they lie above. */
export const layout = componentStyle(
  { position: 'fixed', inset: 0, isolation: 'isolate', overflow: 'hidden' },
  'AppLayout',
);
