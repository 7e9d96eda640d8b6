/*
 * Puts together the screen of a lesson before it is played: backdrop, content and the overlay for
 * a locked one. `LessonScreen` takes the look from the lesson or, until that is in the store, from
 * its summary row, and shows a placeholder in place of the content. Once the lesson is there,
 * `LessonContent` keeps the same placeholder until the remaining facts are known and then renders
 * its parts together. The export wraps all this in error handling and the lesson dialogs.
 */
import { useContext } from 'react';
import { useSelector } from 'react-redux';
import { ScrollContext } from '@/core/layout/contexts';
import type { RouteParams } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { Backdrop } from '@/courseware/Backdrop';
import { lessonActivitySelectors } from '@/courseware/lessons/activities';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import type { Lesson as LessonRecord } from '@/courseware/lessons/state';
import { closureOf, useClosure } from '@/courseware/lockedDialog/closures';
import { getLessonStyleObject } from '@/courseware/styles';
import { LockedOverlay } from '@/design/access/LockedOverlay';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { useSettled } from '@/design/utilities/hooks';
import { useLessonStars } from '@/playback/lessonDialogs/hooks';
import { withLessonDialogs } from '@/playback/lessonDialogs/withLessonDialogs';
import { useLessonSocialLearning } from '@/social/slideComments/hooks';
import { socialLearningSelectors } from '@/social/slideComments/selectors';
import * as styles from './Lesson.css';
import { ComingLesson, LessonInfo } from './LessonInfo';
import { LessonScoringCard } from './LessonScoringCard';
import { LessonStarsCommentsBar } from './LessonStarsCommentsBar';

/** What a lesson is about and what to do there, at once: what came later would move the rest or change its meaning. */
function LessonContent({ lesson }: { lesson: LessonRecord }) {
  const { id } = lesson;
  const { earnedStars, availableStars, displayStars } = useLessonStars(id);
  const { socialLearning } = useLessonSocialLearning(id);
  const isWayInKnown = useSelector(lessonSelectors.isWayInKnown(id));
  const areCommentsComing = useSelector(socialLearningSelectors.isSummaryComing(id));
  // Both must hold: the way in is known and no comments summary is still on its way. Otherwise the
  // start button could change its label, or the bar could push in, under the learner's finger.
  if (!useSettled(isWayInKnown && !areCommentsComing)) return <ComingLesson />;
  return (
    <>
      <LessonInfo id={id} />
      <LessonStarsCommentsBar
        lessonId={id}
        stars={{
          showProgress: lesson.shouldShowStarProgressScore,
          displayStars,
          available: availableStars,
          earned: earnedStars,
        }}
        socialLearning={{
          display: socialLearning.display,
          hasUnreadComments: socialLearning.hasUnreadComments,
          totalComments: socialLearning.activeCommentsCount,
        }}
      />
      <LessonScoringCard lessonId={id} />
    </>
  );
}

/** A lesson before it is played. */
function LessonScreen({ params: { id } }: { params: RouteParams<'lesson'> }) {
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(id, state));
  // Its course knows how it looks before the lesson has come.
  const row = useSelector(lessonActivitySelectors.findLessonSummaryWithProgress(id, 'Lesson'));
  const look = getLessonStyleObject(lesson ?? row);
  // While this is true the screen is hidden from screen readers. False becomes undefined below,
  // which leaves the attribute out.
  const isPlaying = useSelector(({ pellum }: RootState) => pellum.isOpen);
  // A closure does two things at once: it makes the content inert, so that nothing in it can be
  // focused or clicked, and it shows the overlay. The styles rely on that same `inert`, so the two
  // must change together.
  const closure = useClosure(closureOf.activity(id, 'Lesson'));
  // This element scrolls, not the window, so it has to report its own position to the context.
  const { setScrollTop } = useContext(ScrollContext);
  // The keys decide what starts afresh. The backdrop is mounted anew when its picture changes, and
  // the content when the lesson does, which replays the entrance and resets local state such as
  // the place kept for the next button.
  return (
    <div
      className={styles.screen}
      data-scrolls
      aria-hidden={isPlaying || undefined}
      onScroll={({ currentTarget }) => setScrollTop(currentTarget.scrollTop)}
    >
      <Backdrop key={look.background.image} look={look} className={styles.background} />
      <div key={id} className={styles.content} style={{ color: look.text }} inert={Boolean(closure)}>
        {lesson ? <LessonContent lesson={lesson} /> : <ComingLesson />}
      </div>
      <LockedOverlay {...closure} show={Boolean(closure)} textColor={look.text} ground={look.background.color} />
    </div>
  );
}

export const Lesson = withLessonDialogs(
  withCoursewareError<'lesson'>(LessonScreen, {
    // Mind the order of arguments: this selector takes the state first, `getLesson` the id.
    errorSelector: (state, { id }) => lessonSelectors.getFetchErrorCode(state, id),
  }),
);
