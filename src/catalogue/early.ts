/*
 * Joins the route lists of the catalogue's areas into one flat array and puts the search watchers
 * beside it, so that a single import of this module brings both.
 */
import { collectionRoutes } from './collection/routes';
import { courseRoutes } from './course/routes';
import { documentRoutes } from './document/routes';
import { homeRoutes } from './home/routes';
import { lessonRoutes } from './lesson/routes';
import { playlistRoutes } from './playlist/routes';
import { searchRoutes } from './search/routes';
import { searchWatchers } from './search/workflows';

export const watchers = [searchWatchers];

export const routes = [
  ...homeRoutes,
  ...searchRoutes,
  ...collectionRoutes,
  ...playlistRoutes,
  ...courseRoutes,
  ...documentRoutes,
  ...lessonRoutes,
];
