/*
 * Plays uploaded SCORM and AICC packages and checks what the player makes of their reports: score,
 * completion, and the place where a learner goes on. Some tests drive the bare player through
 * `PlayerHost` and read its messages; others go through the whole app and read the records of the
 * backend. `packageOf` and `aiccOf` serve small pages in place of real uploads, and `fillLesson`
 * puts them into a lesson. Tests that lose or delay a page add a further route on top of these, so
 * the package has to be set up first.
 */
import type { FrameLocator, Page, Request } from '@playwright/test';
import { type Backend, expect, test } from './fixtures';
import { answerQuestion, fillLesson, playerOf, startLesson } from './lessons';
import { PlayerHost } from './playerHost';

/** A package of `e2e/packages`, as if it had been uploaded. The sample package reports only as it is left. */
async function packageOf(page: Page, name: string, kind = 'sco', chapters = 1) {
  // Each chapter points to the same resource. With `chapters` set to 2 there are two items, and
  // both open the same `index.html`.
  const manifest = `<manifest>
    <organizations><organization>${'<item identifierref="page"/>'.repeat(chapters)}</organization></organizations>
    <resources><resource identifier="page" scormtype="${kind}" href="index.html"/></resources>
  </manifest>`;
  // Routed for the whole context, so a window that the package opens is served as well. An address
  // ending in `.xml` gets the manifest, any other in that folder gets the page.
  await page
    .context()
    .route(`**/scorm/${name}/*`, (route) =>
      route.request().url().endsWith('.xml')
        ? route.fulfill({ contentType: 'text/xml', body: manifest })
        : route.fulfill({ path: `${import.meta.dirname}/packages/${name}.html` }),
    );
  return { type: 'scorm', package: `scorm/${name}.zip` };
}

/** One that speaks to the learning service. */
async function aiccOf(page: Page, { address }: Backend) {
  // The star at the end lets the address carry a query, in which the player hands over the
  // session.
  await page
    .context()
    .route('**/aicc/index.html*', (route) => route.fulfill({ path: `${import.meta.dirname}/packages/aicc.html` }));
  return { type: 'aicc', package: `${address}/aicc/index.html` };
}

/**
 * A slide to arrive at: its heading "Over" shows that the player has gone past the package.
 */
const list = { type: 'list', title: 'Over', list: [] };

test('a package that was left half done goes on from there, and reports its score', async ({ page, backend }) => {
  const scorm = { type: 'scorm', package: 'scorm/scorm.zip' };
  const learner = { firstName: 'Zoë', lastName: 'Moreau', name: 'zoe@example.com' };
  const host = await PlayerHost.open(page, backend.address, { slides: [scorm, list], ...learner });
  const content = host.slide.getByTitle('Slide 1').contentFrame();
  await expect(content.getByText('Zoë, this is hour 1 of 5.')).toBeVisible();
  for (const hour of [2, 3]) {
    await content.getByRole('button', { name: 'Next hour' }).click();
    await expect(content.getByText(`this is hour ${hour}`)).toBeVisible();
  }
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(host.slide.getByRole('heading', { name: 'Over' })).toBeVisible();
  const records = await host.payloads('interaction');
  const results = records.filter((record) => 'isScormAttempt' in record);
  expect(results[0]).toMatchObject({ score: 0, isCompleted: false, isRequiredForLessonCompletion: true });
  // From hour 1 to hour 5 there are four steps. Hour 3 is two of them, hence 0.5, while the very
  // first report is 0.
  expect(results.at(-1)).toMatchObject({ score: 0.5, isCompleted: false });
  // An unfinished package is neither right nor wrong, so its result must not carry a verdict.
  expect(results.at(-1)).not.toHaveProperty('correct');

  const kept = records.find((record) => 'isLessonUserState' in record);
  const userState = (kept as { state: Record<string, unknown> }).state;
  // The second player gets nothing from the first but this state, so hour 3 can only come from
  // there.
  const later = await PlayerHost.open(page, backend.address, { slides: [scorm, list], userState });
  await expect(later.slide.frameLocator('iframe').getByText('this is hour 3 of 5.')).toBeVisible();
});

type Play = (content: FrameLocator) => Promise<unknown>;

/**
 * Takes the names first and the content later, so a whole way of playing fits into a table. Names
 * have to match exactly, otherwise "Pass" would also find "Passed" and "Answer" would find
 * "Answered".
 */
const press =
  (...names: string[]) =>
  async (content: FrameLocator) => {
    for (const name of names) await content.getByRole('button', { name, exact: true }).click();
  };
/**
 * Four presses lead from hour 1 to hour 5, the end of the sample package.
 */
const hours = press(...Array(4).fill('Next hour'));

/**
 * Each row tells what the package is like, how it is set up, what the learner does in it and the
 * score in percent that is expected.
 */
const kinds: [string, (page: Page, backend: Backend) => Promise<{ type: string }>, Play, score: number][] = [
  ['reports as it closes', async () => ({ type: 'scorm', package: 'scorm/scorm.zip' }), hours, 100],
  ['only gives points', (page) => packageOf(page, 'points'), press('Answer', 'Answered'), 70],
  ['says nothing but that it is there', (page) => packageOf(page, 'silent'), press('Read'), 100],
  ['is a page of another site', (page) => packageOf(page, 'elsewhere', 'asset'), press('Look'), 100],
  ['leads to another site at once', (page) => packageOf(page, 'link'), press('Look'), 100],
  ['leads to another site before it is done', (page) => packageOf(page, 'away'), press('Look'), 100],
  ['begins anew each time', (page) => packageOf(page, 'forgetful'), press('Pass'), 80],
  ['begins anew each time, and speaks to the service', aiccOf, press('Pass', 'Passed'), 80],
];

for (const [kind, upload, play, score] of kinds) {
  test(`a package that ${kind} completes its lesson, which stays so when it is looked at again`, async ({
    page,
    backend,
    signIn,
  }) => {
    const { username } = await signIn();
    // The other site is answered by the test itself, so no real network is needed.
    await page.route('http://elsewhere.test/', (route) =>
      route.fulfill({ contentType: 'text/html', body: '<button>Look</button>' }),
    );
    await fillLesson(page, [{ ...(await upload(page, backend)), challenge_configuration: { weighting: 1 } }]);
    // The second look touches nothing. Whatever the package reports as it merely opens again, the
    // result must stay the same.
    for (const look of [play, async () => {}]) {
      const player = await startLesson(page, 'greeting');
      await player.getByRole('button', { name: "let's go" }).click();
      const content = player.frameLocator('.slide.active iframe');
      // Leaving too early would test an empty frame. The sample package opens at hour 5 on the
      // second look, so that text counts as well as a button. `first` is needed because both may
      // match, and a locator that finds several elements is an error here.
      await expect(content.getByRole('button').or(content.getByText('hour 5')).first()).toBeVisible();
      await look(content);
      await player.locator('.exit-btn').click();
      await player.getByRole('button', { name: 'Exit Lesson' }).click();
      await expect(page.getByTestId('lesson-summary')).toContainText('This lesson is now complete.');
    }
    const runs = (await backend.records(username)).filter(({ type }) => type === 'attempt');
    // An array must match in length too, so there are exactly two attempts, both successful and
    // with the same score.
    expect(runs).toMatchObject([
      { score, successful: true },
      { score, successful: true },
    ]);
  });
}

/**
 * Gets the page as well as the player, since some ways out lie outside the player's frame.
 */
type Leave = (page: Page, player: FrameLocator) => Promise<unknown>;

const ways: [string, Leave][] = [
  ['its button', (_, player) => player.locator('.exit-btn').click()],
  [
    'the menu',
    async (page, player) => {
      await player.locator('#lesson-header').getByRole('button').last().click();
      await page.getByTestId('exit-lesson').click();
    },
  ],
  ['a reload', (page) => page.reload()],
];

for (const [way, leave] of ways) {
  test(`what a package reports only as it closes arrives when it is left by ${way}`, async ({ page, signIn }) => {
    await signIn();
    await page.setViewportSize({ width: 390, height: 844 });
    // Accepts a dialog that may come up on the way out, so it can't hold up the leaving.
    page.on('dialog', (dialog) => dialog.accept());
    const player = await startLesson(page, 'package');
    await player.getByRole('button', { name: "let's go" }).click();
    const content = player.frameLocator('.slide.active iframe');
    for (const hour of [2, 3]) {
      await content.getByRole('button', { name: 'Next hour' }).click();
      await expect(content.getByText(`this is hour ${hour}`)).toBeVisible();
    }
    // Waiting begins before the learner leaves, because the report may go out during the leaving
    // itself. Only an accepted batch with a package result of exactly 0.5 counts, which is hour 3;
    // an earlier report of another score does not end the wait.
    const arrival = page.waitForResponse(
      (response) =>
        response.url().includes('/api/Interactions/batch') &&
        response.ok() &&
        response
          .request()
          .postDataJSON()
          .some((record: { score?: number }) => 'isScormAttempt' in record && record.score === 0.5),
    );
    await leave(page, player);
    await arrival;

    // Without the package the lesson can't succeed, so it goes on there.
    await page.goto('/lesson/package');
    await page.getByTestId('start-lesson').click();
    await expect(playerOf(page).frameLocator('.slide.active iframe').getByText('this is hour 3 of 5.')).toBeVisible();
  });
}

// The first case is slow each time. The second refuses once after a second and then answers
// normally, so the app has to ask again.
for (const trouble of [{ delay: 2000 }, { delay: 1000, status: 500, times: 1 }]) {
  test(`another device goes on in a package, also when it hears ${trouble.status ? 'a refusal first' : 'late'} how far it was`, async ({
    page,
    browser,
    backend,
    signIn,
  }) => {
    const { username } = await signIn();
    // Copied before the lesson is opened. The other device is signed in through it but knows
    // nothing of the progress, which it can get only from the service.
    const storageState = await page.context().storageState({ indexedDB: true });
    const player = await startLesson(page, 'package');
    await player.getByRole('button', { name: "let's go" }).click();
    await press('Next hour', 'Next hour')(player.frameLocator('.slide.active iframe'));
    await page.getByTestId('exit-lesson').click();
    // The first device must be done before the trouble begins, so that only the second one meets
    // it.
    await expect(page.getByTestId('start-lesson')).toHaveText('Resume Lesson');
    await backend.set({ path: '/api/slide-progress', username, ...trouble });
    const other = await (await browser.newContext({ storageState })).newPage();
    await startLesson(other, 'package');
    // Two presses on the first device lead from hour 1 to hour 3.
    await expect(playerOf(other).frameLocator('.slide.active iframe').getByText('this is hour 3 of 5.')).toBeVisible();
    await other.context().close();
  });
}

test('a package that ends with each of its pages is over with the last', async ({ page, backend }) => {
  const scorm = await packageOf(page, 'page-by-page');
  // Without a button on the slide the learner can't go on by hand, so the package has to bring up
  // the next slide by its own end.
  const slides = [{ ...scorm, button: { position: 'None' } }, list];
  const host = await PlayerHost.open(page, backend.address, { slides });
  const content = host.slide.frameLocator('iframe');
  for (const place of [1, 2]) {
    await expect(content.getByText(`Page ${place} of 2`)).toBeVisible();
    await content.getByRole('button').click();
  }
  await expect(host.slide.getByRole('heading', { name: 'Over' })).toBeVisible();
  const results = (await host.payloads('interaction')).filter((record) => 'isScormAttempt' in record);
  // One result for each of the two pages, and only the last one completes the package.
  expect(results).toMatchObject([{ isCompleted: false }, { isCompleted: true, score: 1 }]);
});

test('a chapter whose page did not come can be opened again, and the package is passed', async ({ page, backend }) => {
  const scorm = await packageOf(page, 'forgetful', 'sco', 2);
  // Loses a single load; the one after it gets through. It therefore has to be called again before
  // each page that should fail.
  const loseNextPage = () =>
    page.route('**/forgetful/index.html', (route) => route.abort('internetdisconnected'), { times: 1 });
  await loseNextPage();
  const host = await PlayerHost.open(page, backend.address, { slides: [scorm, list] });
  // One round for each of the two chapters. The first page is lost as the player opens, the second
  // as "Continue" leads to the next chapter, and "Try again" brings back either of them.
  for (const _ of ['first', 'last']) {
    await host.slide.getByRole('button', { name: 'Try again' }).click();
    await press('Pass')(host.slide.frameLocator('iframe'));
    // Has to be in place before "Continue", which loads the page of the next chapter.
    await loseNextPage();
    await host.slide.getByRole('button', { name: 'Continue' }).click();
  }
  await expect(host.slide.getByRole('heading', { name: 'Over' })).toBeVisible();
  const results = (await host.payloads('interaction')).filter((record) => 'isScormAttempt' in record);
  expect(results.at(-1)).toMatchObject({ isCompleted: true, score: 0.8 });
});

/** "Continue" leads back to the lesson, which waits there, and nothing is judged. */
async function leaveUnjudged(page: Page, backend: Backend, username: string) {
  await playerOf(page).locator('.exit-btn').click();
  await expect(page.getByTestId('start-lesson')).toHaveText('Resume Lesson');
  expect((await backend.records(username)).filter(({ type }) => type === 'attempt')).toEqual([]);
}

/**
 * Expects the package to be the active slide and the closing card to come right after it. Leaving
 * that card is what ends the lesson and shows the summary.
 */
async function expectCompletion(page: Page) {
  await playerOf(page).locator('.exit-btn').click();
  await playerOf(page).getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('This lesson is now complete.');
}

/**
 * The text is more than a title: the test looks for the word "later" in it to decide when the line
 * is lost.
 */
type Loss = [page: string, upload: (page: Page, backend: Backend) => Promise<{ type: string }>, play: Play];

const losses: Loss[] = [
  ['the first page of a package', (page) => packageOf(page, 'forgetful'), press('Pass')],
  ['a later page of a package', (page) => packageOf(page, 'page-by-page'), press('Next page')],
  ['a page that is only there to read', (page) => packageOf(page, 'silent', 'asset'), press('Read')],
  ['the page of a package that speaks to the service', aiccOf, press('Pass', 'Passed')],
];

for (const [lost, upload, play] of losses) {
  test(`${lost} that is lost fails nobody, and the lesson goes on there`, async ({ page, backend, signIn }) => {
    const { username } = await signIn();
    await fillLesson(page, [await upload(page, backend)]);
    const player = await startLesson(page, 'greeting');
    const content = player.frameLocator('.slide.active iframe');
    const begin = player.getByRole('button', { name: "let's go" });
    // A first page has to be lost before the lesson begins. A later one can only be lost after
    // page 1 has come, so there the lesson begins first and the loss follows with the next press.
    const isLater = lost.includes('later');
    if (isLater) {
      await begin.click();
      await expect(content.getByText('Page 1 of 2')).toBeVisible();
    }
    // Playwright asks the route that was added last first, so this one wins over the route that
    // serves the package.
    await page.context().route('**/index.html*', (route) => route.abort('internetdisconnected'));
    await (isLater ? play(content) : begin.click());
    await expect(player.getByRole('button', { name: 'Try again' })).toBeVisible();
    await leaveUnjudged(page, backend, username);

    // Takes away only the loss. The package is served under another pattern, and that route stays.
    await page.context().unroute('**/index.html*');
    await page.getByTestId('start-lesson').click();
    // One press is enough for the package with two pages as well, since it goes on at the page
    // that was lost and not at the first.
    await play(content);
    await expectCompletion(page);
  });
}

/** What gets no answer, not even a refusal. Servers that don't know the question whether a page is there never answer it. */
const awaited: [what: string, isMeant: (request: Request) => boolean, isThereNextTime: boolean][] = [
  ['the manifest of a package', (request) => request.url().endsWith('.xml'), true],
  ['its page', (request) => request.url().endsWith('.html') && request.method() === 'GET', true],
  ['the answer whether its page is there', (request) => request.method() === 'HEAD', false],
];

for (const [what, isMeant, isThereNextTime] of awaited) {
  test(`whoever goes on before ${what} has come has failed nothing, and the lesson goes on there`, async ({
    page,
    backend,
    signIn,
  }) => {
    const { username } = await signIn();
    await fillLesson(page, [await packageOf(page, 'forgetful')]);
    // A handler that does nothing leaves the request without an answer, neither failed nor
    // fulfilled. The other requests fall through to the route that serves the package.
    await page.context().route('**/forgetful/*', (route) => (isMeant(route.request()) ? undefined : route.fallback()));
    const player = await startLesson(page, 'greeting');
    await player.getByRole('button', { name: "let's go" }).click();
    await leaveUnjudged(page, backend, username);

    // The question whether the page is there stays unanswered the second time too. The lesson has
    // to be completed all the same, so the player can't depend on that answer.
    if (isThereNextTime) await page.context().unroute('**/forgetful/*');
    await page.getByTestId('start-lesson').click();
    await press('Pass')(player.frameLocator('.slide.active iframe'));
    await expectCompletion(page);
  });
}

test('a package in a window of its own counts until the learner leaves the lesson', async ({ page, signIn }) => {
  await signIn();
  const scorm = await packageOf(page, 'own-window');
  await fillLesson(page, [{ ...scorm, challenge_configuration: { weighting: 2, nb_stars: 2 } }]);
  const player = await startLesson(page, 'greeting');
  await player.getByRole('button', { name: "let's go" }).click();
  // The wait for the window is set up before the click that opens it.
  const opening = page.waitForEvent('popup');
  await player.frameLocator('.slide.active iframe').getByRole('button', { name: 'Open' }).click();
  const own = await opening;
  await expect(own.getByRole('button', { name: 'Pass' })).toBeVisible();
  await player.locator('.exit-btn').click();
  const exit = player.getByRole('button', { name: 'Exit Lesson' });
  // The closing card must be there before the package is passed. This way the result comes in
  // after its slide was left but before the lesson is, and it still has to count.
  await expect(exit).toBeVisible();
  await own.getByRole('button', { name: 'Pass' }).click();
  await exit.click();
  await expect(page.getByTestId('lesson-summary')).toContainText('This lesson is now complete.');
  await expect(page.getByTestId('lesson-summary')).toContainText('90%');
});

test('a lesson leads back to a package that is not finished, and says that it must be completed', async ({
  page,
  signIn,
}) => {
  await signIn();
  const answers = [{ content: 'Yes', correct: true }, { content: 'No' }];
  const question = { type: 'multiple-choice-game', title: 'Is it open?', answers, answer: {} };
  const sample = { type: 'scorm', package: 'scorm/scorm.zip', challenge_configuration: { weighting: 1 } };
  // The question weighs nine times as much as the package. A right answer thus earns nine tenths
  // of the weight, and yet the lesson is not complete, because the package was left at hour 2.
  await fillLesson(page, [sample, { ...question, challenge_configuration: { weighting: 9 } }]);
  const player = await startLesson(page, 'greeting');
  const content = player.frameLocator('.slide.active iframe');
  await player.getByRole('button', { name: "let's go" }).click();
  await content.getByRole('button', { name: 'Next hour' }).click();
  await player.locator('.exit-btn').click();
  await expect(player.locator('.slide.active #title')).toHaveText('Is it open?');
  // Goes back to the package after the learner has moved on from it; hour 2 shows that its place
  // was kept within the same visit.
  await page.getByRole('button', { name: 'scorm content' }).click();
  await expect(content.getByText('this is hour 2')).toBeVisible();
  await player.locator('.exit-btn').click();
  await answerQuestion(player, 'Yes');
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  const summary = page.getByTestId('lesson-summary');
  await expect(summary).toContainText('Part of this lesson still has to be completed.');
  await summary.getByRole('button', { name: 'Close' }).click();
  // The reason has to be told again to somebody who opens the lesson later, not only in the
  // summary.
  await page.goto('/lesson/greeting');
  await expect(page.getByText('Part of this lesson still has to be completed.')).toBeVisible();
});

// The package is the last thing in the lesson in both cases. Without a closing card "Continue"
// leads straight out of the lesson, which must not be taken for its end.
for (const hasClosingCard of [true, false]) {
  test(`whoever goes on in the middle of the package that ends a lesson ${hasClosingCard ? 'with' : 'without'} a closing card has not failed it`, async ({
    page,
    signIn,
  }) => {
    await signIn();
    await fillLesson(page, [{ type: 'scorm', package: 'scorm/scorm.zip' }], !hasClosingCard);
    const player = await startLesson(page, 'greeting');
    const content = player.frameLocator('.slide.active iframe');
    if (hasClosingCard) await player.getByRole('button', { name: "let's go" }).click();
    // Each round goes one hour further and leaves in another way: hour 1 to 2 by "Continue", then
    // 2 to 3 by "Exit lesson". Hour 3 at the end shows that both places were kept.
    for (const way of ['Continue', 'Exit lesson']) {
      await content.getByRole('button', { name: 'Next hour' }).click();
      await (way === 'Continue' ? player.locator('.exit-btn') : page.getByTestId('exit-lesson')).click();
      await expect(page.getByTestId('start-lesson')).toHaveText('Resume Lesson');
      await page.getByTestId('start-lesson').click();
    }
    await expect(content.getByText('this is hour 3')).toBeVisible();
  });
}

test('a package that names its status only at its end goes on where it was left', async ({ page, signIn }) => {
  await signIn();
  await fillLesson(page, [await packageOf(page, 'page-by-page')]);
  const player = await startLesson(page, 'greeting');
  const content = player.frameLocator('.slide.active iframe');
  await player.getByRole('button', { name: "let's go" }).click();
  await press('Next page')(content);
  await expect(content.getByText('Page 2 of 2')).toBeVisible();
  // The second round leaves without having touched the package. Opening and closing it alone must
  // not lose the place or count as its end.
  for (const _ of ['first', 'second']) {
    await page.getByTestId('exit-lesson').click();
    await expect(page.getByTestId('start-lesson')).toHaveText('Resume Lesson');
    await page.getByTestId('start-lesson').click();
    await expect(content.getByText('Page 2 of 2')).toBeVisible();
  }
  await press('Next page')(content);
  await player.locator('.exit-btn').click();
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('This lesson is now complete.');
});

test('a lesson waits for a slow service to tell how an AICC package has ended', async ({ page, backend }) => {
  const service = `${backend.address}/api/aicc`;
  // Opens in a window of its own, so the test can play the part of the package and report to the
  // service by itself.
  const aicc = { type: 'aicc', package: `${backend.address}/package.html`, shouldOpenInPopup: true };
  const slides = [aicc, { type: 'exit' }];
  const host = await PlayerHost.open(page, backend.address, { slides, aiccURL: service });
  await expect(host.slide.getByText('opens in a new window')).toBeVisible();
  // If the player asked for no window, the address stays empty and `new URL` below fails the test.
  const [{ url = '' } = {}] = await host.payloads('url-open');
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  const exit = host.slide.getByRole('button', { name: 'Exit Lesson' });
  await expect(exit).toBeVisible();
  const session_id = new URL(url).searchParams.get('AICC_SID') ?? '';
  // Delays only what the page itself asks of the service. The report below goes through
  // `page.request`, which page routes don't touch, so the service knows the result at once while
  // the player hears of it five seconds later.
  await page.route(service, (route) => setTimeout(() => route.continue(), 5000));
  const aicc_data = '[Core]\r\nLesson_Status=Passed\r\nScore=80';
  await page.request.post(service, { form: { command: 'PutParam', session_id, aicc_data } });
  await exit.click();
  await host.waitFor('exit');
  // Reduces each message to one word: a result to whether it is completed, any other to the name
  // of its event. That leaves the order to compare.
  const said = (await host.messages()).map(({ event, payload }) =>
    event === 'interaction' && payload && 'isCompleted' in payload ? payload.isCompleted : event,
  );
  // Starts at the first completed result and leaves out other interactions. The lesson may end
  // only after that result. If there is none, `indexOf` gives -1, only the last message is left,
  // and the comparison fails.
  expect(said.slice(said.indexOf(true)).filter((one) => one !== 'interaction')).toEqual([
    true,
    'slide-completed',
    'completed',
    'exit',
  ]);
});

test('the service tells how far an AICC package is', async ({ page, backend }) => {
  const service = `${backend.address}/api/aicc`;
  // This package reports by itself as soon as it loads, with the session and the address that the
  // player put into its query. The doubled backslashes leave `\r\n` for the script in the page.
  // "Told" appears only after the service has replied.
  await page.route('**/package.html*', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<script>
        const query = new URLSearchParams(location.search);
        const data = '[Core]\\r\\nLesson_Status=Completed\\r\\nScore=80';
        const body = new URLSearchParams({ command: 'PutParam', session_id: query.get('AICC_SID'), aicc_data: data });
        fetch(query.get('AICC_URL'), { method: 'POST', body }).then(() => document.write('Told'));
      </script>`,
    }),
  );
  const slides = [{ type: 'aicc', package: `${backend.address}/package.html` }, list];
  const host = await PlayerHost.open(page, backend.address, { slides, aiccURL: service });
  // Going on before this could reach the service before the report does.
  await expect(host.slide.frameLocator('iframe').getByText('Told')).toBeVisible();
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(host.slide.getByRole('heading', { name: 'Over' })).toBeVisible();
  // The learner doesn't wait for the answer.
  const results = async () => (await host.payloads('interaction')).filter((record) => 'isAiccAttempt' in record);
  // Polled, as the completed result may come after the next slide is already shown. The 80 of the
  // package arrives as 0.8.
  await expect.poll(results).toMatchObject([{ isCompleted: false }, { isCompleted: true, score: 0.8 }]);
});

test('a missing package leaves a way on, and a page can not run code in the player', async ({ page, backend }) => {
  // The first slide asks for no button but gets "Continue" all the same, because its package can't
  // end by itself. If the address of the second slide ran as code, it would remove the body of the
  // player, and there would be no "Go on" to press.
  const slides = [
    { type: 'scorm', package: 'scorm/gone.zip', button: { position: 'None' } },
    { type: 'url', url: 'javascript:parent.document.body.remove()', button: { text: 'Go on' } },
  ];
  const host = await PlayerHost.open(page, backend.address, { slides });
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await host.slide.getByRole('button', { name: 'Go on' }).click();
  await host.waitFor('exit');
});

test('nothing that a package has said stays when its learner signs out', async ({ page, context, backend, signIn }) => {
  await signIn();
  const player = await startLesson(page, 'package');
  await player.getByRole('button', { name: "let's go" }).click();
  await player.frameLocator('.slide.active iframe').getByRole('button', { name: 'Next hour' }).click();
  await page.goBack();
  // Everything that the browser keeps for the app's own address, as one text to search in. Other
  // sites are left out, and an address with nothing stored gives an empty text.
  const stored = async () => {
    const { origins } = await context.storageState();
    return JSON.stringify(origins.find(({ origin }) => origin === backend.address) ?? '');
  };
  // What the package said has to be there first, or its absence after signing out would prove
  // nothing. The later check looks for the shorter `cmi.core`, which covers more than the name.
  await expect.poll(stored).toContain('cmi.core.student_name');
  await page.goto('/profile');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect.poll(stored).not.toContain('cmi.core');
});
