/*
 * Puts the badge above the title and completion text, with paper falling in front of the gradient
 * in the parts above and below. The badge picture gives way to `anyBadge` once it is known to be
 * missing. Confetti is computed from the index alone, without randomness, so a new render leaves
 * each piece where it was.
 */
import { anyBadge } from '../illustrations/anyBadge';
import { Image } from '../media/Image';
import { useStandIn } from '../media/missingPictures';
import { classNames } from '../primitives/styleProps';
import { colors } from '../theme/colors';
import { ColorSchemeType, getBackgroundGradient } from '../theme/theme';
import { WebUiTypography } from '../webUi/WebUiTypography';
import * as styles from './AchievementPreview.css';

const PAPERS = [colors.blue, colors.tqBlue, colors.cardBlue];

/** Paper and stars on their way down. The factors spread them evenly over width and time, without a visible pattern. */
const Confetti = ({ count, className }: { count: number; className?: string }) => (
  <div className={classNames(styles.confetti, className)} aria-hidden>
    {Array.from({ length: count }, (_, i) => {
      // Piece 1 stands at 75.5% with a delay of about -2 s, piece 2 at 51% with about -0.5 s. A
      // negative delay starts a piece in the middle of its fall, so the air is full from the first
      // moment. `left` is also the key: the positions repeat after 200 pieces, so keep `count` at
      // or below that.
      const place = { left: `${((i * 0.755) % 1) * 100}%`, animationDelay: `${-((i * 0.57) % 1) * 3.5}s` };
      return i % 3 ? (
        <span key={place.left} className={styles.piece} style={{ ...place, background: PAPERS[i % PAPERS.length] }} />
      ) : (
        <span key={place.left} className={classNames(styles.piece, styles.star)} style={place} />
      );
    })}
  </div>
);

type AchievementPreviewProps = {
  badgeMediaUrl: string;
  /** Any colour. */
  badgeBorderColor: string;
  title: string;
  completion: string;
  colorScheme?: ColorSchemeType;
  /**
   * When false, both paper layers are left out; badge and words still rise.
   */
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
  const [isMissing, onError] = useStandIn(badgeMediaUrl);
  // Without a scheme the words are black, as in the light one.
  const color = colorScheme === ColorSchemeType.DARK ? 'white.default' : 'black.default';
  return (
    <div
      className={styles.preview}
      style={{ background: getBackgroundGradient(colorScheme) }}
      data-testid="custom-achievement-preview"
    >
      <div className={styles.aboveWords}>
        {withBackgroundAnimation && <Confetti count={64} className={styles.clearOfCross} />}
        <Image
          src={isMissing ? anyBadge : badgeMediaUrl}
          onError={onError}
          loading="eager"
          className={styles.badge}
          style={{ borderColor: badgeBorderColor }}
          data-testid="custom-achievement-preview-icon"
        />
      </div>
      <WebUiTypography variant="headlineSmall" color={color} className={styles.title}>
        {title.toUpperCase()}
      </WebUiTypography>
      <WebUiTypography variant="bodyMedium" color={color} className={styles.completion}>
        {completion}
      </WebUiTypography>
      <div className={styles.belowWords}>{withBackgroundAnimation && <Confetti count={24} />}</div>
    </div>
  );
}
