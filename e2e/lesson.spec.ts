/*
 * Plays lessons from start to summary and checks what becomes of the result, the course and the
 * way back. Most tests sign in, open a lesson with startLesson and answer in the player's frame,
 * then look at the page around it. In between they change replies, cut the line, stop the clock or
 * leave early, to see whether progress is kept and sent once. A route or a prepared reply has to
 * be in place before the step whose request it should meet, so the order of the lines matters.
 */
import { expect, test } from './fixtures';
import { answer, answerQuestion, playerOf, startLesson } from './lessons';

const phone = { width: 390, height: 844 };
const wide = { width: 1280, height: 800 };
const BATCH = '/api/Interactions/batch';

test('the player has come before the lesson starts', async ({ page, signIn }) => {
  await signIn();
  // The wait is set up before goto, as the script may arrive while the page is still loading.
  const script = page.waitForResponse(/pellum-builds.*\/player-[^/]*\.js/);
  await page.goto('/lesson/greeting');
  expect((await script).ok()).toBe(true);
  // The script has been fetched ahead, yet no player runs before the learner starts.
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a lesson that was passed leads on to the next, which it has opened', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  const player = await startLesson(page, 'greeting');
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  const summary = page.getByTestId('lesson-summary');
  await expect(summary).toContainText('Nice work, you’re done!');
  await expect(summary.getByRole('img', { name: '100%' })).toBeVisible();
  await expect(summary).toContainText('You’ve earned 2 out of 2 stars');
  await summary.getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/lesson/advising');
  await page.goto('/lesson/complaints');
  await expect(page.getByTestId('start-lesson')).toBeVisible();
  await expect(page.getByTestId('locked-overlay')).toBeHidden();
});

test('where the next lesson was withdrawn meanwhile, the way leads on to the one after it', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  const player = await startLesson(page, 'greeting');
  // Both replies change once the lesson is already playing: the next lesson can't be fetched any
  // more, and the course no longer lists it. With "advising" gone from the list, "complaints" is
  // what follows "greeting".
  await page.route('**/api/lessons/sync?*advising*', (route) => route.fulfill({ json: { items: [] } }));
  await page.route('**/api/courses/service/sync*', async (route) => {
    const response = await route.fetch();
    const { courseInfo, ...reply } = await response.json();
    const lessonSummaries = courseInfo.lessonSummaries.filter(
      ({ lessonId }: { lessonId: string }) => lessonId !== 'advising',
    );
    await route.fulfill({ response, json: { ...reply, courseInfo: { ...courseInfo, lessonSummaries } } });
  });
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/lesson/complaints');
});

test('after one failure too many the whole course starts over', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  // Lays the changes over each record of a reply. Some replies are a bare list and others keep
  // theirs under items, and each goes back in the shape it came in.
  const change = (path: string, changes: object) =>
    page.route(path, async (route) => {
      const response = await route.fetch();
      const reply = await response.json();
      const records = (reply.items ?? reply).map((record: object) => ({ ...record, ...changes }));
      await route.fulfill({ response, json: reply.items ? { ...reply, items: records } : records });
    });
  await change('**/api/lessons/sync*', {
    features: { attemptRestrictionApiResource: { resetCourseOnNumberAttempts: 1 } },
  });
  // One failure counts already and the limit is 1, so the wrong answer "No" below is the one too
  // many.
  await change('**/api/lesson-progress?*', { numberOfFailedAttempts: 1 });
  const otherLesson = page.getByTestId('card-state-completed');
  await page.goto('/course/lesson-states');
  // The other lesson has to be seen as completed first, or its missing icon at the end would prove
  // nothing.
  await expect(otherLesson.getByTestId('completed-icon')).toBeVisible();
  const player = await startLesson(page, 'state-new');
  await answer(player, 'No');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  await page.goto('/course/lesson-states');
  // The card is awaited first, because toBeHidden also passes for an icon whose card has not come
  // yet.
  await expect(otherLesson).toBeVisible();
  await expect(otherLesson.getByTestId('completed-icon')).toBeHidden();
});

test('what was done without a back end arrives once, the result first', async ({ page, context, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  let isLost = true;
  // The route belongs to the context, so it holds for the second tab too. It asks isLost at each
  // request, which lets the line come back without taking the route away.
  await context.route(`**${BATCH}`, (route) => (isLost ? route.abort() : route.continue()));
  const player = await startLesson(page, 'greeting');
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();

  // Another tab, before everything is sent: the lesson counts as done all the same.
  const taken: { ClientId: string; type: string; attempt?: string }[] = [];
  context.on('response', (response) => {
    const request = response.request();
    // Browsers may ask first whether they may send a batch.
    if (request.url().includes(BATCH) && request.method() === 'POST' && response.ok())
      taken.push(...request.postDataJSON());
  });
  // A page of the same context shares its storage and its sign-in with the first.
  const other = await context.newPage();
  await other.goto('/course/service');
  await expect(other.getByTestId('card-greeting').getByTestId('completed-icon')).toBeVisible();
  // A route that is taken away can leave what is under way without an answer.
  isLost = false;
  // Both tabs may send, in several batches, so the test waits until the result itself has been
  // taken before it looks at the list.
  await expect.poll(() => taken.some(({ type }) => type === 'attempt')).toBe(true);
  // The summary waits half a minute, and the other tab may have taken longer to open.
  await page.addLocatorHandler(page.getByRole('button', { name: 'Retry' }), (retry) => retry.click());
  await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
  // The other tab has records of its own.
  expect(taken.find(({ attempt }) => attempt)?.type).toBe('attempt');
  // An id that was sent twice would make the set smaller: a, b, a gives 2 against 3.
  const ids = taken.map(({ ClientId }) => ClientId);
  expect(new Set(ids).size).toBe(ids.length);
});

test('neither a lost line nor a reload takes back what is on its way, and no lesson begins anew', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  await page.route(`**${BATCH}`, (request) => request.abort());
  // The browser may ask before it lets the page go. While this listener is there each dialog needs
  // an answer, or the reload further down would hang.
  page.on('dialog', (dialog) => dialog.accept());
  const player = await startLesson(page, 'greeting');
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson', exact: true }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('Saving');
  // Batches fail from the start, but the page still believes in its line and keeps on saving. Once
  // it knows that it is offline, it shows the result without waiting for the back end.
  await context.setOffline(true);
  await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
  await context.setOffline(false);
  await page.reload();
  // No batch has ever got through, so "Restart" can only come from what the browser kept across
  // the reload.
  await expect(page.getByTestId('start-lesson')).toHaveText('Restart Lesson');
  await expect(page.locator('#lesson-iframe')).toHaveCount(0);
});

test('a lesson that is started while the line is gone begins once, as soon as it is back', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  // The line is lost again for a moment, just as the player answers.
  await page.addInitScript(() => {
    // Waits for the player's message that it is ready and lets all others pass. It takes itself
    // off first, so the line is lost in this way just once.
    const lose = ({ data }: MessageEvent) => {
      if (!String(data).includes('pellum-ready')) return;
      removeEventListener('message', lose);
      // Both events are sent in one go, so the app gets no pause between losing the line and
      // having it back. The property must be configurable, or setting it the second time would
      // throw.
      for (const [onLine, name] of [[false, 'offline'] as const, [true, 'online'] as const]) {
        Object.defineProperty(navigator, 'onLine', { value: onLine, configurable: true });
        dispatchEvent(new Event(name));
      }
    };
    addEventListener('message', lose);
  });
  // All that the app itself needs is there, and the browser has forgotten the player.
  const ahead = page.waitForResponse(/pellum-builds.*\/player-[^/]*\.js/);
  await page.goto('/lesson/greeting');
  await ahead;
  // Whatever the app still loads by itself has to be there before the line goes, so that the
  // player alone is missing.
  await page.waitForLoadState('networkidle');
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.enable');
  // Without this the player could come from the cache, and starting offline would not have to wait
  // for anything.
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: true });
  await context.setOffline(true);
  await page.getByTestId('start-lesson').click();
  // The frame is already shown while the line is gone; its slide can appear only after the line is
  // back.
  await expect(page.locator('#lesson-iframe')).not.toHaveClass('hidden');
  await context.setOffline(false);
  await expect(playerOf(page).locator('.slide.active')).toBeVisible();
});

test('what came of a lesson does not follow a learner who went on to another while it was saved', async ({
  page,
  signIn,
  backend,
}) => {
  const { username } = await signIn();
  await page.setViewportSize(phone);
  await page.goto('/course/service');
  await page.getByTestId('card-greeting').click();
  // Three seconds for each batch leave time to go back and open another lesson while the first is
  // still being saved.
  await backend.set({ path: BATCH, username, delay: 3000 });
  await page.getByTestId('start-lesson').click();
  const player = playerOf(page);
  await answer(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('Saving');
  // The first step leaves the player for the page of the lesson, the second leads to the course.
  await page.goBack();
  await page.goBack();
  await page.getByTestId('card-advising').click();
  await page.getByTestId('start-lesson').click();
  // The same locator now finds the frame of the second lesson.
  await answer(player, 'What is it for?');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await page.getByTestId('lesson-summary').getByRole('button', { name: 'Close' }).click();
  // The address tells the two results apart: "greeting" would lead on to "advising", while
  // "advising" leads on to "complaints".
  await expect(page).toHaveURL('/lesson/complaints');
});

test('the back button leads from a lesson, or its summary, to its page, and what was seen counts', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.setViewportSize(phone);
  const summary = page.getByTestId('lesson-summary');
  const player = await startLesson(page, 'greeting');
  // The learner starts again while the first run is just ending.
  await page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        // The press has to fall in the very moment when the old frame leaves the page. A click
        // sent from the test would come later, so the page itself watches for the change.
        const observer = new MutationObserver(() => {
          if (document.querySelector('#lesson-iframe')) return;
          // The new run changes the page as well, so the watching ends before the press, or it
          // might press again.
          observer.disconnect();
          document.querySelector<HTMLElement>('[data-testid=start-lesson]')?.click();
          resolve();
        });
        observer.observe(document.body, { childList: true, subtree: true });
        // Goes back only once the observer is watching, so the removal can't slip by.
        history.back();
      }),
  );
  // The second run goes straight to the question, without "let's go" on the title: that slide was
  // seen in the first run, and this counts.
  await answerQuestion(player, 'Look up and say hello');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(summary).toContainText('Nice work, you’re done!');
  // The summary takes one step back to leave, and that step ends at the page of the lesson, not at
  // the player.
  await page.goBack();
  await expect(summary).toBeHidden();
  await expect(page).toHaveURL('/lesson/greeting');
  await expect(page.getByTestId('start-lesson')).toContainText('Restart');
});

test('a lesson that was left in the middle goes on where the learner was', async ({ page, signIn, backend }) => {
  const { username } = await signIn();
  // Going on in the middle depends on this flag, so it is set before the lesson is opened.
  const body = [{ key: 'lx-resume-lesson', value: true }];
  await backend.set({ path: '/api/feature-flags', username, body });
  // The reply that says where the learner stopped comes later than the lesson itself.
  await backend.set({ path: '/api/lesson-progress/first-day/attempt', username, delay: 1000 });
  // The menu of slides is looked at beside the lesson, which needs a wide window.
  await page.setViewportSize(wide);
  const player = await startLesson(page, 'first-day');
  // The learner had read the slide with the list, so the lesson goes on at the first question.
  await expect(player.locator('.slide.active')).toContainText('Whom do you ask first?');
  const menu = page.getByTestId('slide-navigation-menu');
  // The menu has to agree with the player about the slide on which the lesson goes on.
  await expect(menu.getByTestId('slide-list-item-2').getByRole('button')).toHaveAttribute('aria-current', 'step');
  await player.locator('.slide.active').getByRole('button', { name: 'Your buddy for the week' }).click();
  await player.locator('.slide.active').getByRole('button', { name: 'Continue' }).click();
  await expect(player.getByRole('dialog')).toBeVisible();
  // The learner leaves while the feedback is still open and "Continue" in it is not pressed. The
  // answer counts all the same, so the lesson later goes on at the next question.
  await page.getByTestId('exit-lesson').click();
  await expect(page).toHaveURL('/course/welcome');
  await page.getByRole('button', { name: 'Resume' }).click();
  await expect(playerOf(page).locator('.slide.active')).toContainText('When does the shop meet?');
});

test('a tablet that is turned leaves the learner in the lesson, with the menu or without', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 820, height: 1180 });
  const player = await startLesson(page, 'greeting');
  await player.getByRole('button', { name: 'Open lesson menu' }).click();
  await expect(page.getByTestId('slide-navigation-menu')).toBeVisible();
  // Width and height change places, as on a tablet that is turned, while the menu is open.
  await page.setViewportSize({ width: 1180, height: 820 });
  // Playwright presses only what nothing else covers, so this also shows that the menu doesn't lie
  // over the slide after the turn.
  await player.locator('.slide.active').getByRole('button', { name: "let's go" }).click();
  await expect(player.locator('.slide.active')).toContainText('Look up and say hello');
});

test('with large text, the slide menu leaves the lesson its room', async ({ page, signIn }) => {
  await signIn();
  const browser = await page.context().newCDPSession(page);
  // Twice the usual 16 pixels, so whatever is measured in the size of the text becomes twice as
  // wide.
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  await page.setViewportSize(wide);
  await startLesson(page, 'greeting');
  const menu = page.getByTestId('slide-navigation-menu');
  // The part of the window's width that the menu takes. A menu without a box counts as 0.
  const share = async () => ((await menu.boundingBox())?.width ?? 0) / (page.viewportSize()?.width ?? 0);
  // toBeCloseTo allows less than 0.005 either way: at 1280 pixels a third is about 427, give or
  // take 6.
  expect(await share()).toBeCloseTo(1 / 3);
  await page.setViewportSize({ width: 1024, height: 800 });
  await expect(menu.getByTestId('exit-lesson')).toBeHidden();
  // Of 1024 pixels, 5 percent are about 51, so no more than a narrow strip may be left. The menu
  // may need a moment to shrink, hence the poll.
  await expect.poll(share).toBeLessThan(0.05);
});

test('a link to a slide opens the lesson there, also while it plays', async ({ page, signIn }) => {
  await signIn();
  const heard: unknown[] = [];
  // The function must be there before the page loads, since the script below calls it from the
  // first message on. It carries each message out of the browser into the list of the test.
  await page.exposeFunction('hear', (message: unknown) => heard.push(message));
  await page.addInitScript("addEventListener('message', ({ data }) => hear(data))");
  await page.goto('/lesson/greeting/peer-authoring/greeting-2');
  const slide = playerOf(page).locator('.slide.active');
  await expect(slide).toContainText('A customer comes in');
  // The slide is already visible here, so the message that the lesson has started must have come
  // before.
  expect(heard).toContain('KestovaEvents-startLessonRendered');
  // The router changes the address without loading the page, so the running player has to go to
  // the other slide itself.
  await page.evaluate(() => __router.trigger('/lesson/greeting/peer-authoring/greeting-1'));
  await expect(slide).toContainText('The first ten seconds');
});

test('a player that never gets ready can be left, and nothing follows', async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize(phone);
  // The frame gets a page that loads well but never reports that it is ready, so neither an error
  // nor a start ends the waiting.
  await page.route('**/pellum-builds/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<title>Nothing</title>' }),
  );
  await page.clock.install();
  await page.goto('/lesson/greeting');
  await page.getByTestId('start-lesson').click();
  // The screen that is left shows one too, as long as it is there.
  const loading = page.getByTestId('lesson-loading-dialog').last();
  await expect(loading).toBeVisible();
  // runFor fires the timers on its way one after the other, so 11 seconds of waiting pass without
  // the test having to wait.
  await page.clock.runFor(11_000);
  await loading.getByRole('button', { name: 'Cancel' }).click();
  await expect(page).toHaveURL('/lesson/greeting');
  // The player ends with its screen. Only then may time leap.
  await expect.poll(() => page.frames().length).toBe(1);
  // By now 11 + 130 = 141 seconds have been run through by the page's clock. A timer left over
  // from the abandoned start and due by then would have fired and could have opened a dialog.
  await page.clock.runFor(130_000);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByTestId('start-lesson')).toContainText('Start Lesson');
});

test('a lesson whose player was replaced goes on where it was, once the learner has the new one', async ({
  page,
  signIn,
}) => {
  await signIn();
  const gone = /assets\/multiple-choice-.*\.js/;
  // The rest of the player loads as usual; just the script for one type of slide is missing, as
  // after a new release has taken its place.
  await page.route(gone, (route) => route.fulfill({ status: 404 }));
  const player = await startLesson(page, 'who-we-are');
  await player.getByRole('button', { name: "let's go" }).click();
  // This leads to the slide whose script can't be had, and "Retry" appears in the page.
  await player.locator('.slide.active').getByRole('button', { name: 'Continue' }).click();
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  // The script has to be there again before the press, or the new try would meet the same 404.
  await page.unroute(gone);
  await retry.click();
  // Neither the title nor the slide after it is passed again: the question that could not be shown
  // comes up by itself.
  await expect(playerOf(page).getByText('Why do customers come back?')).toBeVisible();
});
