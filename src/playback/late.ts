/*
 * Hands on the offline download workflow as a list of watchers.
 */
import { downloadWatchers } from './offline/workflows';

export const watchers = [downloadWatchers];
