/*
 * Shows the outcome of a Brainboost quiz in an overlay: the answer streak, the score, the number
 * of right answers and the ways to go on. The figures come in as props, while two loading flags
 * from the store decide whether a pulsing bulb takes their place. `Results` is mounted once both
 * flags are off, so its counting starts after the wait and not behind it.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { formatPercent } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { OverlayPanel } from '@/design/dialogs/OverlayPanel';
import { Lottie } from '@/design/media/Lottie';
import { useCountUp } from '@/design/motion/useCountUp';
import { appTheme } from '@/design/theme/theme';
import { QuizColumn, QuizContainer, QuizStatBox, QuizSummaryLayout } from '../quizzes/QuizSummaryLayout';
import { BrainBoostSessionInfo } from './BrainBoostIntro';
import { brainBoostLook } from './background';
import * as styles from './brainBoost.css';
import { Bulb } from './drawings';
import { brainBoostSelectors } from './selectors';

type BrainBoostSummaryProps = {
  open: boolean;
  /** The longest run of right answers. */
  streak: number;
  /**
   * Has to be the number that `score` was measured against, because the right answers are
   * calculated back from the two.
   */
  slideCount: number;
  /** From 0 to 1. */
  score: number;
  /**
   * Decides whether going on is offered and which button is the prominent one.
   */
  sessionAvailable: boolean;
  /**
   * Read only when no further session is available.
   */
  daysToNextSession: number;
  handleFinishBoosting: () => void;
  handleKeepBoosting: () => void;
};

const COUNT_DELAY = 800;

function Streak({ streak }: { streak: number }) {
  const { t } = useTexts();
  const [fire, setFire] = useState<object>();
  // The animation is a separate import, fetched when the streak first appears. If that fails, the
  // error is swallowed and the figure stands without fire.
  useEffect(() => {
    import('@/design/animations/lottie-brainboost-fire.json').then(
      (animation) => setFire(animation.default),
      () => undefined,
    );
  }, []);
  // The visible number climbs to `streak`, while the label holds the final value, so a screen
  // reader isn't given the steps between.
  const count = useCountUp(streak, COUNT_DELAY);
  return (
    <div className={styles.streak}>
      <div className={styles.fire}>
        {fire && <Lottie data={fire} autoplay loop />}
        <strong className={styles.fireFigure} role="img" aria-label={String(streak)} data-testid="answer-streak">
          {count}
        </strong>
      </div>
      {t('brain-boost.session-info.answer-streak')}
    </div>
  );
}

/**
 * Lays out the figures and the closing buttons; the two handlers stay in `props`, as they are
 * merely passed on.
 */
function Results({ streak, slideCount, score, sessionAvailable, daysToNextSession, ...props }: BrainBoostSummaryProps) {
  const { t } = useTexts();
  const box = { textColor: brainBoostLook.textColorCSS, backgroundColor: 'white' };
  // With another session at hand this button steps back to a pale look behind the one that goes
  // on. Without one it stands alone and takes the primary look.
  const done = (
    <Button
      type="button"
      variant={sessionAvailable ? 'pale' : 'primary'}
      onClick={props.handleFinishBoosting}
      className={sessionAvailable ? styles.finish : styles.keepOn}
    >
      {t('brain-boost.finish-brainboost')}
    </Button>
  );
  // A score of 0.75 over 8 slides reads as 75 percent and 6 of 8. `Math.round` removes
  // floating-point drift: 1 / 49 * 49 comes out just below 1 and is still shown as 1.
  return (
    <QuizSummaryLayout
      {...brainBoostLook}
      title={t('brain-boost.quiz-results')}
      topContent={<Streak streak={streak} />}
      middleContent={
        <>
          <div className={styles.figures}>
            <QuizStatBox
              {...box}
              title={t('lesson-summary.your-score')}
              bigText={formatPercent(100 * score)}
              tinyText=""
            />
            <QuizStatBox
              {...box}
              title={t('rapid-refresh.correct-answers')}
              bigText={String(Math.round(score * slideCount))}
              tinyText={`/${slideCount}`}
            />
          </div>
          {sessionAvailable ? (
            <p className={styles.later}>{t('brain-boost.session-info.keep-boosting-content')}</p>
          ) : (
            <BrainBoostSessionInfo daysToNextSession={daysToNextSession} isSummaryScreen />
          )}
        </>
      }
      bottomContent={
        <>
          {sessionAvailable && (
            <Button type="button" variant="primary" onClick={props.handleKeepBoosting} className={styles.keepOn}>
              {t('brain-boost.keep-boosting')}
            </Button>
          )}
          {done}
        </>
      }
    />
  );
}

/** How the quiz went. The score comes once the back end knows the answers. */
export function BrainBoostSummary(props: BrainBoostSummaryProps) {
  const { t } = useTexts();
  // Either flag is enough to keep the bulb up, and while it shows, neither figures nor buttons are
  // there to be pressed or read.
  const isScoring = useSelector(brainBoostSelectors.getIsBrainBoostScoreLoading);
  const isFetching = useSelector(brainBoostSelectors.getBrainBoostIsFetching);
  return (
    <OverlayPanel
      open={props.open}
      withoutBox
      style={{ zIndex: appTheme.zIndex.BRAIN_BOOST_SUMMARY }}
      aria-label={t('brain-boost.quiz-results')}
      testId="brain-boost-summary"
    >
      {isScoring || isFetching ? (
        <QuizContainer {...brainBoostLook}>
          <QuizColumn className={styles.scoring} role="status" aria-label={t('common.loading')}>
            <Bulb isMoving className={styles.pulsing} />
          </QuizColumn>
        </QuizContainer>
      ) : (
        <Results {...props} />
      )}
    </OverlayPanel>
  );
}
