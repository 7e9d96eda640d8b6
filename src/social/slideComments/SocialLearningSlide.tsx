import { useEffect, useState } from 'react';
import { useIsMobile, useSplitViewMain } from '@/core/layout/contexts';
import { useRouteParams } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { withCoursewareError } from '@/design/access/withCoursewareError';
import { LoadingIndicator } from '@/design/feedback/Loading';
import { SwipeableCarouselDotGroup } from '@/design/paging/SwipeableCarousel';
import { SwipeableViews } from '@/design/paging/SwipeableViews';
import { HeaderFailure } from '../activities/HeaderFailure';
import { TitleBar } from '../posts/detail/smallParts';
import { CommentPanel } from './CommentPanel';
import { NothingSaid } from './NothingSaid';
import { OpenInLesson } from './OpenInLesson';
import * as styles from './slideComments.css';
import { useCommentedSlides } from './useCommentedSlides';

/** With more slides than this, the row of dots would be too wide. */
const MOST_DOTS = 9;

/** What learners say about a slide. The others that they talk about are a tap away. */
function SlideCommentsScreen() {
  const { t } = useTexts();
  const { lessonId, slideId } = useRouteParams<'socialLearningSlide'>();
  const { lesson, slides, isKnown, hasFailed } = useCommentedSlides(lessonId);
  const isMobile = useIsMobile();
  const { mainRoute, setTitle } = useSplitViewMain();
  const isFull = isMobile || mainRoute === 'socialLearningSlide';

  // The dots show another slide without a change of the address.
  const [chosen, setChosen] = useState({ slideId, shownId: slideId });
  if (chosen.slideId !== slideId) setChosen({ slideId, shownId: slideId });
  // Its author may have removed the slide that an address leads to.
  const index = Math.max(
    slides.findIndex(({ id }) => id === chosen.shownId),
    0,
  );
  const title = isKnown && slides.length ? `${t('lesson.slide')} ${index + 1}/${slides.length}` : '';
  useEffect(() => {
    if (isMobile) setTitle(title);
  }, [isMobile, setTitle, title]);

  // Beside the list of slides, the list says it.
  if (lesson && hasFailed) return isFull ? <HeaderFailure /> : null;
  if (!lesson || !isKnown) return <LoadingIndicator />;
  return (
    <div className={styles.screen}>
      <TitleBar title={title} className={isMobile ? styles.mobileTitle : undefined} />
      {isMobile && slides.length > 1 && slides.length <= MOST_DOTS && (
        <SwipeableCarouselDotGroup
          slidesCount={slides.length}
          currentPosition={index}
          onClick={(position) => setChosen({ slideId, shownId: slides[position]?.id ?? slideId })}
          outline
          color="textMuted"
          size="sm"
        />
      )}
      {!slides.length && <NothingSaid />}
      <SwipeableViews viewIndex={index} disabled disableInitialAnimation className={styles.panels}>
        {slides.map((slide, position) => (
          <CommentPanel key={slide.id} lessonId={lessonId} slide={slide} isShown={position === index} />
        ))}
      </SwipeableViews>
      {isFull && <OpenInLesson lessonId={lessonId} isEnabled className={styles.greyFooter} />}
    </div>
  );
}

export const SocialLearningSlide = withCoursewareError<'socialLearningSlide'>(SlideCommentsScreen, {
  errorSelector: (state, { lessonId }) => lessonSelectors.getFetchErrorCode(state, lessonId),
});
