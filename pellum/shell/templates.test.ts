/*
 * Parses the markup of the header, the menu and the stars into a detached element and reads back
 * its buttons, attributes and text. Config and start options pass through `getExtraConfig` first,
 * so the menu cases cover the flags derived there together with the template that reads them.
 */
import type { Slide } from '@slides/lesson';
import { expect, test } from 'vitest';
import { getExtraConfig, type ShellStartOptions } from '../lesson/shellOptions';
import { i18n } from '../phrases/PlayerI18n';
import { lessonHeaderTemplate, lessonMenuTemplate, starsEarned } from './templates';

/**
 * `exit` stands last because `pageTotal` looks for it only there.
 */
const slides = ['title', 'list', 'list', 'list', 'exit'].map((type, i): Slide => ({ id: String(i), type, data: {} }));

/**
 * The title holds an unclosed tag: if it were written unescaped, `<b>` would vanish from the
 * heading's text.
 */
function draw(template: typeof lessonMenuTemplate, config: object = {}, page: ShellStartOptions = {}) {
  const place = document.createElement('div');
  place.innerHTML = template({ ...getExtraConfig({ ...page, slides, config }), i18n, title: 'A <b>lesson' });
  return place;
}

const [resume, back, restart, leave] = ['Resume', 'Review last slide', 'Restart lesson', 'Exit lesson'];

// Each row gives the config, the start options and the labels expected, in their order from top to
// bottom.
test.each([
  ['a lesson', {}, {}, [resume, back, restart, leave]],
  ['a lesson with a pass mark', { minimumScore: 80 }, {}, [resume, leave]],
  ['a quiz', { isQuiz: true, minimumScore: 80 }, {}, [resume, 'Exit quiz']],
  ['a public preview', { minimumScore: 80 }, { public: true }, [resume, 'Continue']],
  [
    'a preview of a lesson that insists',
    { contextRequiresExitButton: true, minimumScore: 8 },
    { public: true },
    [resume, leave],
  ],
  ['a package', { minimumScore: 80 }, { scorm: true }, [resume, 'Continue']],
  ['a package with a way out', { minimumScore: 80, hasScormExitButton: true }, { scorm: true }, [resume, leave]],
])('the menu of %s', (_page, config, page, buttons) => {
  const menu = draw(lessonMenuTemplate, config, page);
  expect([...menu.querySelectorAll('button')].map((button) => button.textContent)).toEqual(buttons);
});

test('the card that closes a quiz is not counted as a page', () => {
  // The page count is the first `aria-hidden` element of the header; an icon placed before it
  // would be found instead.
  const count = (config: object) => draw(lessonHeaderTemplate, config).querySelector('[aria-hidden]')?.textContent;
  expect([count({}), count({ isQuiz: true })]).toEqual(['1 / 5', '1 / 4']);
  const total = draw(lessonMenuTemplate, { isQuiz: true }).querySelector('[data-total]');
  expect(total?.getAttribute('data-total')).toBe('4');
  expect(draw(lessonHeaderTemplate).querySelector('h1')?.textContent).toBe('A <b>lesson');
});

test('nine stars are drawn at most, and all are counted', () => {
  const place = document.createElement('div');
  // Ten of twelve are complete, so all nine drawn stars are active while the text still says 10.
  place.innerHTML = starsEarned({ stars: Array.from({ length: 12 }, (_, i) => ({ complete: i < 10 })), i18n });
  expect(place.querySelectorAll('.star.active.bunched')).toHaveLength(9);
  expect(place.textContent).toContain('You earned 10 out of 12 stars');
});
