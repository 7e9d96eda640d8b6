import type { RouteParams } from '@/core/router/routes';
import type { HomeSectionType } from '@/courseware/home/state';
import { Delayed } from '@/design/motion/Delayed';
import { CardGrid } from '../cards/CardGrid';
import { PlaceholderCard } from '../cards/CardShell';
import * as styles from './home.css';
import { useSectionCards } from './sectionCards';

const MOST_PLACEHOLDERS = 4;

const HomeSectionPlaceholderGrid = ({ numOfCards }: { numOfCards: number }) => (
  <CardGrid>
    {Array.from({ length: Math.min(numOfCards, MOST_PLACEHOLDERS) }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      <PlaceholderCard key={index} id="placeholder" />
    ))}
  </CardGrid>
);

/** Everything that a section of the home screen holds. */
export function HomeSection({ params }: { params: RouteParams<'homeSection'> }) {
  const sectionType = params.sectionType as HomeSectionType;
  const { count, isShown, cards } = useSectionCards(sectionType, 'view-all');
  if (!isShown || !count) return null;
  return (
    <div className={styles.page}>
      <Delayed ms={400} name="Grid" fallback={<HomeSectionPlaceholderGrid numOfCards={count} />}>
        <CardGrid testId={`${sectionType}-grid`}>{cards()}</CardGrid>
      </Delayed>
    </div>
  );
}
