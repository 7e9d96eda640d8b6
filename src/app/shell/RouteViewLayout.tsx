/*
 * Draws a route's screen below a head, the two joined through ViewHeadContext. The title comes
 * from the store by route name, params and the subtle flag. ViewHead reads it from the context and
 * writes the flag back, which looks the title up again.
 */
import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { ViewHeadContext } from '@/core/layout/contexts';
import type { RouteMatch } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { routeLayoutSelectors } from '../routes/layoutSelectors';
import { RouteScreen } from './RouteScreen';
import { usePageTitle } from './usePageTitle';
import { ViewBody, ViewHead } from './ViewHead';

export type ViewLayoutProps = {
  match: RouteMatch;
  isLeaving: boolean;
  /** Hears how the view is called. */
  onTitle: (title: string) => void;
};

/** A screen that stands alone, below a head with its title. */
export function RouteViewLayout({ match, isLeaving, onTitle }: ViewLayoutProps) {
  const { routeName, params } = match;
  // Titles are looked up anew when the language changes.
  useTexts();
  // Only a starting value: ViewHead sets it in a layout effect to whether its type is 'subtle', so
  // it is settled before the first paint.
  const [isViewHeadSubtle, setIsViewHeadSubtle] = useState(true);
  const title = useSelector(routeLayoutSelectors.getTitle(routeName, isViewHeadSubtle, params));
  const viewHeadType = useSelector(routeLayoutSelectors.getViewHeadType(routeName));
  usePageTitle({ title, untitled: 'Kestova ', isLeaving, onTitle });

  // Kept between renders, since a new object would render every reader of the context again.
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
