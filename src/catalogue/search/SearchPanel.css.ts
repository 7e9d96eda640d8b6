/*
 * Lays out a recent search term from the start edge.
 */
import { screenStyle } from '@/design/theme/layers.css';

export const recentTerm = screenStyle(
  { justifyContent: 'flex-start', padding: 8, textAlign: 'start' },
  'RecentSearchItem',
);
