import { timeAgo } from '@/core/texts/dates';
import { useNow } from '../utilities/useNow';

/** How long ago something was: "12 minutes ago". */
export function TimeAgo({ time }: { time: string }) {
  useNow();
  return timeAgo(time);
}
