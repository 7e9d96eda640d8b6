/*
 * Holds the sample leaderboards, each tied to a course by `courseId`. Learner rows come from
 * pairing scores with a fixed list of names, while team rows are written out. End dates are worked
 * out once, when the module loads, so they do not move while the process runs.
 */
import { LeaderboardType } from '@/gamification/leaderboards/state';
import { daysFromNow } from './days';

type Entry = [name: string, score: number];

export type SampleLeaderboard = {
  id: string;
  type: LeaderboardType;
  name: string;
  /**
   * Left out for a ranking without an end, as in `service-ranking`.
   */
  endDate?: string;
  /** What counts for the learner: the best scores of this course's lessons, or the best session of its quiz. */
  courseId: string;
  learners: Entry[];
  /** The first is the learner's own. */
  teams: Entry[];
};

const colleagues = [
  'Tomás Ferreira',
  'Aisha Karim',
  'Lena Vogt',
  'Benjamin Osei',
  'Mirela Popa',
  'Sam Lindqvist',
  'Grace Mensah',
  'Yuki Tanabe',
  'Piotr Wilk',
  'Noor Haddad',
  'Inés Robledo',
  'Jonas Berg',
];

/**
 * Pairs by position: the first score goes to the first colleague, so 180 becomes `['Tomás
 * Ferreira', 180]`. Seven scores use the first seven names, and a thirteenth would get an empty
 * name.
 */
const learners = (...scores: number[]) => scores.map((score, i): Entry => [colleagues[i] ?? '', score]);

/**
 * Rows are not sorted by score: 1180 stands before 1240, and the first team keeps its place
 * whatever it scored.
 */
export const leaderboards: SampleLeaderboard[] = [
  {
    id: 'service-ranking',
    type: LeaderboardType.Course,
    name: 'Serving customers',
    courseId: 'service',
    learners: learners(180, 95, 90, 85, 80, 80, 75, 70, 60, 50, 40, 20),
    teams: [
      ['Harbour Street', 420],
      ['Old Town', 510],
      ['Station Square', 395],
      ['Riverside', 360],
    ],
  },
  {
    id: 'season-ranking',
    type: LeaderboardType.Individual,
    name: 'Learners of the season',
    endDate: daysFromNow(3),
    courseId: 'safety',
    learners: learners(1180, 1240, 1095, 990, 915, 845, 790, 760, 745, 610, 380, 120),
    teams: [],
  },
  {
    id: 'refresh-ranking',
    type: LeaderboardType.RapidRefresher,
    name: 'Quick on your feet',
    endDate: daysFromNow(0),
    courseId: 'service',
    learners: learners(590, 540, 480, 430, 395, 310, 180),
    teams: [],
  },
  {
    id: 'shop-ranking',
    type: LeaderboardType.Group,
    name: 'Shop against shop',
    endDate: daysFromNow(-1),
    courseId: 'safety',
    learners: [],
    teams: [
      ['Harbour Street', 4210],
      ['Old Town', 3980],
      ['Station Square', 4475],
      ['Riverside', 2760],
    ],
  },
];
