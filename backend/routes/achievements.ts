/*
 * Answers the list of badges, which is the same for each learner apart from whether the earned
 * ones still count as news. That one difference lives in a small per-learner state, which the
 * first request uses up.
 */
import type { CustomAchievement } from '@/gamification/achievements/state';
import { perLearner } from '../learners';
import { coverColors, coverPath } from '../media/covers';
import { paths } from '../paths';

/**
 * The id comes from the title, so 'First shift' becomes 'first-shift', and two badges must not
 * share a title. Without an `earnedDate` the badge counts as not earned and `isUserNotified` is
 * false.
 */
const badge = (title: string, description: string, completion: string, earnedDate?: string) =>
  ({
    id: title.toLowerCase().replaceAll(' ', '-'),
    title,
    description,
    completion,
    badgeMediaUrl: coverPath(title, 'badge'),
    badgeBorderColor: coverColors(title).theme,
    colorScheme: 'light',
    earnedDate,
    isUserNotified: Boolean(earnedDate),
  }) as CustomAchievement;

/** The badges of the sample organisation. Everyone has earned the same three. */
const achievements = [
  badge('First shift', 'Finish your first lesson.', 'You finished your first lesson.', '2026-03-02T09:00:00Z'),
  badge(
    'Warm welcome',
    'Finish a course about customers.',
    'You know how to greet a customer.',
    '2026-04-11T09:00:00Z',
  ),
  badge(
    'Early bird',
    'Learn before eight in the morning.',
    'You learned before the doors opened.',
    '2026-05-20T09:00:00Z',
  ),
  badge('Full shelf', 'Finish five courses.', 'You finished five courses.'),
  badge('Good neighbour', 'Answer ten comments.', 'You helped ten others.'),
  badge('Night owl', 'Learn after ten in the evening.', 'You learned when others slept.'),
  badge('Marathon', 'Learn on thirty days in a row.', 'You learned on thirty days in a row.'),
];

/** Tells of new badges once. */
const newsOf = perLearner(({ hasNewBadges = false }) => ({ isNew: hasNewBadges }));

export const routes = paths(({ get }) => {
  get('customAchievements', (c) => {
    const news = newsOf(c.get('learner'));
    // Read before it is cleared, or the first request would miss the news too. Clearing works
    // because `perLearner` hands back the same object next time.
    const isNew = news.isNew;
    news.isNew = false;
    // For a learner with news, the first reply marks the three earned badges as not notified, and
    // the next one marks them as notified. Badges not yet earned stay false in both. The spread
    // copies each badge, since the list is shared by all learners.
    return achievements.map((badge) => ({ ...badge, isUserNotified: badge.isUserNotified && !isNew }));
  });
});
