/*
 * Renders the column that introduces a lesson: title, description, chips and the buttons that lead
 * on. `LessonInfo` reads the lesson by its id and stacks the items, whose place numbers stagger
 * their entrance. The start and mindful buttons share one function that navigates to the player,
 * while the next button decides for itself whether to show, stay away or hold an empty place.
 * `ComingLesson` fills the same column with a spinner for as long as the screen waits.
 */
import { bearsOpacity } from '@slides/look';
import { type ComponentType, type CSSProperties, memo, type ReactNode, useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { coursewareHelpers } from '@/courseware/helpers';
import { lessonHelpers } from '@/courseware/lessons/helpers';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson } from '@/courseware/lessons/state';
import { Button } from '@/design/controls/Button';
import { Loading } from '@/design/feedback/Loading';
import type { IconProps } from '@/design/icons/BaseIcon';
import { ChatIcon, ClockIcon, HeadphonesIcon, VideoIcon, WifiIcon } from '@/design/icons/icons';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { TruncatedTypography } from '@/design/texts/TruncatedTypography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { useLessonSummary } from '@/playback/lessonDialogs/hooks';
import { useLessonSocialLearning } from '@/social/slideComments/hooks';
import { MindfulLearningButton } from '../mindful/MindfulLearningButton';
import { followWords } from './followWords';
import * as styles from './Lesson.css';

/** Each comes in a moment after the one above it. */
const Item = ({ place, isWide, children }: { place: number; isWide?: boolean; children: ReactNode }) => (
  <div className={classNames(styles.item, isWide && styles.wide)} style={{ '--place': place } as CSSProperties}>
    {children}
  </div>
);

/**
 * Only the words take the reduced opacity. The icon is renamed with a capital because JSX would
 * read a lowercase name as an HTML tag.
 */
const Chip = ({ icon: Icon, children }: { icon: ComponentType<IconProps>; children: ReactNode }) => (
  <span className={styles.chip}>
    <Icon size="sm" color="currentColor" />
    <Typography variant="small" as="span" color="inherit" className={styles.chipWords}>
      {children}
    </Typography>
  </span>
);

/**
 * Used twice, as the opacity of the words and as the value for which `bearsOpacity` is asked, so
 * that what is checked is what is shown.
 */
const QUIET = 0.8;

/** What to expect of a lesson, at a glance. */
export function LessonContentChips({ lesson }: { lesson: Lesson }) {
  const { t } = useTexts();
  const { socialLearning } = useLessonSocialLearning(lesson.id);
  // The duration may be missing or no number. `Number(duration) || 0` turns both into 0, so the
  // clock chip is there in any case.
  const { duration, isAudio, isOnline } = lesson.configuration;
  const { text, background } = coursewareHelpers.getLessonStyleObject(lesson);
  // Below a picture, the veil sees to it.
  const isQuiet = Boolean(background.image) || bearsOpacity(text, background.color ?? '', QUIET);
  // Over a picture, or where the text colour bears it on its ground, the words get 0.8. Otherwise
  // they stay at 1 so that they can still be read.
  return (
    <div className={styles.chips} style={{ '--words-opacity': isQuiet ? QUIET : 1 } as CSSProperties}>
      <Chip icon={ClockIcon}>{coursewareHelpers.formatSeconds(Number(duration) || 0)}</Chip>
      {isAudio && <Chip icon={HeadphonesIcon}>{t('course.content.audio')}</Chip>}
      {isOnline && <Chip icon={WifiIcon}>{t('course.content.online')}</Chip>}
      {socialLearning.display && <Chip icon={ChatIcon}>{t('lesson.social-learning')}</Chip>}
    </div>
  );
}

type StartLessonButtonProps = { lessonId: string; onStartLesson: () => void };

/** The one thing to do next. */
export function StartLessonButton({ lessonId, onStartLesson }: StartLessonButtonProps) {
  const { t } = useTexts();
  const isInProgress = useSelector(lessonSelectors.getIsLessonInProgress(lessonId));
  const { lessonProgress } = useLessonSummary(lessonId);
  // The order matters, since a lesson in progress may have been opened before: resume is tested
  // first. Opened but not in progress gives restart, and neither gives start, the one label with
  // the video icon.
  const label = isInProgress ? 'lesson.resume' : lessonProgress?.opened ? 'lesson.restart' : 'lesson.start';
  return (
    <Button
      type="button"
      variant="pale"
      isFullWidth
      id="start-lesson"
      testId="start-lesson"
      className={styles.start}
      onClick={onStartLesson}
    >
      {label === 'lesson.start' && <VideoIcon size="md" color="currentColor" />}
      {t(label)}
    </Button>
  );
}

/**
 * Offers the next lesson once this one has been opened and isn't in progress. Until the next one
 * is known, it may hold its place with an empty box.
 */
export function NextLessonButton({ lessonId }: { lessonId: string }) {
  const { t } = useTexts();
  const isInProgress = useSelector(lessonSelectors.getIsLessonInProgress(lessonId));
  const { lessonProgress, nextAccessibleLesson: next } = useLessonSummary(lessonId);
  const isComing = useSelector(lessonSelectors.isNextLessonComing(lessonId));
  // The start button stays in its place, whether there is a next lesson or not.
  const [isPlaceKept, setIsPlaceKept] = useState(false);
  // Setting state while rendering makes React render again at once, before anything is painted,
  // and the check of `isPlaceKept` keeps that from looping. The flag never goes back, so the place
  // stays kept until the component is mounted anew.
  if (isComing && !isPlaceKept) setIsPlaceKept(true);
  // Null leaves the surrounding item empty, and its style then takes it out of the column.
  if (isInProgress || !lessonProgress?.opened) return null;
  // If the search ends without a next lesson, the empty box stays and the start button doesn't
  // move. If no search was ever seen here, there is no place to keep and nothing is rendered.
  if (isComing || !next) return isPlaceKept ? <div className={styles.next} /> : null;
  return (
    <Button
      type="button"
      variant="pale"
      isFullWidth
      className={styles.next}
      onClick={() => lessonHelpers.navigate(next.lessonId, next.lessonType)}
    >
      {t('lesson.next')}
    </Button>
  );
}

/** Holds the place of what a lesson is about. */
export const ComingLesson = () => (
  <div className={styles.info}>
    <Loading color="currentColor" className={styles.coming} />
  </div>
);

/** What the lesson is about, and the way in. */
export const LessonInfo = memo(function LessonInfo({ id }: { id: string }) {
  // Read from the store by id, so that the memoised component needs just a string and still
  // follows changes to the lesson.
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(id, state));
  if (!lesson) return null;
  // Shared by the start button and the mindful one, so both lead into the same lesson.
  const start = () => __router.navigate('lessonPlay', { id: lesson.id });
  // The place numbers are fixed, not counted: the start button at place 3 begins after 0.24
  // seconds even when description and chips are left out.
  return (
    <div ref={followWords} className={styles.info}>
      <Item place={0}>
        <WebUiTypography variant="headlineSmall" component="h1" color="inherit" clamp={2} testId="lessonTitle">
          {lesson.title}
        </WebUiTypography>
      </Item>
      {lesson.description && (
        <Item place={1}>
          <Typography variant="paragraph" as="div" color="inherit" id="lesson-description">
            <TruncatedTypography maxLine={2} labelColour="inherit">
              {lesson.description}
            </TruncatedTypography>
          </Typography>
        </Item>
      )}
      {!lesson.shouldHideContentType && (
        <Item place={2}>
          <LessonContentChips lesson={lesson} />
        </Item>
      )}
      <Item place={3} isWide>
        <StartLessonButton lessonId={lesson.id} onStartLesson={start} />
      </Item>
      <Item place={4} isWide>
        <NextLessonButton lessonId={lesson.id} />
      </Item>
      <Item place={5}>
        <MindfulLearningButton textColor={coursewareHelpers.getLessonStyleObject(lesson).text} onStartLesson={start} />
      </Item>
    </div>
  );
});
