import { formatDistanceToNow } from 'date-fns';

/** How long ago, in the learner's language; nothing for a time that isn't one. */
export const timeAgo = (time: string): string =>
  Number.isNaN(Date.parse(time)) ? '' : formatDistanceToNow(new Date(time), { addSuffix: true });
