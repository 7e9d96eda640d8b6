import { stopLoadingOnFailure } from '@/courseware/loading/workflows';
import { slideProgressWatchers } from '@/playback/slideProgress/workflows';
import { splitViewDetailWatchers } from './routes/splitViewDetail';
import type { WatcherList } from './watchLists';

/** What only a signed-in learner needs. */
export const learnerWorkflows: WatcherList[] = [splitViewDetailWatchers, slideProgressWatchers, stopLoadingOnFailure];
