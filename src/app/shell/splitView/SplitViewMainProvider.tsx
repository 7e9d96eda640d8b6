/*
 * Gathers what the main pane's toolbar and screen share, and hands it down through
 * SplitViewMainContext. The title starts as the route's own, and a screen below can replace it
 * through setTitle. The result goes both to the context and to usePageTitle, so toolbar and page
 * title agree.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { SplitViewMainContext } from '@/core/layout/contexts';
import { useTexts } from '@/core/texts/useTexts';
import { colors } from '@/design/theme/colors';
import { routeLayoutSelectors } from '../../routes/layoutSelectors';
import { routeRecords } from '../../routes/records';
import type { ViewLayoutProps } from '../RouteViewLayout';
import { usePageTitle } from '../usePageTitle';

/** The route's own title, until its screen gives another. */
function useTitle(routeTitle: string) {
  // Kept together with the route title it was given under. When that changes, say from "Courses"
  // to "Search", the given title no longer matches and "Search" shows in the same render, with no
  // effect to reset it. An empty given title still wins over the route's.
  const [given, setGiven] = useState<{ title: string; routeTitle: string }>();
  const title = given?.routeTitle === routeTitle ? given.title : routeTitle;
  const setTitle = useMemo(() => (title: string) => setGiven({ title, routeTitle }), [routeTitle]);
  return { title, setTitle };
}

type Props = ViewLayoutProps & { children: ReactNode };

/** What the main pane of a split view knows about itself. */
export function SplitViewMainProvider({ match, isLeaving, onTitle, children }: Props) {
  const { routeName: mainRoute, params: mainParams } = match;
  const main = routeRecords[mainRoute].splitViewLayout?.main;
  // Titles are looked up anew when the language changes.
  useTexts();
  const { title, setTitle } = useTitle(useSelector(routeLayoutSelectors.getSplitViewTitle(match)));
  usePageTitle({ title, untitled: 'Welcome to Kestova', isLeaving, onTitle });
  const toolbarTextColor = useSelector(routeLayoutSelectors.getSplitViewToolbarTextColor(match));
  const toolbarBackground = useSelector(routeLayoutSelectors.getSplitViewToolbarBackground(match));
  // Readers of the context render again for each new object. Params count by identity, so an equal
  // copy also makes a new value.
  const value = useMemo(
    () => ({
      mainRoute,
      mainParams,
      title,
      setTitle,
      toolbarBehaviour: main?.toolbarBehaviour ?? ('transparent' as const),
      hasFullPicture: main?.hasFullPicture,
      toolbarTextColor,
      toolbarBackgroundColor: colors.navy,
      toolbarBackground,
      backButtonStyles: main?.backButtonStyles,
    }),
    [mainRoute, mainParams, title, setTitle, main, toolbarTextColor, toolbarBackground],
  );
  return <SplitViewMainContext value={value}>{children}</SplitViewMainContext>;
}
