/*
 * Checks what a phone can do with stored lessons when the connection is gone, flickers, carries no
 * data or breaks off during a download. The helpers list the files in the browser's private file
 * system, so the tests compare what is really on the device and not just what a button says.
 * `storeOne` puts one lesson there and returns its files as the baseline, and `holdFile` stops a
 * download partway. Baselines and held files have to be in place before the download that is meant
 * to stall or fail.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { elsewhere } from './elsewhere';
import { expect, phoneTest as test } from './fixtures';
import { expectFilesToShow, playerOf } from './lessons';

const rowOf = (page: Page, id: string) => page.getByTestId(`card-${id}`);
const downloadOf = (page: Page, id: string) => page.getByTestId(`download-${id}`);

/** The files that the app has stored, with the folders of what they belong to. */
const storedFiles = (page: Page) =>
  page.evaluate(async () => {
    const list = async (folder: FileSystemDirectoryHandle, path: string): Promise<string[]> => {
      // The cast supplies `entries`, which the type of the handle used here does not offer.
      const entries = (folder as unknown as { entries: () => AsyncIterable<[string, FileSystemHandle]> }).entries();
      const files: string[] = [];
      for await (const [name, entry] of entries) {
        // A path grows with each folder on the way down: a file `b.mp3` in folder `a` is listed as
        // `a/b.mp3`.
        if (entry.kind === 'file') files.push(path + name);
        else files.push(...(await list(entry as FileSystemDirectoryHandle, `${path}${name}/`)));
      }
      return files;
    };
    // Without the `create` option a missing folder is an error. An empty list therefore means that
    // the downloads folder exists and holds no files.
    const data = await (await navigator.storage.getDirectory()).getDirectoryHandle('data');
    return list(await data.getDirectoryHandle('downloads'), '');
  });

/** Folders may go while they are being looked through. */
const expectStored = (page: Page, files: string[]) =>
  expect(async () => expect(await storedFiles(page)).toEqual(files)).toPass();

/** Holds this file back until the function that it returns is called. */
async function holdFile(context: BrowserContext, name: string): Promise<() => void> {
  // A promise runs its executor at once, so `release` is already the real resolver when it is
  // returned. The empty function only satisfies the compiler.
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Continuing a request that has meanwhile been cancelled is an error, for example after the line
  // was cut or the page closed. It is swallowed, as it says nothing about the app.
  await context.route(`**/${name}`, (route) => released.then(() => route.continue()).catch(() => undefined));
  return release;
}

/** A lesson of another course is on the device, and the next one is about to come. */
async function storeOne(page: Page) {
  await page.goto('/course/service');
  await downloadOf(page, 'greeting').click();
  await expect(downloadOf(page, 'greeting')).toHaveAccessibleName('Remove');
  // Read only after the button says "Remove", when the download is complete. Callers use this list
  // as the state that must survive.
  const files = await storedFiles(page);
  await page.goto('/course/slide-types');
  return files;
}

/**
 * Opens the lesson by its address, so without a connection the app itself has to start from the
 * device too. An active slide is enough; the lesson is not played to its end.
 */
async function expectToPlay(page: Page, id: string) {
  await page.goto(`/lesson/${id}`);
  await page.getByTestId('start-lesson').click();
  await expect(playerOf(page).locator('.slide.active')).toBeVisible();
}

test('what was stored before an organisation switched downloads off can still be removed', async ({
  page,
  backend,
  signIn,
}) => {
  const { username, user } = await signIn();
  await storeOne(page);
  // Keeps the rest of the learner's settings and changes only the one for downloads, so nothing
  // else can explain a different screen.
  const body = { ...user, ks: { ...user.ks, offlineEnabled: false } };
  await backend.set({ path: '/api/users/sync', username, body });
  await page.goto('/course/service');
  // A lesson that was not stored loses its button, while the stored one keeps it until it is
  // removed.
  await expect(downloadOf(page, 'kind-questions')).toHaveCount(0);
  await downloadOf(page, 'greeting').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  await expect(downloadOf(page, 'greeting')).toHaveCount(0);
  await expectStored(page, []);
});

test('a lesson plays without a connection, and its result arrives once', async ({ page, context, backend, signIn }) => {
  const { username } = await signIn();
  // With this one sound held back the download can't finish, which leaves time to see its
  // progress. The pattern below accepts 40 to 99 percent, so a download that has barely begun does
  // not count.
  const release = await holdFile(context, 'bell.mp3');
  await page.goto('/course/slide-types');
  const button = downloadOf(page, 'to-take-along');
  await expect(button).toHaveAccessibleName('Download');
  await button.click();
  await expect(button).toHaveAccessibleName(/^Downloading [4-9]\d%$/);
  release();
  await expect(button).toHaveAccessibleName('Remove');

  await context.setOffline(true);
  // Restarts the app without a line, so nothing that the page had in memory can help the lesson to
  // play.
  await page.reload();
  await expect(rowOf(page, 'package').getByRole('button').first()).toBeDisabled();
  await rowOf(page, 'to-take-along').getByRole('button').first().click();
  await page.getByTestId('start-lesson').click();
  const player = playerOf(page);
  const slide = player.locator('.slide.active');
  await expectFilesToShow(slide);
  await slide.getByRole('button', { name: 'Continue' }).click();
  await slide.getByRole('button', { name: 'The bell' }).click();
  await slide.getByRole('button', { name: 'Continue' }).click();
  await player.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
  await player.getByRole('button', { name: 'Exit Lesson' }).click();
  await expect(page.getByTestId('lesson-summary')).toContainText('Nice work, you’re done!');
  const results = async () => (await backend.records(username)).filter(({ type }) => type === 'attempt');
  // Nothing may have arrived yet. Otherwise the single result below would not prove that it was
  // kept and sent later.
  expect(await results()).toEqual([]);

  await context.setOffline(false);
  await expect.poll(results).toHaveLength(1);
  await page.goto('/course/slide-types');
  await expect(rowOf(page, 'to-take-along').getByTestId('completed-icon')).toBeVisible();
  await button.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  await expect(button).toHaveAccessibleName('Download');
  await expectStored(page, []);
  // Counted again after another visit to the course and the removal of the lesson, since either
  // could have sent the result a second time.
  expect(await results()).toHaveLength(1);
  // Whoever reads what was seen and chosen finds the lesson's own files, not those of the device.
  const shown = (await backend.records(username)).filter(({ type }) => type === 'slide');
  expect(JSON.stringify(shown)).toContain('/cdn/media/');
  expect(JSON.stringify(shown)).not.toContain('/downloads/');
});

const emptyHome = 'Please make sure you are connected';

/** None of it is on the device. Each with what it shows, and what the learner finds once the line stays away. */
const screens = {
  '/course/service': ['Asking before advising', emptyHome],
  '/course-collection/shop-floor': ['At the till', emptyHome],
  '/game': ['The next prize', emptyHome],
  '/home': ['Good to know again', emptyHome],
  '/awarded-certificates': ['First aid', 'This page can only be accessed online.'],
} as const;

for (const [address, [text, afterwards]] of Object.entries(screens)) {
  test(`${address} stays as it is while the line is gone for a moment`, async ({ page, context, signIn }) => {
    await signIn();
    // Installed before the page is opened, so the timers of the app run on this clock from the
    // start.
    await page.clock.install();
    await page.goto(address);
    const shown = page.getByText(text).first();
    await shown.scrollIntoViewIfNeeded();
    // Marks the element itself, not its text. If the screen were built anew, the same words would
    // come back without the mark.
    await shown.evaluate((element) => element.setAttribute('data-mark', ''));
    // From here on time passes only where it says so.
    await page.clock.pauseAt(Date.now() + 10_000);
    for (const isOnline of [false, true, false]) {
      await context.setOffline(!isOnline);
      // The page must have noticed the change before time moves on, or the four seconds would
      // partly count for the state before.
      await expect.poll(() => page.evaluate(() => navigator.onLine)).toBe(isOnline);
      await page.clock.runFor(4000);
      await expect(page.locator('[data-mark]')).toBeVisible();
      await expect(page.locator('[data-mark]')).toBeInViewport();
    }
    // The last step left the line off. Now time runs freely, and the screen gives way to the
    // message for a lasting loss.
    await page.clock.resume();
    await expect(page.getByText(afterwards)).toBeVisible();
  });
}

test('a line that is lost halfway takes the unfinished lesson, and only that', async ({ page, context, signIn }) => {
  await signIn();
  const before = await storeOne(page);
  await holdFile(context, 'bell.mp3');
  await downloadOf(page, 'to-take-along').click();
  await expect(downloadOf(page, 'to-take-along')).toHaveAccessibleName(/^Downloading [4-9]\d%$/);
  // Shows that part of the new lesson is already on the device. Without this, the comparison below
  // could pass although nothing had to be cleaned up.
  expect((await storedFiles(page)).length).toBeGreaterThan(before.length);
  await context.setOffline(true);
  await expectStored(page, before);
  await expectToPlay(page, 'greeting');
});

test('a full device ends a download, and what was stored before stays whole', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  const { username } = await signIn();
  const before = await storeOne(page);
  // A record that finds no room opens a dialog of its own.
  const records = async () => (await backend.records(username)).filter((record) => 'id' in record);
  await expect.poll(records).toContainEqual(expect.objectContaining({ name: 'open-course', id: 'slide-types' }));
  const { usage } = await page.evaluate(() => navigator.storage.estimate());
  const devtools = await context.newCDPSession(page);
  const { origin } = new URL(page.url());
  // The quota equals what is in use at this moment, so there is no room left for the new lesson.
  await devtools.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: usage });
  // Browsers tidy their databases at any time. That makes some room, but not for this.
  await context.route('**/bell.mp3', (route) => route.fulfill({ body: Buffer.alloc(2_000_000) }));
  await downloadOf(page, 'to-take-along').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  // The button is back at its start, which lets the learner try again.
  await expect(downloadOf(page, 'to-take-along')).toHaveAccessibleName('Download');
  await expectStored(page, before);
  // The app itself doesn't start where nothing at all can be stored.
  await devtools.send('Storage.overrideQuotaForOrigin', { origin });
  // While it is there, the next page takes itself for online.
  await devtools.detach();
  await context.setOffline(true);
  await expectToPlay(page, 'greeting');
});

test('where a signal brings no data, a phone plays what it has stored', async ({ page, context, backend, signIn }) => {
  await signIn();
  await storeOne(page);
  await expect(rowOf(page, 'package').getByRole('button').first()).toBeEnabled();
  const { port } = new URL(backend.address);
  let isDead = true;
  // Matches by port, whatever the host. The variable is read for each request, so setting it to
  // false brings the data back without touching the route. The browser still takes itself for
  // online, as it was not switched off.
  await context.route(`**://*:${port}/**`, (route) => (isDead ? route.abort() : route.continue()));
  await expectToPlay(page, 'greeting');
  isDead = false;
  await page.goto('/course/slide-types');
  await expect(rowOf(page, 'package').getByRole('button').first()).toBeEnabled();
});

/** The road of a lesson, from the list of its course to the next lesson. */
const road = ['before "Start"', 'in a slide', 'while saving', 'at the summary', 'before "Next Lesson"'] as const;

// Two ways to begin and five moments make ten tests, each with its own name.
for (const isRestarted of [true, false]) {
  for (const moment of road) {
    const name = `the line comes back ${moment}${isRestarted ? ', after a restart' : ''}`;
    test(`a stored lesson goes on as the learner left it: ${name}`, async ({ page, context, backend, signIn }) => {
      const learner = await signIn();
      // So that this lesson completes its course.
      await elsewhere(backend, learner).pass('waste-try');
      // Saving takes at least a second and a half, which leaves time for the line to come back in
      // the middle of it.
      await backend.set({ path: '/api/Interactions/batch', username: learner.username, delay: 1500 });
      // Called at each station of the road, but it acts only at the one this test is about. Before
      // that the learner is offline, afterwards online.
      const come = async (at: (typeof road)[number]) => {
        if (at !== moment) return;
        await context.setOffline(false);
        // Chromium 150 doesn't tell a page that it has loaded without a line, and the app takes some seconds to find out.
        await page.evaluate(() => document.dispatchEvent(new Event('online')));
      };
      await page.goto('/course/waste');
      await downloadOf(page, 'waste-know').click();
      await expect(downloadOf(page, 'waste-know')).toHaveAccessibleName('Remove');
      await context.setOffline(true);
      if (isRestarted) await page.reload();
      await rowOf(page, 'waste-know').getByRole('button').first().click();

      const start = page.getByTestId('start-lesson');
      // The lesson has to be open before the line may come back, or it could be loaded from the
      // network instead of the device.
      await expect(start).toBeVisible();
      await come('before "Start"');
      await start.click();
      const player = playerOf(page);
      await player.locator('.slide.active').getByRole('button', { name: "let's go" }).click();
      await come('in a slide');
      await player.locator('.slide.active').getByRole('button', { name: 'Continue' }).click();
      await come('while saving');
      await player.getByRole('button', { name: 'Exit Lesson' }).click();
      const summary = page.getByTestId('lesson-summary');
      await expect(summary).toContainText('Nice work, you’re done!');
      await come('at the summary');
      await summary.getByRole('button', { name: 'Close' }).click();
      await come('before "Next Lesson"');
      const title = page.getByTestId('lessonTitle');
      // Here the summary was closed while still offline, so the learner stays on the finished
      // lesson and goes on by hand. In the other cases the app has moved on by itself.
      if (moment === 'before "Next Lesson"') {
        await expect(title).toHaveText('Where it belongs');
        await page.getByRole('button', { name: 'Next Lesson' }).click();
      }
      await expect(title).toHaveText('Try it out');

      // Turns each record into one word: an attempt into "attempt", a named event into its name.
      // The empty array drops the others.
      const told = async () =>
        (await backend.records(learner.username)).flatMap((record) =>
          record.type === 'attempt' ? 'attempt' : 'name' in record ? record.name : [],
        );
      // Two attempts are right: the one made elsewhere before and the one played here. Each event
      // may be there once, although the line changed on the way.
      for (const record of ['lesson-completed', 'course-completed', 'attempt'])
        await expect
          .poll(async () => (await told()).filter((one) => one === record))
          .toHaveLength(record === 'attempt' ? 2 : 1);
    });
  }
}
