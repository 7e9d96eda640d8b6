/*
 * Shows the list part of a ranking: the learner's own place in a box of its own, and the others in
 * a list that scrolls. LeaderboardRanking filters the participants by kind, splits them with
 * splitParticipants and hands each part to its component. A row leaves the choice between dash,
 * medal and number to RankingOrder.
 */
import type { CSSProperties } from 'react';
import { appConfig } from '@/core/config/appConfig';
import { formatWhole } from '@/core/texts/numbers';
import { useTexts } from '@/core/texts/useTexts';
import { Avatar } from '@/design/feedback/Avatar';
import { GradualList } from '@/design/lists/GradualList';
import { useCountUp } from '@/design/motion/useCountUp';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import type { TypographyVariant } from '@/design/theme/theme';
import * as styles from './leaderboard.css';
import { hasMedal, Medal } from './Medal';
import { splitParticipants } from './participants';
import type { LeaderboardParticipant } from './ranking';
import { LeaderboardType } from './state';

type ParticipantAvatarProps = { participant: LeaderboardParticipant; size: 'sm' | 'md'; className?: string };

/**
 * Size and class go on to Avatar unchanged. Without a picture address imageUrl is not called, and
 * the empty value itself becomes src.
 */
const ParticipantAvatar = ({ participant, ...props }: ParticipantAvatarProps) => {
  const { participantName, participantAvatarUrl: picture } = participant;
  // Hidden from screen readers: the name stands beside the picture.
  return <Avatar {...props} src={picture && appConfig.imageUrl(picture)} alt={participantName} aria-hidden />;
};

const COUNT_DELAY = 2000;

/** The learner's own place. */
export function SummaryRankingItem(participant: LeaderboardParticipant) {
  const { t } = useTexts();
  const { rank, totalParticipants, totalScore } = participant;
  // The counted value is for the eye only. The aria-label below carries totalScore itself, so that
  // a screen reader gets the final number and not those on the way.
  const score = useCountUp(totalScore, COUNT_DELAY);
  return (
    <div className={styles.mine}>
      <ParticipantAvatar participant={participant} size="md" />
      <Typography variant="title3" as="strong">
        {rank}
      </Typography>
      <Typography variant="subtext" whiteSpace="nowrap">
        / {totalParticipants}
      </Typography>
      <Typography variant="subtext" color="textMuted">
        {t('leaderboard.you')}
      </Typography>
      <Typography
        variant="title3"
        as="span"
        role="img"
        aria-label={formatWhole(totalScore)}
        className={styles.score}
        testId="ranking-my-score"
      >
        {formatWhole(score)}
      </Typography>
    </div>
  );
}

type RankingOrderProps = Pick<LeaderboardParticipant, 'rank' | 'isNotAttempted'> & { textSize: TypographyVariant };

/**
 * The dash is decided first: whoever has not attempted gets no medal, even with rank 2. Otherwise
 * ranks 1 to 3 get a medal, and 4 stands as a number.
 */
export function RankingOrder({ rank, isNotAttempted, textSize }: RankingOrderProps) {
  return (
    <Typography variant={textSize} as="span" color="inherit" className={styles.order}>
      {isNotAttempted ? '-' : hasMedal(rank) ? <Medal rank={rank} className={styles.orderMedal} /> : rank}
    </Typography>
  );
}

export function LeaderboardRankingItem({
  textSize,
  ...participant
}: LeaderboardParticipant & { textSize: TypographyVariant }) {
  const { t } = useTexts();
  // A group marked isMe is highlighted like the learner but keeps its own name. The id follows
  // isMe too, so it is unique only while one row in the list is marked.
  const { participantName, totalScore, rank, isNotAttempted, isMe, type } = participant;
  return (
    <li className={classNames(styles.row, isMe && styles.me)} id={isMe ? 'ranking-my-position' : undefined}>
      <RankingOrder rank={rank} isNotAttempted={isNotAttempted} textSize={textSize} />
      <ParticipantAvatar participant={participant} size="sm" className={styles.rowPicture} />
      <Typography variant={textSize} as="span" color="inherit" className={styles.name}>
        {isMe && type !== 'group' ? t('leaderboard.you') : participantName}
      </Typography>
      <Typography variant={textSize} as="span" className={styles.score}>
        {formatWhole(totalScore)}
      </Typography>
    </li>
  );
}

/**
 * Makes the test for filter. Course lets both kinds pass, because Leaderboard has already chosen
 * between them by tab. Group keeps groups, and the remaining types keep individuals.
 */
const isListed = (leaderboardType: LeaderboardType) => {
  const listed = leaderboardType === LeaderboardType.Group ? 'group' : 'individual';
  return ({ type }: LeaderboardParticipant) => leaderboardType === LeaderboardType.Course || type === listed;
};

type LeaderboardRankingProps = { participants: LeaderboardParticipant[]; leaderboardType: LeaderboardType };

export function LeaderboardRanking({ participants, leaderboardType }: LeaderboardRankingProps) {
  const { t } = useTexts();
  const listed = participants.filter(isListed(leaderboardType));
  // Asks after the filter, so a list that holds only the other kind also gets this text and not an
  // empty box.
  if (!listed.length) return <Typography mt={2}>{t('leaderboard.no-participants')}</Typography>;
  // Either part may be absent by itself: no own place without currentUser, no box without others.
  // The number of others goes to the styles as --rows, from which the box takes its least height.
  const { currentUser, otherParticipants } = splitParticipants(listed);
  return (
    <div className={styles.ranking}>
      {currentUser && <SummaryRankingItem {...currentUser} />}
      {otherParticipants.length > 0 && (
        <ol
          className={styles.others}
          style={{ '--rows': otherParticipants.length } as CSSProperties}
          // biome-ignore lint/a11y/noNoninteractiveTabindex: the keys scroll it
          tabIndex={0}
        >
          <GradualList as="li" items={otherParticipants}>
            {(participant) => (
              <LeaderboardRankingItem key={participant.participantId} {...participant} textSize="small" />
            )}
          </GradualList>
        </ol>
      )}
    </div>
  );
}
