/*
 * Shows the slides of the lesson that plays, how far the learner is, and a way out. What it shows
 * comes from the store through selectors, and clicks go back as player actions. On a phone the
 * store's open flag decides whether the menu is rendered at all. On a wide window it is rendered
 * regardless of that flag, and local state only collapses it.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useIsMobile } from '@/core/layout/contexts';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { isOnceOnly } from '@/courseware/lessons/locks';
import { lessonSelectors } from '@/courseware/lessons/selectors';
import { Button, IconButton } from '@/design/controls/Button';
import { Divider } from '@/design/feedback/Divider';
import { CrossIcon, InfoIcon, LeftArrowIcon } from '@/design/icons/icons';
import { Tooltip } from '@/design/menus/Tooltip';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { TruncatedTypography } from '@/design/texts/TruncatedTypography';
import { useMediaQueryMatch } from '@/design/utilities/MediaQuery';
import { isMissingPackage } from '../attempts/isMissingPackage';
import { pellumActions } from '../player/actions';
import { pellumSelectors } from '../player/selectors';
import { SlideIndicator, SlideList } from '../slideMenu/SlideList';
import * as styles from './lessonPlay.css';

/**
 * Ties the heading to the `nav`, which takes its accessible name from it through
 * `aria-labelledby`. Both must use the same id.
 */
const TITLE_ID = 'slide-nav-lesson-title';

/**
 * The note on lessons that can be taken only once is written out on a phone, and stands behind an
 * icon with a tooltip elsewhere. The index counts from 0 and the indicator from 1: index 2 of 5
 * slides shows as 3 of 5.
 */
function MenuHead({ lessonId, isMobile }: { lessonId: string; isMobile: boolean }) {
  const { t } = useTexts();
  const lesson = useSelector((state: RootState) => lessonSelectors.getLesson(lessonId, state));
  const description = useSelector(lessonSelectors.getDescription(lessonId));
  const saysOnceOnly = isOnceOnly(lesson);
  const slideIndex = useSelector(pellumSelectors.getSlideIndex);
  const slides = useSelector(lessonSelectors.getLessonSlides(lessonId));
  const isOpen = useSelector(pellumSelectors.getIsMenuOpen);
  const heading = useRef<HTMLAnchorElement>(null);
  // On a phone the head mounts together with the opened menu, so the flag is already true when
  // this first runs, and focus moves into the menu. The heading can take it because of its
  // `tabIndex`.
  useEffect(() => {
    if (isOpen) heading.current?.focus();
  }, [isOpen]);
  return (
    <>
      <Typography variant="title3" as="h1" ref={heading} id={TITLE_ID} tabIndex={0} lineClamp={1}>
        {lesson?.title}
      </Typography>
      {description && (
        <Typography variant="paragraph" as="div" className={styles.description}>
          <TruncatedTypography maxLine={3}>{description}</TruncatedTypography>
        </Typography>
      )}
      {isMobile && saysOnceOnly && (
        <div className={styles.notice}>
          <InfoIcon color="textMuted" aria-hidden />
          <Typography variant="small" color="textMuted">
            {t('locked.attempt.completion')}
          </Typography>
        </div>
      )}
      <Divider color="grey" marginTop={isMobile ? 2 : 4} />
      <div className={styles.progress}>
        {slides.length > 0 && <SlideIndicator slideIndex={slideIndex + 1} slideCount={slides.length} />}
        {!isMobile && saysOnceOnly && (
          <Tooltip content={t('locked.attempt.completion')} placement="bottom">
            <InfoIcon color="textMuted" aria-label={t('locked.attempt.completion')} />
          </Tooltip>
        )}
      </div>
    </>
  );
}

/** Beside the menu, the lesson is as wide as on a phone. The larger the learner's text, the more room that takes. */
const hasRoomQuery = '(min-width: 34rem)';

/** Beside the player on a wide window, and over it when a learner on a phone asks for it. */
export function SlideNavigationMenu({ lessonId, player }: { lessonId: string; player: RefObject<HTMLElement | null> }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const isMobile = useIsMobile();
  const isOpen = useSelector(pellumSelectors.getIsMenuOpen);
  const slides = useSelector(lessonSelectors.getLessonSlides(lessonId));
  const slideIndex = useSelector(pellumSelectors.getSlideIndex);
  const lastCompletedSlideIndex = useSelector(pellumSelectors.getLastCompletedSlideIndex);
  const isNavEnabled = useSelector(pellumSelectors.getIsNavigationEnabled);
  // A scored lesson allows no way back to earlier slides, and neither does the last slide of any
  // lesson. The list is never told that it may go ahead.
  const isScored = useSelector((state: RootState) =>
    lessonSelectors.isScored(lessonSelectors.getLesson(lessonId, state)),
  );
  // A rem in a media query follows the browser's text size: at 16px the menu needs a window of
  // 544px, at 24px one of 816px.
  const hasRoom = useMediaQueryMatch(hasRoomQuery);
  // The width gives only the first value. Later the learner's toggle changes it, until the window
  // crosses the limit and the effect below sets it anew.
  const [isExpanded, setIsExpanded] = useState(hasRoom);
  // With three slides, index 2 is the last. With none, the comparison is against -1, so index 0
  // isn't the last and the exit stays.
  const isOnLastSlide = slideIndex === slides.length - 1;
  // The last slide leads out by itself. A package may not, and can be left in the middle.
  const hasExit = !isOnLastSlide || ['aicc', 'scorm'].includes(slides[slideIndex]?.type ?? '');
  const attempt = useSelector(lessonSelectors.getLessonAttempt(lessonId));
  // Without an attempt this is undefined, not an empty list.
  const missing = attempt?.slides.filter(isMissingPackage).map(({ id }) => id);

  // Runs on mount and again when the layout changes between phone and desktop, so the header
  // follows the window while a lesson plays.
  useEffect(() => {
    dispatch(pellumActions.toggleHeader(lessonId, isMobile ? 'mobile' : 'desktop'));
    // It would come back over the lesson when the window is narrow again.
    if (!isMobile) dispatch(pellumActions.setIsOpenMenu(false));
  }, [dispatch, lessonId, isMobile]);
  useEffect(() => setIsExpanded(hasRoom), [hasRoom]);

  // On a phone this unmounts the menu. On a wide window it only clears the flag, and Escape leaves
  // the menu visible.
  const close = () => dispatch(pellumActions.setIsOpenMenu(false));
  // On a wide window the menu stays and would keep the focus on the chosen entry, so focus is
  // handed to the player and keys reach the slide.
  const choose = (index: number) => {
    dispatch(pellumActions.goToSlideIndex(lessonId, index));
    close();
    if (!isMobile) player.current?.focus();
  };
  // The flag is cleared first, so it isn't left set when the player closes.
  const exit = () => {
    close();
    dispatch(pellumActions.closePellum(lessonId));
  };
  // This must stay below the hooks: React needs the same hooks in the same order on each render,
  // also when nothing is shown.
  if (isMobile && !isOpen) return null;
  return (
    <nav
      className={classNames(styles.menu, isMobile && styles.onPhone)}
      data-collapsed={isMobile || isExpanded ? undefined : ''}
      aria-labelledby={TITLE_ID}
      onKeyDown={({ key }) => key === 'Escape' && close()}
      data-testid="slide-navigation-menu"
    >
      <div className={styles.content}>
        {isMobile && (
          <IconButton
            type="button"
            variant="transparent"
            size="lg"
            icon={CrossIcon}
            iconColor="text"
            aria-label={t('lesson-summary.actions.close')}
            className={styles.close}
            onClick={close}
          />
        )}
        <MenuHead lessonId={lessonId} isMobile={isMobile} />
        <SlideList
          slides={slides}
          currentSlideIndex={slideIndex}
          lastCompletedSlideIndex={lastCompletedSlideIndex}
          canNavigateBack={!isScored && !isOnLastSlide}
          canNavigateAhead={false}
          missing={missing}
          isNavEnabled={isNavEnabled}
          onSlideSelected={choose}
        />
        <Divider color="grey" />
        <div className={styles.footer}>
          {hasExit && (
            <Button type="button" variant="transparent" isFullWidth={isMobile} onClick={exit} testId="exit-lesson">
              {t('lesson.exit-lesson')}
            </Button>
          )}
        </div>
      </div>
      {!isMobile && (
        <button
          type="button"
          tabIndex={-1}
          aria-hidden
          className={styles.toggle}
          onClick={() => setIsExpanded(!isExpanded)}
        >
          <LeftArrowIcon className={styles.arrow} />
        </button>
      )}
    </nav>
  );
}
