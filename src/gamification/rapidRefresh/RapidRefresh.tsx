/*
 * The screen that a session of a rapid refresh is started from. The route names course and
 * session, the store supplies the matching item, and the item's colours, texts and figures fill
 * the page. The start button dispatches the launch; the player then appears in the stage that is
 * mounted beside the page, and the results in a dialog next to it.
 */
import type { ComponentType } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRouteParams } from '@/core/router/hooks';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { isCourseProgressKnown } from '@/courseware/courses/records';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { Button } from '@/design/controls/Button';
import { LoadingIndicator } from '@/design/feedback/Loading';
import type { IconProps } from '@/design/icons/BaseIcon';
import { ClockIcon, LightningIcon, TextLeftIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { QuizStage } from '../quizzes/QuizStage';
import { QuizColumn, QuizContainer } from '../quizzes/QuizSummaryLayout';
import { rapidRefreshActions } from './actions';
import { CoursewareStatusChip } from './CoursewareStatusChip';
import { RapidRefreshResultsDialog } from './RapidRefreshResultsDialog';
import * as styles from './rapidRefresh.css';
import { rapidRefreshSelectors } from './selectors';
import type { RapidRefreshItem } from './state';

/** Other pages know the place of the player's frame by it. */
const RAPID_REFRESH_PLAYER_CONTAINER_ID = 'rapid-refresh-player';

/**
 * The icon is renamed with a capital because JSX takes lower-case tags for HTML elements. It is
 * hidden from screen readers, as the label beside it says enough.
 */
const RapidRefreshInfoItem = ({ icon: Icon, label }: { icon: ComponentType<IconProps>; label: string }) => (
  <li className={styles.fact}>
    <span className={styles.factSign}>
      <Icon size="xs" color="fixedWhite" aria-hidden />
    </span>
    {label}
  </li>
);

type SessionInfoProps = Pick<
  RapidRefreshItem,
  'sessionQuestions' | 'estimatedTime' | 'currentSession' | 'totalSessions'
>;

function RapidRefreshSessionInfo({ sessionQuestions, estimatedTime, currentSession, totalSessions }: SessionInfoProps) {
  const { t } = useTexts();
  // The time is divided by 60 and kept to one decimal: 100 gives 16.67, rounded 17, shown as 1.7.
  return (
    <ul className={styles.facts}>
      <RapidRefreshInfoItem
        icon={TextLeftIcon}
        label={t('rapid-refresh.questions-count', { count: sessionQuestions })}
      />
      <RapidRefreshInfoItem
        icon={ClockIcon}
        label={t('rapid-refresh.quiz-time', { count: Math.round(estimatedTime / 6) / 10 })}
      />
      <RapidRefreshInfoItem
        icon={LightningIcon}
        label={`${t('rapid-refresh.quiz')} ${currentSession}/${totalSessions}`}
      />
    </ul>
  );
}

function StartButton({ courseId, currentSession, brandingTextColor }: RapidRefreshItem) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // Locked and known are separate questions. A locked session can't be started in either case, but
  // the lock is shown only once the course's progress is known; until then the disabled button
  // keeps its usual words.
  const isLocked = useSelector(rapidRefreshSelectors.isRapidRefreshLocked(courseId));
  const isKnown = useSelector((state: RootState) => isCourseProgressKnown(courseId, state));
  // It may turn out to have been played elsewhere.
  const isLookedAt = useSelector(({ courseware }: RootState) => courseware.rapidRefreshes.loading);
  // The launch carries only course and session, which together name what is to be played.
  const start = () => {
    trackingPlan.openRapidRefresh();
    dispatch(rapidRefreshActions.launchRapidRefresh(courseId, currentSession));
  };
  return (
    <Button
      type="button"
      variant={brandingTextColor === 'white' ? 'pale' : 'pale-dark'}
      isFullWidth
      disabled={isLocked}
      isLoading={isLookedAt}
      onClick={start}
      className={styles.button}
      testId="start-rapid-refresh"
    >
      {isLocked && isKnown ? (
        <CoursewareStatusChip status={{ id: 'locked', text: t('locked.rapid-refresh.title') }} />
      ) : (
        t('rapid-refresh.start')
      )}
    </Button>
  );
}

/** One session of the quiz that a course sends out in several. */
function RapidRefreshScreen() {
  const { t } = useTexts();
  // Route parameters are strings, so the session is turned into a number before it is used for the
  // lookup.
  const { id, session } = useRouteParams<'rapidRefresh'>();
  const item = useSelector(rapidRefreshSelectors.getRapidRefreshItem(id, Number(session)));
  const isLoading = useSelector(({ courseware }: RootState) => courseware.rapidRefreshes.loading);
  const error = useSelector(({ courseware }: RootState) => courseware.rapidRefreshes.error);
  // Loading and errors take over the screen only while there is no item. One that is already in
  // the store stays visible during a reload, and just its button shows that something is under
  // way.
  if (!item) return isLoading ? <LoadingIndicator isCentered /> : <Typography role="alert">{error}</Typography>;
  const { text, background } = rapidRefreshSelectors.getStyleObject(item);
  // The stage is a sibling of the container and not a child, since the container clips what
  // overflows and has a stacking context of its own. It stays hidden until the player has put its
  // iframe inside.
  return (
    <>
      <QuizContainer backgroundCSS={background} textColorCSS={text}>
        <QuizColumn className={styles.column}>
          <div className={styles.intro}>
            <Typography variant="subtitle2" color="inherit">
              {t('rapid-refresh.title')}
            </Typography>
            <WebUiTypography variant="titleLarge" component="h1" color="currentColor">
              {item.title}
            </WebUiTypography>
            <p className={styles.description}>{item.description}</p>
            <RapidRefreshSessionInfo {...item} />
            <StartButton {...item} />
          </div>
        </QuizColumn>
      </QuizContainer>
      <QuizStage id={RAPID_REFRESH_PLAYER_CONTAINER_ID} />
      <RapidRefreshResultsDialog item={item} />
    </>
  );
}

/**
 * The wrapper gets the error code for the same course and session that the screen looks up, with
 * the same conversion of the session to a number.
 */
export const RapidRefresh = withCoursewareError<'rapidRefresh'>(RapidRefreshScreen, {
  errorSelector: (state, { id, session }) => rapidRefreshSelectors.getRapidRefreshErrorCode(state, id, Number(session)),
});
