import { isNetworkOnline } from '@/core/device/network';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { StarIcon } from '@/design/icons/icons';

type StarBalanceViewProps = { balance: number; isGameAvailable: boolean };

/** The learner's stars. They lead to the games that they pay for. */
export function StarBalanceView({ balance, isGameAvailable }: StarBalanceViewProps) {
  const { t } = useTexts();
  const open = () => {
    if (isGameAvailable && isNetworkOnline()) __router.navigate('game', {});
  };
  return (
    <IconButton
      type="button"
      variant="transparent"
      icon={StarIcon}
      iconColor="gold"
      id="star-view"
      onClick={open}
      aria-label={`${t('stats.stars')}: ${balance}`}
      style={{ cursor: isGameAvailable ? undefined : 'default' }}
      testId="star-view"
    >
      <span data-testid="star-balance-view-token-count">{balance}</span>
    </IconButton>
  );
}
