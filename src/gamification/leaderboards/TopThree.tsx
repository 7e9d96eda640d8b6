/*
 * Sets up to three participants on a podium, each with medal, picture, score and name. It relies
 * on the order of the list it is given and sorts nothing. PLACES sets the order on screen, so
 * second place is drawn first.
 */
import { appConfig } from '@/core/config/appConfig';
import { formatWhole } from '@/core/texts/numbers';
import { Avatar } from '@/design/feedback/Avatar';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './leaderboard.css';
import { Medal } from './Medal';
import type { LeaderboardParticipant } from './ranking';

/** The winner stands in the middle. */
const PLACES = [2, 1, 3] as const;

export function TopThree({ topThreeUsers }: { topThreeUsers: LeaderboardParticipant[] }) {
  return (
    <div className={styles.podium} data-testid="leaderboard-podium">
      {PLACES.map((place) => {
        // Place 2 reads index 1, place 1 index 0 and place 3 index 2, so the best must come first
        // in the list. The medal follows this position, not the participant's own rank.
        const participant = topThreeUsers[place - 1];
        // With two participants the third place is left out altogether, and the grid centres the
        // columns that remain.
        if (!participant) return null;
        const { participantName: name, participantAvatarUrl: picture, totalScore } = participant;
        return (
          <div key={place} className={styles.place}>
            <div className={styles.face}>
              <Medal rank={place} className={styles.podiumMedal} />
              <Avatar
                size={place === 1 ? 'xlg' : 'lg'}
                src={picture && appConfig.imageUrl(picture)}
                alt={name}
                aria-hidden
                className={styles.picture}
              />
            </div>
            <Typography variant="small" as="strong" weight={600} className={styles.points}>
              {formatWhole(totalScore)}
            </Typography>
            <Typography variant="subtext" color="textMuted" lineClamp={2}>
              {name}
            </Typography>
          </div>
        );
      })}
    </div>
  );
}
