/*
 * Swaps the page's texts for font elements in capitals, as a translating browser does, lets React
 * render over them, and reads from the text content whether the page still follows. Each change
 * runs with both ways of swapping, and each step waits for the observer before the next one relies
 * on it.
 */
import { render } from '@testing-library/react';
import { Fragment, type ReactNode } from 'react';
import { expect, test } from 'vitest';
import { followBrowserTranslation } from './browserTranslation';

const inPlace = (text: Text, font: HTMLElement) => text.replaceWith(font);
/**
 * The font's record has no removed node here: the observer finds the text as nextSibling, without
 * a parent by then.
 */
const beforeIt = (text: Text, font: HTMLElement) => {
  text.before(font);
  text.remove();
};

/** In capitals, so that it shows what was translated and what wasn't. */
function translate(page: Element, put: typeof inPlace) {
  const words = document.createTreeWalker(page, NodeFilter.SHOW_TEXT);
  const texts: Text[] = [];
  // Collected first: a walker whose current node has left the page finds no next one.
  while (words.nextNode()) texts.push(words.currentNode as Text);
  for (const text of texts) {
    // In the second round, only what React has written or added since is still to be translated.
    if (text.parentElement?.nodeName === 'FONT') continue;
    const font = document.createElement('font');
    font.textContent = text.data.toUpperCase();
    put(text, font);
  }
}

const changes: [what: string, before: ReactNode, after: ReactNode, shown: string][] = [
  ['a text changes', ['one ', 'two'], ['one ', 'three'], 'ONE three'],
  ['a text goes', [<b key="b">bold</b>, 'one ', 'two'], [<b key="b">bold</b>, null, 'two'], 'BOLDTWO'],
  ['something comes before a text', [null, 'one'], [<b key="b">bold </b>, 'one'], 'bold ONE'],
  [
    'texts change places',
    ['one ', 'two ', 'three '].map((text) => <Fragment key={text}>{text}</Fragment>),
    ['three ', 'one ', 'two '].map((text) => <Fragment key={text}>{text}</Fragment>),
    'THREE one two ',
  ],
];

for (const put of [inPlace, beforeIt]) {
  test.each(changes)(
    `a page that the browser has translated (${put.name}) shows that %s`,
    async (_, before, after, shown) => {
      const { container, rerender } = render(<p>{before}</p>);
      followBrowserTranslation(container);
      translate(container, put);
      await Promise.resolve();
      rerender(<p>{after}</p>);
      await Promise.resolve();
      expect(container.textContent).toBe(shown);
      // What has come is translated, too, and React goes on with it.
      translate(container, put);
      await Promise.resolve();
      expect(container.textContent).toBe(shown.toUpperCase());
      rerender(<p>{before}</p>);
      rerender(<p />);
      expect(container.textContent).toBe('');
    },
  );
}
