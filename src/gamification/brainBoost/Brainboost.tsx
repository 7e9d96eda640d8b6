/*
 * Shows the review quiz's screen and moves the learner through it: intro, course panel, quiz,
 * summary, and from there home or into another round. The facts of the session come from the store
 * through selectors, while the course panel's open flag, the count of rounds and the memory of a
 * failed press are local. The intro's button asks for the slides and opens the course panel, whose
 * button launches the quiz. The summary opens and closes by a flag in the store. The panel, the
 * stage, the toast and the summary are rendered at all times, whether or not a session is known.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import { toastActions } from '@/core/config/toast';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { Button } from '@/design/controls/Button';
import { Loading } from '@/design/feedback/Loading';
import { Delayed } from '@/design/motion/Delayed';
import { userSelectors } from '@/session/user/selectors';
import { QuizStage } from '../quizzes/QuizStage';
import { QuizColumn, QuizContainer } from '../quizzes/QuizSummaryLayout';
import { brainBoostActions } from './actions';
import { BrainBoostCourseInfoPanel, BrainBoostIntro } from './BrainBoostIntro';
import { BrainBoostStreakToast } from './BrainBoostStreakToast';
import { BrainBoostSummary } from './BrainBoostSummary';
import { brainBoostLook } from './background';
import * as styles from './brainBoost.css';
import { brainBoostSelectors } from './selectors';

/** Nothing is known of the next session: it is on its way, or did not come. */
function NoSession() {
  const { t } = useTexts();
  const isFetching = useSelector(brainBoostSelectors.getBrainBoostIsFetching);
  const isOnline = useSelector(configSelectors.isOnline);
  const loading = <Loading />;
  return (
    <QuizContainer {...brainBoostLook}>
      <QuizColumn className={styles.scoring} role="status">
        {isFetching ? (
          loading
        ) : (
          <Delayed fallback={loading}>
            <p className={styles.later}>{t(isOnline ? 'dialog.loader.error' : 'brain-boost.offline')}</p>
            <Button type="button" variant="pale" onClick={() => __router.loadAgain()}>
              {t('common.retry')}
            </Button>
          </Delayed>
        )}
      </QuizColumn>
    </QuizContainer>
  );
}

/** A learner who has nothing to boost, and has answered nothing either, belongs elsewhere. */
function useWayHome() {
  const dispatch = useDispatch();
  const { hasCompletedBoostedSlides } = useSelector(brainBoostSelectors.getIsBrainBoostAvailable);
  const completedSlides = useSelector(brainBoostSelectors.getCompletedSlides);
  const isEnabled = useSelector(({ user }: RootState) => userSelectors.hasQuizEnabled(user));
  // Both are cleared before the way home is taken, since the store outlasts this screen: the next
  // visit starts with no slides to skip and a streak of 0.
  const leave = () => {
    dispatch(brainBoostActions.clearCompletedSlide());
    dispatch(brainBoostActions.clearBrainBoostStreaks());
    // The way back must not lead here again, where nothing is left to do.
    __router.navigate('home', {}, true);
  };
  // As an effect event this reads the latest completedSlides and isEnabled without depending on
  // them: it runs on mount and when hasCompletedBoostedSlides changes, not with each answer. While
  // availableFrom is empty the flag is true, so a missing reply alone sends nobody away.
  const check = useEffectEvent((hasSlides: boolean) => {
    if (!(hasSlides || completedSlides.length) || !isEnabled) leave();
  });
  useEffect(() => check(hasCompletedBoostedSlides), [hasCompletedBoostedSlides]);
  return leave;
}

/** Questions that the learner answered before, once more. */
export function Brainboost() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const leave = useWayHome();
  const [isCourseInfoOpen, setIsCourseInfoOpen] = useState(false);
  const [wasOffline, setWasOffline] = useState(false);
  // Rounds added from the summary: 0 for the first start, 1 after one keepBoosting, and 0 again
  // after finish.
  const [sessionCount, setSessionCount] = useState(0);
  const next = useSelector(brainBoostSelectors.getIsBrainBoostAvailable);
  // A new fetch leaves availableFrom in place until its reply comes, so a refresh keeps the intro
  // on screen instead of going back to NoSession.
  const isKnown = useSelector(({ brainBoost }: RootState) => Boolean(brainBoost.availableFrom));
  const slideCount = useSelector(brainBoostSelectors.getBrainBoostSessionSlideCount);
  // The time has come, and the questions are on their way.
  const sessionAvailable = next.sessionAvailable && slideCount > 0;
  // Once the time has come the selector counts 0 days or fewer. If slideCount is still 0,
  // sessionAvailable goes down as false, and the 1 keeps a zero or negative count of days from
  // going with it.
  const daysToNextSession = next.sessionAvailable ? 1 : next.daysToNextSession;
  const quizTime = useSelector(brainBoostSelectors.getBrainBoostSessionTime);
  const courses = useSelector(brainBoostSelectors.getBrainBoostSessionCourses);
  const results = useSelector(brainBoostSelectors.getBrainBoostScore);
  const isSummaryOpen = useSelector(brainBoostSelectors.getIsBrainBoostSummaryOpen);
  const { maxStreak } = useSelector(brainBoostSelectors.getBrainboostToastState);
  const isOnline = useSelector(configSelectors.isOnline);
  // Being offline is not enough to disable the buttons: the first press must get through to show
  // the toast. From then on they stay disabled until the connection is back.
  const disabled = wasOffline && !isOnline;

  // Each scoring puts a new results object in the store, so the effect runs again even when the
  // figures are equal. The check of isSummaryOpen keeps the run on mount from being tracked while
  // no summary is open. A score of 0.75 over 4 slides gives 3 correct and 1 incorrect.
  const trackEnd = useEffectEvent(({ score, completedSlideCount, slidesAvailable }: typeof results) => {
    if (!isSummaryOpen) return;
    const correct = score * completedSlideCount;
    trackingPlan.brainBoostEndSession({
      session_completed: slidesAvailable === completedSlideCount,
      slides_available: slidesAvailable,
      slides_attempted: completedSlideCount,
      correct,
      incorrect: completedSlideCount - correct,
    });
  });
  useEffect(() => trackEnd(results), [results]);

  /** What is behind the buttons takes a connection. */
  const online = (go: () => void) => () => {
    // Written on each press, so one that goes through also wipes out the mark of an earlier one
    // that failed.
    setWasOffline(!isOnline);
    if (isOnline) go();
    else dispatch(toastActions.showToast(true, t('brain-boost.offline')));
  };
  /** The last one may have been left amid its answers. */
  const prepareSession = () => {
    // This empties the quiz in the store at once, and clearing the streaks gives the coming round
    // a maxStreak of its own for the summary.
    dispatch(brainBoostActions.fetchBrainBoostSlides());
    dispatch(brainBoostActions.clearBrainBoostStreaks());
  };
  const boost = online(() => {
    prepareSession();
    setIsCourseInfoOpen(true);
  });
  const start = online(() => {
    trackingPlan.brainBoostStartSession({ session_count: sessionCount });
    dispatch(brainBoostActions.launchBrainBoost());
    setIsCourseInfoOpen(false);
  });
  // The open flag lives in the store: if it stayed set, the next visit would show the old summary,
  // and the route's load would return without asking for a session.
  const finish = () => {
    setSessionCount(0);
    dispatch(brainBoostActions.closeBrainBoostSummary());
    leave();
  };
  // Goes straight to the course panel, past the intro. The completed slides are kept, unlike in
  // leave, so the request for the next round can name them as slides to skip.
  const keepBoosting = () => {
    setSessionCount(sessionCount + 1);
    trackingPlan.brainBoostContinueSession();
    prepareSession();
    dispatch(brainBoostActions.closeBrainBoostSummary());
    setIsCourseInfoOpen(true);
  };
  return (
    <>
      {isKnown ? (
        <BrainBoostIntro
          handleClick={boost}
          slideCount={slideCount}
          quizTime={quizTime}
          sessionAvailable={sessionAvailable}
          daysToNextSession={daysToNextSession}
          disabled={disabled}
        />
      ) : (
        <NoSession />
      )}
      <BrainBoostCourseInfoPanel open={isCourseInfoOpen} onStartBoost={start} courses={courses} disabled={disabled} />
      <QuizStage />
      <BrainBoostStreakToast />
      <BrainBoostSummary
        open={isSummaryOpen}
        streak={maxStreak}
        slideCount={results.completedSlideCount}
        score={results.score}
        sessionAvailable={sessionAvailable}
        daysToNextSession={daysToNextSession}
        handleFinishBoosting={finish}
        handleKeepBoosting={keepBoosting}
      />
    </>
  );
}
