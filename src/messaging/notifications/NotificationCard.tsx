/*
 * Renders one notification of the feed, and a placeholder of the same shape. A card reports itself
 * as seen when it mounts and as read when it is pressed, then follows the address of the
 * notification. Links in its text have their own handler. Both sort addresses alike: places in the
 * app go through the feed's click handler, others are opened externally.
 */
import { type MouseEvent, useEffect, useEffectEvent, useId, useMemo } from 'react';
import { addressOf } from '@/core/addresses';
import { appConfig } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { Skeleton } from '@/design/feedback/Skeleton';
import { NotificationsIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { TimeAgo } from '@/design/texts/TimeAgo';
import { type NotificationFeedItem, useKnockFeed } from './feed';
import { renderBody } from './notificationBody';
import * as styles from './notifications.css';

/**
 * A missing block gives an empty text, so a notification without an address is marked as read on a
 * press and leads nowhere.
 */
const findBlock = ({ blocks }: NotificationFeedItem, wanted: string) =>
  blocks?.find(({ name }) => name === wanted)?.rendered ?? '';

/** Addresses of the web app lead to the same places in this one. */
function findPlaceInApp(address: string): string | undefined {
  // A relative address is resolved against the app's own origin: '/courses?page=2#top' comes back
  // unchanged. One of the web app loses its origin and keeps the rest, and any other origin gives
  // undefined.
  const { origin, pathname, search, hash } = new URL(address, location.origin);
  return [location.origin, appConfig.WEB].includes(origin) ? pathname + search + hash : undefined;
}

type NotificationCardProps = {
  item: NotificationFeedItem;
  /** The learner goes where it leads. */
  onOpen?: () => void;
};

export function NotificationCard({ item, onOpen }: NotificationCardProps) {
  const { onNotificationClick, markNotificationAsRead, markNotificationAsSeem } = useKnockFeed();
  const id = useId();
  const body = findBlock(item, 'body');
  // Keeps the same object until the body changes, so a card that renders again, for instance
  // because it was read, doesn't run renderBody anew.
  const content = useMemo(() => ({ dangerouslySetInnerHTML: { __html: renderBody(body) } }), [body]);

  // The effect event reads the current item without being a dependency, so the effect can run on
  // mounting alone and the card isn't reported again with every new item object.
  const markAsSeen = useEffectEvent(() => markNotificationAsSeem(item));
  useEffect(() => void markAsSeen(), []);

  // Marking comes first, so it also happens without an address. The callback is called for places
  // in the app only, before the navigation.
  const open = (address: string) => {
    markNotificationAsRead(item);
    if (!address) return;
    const place = findPlaceInApp(address);
    if (place) {
      onOpen?.();
      onNotificationClick(place);
    } else externalLinks.openExternalUrl(address);
  };
  // A click may land on an element inside a link, hence the search upwards; beside a link nothing
  // happens. The browser's own navigation is prevented because it would leave the router out.
  const openLink = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link?.href) return;
    event.preventDefault();
    if (findPlaceInApp(link.href)) open(link.href);
    else externalLinks.openExternalUrl(addressOf(link));
  };
  // The button has no content, so its name and description come from the text and the time by id.
  // The generated prefix keeps these ids apart when several cards are listed.
  return (
    <li className={styles.card} data-unread={!item.read_at} data-testid="notification">
      <button
        type="button"
        className={styles.press}
        aria-labelledby={`${id}-body`}
        aria-describedby={`${id}-time`}
        onClick={() => open(findBlock(item, 'action_url'))}
      />
      <span className={styles.sign}>
        <NotificationsIcon size="sm" />
      </span>
      <div className={styles.words}>
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: keys press the links in it */}
        {/* biome-ignore lint/a11y/noStaticElementInteractions: keys press the links in it */}
        <div id={`${id}-body`} className={styles.body} onClick={openLink} {...content} />
        <Typography as="p" variant="subtext" color="textMuted" id={`${id}-time`} className={styles.time}>
          <TimeAgo time={item.inserted_at} />
        </Typography>
      </div>
    </li>
  );
}

/** Keeps the shape of a card while it is on its way. */
export const NotificationCardSkeleton = () => (
  <li className={styles.card} aria-hidden data-testid="notification-skeleton">
    <Skeleton variant="circular" width="2rem" />
    <div className={styles.words}>
      <Skeleton variant="text" rows={2} height="3rem" />
      <Skeleton variant="text" width={100} className={styles.time} />
    </div>
  </li>
);
