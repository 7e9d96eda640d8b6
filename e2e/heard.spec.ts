import { expect, test } from './fixtures';
import { PlayerHost } from './playerHost';

const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** Each slide with what is pressed there, by its name, and the words that are heard then. */
const slides: { slide: { type: string; [field: string]: unknown }; heard: [press: string, words: string][] }[] = [
  {
    slide: { type: 'multiple-choice-game', answers: [{ content: 'Red' }, { content: 'Blue', correct: true }] },
    heard: [['Red', 'pressed']],
  },
  {
    slide: {
      type: 'multiple-choice-game',
      reject: true,
      answers: [{ content: 'Red' }, { content: 'Blue', correct: true }],
    },
    heard: [
      ['Red', 'Incorrect'],
      ['Blue', 'pressed'],
    ],
  },
  {
    slide: {
      type: 'number-picker',
      title: 'It costs $12',
      number: { prefix: '$', initial: 10 },
      answer: { value: 12 },
    },
    heard: [
      ['+1', '$11'],
      ['−10', '$1'],
    ],
  },
  {
    slide: { type: 'number-sentence', title: 'We sold ##', numbers: [{ number: 5 }, { number: 10, correct: true }] },
    heard: [
      ['+', '5'],
      ['+', '10'],
    ],
  },
  {
    slide: {
      type: 'connect',
      pairs: [
        { left: 'Tea', right: 'Cup' },
        { left: 'Soup', right: 'Bowl' },
      ],
    },
    heard: [
      ['Tea', 'pressed'],
      ['Bowl', 'Tea: Bowl'],
    ],
  },
  {
    slide: {
      type: 'categorise',
      buttonText: 'A can',
      categories: [{ text: 'Metal', correct: true }, { text: 'Glass' }],
    },
    heard: [
      ['A can', 'Metal'],
      ['Glass', 'A can, A can: Glass'],
    ],
  },
  {
    slide: { type: 'drag-to-match', list: [{ image: `<img src="${picture}" alt="A lamp">`, name: 'Moth' }] },
    heard: [
      ['A lamp', 'Moth'],
      ['Moth', 'A lamp, A lamp: Moth'],
    ],
  },
  {
    slide: { type: 'missing-word', title: 'Lift with your legs', words: ['legs', 'back'] },
    heard: [
      ['back', '1 / 1'],
      ['1 / 1', 'legs, back: 1 / 1'],
      ['legs', '1 / 1, back'],
      ['1 / 1, back', 'back, legs: 1 / 1, back: taken back'],
    ],
  },
  {
    slide: { type: 'construct', title: 'So it is', words: ['So'] },
    heard: [
      ['o', 'Incorrect'],
      ['S', 'o, S: 1 / 2'],
    ],
  },
  {
    slide: { type: 'construct-sentence', title: 'We care' },
    heard: [
      ['care', 'pressed, care: 1 / 1'],
      ['We', 'pressed, We: 2 / 2'],
      ['care', 'not pressed, care: taken back'],
    ],
  },
  {
    slide: { type: 'strikeout', title: 'Lock the door', words: [{ replaces: 'door', incorrect: 'window' }] },
    heard: [
      ['Lock', 'Incorrect'],
      ['window', 'pressed'],
    ],
  },
  {
    // Only words have vowels.
    slide: { type: 'find-a-word', words: ['Auto'] },
    heard: [
      ['A', 'pressed'],
      ['U', 'Incorrect'],
      ['A', 'pressed'],
      ['O', 'pressed, Auto: Correct'],
    ],
  },
  {
    slide: { type: 'tap-in-order', list: [picture, picture] },
    heard: [
      ['2', 'pressed, 1 / 2'],
      ['2', 'not pressed, taken back'],
    ],
  },
];

/** From now on, all that screen readers say after a press: what has the focus now, the state of what had it, and messages. */
function listen(): void {
  const heard: (string | undefined)[] = [];
  let focused: EventTarget | null;
  let pressed: EventTarget | null;
  const note = ({ target }: Event) => {
    pressed = target;
  };
  document.addEventListener('keydown', note, { capture: true });
  document.addEventListener('focusin', ({ target }) => {
    const element = target as HTMLElement;
    // What has been moved gets the focus back.
    if (target !== focused) heard.push(element.ariaLabel ?? (element.textContent || element.querySelector('img')?.alt));
    focused = target;
  });
  Object.assign(globalThis, { heard });
  const watch = (changes: MutationRecord[]) => {
    for (const { type, target, addedNodes, oldValue } of changes) {
      const element = target as HTMLElement;
      const isPressed = element.ariaPressed === 'true';
      if (type === 'childList') {
        const region = element.closest('[aria-live=polite]:not(.slide-footer)');
        if (region) heard.push(...[...addedNodes].map(({ textContent }) => textContent ?? ''));
      } else if (element === pressed && element === focused && isPressed !== (oldValue === 'true')) {
        heard.push(isPressed ? 'pressed' : 'not pressed');
      }
    }
  };
  const states = { attributes: true, attributeFilter: ['aria-pressed'], attributeOldValue: true };
  new MutationObserver(watch).observe(document, { subtree: true, childList: true, ...states });
}

test('what was chosen, moved, filled in or refused is heard', async ({ page, backend }) => {
  const host = await PlayerHost.open(page, backend.address, {
    slides: slides.map(({ slide }) => ({ title: 'Which?', ...slide })),
  });
  const frame = host.player.locator('body');
  await frame.evaluate(listen);
  for (const [i, { slide, heard }] of slides.entries()) {
    await host.send('subscribe:event:goToPage', i);
    await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText(String(i + 1));
    await expect(host.slide).toHaveClass(/state-(prompt|touched)/);
    for (const [name, words] of heard) {
      await host.slide.getByRole('button', { name, exact: true }).first().focus();
      await frame.evaluate(() => Reflect.get(globalThis, 'heard').splice(0));
      await page.keyboard.press('Enter');
      const told = () => frame.evaluate(() => Reflect.get(globalThis, 'heard').join(', '));
      await expect.soft.poll(told, { message: `${slide.type}: ${name}`, timeout: 2000 }).toBe(words);
    }
  }
});
