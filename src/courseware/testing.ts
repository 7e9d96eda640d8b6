/*
 * Builds a state for tests from the few parts that a test cares about. Whatever is left out comes
 * from the initial state of its slice, and whatever is given is spread over it.
 */
import { initialConfigState } from '@/core/config/state';
import { initialNavigationState, initialSplitViewLayoutState, type NavigationState } from '@/core/router/state';
import type { RootState } from '@/core/store/state';
import { initialOfflineState, type OfflineState } from '@/courseware/offline/state';
import { type ApplicationSettings, initialUserState } from '@/session/user/state';
import { type CollectionsState, initialCollectionsState } from './collections/state';
import { type CoursesState, initialCoursesState } from './courses/state';
import { initialLessonsState, type LessonsState } from './lessons/state';
import { initialPlaylistsState, type PlaylistsState } from './playlists/state';
import { initialSlideProgressState, type SlideProgressState } from './slideProgress/state';

/**
 * Most parts are partial and are merged with their defaults. `offline` and `slideProgress` replace
 * the initial state as a whole, so they have to be complete.
 */
type Contents = {
  collections?: Partial<CollectionsState>;
  courses?: Partial<CoursesState>;
  lessons?: Partial<LessonsState>;
  playlists?: Partial<PlaylistsState>;
  offline?: OfflineState;
  navigation?: Partial<NavigationState>;
  slideProgress?: SlideProgressState;
  roles?: string[];
  content?: Partial<ApplicationSettings['content']>;
  lessonCompletedDates?: string[];
};

/** The part of the state that the rules of courseware read, for a learner who may learn at weekends. */
export function stateWith(contents: Contents = {}): RootState {
  const {
    collections,
    courses,
    lessons,
    playlists,
    offline,
    navigation,
    slideProgress = initialSlideProgressState,
    roles = [],
    content,
    lessonCompletedDates = [],
  } = contents;
  // Taken out so that the nested settings can be spread level by level; overriding `ks` directly
  // would drop its other defaults.
  const { ks } = initialUserState;
  // The cast is needed because only some slices are filled. A rule that reads another slice, such
  // as `search`, finds undefined.
  return {
    slideProgress,
    courseware: {
      collections: { ...initialCollectionsState, ...collections },
      courses: { ...initialCoursesState, ...courses },
      lessons: { ...initialLessonsState, ...lessons },
      playlists: { ...initialPlaylistsState, ...playlists },
    },
    offline: offline ?? initialOfflineState,
    navigation: { ...initialNavigationState, ...navigation },
    splitViewLayout: initialSplitViewLayoutState,
    config: initialConfigState,
    user: {
      ...initialUserState,
      roles,
      ks: { ...ks, lessonCompletedDates, content: { ...ks.content, lessonOnWeekends: true, ...content } },
    },
  } as RootState;
}
