/*
 * Checks which language the texts come in, and that a name with special characters is shown
 * unchanged. The language tests answer requests for catalogues themselves, with made-up labels
 * that name their folder, so a label on the sign-in form tells which catalogue was read. Routes
 * have to be in place before the page is opened.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures';

/** Answers as a deployment that holds these texts beside English: "de/learners-experience" → { common: … }. */
const addCatalogues = (page: Page, catalogues: Record<string, object>) =>
  page.route(/\/locales-\w+\/(?!en\/)/, (route) => {
    // Takes folder and file out of the address: "/locales-x1/de/learners-experience.json" gives
    // "de/learners-experience", the form of the keys in catalogues.
    const [, name = ''] = /locales-\w+\/(.*)\.json/.exec(route.request().url()) ?? [];
    // A catalogue that is not listed is answered with 404, as if the deployment lacked it. English
    // never gets here, because the pattern above leaves out "en/".
    return catalogues[name] ? route.fulfill({ json: catalogues[name] }) : route.fulfill({ status: 404 });
  });

/** A text of the sign-in form, which stays. */
const fieldLabel = (page: Page) => page.locator('label[for="username"]');
const withLabel = (label: string) => ({ claim: { form: { email: { label } } } });

test('an unknown language gives English', async ({ page }) => {
  await page.goto('/?lang=sw');
  await expect(fieldLabel(page)).toHaveText('Email');
  await expect(page.locator('html')).toHaveAttribute('lang', 'en');
});

test('a language asked for in the address stays', async ({ page }) => {
  await addCatalogues(page, { 'de/learners-experience': withLabel('Anmeldename') });
  // The second address names no language, so German can only come from what the first visit left
  // behind.
  for (const address of ['/?lang=de', '/']) {
    await page.goto(address);
    await expect(fieldLabel(page)).toHaveText('Anmeldename');
    await expect(page.locator('html')).toHaveAttribute('lang', 'de');
  }
});

for (const [locale, texts, uiKit] of [
  ['zh-TW', 'zh-tw', 'zh-tw'],
  ['nb-NO', 'no', 'no'],
  ['pt-BR', 'pt', 'pt-BR'],
]) {
  test.describe(`a device that speaks ${locale}`, () => {
    test.use({ locale });

    test(`reads the texts of ${texts}, and of ${uiKit} in the kit`, async ({ page }) => {
      await addCatalogues(page, {
        [`${texts}/learners-experience`]: withLabel(`Name in ${texts}`),
        [`${uiKit}/tq-web-ui`]: { button: { done: `Done in ${uiKit}` } },
      });
      await page.goto('/');
      await expect(fieldLabel(page)).toHaveText(`Name in ${texts}`);
      // Asks the page's own translation function, as no text of the kit is looked for on this
      // form. It does not retry, so it comes after the label has appeared.
      expect(await page.evaluate(() => __l10n.t('button.done', { ns: 'tq-web-ui' }))).toBe(`Done in ${uiKit}`);
    });
  });
}

test('a name with "&" and "<" reads as typed in a plain label, an HTML text and a rich text', async ({ page }) => {
  const name = 'R&D <i>tools</i>';
  await page.goto('/gallery.html');
  await expect(page.getByText(`This course expired on ${name}.`)).toBeVisible();
  for (const sentence of [`you need to complete ${name}.`, `How was ${name}?`]) {
    // The strong element must hold the name and nothing else: escaping twice would show "&amp;",
    // and not escaping would swallow the <i> tags.
    await expect(page.getByText(sentence).locator('strong')).toHaveText(name);
  }
});
