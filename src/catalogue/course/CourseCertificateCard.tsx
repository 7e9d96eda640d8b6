/*
 * Draws the certificate card of a completed course, with its share and download buttons. The
 * certificate's address, share link, logo and wait state are all read from the store by course id.
 * While the wait is 'coming' the buttons are drawn but disabled; when it is 'failed', a retry
 * button takes their place and dispatches the fetch of the certificate again. Sharing forks by
 * platform: a device gets its native share, the web gets a dialog fed from local state.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { platform } from '@/core/device/platform';
import { nativeShare } from '@/core/device/share';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { courseActions } from '@/courseware/courses/actions';
import { courseSelectors } from '@/courseware/courses/selectors';
import { Button, IconButton } from '@/design/controls/Button';
import { DownloadIcon, ShareIcon } from '@/design/icons/icons';
import { Typography } from '@/design/primitives/Typography';
import { type CertificateShareData, CertificateShareDialog } from './CertificateShareDialog';
import * as styles from './certificate.css';

/**
 * Joined to the CDN base by plain concatenation, so the base has to bring the slash between them.
 * A course with a logo of its own goes through `imageUrl` instead.
 */
const DEFAULT_BADGE = 'image/upload/v1666138520/certificates/Kestova-certificate-badge.png';

type CourseCertificateCardProps = { courseId: string; courseTitle: string };

/** What the learner has to show for a course, to keep and to share. */
export function CourseCertificateCard({ courseId, courseTitle }: CourseCertificateCardProps) {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const certificateUrl = useSelector(courseSelectors.getCourseCertificateurl(courseId));
  const shareUrl = useSelector(courseSelectors.getCourseCertificateShareUrl(courseId));
  const logo = useSelector(courseSelectors.getCourseCertificateLogo(courseId));
  // Its card holds the place meanwhile: coming later, it would move the lessons below.
  const wait = useSelector(courseSelectors.getCertificateWait(courseId));
  // A course that has begun anew is to be earned again.
  const isCompleted = useSelector((state: RootState) => courseSelectors.isCourseCompleted(courseId, state));
  const isComing = wait === 'coming';
  // Stays undefined until a share on the web fills it; closing the dialog empties it again. The
  // native path leaves it alone.
  const [shared, setShared] = useState<CertificateShareData>();
  // Has to stay below the hooks, so that they run in the same order on each render. A completed
  // course with neither address nor wait draws nothing, while one with no address but a wait of
  // 'coming' already gets its card.
  if (!isCompleted || (!certificateUrl && !wait)) return null;

  // Tracked before the share is tried, so a native share that is then rejected has been counted
  // too. Such a rejection is only logged, and the card stays as it was.
  const share = (url = '') => {
    trackingPlan.certificateShared({ course_id: courseId });
    const message = t('certificate-share.message', { courseTitle });
    if (platform.isDevice()) nativeShare({ message, description: courseTitle, url }).catch(console.error);
    else setShared({ message, publicUrl: url });
  };
  // Also tracked first. The certificate is not fetched here: its address is handed on to be opened
  // as an external link.
  const download = () => {
    trackingPlan.courseCertificateDownloaded({ course_id: courseId, course_title: courseTitle, source: 'app' });
    externalLinks.openExternalUrl(certificateUrl ?? '');
  };
  return (
    <section className={styles.card} data-testid="course-certificate">
      <img
        src={logo ? appConfig.imageUrl(logo) : appConfig.CLOUDINARY_CDN_URL + DEFAULT_BADGE}
        alt=""
        className={styles.badge}
      />
      <div className={styles.words}>
        <Typography variant="small" as="h2">
          {t('certificate-share.card.title')}
        </Typography>
        <Typography variant="subtext" as="p" color="textMuted">
          {t('certificate-share.card.subtitle')}
        </Typography>
      </div>
      {wait === 'failed' ? (
        <Button
          type="button"
          variant="transparent"
          onClick={() => dispatch(courseActions.fetchCourseCertificate(courseId))}
        >
          {t('common.retry')}
        </Button>
      ) : (
        <div className={styles.actions}>
          {(shareUrl || isComing) && (
            <IconButton
              type="button"
              size="sm"
              icon={ShareIcon}
              iconColor="textBlue"
              className={styles.action}
              disabled={isComing}
              aria-label={t('certificate-share.dialog.title')}
              onClick={() => share(shareUrl)}
            />
          )}
          <IconButton
            type="button"
            size="sm"
            icon={DownloadIcon}
            iconColor="textBlue"
            className={styles.action}
            disabled={isComing}
            aria-label={t('certificate-share.card.title')}
            onClick={download}
          />
        </div>
      )}
      <CertificateShareDialog data={shared} onClose={() => setShared(undefined)} />
    </section>
  );
}
