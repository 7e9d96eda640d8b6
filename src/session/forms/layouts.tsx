import { cssUrl } from '@slides/addresses';
import type { ComponentProps, ReactNode } from 'react';
import { appConfig } from '@/core/config/appConfig';
import { useIsMobile } from '@/core/layout/contexts';
import { Link } from '@/core/router/Link';
import { SPLIT_VIEW_SIZES } from '@/core/router/layouts';
import { useTexts } from '@/core/texts/useTexts';
import { ChevronLeftIcon, CrossIcon } from '@/design/icons/firstIcons';
import { Lottie } from '@/design/media/Lottie';
import { Box } from '@/design/primitives/Box';
import { classNames } from '@/design/primitives/styleProps';
import { fading } from './forms.css';
import { keepFocus } from './keepFocus';
import * as styles from './SignInLayout.css';

/** What an organisation without a picture of its own shows beside its forms. */
export const SIGN_IN_PICTURE = `${appConfig.CLOUDINARY_CDN_URL}image/upload/v1642636274/registration/Background-new.png`;

/** The way in: a form, with a picture beside it where there is room. */
export function SignInLayout({ children }: { children: ReactNode }) {
  const isMobile = useIsMobile();
  return (
    <div className={styles.page} data-testid="login-simplified">
      <div
        className={classNames(styles.column, !isMobile && styles.narrowColumn)}
        style={isMobile ? undefined : { width: SPLIT_VIEW_SIZES.lg.width }}
      >
        <Box className={classNames(styles.content, fading)} onMouseDown={keepFocus}>
          {children}
        </Box>
      </div>
      {!isMobile && <div className={styles.picture} style={{ backgroundImage: cssUrl(SIGN_IN_PICTURE) }} />}
    </div>
  );
}

export function SignInBackLink(props: ComponentProps<typeof Link>) {
  const { t } = useTexts();
  return (
    <Link className={styles.backLink} aria-label={t('generic.back')} {...props}>
      <ChevronLeftIcon size="md" />
    </Link>
  );
}

/** The pages around an account. `parentPath` is where closing one leads. */
export function AuthCardLayout({ parentPath, children }: { parentPath: string; children: ReactNode }) {
  const { t } = useTexts();
  const isMobile = useIsMobile();
  return (
    <Box className={classNames(styles.cardPage, !isMobile && styles.centred)} onMouseDown={keepFocus}>
      <Link to={parentPath} className={styles.closeLink} aria-label={t('lesson-summary.actions.close')}>
        <CrossIcon size="md" />
      </Link>
      {/* The same element with and without a card: a form stays as it is when its phone is turned. */}
      <div className={isMobile ? styles.withoutCard : styles.card}>{children}</div>
    </Box>
  );
}

/** What a page of an account is about, as a small moving picture. */
export const AuthCardAnimation = (props: ComponentProps<typeof Lottie>) => (
  <div className={styles.animation}>
    <Lottie {...props} />
  </div>
);
