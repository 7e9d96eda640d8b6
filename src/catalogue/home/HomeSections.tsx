/*
 * Draws the widgets of home one below another, each inside its own error boundary. Section picks a
 * component by type: the brain boost card, the up-next section, or a plain list. Lists take their
 * cards from useSectionCards, report their count to the surrounding HomeWidgetsProvider, and show
 * placeholders in the same row layout until the cards follow. Hooks and reports come before the
 * early returns, so that a section which draws nothing still reports.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { useIsMobile } from '@/core/layout/contexts';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { homeSectionTitles, homeSelectors } from '@/courseware/home/selectors';
import { HomeSectionType } from '@/courseware/home/state';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { ErrorBoundary } from '@/design/feedback/ErrorBoundary';
import { Lottie } from '@/design/media/Lottie';
import { Delayed } from '@/design/motion/Delayed';
import { Typography } from '@/design/primitives/Typography';
import { BrainBoostLayout, CoursewareCardLayout } from '@/design/webUi/cards';
import { BRAIN_BOOST_DEMO_BACKGROUND } from '@/gamification/brainBoost/background';
import { brainBoostSelectors } from '@/gamification/brainBoost/selectors';
import { userSelectors } from '@/session/user/selectors';
import { CardRow } from '../cards/CardRow';
import { PlaceholderCard } from '../cards/CardShell';
import { useWidgetCount } from './HomeWidgetsProvider';
import * as styles from './home.css';
import { useSectionCards } from './sectionCards';

/**
 * The limit that a row on home hands to useSectionCards. The count in the row's header is not cut
 * down to it.
 */
const MOST_CARDS = 10;
/** As many as are seen at once. */
const MOST_PLACEHOLDERS = { onPhone: 4, atDesk: 5 };
/** More than these have a page of their own. */
const FEW = 5;

type SectionProps = { title: string; sectionType: HomeSectionType };

/** A title and a row of cards. `count` is how many there are in all. */
export const HomeSectionRow = ({
  title,
  sectionType,
  count,
  className,
  children,
}: SectionProps & { count: number; className?: string; children: ReactNode }) => (
  <CardRow
    title={title}
    count={count}
    all={count > FEW ? routeUrls.homeSection.create({ sectionType }) : undefined}
    className={className}
    titleAs="h3"
    testId={sectionType}
  >
    {children}
  </CardRow>
);

/**
 * What a row needs before its cards exist: how many there will be, and whether they are wide.
 */
type PlaceholderRowProps = SectionProps & { numOfCards: number; areWide?: boolean };

/**
 * Uses the same HomeSectionRow as the real cards, so that title, count and link are there from the
 * start and stay when the cards replace the placeholders.
 */
export function SectionPlaceholderRow({ numOfCards, areWide, ...section }: PlaceholderRowProps) {
  const isMobile = useIsMobile();
  // With 12 cards a phone gets 4 placeholders and a desktop 5; with 3 cards both get 3. The row is
  // still told the full 12, so its link to the section's page shows at once.
  const atMost = isMobile ? MOST_PLACEHOLDERS.onPhone : MOST_PLACEHOLDERS.atDesk;
  return (
    <HomeSectionRow {...section} count={numOfCards}>
      {Array.from({ length: Math.min(numOfCards, atMost) }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <PlaceholderCard key={index} id="placeholder" isMobile={isMobile} isWide={areWide} />
      ))}
    </HomeSectionRow>
  );
}

/** The names of the sections in the browser's performance tools. */
const names: Partial<Record<HomeSectionType, string>> = {
  [HomeSectionType.UpNextSection]: 'UpNextSection',
  [HomeSectionType.CoursesInProgressSection]: 'CourseInProgressSection',
  [HomeSectionType.CoursesCompletedSection]: 'CourseCompletedSection',
  [HomeSectionType.PlaylistsSection]: 'PlaylistSection',
  [HomeSectionType.RapidRefreshSection]: 'RapidRefreshSection',
  [HomeSectionType.CourseCollectionsSection]: 'CollectionsSection',
  [HomeSectionType.CoursesAndCourseCollectionsSection]: 'CourseCollectionSection',
};

/** Light at first, so that the screen comes at once; the cards follow. */
function ListSection({ title, sectionType }: SectionProps) {
  const { count, isShown, cards, areWide } = useSectionCards(sectionType, 'home', MOST_CARDS);
  // Has to stay above the return below: a hidden or empty section reports as well, and a hook may
  // not be skipped on some renders.
  useWidgetCount(sectionType, count);
  // A count of 0 must not lead to a title above an empty row.
  if (!isShown || !count) return null;
  const section = { title, sectionType };
  return (
    <Delayed
      ms={400}
      name={names[sectionType]}
      fallback={<SectionPlaceholderRow {...section} numOfCards={count} areWide={areWide} />}
    >
      <HomeSectionRow {...section} count={count}>
        {cards()}
      </HomeSectionRow>
    </Delayed>
  );
}

/** There was something to do, and all of it is done. */
function UpNextCompleted() {
  const { t } = useTexts();
  // Undefined until the import below has resolved, and for good if it fails.
  const [animation, setAnimation] = useState<object>();
  useEffect(() => {
    // The animation is optional: the text says the same.
    import('@/design/animations/lottie-completed-upnext.json').then(
      ({ default: data }) => setAnimation(data),
      () => undefined,
    );
  }, []);
  // The box around the animation has a fixed size in the styles, so the text does not jump when
  // the data arrives.
  return (
    <section className={styles.upNextCompleted}>
      <Typography variant="subtitle1" as="h3" mb={3}>
        {t('home.up-next')}
      </Typography>
      <EmptyStateCard
        image={<div className={styles.animation}>{animation && <Lottie data={animation} autoplay loop />}</div>}
      >
        <Typography variant="paragraph">{t('home.up-next-completed')}</Typography>
      </EmptyStateCard>
    </section>
  );
}

/**
 * Chooses between the note that all is done and the usual row.
 */
function UpNextSection(props: SectionProps) {
  const isCompleted = useSelector(homeSelectors.getIsUpNextCompleted);
  const isShown = useSelector(({ user }: RootState) => userSelectors.shouldShowUpNextSection(user));
  // Reported here because UpNextCompleted reports nothing itself. When ListSection is drawn, it
  // reports under the same key; effects of a child run before those of its parent, so on mounting
  // this count is the one that stays.
  useWidgetCount(props.sectionType, useSelector(homeSelectors.getUpNextCount));
  // Completed but not to be shown falls through to ListSection, which applies its own isShown.
  return isCompleted && isShown ? <UpNextCompleted /> : <ListSection {...props} />;
}

/**
 * Reports no count to HomeWidgetsProvider, so this card alone does not keep the placeholder away.
 */
export function BrainBoostCard() {
  const { t } = useTexts();
  const { sessionAvailable } = useSelector(brainBoostSelectors.getIsBrainBoostAvailable);
  const hasQuiz = useSelector(({ user }: RootState) => userSelectors.hasQuizEnabled(user));
  const isCutOff = useSelector(configSelectors.isCutOff);
  const seconds = useSelector(brainBoostSelectors.getBrainBoostSessionTime);
  const questions = useSelector(brainBoostSelectors.getBrainBoostSessionSlideCount);
  // Each of these is enough to hide the card, also a session of 0 questions. The selectors stand
  // above, since hooks may not follow a conditional return.
  if (!sessionAvailable || !questions || !hasQuiz || isCutOff) return null;
  // Rounds up to whole minutes and says at least one: 61 seconds give 2, 60 give 1, and 0 give 1
  // as well.
  const minutes = Math.max(1, Math.ceil(seconds / 60));
  // The event is sent before the route changes, while the learner is still on home.
  const open = () => {
    trackingPlan.brainBoostLearnerOpen({ trigger: 'card', from: 'home' });
    __router.navigate('brainBoost', {});
  };
  return (
    <button type="button" id="brain-boost" className={styles.brainBoost} onClick={open}>
      <CoursewareCardLayout
        className={styles.brainBoostGround}
        style={{ backgroundImage: `url("${BRAIN_BOOST_DEMO_BACKGROUND}")` }}
      >
        <BrainBoostLayout
          title={t('brain-boost.card-description')}
          duration={t('rapid-refresh.quiz-time', { count: minutes })}
          numberOfQuestions={questions}
        />
      </CoursewareCardLayout>
    </button>
  );
}

/**
 * Holds no hooks itself, so it can branch freely; each branch is a component with its own hooks.
 */
function Section(props: SectionProps) {
  if (props.sectionType === HomeSectionType.BrainBoostCard) return <BrainBoostCard />;
  // Types without a case of their own end in ListSection, which gets all it needs from the section
  // type.
  return props.sectionType === HomeSectionType.UpNextSection ? (
    <UpNextSection {...props} />
  ) : (
    <ListSection {...props} />
  );
}

/** The sections in the order that the organisation gave them. One that can't be drawn leaves the others standing. */
export const HomeWidgetList = ({ widgets }: { widgets: HomeSectionType[] }) =>
  widgets.map((sectionType) => (
    <ErrorBoundary key={sectionType} fallback={null}>
      <Section sectionType={sectionType} title={homeSectionTitles.getSectionTitle(sectionType)} />
    </ErrorBoundary>
  ));
