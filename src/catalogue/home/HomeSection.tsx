/*
 * Gives one section of home a page of its own. The section comes from the route, useSectionCards
 * says how many cards it has and whether it may be seen, and placeholders hold the grid until the
 * cards are drawn bit by bit.
 */
import type { RouteParams } from '@/core/router/routes';
import { homeSectionTitles } from '@/courseware/home/selectors';
import type { HomeSectionType } from '@/courseware/home/state';
import { GradualList } from '@/design/lists/GradualList';
import { Delayed } from '@/design/motion/Delayed';
import { visuallyHidden } from '@/design/theme/visuallyHidden.css';
import { CardGrid, PlaceholderGrid } from '../cards/CardGrid';
import * as styles from './home.css';
import { useSectionCards } from './sectionCards';

/** Everything that a section of the home screen holds. */
export function HomeSection({ params }: { params: RouteParams<'homeSection'> }) {
  // The cast checks nothing at run time: whatever the route holds goes on to the hook and to the
  // title.
  const sectionType = params.sectionType as HomeSectionType;
  // No third argument here, where the rows on home pass MOST_CARDS.
  const { count, isShown, cards } = useSectionCards(sectionType, 'view-all');
  // Stands after the hook, which has to run on each render.
  if (!isShown || !count) return null;
  return (
    <div className={styles.page}>
      <h2 className={visuallyHidden}>{homeSectionTitles.getSectionTitle(sectionType)}</h2>
      <Delayed ms={400} name="Grid" fallback={<PlaceholderGrid numOfCards={count} atMost={4} />}>
        <CardGrid testId={`${sectionType}-grid`}>
          <GradualList items={cards()}>{(card) => card}</GradualList>
        </CardGrid>
      </Delayed>
    </div>
  );
}
