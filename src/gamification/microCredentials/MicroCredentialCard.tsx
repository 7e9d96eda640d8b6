/*
 * Shows one credential as a picture, some words and a share button. The words depend on `earned`
 * and on whether the store is still polling for this credential: its title, a note that it is
 * being earned, or a note that it is not earned yet. Sharing takes one of two ways: a device opens
 * its native share sheet, and a browser hands the credential to `onWebShare`, whose owner shows a
 * dialog.
 */
import { useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { platform } from '@/core/device/platform';
import { nativeShare } from '@/core/device/share';
import { useTexts } from '@/core/texts/useTexts';
import type { MicroCredential } from '@/courseware/courses/state';
import type { IconProps } from '@/design/icons/BaseIcon';
import { ShareIcon } from '@/design/icons/icons';
import { anyBadge } from '@/design/illustrations/anyBadge';
import { useStandIn } from '@/design/media/missingPictures';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { classNames } from '@/design/primitives/styleProps';
import { Typography, type TypographyProps } from '@/design/primitives/Typography';
import type { ColorName } from '@/design/theme/palettes';
import * as styles from './microCredentials.css';
import { microCredentialSelectors } from './selectors';

type MicroCredentialCardProps = BoxProps & {
  data: MicroCredential;
  /** Shares it where there is no share sheet. */
  onWebShare: (data: MicroCredential) => void;
  fontStyle?: TypographyProps['variant'];
  fontWeight?: TypographyProps['weight'];
  shareIconSize?: IconProps['size'];
  /**
   * Applies only until the credential is earned; after that the normal text colour is used.
   */
  incompleteFontColor?: ColorName;
};

/** A credential, or what is still to do for it. */
export function MicroCredentialCard({
  data,
  onWebShare,
  fontStyle = 'paragraph',
  fontWeight = '600',
  shareIconSize = 'md',
  incompleteFontColor = 'textMuted',
  className,
  ...props
}: MicroCredentialCardProps) {
  const { t } = useTexts();
  const { id, title, image, earned, publicUrl: url } = data;
  // When the picture fails to load, `onError` reports it and `anyBadge` takes its place.
  const [isMissing, onError] = useStandIn(image);
  const isPolling = useSelector(microCredentialSelectors.isPolling(id));
  const share = () => {
    // The button is enabled by `earned` alone, so the link is checked here.
    if (!url) return;
    const message = t('micro-credentials.share-default-message');
    // The sheet opens asynchronously; the catch logs a rejected promise, which would otherwise go
    // unhandled.
    if (platform.isDevice()) nativeShare({ message, description: title, url }).catch(console.error);
    else onWebShare(data);
  };
  // The words have the role of a status, so that screen readers announce the change from unearned
  // to earned. The caller's class is merged with the card's own, while the remaining props come
  // last and win over `testId`.
  return (
    <Box testId="micro-credential" className={classNames(styles.card, className)} {...props}>
      <img src={isMissing ? anyBadge : appConfig.imageUrl(image)} alt="" className={styles.picture} onError={onError} />
      <Typography
        variant={fontStyle}
        as="span"
        weight={fontWeight}
        color={earned ? 'text' : incompleteFontColor}
        lineClamp={3}
        role="status"
        className={styles.words}
      >
        {earned ? title : t(isPolling ? 'micro-credentials.earning' : 'micro-credentials.unearned')}
      </Typography>
      <button
        type="button"
        className={styles.share}
        disabled={!earned}
        aria-label={`${t('micro-credentials.share-this-micro-credential')}: ${title}`}
        onClick={share}
      >
        <ShareIcon size={shareIconSize} color="blue" />
      </button>
    </Box>
  );
}
