import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { platform } from '@/core/device/platform';
import { CloseDialogButton } from '@/design/dialogs/CloseDialogButton';
import { ResponsiveDialog } from '@/design/dialogs/ResponsiveDialog';
import { AchievementPreview } from '@/design/feedback/AchievementPreview';
import { SwipeableCarousel } from '@/design/paging/SwipeableCarousel';
import { appTheme, ColorSchemeType } from '@/design/theme/theme';
import { userSelectors } from '@/session/user/selectors';
import * as styles from './achievements.css';
import { customAchievementSelectors } from './selectors';
import type { CustomAchievement } from './state';

type NewAchievementsCarouselProps = { achievements: CustomAchievement[]; onClose: () => void };

function NewAchievementsCarousel({ achievements, onClose }: NewAchievementsCarouselProps) {
  return (
    <SwipeableCarousel
      className={styles.detail}
      showFullContent
      showDots
      dotsSize="md"
      disabled={achievements.length < 2}
      hideArrows={platform.isMobile()}
    >
      {achievements.map((achievement, index) => (
        <div key={achievement.id} className={styles.detail}>
          <CloseDialogButton
            className={styles.close}
            color={achievement.colorScheme === ColorSchemeType.LIGHT ? 'fixedBlack' : 'fixedWhite'}
            onClick={onClose}
            testId="close-achievement-popup"
          />
          <AchievementPreview {...achievement} withBackgroundAnimation={index === 0} />
        </div>
      ))}
    </SwipeableCarousel>
  );
}

function NewsOfOneLearner() {
  const news = useSelector(customAchievementSelectors.getNewCustomAchievements);
  const [queue, setQueue] = useState(news);
  const [isOpen, setIsOpen] = useState(false);
  // Still in sight while the dialog goes.
  const [shown, setShown] = useState(queue);
  if (queue.length && queue !== shown) setShown(queue);

  // biome-ignore lint/correctness/useExhaustiveDependencies: as long as there are as many, they are the ones that were seen
  useEffect(() => {
    setQueue((queued) => {
      const added = news.filter(({ id }) => queued.every((known) => known.id !== id));
      return added.length ? [...queued, ...added] : queued;
    });
  }, [news.length]);

  useEffect(() => {
    if (queue.length) setIsOpen(true);
  }, [queue.length]);

  const close = () => {
    setIsOpen(false);
    setQueue([]);
  };
  return (
    <ResponsiveDialog
      isOpen={isOpen}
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
export const NewAchievementsPopup = () => <NewsOfOneLearner key={useSelector(userSelectors.getId)} />;
