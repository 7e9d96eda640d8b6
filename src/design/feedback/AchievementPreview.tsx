import { Image } from '../media/Image';
import { colors } from '../theme/colors';
import { ColorSchemeType, getBackgroundGradient } from '../theme/theme';
import { WebUiTypography } from '../webUi/WebUiTypography';
import * as styles from './AchievementPreview.css';

const CONFETTI_COLORS = [colors.cardBlue, colors.gold, colors.mediumGreen, colors.tqPurple, colors.red];

/** The factors spread the pieces evenly over width and time, without a visible pattern. */
const pieces = Array.from({ length: 40 }, (_, i) => ({
  insetInlineStart: `${((i * 0.755) % 1) * 100}%`,
  animationDelay: `${-((i * 0.57) % 1) * 3.5}s`,
  background: CONFETTI_COLORS[i % CONFETTI_COLORS.length],
}));

type AchievementPreviewProps = {
  badgeMediaUrl: string;
  /** Any colour. */
  badgeBorderColor: string;
  title: string;
  completion: string;
  colorScheme?: ColorSchemeType;
  withBackgroundAnimation?: boolean;
};

/** Reveals an achievement that the learner has earned. */
export function AchievementPreview({
  badgeMediaUrl,
  badgeBorderColor,
  title,
  completion,
  colorScheme,
  withBackgroundAnimation = true,
}: AchievementPreviewProps) {
  const color = colorScheme === ColorSchemeType.DARK ? 'white.default' : 'black.default';
  return (
    <div
      className={styles.preview}
      style={{ background: getBackgroundGradient(colorScheme) }}
      data-testid="custom-achievement-preview"
    >
      {withBackgroundAnimation && (
        <div className={styles.confetti} aria-hidden>
          {pieces.map((style) => (
            <span key={style.insetInlineStart} className={styles.piece} style={style} />
          ))}
        </div>
      )}
      <Image
        src={badgeMediaUrl}
        loading="eager"
        className={styles.badge}
        style={{ borderColor: badgeBorderColor }}
        data-testid="custom-achievement-preview-icon"
      />
      <WebUiTypography variant="headlineSmall" color={color} className={styles.title}>
        {title.toUpperCase()}
      </WebUiTypography>
      <WebUiTypography variant="bodyMedium" color={color} className={styles.completion}>
        {completion}
      </WebUiTypography>
    </div>
  );
}
