/*
 * Builds the profile screen: the header at once, and below it the achievements, three groups of
 * rows and a footer. Until areRowsKnown has settled, a loading sign stands in place of all that
 * follows the header. Each group reads from the store which of its rows apply and wraps them in
 * Section, which drops the frame when no row is left. Most rows lead to another screen, while the
 * toggle and the sign-out button dispatch actions.
 */
import { Children, type ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { findOutsideAddress } from '@/core/addresses';
import { APP_VERSION, appConfig, isChinaEdition } from '@/core/config/appConfig';
import { configSelectors } from '@/core/config/selectors';
import { platform } from '@/core/device/platform';
import { LearnerFeatureFlag } from '@/core/featureFlags/flags';
import { useFeatureFlags } from '@/core/featureFlags/useFeatureFlags';
import { routeUrls } from '@/core/router/routes';
import type { RootState } from '@/core/store/state';
import { useTexts } from '@/core/texts/useTexts';
import { trackingPlan } from '@/core/tracking/tracking';
import { Button, ButtonLink } from '@/design/controls/Button';
import { Toggle } from '@/design/controls/Toggle';
import { Loading } from '@/design/feedback/Loading';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { useSettled } from '@/design/utilities/hooks';
import { accountSettingsActions } from '@/session/accountSettings/actions';
import { SettingsGroup, SettingsRow } from '@/session/accountSettings/SettingsRow';
import { profileSelectors } from '@/session/accountSettings/selectors';
import { TermsAndPrivacyConsent } from '@/session/forms/TermsAndPrivacyConsent';
import { logoutActions } from '@/session/logout/actions';
import { logoutSelectors } from '@/session/logout/selectors';
import { userSelectors } from '@/session/user/selectors';
import { customAchievementSelectors } from '../achievements/selectors';
import { gameSelectors } from '../games/selectors';
import { AchievementsStrip } from './AchievementsStrip';
import * as styles from './Profile.css';
import { ProfileHeader } from './ProfileHeader';

/** Not there without a row. */
const Section = ({ testId, children }: { testId: string; children: ReactNode }) =>
  Children.toArray(children).length > 0 && <SettingsGroup testId={testId}>{children}</SettingsGroup>;

/**
 * Both rows can be missing here. A condition that fails leaves false among the children, and
 * Children.toArray in Section skips it, so with two of them the whole frame goes.
 */
function GameSection() {
  const { t } = useTexts();
  const user = useSelector(userSelectors.getUser);
  const isGameOffered = useSelector(gameSelectors.isGameOffered);
  // On a phone this turns false when the connection is lost, and both rows go with it. Their own
  // conditions are then not even looked at.
  const isReachable = useSelector(configSelectors.isOnlineOrWeb);
  return (
    <Section testId="game-section">
      {isReachable && userSelectors.hasLeaderboard(user) && (
        <SettingsRow to={routeUrls.leaderboards.create({})}>{t('menu.item.leaderboards.title')}</SettingsRow>
      )}
      {isReachable && isGameOffered && (
        <SettingsRow to={routeUrls.game.create({})} onClick={() => trackingPlan.starBarOpen()}>
          {t('menu.item.star-bar.title')}
        </SettingsRow>
      )}
    </Section>
  );
}

/**
 * The row for observation results has no condition, so this section is there for every learner.
 * Certificates depend on a feature flag and performance on the user.
 */
function RecordsSection() {
  const { t } = useTexts();
  // The flags are asked for as a list and answered as one, so a further flag needs its place in
  // both.
  const [hasCertificates] = useFeatureFlags([LearnerFeatureFlag.awardedCertificates]);
  const hasPerformance = useSelector(userSelectors.hasMyPerformanceEnabled);
  return (
    <Section testId="certificates-performance-section">
      {hasCertificates && (
        <SettingsRow to={routeUrls.awardedCertificates.create({})}>{t('certificates.awarded-certs-title')}</SettingsRow>
      )}
      <SettingsRow to={routeUrls.observationResults.create({})}>{t('observations.profileResultsTitle')}</SettingsRow>
      {hasPerformance && (
        <SettingsRow to={routeUrls.performance.create({})}>{t('menu.item.my-performance.title')}</SettingsRow>
      )}
    </Section>
  );
}

/**
 * The account settings row has no condition and keeps the frame in place. The toggle needs a
 * device, a connection and offline use enabled, all three at once, so a browser does not show it.
 */
function SettingsSection() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const user = useSelector(userSelectors.getUser);
  // The plain connection is enough here, unlike in GameSection, because the toggle checks for a
  // device on its own.
  const isOnline = useSelector(configSelectors.isOnline);
  // The toggle shows what the store holds. Switching it only dispatches, so it moves once the
  // state has changed.
  const isDownloadOverData = useSelector(profileSelectors.getDownloadOverData);
  return (
    <Section testId="settings-section">
      <SettingsRow to={routeUrls.accountSettings.create({})}>{t('profile.account-settings')}</SettingsRow>
      {platform.isDevice() && isOnline && userSelectors.hasOfflineEnabled(user) && (
        <Toggle
          checked={isDownloadOverData}
          onChange={(isOn) => dispatch(accountSettingsActions.updateDownloadOverData(isOn))}
          className={styles.toggle}
        >
          {t('offline.cellular-data')}
        </Toggle>
      )}
    </Section>
  );
}

/**
 * Holds the legal texts, the ways to reach support, the sign-out button and the version. The
 * useSelector among the button's props is a hook like those at the top. It can stand there because
 * no return comes before it and no condition surrounds it; making the button conditional would
 * mean moving it up.
 */
function Footer() {
  const { t } = useTexts();
  const dispatch = useDispatch();
  const privacyPolicyUrl = findOutsideAddress(useSelector(userSelectors.getCustomPrivacyPolicyUrl) ?? '');
  const hasNewNavbar = useSelector(userSelectors.hasNewNavbarEnabled);
  // Read on each render and not once for the module, so an address that is set later still counts.
  // The tests rely on this.
  const { SUPPORT_EMAIL } = appConfig;
  // Without an address this stays falsy, so the one value decides over both the Chinese line and
  // the support button.
  const supportAddress = SUPPORT_EMAIL && `mailto:${SUPPORT_EMAIL}`;
  return (
    <footer className={classNames(styles.footer, !hasNewNavbar && styles.footerWithRoom)}>
      <TermsAndPrivacyConsent
        textColor="textMuted"
        variant="subtext"
        showRegisterLabel={false}
        privacyPolicyUrl={privacyPolicyUrl}
      />
      {supportAddress && isChinaEdition() && (
        <Typography variant="subtext" color="textMuted" as="p" testId="china-contact-support">
          如有疑问，请至<a href={supportAddress}>{SUPPORT_EMAIL}</a>与我们联系。
        </Typography>
      )}
      {supportAddress && (
        <ButtonLink href={supportAddress} size="lg" isFullWidth mt={1}>
          {t('profile.contact-support')}
        </ButtonLink>
      )}
      <Button
        type="button"
        variant="primary"
        size="lg"
        isFullWidth
        mt={1}
        testId="signOut"
        isLoading={useSelector(logoutSelectors.getLoading)}
        onClick={() => dispatch(logoutActions.userLogout(true, true))}
      >
        {t('profile.sign-out.action')}
      </Button>
      <Typography variant="subtext" color="textMuted" as="p" mt={2}>
        Kestova v{APP_VERSION}
      </Typography>
    </footer>
  );
}

/** Rows that came one after another would move under the learner's finger. */
const areRowsKnown = (state: RootState): boolean => {
  // The list holds things up only while it is both loading and empty, since a strip that came
  // later would push the rows down. With three achievements already there, a reload changes
  // nothing; with none, the rows wait until loading ends. The game has to be settled in either
  // case.
  const { customAchievementsList, isLoading } = state.customAchievements;
  return !gameSelectors.isComing(state) && (!isLoading || customAchievementsList.length > 0);
};

/** Everything that is the learner's own. */
export function Profile() {
  // An empty list leaves out the strip together with its wrapper, so no empty frame is shown above
  // the groups.
  const achievements = useSelector(customAchievementSelectors.getCustomAchievementsList);
  const areRowsComplete = useSettled(useSelector(areRowsKnown));
  return (
    <div className={styles.profile}>
      <ProfileHeader />
      {areRowsComplete ? (
        <div className={styles.content}>
          {achievements.length > 0 && (
            <div data-testid="achievement-section">
              <AchievementsStrip achievements={achievements} />
            </div>
          )}
          <div className={styles.groups}>
            <GameSection />
            <RecordsSection />
            <SettingsSection />
          </div>
          <Footer />
        </div>
      ) : (
        <Loading my={4} />
      )}
    </div>
  );
}
