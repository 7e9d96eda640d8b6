/*
 * Decides whether to offer the recommended app version, and remembers a refusal. The
 * recommendation comes from the Redux store and the declined version from localStorage; the dialog
 * itself only reports the answer.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { APP_VERSION, appConfig } from '@/core/config/appConfig';
import { externalLinks } from '@/core/device/externalLinks';
import { platform } from '@/core/device/platform';
import { userSelectors } from '@/session/user/selectors';
import { UpdateAppDialog } from './UpdateAppDialog';

const VERSION_KEY = 'update-app-version';

const rememberUpdateAppVersion = (version: string): void => localStorage.setItem(VERSION_KEY, version);
/**
 * With nothing stored this gives undefined, which equals no version, so the first offer is not
 * held back.
 */
const readUpdateAppVersion = (): string | undefined => localStorage.getItem(VERSION_KEY) ?? undefined;

const storeAddress = () =>
  platform.get() === 'Android'
    ? appConfig.ANDROID_STORE + appConfig.ANDROID_PACKAGE_NAME
    : appConfig.IOS_STORE + appConfig.STORE_APP_URL_IOS;

/**
 * Numbers compare as numbers: '1.10.0' is newer than '1.9.0' because 10 > 9, which plain text
 * order would reverse. Equal versions give 0 and are not newer.
 */
const isNewer = (version: string) => version.localeCompare(APP_VERSION, 'en', { numeric: true }) > 0;

/** Offers each version to a phone that has an older one, until the learner declines it. */
export function UpdateAppPrompt({ mayOpen }: { mayOpen: boolean }) {
  const isWanted = useSelector(userSelectors.hasAppPromptUpdateEnabled);
  const version = useSelector(userSelectors.getRecommendedAppVersion);
  // The function itself is passed, so storage is read on the first render only.
  const [declinedVersion, setDeclinedVersion] = useState(readUpdateAppVersion);

  // Storage keeps the refusal for the next start, and the state closes the dialog now. Only the
  // last refusal is kept: after declining 2.1, the learner is still offered 2.2.
  const decline = () => {
    rememberUpdateAppVersion(version);
    setDeclinedVersion(version);
  };
  return (
    <UpdateAppDialog
      isOpen={mayOpen && isWanted && isNewer(version) && version !== declinedVersion}
      version={version}
      onUpdate={() => externalLinks.openExternalUrl(storeAddress())}
      onCancel={decline}
    />
  );
}
