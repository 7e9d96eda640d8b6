import type { Locator, Page } from '@playwright/test';

/** The least contrast that everyone can read, however small the words are. */
const least = 4.5;

interface Words {
  text: string;
  /** Red, green, blue and opacity: from 0 to 1. */
  ink: number[];
  /** In the middle of each line, near its ends and between them. */
  points: [x: number, y: number][];
}

/** Runs in the page that the place is on, which may be a frame. */
function findWords(place: Element): Words[] {
  const opacityOf = (element: Element | null): number =>
    element ? Number(getComputedStyle(element).opacity) * opacityOf(element.parentElement) : 1;
  const pointsOf = (text: Node) => {
    const range = document.createRange();
    range.selectNode(text);
    return [...range.getClientRects()].flatMap(({ left, top, width, height }) =>
      [0.1, 0.5, 0.9].map((share): [number, number] => [left + width * share, top + height / 2]),
    );
  };
  const visibly = { visibilityProperty: true, opacityProperty: true };
  const aside = [
    // What can't be pressed now is pale.
    '[inert], [aria-disabled="true"], .disabled, .game-count-down :is(.game-menu, .game-tiles, .game-stepper)',
    // After the verdict, so is what was wrong.
    ':is(.slide-chat, .slide-multiple-choice-game).state-complete .answer-wrong, .slide-ratio.state-complete .incorrect',
    '.is-wrong :is(.dial-knob-input, .slider-knob-input)',
    // The wheel of a number shows one digit at a time.
    '.screen-reader, .number-picker-nums, svg',
  ].join();
  return [...place.querySelectorAll<HTMLElement>('*')].flatMap((element) => {
    const texts = [...element.childNodes].filter((node) => node instanceof Text && node.data.trim());
    if (!texts.length || element.closest(aside) || !element.checkVisibility(visibly)) return [];
    const [red = 0, green = 0, blue = 0, alpha = 1] = (getComputedStyle(element).color.match(/[\d.]+/g) ?? []).map(
      Number,
    );
    const isOnTop = ([x, y]: [number, number]) => element.contains(document.elementFromPoint(x, y));
    const ink = [red / 255, green / 255, blue / 255, alpha * opacityOf(element)];
    return { text: element.textContent?.trim() ?? '', ink, points: texts.flatMap(pointsOf).filter(isOnTop) };
  });
}

/** Compares words with what a picture without them shows in their places. Runs in any page. */
async function findPale({ picture, words, least }: { picture: string; words: Words[]; least: number }) {
  const image = await createImageBitmap(await (await fetch(picture)).blob());
  const context = new OffscreenCanvas(image.width, image.height).getContext('2d') as OffscreenCanvasRenderingContext2D;
  context.drawImage(image, 0, 0);
  const luminance = (color: number[]) => {
    const [red = 0, green = 0, blue = 0] = color.map((c) => (c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4));
    return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
  };
  return words.flatMap(({ text, ink, points }) => {
    const [, , , opacity = 1] = ink;
    const contrasts = points.map(([x, y]) => {
      const ground = [...context.getImageData(x, y, 1, 1).data].slice(0, 3).map((c) => c / 255);
      const drawn = ground.map((c, i) => c + ((ink[i] ?? 0) - c) * opacity);
      const [dark = 0, light = 0] = [luminance(ground), luminance(drawn)].sort((one, other) => one - other);
      return (light + 0.05) / (dark + 0.05);
    });
    const worst = Math.min(...contrasts);
    return worst < least ? [`"${text.slice(0, 24)}" has a contrast of ${worst.toFixed(1)}`] : [];
  });
}

/**
 * Words are gone, whatever goes on below no longer fades out, everything can be found by its place, and nothing is on its
 * way any more. A dial's mask is its shape.
 */
const bare = `
  * { -webkit-text-fill-color: transparent !important; pointer-events: auto !important }
  *, *::before, *::after { transition: none !important; animation-delay: 0s !important; animation-duration: 0s !important }
  :not(.dial-ring) { mask-image: none !important }
  canvas { pointer-events: none !important }`;

/** The words in a place that are too pale for what really is behind them: a picture, too. */
export async function paleWords(page: Page, place: Locator): Promise<string[]> {
  const setLooks = (rules: string) =>
    place.evaluate((_, text) => {
      const sheet = new CSSStyleSheet();
      sheet.replaceSync(text);
      document.adoptedStyleSheets = [sheet];
    }, rules);
  await setLooks(bare);
  const words = await place.evaluate(findWords);
  const picture = `data:image/png;base64,${(await page.screenshot()).toString('base64')}`;
  await setLooks('');
  return page.evaluate(findPale, { picture, words, least });
}
