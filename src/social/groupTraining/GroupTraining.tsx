/*
 * Shows the outcome of a registration that is started elsewhere: the route posts the session id
 * from the address, the reducer records the answer, and this screen reads it from
 * courseware.groupTraining. It renders a loading sign, the confirmation, or a failure with a retry
 * button that dispatches the same action again.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useRouteParams } from '@/core/router/hooks';
import type { RootState } from '@/core/store/state';
import { formatDate } from '@/core/texts/dates';
import { useTexts } from '@/core/texts/useTexts';
import { getCourse } from '@/courseware/courses/records';
import { IconButton } from '@/design/controls/Button';
import { InfoPanel } from '@/design/feedback/InfoPanel';
import { Loading } from '@/design/feedback/Loading';
import { Tag } from '@/design/feedback/Tag';
import { CircleTickOutlineIcon, ReplayIcon } from '@/design/icons/icons';
import { Image } from '@/design/media/Image';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { groupTrainingActions } from './actions';
import * as styles from './groupTraining.css';

/**
 * The title is optional because the course is fetched apart from the registration and may arrive
 * later; the confirmation doesn't wait for it.
 */
function RegisteredCard({ title }: { title?: string }) {
  const { t } = useTexts();
  return (
    <div className={styles.card} data-testid="group-training-card">
      <CircleTickOutlineIcon width={48} height={48} color="blue" />
      <Typography as="p" color="textMuted" mt={2} mb={0}>
        {t('group-training.successful-registration')}
      </Typography>
      <WebUiTypography variant="headlineSmall" component="h1" className={styles.title}>
        {title}
      </WebUiTypography>
      <Tag background="blue" label={formatDate(new Date(), 'h:mma, EEEE do MMMM')} />
      <Typography as="p" color="textMuted" mt={3} mb={0} className={styles.note}>
        {t('group-training.completion-marked')}
      </Typography>
    </div>
  );
}

/** Opening the link of a session registers the learner for it. */
export function GroupTraining() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { courseId, sessionId } = useRouteParams<'groupTraining'>();
  // May be missing at first. The band keeps its height without a picture, so the card below
  // doesn't move when the course arrives.
  const course = useSelector((state: RootState) => getCourse(courseId, state));
  const registration = useSelector(({ courseware }: RootState) => courseware.groupTraining);
  // Another session's outcome says nothing about this one.
  const isWaiting = registration.isLoading || registration.sessionId !== sessionId;
  // Waiting hides both outcomes. With session 'b' in the address and { sessionId: 'a', registered:
  // true } in the store, the loading sign stands until the action for 'b' has replaced the session
  // and its answer has come. The same holds at the very start, when the stored sessionId is
  // undefined.
  return (
    <div className={styles.screen}>
      <div className={styles.band}>
        {course?.brandingImage && <Image src={course.brandingImage} loading="eager" className={styles.picture} />}
      </div>
      {isWaiting && <Loading my={4} />}
      {!isWaiting && registration.registered && <RegisteredCard title={course?.title} />}
      {!isWaiting && registration.error && (
        <InfoPanel
          text={t('error-boundary.message')}
          subTitle={t('group-training.contact-admin')}
          className={styles.card}
        >
          <IconButton
            type="button"
            variant="transparent"
            icon={ReplayIcon}
            iconColor="blue"
            onClick={() => dispatch(groupTrainingActions.registerGroupTrainingSession(sessionId))}
          >
            {t('common.retry')}
          </IconButton>
        </InfoPanel>
      )}
    </div>
  );
}
