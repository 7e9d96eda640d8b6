/*
 * Puts a bell with the unread count into the menu, and opens a panel with the list of
 * notifications from it. Bell and list read the same feed context, so the number follows what
 * happens in the panel. The open state lives in the dropdown, and opening a notification sets it
 * to false.
 */
import { type ComponentPropsWithRef, useId, useState } from 'react';
import { useClosedOnLeaving } from '@/core/router/hooks';
import { useTexts } from '@/core/texts/useTexts';
import { IconButton } from '@/design/controls/Button';
import { Badge } from '@/design/feedback/Badge';
import { NotificationsIcon } from '@/design/icons/icons';
import { Dropdown } from '@/design/menus/Dropdown';
import { Box } from '@/design/primitives/Box';
import { WebUiTypography } from '@/design/webUi/WebUiTypography';
import { useKnockFeed } from './feed';
import { tellLateCode } from './lateCode';
import { NotificationFeedList } from './NotificationFeedList';
import * as styles from './notifications.css';

/** How many notifications the learner has not read. */
export function NotificationBell(props: ComponentPropsWithRef<'button'>) {
  const { t } = useTexts();
  // Counts the whole feed, not the loaded pages: with 10 items loaded and 25 unread, the bell says
  // 25.
  const { unread_count: unread } = useKnockFeed().state.metadata;
  return (
    <Badge value={unread} showOnEmpty={false} className={styles.bell}>
      <IconButton
        {...props}
        type="button"
        variant="transparent"
        icon={NotificationsIcon}
        iconSize="lg"
        className={styles.bellButton}
        iconColor="textMuted"
        aria-label={unread ? `${t('notifications.title')}: ${unread}` : t('notifications.title')}
        testId="notification-bell"
      />
    </Badge>
  );
}

export function NotificationsDropdown() {
  const { t } = useTexts();
  const [isOpen, setIsOpen] = useState(false);
  useClosedOnLeaving(isOpen, () => setIsOpen(false));
  const toggle = (open: boolean) => {
    setIsOpen(open);
    // The feed's code waits for this signal, so a panel opened early would go on loading without
    // it. Repeating it does nothing, as a promise resolves once.
    if (open) tellLateCode();
  };
  return (
    <Dropdown
      trigger={<NotificationBell id={useId()} />}
      isOpen={isOpen}
      onClick={toggle}
      placement="bottom-end"
      closeOnScroll={false}
      isPanel
      className={styles.panel}
      testId="notifications-dropdown"
    >
      <Box p={3}>
        <WebUiTypography variant="titleLarge" component="h2">
          {t('notifications.title')}
        </WebUiTypography>
      </Box>
      <NotificationFeedList onOpen={() => setIsOpen(false)} />
    </Dropdown>
  );
}
