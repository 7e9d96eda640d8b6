/*
 * Gathers how many items the sections of home hold and decides what stands below them. Sections
 * call useWidgetCount, which writes into the provider's state through context; one count above
 * zero brings MissingLists, otherwise the placeholder shows. While home is loading, the sections
 * are not mounted.
 */
import { createContext, type ReactNode, useCallback, useContext, useLayoutEffect, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { homeSelectors } from '@/courseware/home/selectors';
import type { HomeSectionType } from '@/courseware/home/state';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { MissingLists } from './HomeEmptyState';

/**
 * A section without a key has not reported yet, which counts the same as having nothing.
 */
type WidgetCount = Partial<Record<HomeSectionType, number>>;

/**
 * The default serves sections drawn without a provider: their reports go nowhere and they render
 * as usual.
 */
export const HomeWidgetsContext = createContext({
  widgetCount: {} as WidgetCount,
  setWidgetCount: (_sectionType: HomeSectionType, _count: number): void => undefined,
});

/** Each section says how many items it has, also one that is hidden: before anything is seen, or "nothing here" would be. */
export function useWidgetCount(sectionType: HomeSectionType, count: number): void {
  const { setWidgetCount } = useContext(HomeWidgetsContext);
  // A state change in a layout effect is rendered before the browser paints, so the first guess
  // from an empty record is not seen.
  useLayoutEffect(() => setWidgetCount(sectionType, count), [setWidgetCount, sectionType, count]);
}

/** Below sections that hold nothing at all stands the placeholder. */
export function HomeWidgetsProvider({ placeholder, children }: { placeholder: ReactNode; children: ReactNode }) {
  const isLoading = useSelector(homeSelectors.getIsLoading);
  const [widgetCount, setCounts] = useState<WidgetCount>({});
  // Builds on the latest counts, as several sections report in one go and would otherwise
  // overwrite each other. Its identity must stay the same: it is a dependency of the sections'
  // effect, and a new function on each render would report, render and report again without end.
  const setWidgetCount = useCallback(
    (sectionType: HomeSectionType, count: number) => setCounts((counts) => ({ ...counts, [sectionType]: count })),
    [],
  );
  const widgets = useMemo(() => ({ widgetCount, setWidgetCount }), [widgetCount, setWidgetCount]);
  if (isLoading) return <LoadingIndicator />;
  // With counts of 0 and 3 MissingLists is drawn; with none, or only zeros, the placeholder.
  return (
    <HomeWidgetsContext value={widgets}>
      {children}
      {Object.values(widgetCount).some((count) => count > 0) ? <MissingLists /> : placeholder}
    </HomeWidgetsContext>
  );
}
