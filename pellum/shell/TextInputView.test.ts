/*
 * Follows one unfinished answer through three openings of the text input. Typed but never closed,
 * it comes back in the second; closing that one hands it to the slide, so the third begins with
 * the slide's own value.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { i18n } from '../phrases/PlayerI18n';
import { TextInputView } from './TextInputView';
import { textInputTemplate } from './templates';

test('an answer that nobody has ended goes on in the next opening, and starts from the slide once it is done', () => {
  const onDone = vi.fn();
  const open = (value: string) => {
    const place = document.createElement('div');
    place.innerHTML = textInputTemplate({ i18n });
    const view = new TextInputView(place.firstElementChild as HTMLElement);
    onTestFinished(() => view.destroy());
    view.ask('why', { prompt: 'Why?', limit: 100, least: 10, value, onDone });
    // The pattern also matches non-breaking spaces, so the figures compare as plain text.
    const figures = () => place.querySelector('#text-input-count')?.textContent?.replace(/\s/g, ' ');
    return { view, figures, area: place.querySelector('textarea') as HTMLTextAreaElement };
  };
  const { area, figures } = open('');
  area.value = 'Because';
  area.dispatchEvent(new Event('input', { bubbles: true }));
  const next = open('');
  expect(next.area.value).toBe('Because');
  // These are the figures of the first view: 7 characters written, 10 needed.
  expect(figures()).toContain('7 / min (10)');
  next.view.close();
  expect(onDone).toHaveBeenCalledExactlyOnceWith('Because');
  expect(open('Because of that').area.value).toBe('Because of that');
});
