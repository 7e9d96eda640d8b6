/*
 * Tests of the lesson player inside a host page, which PlayerHost stands for. The host sends the
 * lesson and its wishes as messages, the player reports back with events, and the tests compare
 * those events and their payloads with what the slides show. PlayerHost.open starts a lesson right
 * away, while PlayerHost.frame leaves the first message to the test. Events are read as a list
 * from the start of the lesson, so a test waits for the last one it needs before it compares them.
 */
import { expect, test } from './fixtures';
import { lessonOf, PlayerHost } from './playerHost';

const title = { type: 'title', title: 'Open the shop', buttonText: 'Go' };
const list = { type: 'list', title: 'Before you open', list: ['Lights', 'Till'] };
const exit = { type: 'exit', title: 'Done', buttonText: 'Leave' };

test.describe('in the learner app', () => {
  // Without touch in the browser context, tap() below would throw.
  test.use({ hasTouch: true });

  test('a lesson reports each step in order, and its end after the last view', async ({ page, backend }) => {
    const host = await PlayerHost.open(page, backend.address, { slides: [title, list] });
    expect((await host.events()).slice(0, 2)).toEqual(['pellum-ready', 'slide-start']);
    await host.slide.getByRole('button', { name: 'Go' }).click();
    await host.slide.getByRole('button', { name: 'Continue' }).click();
    await host.waitFor('exit');

    // Other events may come in between, so only these are compared. Grouped by slide, the first
    // one gives three, and the last one adds completed and exit after its view.
    const steps = ['interaction', 'next-slide', 'view', 'completed', 'exit'];
    expect((await host.events()).filter((event) => steps.includes(event))).toEqual([
      ...['interaction', 'next-slide', 'view'],
      ...['interaction', 'next-slide', 'view', 'completed', 'exit'],
    ]);
    // Ids count from 0 and names from 1, so the second slide is slide-1 and "Slide 2". Only the
    // fields written here are compared, but the number of payloads must match.
    expect(await host.payloads('view')).toMatchObject([{ id: 'slide-0' }, { id: 'slide-1', name: 'Slide 2' }]);
    expect(await host.payloads('interaction')).toMatchObject([
      { id: 'slide-0', slide_id: 'slide-0', lesson_id: 'lesson-1', attempt: 'attempt-1', correct: null },
      { id: 'slide-1', type: 'list', slideData: { title: 'Before you open' } },
    ]);
  });

  test('a tap, a click and a key each count once, and the header counts the pages', async ({ page, backend }) => {
    const host = await PlayerHost.open(page, backend.address, { slides: [title, title, title, title, exit] });
    const go = host.slide.getByRole('button', { name: 'Go' });
    await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText('1');
    // The header starts at 1, so the press with index 0 must lead to page 2, and the last one,
    // with index 2, to page 4.
    for (const [i, press] of [() => go.tap(), () => go.click(), () => go.press('Enter')].entries()) {
      // The new slide has to be ready for an answer before it is pressed.
      await expect(host.slide).toHaveClass(/state-prompt/);
      await press();
      await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText(String(i + 2));
    }
    // One entry for each press: a tap that also counted as a click would add another.
    expect(await host.payloads('next-slide')).toEqual([{ slideIndex: 0 }, { slideIndex: 1 }, { slideIndex: 2 }]);
  });
});

test('what the host says while the lesson loads is heard once it is there', async ({ page, backend }) => {
  const host = await PlayerHost.frame(page, backend.address);
  // This goes out before the lesson is sent, so the player has to keep it until there is a title
  // to hide.
  await host.send('subscribe:event:toggle-title', false);
  await host.sendContext({ slides: [title] });
  await expect(host.slide.getByRole('heading', { name: 'Open the shop' })).toBeVisible();
  await expect(host.player.getByRole('heading', { name: 'Opening the shop' })).toBeHidden();
});

test('a slide whose code did not arrive comes once it does', async ({ page, backend }) => {
  // Matches the script of the exit slide whatever stands between its name and the ending.
  const code = /assets\/exit-[^/]*\.js$/;
  await page.route(code, (route) => route.abort());
  // The listener comes before the player, since the failure is already reported while the lesson
  // loads.
  const failed = page.waitForEvent('console', (message) => message.text().includes('could not be loaded yet'));
  const host = await PlayerHost.open(page, backend.address, { slides: [title, exit] });
  await failed;
  await host.slide.getByRole('button', { name: 'Go' }).click();
  // The slide is asked for while its script is still blocked. Once the block is gone nothing more
  // is pressed, so the player has to try again by itself.
  await page.unroute(code);
  await expect(host.slide.getByRole('heading', { name: 'Done' })).toBeVisible();
});

test('a heading makes room for what is below it, whose words keep their size', async ({ page, backend }) => {
  const host = await PlayerHost.open(page, backend.address, {
    slides: [title, { ...title, subtitle: 'Long '.repeat(290) }],
  });
  const heading = host.slide.getByRole('heading', { name: 'Open the shop' });
  await expect(heading).toHaveCSS('font-size', '40px');
  await host.slide.getByRole('button', { name: 'Go' }).click();
  // Both slides have the same heading, so this locator now finds the second one. Its subtitle of
  // 290 words leaves less room, and the heading shrinks from 40 pixels while the subtitle stays at
  // 16 to 18.
  await expect(heading).not.toHaveCSS('font-size', '40px');
  await expect(host.slide.getByRole('heading', { name: 'Long' })).toHaveCSS('font-size', /^1[678]/);
});

test('who sees the last card has completed the lesson, and leaving it only leaves', async ({ page, backend }) => {
  const host = await PlayerHost.open(page, backend.address, { slides: [title, exit] });
  const { player, slide } = host;
  const menuButton = player.getByRole('button', { name: 'Open lesson menu' });
  await slide.getByRole('button', { name: 'Go' }).click();
  await expect(slide.getByRole('heading', { name: 'Done' })).toBeVisible();
  const ends = async () => (await host.events()).filter((event) => ['view', 'completed', 'exit'].includes(event));
  // The view is that of the title slide. The lesson is completed as soon as the last card shows,
  // before its own view is reported.
  expect(await ends()).toEqual(['view', 'completed']);
  await menuButton.click();
  // While the menu is open, keys reach nothing else.
  await slide.getByRole('button', { name: 'Leave' }).focus();
  // The focus asked for on the slide behind does not get there; it stays on the button in the
  // menu.
  await expect(player.getByRole('button', { name: 'Resume' })).toBeFocused();
  await player.getByRole('button', { name: 'Exit lesson' }).click();
  await host.waitFor('exit');
  // Leaving adds the view of the last card and the exit, but no second completed.
  expect(await ends()).toEqual(['view', 'completed', 'view', 'exit']);
});

test('only the pages it knows can speak to the player', async ({ page, backend, baseURL }) => {
  // The same server under another name is another origin to the browser, and so a page that the
  // player does not know.
  const origin = baseURL?.replace('localhost', '127.0.0.1');
  const stranger = await PlayerHost.frame(page, backend.address, { origin });
  const body = stranger.player.locator('body');
  // The listener is in place before the message is sent, and notes on its arrival whether the
  // global is there. The promise is stored and not returned, as evaluate would otherwise wait for
  // a message that has not been sent yet.
  await body.evaluate(() => {
    const heard = new Promise((resolve) => addEventListener('message', () => resolve('__' in globalThis)));
    Object.assign(globalThis, { heard });
  });
  await stranger.sendContext({ slides: [title] });
  // Evaluating the name waits for the stored promise, so the answer is taken after the message has
  // arrived and not too early.
  expect(await body.evaluate('heard')).toBe(false);

  // The counterpart: from the usual address the same message does start the lesson.
  const welcome = await PlayerHost.frame(page, backend.address);
  await welcome.sendContext({ slides: [title] });
  await welcome.waitFor('pellum-ready');
});

test('a narration holds its slide until it has ended, or its file turns out to be missing', async ({
  page,
  backend,
}) => {
  // Makes a list slide whose narration can't be skipped. With the second argument true, the slide
  // also goes on when the sound ends.
  const narrated = (audio_file: string, progress_on_completion = false) => ({
    ...list,
    narration: { audio_file, can_not_be_skipped: true, progress_on_completion },
  });
  const slides = [
    title,
    { ...narrated('system:achievement'), ...title },
    narrated('system:welcome'),
    narrated('audio/no-such-file.mp3'),
    narrated('system:ready', true),
  ];
  // So short a sound would end before a busy machine has looked at its slide.
  let speak = () => {};
  // Holds back the sound of the third slide until speak is called, so that the test can look at
  // the slide while its narration is certainly unfinished.
  const isSeen = new Promise<void>((resolve) => {
    speak = resolve;
  });
  await page.route('**/welcome.mp3', (route) => isSeen.then(() => route.continue()));
  const host = await PlayerHost.open(page, backend.address, { slides });
  const go = host.slide.getByRole('button', { name: 'Go' });
  await go.click();
  // The first click left the plain title slide, and the button found now is that of the narrated
  // one. The next click waits until the narration has ended and the button is enabled.
  await expect(go).toBeDisabled();
  await go.click();
  const next = host.slide.getByRole('button', { name: 'Continue' });
  await expect(host.slide).toHaveClass(/state-narration/);
  await expect(next).toBeHidden();
  speak();
  await next.click();
  // The third narration belongs to the slide with the missing file. Waiting for it makes sure that
  // the next click does not land on the slide before.
  await host.waitFor('narration-started', 3);
  await next.click();
  // The last one goes on by itself.
  await host.waitFor('exit');
  const narration = (await host.events()).filter((event) => event.startsWith('narration'));
  // Each of the four narrated slides gives a start and an end, one pair after the other, even the
  // one whose file is missing.
  expect(narration).toEqual(slides.slice(1).flatMap(() => ['narration-started', 'narration-completed']));
});

test('a short lesson shows its first slide after at most 100 kB of script', async ({ page, backend }) => {
  const host = await PlayerHost.open(page, backend.address, { slides: [title, list, exit] });
  // Measured inside the frame of the player, as each document keeps its own list of resources. The
  // encoded size is that of the body as sent, before it is unpacked.
  const bytes = await host.player
    .locator('body')
    .evaluate(() =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name }) => new URL(name).pathname.endsWith('.js'))
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
    );
  // The lower limit guards the upper one: if the browser told no sizes the sum would be 0, which
  // is also below 100 kB.
  expect(bytes).toBeGreaterThan(10_000);
  expect(bytes).toBeLessThan(100_000);
});

test('where sound waits for a touch, the player asks for one', async ({ page, backend }) => {
  // An init script runs in each frame before the scripts of the page, so the player finds this
  // play() from the start. It refuses as browsers do when sound has to wait for the user.
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype;
    // A function and not an arrow, because the real play() needs the media element as its this.
    HTMLMediaElement.prototype.play = function () {
      const isTouched = 'touched' in globalThis;
      return isTouched ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'));
    };
    // Listening in the capture phase sets the mark before the button handles the same click, so
    // the play() that follows from it is let through.
    addEventListener('click', () => Object.assign(globalThis, { touched: true }), { capture: true });
  });
  const narration = { audio_file: 'system:ready', can_not_be_skipped: true };
  const host = await PlayerHost.open(page, backend.address, { slides: [{ ...list, narration }] });
  await host.player.getByRole('button', { name: 'Allow audio' }).click();
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await host.waitFor('exit');
});

test('leaving a narrated slide early does not skip the one after it', async ({ page, backend }) => {
  // This narration goes on to the next slide when it ends, yet the slide can also be left by its
  // button before that.
  const narration = { audio_file: 'system:game-music-slow', progress_on_completion: true };
  const host = await PlayerHost.open(page, backend.address, { slides: [title, { ...list, narration }, title, exit] });
  await host.slide.getByRole('button', { name: 'Go' }).click();
  await host.waitFor('narration-started');
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await host.waitFor('narration-completed');
  // The list is page 2 and the slide after it page 3. If the narration that was cut short also
  // moved on, the header would show 4.
  await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText('3');
});

test('a preview redraws at each refresh and leaves nothing behind', async ({ page, backend }) => {
  const host = await PlayerHost.frame(page, backend.address, { playerPage: 'index.html?cms=true' });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  const listeners = async () => {
    // Listeners of elements that are gone still count until they are collected, so this comes
    // before each measurement.
    await devtools.send('HeapProfiler.collectGarbage');
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'JSEventListeners')?.value ?? Number.NaN;
  };
  const refresh = async (heading: string) => {
    await host.post({
      type: 'refresh',
      value: lessonOf([title, { ...list, title: heading }], { hasAnswerFeedback: true }),
    });
    // Pages count from 0 here, so 1 is the list slide. Waiting for its heading and its button lets
    // each measurement start from the same state.
    await host.post({ type: 'go-to-page', value: 1 });
    await expect(host.slide.getByRole('heading', { name: heading })).toBeVisible();
    await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeVisible();
  };
  await refresh('First');
  // The first drawing sets up what the player needs for good, so the count is taken after it.
  // Three more refreshes must not add to it.
  const before = await listeners();
  for (const heading of ['Second', 'Third', 'Fourth']) await refresh(heading);
  expect(await listeners()).toBe(before);

  const slide = { type: 'list', data: { ...list, title: 'Edited', answer: { correct: 'Well done' } } };
  // Replaces only the slide on show, without a new lesson. Here its content lies under data,
  // whereas the slides of a lesson have it beside their type.
  await host.post({ type: 'refresh-current-view', value: slide, config: {}, slideIndex: 1 });
  await expect(host.slide.getByRole('heading', { name: 'Edited' })).toBeVisible();
  await host.post({ type: 'set-current-state', value: 'complete' });
  await expect(host.player.getByRole('dialog', { name: 'Well done' })).toBeVisible();

  // Sent together, the state is meant for the page that is still on its way.
  const lesson = lessonOf([title, { ...slide.data, type: 'list' }], { hasAnswerFeedback: true });
  // Three messages in a row with no wait between them: the state must not be applied to the old
  // page, nor get lost before the new one is drawn.
  await host.post({ type: 'refresh', value: lesson, options: { title: 'As you write it' } });
  await host.post({ type: 'go-to-page', value: 1 });
  await host.post({ type: 'set-current-state', value: 'complete' });
  await expect(host.player.getByRole('dialog', { name: 'Well done' })).toBeVisible();
  await expect(host.player.getByRole('heading', { name: 'As you write it' })).toBeVisible();
});

test('the host may take over the menu; comments come and go through it', async ({ page, backend }) => {
  const lesson = { slides: [{ ...list, socialLearning: { enabled: true } }] };
  const host = await PlayerHost.open(page, backend.address, lesson);
  const { player } = host;
  await player.getByRole('button', { name: 'Open lesson menu' }).click();
  // First the player's own menu is shown to work, so that its absence further down means
  // something.
  await player.getByRole('button', { name: 'Resume' }).click();
  await host.send('subscribe:event:toggle-open-menu-externally', true);
  await player.getByRole('button', { name: 'Open lesson menu' }).click();
  // Only once the host has been told is it certain that the press was handled, and that the menu
  // has stayed closed.
  await host.waitFor('open-menu');
  await expect(player.getByRole('button', { name: 'Resume' })).toBeHidden();

  await player.getByRole('button', { name: 'Have your say' }).click();
  const panel = player.getByRole('dialog', { name: 'Have your say' });
  await expect(panel).toBeVisible();
  // It stands beside the slide, but lies over it on a phone.
  const slides = player.locator('#lesson-slides');
  await expect(slides).toHaveJSProperty('inert', false);
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(slides).toHaveJSProperty('inert', true);
  // An empty list has to be confirmed by the host: until its message comes, the panel does not
  // claim that there are no comments.
  await expect(panel).not.toContainText('Be the first');
  await host.send('subscribe:event:comment-loaded', { comments: [], total: 0, hasMore: false });
  await expect(panel).toContainText('Be the first');
  await panel.getByRole('button', { name: 'Have your say' }).click();
  await panel.getByRole('textbox').fill('The till!');
  await panel.getByRole('button', { name: 'Send' }).click();
  expect(await host.payloads('add-comment')).toEqual([{ slideId: 'slide-0', message: 'The till!' }]);
  // When the host reports that posting failed, the text comes back into the box and is not lost.
  await host.send('subscribe:event:error-sl', { msg: 'postComment' });
  await expect(panel.getByRole('textbox')).toHaveValue('The till!');

  const comment = { id: 'c', message: 'The till!', author: 'Ada', timestamp: '2026-01-10T12:00:00Z', likes: 1 };
  const flags = { isFromCurrentLearner: false, isLikedByLearner: false, isFlaggedByLearner: false };
  await host.send('subscribe:event:comment-loaded', { comments: [{ ...comment, ...flags }], total: 1, hasMore: false });
  await panel.getByRole('button', { name: 'Cancel' }).first().click();
  // The button carries the number of likes. It goes from 1 to 2 without any answer from the host,
  // which is only told of the like.
  await panel.getByRole('button', { name: '1' }).click();
  await expect(panel.getByRole('button', { name: '2' })).toBeVisible();
  expect(await host.payloads('like-comment')).toEqual([{ slideId: 'slide-0', commentId: 'c' }]);

  await host.send('subscribe:event:toggle-open-menu-externally', false);
  await player.getByRole('button', { name: 'Open lesson menu' }).click();
  await player.getByRole('button', { name: 'Resume' }).click();
  // The menu belongs to the player again, and going through it closes the panel. The slides can
  // then be used even at the width of a phone.
  await expect(panel).toBeHidden();
  await expect(slides).toHaveJSProperty('inert', false);
});
