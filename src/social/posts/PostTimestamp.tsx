/*
 * Renders an ISO time as a muted line of text, the clock part in the time zone of the reader's
 * device, while the `time` element keeps the ISO text itself for machines.
 */
import { format, isValid, parseISO } from 'date-fns';
import { formatDate } from '@/core/texts/dates';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { timestamp } from './PostCard.css';

/** When something was written: "Mon, 3 Feb 14:05". */
export function PostTimestamp({ isoTimestamp, className }: { isoTimestamp?: string; className?: string }) {
  // An empty string parses to an invalid date, so a missing time ends like a malformed one:
  // nothing is shown.
  const time = parseISO(isoTimestamp ?? '');
  if (!isValid(time)) return null;
  return (
    <Typography as="p" variant="subtext2" color="textMuted" className={classNames(timestamp, className)}>
      <time dateTime={isoTimestamp}>{`${formatDate(time, 'eee, d MMM')} ${format(time, 'HH:mm')}`}</time>
    </Typography>
  );
}
