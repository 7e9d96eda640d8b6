/*
 * Checks what someone with a screen reader hears in the lesson player. A table pairs slides with
 * presses and the words due after each. The first test loads the whole table into one player, puts
 * a listener into its document and walks the slides in order, emptying what was collected before
 * each press. The other tests cover answers that must stay unspoken while a question is open,
 * where the focus lands when a quiz begins, and the outcome that is spoken when no feedback opens.
 */
import { expect, test } from './fixtures';
import { playerOf } from './lessons';
import { PlayerHost } from './playerHost';

const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** Each slide with what is pressed there, by its name, and the words that are heard then. */
const slides: {
  slide: { type: string; [field: string]: unknown };
  /**
   * The presses run in this order on one slide, so later entries build on earlier ones. In
   * construct, 'o' is refused while 'S' is still due; pressing 'S' then moves on to 'o' and tells
   * 'S: 1 / 2', one of two letters placed. A string must equal everything heard, joined by commas,
   * while a RegExp needs to match only part of it.
   */
  heard: [press: string, words: string | RegExp][];
}[] = [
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
      ['Glass', 'A can, Glass'],
    ],
  },
  {
    slide: { type: 'drag-to-match', list: [{ image: `<img src="${picture}" alt="A lamp">`, name: 'Moth' }] },
    heard: [
      ['A lamp', 'Moth'],
      ['Moth', 'A lamp, Moth'],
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
      ['care', 'pressed, 1 / 1'],
      ['We', 'pressed, 2 / 2'],
      ['care', 'not pressed, taken back'],
    ],
  },
  {
    slide: { type: 'ratio', ratio: { increment: 50, bars: [{ title: 'Tea' }, { title: 'Coffee' }] } },
    heard: [['Tea', '50%, Coffee: 50%']],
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
      ['1', 'pressed, 2 / 2'],
      ['2', 'not pressed, taken back'],
    ],
  },
  {
    slide: { type: 'image-gallery', images: [{ caption: 'Mugs' }, { caption: 'Lamps' }] },
    heard: [['Go to page 2', 'You are on page 2, Lamps']],
  },
  // What was pressed is gone: the keys go on where the slide does.
  {
    slide: { type: 'text-sequence', content: ['Ask', 'Look it up'], prompt: 'More' },
    heard: [['More', 'Look it up, Continue']],
  },
  {
    slide: { type: 'scratch-to-reveal', prompt: 'Scratch', after: { content: 'Tea', contentType: 'text' } },
    heard: [['Scratch', 'Tea, Continue']],
  },
];

const start = "OK, I'm ready!";
/**
 * With the timer off, no remaining time is spoken in between, which would break the exact
 * comparison of the words.
 */
const timeless = { title: 'Game', game: { timer: { isDisabled: true } } };

/**
 * Every game opens on a start button, so that is the first press of each entry. The expected words
 * hold however the pieces are laid out: both memory tiles say 'Tea', and both jumble words are
 * 'aa'.
 */
const games: typeof slides = [
  {
    slide: { type: 'game-memory', ...timeless, tiles: [{ left: 'Tea', right: 'Tea' }] },
    heard: [
      [start, '1'],
      ['1', 'Tea'],
      ['2', 'Tea, Correct, +500, Game, Move On, Your score: 500, Your best score: 500'],
    ],
  },
  {
    slide: {
      type: 'game-jeopardy',
      ...timeless,
      categories: [{ title: 'Fire', questions: [{ mix: [{ text: 'Take the lift.' }] }] }],
    },
    heard: [
      [start, 'Fire 200'],
      ['Fire 200', 'False, Take the lift.'],
      ['True', 'Incorrect, Game, Move On, Your score: 0, Your best score: 0'],
    ],
  },
  {
    slide: { type: 'game-true-or-false', ...timeless, falseText: 'No', statements: [{ text: 'Oil floats' }] },
    heard: [[start, 'No, Oil floats']],
  },
  {
    slide: { type: 'game-jumble', ...timeless, words: [{ word: 'aa' }, { word: 'aa' }] },
    heard: [
      [start, 'a, _ _'],
      ['a', 'a, a _'],
    ],
  },
  {
    slide: {
      type: 'game-elevator',
      ...timeless,
      images: [{ title: 'Mug', correct: ['Holds tea'], incorrect: ['Needs power'] }],
    },
    // The lift comes to the statement that has the keys, and they wait for it there.
    heard: [[start, /, GO$/]],
  },
];

/** From now on, all that screen readers say after a press: what has the focus now, the state of what had it, and messages. */
function listen(): void {
  const heard: (string | undefined)[] = [];
  let focused: EventTarget | null;
  let pressed: EventTarget | null;
  // Remembers which element took the key, since the focus may have moved on by the time its state
  // changes. Listening in the capture phase means this is noted before handlers on the slide's own
  // elements run.
  const note = ({ target }: Event) => {
    pressed = target;
  };
  document.addEventListener('keydown', note, { capture: true });
  document.addEventListener('focusin', ({ target }) => {
    // An aria-label wins over the text, and an element without text is heard by the alt of its
    // picture, as 'A lamp' is in drag-to-match.
    const element = target as HTMLElement;
    // What has been moved gets the focus back.
    if (target !== focused) heard.push(element.ariaLabel ?? (element.textContent || element.querySelector('img')?.alt));
    focused = target;
  });
  // The test reaches this same array through the global object. It has to be emptied in place: a
  // new array put there would no longer receive what the listeners push.
  Object.assign(globalThis, { heard });
  // Runs after the script that made the changes has finished, so attributes read here have their
  // latest value, and only oldValue tells what was there before.
  const watch = (changes: MutationRecord[]) => {
    for (const { type, target, addedNodes, attributeName, oldValue } of changes) {
      const element = target as HTMLElement;
      const isPressed = element.ariaPressed === 'true';
      if (type === 'childList') {
        // Only nodes added inside a polite live region count as messages; what is removed stays
        // silent, and so does the slide footer. The region may also be the changed element itself.
        const region = element.closest('[aria-live=polite]:not(.slide-footer)');
        if (region) heard.push(...[...addedNodes].map(({ textContent }) => textContent ?? ''));
      } else if (element === pressed && attributeName === 'aria-valuetext') {
        heard.push(element.ariaValueText ?? '');
      } else if (element === pressed && element === focused && isPressed !== (oldValue === 'true')) {
        // Heard only when the pressed element still has the focus and its state really turned. A
        // missing old value counts as not pressed, so gaining aria-pressed="false" says nothing.
        heard.push(isPressed ? 'pressed' : 'not pressed');
      }
    }
  };
  // Without the old values the watcher could not tell a real change of aria-pressed from the same
  // value being written again.
  const states = { attributes: true, attributeFilter: ['aria-pressed', 'aria-valuetext'], attributeOldValue: true };
  new MutationObserver(watch).observe(document, { subtree: true, childList: true, ...states });
}

test('what was chosen, moved, filled in, refused or won is heard', async ({ page, backend }) => {
  const all = [...slides, ...games];
  // The title stands before the spread, so 'Which?' serves only the slides that bring none of
  // their own.
  const host = await PlayerHost.open(page, backend.address, {
    slides: all.map(({ slide }) => ({ title: 'Which?', ...slide })),
  });
  const frame = host.player.locator('body');
  // Playwright sends the function over as source text, so listen can use nothing declared outside
  // its own body. Installing it once is enough, as the slides change within the same document.
  await frame.evaluate(listen);
  for (const [i, { slide, heard }] of all.entries()) {
    // The index counts from 0 and the header from 1: number-picker is the third entry, so 2 is
    // sent and the header must show 3.
    await host.send('subscribe:event:goToPage', i);
    await expect(host.player.getByTestId('lesson-header-page-num')).toHaveText(String(i + 1));
    await expect(host.slide).toHaveClass(/state-(prompt|touched)/);
    for (const [name, words] of heard) {
      const isSlider = slide.type === 'ratio';
      // Looked up again for each press because names change with the state: the gap in
      // missing-word is '1 / 1' until 'back' fills it, and then '1 / 1, back'. The match has to be
      // exact, or the shorter name would also find the longer one.
      const pressed = host.slide.getByRole(isSlider ? 'slider' : 'button', { name, exact: true });
      await pressed.first().focus();
      // Taking the focus has itself been noted as heard, so the list is emptied after focusing and
      // before the key, leaving only what the press brings about.
      await frame.evaluate(() => Reflect.get(globalThis, 'heard').splice(0));
      await page.keyboard.press(isSlider ? 'ArrowRight' : 'Enter');
      const told = () => frame.evaluate(() => Reflect.get(globalThis, 'heard').join(', '));
      const expected = typeof words === 'string' ? words : expect.stringMatching(words);
      // Polled because messages may follow the press with a delay. Being soft, a mismatch is
      // reported under the slide type and button name while the remaining presses still run.
      await expect.soft.poll(told, { message: `${slide.type}: ${name}` }).toEqual(expected);
    }
  }
});

test('nothing speaks the right answer beforehand, nor over a question whose time runs', async ({ page, backend }) => {
  const game = { timer: { limit: 12 } };
  const host = await PlayerHost.open(page, backend.address, {
    slides: [
      { type: 'number-picker', title: 'It costs $12', number: { prefix: '$' }, answer: { value: 12 }, game },
      { type: 'game-memory', title: 'Game', tiles: [{ left: 'Tea', right: 'Cup' }], game },
    ],
  });
  const speech = host.player.locator('#speech');
  await expect(speech).toHaveText('12 seconds left');
  // The title 'It costs $12' contains the answer, so the slide may not expose the figure to
  // assistive technology while the question is open.
  expect(await host.slide.ariaSnapshot()).not.toContain('12');
  await expect(speech).toContainText('10 seconds left');

  await host.send('subscribe:event:goToPage', 1);
  await expect(host.slide).toHaveClass(/state-prompt/);
  await host.slide.getByRole('button', { name: start }).press('Enter');
  // The board has to be there first: on the start screen the check for missing words would pass
  // without proving anything.
  await expect(host.slide.getByRole('button', { name: '2' })).toBeVisible();
  // Unturned tiles are known by their numbers alone.
  expect(await host.slide.ariaSnapshot()).not.toMatch(/Tea|Cup/);
});

test('a quiz begins with the keys on its question', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/brain-boost');
  await page.getByTestId('boost-button').press('Enter');
  await page.getByTestId('start-boost-button').press('Enter');
  await expect(playerOf(page).locator('.slide.active').getByRole('heading').first()).toBeFocused();
});

test('where no feedback opens, the outcome is said before the slide leads on', async ({ page, backend }) => {
  const answers = [{ content: 'False' }, { content: 'True', correct: true }];
  const host = await PlayerHost.open(page, backend.address, {
    slides: [{ type: 'multiple-choice-game', title: 'Oil sinks', answers }],
    style: { hasAnswerFeedback: true },
  });
  await host.slide.getByRole('button', { name: 'False' }).click();
  await host.slide.getByRole('button', { name: 'Continue' }).press('Enter');
  // The list asks for exactly these two paragraphs in this order: the outcome of the choice, then
  // the answer that was right.
  await expect(host.player.locator('#speech p')).toHaveText(['Incorrect', 'True: correct answer']);
  // Attached is enough here, since the slide may already be giving way to the next; what matters
  // is that the button's name has gained the outcome.
  await expect(host.slide.getByRole('button', { name: /False.*Incorrect/ })).toBeAttached();
});
