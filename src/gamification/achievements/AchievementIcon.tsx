/*
 * Shows the picture of an achievement as a round badge, and covers it with a blurred copy and a
 * question mark while it is not earned. One address serves both the badge and the copy, so they
 * show the same picture.
 */
import { cssUrl } from '@slides/addresses';
import { useImageUrl } from '@/core/images/imageUrls';
import { anyBadge } from '@/design/illustrations/anyBadge';
import { classNames } from '@/design/primitives/styleProps';
import { getBackgroundGradient } from '@/design/theme/theme';
import * as styles from './AchievementIcon.css';
import type { CustomAchievement } from './state';

/**
 * The names match those of `CustomAchievement`, so a whole achievement can be spread into the
 * component. `earned` is not derived from it: whoever leaves it out gets the riddle.
 */
type AchievementIconProps = Pick<CustomAchievement, 'badgeMediaUrl' | 'badgeBorderColor' | 'colorScheme'> & {
  earned?: boolean;
  /** In pixels, where there is room. */
  diameter?: number;
  /** Of the question mark. */
  fontSize?: number;
  /**
   * Goes to the outer wrapper, not to the round badge.
   */
  className?: string;
};

/** A badge. Until the learner has earned it, it is a riddle. */
export function AchievementIcon({
  badgeMediaUrl,
  badgeBorderColor,
  colorScheme,
  earned = false,
  diameter = 40,
  fontSize = 42,
  className,
}: AchievementIconProps) {
  const url = useImageUrl(badgeMediaUrl);
  // Without an address the general badge stands in, so there is a picture in either case.
  const picture = cssUrl(url || anyBadge);
  // The wrapper fills its parent up to `diameter`. In the list of backgrounds the picture comes
  // first, since CSS paints the first on top; the gradient shows where the picture is transparent.
  // `filter` drops an empty entry, which would make the whole declaration invalid.
  return (
    <div
      className={classNames(styles.wrapper, className)}
      style={{ maxWidth: diameter, maxHeight: diameter }}
      data-testid="custom-achievement-icon-wrapper"
    >
      <div
        className={styles.badge}
        style={{
          borderColor: badgeBorderColor,
          backgroundImage: [picture, getBackgroundGradient(colorScheme)].filter(Boolean).join(),
        }}
        data-testid="custom-achievement-icon"
      >
        {!earned && (
          <div className={styles.unearned} data-testid="unearned-achievement-icon">
            <div className={styles.blurred} style={{ backgroundImage: picture }} />
            <span className={styles.question} style={{ fontSize }}>
              ?
            </span>
          </div>
        )}
      </div>
    </div>
  );
}
