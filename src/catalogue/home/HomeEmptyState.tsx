/*
 * Explains an empty home and offers a way out of it. `HomeEmptyState` goes through the possible
 * reasons in a fixed order and draws the first that fits: still loading, a learner who has yet to
 * choose, no connection, a slow one, a failure, and last a home that really is empty. The retry is
 * shared by the error panel and by the notice below incomplete lists. It loads by announcing a
 * visit to the home again, without leaving the screen.
 */
import { useDispatch, useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { useNewOnReturn } from '@/core/layout/newOnReturn';
import { navigationActions } from '@/core/router/actions';
import type { RootState } from '@/core/store/state';
import { RichText } from '@/core/texts/RichText';
import { useTexts } from '@/core/texts/useTexts';
import { homeSelectors } from '@/courseware/home/selectors';
import { IconButton } from '@/design/controls/Button';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { ReplayIcon } from '@/design/icons/icons';
import { CardsIllustration } from '@/design/illustrations/CardsIllustration';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { userActions } from '@/session/user/actions';
import { userSelectors } from '@/session/user/selectors';
import { forgetLoad } from './freshness';
import * as styles from './home.css';
import { IndividualImage, NoContentIllustration } from './illustrations';

/**
 * Returns the handler and does nothing by itself, so a component can call it on each render.
 */
function useRetry() {
  const dispatch = useDispatch();
  return () => {
    // Has to come first. The visit announced next goes through the freshness check, which would
    // skip a load that follows closely on the last one.
    forgetLoad();
    // Repeats the action of a real visit, so whatever loads the home on arrival does so again.
    dispatch(navigationActions.didNavigateRoute('home', {}));
    dispatch(userActions.syncUser());
  };
}

function HomeRetryButton() {
  const { t } = useTexts();
  const retry = useRetry();
  return (
    <IconButton type="button" variant="transparent" icon={ReplayIcon} className={styles.retry} onClick={retry}>
      {t('lesson-summary.actions.retry-saving')}
    </IconButton>
  );
}

/**
 * `canRetry` is required, so each caller has to decide whether trying again makes sense.
 */
type HomeErrorPanelProps = { title: string; subtitle?: string; canRetry: boolean };

/**
 * With `role="alert"` a screen reader announces the panel when it appears. The retry button is
 * mounted only if it is wanted, and its hooks with it.
 */
export const HomeErrorPanel = ({ title, subtitle, canRetry }: HomeErrorPanelProps) => (
  <EmptyStateCard image={<CardsIllustration width={150} height={150} />} className={styles.message} role="alert">
    <Typography variant="subtitle1" as="h2" textTransform="none" mt={2}>
      {title}
    </Typography>
    {subtitle && (
      <Typography variant="small" color="textMuted" mb={2}>
        {subtitle}
      </Typography>
    )}
    {canRetry && <HomeRetryButton />}
  </EmptyStateCard>
);

/** For a learner on their own, who still has to choose something. */
export function BrowseLibrary() {
  // `as const` keeps the literal types, without which the spread would pass plain strings where
  // fixed names are expected. The three lines share it, and the latter two add a lighter class.
  const line = { variant: 'titleLarge', component: 'h2', color: 'inverse.text.default' } as const;
  const { t } = useTexts();
  return (
    <div className={styles.welcome} data-testid="BrowseLibrary">
      <div className={styles.welcomeCard}>
        <div className={styles.reader}>
          <IndividualImage />
        </div>
        <div className={styles.welcomeWords}>
          <WebUiTypography {...line}>{t('freemium.individual.welcome')}</WebUiTypography>
          <WebUiTypography {...line} className={styles.lightly}>
            <RichText text="freemium.individual.add-courses" />
          </WebUiTypography>
          <WebUiTypography {...line} className={styles.lightly}>
            <RichText text="freemium.individual.check-back" />
          </WebUiTypography>
        </div>
      </div>
      <img src="images/reading-corner.svg" alt="" className={styles.corner} />
    </div>
  );
}

/** Below lists that did come, while others are missing. */
export function MissingLists() {
  const { t } = useTexts();
  const retry = useRetry();
  const isOnline = useSelector(configSelectors.isOnline);
  const isListMissing = useSelector(homeSelectors.isListMissing);
  // Offline it stays silent even if a list is missing, because a retry couldn't succeed then.
  return isOnline && isListMissing ? <LoadFailure text={t('home.incomplete')} onRetry={retry} /> : null;
}

/** Why there is nothing on the home screen. */
export function HomeEmptyState() {
  // There is nothing to show until it has loaded again.
  useNewOnReturn(true);
  const { t } = useTexts();
  const isLoading = useSelector(homeSelectors.getIsLoading);
  const isIndividualLearner = useSelector(({ user }: RootState) => userSelectors.isIndividualLearner(user));
  const isCutOff = useSelector(configSelectors.isCutOff);
  const isSlowConnection = useSelector(configSelectors.isSlowConnection);
  const error = useSelector(homeSelectors.getError);
  const isListMissing = useSelector(homeSelectors.isListMissing);
  // Shared by the three error panels. The last state, a home without content, has a description of
  // its own.
  const subtitle = t('courses.empty.subtitle');

  // Nothing is drawn while loading, so no reason flashes up that the reply may disprove a moment
  // later.
  if (isLoading) return null;
  // The welcome is only for a library known to be empty. If a list is missing, the same learner
  // goes on to the checks below and learns of the failure instead.
  if (isIndividualLearner && !isListMissing) return <BrowseLibrary />;
  // Comes before the slow connection, so a learner who is cut off gets no retry button even if
  // both flags are set.
  if (isCutOff) {
    return <HomeErrorPanel title={t('network-error.offline')} subtitle={subtitle} canRetry={false} />;
  }
  if (isSlowConnection) {
    return <HomeErrorPanel title={t('network-error.slow-connection')} subtitle={subtitle} canRetry />;
  }
  // An error's own words go first. If a list is missing and `error` is empty, the general text
  // about an incomplete home takes its place.
  if (isListMissing || error) {
    return <HomeErrorPanel title={error || t('home.incomplete')} subtitle={subtitle} canRetry />;
  }
  // Reached only after loading, with no connection trouble, no missing list and no error, so it
  // can say that there is no content.
  return (
    <EmptyStateCard
      showBackground={false}
      className={styles.nothing}
      image={<NoContentIllustration width={205} height={206} />}
      title={t('courses.no-content.title')}
      description={t('courses.no-content.subtitle')}
    />
  );
}
