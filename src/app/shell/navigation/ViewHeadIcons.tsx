import { type ComponentType, useContext, useState } from 'react';
import { useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import type { ViewHeadIconKey } from '@/core/router/records';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { LightningIcon } from '@/design/icons/icons';
import { Box } from '@/design/primitives/Box';
import { StarBalanceView } from '@/gamification/stars/StarBalanceView';
import { useStarBalance } from '@/gamification/stars/useStarBalance';
import { userSelectors } from '@/session/user/selectors';
import { AppMobileContext } from '../AppMobileContext';
import { BrainBoostOfflineDialog } from './BrainBoostOfflineDialog';

function StarBalance() {
  const { shouldShowStarBalance, balance } = useStarBalance();
  return shouldShowStarBalance && <StarBalanceView balance={balance} />;
}

function BrainBoost() {
  const { t } = useTexts();
  const isEnabled = userSelectors.hasQuizEnabled(useSelector(userSelectors.getUser));
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const isOnline = useSelector(configSelectors.isOnline);
  const open = () => (isOnline ? __router.navigate('brainBoost', {}) : setIsDialogOpen(true));
  if (!isEnabled) return null;
  return (
    <>
      <IconButton
        type="button"
        variant="transparent"
        icon={LightningIcon}
        iconColor="textMuted"
        onClick={open}
        aria-label={t('brain-boost.title')}
      />
      <BrainBoostOfflineDialog open={isDialogOpen} onClose={() => setIsDialogOpen(false)} />
    </>
  );
}

const icons: Record<ViewHeadIconKey, ComponentType> = { 'star-balance': StarBalance, 'brain-boost': BrainBoost };

/** The first stands on the right. Where something else needs the room, the stars give it. */
export function ViewHeadIcons({ shouldShiftIcons = false }) {
  const { viewHeadComponents } = useContext(AppMobileContext);
  return (
    <Box flex alignItems="center">
      {[...viewHeadComponents].reverse().map((key) => {
        const Icon = icons[key];
        return !(shouldShiftIcons && key === 'star-balance') && <Icon key={key} />;
      })}
    </Box>
  );
}
