/*
 * Shows the achievements from the store as a grid of tiles, each opening a dialog of its own. An
 * `earnedDate` decides throughout whether a badge is shown openly or as a riddle with its
 * description. While the list is empty and still loading, or failed to load, a waiting view takes
 * the place of the grid. The store is only read on rendering; the one fetch that is dispatched
 * here is the retry after a failure.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { CloseDialogButton } from '@/design/dialogs/CloseDialogButton';
import { ResponsiveDialog } from '@/design/dialogs/ResponsiveDialog';
import { AchievementPreview } from '@/design/feedback/AchievementPreview';
import { LoadFailure } from '@/design/feedback/LoadFailure';
import { CentredLoading } from '@/design/feedback/Loading';
import { ContentContainer } from '@/design/primitives/containers';
import { Typography } from '@/design/primitives/Typography';
import { ColorSchemeType } from '@/design/theme/theme';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { SettingsCard } from '@/session/accountSettings/SettingsRow';
import { AchievementIcon } from './AchievementIcon';
import * as styles from './achievements.css';
import { customAchievementActions } from './actions';
import { customAchievementSelectors } from './selectors';
import type { CustomAchievement } from './state';

/** A riddle, and how to solve it. */
const UnearnedAchievementDetail = ({ title, description, ...badge }: CustomAchievement) => (
  <div className={styles.unearned}>
    <div className={styles.unearnedIcon}>
      <AchievementIcon {...badge} diameter={160} fontSize={110} />
    </div>
    <WebUiTypography variant="headlineSmall" color="surface.text.weaker" className={styles.unearnedTitle}>
      {title.toUpperCase()}
    </WebUiTypography>
    <Typography color="text" className={styles.description}>
      {description}
    </Typography>
  </div>
);

/**
 * A list item with the button and its dialog. The dialog's state lives in the tile, so the page
 * needn't know which one is open.
 */
function AchievementTile(achievement: CustomAchievement) {
  const { id, title, earnedDate, colorScheme } = achievement;
  const [isOpen, setIsOpen] = useState(false);
  // Chooses the colour of the close button by the ground beneath it. A riddle counts as light
  // whatever its scheme is; an earned badge does so only with the light scheme. An earned badge in
  // another scheme therefore gets a white button.
  const isOnWhite = !earnedDate || colorScheme === ColorSchemeType.LIGHT;
  // Reports each opening with the title of the achievement, earned or not. Closing is not
  // reported.
  const open = () => {
    trackingPlan.achievementsClicked({ title });
    setIsOpen(true);
  };
  // The date becomes a plain flag for the icon. In the dialog the same date selects the preview or
  // the riddle, and the riddle passes no `earned`, relying on the icon's default of `false`.
  return (
    <li>
      <button type="button" className={styles.tile} onClick={open} data-testid={`achievement-icon-${id}`}>
        <AchievementIcon {...achievement} earned={Boolean(earnedDate)} diameter={82} className={styles.icon} />
        <Typography variant="paragraph" lineClamp={2} mt={1} className={styles.title}>
          {title}
        </Typography>
      </button>
      <ResponsiveDialog isOpen={isOpen} handleClose={() => setIsOpen(false)} useBackdrop usePortal aria-label={title}>
        <div className={styles.detail}>
          <CloseDialogButton
            color={isOnWhite ? 'textMuted' : 'fixedWhite'}
            className={styles.close}
            onClick={() => setIsOpen(false)}
          />
          {earnedDate ? (
            <AchievementPreview {...achievement} withBackgroundAnimation={false} />
          ) : (
            <UnearnedAchievementDetail {...achievement} />
          )}
        </div>
      </ResponsiveDialog>
    </li>
  );
}

/** There is nothing to see yet. */
function Waiting() {
  const dispatch = useDispatch();
  const error = useSelector(customAchievementSelectors.getCustomAchievementsListError);
  // `Achievements` shows this part only while it is loading or has failed, so no error means that
  // the list is still on its way.
  if (!error) return <CentredLoading />;
  // The retry dispatches the fetch and keeps no state here: the view changes when the store does.
  return <LoadFailure onRetry={() => dispatch(customAchievementActions.fetchCustomAchievementsList())} />;
}

/** All badges of the organisation: those that the learner has earned, and riddles. */
export function Achievements() {
  const { t } = useTexts();
  // The three selectors are read separately, as an empty list alone doesn't tell whether it is
  // loading, has failed or really has no entries.
  const achievements = useSelector(customAchievementSelectors.getCustomAchievementsList);
  const isLoading = useSelector(customAchievementSelectors.getCustomAchievementsListIsLoading);
  const hasFailed = Boolean(useSelector(customAchievementSelectors.getCustomAchievementsListError));
  // Achievements that are already there stay on screen during another load, and even if that one
  // fails. An empty list without loading or error gives an empty grid, not the waiting view.
  return (
    <ContentContainer bgColor="lightGrey">
      {!achievements.length && (isLoading || hasFailed) ? (
        <Waiting />
      ) : (
        <SettingsCard className={styles.card}>
          <ul className={styles.grid} aria-label={t('achievements.title')}>
            {achievements.map((achievement) => (
              <AchievementTile key={achievement.id} {...achievement} />
            ))}
          </ul>
        </SettingsCard>
      )}
    </ContentContainer>
  );
}
