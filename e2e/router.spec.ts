/*
 * Drives the router in a real browser: redirects by sign-in state, history steps, scroll
 * positions, two routes side by side, and screens whose code fails to load. Most tests sign in,
 * open an address and then move either with `__router` inside the page or with the browser's own
 * back and forward. They judge the outcome by the URL and by `view`, which finds the screen that
 * is in use. Moves through `__router` keep the document alive, so scroll positions, injected
 * styles and failed loads carry over from one step to the next.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

/**
 * A screen that is inert does not match, even while it is still in the document. A count of 0
 * therefore means that the screen is no longer in use, not that its element is gone.
 */
const view = (page: Page, routeName: string) => page.locator(`#route-view-${routeName}:not([inert])`);

test('a signed-out learner is asked to sign in, and the wanted address is remembered', async ({ page }) => {
  await page.goto('/course/5?x=1');
  await expect(page).toHaveURL('/login');
  await expect(view(page, 'login')).toBeVisible();
  // The query has to survive too, not just the path.
  expect(await page.evaluate(() => localStorage.getItem('redirect'))).toBe('/course/5?x=1');
});

test('an unverified learner without access stays on the page that says so', async ({ page, signIn }) => {
  await signIn({ user: { invitationStatus: 'pending', ks: { hasAccess: false } } });
  await page.goto('/home');
  await expect(view(page, 'userNotVerified')).toBeVisible();
  await expect(page).toHaveURL('/user-not-verified');
});

test('back and forward open each route once', async ({ page, signIn }) => {
  await signIn();
  // The escape sequence is cut short, so `decodeURIComponent` would throw on it. Such an address
  // has to end at home instead of breaking the start.
  await page.goto('/course/%E0%A4%A');
  await expect(page).toHaveURL('/home');
  await page.evaluate(() => __router.navigate('profile', {}));
  await expect(page).toHaveTitle('Kestova · My Profile');
  await page.goBack();
  await expect(view(page, 'home')).toBeVisible();
  await expect(page).toHaveURL('/home');
  await page.goForward();
  await expect(view(page, 'profile')).toBeVisible();
  // This selector has no `:not([inert])`, so it also counts screens on their way out: the one that
  // was left has to be removed from the document, not merely switched off.
  await expect(page.locator('[id^=route-view]')).toHaveCount(1);
});

test('each step back leads elsewhere, to the place that was left', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/login');
  await expect(view(page, 'home')).toContainText('Continue Learning');
  // Makes the body tall enough to scroll to 700 whatever the content. The style lasts as long as
  // the document, which the moves through `__router` do not replace.
  await page.addStyleTag({ content: '[data-testid=view-body]::after { content: ""; display: block; height: 3000px }' });
  const body = view(page, 'home').getByTestId('view-body');
  await body.evaluate((element) => {
    // Scroll events come later than the call to `scrollTo`, so the listener is set first and its
    // promise is returned for `evaluate` to wait on. The promise ends in `undefined` so that no
    // event object has to be sent out of the page.
    const hasScrolled = new Promise((resolve) => element.addEventListener('scroll', resolve, { once: true }));
    element.scrollTo(0, 700);
    return hasScrolled.then(() => undefined);
  });
  await page.evaluate(() => __router.navigate('playlist', { id: '7' }));
  await view(page, 'playlist').getByTestId('go-back-button').click();
  await page.evaluate(() => __router.navigate('profile', {}));
  await expect(view(page, 'profile')).toBeVisible();
  await page.goBack();
  await expect(view(page, 'home')).toBeVisible();
  // The browser keeps what is read in its place when something above it changes its height.
  await expect.poll(() => body.evaluate(({ scrollTop }) => Math.abs(scrollTop - 700))).toBeLessThan(300);
  // The second step back from the profile already leaves the app. So neither the playlist, which
  // was left by its own button, nor `/login`, which led on to home, may remain as a step of its
  // own.
  await page.goBack();
  await expect(page).toHaveURL('/settings.js');
});

test('a screen stands where it was left, also when it is called back at the very end of its way out', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize({ width: 390, height: 500 });
  await page.goto('/home');
  await expect(view(page, 'home')).toContainText('Continue Learning');
  // All of this runs in one call inside the page, so that `goBack` follows the end of the
  // animations at once. A round trip to the test in between would miss that moment.
  await view(page, 'home').evaluate(async (home) => {
    const body = home.querySelector('[data-testid=view-body]') as HTMLElement;
    body.scrollTo(0, 200);
    // The position is remembered with the next picture.
    await new Promise(requestAnimationFrame);
    // A frame callback runs before its frame is painted, so it takes a second one to be sure that
    // a whole frame lies between the scroll and the navigation.
    await new Promise(requestAnimationFrame);
    __router.navigate('playlist', { id: 'first-month' });
    // Lets microtasks queued by the navigation run before the animations are listed.
    await Promise.resolve();
    // `finished` rejects when an animation is cancelled; `allSettled` goes on in that case too,
    // and at once when there are no animations.
    await Promise.allSettled(home.getAnimations().map(({ finished }) => finished));
    __router.goBack();
  });
  await expect(view(page, 'playlist')).toHaveCount(0);
  expect(
    await view(page, 'home')
      .getByTestId('view-body')
      .evaluate(({ scrollTop }) => scrollTop),
  ).toBe(200);
});

test('a long list stands where it was left, also when it comes later than its screen', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 390, height: 600 });
  await page.goto('/course/lesson-states');
  const lastLesson = view(page, 'course')
    .getByTestId(/^card-/)
    .last();
  await lastLesson.scrollIntoViewIfNeeded();
  await page.evaluate(() => __router.navigate('lesson', { id: 'lifting' }));
  // Going back before the course has given way would not show that its position is restored.
  await expect(view(page, 'course')).toHaveCount(0);
  await page.goBack();
  await expect(lastLesson).toBeInViewport();
});

test('a route stands beside the one it belongs to where there is room for both', async ({ page, signIn }) => {
  await signIn();
  // The two widths lie on either side of the limit. At 950 the lesson takes over the screen and
  // the URL becomes `/lesson/lifting`; at 951 it opens as a detail and the URL stays
  // `/course/safety`.
  await page.setViewportSize({ width: 950, height: 800 });
  await page.goto('/course/safety');
  await expect(view(page, 'course')).toBeVisible();
  const openLesson = () => page.evaluate(() => __router.navigate('lesson', { id: 'lifting' }));
  await openLesson();
  await expect(page).toHaveURL('/lesson/lifting');
  await page.goBack();
  await page.setViewportSize({ width: 951, height: 800 });
  await openLesson();
  await expect(page.getByTestId('detail lesson')).toContainText('Lifting without pain');
  await expect(page).toHaveURL('/course/safety');

  await page.evaluate(() => __router.navigate('accountSettings', {}));
  const wordOnButton = view(page, 'accountSettings').getByTestId('menu-back-text');
  // Another limit, again tested on both sides: the word on the back button shows at 744 and is
  // gone at 743.
  await page.setViewportSize({ width: 744, height: 800 });
  await expect(wordOnButton).toBeVisible();
  await page.setViewportSize({ width: 743, height: 800 });
  await expect(wordOnButton).toBeHidden();
});

test('a lesson stands beside its own course, also when that is known only once it has loaded', async ({
  page,
  signIn,
}) => {
  await signIn();
  // The lesson is opened from a course that it does not belong to. The screen has to end on
  // `/course/safety` with the lesson beside it, not on `/course/welcome`.
  await page.goto('/course/welcome');
  await expect(view(page, 'course')).toBeVisible();
  await page.evaluate(() => __router.navigate('lesson', { id: 'alarm' }));
  await expect(page).toHaveURL('/course/safety');
  await expect(view(page, 'course').getByTestId('detail lesson')).toContainText('alarm');
});

test('menus and screens whose code did not load come when the line is back', async ({ page, signIn, context }) => {
  await signIn();
  // While a page has a `route`, the browser caches nothing: what is loading ahead as the line goes would be lost for good.
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.setBlockedURLs', { urls: ['*/assets/Navigation*', '*/assets/Profile*'] });
  await page.goto('/profile');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await context.setOffline(true);
  await retry.click();
  // The button has to go and come again: it disappears while the new attempt runs and returns when
  // that fails for want of a connection. Without this first check the second could pass on the old
  // button.
  await expect(retry).toBeHidden();
  await expect(retry).toBeVisible();
  // Unblocked before the connection returns, so that the next attempt can succeed. Nobody presses
  // Retry from here on; the screen and the menus have to come by themselves.
  await devtools.send('Network.setBlockedURLs', { urls: [] });
  await context.setOffline(false);
  await expect(view(page, 'profile').getByTestId('signOut')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Kestova' })).toBeVisible();
});

test('a screen that was opened without a line comes when it is back', async ({ page, signIn, context }) => {
  await signIn();
  await page.goto('/home');
  await expect(view(page, 'home')).toContainText('Up Next');
  await context.setOffline(true);
  // Its styles are there already. Code that did not arrive is what browsers remember.
  await page.evaluate(() => __router.navigate('profile', {}));
  await expect(page.getByText('This page can only be accessed online.')).toBeVisible();
  await context.setOffline(false);
  await expect(view(page, 'profile').getByTestId('signOut')).toBeVisible();
});

test('a screen whose code does not load offers to try again, as does the next visit', async ({ page, signIn }) => {
  await signIn();
  await page.route(/assets\/Home/, (route) => route.abort());
  await page.route(/assets\/Profile/, (route) => route.abort());
  await page.goto('/profile');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await page.evaluate(() => __router.navigate('home', {}));
  // Only the profile is let through now. Going back must load its code afresh without a press on
  // Retry, while home, still blocked, has to offer the button on the way forward.
  await page.unroute(/assets\/Profile/);
  await page.goBack();
  await expect(view(page, 'profile').getByTestId('signOut')).toBeVisible();
  await page.goForward();
  await expect(retry).toBeVisible();
  await page.unroute(/assets\/Home/);
  await retry.click();
  await expect(view(page, 'home')).toContainText('Up Next');
});
