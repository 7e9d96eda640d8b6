import type { KeyboardEvent } from 'react';

const pressWithKey = (event: KeyboardEvent<HTMLElement>) => {
  if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
  event.preventDefault();
  event.currentTarget.click();
};

/** For an element that takes clicks and is no link or button of its own. */
export const asButton = { role: 'button', tabIndex: 0, onKeyDown: pressWithKey };
