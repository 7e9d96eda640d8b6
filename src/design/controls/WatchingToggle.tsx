/*
 * Shows with an eye, and a text while it is on, whether something is watched, and pairs that with
 * a switch. `isWatching` feeds both the indicator and the switch, and a press goes straight to
 * `onChangeWatching`, so the two can't disagree and neither moves before the parent passes the new
 * value.
 */
import { useTexts } from '@/core/texts/useTexts';
import { EyeClosedIcon, EyeOpenIcon } from '../icons/icons';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';
import { Toggle } from './Toggle';

type WatchingIndicatorProps = { active?: boolean; className?: string };

/** Whether the learner hears of what others write here. */
export function WatchingIndicator({ active = true, className }: WatchingIndicatorProps) {
  const { t } = useTexts();
  // When off, the closed eye stands alone, without a text.
  const Icon = active ? EyeOpenIcon : EyeClosedIcon;
  return (
    <Box flex alignItems="center" gap={1} pr={1} className={className}>
      <Icon width={18} height={18} color="textMuted" />
      {active && (
        <Typography variant="subtext" weight={600} color="textMuted" textTransform="uppercase">
          {t('discussions.watching')}
        </Typography>
      )}
    </Box>
  );
}

type WatchingToggleProps = { isWatching: boolean; onChangeWatching: (isWatching: boolean) => void };

/** Watches a post or a submission, or leaves it. The switch waits for its owner. */
export function WatchingToggle({ isWatching, onChangeWatching }: WatchingToggleProps) {
  const { t } = useTexts();
  // The switch has no title, so `aria-label` gives it its name. That name is the same on and off,
  // since `aria-checked` already tells the state.
  return (
    <Box flex alignItems="center" justifyContent="flex-end">
      <Box flexGrow={1}>
        <WatchingIndicator active={isWatching} />
      </Box>
      <Toggle checked={isWatching} onChange={onChangeWatching} aria-label={t('discussions.watching')} />
    </Box>
  );
}
