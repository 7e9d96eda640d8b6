/*
 * Shows a line of text for as long as the store's offline.downloading flag is set.
 */
import { useSelector } from 'react-redux';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { AnimatedCollapse } from '@/design/motion/AnimatedCollapse';
import { Typography } from '@/design/primitives/Typography';
import { banner } from './DownloadingBanner.css';

/** Lessons are on their way to this device. */
export function DownloadingBanner() {
  const { t } = useTexts();
  const isDownloading = useSelector(({ offline }: RootState) => offline.downloading);
  // The status element stays mounted either way, and only the collapse inside follows the flag.
  // Once that renders nothing, the :empty rule of the style hides the strip.
  return (
    <div className={banner} role="status" data-testid="downloading-banner">
      <AnimatedCollapse show={isDownloading}>
        <Typography variant="paragraph" color="textMuted" textAlign="center" p={3}>
          {t('lesson.status.downloading')}
        </Typography>
      </AnimatedCollapse>
    </div>
  );
}
