/*
 * Shows how a lesson went, in a full-screen dialog with three faces: saving, a failed save and the
 * result. The `interactions` slice picks between them, and the retry button of a failed save
 * dispatches the action that starts a save. The result is built from the last attempt and the
 * lesson: records become lines in the carousel, the score goes to the badge, and the pass mark and
 * missing packages decide the sentence under the title.
 */
import type { CSSProperties } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { formatPercent } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import { Backdrop } from '@/courseware/Backdrop';
import { lessonActions } from '@/courseware/lessons/actions';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { FinishedAttempt, Lesson } from '@/courseware/lessons/state';
import { getLessonStyleObject } from '@/courseware/styles';
import { Button } from '@/design/controls/Button';
import { Dialog } from '@/design/dialogs/Dialog';
import { CircleCrossIcon, CircleTickIcon, StarIcon } from '@/design/icons/icons';
import { useCountUp } from '@/design/motion/useCountUp';
import { SwipeableCarousel } from '@/design/paging/SwipeableCarousel';
import { Typography } from '@/design/primitives/Typography';
import { useDebounce } from '@/design/utilities/hooks';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { userSelectors } from '@/session/user/selectors';
import { isMissingPackage } from '../attempts/isMissingPackage';
import { interactionActions } from '../interactions/actions';
import { SlideLabel } from '../slideMenu/SlideName';
import { useIsLessonAvailable, useLessonStars } from './hooks';
import * as styles from './summary.css';
import { getSummaryInteractionMessage, getVerdict } from './summaryMessage';

/** A short save never shows. */
const SAVING_DELAY = 450;
const OPENING_DELAY = 300;

type SummaryInteraction = { id: string; showIcon: boolean; correct: boolean; message: string; verdict: string };

export function SavingPanel() {
  const { t } = useTexts();
  return (
    <div className={styles.saving} role="status">
      <div className={styles.ring} />
      <Typography variant="subtitle1" as="span" color="inherit">
        {t('lesson-summary.saving')}
      </Typography>
    </div>
  );
}

/**
 * A click sets `saving` and clears `error`, so this panel gives way at once. `retries` is kept:
 * after failures 1 to 3 the panel comes back, but the fourth (4 > 3) makes the workflow report
 * success, and the learner gets to the result.
 */
export function SavingErrorPanel() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  return (
    <div className={styles.failed} role="alert">
      <Typography variant="title3" as="p" color="inherit">
        {t('lesson-summary.errors.saving')}
      </Typography>
      <Button
        type="button"
        variant="pale"
        className={styles.action}
        onClick={() => dispatch(interactionActions.sendAttemptAndEmptyQueue())}
      >
        {t('lesson-summary.actions.retry-saving')}
      </Button>
    </div>
  );
}

type ScorePanelProps = { score?: number; hideScore?: boolean; isSuccessful: boolean };

/**
 * A missing score counts as 100, while a score of 0 stays 0, since the default replaces only
 * undefined. The label holds the final score from the start, so a screen reader isn't given the
 * digits that are still counting.
 */
export function ScorePanel({ score = 100, hideScore, isSuccessful }: ScorePanelProps) {
  const { t } = useTexts();
  const count = useCountUp(score, 500);
  const Sign = isSuccessful ? CircleTickIcon : CircleCrossIcon;
  return (
    <div className={styles.score}>
      {hideScore ? (
        <Sign width={80} height={80} color="currentColor" className={styles.sign} />
      ) : (
        <div className={styles.badge}>
          <Typography variant="subtext2" as="span" color="inherit" textTransform="uppercase">
            {t('lesson-summary.your-score')}
          </Typography>
          <span className={styles.digits} role="img" aria-label={formatPercent(score)}>
            {formatPercent(count)}
          </span>
        </div>
      )}
    </div>
  );
}

/**
 * The verdict is never shown beside the message, it only names the icon. Where the message has
 * itself fallen back to the verdict, the name is left out so that the same sentence isn't read
 * twice.
 */
export function SummaryInteractionItem({ message, verdict, correct, showIcon }: Omit<SummaryInteraction, 'id'>) {
  const Sign = correct ? CircleTickIcon : CircleCrossIcon;
  return (
    <div className={styles.line}>
      {showIcon && (
        <Sign
          width={20}
          height={20}
          color="currentColor"
          style={{ flex: 'none', marginTop: 2 }}
          // Most messages say what was learned, and not how it went.
          aria-label={verdict === message ? undefined : verdict}
        />
      )}
      <SlideLabel variant="paragraph" as="span" color="inherit">
        {message}
      </SlideLabel>
    </div>
  );
}

type WhatYouLearnedProps = { lessonId: string; summaryInteractions: SummaryInteraction[]; showInteractions: boolean };

/**
 * The stars come first in the carousel and the answers after them. Either may be absent; with
 * neither, the heading goes too.
 */
export function WhatYouLearnedPanel({ lessonId, summaryInteractions, showInteractions }: WhatYouLearnedProps) {
  const { t } = useTexts();
  const { earnedStars, availableStars } = useLessonStars(lessonId);
  // Stars must be enabled for the user and at least one earned: 0 of 5 shows no stars page.
  const hasStars = useSelector(({ user }: RootState) => userSelectors.hasStarsEnabled(user)) && earnedStars > 0;
  if (!showInteractions && !hasStars) return null;
  return (
    <>
      <Typography variant="subtitle1" as="h2" color="inherit" mt={3} mb={1}>
        {t('lesson-summary.what-you-learned')}
      </Typography>
      <div className={styles.learned}>
        <SwipeableCarousel showDots dotsSize="xs" hideArrows>
          {hasStars && (
            <div className={styles.page}>
              <StarIcon width={32} height={32} color="gold" />
              <Typography variant="paragraph" color="inherit">
                {t('lesson-summary.earned', { earned: earnedStars, available: availableStars })}
              </Typography>
            </div>
          )}
          {showInteractions &&
            summaryInteractions.map(({ id, ...item }) => <SummaryInteractionItem key={id} {...item} />)}
        </SwipeableCarousel>
      </div>
    </>
  );
}

/**
 * Both buttons share one click, which closes the dialog and passes on the outcome; only their
 * labels differ. Retry needs a failed attempt and an available lesson, and a lesson not found yet
 * counts as available while the courseware loads.
 */
export function LessonSummaryActions({ lessonId, isSuccessful }: { lessonId: string; isSuccessful: boolean }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isAvailable = useIsLessonAvailable(lessonId);
  const close = () => dispatch(lessonActions.closeLessonSummaryDialog(lessonId, isSuccessful));
  // `as const` keeps `type` and `variant` as literal types; otherwise they would widen to string.
  const look = { type: 'button', variant: 'pale', className: styles.action, onClick: close } as const;
  return (
    <div className={styles.actions}>
      <Button {...look}>{t('lesson-summary.actions.close')}</Button>
      {!isSuccessful && isAvailable && <Button {...look}>{t('lesson-summary.actions.retry')}</Button>}
    </div>
  );
}

/**
 * A game gets a line even without a boolean `correct`, but no icon. The lines show only if the
 * lesson's style asks for answer feedback, whereas the stars don't depend on that.
 */
function Result({ lesson, attempt }: { lesson: Lesson; attempt: FinishedAttempt }) {
  const { t } = useTexts();
  const { successful, score, interactions } = attempt;
  const { disableLessonScore, hasAnswerFeedback } = lesson.configuration.styleConfiguration;
  // Slides that were only read are neither right nor wrong.
  const summary = interactions
    .filter(({ correct, game }) => typeof correct === 'boolean' || game)
    .map((interaction) => ({
      id: interaction.id,
      showIcon: !interaction.game,
      correct: Boolean(interaction.correct),
      message: getSummaryInteractionMessage(interaction, lesson),
      verdict: getVerdict(interaction, lesson),
    }));
  // A pass mark of 80 picks the incomplete subtitle and fills in "80" as `needed_score`; a mark of
  // 0 has no number worth telling and picks the default sentence.
  const passMark = lessonSelectors.getPassMark(lesson);
  const whatToDo = passMark > 0 ? 'lesson-summary.incomplete.subtitle' : 'lesson.scoring.default';
  // Searches the unfiltered interactions, because an unfinished package may have no boolean
  // `correct` and would be absent from `summary`. It goes before the pass mark: a better score
  // alone wouldn't complete the lesson.
  const whatIsMissing = interactions.some(isMissingPackage) ? 'lesson.scoring.unfinished' : whatToDo;
  const outcome = successful ? 'lesson-summary.complete.subtitle' : whatIsMissing;
  return (
    <div className={styles.column}>
      <WebUiTypography variant="titleLarge" component="h1" color="inherit">
        {t(successful ? 'lesson-summary.complete.title' : 'lesson-summary.incomplete.title')}
      </WebUiTypography>
      <Typography variant="paragraph" color="inherit">
        {t(outcome, { needed_score: String(passMark) })}
      </Typography>
      <ScorePanel score={score} hideScore={Boolean(disableLessonScore)} isSuccessful={successful} />
      <div className={styles.result}>
        <WhatYouLearnedPanel
          lessonId={lesson.id}
          summaryInteractions={summary}
          showInteractions={Boolean(hasAnswerFeedback) && summary.length > 0}
        />
        <LessonSummaryActions lessonId={lesson.id} isSuccessful={successful} />
      </div>
    </div>
  );
}

/** How a lesson went: while it is saved, and after. */
export function LessonSummaryDialog({ lessonId }: { lessonId: string }) {
  const { t } = useTexts();
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(lessonId, state));
  const attempt = useSelector(({ courseware }: RootState) => courseware.lessons.lastAttempt);
  const isOpen = useDebounce(useSelector(lessonSelectors.getIsSummaryDialogOpen), OPENING_DELAY);
  const { saving, error } = useSelector(({ interactions }: RootState) => interactions);
  // Consulted only while `saving` is true, so a value that lags behind can't keep the saving panel
  // up after the save has ended.
  const isSavingLong = useDebounce(saving, SAVING_DELAY);
  const hasSummary = useSelector(lessonSelectors.hasInteractionSummary(lessonId));
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render.
  if (!lesson) return null;
  // The look reaches the stylesheet as CSS variables on the dialog, so the panels need no colour
  // props.
  const look = getLessonStyleObject(lesson);
  // A lesson that was left before its end is only saved.
  const result = hasSummary && attempt && <Result lesson={lesson} attempt={attempt} />;
  // Without a summary or an attempt, a finished save leaves just the backdrop in the dialog.
  return (
    <Dialog
      isOpen={isOpen}
      isFullScreen
      animationType="fadeIn"
      className={styles.layer}
      style={
        {
          '--summary-text': look.text,
          '--summary-color': look.background.color,
          // For the scroll bar
          colorScheme: look.isLight ? 'only light' : 'dark',
        } as CSSProperties
      }
      aria-label={t('lesson-summary.what-you-learned')}
      testId="lesson-summary"
    >
      <Backdrop look={look} />
      <div className={styles.scroller}>
        {/* While a save may still be short, neither: the result would be replaced by "Saving" a moment later. */}
        {saving ? isSavingLong && <SavingPanel /> : error ? <SavingErrorPanel /> : result}
      </div>
    </Dialog>
  );
}
