/*
 * Opens a dialog with a carousel of custom achievements that have been earned but not yet
 * notified. News from the store is merged into a local queue; a filled queue asks for the dialog,
 * `mayOpen` permits it, and closing empties the queue while a second copy keeps the slides drawn.
 * The user id is the React key of the stateful component, so a change of user starts over with
 * fresh state.
 */
import { type ComponentProps, type CSSProperties, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { platform } from '@/core/device/platform';
import { CloseDialogButton } from '@/design/dialogs/CloseDialogButton';
import { ResponsiveDialog } from '@/design/dialogs/ResponsiveDialog';
import { AchievementPreview } from '@/design/feedback/AchievementPreview';
import { SwipeableCarousel, SwipeableCarouselArrow } from '@/design/paging/SwipeableCarousel';
import { classNames } from '@/design/primitives/styleProps';
import { colors } from '@/design/theme/colors';
import { appTheme, ColorSchemeType } from '@/design/theme/theme';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './achievements.css';
import { customAchievementSelectors } from './selectors';
import type { CustomAchievement } from './state';

type NewAchievementsCarouselProps = { achievements: CustomAchievement[]; onClose: () => void };

const Arrow = (props: ComponentProps<typeof SwipeableCarouselArrow>) => (
  <SwipeableCarouselArrow {...props} className={styles.arrow} />
);

/**
 * A scheme other than DARK gives black, and so does an undefined one, as for an index outside the
 * list.
 */
const signsOn = (scheme?: ColorSchemeType) => (scheme === ColorSchemeType.DARK ? 'fixedWhite' : 'fixedBlack');

function NewAchievementsCarousel({ achievements, onClose }: NewAchievementsCarouselProps) {
  const [current, setCurrent] = useState(0);
  // Arrows and dots lie over the carousel and follow the slide at `current`, whereas a close
  // button belongs to its slide and takes that slide's own scheme.
  const signs = signsOn(achievements[current]?.colorScheme);
  return (
    <SwipeableCarousel
      className={classNames(styles.detail, styles.news)}
      style={{ '--signs': colors[signs] } as CSSProperties}
      showFullContent
      showDots
      dotsSize="md"
      dotsColor={signs}
      customPrevArrow={Arrow}
      customNextArrow={Arrow}
      onBeforePrevSlide={setCurrent}
      onBeforeNextSlide={setCurrent}
      disabled={achievements.length < 2}
      hideArrows={platform.isMobile()}
    >
      {achievements.map((achievement, index) => (
        <div key={achievement.id} className={styles.detail}>
          <CloseDialogButton
            className={styles.close}
            color={signsOn(achievement.colorScheme)}
            onClick={onClose}
            testId="close-achievement-popup"
          />
          <AchievementPreview {...achievement} withBackgroundAnimation={index === 0} />
        </div>
      ))}
    </SwipeableCarousel>
  );
}

function NewsOfOneLearner({ mayOpen }: { mayOpen: boolean }) {
  const news = useSelector(customAchievementSelectors.getNewCustomAchievements);
  const [queue, setQueue] = useState(news);
  const [isOpen, setIsOpen] = useState(false);
  // Still in sight while the dialog goes.
  const [shown, setShown] = useState(queue);
  // Setting state while rendering makes React render again at once. The comparison ends this after
  // one round, and an empty queue is passed over so that the slides outlast closing.
  if (queue.length && queue !== shown) setShown(queue);

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as there are as many, they are the ones that were seen
  useEffect(() => {
    setQueue((queued) => {
      // With a and b queued and b and c in the news, the queue becomes a, b, c. Handing back the
      // same array when nothing is added lets React skip the update.
      const added = news.filter(({ id }) => queued.every((known) => known.id !== id));
      return added.length ? [...queued, ...added] : queued;
    });
  }, [news.length]);

  useEffect(() => {
    // The wish to open is kept even while `mayOpen` is false, so the dialog appears as soon as
    // that turns true.
    if (queue.length) setIsOpen(true);
  }, [queue.length]);

  const close = () => {
    setIsOpen(false);
    // The merging effect depends on the number of news and not on the queue, so emptying it here
    // doesn't fill it again straight away.
    setQueue([]);
  };
  return (
    <ResponsiveDialog
      isOpen={isOpen && mayOpen}
      handleClose={close}
      useBackdrop
      usePortal
      dialogWrapperStyle={{ zIndex: appTheme.zIndex.ACHIEVEMENTS }}
      aria-label={shown[0]?.title}
      testId="achievements-dialog"
    >
      <NewAchievementsCarousel achievements={shown} onClose={close} />
    </ResponsiveDialog>
  );
}

/** Presents what the learner has just earned. The back end decides for how long that is new. */
export const NewAchievementsPopup = (props: { mayOpen: boolean }) => (
  <NewsOfOneLearner key={useSelector(userSelectors.getId)} {...props} />
);
