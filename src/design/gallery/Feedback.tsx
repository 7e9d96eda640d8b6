/*
 * Shows the parts that report a state: loading signs, badges, avatars, status labels, ratings,
 * placeholders, empty states and the animated logo. Nearly all get fixed values, chosen to show
 * different forms of the same part. The one value that changes is the rating, which goes down to
 * the first row of stars and comes back through its click handler.
 */
import { useState } from 'react';
import { Button } from '../controls/Button';
import { StarRating } from '../controls/StarRating';
import { AchievementPreview } from '../feedback/AchievementPreview';
import { Avatar, AvatarGroup } from '../feedback/Avatar';
import { Badge } from '../feedback/Badge';
import { CoursewarePublishStatus, CoursewareStatusLabel } from '../feedback/CoursewareStatusLabel';
import { Divider } from '../feedback/Divider';
import { EmptyStateCard } from '../feedback/EmptyStateCard';
import { OfflinePlaceholder } from '../feedback/InfoPanel';
import { Loading, LoadingIndicator } from '../feedback/Loading';
import { Pill } from '../feedback/Pill';
import { Skeleton } from '../feedback/Skeleton';
import { SearchIcon } from '../icons/icons';
import { AnimatedLogo } from '../motion/AnimatedLogo';
import { Box } from '../primitives/Box';
import { Typography } from '../primitives/Typography';
import { TruncatedTypography } from '../texts/TruncatedTypography';

/**
 * Must stay longer than two lines of the 640 pixel column, or the truncated text below has nothing
 * to cut.
 */
const LONG_TEXT =
  'Short lessons help more than long ones: learners come back to them, remember what they did, and find the few minutes that they take between two tasks of their day.';

/**
 * Held inline, so the preview needs no image file. In a data URL a bare `#` would begin the
 * fragment, hence `%23`: `%2346B4E9` is the colour #46B4E9.
 */
const BADGE =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 2 2'%3E%3Crect width='2' height='2' fill='%2346B4E9'/%3E%3C/svg%3E";

export function Feedback() {
  // The setter itself is the click handler, so the number that the stars pass becomes the new
  // rating. The second row of stars has no handler and stays at 4.
  const [rating, setRating] = useState(3);
  // The badges take a small and a large number, 7 and 120, and the group states a total of 12 for
  // three avatars. The status labels come from the enumeration's values, so a status added there
  // appears here by itself.
  return (
    <Box flex flexDirection="column" gap={3} style={{ maxWidth: 640 }}>
      <Box flex flexWrap="wrap" alignItems="center" gap={3}>
        <Loading />
        <LoadingIndicator isShowText />
        <Badge value={7}>
          <Button>Messages</Button>
        </Badge>
        <Badge value={120}>
          <Avatar size="md" alt="Ada Lovelace" />
        </Badge>
        <Badge variant="dot" color="green">
          <Avatar size="md" color="primary">
            GH
          </Avatar>
        </Badge>
        <AvatarGroup size="md" totalCount={12}>
          <Avatar color="#58b99e">A</Avatar>
          <Avatar color="#8548a8">B</Avatar>
          <Avatar color="#d75745">C</Avatar>
        </AvatarGroup>
      </Box>
      <Box flex flexWrap="wrap" alignItems="center" gap={1}>
        {Object.values(CoursewarePublishStatus).map((status) => (
          <CoursewareStatusLabel key={status} coursewareStatus={status} />
        ))}
        <Pill>A pill</Pill>
        <Pill backgroundColor="lightGreen" textColor="textGreen" space="medium">
          Done
        </Pill>
      </Box>
      <Box flex flexWrap="wrap" alignItems="center" gap={3}>
        <StarRating value={rating} onClick={setRating} />
        <StarRating value={4} iconSize="sm" secondaryStarColor="grey" secondaryStarOpacity={1} />
      </Box>
      <Box flex flexWrap="wrap" gap={2}>
        <Skeleton variant="circular" width={40} />
        <Skeleton variant="text" rows={3} width={240} />
        <Skeleton width={160} height={80} />
      </Box>
      <Divider />
      <TruncatedTypography maxLine={2}>{LONG_TEXT}</TruncatedTypography>
      <Typography html="Outside text with <b>bold</b> words" />
      <EmptyStateCard icon={SearchIcon} title="Nothing found" description="Try another word, or fewer of them.">
        <Button variant="primary">Search again</Button>
      </EmptyStateCard>
      <OfflinePlaceholder />
      <AnimatedLogo color="black" horizontal />
      <AnimatedLogo color="textBlue" />
      <div style={{ height: 400 }}>
        <AchievementPreview
          badgeMediaUrl={BADGE}
          badgeBorderColor="#ffb100"
          title="Early bird"
          completion="You finished three lessons before nine."
        />
      </div>
    </Box>
  );
}
