/*
 * Shows a card with a short text and a drawing where the feed has no notifications. The drawing is
 * put together from small helpers in a view box of 160 by 160, so it scales with its width, and it
 * is hidden from assistive technology.
 */
import { useTexts } from '@/core/texts/useTexts';
import { EmptyStateCard } from '@/design/feedback/EmptyStateCard';
import * as styles from './notifications.css';

/**
 * Steps to the right from the first centre: x 48 and gap 11 give dots at 48, 59 and 70.
 */
const Dots = ({ x, y, radius, gap }: { x: number; y: number; radius: number; gap: number }) =>
  [0, 1, 2].map((dot) => <circle key={dot} cx={x + dot * gap} cy={y} r={radius} fill="#fff" />);

/**
 * Drawn around its own origin, so that the translation puts the middle of the circle at x and y.
 */
const Person = ({ x, y }: { x: number; y: number }) => (
  <g transform={`translate(${x} ${y})`}>
    <circle r="13" fill="#BFEBFC" />
    <path d="M-4-4a4 4 0 1 1 8 0a4 4 0 1 1-8 0ZM-7 8a7 6 0 0 1 14 0Z" fill="#6559FF" />
  </g>
);

/** Two people have talked. */
export const NotificationsEmptyIllustration = ({ width = 180, height }: { width?: number; height?: number }) => (
  <svg width={width} height={height} viewBox="0 0 160 160" aria-hidden="true">
    <circle cx="80" cy="80" r="72" fill="#DCF6FF" />
    <path
      d="M38 34H82A8 8 0 0 1 90 42V64A8 8 0 0 1 82 72H54L42 82V72H38A8 8 0 0 1 30 64V42A8 8 0 0 1 38 34Z"
      fill="#83D9F9"
    />
    <Dots x={48} y={50} radius={3} gap={11} />
    <rect x="52" y="56" width="76" height="52" rx="10" fill="#00BAFF" />
    <path d="M114 108V122L98 108Z" fill="#0098E3" />
    <Dots x={75} y={82} radius={4.5} gap={15} />
    <Person x={132} y={128} />
    <Person x={34} y={114} />
  </svg>
);

export function NotificationsEmptyState() {
  const { t } = useTexts();
  return (
    <EmptyStateCard
      image={<NotificationsEmptyIllustration />}
      title={t('social.thats-all')}
      showBackground={false}
      gap={2}
      isFullScreen
      className={styles.empty}
      testId="notifications-empty"
    />
  );
}
