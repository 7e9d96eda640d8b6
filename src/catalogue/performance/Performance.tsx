import { useDispatch, useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { Link } from '@/core/router/Link';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { userPerformanceActions } from '@/courseware/performance/actions';
import { Button } from '@/design/controls/Button';
import { InfoPanel, OfflinePlaceholder } from '@/design/feedback/InfoPanel';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { RightSmIcon } from '@/design/icons/icons';
import { Delayed } from '@/design/motion/Delayed';
import { Typography } from '@/design/primitives/Typography';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './Performance.css';
import { PerformanceCarousel } from './PerformanceCarousel';

export function PerformanceMicroCredentialsLink() {
  const { t } = useTexts();
  const isIndividualLearner = useSelector(({ user }: RootState) => userSelectors.isIndividualLearner(user));
  if (!isIndividualLearner) return null;
  return (
    <Link to={routeUrls.microCredentials.create({})} className={styles.credentials}>
      <Typography variant="subtitle2">{t('performance.my-micro-credentials')}</Typography>
      <RightSmIcon />
    </Link>
  );
}

/** Shown when the first page could not be loaded. */
function Failure() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  return (
    <InfoPanel text={t('error-boundary.message')}>
      <Button type="button" mt={2} onClick={() => dispatch(userPerformanceActions.fetchUserPerformance())}>
        {t('common.retry')}
      </Button>
    </InfoPanel>
  );
}

function Content() {
  const isOnline = useSelector(configSelectors.isOnline);
  const hasLoaded = useSelector(({ performance }: RootState) => performance.totalCoursePerformances >= 0);
  const isFetching = useSelector(({ performance }: RootState) => performance.isFetching);
  if (!isOnline) return <OfflinePlaceholder />;
  if (hasLoaded) {
    return (
      <section className={styles.card}>
        <PerformanceMicroCredentialsLink />
        <PerformanceCarousel />
      </section>
    );
  }
  if (isFetching) return <LoadingIndicator />;
  return (
    <Delayed fallback={<LoadingIndicator />}>
      <Failure />
    </Delayed>
  );
}

/** How far the learner is, course by course. */
export const Performance = () => (
  <div id="performance-view" className={styles.screen}>
    <Content />
  </div>
);
