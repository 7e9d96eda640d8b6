/*
 * Checks practical assessments on a phone: the code that an assessor scans, and the search in the
 * list of results. The code is read from its pixels rather than from the markup, so a wrong or
 * unreadable picture fails the test. The search test makes the first reply late on purpose, to see
 * that an old answer does not replace a newer one.
 */
import type { Locator, Request } from '@playwright/test';
import decodeQR from 'qr/decode.js';
import { expect, test } from './fixtures';

const phone = { width: 390, height: 844 };

/** What a camera reads there. */
async function scan(code: Locator): Promise<string> {
  // The browser itself decodes the PNG on a canvas, so the test needs no image library. The
  // pixels, four numbers each, travel back as a plain array and become a `Uint8ClampedArray` again
  // for the decoder.
  const picture = `data:image/png;base64,${(await code.screenshot()).toString('base64')}`;
  const { width, height, data } = await code.page().evaluate(async (address) => {
    const image = Object.assign(new Image(), { src: address });
    await image.decode();
    const context = new OffscreenCanvas(image.width, image.height).getContext(
      '2d',
    ) as OffscreenCanvasRenderingContext2D;
    context.drawImage(image, 0, 0);
    const { width, height, data } = context.getImageData(0, 0, image.width, image.height);
    return { width, height, data: [...data] };
  }, picture);
  return decodeQR({ width, height, data: Uint8ClampedArray.from(data) });
}

/** A camera tries until it can read. */
const expectToScan = (code: Locator, text: string | RegExp) =>
  expect(async () => expect(await scan(code)).toMatch(text)).toPass();

test('an assessor scans the code of this learner and this task, never of the one before', async ({
  page,
  signIn,
  backend,
}) => {
  await page.setViewportSize(phone);
  const { id, username } = await signIn();
  await page.goto('/practical-assessment/ladder-check');
  const code = page.getByTestId('qr-code');
  await expect(code).toBeVisible();
  // The `$` matters: nothing may follow the id of this learner. The question mark is escaped
  // twice, once for the template and once for the expression.
  await expectToScan(code, new RegExp(`/practical-assessments/ladder-check\\?learnerId=${id}$`));
  await page.getByText('Try Again').click();
  await expect(page.getByText('Nine of ten.')).toBeVisible();

  // Loses the first request only, so the screen offers "Retry" and the second attempt gets
  // through.
  await backend.set({ path: '/api/observations/closing-alone/results', username, lost: 'request', times: 1 });
  // Goes through the router instead of loading a page, so whatever the app still holds of the task
  // before could show up here.
  await page.evaluate(() => __router.navigate('observation', { id: 'closing-alone' }));
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByTestId('observation-title')).toHaveText(/^Closing the shop alone/);
  await expectToScan(code, '/practical-assessments/closing-alone?');
});

test('results are those of the last letters, whichever reply comes last', async ({ page, signIn, backend }) => {
  await page.setViewportSize(phone);
  const { username } = await signIn();
  await page.goto('/practical-assessment-results');
  const titles = page.getByRole('heading', { level: 2 });
  await expect(titles).toHaveCount(10);
  await titles.last().scrollIntoViewIfNeeded();
  await expect(titles).toHaveCount(14);

  const asked: Request[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().endsWith('/api/observations/results')) asked.push(request);
  });
  const terms = () => asked.map((request) => request.postDataJSON().searchTerm);
  // Holds back the first reply for three seconds; the second search is answered at once.
  await backend.set({ path: '/api/observations/results', username, delay: 3000, times: 1 });
  const field = page.getByRole('textbox');
  await field.pressSequentially('shelf');
  // The first search has to be on its way before the field changes, or there would be no late
  // reply to test. Five key presses make one request.
  await expect.poll(terms).toEqual(['shelf']);
  await field.fill('ladder');
  await expect(titles).toHaveText(['Ladder check before the shift']);
  // Its late reply has come, or nobody waits for it.
  await asked[0]?.response();
  await expect(titles).toHaveText(['Ladder check before the shift']);
  expect(terms()).toEqual(['shelf', 'ladder']);
  await page.getByTestId('submission-card-item-ladder-2').click();
  await expect(page).toHaveURL(/ladder-2$/);
  await page.goBack();
  await expect(field).toHaveValue('ladder');
  await expect(titles).toHaveText(['Ladder check before the shift']);

  // The way out of the search is there while somebody is in it.
  await field.focus();
  await page.getByRole('button', { name: 'Clear', exact: true }).click();
  await page.getByRole('button', { name: 'Filters (2)' }).click();
  // One of the two active filters is taken away, so the button goes from "Filters (2)" to "Apply
  // (1)". The search is cleared by then, so the single title is the work of the remaining filter.
  await page.getByText('Passed', { exact: true }).last().click();
  await page.getByRole('button', { name: 'Apply (1)' }).click();
  await expect(titles).toHaveText(['Ladder check before the shift']);
});
