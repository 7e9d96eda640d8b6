/*
 * Shows under the header where a session takes place and when it starts. ConferenceDetails turns
 * the raw dates into Date objects, ConferenceLinkSection chooses between the recording and the
 * place by the current time, and the result is drawn either as an address to copy and perhaps
 * open, or as a plain line with an icon.
 */
import { format } from 'date-fns';
import type { MouseEvent, ReactNode } from 'react';
import { findOutsideAddress } from '@/core/addresses';
import { externalLinks } from '@/core/device/externalLinks';
import { formatDate } from '@/core/texts/dates';
import { useTexts } from '@/core/texts/useTexts';
import { CalendarIcon, ClockIcon, LocationIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { CopyButton } from '@/design/sharing/CopyButton';
import { useNow } from '@/design/utilities/useNow';
import * as styles from './conferences.css';
import { looksLikeUrl } from './looksLikeUrl';
import type { Conference } from './state';
import { toDate } from './toDate';

type ConferenceLinkProps = { label: string; address: string };

/** Administrators can enter any text as the address. One that must not be opened shows as plain text. */
function ConferenceLink({ label, address }: ConferenceLinkProps) {
  const { t } = useTexts();
  const href = findOutsideAddress(address);
  // The browser must not follow the link itself, or the address would open twice or replace the
  // app.
  const open = (event: MouseEvent) => {
    event.preventDefault();
    externalLinks.openExternalUrl(address);
  };
  return (
    <div>
      <Typography as="h2" variant="paragraph" weight={600} m={0}>
        {label}
      </Typography>
      <div className={styles.linkRow}>
        {href ? (
          <a href={href} className={styles.link} onClick={open}>
            {address}
          </a>
        ) : (
          <span className={styles.noLink}>{address}</span>
        )}
        <CopyButton text={address} label={t('certificate-share.dialog.copy-link')} color="textBlue" size="lg" />
      </div>
    </div>
  );
}

type DetailProps = { icon: ReactNode; children: ReactNode };

/**
 * The text may have several lines, as its style keeps line breaks.
 */
const Detail = ({ icon, children }: DetailProps) => (
  <div className={styles.detail}>
    {icon}
    <Typography as="p" variant="paragraph" m={0} className={styles.detailText}>
      {children}
    </Typography>
  </div>
);

type ConferenceLinkSectionProps = { end?: Date; link?: string; recordingLink?: string };

/** Where the session is held, and afterwards where it can be watched again. */
function ConferenceLinkSection({ end, link, recordingLink }: ConferenceLinkSectionProps) {
  const { t } = useTexts();
  const now = useNow(end);
  // With an end at 15:00 the place still shows at 15:00 sharp, and the recording from a
  // millisecond later. Without a recording the place stays, even after the end. Without a known
  // end the recording never shows.
  if (end && now > end.getTime() && recordingLink) {
    return <ConferenceLink label={t('virtual-classrooms.recording')} address={recordingLink} />;
  }
  if (!link) return null;
  // A text such as "Staff kitchen, second floor" names a room, so it gets a location icon and no
  // button for copying.
  return looksLikeUrl(link) ? (
    <ConferenceLink label={t('virtual-classrooms.join')} address={link} />
  ) : (
    <Detail icon={<LocationIcon size="md" />}>{link}</Detail>
  );
}

type ConferenceDetailsProps = Pick<Conference, 'link' | 'recordingLink' | 'startDate' | 'endDate'>;

export function ConferenceDetails({ link, recordingLink, startDate, endDate }: ConferenceDetailsProps) {
  // Without a readable start both rows are left out. The time is that of the device, with its time
  // zone behind it.
  const start = toDate(startDate);
  return (
    <div className={styles.details}>
      <ConferenceLinkSection end={toDate(endDate)} link={link} recordingLink={recordingLink} />
      {start && (
        <>
          <Detail icon={<CalendarIcon size="md" />}>{format(start, 'HH:mm zz')}</Detail>
          <Detail icon={<ClockIcon size="md" />}>{formatDate(start, 'PPPP')}</Detail>
        </>
      )}
    </div>
  );
}
