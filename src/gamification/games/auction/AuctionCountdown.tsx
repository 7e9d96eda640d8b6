/*
 * Draws the time left as two units with a colon between them. It has no clock of its own: the
 * caller passes a new `Duration`, and the units, the glow and the colon, which is muted at even
 * seconds, all follow from it.
 */
import { useTexts } from '@/core/texts/useTexts';
import { classNames } from '@/design/primitives/styleProps';
import { type Duration, hasExpired, twoDigits } from './countdown';

type Unit = keyof Duration;

type CountdownUnitProps = { unit: Unit; value: string; isMuted: boolean; isGlowing?: boolean };

function CountdownUnit({ unit, value, isMuted, isGlowing }: CountdownUnitProps) {
  const { t } = useTexts();
  return (
    <span className={classNames('time-unit', isMuted && 'text-muted', isGlowing && 'time-unit-glow')}>
      <span className="time-unit-value">{value}</span>
      <small className="time-unit-label">{t(`auction.abbreviations.${unit}`)}</small>
    </span>
  );
}

/** The two largest units that count. In the last half minute the seconds glow. */
export function AuctionCountdown({ duration }: { duration: Duration }) {
  const { hours, minutes, seconds } = duration;
  const isExpired = hasExpired(duration);
  // With 2 h 5 min 9 s left it shows 02 and 05 and drops the seconds; with 5 min 9 s left it shows
  // 05 and 09.
  const [first, second]: [Unit, Unit] = hours ? ['hours', 'minutes'] : ['minutes', 'seconds'];
  // Holds from 30 seconds down to 1; at 0 the auction has expired.
  const isGlowing = !isExpired && !hours && !minutes && seconds < 31;
  // Dashes set a closed auction apart from one whose larger unit merely stands at 00.
  const show = (unit: Unit) => (isExpired ? '--' : twoDigits(duration[unit]));
  return (
    <div className={classNames('auction-time-left', hours > 99 && 'auction-time-long')} role="timer">
      <CountdownUnit unit={first} value={show(first)} isMuted />
      <span className={classNames('time-colon', seconds % 2 === 0 && 'text-muted')}>:</span>
      <CountdownUnit
        unit={second}
        value={show(second)}
        isMuted={!isGlowing && duration[first] === 0}
        isGlowing={isGlowing}
      />
    </div>
  );
}
