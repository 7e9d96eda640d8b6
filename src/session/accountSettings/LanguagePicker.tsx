/*
 * Offers the languages in a native list: the current one if it differs from the device's, then the
 * device's, then the others. A choice first changes the texts, then stores the language, and last
 * triggers the router, if the screen is still shown.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useIfShown } from '@/core/router/hooks';
import { isSameLocale, SUPPORTED_LANGUAGES } from '@/core/texts/languages';
import { localization } from '@/core/texts/localization';
import { findDeviceLanguage } from '@/core/texts/startLanguage';
import { useTexts } from '@/core/texts/useTexts';
import { userSelectors } from '../user/selectors';
import { accountSettingsActions } from './actions';
import { findLanguageName } from './languageNames';
import { NativeSelect } from './NativeSelect';

/** The language of the app, which changes at once. */
export function LanguagePicker() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const ifShown = useIfShown();
  // With `||` an empty locale also falls back to the language in use.
  const current = useSelector(userSelectors.getLocale) || __l10n.language;
  const device = findDeviceLanguage();
  // These two have options of their own, and would otherwise be listed twice.
  const others = SUPPORTED_LANGUAGES.filter(
    (code) => !isSameLocale(code, current, true) && !isSameLocale(code, device, true),
  );

  // On a device set to German, choosing German stores `null`, so that the app goes on following
  // the device; choosing French stores the French code. If changing the texts fails, nothing is
  // stored.
  const choose = async (language: string) => {
    await localization.change(language);
    dispatch(accountSettingsActions.setLanguage(isSameLocale(language, device) ? null : language));
    // The texts may have taken a while.
    ifShown(() => __router.trigger());
  };
  return (
    <NativeSelect value={current} onChange={choose} testId="language-picker" aria-label={t('profile.select-language')}>
      {!isSameLocale(device, current) && (
        <option value={current}>
          {findLanguageName(current)?.nativeName} ({t('profile.current-language')})
        </option>
      )}
      <option value={device}>
        {t('profile.use-device-language')} - {findLanguageName(device)?.nativeName}
      </option>
      {others.map((code) => {
        const language = findLanguageName(code);
        return (
          <option key={code} value={code}>
            {language?.nativeName} - ({language?.name})
          </option>
        );
      })}
    </NativeSelect>
  );
}
