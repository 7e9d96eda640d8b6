/*
 * Reads single values of the player's state. The selectors ask for no more of the store than its
 * pellum part.
 */
import type { RootState } from '@/core/store/state';

type State = Pick<RootState, 'pellum'>;

export const pellumSelectors = {
  getSlideIndex: ({ pellum }: State) => pellum.slideIndex,
  getLastCompletedSlideIndex: ({ pellum }: State) => pellum.lastCompletedSlideIndex,
  getIsMenuOpen: ({ pellum }: State) => pellum.isMenuOpen,
  getIsOpen: ({ pellum }: State) => pellum.isOpen,
  getIsNavigationEnabled: ({ pellum }: State) => pellum.isNavigationEnabled,
};
