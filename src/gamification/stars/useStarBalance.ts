/*
 * Gathers what a view needs to know about the balance: whether to show it, whether it is known,
 * and the number.
 */
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { starSelectors } from './selectors';

/**
 * Three selectors with plain results cause a render only if one of them changes. A single one that
 * built an object would do so after every action.
 */
export const useStarBalance = () => ({
  shouldShowStarBalance: useSelector(starSelectors.shouldShowStarBalance),
  isKnown: useSelector(({ star }: RootState) => starSelectors.isBalanceKnown(star)),
  balance: useSelector(({ star }: RootState) => starSelectors.getDisplayedStarBalance(star)),
});
