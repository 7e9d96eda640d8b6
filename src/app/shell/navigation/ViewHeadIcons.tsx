/*
 * Renders the small icons in the head of a view. The current view lists their keys in
 * AppMobileContext, and the icons table turns each key into a component. Each component reads its
 * own data and may render nothing, so a listed key does not promise a visible icon.
 */
import { type ComponentType, useContext, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { configSelectors } from '@/core/config/selectors';
import type { ViewHeadIconKey } from '@/core/router/records';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { LightningIcon } from '@/design/icons/icons';
import { Box } from '@/design/primitives/Box';
import { brainBoostActions } from '@/gamification/brainBoost/actions';
import { brainBoostSelectors } from '@/gamification/brainBoost/selectors';
import { StarBalanceView } from '@/gamification/stars/StarBalanceView';
import { useStarBalance } from '@/gamification/stars/useStarBalance';
import { userSelectors } from '@/session/user/selectors';
import { AppMobileContext } from '../AppMobileContext';
import { BrainBoostOfflineDialog } from './BrainBoostOfflineDialog';

function StarBalance() {
  const { shouldShowStarBalance, balance } = useStarBalance();
  return shouldShowStarBalance && <StarBalanceView balance={balance} />;
}

/** Learners who have answered nothing yet have nothing to boost. */
function BrainBoost() {
  const { t } = useTexts();
  const isEnabled = userSelectors.hasQuizEnabled(useSelector(userSelectors.getUser));
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const isOnline = useSelector(configSelectors.isOnline);
  // Offline, the press explains itself in a dialog instead of leading to a screen.
  const open = () => (isOnline ? __router.navigate('brainBoost', {}) : setIsDialogOpen(true));
  const { hasCompletedBoostedSlides } = useSelector(brainBoostSelectors.getIsBrainBoostAvailable);
  const isKnown = useSelector(({ brainBoost }: RootState) => Boolean(brainBoost.availableFrom));
  // Turns false as soon as availableFrom is in the store, so a known session is not fetched again
  // from here.
  const isAskedFor = isEnabled && !isKnown && isOnline;
  const dispatch = useDispatch();
  // Runs when isAskedFor turns true: a learner who starts offline triggers the request on coming
  // online.
  useEffect(() => {
    if (isAskedFor) dispatch(brainBoostActions.fetchBrainBoostSession());
  }, [dispatch, isAskedFor]);
  // Comes after the effect on purpose: the request has to go out while the button is still hidden,
  // or isKnown would wait for it in vain.
  if (!isEnabled || !isKnown || !hasCompletedBoostedSlides) return null;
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

/**
 * The Record type demands a component for each ViewHeadIconKey, so a new key does not compile
 * until it is added here.
 */
const icons: Record<ViewHeadIconKey, ComponentType> = { 'star-balance': StarBalance, 'brain-boost': BrainBoost };

/** The first stands on the right. Where something else needs the room, the stars give it. */
export function ViewHeadIcons({ shouldShiftIcons = false }) {
  const { viewHeadComponents } = useContext(AppMobileContext);
  // The list is copied first because reverse() changes an array in place, and this one belongs to
  // the context. For ['star-balance', 'brain-boost'] the lightning comes first and the stars end
  // up on the right.
  return (
    <Box flex alignItems="center">
      {[...viewHeadComponents].reverse().map((key) => {
        const Icon = icons[key];
        // With shouldShiftIcons only the stars are left out, and the other icons keep their order.
        return !(shouldShiftIcons && key === 'star-balance') && <Icon key={key} />;
      })}
    </Box>
  );
}
