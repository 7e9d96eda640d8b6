/*
 * Draws one ranking: the podium, tabs where they are needed, a line about the end, and the list
 * below. The participants are filtered once, and the same result feeds TopThree and
 * LeaderboardRanking, so that podium and list agree after a change of tab. Texts come in as a
 * prop: a caller gets them from useLeaderboardTexts and hands them on. describeEnd needs the same
 * texts and also serves the list of rankings.
 */
import { differenceInCalendarDays } from 'date-fns';
import { type ComponentPropsWithRef, useState } from 'react';
import { readDay } from '@/core/clock';
import { useTexts } from '@/core/texts/useTexts';
import { Loading } from '@/design/feedback/Loading';
import { SwipeableTabs } from '@/design/paging/SwipeableTabs';
import { classNames } from '@/design/primitives/styleProps';
import { Typography } from '@/design/primitives/Typography';
import { useNow } from '@/design/utilities/useNow';
import { LeaderboardRanking } from './LeaderboardRanking';
import * as styles from './leaderboard.css';
import { splitParticipants } from './participants';
import type { LeaderboardParticipant } from './ranking';
import { LeaderboardType } from './state';
import { TopThree } from './TopThree';

export type LeaderboardTextOptions = {
  global: string;
  teams: string;
  endsToday: string;
  expiredOneDayAgo: string;
  /** The end lies so many days ahead. */
  expires: (days: number) => string;
  /** The end was so many days ago, 2 or more. */
  expiresIn: (days: number) => string;
};

export function useLeaderboardTexts(): LeaderboardTextOptions {
  const { t } = useTexts();
  // What ends today does not tomorrow.
  useNow();
  return {
    global: t('leaderboard.global'),
    teams: t('leaderboard.teams'),
    endsToday: t('leaderboard.ends_today'),
    expiredOneDayAgo: t('leaderboard.expired', { count: 1 }),
    expires: (count) => t('leaderboard.ends-in', { count }),
    expiresIn: (count) => t('leaderboard.expired', { count }),
  };
}

/** Days are counted as in a calendar: what ends tonight ends today. */
export function describeEnd(
  endDate: string,
  { expires, endsToday, expiredOneDayAgo, expiresIn }: LeaderboardTextOptions,
) {
  // With today the 10th, an end on the 12th gives 2 and expires(2), and one on the 9th gives -1
  // and its own text. The 7th gives -3, negated below so that expiresIn receives 3.
  const days = differenceInCalendarDays(readDay(endDate), new Date());
  if (days > 0) return expires(days);
  if (days === 0) return endsToday;
  return days === -1 ? expiredOneDayAgo : expiresIn(-days);
}

enum LeaderboardTab {
  GLOBAL = 'global',
  TEAM = 'team',
}
/**
 * The order must match the two labels given to the tabs: index 0 is global, index 1 teams. Both
 * ways between index and tab rest on it.
 */
const TABS = [LeaderboardTab.GLOBAL, LeaderboardTab.TEAM];

const TabTitle = ({ className, ...props }: ComponentPropsWithRef<'span'>) => (
  <span {...props} className={classNames(className, styles.tabTitle)} />
);

type LeaderboardProps = {
  rankings?: LeaderboardParticipant[];
  type: LeaderboardType;
  endDate?: string;
  loading: boolean;
  error: string;
  textOptions: LeaderboardTextOptions;
};

/** The first three on their podium, then the learner's own place, then everybody else. */
export function Leaderboard({ rankings = [], type, endDate, loading, error, textOptions }: LeaderboardProps) {
  // Stands above the early returns, as React needs the same hooks on each render.
  const [activeTab, setActiveTab] = useState(LeaderboardTab.GLOBAL);
  if (loading) return <Loading />;
  // Below this point there is at least one participant, though the filter may still leave none to
  // show.
  if (error || !rankings.length) {
    return (
      <Typography role="alert" textAlign="center" m={3}>
        {error}
      </Typography>
    );
  }

  // Only these two types are narrowed to one kind of participant. A RapidRefresher ranking gets no
  // tabs, so with activeTab at its initial GLOBAL it shows individuals.
  const isMixed = type === LeaderboardType.Course || type === LeaderboardType.RapidRefresher;
  // Looks at the unfiltered rankings; otherwise the tabs would vanish with the groups while the
  // global tab is chosen.
  const hasTabs = type === LeaderboardType.Course && rankings.some((participant) => participant.type === 'group');
  const shownType = activeTab === LeaderboardTab.TEAM ? 'group' : 'individual';
  const shown = isMixed ? rankings.filter((participant) => participant.type === shownType) : rankings;
  return (
    <div className={styles.leaderboard}>
      <TopThree topThreeUsers={splitParticipants(shown).topThree} />
      <div className={styles.ranks}>
        {hasTabs && (
          <SwipeableTabs
            options={[textOptions.global, textOptions.teams].map((label) => ({ label, content: null }))}
            selectedTab={TABS.indexOf(activeTab)}
            onClick={(index) => setActiveTab(TABS[index] ?? LeaderboardTab.GLOBAL)}
            labelMarkup={TabTitle}
            className={styles.tabs}
            barClassName={styles.tabBar}
          />
        )}
        {endDate && (
          <Typography variant="subtext2" as="h3" color="textMuted" mt={2}>
            {describeEnd(endDate, textOptions)}
          </Typography>
        )}
        <LeaderboardRanking participants={shown} leaderboardType={type} />
      </div>
    </div>
  );
}
