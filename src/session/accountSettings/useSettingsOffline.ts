import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';

/** Returns to the settings when there is no connection: what the screen does needs one. */
export function useSettingsOffline() {
  const isOnline = useSelector(configSelectors.isOnline);
  useEffect(() => {
    if (!isOnline) __router.navigate('accountSettings', {}, true);
  }, [isOnline]);
}
