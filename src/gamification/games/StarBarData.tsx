import type { ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { NoAccessRestrictionMessage } from '@/design/access/NoAccessRestrictionMessage';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { CentredLoading } from '@/design/feedback/Loading';
import { gameActions } from './actions';
import { gameSelectors } from './selectors';

/** Nobody reads that there are no prizes before the back end has said so, or plays what is switched off. */
export function StarBarData({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const { isKnown, loading } = useSelector(({ game }: RootState) => game);
  const isAskedFor = useSelector(gameSelectors.isAskedFor);
  const isOn = useSelector(gameSelectors.isGameOn);
  if (isKnown || !isAskedFor) return isOn ? children : <NoAccessRestrictionMessage />;
  return loading ? <CentredLoading /> : <LoadFailure onRetry={() => dispatch(gameActions.fetchGameData())} />;
}
