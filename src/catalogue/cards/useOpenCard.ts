import type { RouteMatch } from '@/core/router/routes';
import { createUrl } from '@/core/router/routes';
import { trackingPlan } from '@/core/tracking/tracking';
import type { HomeSectionType } from '@/courseware/home/state';
import { useQdzContext } from '@/design/utilities/QdzContext';

/** Where a card stands. */
export type CardPlace = {
  /** What the learner was looking at: "home", "view-all", … */
  from: string;
  sectionName: HomeSectionType;
  sectionIndex: number;
  className?: string;
};

type Entity = 'Course' | 'Course Collection' | 'Playlist' | 'Rapid Refresh';

/** What a press on a card does. `explainLock` takes the place of the way there. */
export function useOpenCard({ from, sectionName, sectionIndex }: CardPlace) {
  const { openWebview } = useQdzContext();
  return (entity: Entity, match: RouteMatch, explainLock?: () => void) => {
    trackingPlan.clickCard({ from, entity, section_index: sectionIndex, section_name: sectionName });
    if (explainLock) explainLock();
    else if (!openWebview(createUrl(match))) __router.navigate(match.routeName, match.params);
  };
}
