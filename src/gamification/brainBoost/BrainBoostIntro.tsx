/*
 * Draws what surrounds the start of a Brainboost quiz: the intro screen, an overlay that explains
 * the quiz, an overlay that lists its courses, and the line about the next session, which the
 * summary uses as well. `sessionAvailable` splits the intro in two: figures with a start button,
 * or the days until the next session. Starting is left to callbacks from the parent; the state
 * held here is just whether the explanation is open and whether the bulb moves.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { haptics } from '@/core/device/haptics';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import { Button, IconButton } from '@/design/controls/Button';
import { CloseDialogButton } from '@/design/dialogs/CloseDialogButton';
import { OverlayPanel } from '@/design/dialogs/OverlayPanel';
import type { IconProps } from '@/design/icons/BaseIcon';
import {
  CircleInfoIcon,
  EducationIcon,
  GlowingStarIcon,
  LightBulbIcon,
  LightningOutlineIcon,
} from '@/design/icons/icons';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { QuizColumn, QuizContainer } from '../quizzes/QuizSummaryLayout';
import { brainBoostLook } from './background';
import * as styles from './brainBoost.css';
import { Bulb } from './drawings';

/** What the quiz is, and when its questions come back. */
export function BrainBoostInfoPanel({ className }: { className?: string }) {
  const { t } = useTexts();
  // The open state stays inside, so a screen just places this component and needs no wiring.
  // `className` goes to the button and not to the overlay.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <IconButton
        type="button"
        variant="transparent"
        icon={CircleInfoIcon}
        iconSize="md"
        iconColor="navyMuted"
        aria-label={t('common.more')}
        onClick={() => setIsOpen(true)}
        className={className}
      />
      <OverlayPanel open={isOpen} className={styles.info} aria-label={t('brain-boost.title')} testId="brain-boost-info">
        <CloseDialogButton color="navyMuted" onClick={() => setIsOpen(false)} />
        <WebUiTypography variant="titleLarge" component="h2" color="currentColor" className={styles.infoTitle}>
          {t('brain-boost.title')}
        </WebUiTypography>
        <p>{t('brain-boost.bb-info-paragraph-1')}</p>
        <p>{t('brain-boost.bb-info-paragraph-2')}</p>
        <p>{t('brain-boost.bb-info-paragraph-3')}</p>
      </OverlayPanel>
    </>
  );
}

type BrainBoostSessionInfoProps = { daysToNextSession: number; isSummaryScreen?: boolean };

/**
 * Zero or fewer days means that everything is completed. Otherwise the days are named, and on the
 * summary a sentence about the finished session goes in front.
 */
export function BrainBoostSessionInfo({ daysToNextSession, isSummaryScreen = false }: BrainBoostSessionInfoProps) {
  const { t } = useTexts();
  // Nothing is left that could come back.
  if (daysToNextSession <= 0)
    return <p className={styles.later}>{t('brain-boost.session-info.completed-all-brainboost')}</p>;
  // The space after the first sentence is part of the template string, because JSX drops the line
  // break between two expressions.
  return (
    <p className={styles.later}>
      {isSummaryScreen && `${t('brain-boost.session-info.next-session-completed')} `}
      {t('brain-boost.session-info.next-session')}
      <strong className={styles.days}>{t('brain-boost.session-info.day', { count: daysToNextSession })}</strong>
    </p>
  );
}

type TileProps = { figure: number; unit: string; testId: string };

/**
 * `unit` comes in translated, since its wording may depend on the figure and only the caller knows
 * the text key.
 */
const Tile = ({ figure, unit, testId }: TileProps) => (
  <div className={styles.tile} data-testid={testId}>
    <strong className={styles.tileFigure}>{figure}</strong>
    {unit}
  </div>
);

/**
 * Icon and text key of each benefit, in the order shown. The text key doubles as React key, so it
 * has to stay unique in this list.
 */
const benefits: [ComponentType<IconProps>, TextKey][] = [
  [LightningOutlineIcon, 'brain-boost.benefits.increase-retention'],
  [EducationIcon, 'brain-boost.benefits.long-term-memory'],
  [LightBulbIcon, 'brain-boost.benefits.work-smart'],
  [GlowingStarIcon, 'brain-boost.benefits.knowledge-expert'],
];

/**
 * The icons are hidden from screen readers because the text beside them carries the meaning.
 */
function Benefits() {
  const { t } = useTexts();
  return (
    <section className={styles.benefits}>
      <h2 className={styles.benefitsTitle}>{t('brain-boost.benefits.title')} -</h2>
      <ul className={styles.list}>
        {benefits.map(([Icon, text]) => (
          <li key={text} className={styles.benefit}>
            <Icon size="lg" color="navyMuted" aria-hidden />
            {t(text)}
          </li>
        ))}
      </ul>
    </section>
  );
}

/**
 * Milliseconds between the intro's appearance and the first movement of the bulb.
 */
const ANIMATION_DELAY = 600;

type BrainBoostIntroProps = {
  /**
   * Called by the start button, which is drawn only while a session is available.
   */
  handleClick: () => void;
  /**
   * Shown unchanged as the number of questions.
   */
  slideCount: number;
  /** In seconds. */
  quizTime: number;
  /**
   * Chooses between the two tiles with the start button and the line about the next session.
   */
  sessionAvailable: boolean;
  /**
   * Has an effect here only when no session is available.
   */
  daysToNextSession: number;
  /**
   * Blocks the start button; the explanation can still be opened.
   */
  disabled: boolean;
};

export function BrainBoostIntro(props: BrainBoostIntroProps) {
  const { handleClick, slideCount, quizTime, sessionAvailable, daysToNextSession, disabled } = props;
  const { t } = useTexts();
  const [isMoving, setIsMoving] = useState(false);
  // The empty dependency list ties the vibration and the timer to mounting, so later changes of
  // props don't repeat them. Clearing the timer keeps it from firing after the screen has been
  // left early.
  useEffect(() => {
    haptics.notification('success');
    const timer = setTimeout(() => setIsMoving(true), ANIMATION_DELAY);
    return () => clearTimeout(timer);
  }, []);
  // From 60 seconds on, the time is given in minutes.
  const isLong = quizTime >= 60;
  // Rounds up, so the time isn't understated: 45 seconds stay 45 seconds, 60 become 1 minute, and
  // 90 become 1.5 and then 2 minutes. The rounded figure is also passed as `count`, which keeps
  // number and unit in agreement.
  const time = Math.ceil(isLong ? quizTime / 60 : quizTime);
  return (
    <QuizContainer {...brainBoostLook}>
      <QuizColumn>
        <div className={styles.intro}>
          <div className={styles.head}>
            <WebUiTypography variant="titleLarge" component="h1" color="currentColor">
              {t('brain-boost.title')}
            </WebUiTypography>
            <BrainBoostInfoPanel className={styles.infoButton} />
          </div>
          <Bulb isMoving={isMoving} className={styles.bulb} />
          {sessionAvailable ? (
            <div className={styles.tiles}>
              <Tile figure={slideCount} unit={t('brain-boost.session-info.questions')} testId="slide-count-box" />
              <Tile
                figure={time}
                unit={t(isLong ? 'brain-boost.session-info.minutes' : 'brain-boost.session-info.seconds', {
                  count: time,
                })}
                testId="session-time-box"
              />
            </div>
          ) : (
            <BrainBoostSessionInfo daysToNextSession={daysToNextSession} />
          )}
          <Benefits />
        </div>
        {sessionAvailable && (
          <div className={styles.foot}>
            <Button
              type="button"
              variant="primary"
              disabled={disabled}
              onClick={handleClick}
              className={styles.start}
              testId="boost-button"
            >
              {t('brain-boost.session-info.start-session')}
            </Button>
          </div>
        )}
      </QuizColumn>
    </QuizContainer>
  );
}

type BrainBoostCourseInfoPanelProps = {
  /**
   * Owned by the parent: the panel gets no callback for closing, just one for starting.
   */
  open: boolean;
  onStartBoost: () => void;
  /**
   * Null draws an empty list, and the start button stays in place. Titles serve as React keys,
   * which requires them to differ from one another.
   */
  courses: { title: string }[] | null;
  /**
   * Concerns the start button alone; the list of courses is drawn either way.
   */
  disabled: boolean;
};

/** What the quiz is made of. */
export function BrainBoostCourseInfoPanel({ open, onStartBoost, courses, disabled }: BrainBoostCourseInfoPanelProps) {
  const { t } = useTexts();
  // Serves as the visible heading and as the overlay's accessible name, so both stay the same.
  const title = t('brain-boost.course-info');
  return (
    <OverlayPanel open={open} withoutBox aria-label={title} testId="brain-boost-courses">
      <QuizContainer {...brainBoostLook}>
        <QuizColumn>
          <div className={styles.courses}>
            <WebUiTypography variant="headlineSmall" component="h2" color="currentColor">
              {title} -
            </WebUiTypography>
            <ul className={styles.list}>
              {(courses ?? []).map((course) => (
                <li key={course.title} className={styles.course}>
                  {course.title}
                </li>
              ))}
            </ul>
          </div>
          <div className={styles.foot}>
            <Button
              type="button"
              variant="primary"
              disabled={disabled}
              onClick={onStartBoost}
              className={styles.start}
              testId="start-boost-button"
            >
              {t('brain-boost.start')}
            </Button>
          </div>
        </QuizColumn>
      </QuizContainer>
    </OverlayPanel>
  );
}
