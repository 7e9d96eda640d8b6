import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { userSelectors } from '@/session/user/selectors';
import { starSelectors } from './selectors';

export const useStarBalance = () => ({
  shouldShowStarBalance: useSelector(userSelectors.shouldShowStarBalance),
  balance: useSelector(({ star }: RootState) => starSelectors.getDisplayedStarBalance(star)),
});
