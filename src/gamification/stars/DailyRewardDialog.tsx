/*
 * Shows the stars of a daily reward in a full-screen dialog. The outer component derives from the
 * store, the route and its prop whether the dialog is open, and keeps no state of its own for it.
 * The button dispatches an action that sets the stored number to 0, which in turn closes the
 * dialog.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useMainRoute } from '@/core/router/hooks';
import { pickRandomTranslation } from '@/core/texts/i18n';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { Dialog } from '@/design/dialogs/Dialog';
import { Typography } from '@/design/primitives/Typography';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { starActions } from './actions';
import { RewardPicture } from './RewardPicture';
import { starSelectors } from './selectors';
import * as styles from './stars.css';

/** What it says stays the same until it has gone. */
function Reward({ stars }: { stars: number }) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  // The function runs on mounting only. Picked while rendering, the title could change with each
  // new render.
  const [title] = useState(() => pickRandomTranslation('app-open-reward.titles'));
  // Closing sets the number in the store to 0 while the content may still be displayed. The state
  // ignores later props, so a reward of 3 goes on reading 3.
  const [count] = useState(stars);
  return (
    <div id="app-open-reward" className={styles.rewardColumn}>
      <RewardPicture />
      <WebUiTypography variant="titleLarge" component="h2" color="inherit">
        {title}
      </WebUiTypography>
      <Typography variant="paragraph" color="inherit">
        {t('app-open-reward.main', { count })}
      </Typography>
      <Button type="button" variant="pale" size="lg" mt={2} onClick={() => dispatch(starActions.closeDailyReward())}>
        {t('app-open-reward.exit')}
      </Button>
    </div>
  );
}

/** Stars for who opens the app on another day. */
export function DailyRewardDialog({ mayOpen }: { mayOpen: boolean }) {
  const { t } = useTexts();
  const stars = useSelector(starSelectors.getNumberOfDailyRewardStars);
  const isEnabled = useSelector(starSelectors.isStarsEnabled);
  // During registration the reward is only held back: its number stays in the store, and the
  // dialog can open once the route has changed.
  const isRegistering = useMainRoute().routeName === 'register';
  return (
    <Dialog
      isOpen={mayOpen && stars > 0 && isEnabled && !isRegistering}
      isFullScreen
      isClosable={false}
      animationType="fadeIn"
      usePortal={false}
      className={styles.reward}
      aria-label={t('stats.stars')}
      testId="daily-reward-dialog"
    >
      <Reward stars={stars} />
    </Dialog>
  );
}
