import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { userSelectors } from '@/session/user/selectors';

/** A host platform that brings its own learners keeps its own page title. */
export function usePageTitle(title: string) {
  const isHosted = useSelector(userSelectors.getProvisioningType) === 'external';
  useEffect(() => {
    if (!isHosted) document.title = title ? `Kestova · ${title}` : 'Kestova ';
  }, [title, isHosted]);
}
