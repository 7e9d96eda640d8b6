/*
 * Shows the first waiting question in a full-screen dialog and sends what the learner decides. The
 * outer component reads the store and holds on to the question on screen. The inner one keeps the
 * form in local state and hands each change to the unsent writing too. Submitting dispatches
 * saveAnswer and declining dispatches optOut; the reducer closes the survey on both, so nothing
 * here has to.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { keyboard } from '@/core/device/keyboard';
import type { RootState } from '@/core/store/state';
import { Button } from '@/design/controls/Button';
import { Dialog } from '@/design/dialogs/Dialog';
import { AnimatedCollapse } from '@/design/motion/AnimatedCollapse';
import { Typography } from '@/design/primitives/Typography';
import { useWriting } from '@/session/unsent/useWriting';
import { learnerDemographicActions } from './actions';
import { SurveyBackground, SurveyIllustration } from './SurveyPictures';
import { SurveyQuestionForm } from './SurveyQuestionForm';
import { learnerDemographicSelectors } from './selectors';
import type { DemographicQuestion } from './state';
import * as styles from './survey.css';
import {
  answersTo,
  buildSurveyFormState,
  collectDemographicAnswers,
  type SurveyFormState,
  valuesOf,
} from './surveyForm';

function Survey({ question }: { question: DemographicQuestion }) {
  const dispatch = useDispatch();
  const covered = keyboard.useCoveredHeight();
  // Either sign is enough: a keyboard with a height, or a covered part of the page. Meanwhile the
  // picture shrinks and the introduction folds away.
  const isTyping = keyboard.useKeyboardHeight() > 0 || covered > 0;
  const { id, title, type } = question;
  const { words, write, giveUp } = useWriting(answersTo(id), {});
  // Runs once per mount, so kept words fill the form only at the start. The key set by the parent
  // gives another question a form of its own.
  const [formState, setFormState] = useState(() => buildSurveyFormState(question, words));
  const answers = collectDemographicAnswers(formState);
  const change = (form: SurveyFormState) => {
    setFormState(form);
    write(valuesOf(form));
  };
  // Declining drops the kept words. Submitting does not, because after a failed save they fill the
  // form again.
  const decline = () => {
    giveUp();
    dispatch(learnerDemographicActions.optOut(id));
  };
  return (
    <div className={styles.panel} style={{ paddingBottom: covered }}>
      <SurveyIllustration isSmall={isTyping} />
      <div className={styles.front}>
        <AnimatedCollapse show={!isTyping}>
          <Typography variant="paragraph" color="inherit" className={styles.introduction}>
            <b>Help</b> our community of authors <b>improve their courseware!</b>
          </Typography>
        </AnimatedCollapse>
        <SurveyQuestionForm questionTitle={title} questionType={type} formState={formState} onChange={change} />
        <Typography variant="small" color="inherit" className={styles.consent}>
          I would love to help Kestova improve, and I understand that my personal data will be used in line with
          Kestova’s{' '}
          <a
            className={styles.link}
            href={appConfig.SURVEY_PRIVACY_POLICY_URL}
            onClick={(event) => {
              // The browser must not follow the href itself, so that only externalLinks opens the
              // address.
              event.preventDefault();
              externalLinks.openExternalUrl(appConfig.SURVEY_PRIVACY_POLICY_URL);
            }}
          >
            Privacy Policy
          </a>
          . I know I can withdraw my consent at any time.
        </Typography>
        <div className={styles.buttons}>
          <Button type="button" variant="pale" size="lg" className={styles.button} onClick={decline}>
            No thanks
          </Button>
          <Button
            type="button"
            variant="light"
            size="lg"
            className={styles.button}
            disabled={!answers.length}
            onClick={() => dispatch(learnerDemographicActions.saveAnswer(id, answers))}
          >
            Submit
          </Button>
        </div>
      </div>
    </div>
  );
}

/** One question about the learner, now and then. */
export function LearnerDemographicSurvey() {
  const isOpen = useSelector(({ learnerDemographic }: RootState) => learnerDemographic.isOpen);
  const next = useSelector(learnerDemographicSelectors.findNextQuestionAvailable);
  // The question stays while the survey fades out, though the next one is there by then.
  const [shown, setShown] = useState(next);
  // React renders again at once when state is set here, and the comparison stops the loop as soon
  // as both are the same object. The check of isOpen holds the old question: saving "role" closes
  // the survey and makes "goal" the next one in a single step, yet "role" stays on screen.
  if (isOpen && next !== shown) setShown(next);
  return (
    <Dialog
      isOpen={isOpen && Boolean(next)}
      isFullScreen
      isClosable={false}
      animationType="fadeIn"
      usePortal={false}
      className={styles.overlay}
      aria-label={shown?.title}
      testId="demographic-survey"
    >
      <SurveyBackground />
      {shown && <Survey key={shown.id} question={shown} />}
    </Dialog>
  );
}
