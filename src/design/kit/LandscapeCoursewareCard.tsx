/*
 * Lays out a courseware card with a thumbnail beside its texts, count and actions. The publish
 * status sets the muted colours, the draft look of the thumbnail and the status label, while a
 * stacked card goes without the last two. What the card doesn't take for its own layout is passed
 * on in one piece to the action buttons, which work out permissions and clicks themselves.
 */
import { cssUrl } from '@slides/addresses';
import type { MouseEventHandler, ReactNode, Ref } from 'react';
import { CoursewarePublishStatus, CoursewareStatusLabel } from '../feedback/CoursewareStatusLabel';
import { Box } from '../primitives/Box';
import { classNames } from '../primitives/styleProps';
import { Typography } from '../primitives/Typography';
import type { ColorName } from '../theme/palettes';
import { type CardActions, CoursewareCardActions } from './CoursewareCardActions';
import * as styles from './landscapeCard.css';
import { PermissionResource } from './permissions';

type CountProps = {
  coursewareCount?: number;
  /** One of what is counted. */
  coursewareCountType?: string;
  color?: ColorName;
};

/**
 * Makes the plural by adding an "s" for any count but 1: "0 lessons", "1 lesson", "2 lessons". A
 * type must therefore be given in the singular and be a word that takes a plain "s".
 */
export const CoursewareCountText = ({
  coursewareCount = 0,
  coursewareCountType = 'lesson',
  color = 'text',
}: CountProps) => (
  <Typography variant="subtitle2" as="span" color={color}>
    {`${coursewareCount} ${coursewareCountType}${coursewareCount === 1 ? '' : 's'}`}
  </Typography>
);

type ThumbnailProps = {
  /** A `background-image`. */
  imageUrl?: string;
  /** In pixels, as the height. */
  width?: number;
  height?: number;
  /**
   * Gives the look of a draft, but has no effect together with `isStacked`.
   */
  disabled?: boolean;
  isStacked?: boolean;
  testId?: string;
};

/**
 * The image goes into the style as it is, so a bare address won't do: it has to be wrapped first,
 * as `pictureOf` does with `cssUrl`. Without an image the tile keeps its size and lacks the class
 * for pictures.
 */
export const Thumbnail = ({
  imageUrl,
  width = 136,
  height = 136,
  disabled,
  isStacked,
  testId = 'thumbnail',
}: ThumbnailProps) => (
  <div
    className={classNames(
      styles.thumbnail,
      Boolean(imageUrl) && styles.thumbnailWithPicture,
      disabled && !isStacked && styles.thumbnailOfDraft,
    )}
    style={{ width, height, backgroundImage: imageUrl }}
    data-testid={testId}
  />
);

/** An address from outside, or a file of the web application's own. */
const pictureOf = (thumbnail?: string) =>
  thumbnail ? cssUrl(/https?:\/\//i.test(thumbnail) ? thumbnail : `/images/${thumbnail}`) : undefined;

/**
 * The resource is required by the actions but optional here, where it falls back to a course. A
 * card for a collection has to name its resource, or its delete button would call the handler for
 * courses.
 */
type LandscapeCoursewareCardProps = Omit<CardActions, 'resource'> & {
  description?: string;
  featuredText?: string;
  /** The address of a picture, or the name of a file of the web application. */
  thumbnail?: string;
  /** "none" hides the count. */
  coursewareCountType?: string;
  /**
   * Stands between the count and the built-in buttons. Those stop their clicks, but nothing here
   * does so for this element, so its clicks can also reach `onClick`.
   */
  customAction?: ReactNode;
  /**
   * Counts only when `coursewareStatus` isn't given. With a draft status and `isPublished` set,
   * the card is still shown as a draft.
   */
  isPublished?: boolean;
  coursewareStatus?: CoursewarePublishStatus;
  /** A pile of cards: a group. */
  isStacked?: boolean;
  isDragging?: boolean;
  onClick?: MouseEventHandler;
  className?: string;
  resource?: PermissionResource;
  ref?: Ref<HTMLDivElement>;
};

const { DRAFT, PUBLISHED } = CoursewarePublishStatus;

/** One piece of courseware, with its picture at the start of the line. */
export function LandscapeCoursewareCard({
  description,
  featuredText,
  thumbnail,
  coursewareCountType,
  customAction,
  isPublished,
  coursewareStatus = isPublished ? PUBLISHED : DRAFT,
  isStacked = false,
  isDragging,
  onClick,
  className,
  ref,
  resource = PermissionResource.COURSE,
  ...actions
}: LandscapeCoursewareCardProps) {
  // These are read here but stay in `actions`, so the buttons get them too. Permissions are
  // checked for `id` unless the caller names another `resourceId`.
  const { id, title, coursewareCount, resourceId = id } = actions;
  const isLive = coursewareStatus === PUBLISHED;
  // Only the exact word "none" hides the count. Left out, the type stays undefined and
  // `CoursewareCountText` falls back to "lesson".
  const hasCount = coursewareCountType !== 'none';
  return (
    <div ref={ref} className={classNames(styles.wrapper, className)}>
      <Box
        rounded
        border
        bgColor="white"
        boxShadow={isDragging ? 'deep' : undefined}
        onClick={onClick}
        testId={`landscape-courseware-card-contents-${id}`}
        className={classNames(styles.contents, isStacked && styles.stacked)}
      >
        <div className={styles.picture}>
          <Thumbnail imageUrl={pictureOf(thumbnail)} disabled={!isLive} isStacked={isStacked} />
          {!isLive && !isStacked && (
            <div className={styles.status}>
              <CoursewareStatusLabel coursewareStatus={coursewareStatus} />
            </div>
          )}
        </div>
        <div className={styles.words}>
          <Typography variant="subtext" color="textMuted" className={styles.featured}>
            {featuredText}
          </Typography>
          <Typography
            variant="subtitle1"
            as="h3"
            color={isLive || isStacked ? 'text' : 'textMuted'}
            testId="cardTitle"
            className={styles.title}
          >
            {title}
          </Typography>
          <Typography variant="small" color="textMuted" testId="cardDescription" className={styles.description}>
            {description}
          </Typography>
          <div className={classNames(styles.foot, !hasCount && styles.footWithoutCount)}>
            {hasCount && (
              <CoursewareCountText
                coursewareCount={coursewareCount}
                coursewareCountType={coursewareCountType}
                color={isLive && !isStacked ? 'text' : 'textMuted'}
              />
            )}
            {customAction}
            <CoursewareCardActions {...actions} resource={resource} resourceId={resourceId} />
          </div>
        </div>
      </Box>
    </div>
  );
}
