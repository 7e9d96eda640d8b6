/*
 * Draws a courseware card with a picture, layers that can lie over it, and the texts and actions
 * below. Publish status decides on the draft look and the label, and the selection flags decide on
 * clicks and overlays. The finished card is returned alone or wrapped in a link. Small pieces for
 * callers to put on the picture, a shade and a logo tile, stand at the end.
 */
import type { ReactNode } from 'react';
import { CoursewarePublishStatus, CoursewareStatusLabel } from '../feedback/CoursewareStatusLabel';
import { BackgroundImage } from '../media/BackgroundImage';
import { Box, type BoxProps } from '../primitives/Box';
import { StyledLink } from '../primitives/links';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import * as styles from './summaryCard.css';

export {
  SummaryCard__CardDetails,
  SummaryCard__Description,
  SummaryCard__ImgWrapper,
  SummaryCard__Title,
} from './summaryCard.css';

/**
 * The `title` of the Box is left out because here it is the heading of the card, not something
 * handed to the Box.
 */
type SummaryCardProps = Omit<BoxProps, 'title'> & {
  /** The address of a picture, or an element that stands in its place. */
  media?: ReactNode;
  /**
   * Matters only when `media` is a string, since an element given as `media` is rendered
   * untouched.
   */
  imageLoading?: 'lazy' | 'eager';
  title?: string;
  description?: string;
  /** Stands above the title. */
  subtext?: string;
  showSubtext?: boolean;
  isPublished?: boolean;
  coursewareStatus?: CoursewarePublishStatus;
  /**
   * Takes away the label alone. The picture and title of a draft stay muted, and a stacked card
   * shows the label too unless this is set.
   */
  hideIsPublishedStatus?: boolean;
  selectable?: boolean;
  selected?: boolean;
  /** Lies over the picture of a card that can be selected. */
  selectionOverlay?: ReactNode;
  /** Comes over the picture with the pointer, or with the keyboard. */
  hoverOverlay?: ReactNode;
  /**
   * Keeps the hover overlay in view, without the pointer, on a card that is both selectable and
   * selected. It has no effect on other cards.
   */
  showHoverOverlayWhenSelected?: boolean;
  bottomActions?: ReactNode;
  bodyOnClick?: BoxProps['onClick'];
  /** Makes the whole card a link. */
  bodyLink?: string;
  /** A pile of cards: a group. */
  isStacked?: boolean;
  isDragging?: boolean;
  /** Callers still give it; the status says the same. */
  notPublishedText?: string;
};

const { DRAFT, PUBLISHED } = CoursewarePublishStatus;

/** One piece of courseware: a picture, and below it what it is. */
export function SummaryCard({
  id,
  media,
  imageLoading = 'lazy',
  title,
  description,
  subtext,
  showSubtext = true,
  isPublished,
  coursewareStatus = isPublished ? PUBLISHED : DRAFT,
  hideIsPublishedStatus,
  selectable,
  selected,
  selectionOverlay,
  hoverOverlay,
  showHoverOverlayWhenSelected = true,
  bottomActions,
  bodyOnClick,
  bodyLink,
  isStacked,
  isDragging,
  notPublishedText: _notShown,
  testId = `content-card-contents-${id}`,
  className,
  ...props
}: SummaryCardProps) {
  // Either sign is enough: with `isPublished` set, a card counts as live even when
  // `coursewareStatus` says draft, and no label is shown.
  const isLive = isPublished || coursewareStatus === PUBLISHED;
  // Leaving `selectable` out is not the same as false. An undefined value keeps the card
  // clickable, while false turns `bodyOnClick` off unless the card is already selected, so that it
  // can still be clicked then.
  const isClickable = selectable !== false || selected === true;
  // The remaining props are spread last on the Box, so an `onClick` among them replaces the one
  // chosen here. `id` was taken out before and serves only for the default test id.
  const card = (
    <Box
      rounded
      border
      boxShadow={isDragging ? 'deep' : undefined}
      testId={testId}
      onClick={isClickable ? bodyOnClick : undefined}
      className={classNames(
        styles.card,
        selectable && styles.selectable,
        selected && styles.selected,
        isStacked && styles.stacked,
        isDragging && styles.dragging,
        className,
      )}
      {...props}
    >
      <div className={styles.SummaryCard__ImgWrapper}>
        {typeof media === 'string' ? (
          <BackgroundImage
            src={media}
            transformation="card_thumbnail"
            loading={imageLoading}
            className={classNames(styles.cover, !isLive && styles.coverOfDraft)}
          />
        ) : (
          media
        )}
        {!isLive && !hideIsPublishedStatus && (
          <div className={styles.status}>
            <CoursewareStatusLabel coursewareStatus={coursewareStatus} testId="coursewareStatus" />
          </div>
        )}
        {hoverOverlay && (
          <div
            className={classNames(
              styles.onHover,
              selectable && selected && showHoverOverlayWhenSelected && styles.alwaysShown,
            )}
            data-testid="summary-card-hover-overlay"
          >
            {hoverOverlay}
          </div>
        )}
        {selectable && selectionOverlay && <div className={styles.selection}>{selectionOverlay}</div>}
      </div>
      <div className={styles.SummaryCard__CardDetails} data-testid="card-details">
        {showSubtext && (
          <Typography variant="subtext" color="textMuted" className={styles.subtext}>
            {subtext}
          </Typography>
        )}
        <div className={styles.words}>
          <Typography
            variant="title3"
            color={isLive ? 'text' : 'textMuted'}
            testId={`card-title-${title}`}
            className={styles.SummaryCard__Title}
          >
            {title}
          </Typography>
          {description && (
            <Typography variant="small" color="textMuted" className={styles.SummaryCard__Description}>
              {description}
            </Typography>
          )}
        </div>
        {bottomActions && (
          <div className={styles.actions} data-testid="bottom-actions-area">
            {bottomActions}
          </div>
        )}
      </div>
    </Box>
  );
  // An empty `bodyLink` counts as none, so no link without a target is made.
  if (!bodyLink) return card;
  return (
    <StyledLink to={bodyLink} className={classNames(styles.cardLink, isStacked && styles.linkOfStack)}>
      {card}
    </StyledLink>
  );
}

/** Darkens the top of a picture, so that what stands on it can be seen. */
export const CardHoverOverlay = ({ children }: { children: ReactNode }) => (
  <div className={styles.shade}>{children}</div>
);

/**
 * Only the value "navy" changes the tile. Any other colour, or none, leaves it in its plain look.
 */
type LogoWrapperProps = { logoBackgroundColor?: string; children: ReactNode };

/** The tile with the logo of whoever sponsors a course. */
export const LogoWrapper = ({ logoBackgroundColor, children }: LogoWrapperProps) => (
  <div className={classNames(styles.logoTile, logoBackgroundColor === 'navy' && styles.navyTile)}>{children}</div>
);

/**
 * Just these three props are let through, which keeps the class of the logo out of the caller's
 * hands.
 */
type LogoProps = Pick<Parameters<typeof BackgroundImage>[0], 'src' | 'transformation' | 'loading'>;

export const Logo = (props: LogoProps) => <BackgroundImage {...props} className={styles.logo} />;
