/*
 * Lists the slides of a lesson that have comments and marks the one that is open in the detail
 * view. `useCommentedSlides` supplies the lesson and its slides. Choosing a slide only navigates;
 * the mark moves when the split view's detail changes, so the route is the single source of the
 * selection.
 */
import { useContext } from 'react';
import { useSelector } from 'react-redux';
import { ScrollContext, useIsMobile } from '@/core/layout/contexts';
import { useRouteParams } from '@/core/router/hooks';
import { splitViewLayoutSelectors } from '@/core/router/selectors';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { Loading, LoadingIndicator } from '@/design/feedback/Loading';
import { Typography } from '@/design/primitives/Typography';
import { SlideIndicator, SlideList } from '@/playback/slideMenu/SlideList';
import { NothingSaid } from './NothingSaid';
import { OpenInLesson } from './OpenInLesson';
import * as styles from './slideComments.css';
import { useCommentedSlides } from './useCommentedSlides';

/** The slides of a lesson that learners talk about. */
function CommentedSlides() {
  const { lessonId } = useRouteParams<'socialLearning'>();
  const { lesson, slides, isKnown, hasFailed } = useCommentedSlides(lessonId);
  const { titleRef } = useContext(ScrollContext);
  const isMobile = useIsMobile();
  const detail = useSelector(splitViewLayoutSelectors.getCurrentSplitViewDetail);
  // Has to stay below the hooks, which React needs to run in the same order on every render.
  if (!lesson) return <LoadingIndicator />;

  // The detail may belong to another route or be absent. `openId` is then undefined and `current`
  // becomes -1.
  const openId = detail?.routeName === 'socialLearningSlide' ? detail.params.slideId : undefined;
  // Counts from 0, with -1 for none, while the indicator counts from 1. With the third of five
  // slides open, `current` is 2 and the indicator gets 3; with none open it gets 0.
  const current = slides.findIndex(({ id }) => id === openId);
  // An index outside the list finds no slide and is ignored.
  const open = (index: number) => {
    const chosen = slides[index];
    if (chosen) __router.navigate('socialLearningSlide', { lessonId, slideId: chosen.id });
  };
  // Until `isKnown` is true, only the heading and a loading sign or a retry appear, so an empty
  // list isn't mistaken for a lesson without comments. The footer is left out on mobile while
  // there are slides to choose from. Where it is shown beside slides, its button works only once
  // one of them is open; without slides it works at once.
  return (
    <div className={styles.lesson}>
      <div className={styles.lessonHead}>
        <Typography ref={titleRef} variant="title3" as="h1">
          {lesson.title}
        </Typography>
        {lesson.description && <Typography variant="paragraph">{lesson.description}</Typography>}
      </div>
      {isKnown && !slides.length && <NothingSaid />}
      {isKnown && slides.length > 0 && (
        <>
          <div className={styles.indicator}>
            <SlideIndicator slideIndex={current + 1} slideCount={slides.length} showProgress={!isMobile} />
          </div>
          <SlideList
            slides={slides.map(({ slide }) => slide)}
            currentSlideIndex={current}
            lastCompletedSlideIndex={-1}
            onSlideSelected={open}
            isNavEnabled
            canNavigateBack
            canNavigateAhead
            className={styles.slides}
          />
        </>
      )}
      {isKnown && (!isMobile || !slides.length) && (
        <OpenInLesson lessonId={lessonId} isEnabled={current >= 0 || !slides.length} />
      )}
      {!isKnown && (
        <div className={styles.indicator}>
          {hasFailed ? <LoadFailure onRetry={() => __router.loadAgain()} /> : <Loading my={2} />}
        </div>
      )}
    </div>
  );
}

/**
 * Covers a failed fetch of the lesson itself, found by the id in the route. The `hasFailed` of the
 * hook is dealt with inside the component.
 */
export const SocialLearningLesson = withCoursewareError<'socialLearning'>(CommentedSlides, {
  errorSelector: (state, { lessonId }) => lessonSelectors.getFetchErrorCode(state, lessonId),
});
