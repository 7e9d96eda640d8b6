/*
 * Shows one row of achievement badges below a heading that links to all of them. The width of the
 * window decides how many fit. A badge with an earned date is announced as an image with its
 * title, while one without is hidden from screen readers.
 */
import { routeUrls } from '@/core/router/routes';
import { useTexts } from '@/core/texts/useTexts';
import { ChevronRightIcon } from '@/design/icons/icons';
import { StyledLink } from '@/design/primitives/links';
import { Typography } from '@/design/primitives/Typography';
import { useMediaQueryMatch } from '@/design/utilities/MediaQuery';
import { SettingsGroup } from '@/session/accountSettings/SettingsRow';
import { AchievementIcon } from '../achievements/AchievementIcon';
import type { CustomAchievement } from '../achievements/state';
import * as styles from './Profile.css';

/** The first of the learner's achievements, and the way to the others. */
export function AchievementsStrip({ achievements }: { achievements: CustomAchievement[] }) {
  const { t } = useTexts();
  // This number both cuts the list and sets the width of a badge: 4 gives 25% each, 6 about 16.7%.
  // With just two achievements in a narrow window, each still takes 25% and the rest of the row
  // stays empty.
  const count = useMediaQueryMatch('(min-width: 600px)') ? 6 : 4;
  return (
    <SettingsGroup>
      <StyledLink to={routeUrls.achievements.create({})} className={styles.achievementsLink}>
        <Typography variant="subtitle1" as="span">
          {t('achievements.title')}
        </Typography>
        <Typography variant="small" color="textMuted" className={styles.seeAll}>
          {t('content-library.see-all')}
          <ChevronRightIcon size="sm" color="textMuted" />
        </Typography>
      </StyledLink>
      <div className={styles.badges}>
        {achievements.slice(0, count).map(({ id, title, earnedDate, ...badge }) => (
          <div
            key={id}
            className={styles.badge}
            style={{ width: `${100 / count}%` }}
            {...(earnedDate ? { role: 'img', 'aria-label': title } : { 'aria-hidden': true })}
          >
            <AchievementIcon {...badge} earned={Boolean(earnedDate)} diameter={80} />
          </div>
        ))}
      </div>
    </SettingsGroup>
  );
}
