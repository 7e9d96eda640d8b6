/*
 * Renders the title slide with and without the setting that asks for an exit, and with an empty
 * button text. The expected labels are the translation keys themselves.
 */
import { expect, test } from 'vitest';
import { render } from '../testing';
import { titleTemplate } from './template';

test('a way out of the lesson is offered only where there is one, and the way on has a name', () => {
  const data = { title: 'Welcome', buttonText: 'Start', exitButton: true };
  const within = render(titleTemplate, data, { contextRequiresExitButton: true });
  expect(within.querySelector('.slide-footer .btn-exit')?.textContent).toBe('menu.exit');
  const preview = render(titleTemplate, data);
  // The data has no subtitle, so there must be no h3 either.
  expect(preview.querySelector('.slide-footer, h3')).toBeNull();
  expect(preview.querySelector('.btn-next')?.textContent).toBe('Start');
  const unnamed = render(titleTemplate, { ...data, buttonText: '' });
  expect(unnamed.querySelector('.btn-next')?.textContent).toBe('buttons.continue');
});
