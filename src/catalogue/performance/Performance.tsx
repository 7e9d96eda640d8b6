/*
 * The performance screen, which chooses between the carousel, a loading indicator and a failure
 * with a retry. The choice rests on the `performance` state alone. Nothing here asks for the first
 * courses: the only request sent from this screen's own code is the retry.
 */
import { useDispatch, useSelector } from 'react-redux';
import { Link } from '@/core/router/Link';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { userPerformanceActions } from '@/courseware/performance/actions';
import { NeedsLine } from '@/design/access/NeedsLine';
import { LoadFailure } from '@/design/feedback/LoadFailure';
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
  // Others get no link at all, and the card begins with the carousel.
  if (!isIndividualLearner) return null;
  return (
    <Link to={routeUrls.microCredentials.create({})} className={styles.credentials}>
      <Typography variant="subtitle2">{t('performance.my-micro-credentials')}</Typography>
      <RightSmIcon />
    </Link>
  );
}

function Content() {
  const dispatch = useDispatch();
  // A total of 0 counts as loaded, so a learner without courses gets the carousel's empty message
  // and not a failure.
  const hasLoaded = useSelector(({ performance }: RootState) => performance.totalCoursePerformances >= 0);
  const isFetching = useSelector(({ performance }: RootState) => performance.isFetching);
  // Tested before `isFetching`: the carousel fetches more courses while it is in use, and would
  // otherwise give way to the loading indicator each time.
  if (hasLoaded) {
    return (
      <section className={styles.card}>
        <PerformanceMicroCredentialsLink />
        <PerformanceCarousel />
      </section>
    );
  }
  if (isFetching) return <LoadingIndicator />;
  // Neither loaded nor fetching can mean a failure, but also that no request has begun. The
  // indicator is therefore the fallback until the failure is due.
  return (
    <Delayed fallback={<LoadingIndicator />}>
      <LoadFailure onRetry={() => dispatch(userPerformanceActions.fetchUserPerformance())} />
    </Delayed>
  );
}

/** How far the learner is, course by course. */
export const Performance = () => (
  <div id="performance-view" className={styles.screen}>
    <NeedsLine>
      <Content />
    </NeedsLine>
  </div>
);
