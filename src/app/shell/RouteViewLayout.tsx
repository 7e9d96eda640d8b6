import { useEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { ViewHeadContext } from '@/core/layout/contexts';
import type { RouteMatch } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { userSelectors } from '@/session/user/selectors';
import { routeLayoutSelectors } from '../routes/layoutSelectors';
import { RouteScreen } from './RouteScreen';
import { ViewBody, ViewHead } from './ViewHead';

/** A host platform that brings its own learners keeps its own page title. */
function usePageTitle(title: string) {
  const isHosted = useSelector(userSelectors.getProvisioningType) === 'external';
  useEffect(() => {
    if (!isHosted) document.title = title ? `Kestova · ${title}` : 'Kestova ';
  }, [title, isHosted]);
}

/** A screen that stands alone, below a head with its title. */
export function RouteViewLayout({ match: { routeName, params }, match }: { match: RouteMatch }) {
  // Titles are looked up anew when the language changes.
  useTexts();
  const [isViewHeadSubtle, setIsViewHeadSubtle] = useState(true);
  const title = useSelector(routeLayoutSelectors.getTitle(routeName, isViewHeadSubtle, params));
  const viewHeadType = useSelector(routeLayoutSelectors.getViewHeadType(routeName));
  usePageTitle(title);

  const viewHead = useMemo(
    () => ({ title, viewHeadType, viewHeadTextColor: 'white', isViewHeadSubtle, setIsViewHeadSubtle }),
    [title, viewHeadType, isViewHeadSubtle],
  );
  return (
    <ViewHeadContext value={viewHead}>
      <ViewHead />
      <ViewBody>
        <RouteScreen match={match} />
      </ViewBody>
    </ViewHeadContext>
  );
}
