/** The lesson's own look: colours, theme, style sheet, background and language. */

import { contrastOf, lookOf } from '@slides/look';
import type { PlayerShellConfig } from '@slides/markup/locals';

/** Below this mean of red, green and blue, words count as dark for the style sheets that lessons bring. */
const darkest = 0.3;

function hasDarkWords(shell: HTMLElement): boolean {
  const [red = 0, green = 0, blue = 0] = (getComputedStyle(shell).color.match(/[\d.]+/g) ?? []).map(Number);
  return (red + green + blue) / 3 / 255 < darkest;
}

/** With less contrast, words couldn't be read any more on the tints of their ground. */
const TINTABLE = 6;

/**
 * What is marked on the lesson's ground stands out from it: in `--seen-blue` what the learner does, in `--seen-green` what is
 * right, in `--seen-gold` the time. On a ground of its own colour, a mark takes that of the words.
 */
function setMarks(shell: HTMLElement, ground: string): void {
  const tokens = getComputedStyle(shell);
  for (const name of ['blue', 'green', 'gold']) {
    const isSeen = (token: string) => contrastOf(tokens.getPropertyValue(token).trim(), ground) >= 3;
    const seen = [`--${name}`, `--${name}-deep`].find(isSeen);
    shell.style.setProperty(`--seen-${name}`, seen ? `var(${seen})` : 'currentColor');
  }
  const isButtonSeen = contrastOf(tokens.getPropertyValue('--blue').trim(), ground) > 1.5;
  shell.style.setProperty('--button-edge', isButtonSeen ? 'transparent' : 'var(--navy)');
}

function setColors(shell: HTMLElement, config: PlayerShellConfig): void {
  const { text, ground, picture, isLight } = lookOf(config);
  const theme = config.colors?.theme?.replace(/\s/g, '');
  if (theme) shell.classList.add(`theme-${theme}`);
  shell.style.color = text;
  shell.style.backgroundColor = ground;
  document.body.style.backgroundColor = ground;
  shell.classList.toggle('text-dark', hasDarkWords(shell));
  shell.classList.toggle('on-light', isLight);
  shell.classList.toggle('low-contrast', contrastOf(text, ground) < TINTABLE);
  setMarks(shell, ground);
  const place = shell.querySelector<HTMLElement>('#slides-background');
  if (place) place.style.backgroundImage = picture;
  document.body.style.backgroundImage = picture;
}

function setCustomCSS(shell: HTMLElement, { enableCustomCSS, customCSS = '' }: PlayerShellConfig): void {
  const style = shell.querySelector('#custom-css');
  if (style && enableCustomCSS) style.textContent = customCSS;
}

function initializeHtmlLang({ language = 'en', direction = 'ltr' }: PlayerShellConfig): void {
  document.documentElement.lang = language;
  document.documentElement.dir = direction;
}

export function setGlobalStyles(shell: HTMLElement, config: PlayerShellConfig): void {
  setColors(shell, config);
  setCustomCSS(shell, config);
  initializeHtmlLang(config);
}
