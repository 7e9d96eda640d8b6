/*
 * Covers the app with a full-screen greeting built from the splash settings of the user in the
 * store. Opening it records the time under the key that CustomSplashGate reads. A tap, Enter or
 * Space sets local state, so once closed it stays closed until it is mounted anew.
 */
import { type KeyboardEvent, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { appConfig } from '@/core/config/appConfig';
import { useTexts } from '@/core/texts/useTexts';
import { Backdrop } from '@/courseware/Backdrop';
import { toStyleObject } from '@/courseware/styles';
import { Dialog } from '@/design/dialogs/Dialog';
import { Typography } from '@/design/primitives/Typography';
import { isColorName } from '@/design/theme/colors';
import { baseColors } from '@/design/theme/palettes';
import { userSelectors } from '@/session/user/selectors';
import { LAST_SPLASH_KEY } from './CustomSplashGate';
import * as styles from './CustomSplashScreen.css';

/** The greeting of the learner's organisation. A tap leads on to the app. */
export function CustomSplashScreen() {
  const { t } = useTexts();
  const { logo, background, textColor } = useSelector(userSelectors.getUser).splashScreen;
  const [isOpen, setIsOpen] = useState(true);
  // A text colour that isn't a known colour name falls back to white.
  const look = toStyleObject(
    {
      // Its picture is the same in every scheme.
      colors: { text: isColorName(textColor) ? baseColors[textColor] : 'white' },
      background: appConfig.imageUrl(background),
    },
    baseColors.blue,
  );
  const close = () => setIsOpen(false);
  // The dialog itself takes the tap, so the keys that would press a button are handled here.
  const closeWithKey = ({ key }: KeyboardEvent) => {
    if (key === 'Enter' || key === ' ') close();
  };

  // Written on opening, not on closing, so a browser reloaded meanwhile doesn't greet twice. The
  // gate compares local days: seen at 23:50, it may show again at 00:10.
  useEffect(() => localStorage.setItem(LAST_SPLASH_KEY, new Date().toUTCString()), []);

  return (
    <Dialog
      isOpen={isOpen}
      onClose={close}
      onDialogClick={close}
      onKeyDown={closeWithKey}
      usePortal={false}
      useBackdrop={false}
      isFullScreen
      animationType="fadeOut"
      className={styles.splash}
      style={{ color: look.text }}
      aria-label={t('loader.tap-to-continue')}
      testId="custom-splash"
    >
      <Backdrop look={look} />
      {logo && <img src={appConfig.imageUrl(logo)} alt="" className={styles.logo} />}
      <span className={styles.rule} />
      <Typography variant="title3" as="h2" color="inherit" className={styles.hint}>
        {t('loader.tap-to-continue')}
      </Typography>
    </Dialog>
  );
}
