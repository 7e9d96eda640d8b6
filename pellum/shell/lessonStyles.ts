/** The lesson's own look: colours, theme, style sheet, background and language. */

import { lookOf } from '@slides/look';
import type { PlayerShellConfig } from '@slides/markup/locals';

/** Below this mean of red, green and blue, words count as dark for the style sheets that lessons bring. */
const darkest = 0.3;

function hasDarkWords(shell: HTMLElement): boolean {
  const [red = 0, green = 0, blue = 0] = (getComputedStyle(shell).color.match(/[\d.]+/g) ?? []).map(Number);
  return (red + green + blue) / 3 / 255 < darkest;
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
