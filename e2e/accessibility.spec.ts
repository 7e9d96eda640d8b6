/*
 * Opens the app's screens one after another and checks them for faults in contrast, names and
 * structure. `findFaults` runs axe and turns what it finds into strings, leaving out white words
 * on fills that the palette accepts, so a test passes on an empty list and a failure names the
 * element. The order of paths matters: one with `?theme=ks-dark` switches the scheme, and those
 * after it in the same test stay dark. Soft expectations let a test go on to its other screens
 * after a fault. The tests of lesson styles replace the colours in the server's replies and
 * measure with `paleWords` instead.
 */
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import type { LessonStyleConfiguration } from '../slides/lesson';
import { baseColors, type ColorName, colorSchemes, schemeColors } from '../src/design/theme/palettes';
import { paleWords } from './contrast';
import { expect, test } from './fixtures';
import { answer, startLesson } from './lessons';

// What is just coming in is still pale.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

/** The blue of the star bar's buttons, with white words as well */
const GAME_BUTTON = '#46b4e9';

/** The palette has white words on these fills. Who asks their device for more contrast gets navy words on `blue`. */
const WEAK_FILLS: ColorName[] = ['blue', 'orange', 'cardBlue'];

/**
 * `weakFills` names the fills on which white words are let through; a caller passes a shorter list
 * to be stricter.
 */
async function findFaults(page: Page, weakFills = WEAK_FILLS) {
  // Collects the fills of all schemes, whichever one is on screen, with a scheme's own colour
  // taking the place of the base colour of that name. Lower case is needed because axe reports its
  // colours that way and they are compared as strings.
  const excused = colorSchemes.flatMap((scheme) => {
    const colors = { ...baseColors, ...schemeColors[scheme] };
    return weakFills.map((fill) => colors[fill].toLowerCase());
  });
  excused.push(GAME_BUTTON);
  const { violations } = await new AxeBuilder({ page }).analyze();
  // Gives one string for each element, not for each rule. Only the first `any` check is looked at:
  // `#ffffff` on `#46b4e9` is dropped, `#fefefe` on the same fill stays. Rules that report no
  // colours have no `fgColor`, so their findings are kept.
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any: [check] }) => !(check?.data?.fgColor === '#ffffff' && excused.includes(check.data.bgColor)))
      .map(({ target, failureSummary }) => `${id}: ${target} ${failureSummary}`),
  );
}

async function openGallery(page: Page, scheme: string) {
  // Colours are only compared where they can be seen.
  await page.setViewportSize({ width: 1280, height: 9000 });
  await page.goto(`/gallery.html?theme=${scheme}`);
  // Axe judges the page as it stands. Without this wait it could look at a gallery that has not
  // been drawn yet and find nothing to report.
  await expect(page.getByRole('heading', { name: 'Texts' })).toBeVisible();
}

for (const scheme of colorSchemes) {
  test(`everything in the gallery can be read and found, in ${scheme}`, async ({ page }) => {
    await openGallery(page, scheme);
    expect(await findFaults(page)).toEqual([]);
  });
}

test('words on the accent are stronger for who asks for more contrast', async ({ page }) => {
  // Comes before the gallery is opened, so the page is drawn for more contrast from the start.
  // Below, `blue` and `cardBlue` are off the list of excused fills; the colour of the star bar's
  // buttons stays on it, since `findFaults` adds that one itself.
  await page.emulateMedia({ contrast: 'more' });
  await openGallery(page, 'ks-light');
  expect(await findFaults(page, ['orange'])).toEqual([]);
});

/**
 * Used for every screen that axe or `paleWords` checks, apart from the gallery and what is reached
 * by clicks.
 */
const open = async (page: Page, path: string) => {
  await page.goto(path);
  // At first the page is empty: the launch screen must have come and gone.
  await expect(page.locator('main').first()).toBeAttached();
  // An element that does not exist counts as hidden as well, so this line alone would pass on the
  // empty page; the wait for `main` has to come first.
  await expect(page.getByTestId('launch-screen')).toBeHidden();
};

test('the way in can be read and found', async ({ page }) => {
  const mail = 'email=a@example.com';
  // The forms are visited twice, before and after the switch to the dark scheme, the notes once in
  // between: with the switch itself that makes 5 + 3 + 1 + 5 = 14 visits.
  const forms = ['/login', '/sign-up', '/sso-login', `/reset-password?${mail}&secret=1`, '/register/EXAMPLE-2027'];
  const notes = [`/forgot-password?${mail}`, '/sso-login-failure', '/user-not-verified'];
  // The browser keeps the dark scheme.
  for (const path of [...forms, ...notes, '/login?theme=ks-dark', ...forms]) {
    await open(page, path);
    expect.soft(await findFaults(page), path).toEqual([]);
  }
});

// Each entry becomes a test of its own, with the key in its title, so one group's failure does not
// stop the others.
for (const [place, paths] of Object.entries({
  'what to learn': ['/home', '/home/UpNextSection', '/search'],
  'who knows most': ['/leaderboards', '/leaderboard/service-ranking', '/brain-boost', '/rapid-refresh/service/1'],
  'the star bar': ['/game', '/past-winners', '/upcoming-prizes', '/claim', '/congratulations', '/achievements'],
  'what was earned': ['/awarded-certificates'],
  'the account': ['/profile', '/account-settings', '/change-password', '/link-accounts'],
})) {
  test(`the screens around ${place} can be read and found`, async ({ page, signIn }) => {
    await signIn();
    // The home screen in the middle only has to switch the scheme, but is checked too. For a group
    // with one path, such as `/awarded-certificates`, this gives three visits: light, home in the
    // dark, dark.
    for (const path of [...paths, '/home?theme=ks-dark', ...paths]) {
      await open(page, path);
      expect.soft(await findFaults(page), path).toEqual([]);
    }
  });
}

test('paths, documents and what was reached can be read and found', async ({ page, signIn }) => {
  await signIn({ user: { ks: { enableMindfulLearning: true } } });
  const shown = ['/path/first-month', '/briefcase-document/welcome/house-rules', '/performance'];
  // The first path switches the scheme for the two after it; `/performance` is in both lists and
  // is therefore seen in both.
  const inTheDark = [
    '/course-collection/shop-floor?theme=ks-dark',
    '/briefcase-document/welcome/phrases',
    '/performance',
  ];
  for (const path of [...shown, ...inTheDark]) {
    await open(page, path);
    // These screens go on loading after the launch screen has gone, and axe would pass over what
    // comes in later.
    await page.waitForLoadState('networkidle');
    expect.soft(await findFaults(page), path).toEqual([]);
  }
  // The scheme is still dark from the loop above, so the sharing and breathing checks see it in
  // those colours.
  await open(page, '/course/safety');
  await page.getByTestId('course-certificate').getByRole('button', { name: 'Share' }).click();
  expect.soft(await findFaults(page), 'sharing').toEqual([]);
  await open(page, '/lesson/greeting');
  await page.getByRole('button', { name: 'Focus' }).click();
  expect.soft(await findFaults(page), 'breathing').toEqual([]);
});

test('what learners say and show to each other can be read and found', async ({ page, signIn }) => {
  await signIn();
  const shown = ['/discussion/hardest-customer', '/assignment/say-it-back', '/social/kind-questions'];
  // `/discussion/what-helped` is visited only after the switch; the three in `shown` come before
  // and after it.
  for (const path of [...shown, '/discussion/wish-list?theme=ks-dark', '/discussion/what-helped', ...shown]) {
    await open(page, path);
    await page.waitForLoadState('networkidle');
    expect.soft(await findFaults(page), path).toEqual([]);
  }
  await open(page, '/discussion/hardest-customer');
  await page.getByRole('button', { name: 'Incomplete' }).click();
  expect.soft(await findFaults(page), 'tasks').toEqual([]);
  // Leaves the tasks, so that the next check sees the form for a post and not what was open
  // before.
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Add Post' }).click();
  expect.soft(await findFaults(page), 'writing').toEqual([]);
});

test('what happens away from the screen can be read and found', async ({ page, signIn }) => {
  await signIn();
  const shown = [
    '/virtual-classroom/open-counter',
    '/practical-assessment/ladder-check',
    '/practical-assessment/angry-customer',
    '/practical-assessment-results',
    '/group-training/safety/monday',
  ];
  // Eleven visits: five in the light scheme, the home screen that switches, and the same five in
  // the dark.
  for (const path of [...shown, '/home?theme=ks-dark', ...shown]) {
    await open(page, path);
    await page.waitForLoadState('networkidle');
    expect.soft(await findFaults(page), path).toEqual([]);
  }
});

test('notifications can be read and found', async ({ page, signIn }) => {
  await signIn({ user: { ks: { notificationsEnabled: true } } });
  for (const path of ['/notifications', '/notifications?theme=ks-dark']) {
    await open(page, path);
    // Without a notification on the page the check would only judge an empty list.
    await expect(page.getByTestId('notification').first()).toBeVisible();
    expect.soft(await findFaults(page), path).toEqual([]);
    await page.getByTestId('notification-bell').click();
    expect.soft(await findFaults(page), `the bell on ${path}`).toEqual([]);
  }
});

test('the comments in a lesson can be read and found', async ({ page, signIn }) => {
  await signIn();
  const player = await startLesson(page, 'greeting');
  await player.getByRole('button', { name: 'Have your say' }).click();
  // The words of a comment show that the list has loaded, and not just the dialog around it.
  await expect(player.getByText('Ten seconds are longer')).toBeVisible();
  expect.soft(await findFaults(page), 'reading').toEqual([]);
  // The button inside the dialog bears the same name as the one that opened it, so the search has
  // to be limited to the dialog.
  await player.getByRole('dialog').getByRole('button', { name: 'Have your say' }).click();
  expect.soft(await findFaults(page), 'writing').toEqual([]);
});

test('what follows a lesson, and the reward of the day, can be read and found', async ({ page, signIn }) => {
  await signIn({ like: 'stella@example.com' });
  await open(page, '/home');
  const reward = page.getByTestId('daily-reward-dialog');
  await expect(reward).toContainText('Here are 3 stars');
  expect.soft(await findFaults(page)).toEqual([]);
  await reward.getByRole('button', { name: 'OK, thanks!' }).click();
  // The lesson is started only when the reward is out of the way.
  await expect(reward).toBeHidden();

  const player = await startLesson(page, 'greeting');
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  // The ranking is looked at after the summary of the lesson has been closed; the order of these
  // steps follows what the learner sees.
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  const ranking = page.getByTestId('leaderboard-summary');
  for (const tab of ['Global', 'Teams']) {
    await ranking.getByRole('tab', { name: tab }).click();
    expect.soft(await findFaults(page), tab).toEqual([]);
  }
});

test('the library and what a search finds can be read and found', async ({ page, signIn }) => {
  await signIn();
  // The plain address has to come first: after the round with the theme it would be dark as well.
  for (const query of ['', '?theme=ks-dark']) {
    await open(page, `/home${query}`);
    await page.getByRole('tab', { name: 'Library' }).click();
    await expect(page.getByTestId('library-courses-grid')).toBeVisible();
    expect.soft(await findFaults(page), `library${query}`).toEqual([]);
    // Searches from the page on which the library was just checked, without opening it anew, so
    // both are seen in the scheme of this round.
    await page.getByRole('textbox').fill('safe');
    await page.getByRole('textbox').press('Enter');
    await expect(page.getByText("results for 'safe'")).toBeVisible();
    expect.soft(await findFaults(page), `search${query}`).toEqual([]);
  }
});

test('the content library can be read and found', async ({ page, signIn }) => {
  await signIn({ like: 'noa@example.com' });
  const [library, course] = ['/content-library', '/content-library/course/feet-knees-back'];
  // `course` stands in the list twice, the second time behind the switch to the dark scheme. It is
  // also last, because the reviews below are opened from it.
  for (const path of [library, `${library}/section/outdoors`, course, `${library}?theme=ks-dark`, course]) {
    await open(page, path);
    expect.soft(await findFaults(page), path).toEqual([]);
  }
  // Uses the keyboard in place of a click, and then asks that a review has come into view, not
  // just that it is somewhere on the page.
  await page.getByRole('button', { name: 'Read all reviews' }).press('Enter');
  await expect(page.getByTestId('course-reviews').getByRole('article').first()).toBeInViewport();
  expect.soft(await findFaults(page), 'reviews').toEqual([]);
});

/** Lessons look like this, and not as the sample organisation has them. */
const dressLessons = (page: Page, style: LessonStyleConfiguration) =>
  page.route(/\/api\/(lessons|courses)\//, async (route) => {
    const response = await route.fetch();
    // The function given to `JSON.parse` meets every key at every depth, so a style is replaced
    // wherever it is nested in the reply. Its own colours and background are cleared first, then
    // `style` is laid over. With `{}` both stay undefined and vanish when the reply is written as
    // JSON, while other settings of the style remain.
    const json = JSON.parse(await response.text(), (key, value) =>
      key === 'styleConfiguration' ? { ...value, colors: undefined, background: undefined, ...style } : value,
    );
    await route.fulfill({ response, json });
  });

/**
 * A white picture that needs no request. It has to be encoded, since the percent signs in `100%`
 * would otherwise be read as the start of an escape.
 */
const lightPhoto = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg"><rect width="100%" height="100%" fill="white"/></svg>')}`;

for (const [look, style] of Object.entries<LessonStyleConfiguration>({
  'grey on white': { colors: { text: '#555', background: '#fff' } },
  'on a light photo': { background: lightPhoto },
  'without colours': {},
})) {
  test(`a lesson ${look} can be read, from its page to its summary`, async ({ page, signIn }) => {
    await signIn();
    // Has to be set before the first page opens, or lessons would arrive in their original style.
    await dressLessons(page, style);
    await page.setViewportSize({ width: 390, height: 844 });
    // The discussion comes first to switch the scheme: the lesson pages and the player are then
    // measured in the dark, where pale words from the scheme would meet a light lesson background.
    for (const path of ['/discussion/hardest-customer?theme=ks-dark', '/lesson/state-over', '/lesson/greeting']) {
      await open(page, path);
      await page.waitForLoadState('networkidle');
      expect.soft(await paleWords(page, page.locator('main')), path).toEqual([]);
    }
    const player = await startLesson(page, 'greeting');
    // Only the slides are measured here, as the lesson's style is what this test varies.
    expect.soft(await paleWords(page, player.locator('#slides-view')), 'the player').toEqual([]);
    await answer(player, 'Look up and say hello');
    await player.getByRole('button', { name: 'Exit Lesson' }).click();
    const summary = page.getByTestId('lesson-summary');
    // The summary is measured once its button is visible, not while it is still being filled.
    await expect(summary.getByRole('button', { name: 'Close' })).toBeVisible();
    expect.soft(await paleWords(page, summary), 'the summary').toEqual([]);
  });
}
