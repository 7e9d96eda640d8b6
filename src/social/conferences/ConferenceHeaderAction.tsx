/*
 * Offers a single button whose text and effect depend on the clock, the links and the kind of
 * account. findAction returns both together, or undefined if there is nothing to do, and then no
 * button is drawn.
 */
import { useSelector } from 'react-redux';
import { externalLinks } from '@/core/device/externalLinks';
import type { RootState } from '@/core/store/state';
import type { TextKey } from '@/core/texts/keys';
import { useTexts } from '@/core/texts/useTexts';
import { Button } from '@/design/controls/Button';
import { useNow } from '@/design/utilities/useNow';
import { userSelectors } from '@/session/user/selectors';
import { ConferenceCalendar } from './ConferenceCalendar';
import { looksLikeUrl } from './looksLikeUrl';

type ConferenceHeaderActionProps = {
  color: string;
  title: string;
  description?: string;
  start: Date;
  end: Date;
  link?: string;
  recordingLink?: string;
};

/** The one thing to do with a session. It changes when the session begins, and when it ends. */
export function ConferenceHeaderAction({
  color,
  start,
  end,
  link,
  recordingLink,
  ...about
}: ConferenceHeaderActionProps) {
  const { t } = useTexts();
  const now = useNow(start, end);
  const isQdz = useSelector((state: RootState) => userSelectors.getProvisioningType(state) === 'external');

  // Nobody waits for the calendar. A failure, such as a device without a calendar service, only
  // reaches the console.
  const noteDown = () => {
    const { title, description = '' } = about;
    ConferenceCalendar.createEvent({ title, description, location: link ?? '', startDate: start, endDate: end }).catch(
      console.error,
    );
  };
  // A place that isn't an address gives no button. ConferenceDetails still shows it as text.
  const open = (text: TextKey, address?: string) =>
    address && looksLikeUrl(address) ? { text, act: () => externalLinks.openExternalUrl(address) } : undefined;
  const findAction = (): { text: TextKey; act: () => void } | undefined => {
    // The end is checked first, since a time after it is also after the start. For a session from
    // 9:00 to 10:00, joining is offered from 9:00 up to and including 10:00, and the recording
    // after that.
    if (now > end.getTime()) return open('virtual-classrooms.viewRecording', recordingLink);
    if (now >= start.getTime()) return open('virtual-classrooms.join', link);
    // Accounts provisioned as 'external' get no calendar button, but can join and watch like
    // others.
    return link && !isQdz ? { text: 'virtual-classrooms.addToCalendar', act: noteDown } : undefined;
  };

  const action = findAction();
  return (
    action && (
      <Button type="button" variant="pale" style={{ color, borderColor: color }} onClick={action.act}>
        {t(action.text)}
      </Button>
    )
  );
}
