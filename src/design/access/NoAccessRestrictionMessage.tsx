/*
 * Draws a shield with a padlock and sets it above a translated title and description in an
 * empty-state card. Nothing here decides about access: whoever renders it has already found the
 * screen closed.
 */
import { useTexts } from '@/core/texts/useTexts';
import { EmptyStateCard } from '../feedback/EmptyStateCard';
import * as styles from './access.css';

/**
 * Pure decoration, so it is hidden from screen readers; the title and description carry the
 * message. The darker half path lies over the full shield and shades its right side.
 */
const ShieldIllustration = () => (
  <svg width="130" height="130" viewBox="0 0 130 130" className={styles.shield} aria-hidden="true">
    <circle cx="65" cy="65" r="65" fill="#DCF6FF" />
    <path d="M65 22L100 34V62C100 86 84 101 65 109C46 101 30 86 30 62V34Z" fill="#00BAFF" />
    <path d="M65 22L100 34V62C100 86 84 101 65 109Z" fill="#0098E3" />
    <path d="M55 62V54A10 10 0 0 1 75 54V62" fill="none" stroke="#fff" strokeWidth="6" />
    <rect x="48" y="60" width="34" height="27" rx="4" fill="#fff" />
    <path d="M61 71a4 4 0 1 1 5.500 3.700V78.500a1.500 1.500 0 0 1-3 0V74.700A4 4 0 0 1 61 71Z" fill="#0D75B5" />
  </svg>
);

/** In place of a screen that the organisation has not opened to the learner. */
export function NoAccessRestrictionMessage() {
  const { t } = useTexts();
  return (
    <div className={styles.noAccess}>
      <EmptyStateCard
        image={<ShieldIllustration />}
        title={t('no-access-restriction.title')}
        description={t('no-access-restriction.description')}
        showBackground={false}
        testId="no-access-restriction"
      />
    </div>
  );
}
