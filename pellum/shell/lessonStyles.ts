/** The lesson's own look: colours, theme, style sheet, background and language. */

import { cssUrl } from '@slides/addresses';
import { hasDarkWords } from '@slides/darkWords';
import type { PlayerShellConfig } from '@slides/markup/locals';

function setColors(shell: HTMLElement, { colors }: PlayerShellConfig): void {
  const { text = '', background = '', theme } = colors ?? {};
  if (theme) shell.classList.add(`theme-${theme.replace(/\s/g, '')}`);
  shell.style.color = text;
  shell.style.backgroundColor = background;
  document.body.style.backgroundColor = background;
  shell.classList.toggle('text-dark', hasDarkWords(shell));
}

function setCustomCSS(shell: HTMLElement, { enableCustomCSS, customCSS = '' }: PlayerShellConfig): void {
  const style = shell.querySelector('#custom-css');
  if (style && enableCustomCSS) style.textContent = customCSS;
}

function setBackgroundImage(shell: HTMLElement, { background }: PlayerShellConfig): void {
  const image = background ? cssUrl(background) : '';
  const place = shell.querySelector<HTMLElement>('#slides-background');
  if (place) place.style.backgroundImage = image;
  document.body.style.backgroundImage = image;
}

function initializeHtmlLang({ language = 'en', direction = 'ltr' }: PlayerShellConfig): void {
  document.documentElement.lang = language;
  document.documentElement.dir = direction;
}

export function setGlobalStyles(shell: HTMLElement, config: PlayerShellConfig): void {
  setColors(shell, config);
  setCustomCSS(shell, config);
  setBackgroundImage(shell, config);
  initializeHtmlLang(config);
}
