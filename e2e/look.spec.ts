/*
 * Checks the look of the app where the address, the page's language or the browser's text size
 * changes it. Nothing is compared with stored pictures: the tests read computed styles, boxes and
 * the state of document.fonts in the page. Text size is set through a CDP session, which needs a
 * Chromium browser. The last group opens the gallery before each of its tests, so a language set
 * on the document in one does not reach the next.
 */
import { expect, test } from './fixtures';

test('an address chooses the colour scheme, and the browser keeps it', async ({ page }) => {
  const view = page.locator('#route-view-login');
  await page.goto('/login');
  await expect(view).toHaveCSS('background-color', 'rgb(255, 255, 255)');
  await page.goto('/login?theme=ks-dark');
  await expect(view).toHaveCSS('background-color', 'rgb(21, 22, 30)');
  // This address names no theme, so the dark colour can only come from what the browser kept.
  await page.goto('/login');
  await expect(view).toHaveCSS('background-color', 'rgb(21, 22, 30)');
});

test('a stray "%" in a cookie or the address does not stop the start', async ({ page, context, baseURL }) => {
  // Neither "100%" nor "%zz" is a valid escape, and decodeURIComponent throws on both.
  await context.addCookies([
    { name: 'other', value: '100%', url: baseURL },
    { name: 'ks-lms:theme', value: '%zz', url: baseURL },
  ]);
  await page.goto('/login?name=100%');
  await expect(page.getByTestId('login-form')).toBeVisible();
});

test('an Arabic sentence runs from right to left, in a layout that stays', async ({ page }) => {
  await page.goto('/login?lang=ar');
  const title = page.getByRole('heading');
  await expect(title).toContainText('تسجيل');
  await expect(page.locator('#start-form')).toBeHidden();
  const places = await title.evaluate((element) => {
    const range = document.createRange();
    // Offsets of a range count characters only inside a text node; in an element they would count
    // its children.
    const text = document.createTreeWalker(element, NodeFilter.SHOW_TEXT).nextNode() ?? element;
    // A range around a single character gives that letter's place on the screen. From right to
    // left, the second letter lies left of the first.
    const leftOf = (at: number) => {
      range.setStart(text, at);
      range.setEnd(text, at + 1);
      return range.getBoundingClientRect().left;
    };
    return { first: leftOf(0), second: leftOf(1), line: element.getBoundingClientRect().left };
  });
  expect(places.second).toBeLessThan(places.first);
  const { x = 0 } = (await page.getByTestId('input-username').boundingBox()) ?? {};
  // Heading and field still begin at nearly the same left edge, so the layout has not been
  // mirrored along with the text.
  expect(Math.abs(x - places.line)).toBeLessThan(16);
});

test("fields, buttons and boxes grow with the browser's text size", async ({ page }) => {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  await page.goto('/gallery.html');
  // At a text size of 32 px, 80 px is 2.5 times the text and 32 px is once. Heights fixed in
  // pixels would not reach these values.
  const heights = { input: 80, 'icon-button': 80, 'checkbox-visible': 32 };
  for (const [testId, height] of Object.entries(heights)) {
    await expect(page.getByTestId(testId).first()).toHaveCSS('height', `${height}px`);
  }
});

/** Rows of cards and tabs go on beyond the edge, and show no bar. */
const widerThanTheirPlace = () =>
  [...document.querySelectorAll('main *')]
    .filter((element) => {
      // Runs inside the page, so it can use nothing from this module. Both widths are rounded to
      // whole pixels, hence the one pixel of slack.
      const { overflowX, scrollbarWidth } = getComputedStyle(element);
      return overflowX === 'auto' && scrollbarWidth !== 'none' && element.scrollWidth > element.clientWidth + 1;
    })
    .map((element) => `${element.className}: ${element.scrollWidth} px in ${element.clientWidth}`);

test('large text has room on a small phone', async ({ page, signIn }) => {
  await signIn({ user: { firstName: 'Maximiliane-Konstantina', lastName: 'Papadopoulou-Whitfieldhausen' } });
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  await page.setViewportSize({ width: 320, height: 568 });
  const rankings = ['/leaderboard/season-ranking', '/leaderboard/shop-ranking'];
  const others = ['/submission/say-it-back/post/umbrella', '/practical-assessment-results', '/profile'];
  for (const path of [...rankings, ...others]) {
    await page.goto(path);
    await page.waitForLoadState('networkidle');
    // A soft check lets the remaining pages be measured too, and the list names each element that
    // is too wide.
    expect.soft(await page.evaluate(widerThanTheirPlace), path).toEqual([]);
  }
});

test('words are drawn in the font of the app', async ({ page }) => {
  await page.goto('/login');
  const loadedWeights = () =>
    page.evaluate(() => [...document.fonts].filter(({ status }) => status === 'loaded').map(({ weight }) => weight));
  // A browser fetches a font when text needs it, so a loaded weight is one that the page uses.
  // Further weights may be there as well.
  await expect.poll(loadedWeights).toEqual(expect.arrayContaining(['400', '500', '600']));
});

test.describe('in the gallery', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('/gallery.html');
    await expect(page.getByRole('heading', { name: 'Texts' })).toBeVisible();
  });

  // This browser has no dictionaries, and so shows no hyphens.
  test('long words break as the language of the page does', async ({ page }) => {
    await expect(page.getByRole('heading', { name: 'Texts' })).toHaveCSS('hyphens', 'auto');
  });

  test('every font file loads', async ({ page }) => {
    const broken = await page.evaluate(async () => {
      // Hebrew letters come from the device, which may have none.
      const faces = [...document.fonts].filter(({ unicodeRange }) => !/U\+0?590/i.test(unicodeRange));
      // A file that fails rejects its promise. allSettled waits for the rest all the same, and the
      // status then tells which ones are broken.
      await Promise.allSettled(faces.map((face) => face.load()));
      return faces
        .filter(({ status }) => status !== 'loaded')
        .map(({ family, weight, style, unicodeRange }) => `${family} ${weight} ${style} ${unicodeRange}`);
    });
    expect(broken).toEqual([]);
  });

  test('a Hebrew page has a font of its own, but the signs keep theirs', async ({ page }) => {
    await page.evaluate(() => {
      document.documentElement.lang = 'he';
    });
    const sign = page.locator('.icon').first();
    await expect(page.getByRole('heading', { name: 'Texts' })).toHaveCSS('font-family', /^Arial/);
    // The sign is drawn by the ::before of its element, so the font is read from there.
    expect(await sign.evaluate((element) => getComputedStyle(element, '::before').fontFamily)).toMatch(/^icons/);
  });

  test('Khmer headings have room for the signs around their letters', async ({ page }) => {
    const heading = page.getByRole('heading', { level: 3 }).first();
    const lineHeight = () =>
      heading.evaluate((element) => {
        const style = getComputedStyle(element);
        // As a ratio, the result does not depend on the size of the heading: 36 px of line for 24
        // px of text gives 1.5.
        return Number.parseFloat(style.lineHeight) / Number.parseFloat(style.fontSize);
      });
    expect(await lineHeight()).toBeLessThan(1.5);
    await page.evaluate(() => {
      document.documentElement.lang = 'km';
    });
    expect(await lineHeight()).toBeCloseTo(1.5);
  });

  test('the rules of a component win over the properties of its box', async ({ page }) => {
    await expect(page.getByTestId('restyled')).toHaveCSS('padding', '24px');
  });
});
