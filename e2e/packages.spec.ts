import type { FrameLocator, Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { playerOf, startLesson } from './lessons';
import { PlayerHost } from './playerHost';

const list = { type: 'list', title: 'Over', list: [] };

test('a package that was left half done goes on from there, and reports its score', async ({ page, backend }) => {
  const scorm = { type: 'scorm', package: 'scorm/scorm.zip' };
  const host = await PlayerHost.open(page, backend.address, { slides: [scorm, list], name: 'Zoë' });
  const content = host.slide.frameLocator('iframe');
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
  expect(results.at(-1)).toMatchObject({ score: 0.5, isCompleted: false });
  expect(results.at(-1)).not.toHaveProperty('correct');

  const kept = records.find((record) => 'isLessonUserState' in record);
  const userState = (kept as { state: Record<string, unknown> }).state;
  const later = await PlayerHost.open(page, backend.address, { slides: [scorm, list], userState });
  await expect(later.slide.frameLocator('iframe').getByText('this is hour 3 of 5.')).toBeVisible();
});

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
    page.on('dialog', (dialog) => dialog.accept());
    const player = await startLesson(page, 'package');
    await player.getByRole('button', { name: "let's go" }).click();
    const content = player.frameLocator('.slide.active iframe');
    for (const hour of [2, 3]) {
      await content.getByRole('button', { name: 'Next hour' }).click();
      await expect(content.getByText(`this is hour ${hour}`)).toBeVisible();
    }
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

test('the service tells how far an AICC package is', async ({ page, backend }) => {
  const service = `${backend.address}/api/aicc`;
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
  await expect(host.slide.frameLocator('iframe').getByText('Told')).toBeVisible();
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(host.slide.getByRole('heading', { name: 'Over' })).toBeVisible();
  const results = (await host.payloads('interaction')).filter((record) => 'isAiccAttempt' in record);
  expect(results).toMatchObject([{ isCompleted: false }, { isCompleted: true, score: 0.8 }]);
});

test('a missing package leaves a way on, and a page can not run code in the player', async ({ page, backend }) => {
  const slides = [
    { type: 'scorm', package: 'scorm/gone.zip', button: { position: 'None' } },
    { type: 'url', url: 'javascript:parent.document.body.remove()', button: { text: 'Go on' } },
  ];
  const host = await PlayerHost.open(page, backend.address, { slides });
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await host.slide.getByRole('button', { name: 'Go on' }).click();
  await host.waitFor('exit');
});
