/*
 * Measures how the script time of two screens grows with the number of entries. The browser is
 * real, but the lists come from `page.route` handlers that answer with generated data. One
 * signed-in page goes through the rankings and then the discussion, and both bring their costs in
 * the order of their list of lengths. `figures` turns these into named values and sets the last
 * against the first, which is where the budget lies.
 */
import type { Browser, Page } from '@playwright/test';
import type { LeaderboardParticipant } from '@/gamification/leaderboards/ranking';
import { POSTS_PER_PAGE, type Post, type PostsPage } from '@/social/posts/records';
import type { Figures } from './figures';
import { openBrowser, servePages, signIn } from './pages';

/** How many posts the learner has read, and how many places a ranking has. */
const POSTS = [100, 1000, 3000];
/**
 * `figures` takes the third cost as the last one, so this list and `POSTS` need three entries, the
 * shortest first.
 */
const PLACES = [25, 1000, 20_000];
/** One page says little: others run on the same machine. */
const PAGES = 5;

const person = (place: number) => ({ firstName: 'Learner', lastName: String(place) });

function postAt(place: number): Partial<Post> {
  const { firstName: userFirstName, lastName: userLastName } = person(place);
  const content = `${place}: what I said to my hardest customer, and what I would say today.`;
  // Each post is a minute older than the one before it: place 60 is an hour before the start of
  // 2026.
  const timestamp = new Date(Date.UTC(2026, 0, 1) - 60_000 * place).toISOString();
  return { id: `post-${place}`, userId: `${place}`, userFirstName, userLastName, content, timestamp, media: [] };
}

function pageOf(address: string): PostsPage<Partial<Post>> {
  // Pages count from 1, and an address without a page means the first. Page 3 begins at place 2 *
  // POSTS_PER_PAGE.
  const from = (Number(new URL(address).searchParams.get('page') ?? 1) - 1) * POSTS_PER_PAGE;
  const items = Array.from({ length: POSTS_PER_PAGE }, (_, index) => postAt(from + index));
  // The total is 6,000, twice the longest reading, so the list does not count as finished when
  // 3,000 posts are there and more are to be loaded.
  return { items, totalCount: 2 * Math.max(...POSTS) };
}

/**
 * Scores fall by one from place to place, from 100,000 down to 80,001 at index 19,999, so they
 * agree with the ranks and have no ties. The learner is at rank 11, which the shortest ranking has
 * too.
 */
const placeAt = (index: number): Partial<LeaderboardParticipant> => ({
  participantId: `${index}`,
  participantName: Object.values(person(index)).join(' '),
  totalScore: 100_000 - index,
  rank: index + 1,
  type: 'individual',
  isMe: index === 10,
});

/** How long the page's scripts have run so far, in milliseconds. What other programs take hardly counts. */
async function watchScripts(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    // The metric is a running total in seconds, so callers take the difference of two readings.
    return 1000 * (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0);
  };
}

/** The learner reads on until so many posts are there. */
const readTo = (page: Page, count: number) =>
  page.evaluate(async (count) => {
    // This collection is live: its length grows as the app adds posts, without another query.
    const posts = document.getElementsByTagName('article');
    for (let seen = 0; posts.length < count; ) {
      // Scrolls only when posts have come since the last look; otherwise it just waits another 20
      // ms.
      if (posts.length > seen) posts[posts.length - 1]?.scrollIntoView({ block: 'end' });
      seen = posts.length;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
  }, count);

async function readDiscussion(page: Page, app: string): Promise<number[]> {
  await page.route('**/api/app/discussions/*/posts?*', (route) =>
    route.fulfill({ json: pageOf(route.request().url()) }),
  );
  await page.route('**/api/discussions/*/posts/comments?*', (route) => route.fulfill({ json: {} }));
  await page.goto(`${app}/discussion/hardest-customer`);
  await page.locator('article').first().waitFor();
  const getTime = await watchScripts(page);
  const costs: number[] = [];
  for (const length of POSTS) {
    await readTo(page, length);
    // Read after the list has reached its length, so the way there is not in the cost. The five
    // pages that follow are averaged.
    const before = await getTime();
    await readTo(page, length + PAGES * POSTS_PER_PAGE);
    costs.push(((await getTime()) - before) / PAGES);
  }
  return costs;
}

async function openRankings(page: Page, app: string): Promise<number[]> {
  const costs: number[] = [];
  for (const length of PLACES) {
    const rankings = Array.from({ length }, (_, index) => placeAt(index));
    const json = { leaderBoardName: 'Everybody', leaderBoardType: 'Individual', rankings };
    // The route is added again for each length, and Playwright asks the newest matching handler
    // first, so the ranking just built is the one served.
    await page.route('**/api/v2/leaderBoard/instance/season-ranking', (route) => route.fulfill({ json }));
    await page.goto(`${app}/leaderboards`);
    const entry = page.getByTestId('leaderboard-item-season-ranking');
    await entry.waitFor();
    // Loading has to be over before the first reading, or its scripts would count as part of
    // opening the ranking.
    await page.waitForLoadState('networkidle');
    const getTime = await watchScripts(page);
    const before = await getTime();
    await entry.click();
    // Without `exact`, "Learner 50" would match as well. Index 5 is in all three rankings.
    await page.getByText('Learner 5', { exact: true }).waitFor();
    costs.push((await getTime()) - before);
  }
  return costs;
}

const figures = (names: string[], costs: number[], most: number): Figures => {
  // Costs of 10, 12 and 30 ms give 30 / 10 = 3 times, which is within a budget of 4.
  const [first = 0, , last = 0] = costs;
  return {
    ...Object.fromEntries(names.map((name, index) => [name, { value: costs[index] ?? 0, unit: 'ms' }])),
    [`${names.at(-1)}, beside the first`]: { value: last / first, unit: 'times', atMost: most },
  };
};

async function openPage(browser: Browser, app: string): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, reducedMotion: 'reduce' });
  await page.goto(`${app}/login`);
  await signIn(page);
  return page;
}

/** Whether a learner notices how many others there are. */
export async function crowds(): Promise<Figures> {
  const pages = await servePages();
  const browser = await openBrowser();
  try {
    const page = await openPage(browser, pages.app);
    const rankings = await openRankings(page, pages.app);
    const posts = await readDiscussion(page, pages.app);
    return {
      ...figures(
        POSTS.map((length) => `one more page after ${length} posts`),
        posts,
        4,
      ),
      ...figures(
        PLACES.map((length) => `a ranking of ${length}`),
        rankings,
        4,
      ),
    };
  } finally {
    await browser.close();
    pages.close();
  }
}
