import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { featureFlagActions } from './actions';
import { getAllFeatureFlags } from './selectors';

/** Whether each flag is on. What is missing or out of date is asked for; until the answer comes, the old value holds. */
export function useFeatureFlags(keys: string[]): boolean[] {
  const flags = useSelector(getAllFeatureFlags);
  const dispatch = useDispatch();
  const staleCount = keys.filter((key) => (flags[key]?.expiry ?? 0) <= Date.now()).length;
  useEffect(() => {
    if (staleCount) dispatch(featureFlagActions.fetchFeatureFlags());
  }, [staleCount, dispatch]);
  return keys.map((key) => flags[key]?.enabled ?? false);
}
