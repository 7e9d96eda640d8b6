/*
 * Shows how a finished session went: the points, the number of right answers and the answers one
 * by one, and after them the leaderboard where there is one. The figures come from the store,
 * where the completion of the session has put them; the item passed in brings the course, the
 * session, the number of questions and the look. A local step leads from results to leaderboard,
 * and both leave by the same close handler. The answer list gets its items and colours as props,
 * so it doesn't depend on the state of the quiz.
 */
import { plainText } from '@slides/text';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { formatWhole } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import type { InteractionSummaryItem } from '@/courseware/lessons/summary';
import { Button } from '@/design/controls/Button';
import { OverlayPanel } from '@/design/dialogs/OverlayPanel';
import { CircleCrossIcon, CircleTickIcon } from '@/design/icons/icons';
import { userSelectors } from '@/session/user/selectors';
import { LeaderboardSummary } from '../leaderboards/LeaderboardSummary';
import { leaderboardSelectors } from '../leaderboards/selectors';
import { QuizStatBox, QuizSummaryLayout } from '../quizzes/QuizSummaryLayout';
import { rapidRefreshActions } from './actions';
import * as styles from './rapidRefresh.css';
import { rapidRefreshSelectors } from './selectors';
import type { RapidRefreshItem } from './state';

type RapidRefreshAnswerListProps = {
  items: InteractionSummaryItem[];
  color: string;
  /** For the scroll bar */
  isOnLight?: boolean;
};

/** Lessons name their pictures by whole addresses. Words may end like the name of a file. */
const PICTURE = /^https?:\/\/.*\.(?:png|jpe?g|gif|svg|webp)$/i;

/** An answer may be a picture, or several things in their order. */
function Answer({ content }: { content: string | boolean }) {
  // This hook stands before the early returns because React needs the same hooks in the same order
  // at every render.
  const { t } = useTexts();
  if (typeof content === 'boolean') return t(`rapid-refresh.is-${content}`);
  // The parts are needed to look for pictures. Without one among them, the whole content goes to
  // plainText, its separators included.
  const parts = content.split(' | ');
  if (!parts.some((part) => PICTURE.test(part))) return plainText(content);
  return parts.map((part, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
    <img key={i} src={part} alt="" className={styles.picture} />
  ));
}

/**
 * The words take the colour they are given, and colorScheme makes the browser draw a scroll bar to
 * match. Without isOnLight the ground counts as dark.
 */
export function RapidRefreshAnswerList({ items, color, isOnLight }: RapidRefreshAnswerListProps) {
  const { t } = useTexts();
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: keys scroll it
    <ol className={styles.answers} style={{ color, colorScheme: isOnLight ? 'only light' : 'dark' }} tabIndex={0}>
      {items.map(({ question, answers }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <li key={i} className={styles.entry}>
          <h2 className={styles.question} data-testid="question">
            <Answer content={question} />
          </h2>
          {answers.map(({ about, content, correct, userSelected }, place) => {
            // The sign judges the answer, not the learner: a right answer they didn't pick has a
            // tick too. What they did pick is marked by userSelected below.
            const Sign = correct ? CircleTickIcon : CircleCrossIcon;
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
              <p key={place} className={styles.answer}>
                <span className={styles.mark}>
                  <Sign
                    width={20}
                    height={20}
                    color={correct ? 'green' : 'red'}
                    // What isn't called right is wrong.
                    aria-label={correct ? t('rapid-refresh.correct-answers') : undefined}
                  />
                </span>
                <span data-testid="your-answer">
                  {userSelected && <em className={styles.own}>({t('rapid-refresh.your-answer')}) </em>}
                  {about && (
                    <>
                      <Answer content={about} />
                      {' – '}
                    </>
                  )}
                  <Answer content={content} />
                </span>
              </p>
            );
          })}
        </li>
      ))}
    </ol>
  );
}

function Results({ item }: { item: RapidRefreshItem }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const { courseId, currentSession, sessionQuestions, leaderboardEnabled } = item;
  // Kept in the component and not in the store, so each newly mounted Results begins with the
  // score.
  const [step, setStep] = useState<'results' | 'leaderboard'>('results');
  const score = useSelector(rapidRefreshSelectors.getRapidRefreshScore);
  // Counted from the recorded answers, while the number after the slash is the item's
  // sessionQuestions: three right answers of five read "3" and "/5".
  const correct = useSelector(rapidRefreshSelectors.getCorrectAnswersFromInteractions);
  const answers = useSelector(rapidRefreshSelectors.getInteractionsForSummaryList);
  // If the ranking was loaded before the session ended, it holds the new points already:
  // completeRapidRefreshWorkflow writes them there without waiting for a reply.
  const rankings = useSelector(leaderboardSelectors.getRapidRefreshRanking(courseId));
  // The selector hook has to stay on the left of &&. On the right it would be skipped whenever
  // leaderboardEnabled is false, and the order of hooks would change between renders.
  const hasLeaderboard = userSelectors.hasLeaderboardEnabled(useSelector(userSelectors.getUser)) && leaderboardEnabled;
  const { text, background, isLight } = rapidRefreshSelectors.getStyleObject(item);
  const close = () => {
    dispatch(rapidRefreshActions.setRapidRefreshDialogOpen(false));
    // Takes this one session out of the offered items. It must name the session as well as the
    // course, since another session of the same course has to stay.
    dispatch(rapidRefreshActions.didCompleteRapidRefresh(courseId, currentSession));
    __router.navigate('home', {}, true);
  };
  // Comes after all hooks, as a return between them would break their order once the step changes.
  if (step === 'leaderboard') {
    return <LeaderboardSummary title={t('leaderboard.title')} rankings={rankings} onClose={close} />;
  }
  return (
    <QuizSummaryLayout
      backgroundCSS={background}
      textColorCSS={text}
      isQuiet
      title={t('rapid-refresh.quiz-results')}
      topContent={
        <>
          <QuizStatBox
            title={t('lesson-summary.your-score')}
            bigText={formatWhole(score)}
            tinyText={t('rapid-refresh.points')}
            textColor={text}
          />
          <QuizStatBox
            title={t('rapid-refresh.correct-answers')}
            bigText={String(correct)}
            tinyText={`/${sessionQuestions}`}
            textColor={text}
          />
        </>
      }
      middleContent={<RapidRefreshAnswerList items={answers} color={text} isOnLight={isLight} />}
      bottomContent={
        <Button
          type="button"
          variant={text === 'white' ? 'pale' : 'pale-dark'}
          isFullWidth
          onClick={() => (hasLeaderboard ? setStep('leaderboard') : close())}
          className={styles.button}
        >
          {t(hasLeaderboard ? 'login.next' : 'lesson-summary.actions.close')}
        </Button>
      }
    />
  );
}

/** How the session went, and then who remembers best. */
export function RapidRefreshResultsDialog({ item }: { item: RapidRefreshItem }) {
  const { t } = useTexts();
  return (
    <OverlayPanel
      open={useSelector(rapidRefreshSelectors.getSummaryDialogOpen)}
      withoutBox
      backgroundColor="transparent"
      textColor="text"
      aria-label={t('rapid-refresh.quiz-results')}
      testId="rapid-refresh-results"
    >
      <Results item={item} />
    </OverlayPanel>
  );
}
