/*
 * Runs single question slides in the player, framed by a PlayerHost that stands in for the app
 * around it. A test opens a lesson made of plain slide data, works it by mouse, finger or key, and
 * then checks two sides: what the learner sees in the slide or its feedback dialog, and what the
 * player reports to its host as "interaction" and "exit". The fixtures at the top are shared
 * between tests, which spread them into new objects where they need other values. Lessons opened
 * with the feedback style wait for a press after an answer; the others move on by themselves.
 */
import { sampleLesson } from '../slides/sampleLesson';
import { expect, test } from './fixtures';
import { PlayerHost } from './playerHost';

/**
 * These texts become the accessible names of the feedback dialog, which is how the tests tell a
 * right outcome from a wrong one.
 */
const answer = { correct: 'Well done', incorrect: 'Not quite' };
const feedback = { hasAnswerFeedback: true };
/**
 * The image is carried in its own address, so showing it needs no request. A fragment such as
 * "#right" tells two copies apart in reports without changing the picture.
 */
const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/**
 * The right text is the first argument but the second answer: texts('Right', 'Wrong') lists
 * "Wrong" first. A slide that simply took its first answer would therefore fail.
 */
const texts = (right: string, wrong: string) => [{ content: wrong }, { content: right, correct: true }];
const pictures = [{ image: `${picture}#right`, correct: true }, { image: `${picture}#wrong` }];
const column = { title: 'Which?', correct: 'Right', incorrect: ['Wrong'] };

/** Each slide with the answers that are chosen on it, and what comes of them. */
const questions = [
  {
    slide: { type: 'multiple-choice-game', answers: texts('**Right** <br/>', 'Wrong') },
    choose: ['Right'],
    right: true,
  },
  {
    slide: { type: 'multiple-choice-game', answers: texts('Right', 'Wrong') },
    choose: ['Right', 'Wrong'],
    right: false,
  },
  {
    slide: {
      type: 'multiple-choice-game',
      selectable: 3,
      randomize: false,
      answers: [...texts('One', 'Wrong'), ...texts('Two', 'Bad')],
    },
    choose: ['One', 'Wrong', 'Two', 'Wrong'],
    right: true,
  },
  { slide: { type: 'carousel', answers: texts('Right', 'Wrong') }, choose: ['Right'], right: true },
  {
    slide: { type: 'chat', message: { content: 'Well?' }, answers: { correct: 'Right', incorrect: ['Wrong'] } },
    choose: ['Wrong'],
    right: false,
  },
  {
    slide: { type: 'matrix', columns: [column, { ...column, correct: 'True' }] },
    choose: ['Right', 'True'],
    right: true,
  },
];

// Each row becomes a test of its own: press the names in order, confirm, read the feedback,
// compare the report, leave. The title is made from the row, so two rows with the same type,
// choices and outcome would clash.
for (const { slide, choose, right } of questions) {
  test(`${slide.type}: ${choose.join(', ')} is ${right ? 'right' : 'wrong'}`, async ({ page, backend }) => {
    // The row is spread last, so it can replace the title or the feedback texts given here.
    const slides = [{ title: 'Which one?', answer, ...slide }];
    const host = await PlayerHost.open(page, backend.address, { slides, style: feedback });
    // Names match by part of the text, so "Right" finds the button whose source is "**Right**
    // <br/>". The order counts: a later press can replace an earlier choice or take it back.
    for (const name of choose) await host.slide.getByRole('button', { name }).click();
    await host.slide.getByRole('button', { name: 'Continue' }).press('Enter');
    // The second half of a double press is not meant for the feedback's own button.
    await page.keyboard.press('Enter');
    await expect(host.player.getByRole('dialog', { name: right ? 'Well done' : 'Not quite' })).toBeVisible();

    // Works out which presses still stand. A name pressed twice was taken back: One, Wrong, Two,
    // Wrong leaves One and Two. In the wrong rows the last press stands alone: Right, Wrong leaves
    // Wrong, because the second choice replaced the first.
    const counted = choose.filter((name) => choose.lastIndexOf(name) === choose.indexOf(name)).slice(right ? 0 : -1);
    // Answers are reported as the lesson holds them, whatever was made of them for the screen.
    const stored = [...JSON.stringify(slide).matchAll(/"([^"]+)"/g)].map(([, text]) => text);
    // Looks up the first quoted text of the slide's JSON that contains the name, so "Right"
    // becomes "**Right** <br/>". The search also passes over keys and types, and it minds case: a
    // new row needs names that occur in none of those.
    const given = counted.map((name) => ({ content: stored.find((text) => text?.includes(name)), correct: right }));
    // Arrays must agree in length here, so a second report, or an answer too many, fails as well.
    // Reading the payloads first waits for a mark from the player's window, behind which no
    // earlier report can be missing.
    expect(await host.payloads('interaction')).toMatchObject([
      { correct: right, tooSlow: false, answerDetails: given.map((answer) => ({ answer })) },
    ]);

    // The slide's own button can still match this name beside the dialog's; the last in document
    // order is taken.
    await host.player.getByRole('button', { name: 'Continue' }).last().click();
    await host.waitFor('exit');
  });
}

// Eight wrong answers lie between the two right ones, and the low window keeps the list from
// fitting. The order must stay fixed, or "Missed" could land at the top and be in view without any
// scrolling.
test('a right answer that was missed comes into view, also where another one was found', async ({ page, backend }) => {
  await page.setViewportSize({ width: 360, height: 560 });
  const wrong = Array.from({ length: 8 }, (_, i) => ({ content: `Wrong ${i}` }));
  const answers = [{ content: 'Found', correct: true }, ...wrong, { content: 'Missed', correct: true }];
  const slides = [{ type: 'multiple-choice-game', title: 'Which?', selectable: 4, randomize: false, answers, answer }];
  const host = await PlayerHost.open(page, backend.address, { slides, style: feedback });
  await host.slide.getByRole('button', { name: 'Found' }).click();
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  // A ratio of 1 asks for the whole button, not just an edge of it.
  await expect(host.slide.getByRole('button', { name: 'Missed' })).toBeInViewport({ ratio: 1 });
});

test('with large text, a long reason leaves the way on and the answer in view', async ({ page, backend }) => {
  await page.setViewportSize({ width: 880, height: 700 });
  const browser = await page.context().newCDPSession(page);
  // Sets the browser's own default text size, usually 16, to double. This goes through the
  // DevTools protocol, so the test needs Chromium.
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  // Comes to 510 characters, enough to make the feedback tall at this text size.
  const reason = 'They would have to tell it again. '.repeat(15);
  const slides = [
    { type: 'multiple-choice-game', title: 'Which?', answers: texts('Right', 'Wrong'), answer: { text: reason } },
  ];
  const host = await PlayerHost.open(page, backend.address, { slides, style: feedback });
  const chosen = host.slide.getByRole('button', { name: 'Right' });
  await chosen.click();
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(host.player.getByRole('dialog').getByRole('button')).toBeInViewport({ ratio: 1 });
  await expect(chosen).toBeInViewport({ ratio: 1 });
});

test('in a right-to-left lesson, each text keeps its own direction and its side', async ({ page, backend }) => {
  // The second text begins with Latin letters but is Arabic as a whole. Taking the direction from
  // the first letter would get it wrong, which is why it is a better probe than pure Arabic.
  const answers = ['2 °C', 'PDF هو ملف'].map((content) => ({ content }));
  const slides = [{ type: 'multiple-choice-game', title: 'كم؟', randomize: false, answers }];
  const host = await PlayerHost.open(page, backend.address, { slides, style: { direction: 'rtl' } });
  // Measures the glyphs themselves, since styles would not tell how the browser ordered them. The
  // helpers live inside the callback because it runs in the page, where nothing from the test's
  // scope exists.
  const places = await host.slide.locator('.answer').evaluateAll((buttons) =>
    buttons.map(({ firstChild }) => {
      const range = document.createRange();
      const boxOf = (start: number, end: number) => {
        // One range serves all measurements, so a box has to be read before the next call moves
        // the range. The button's first child must be a text node, or the offsets would count
        // child nodes instead of characters.
        range.setStart(firstChild as Text, start);
        range.setEnd(firstChild as Text, end);
        return range.getBoundingClientRect();
      };
      const { length } = firstChild as Text;
      // The sign tells where the last character lies: 1 if right of the first, -1 if left of it.
      // In "2 °C" the C must be on the right; in the Arabic text the last letter must be left of
      // the P.
      return { runs: Math.sign(boxOf(length - 1, length).x - boxOf(0, 1).x), side: Math.round(boxOf(0, length).right) };
    }),
  );
  expect(places.map(({ runs }) => runs)).toEqual([1, -1]);
  // Both texts end at the same right edge, to the pixel, although they run in opposite directions.
  expect(places[0]?.side).toBe(places[1]?.side);
});

for (const [kind, target] of Object.entries({
  word: { name: 'To eat' },
  picture: { name: picture, nameType: 'image' },
})) {
  test(`words that are laid on a ${kind} stay whole on a phone`, async ({ page, backend }) => {
    await page.setViewportSize({ width: 390, height: 844 });
    const words = ['Bananas', 'Carrots', 'Potatoes'];
    // The target is spread last, so the picture case replaces nameType "text" with "image". All
    // three pairs get the same name and so belong to one target.
    const list = words.map((image) => ({ image, imageType: 'text', nameType: 'text', ...target }));
    const host = await PlayerHost.open(page, backend.address, { slides: [{ type: 'drag-to-match', list }] });
    for (const word of words) {
      await host.slide.getByRole('button', { name: word }).click();
      // A click demands a single match, so this also fails if the three equal names produce more
      // than one target. The press lands near the corner, away from the middle where earlier words
      // may lie.
      await host.slide.locator('.droppy').click({ position: { x: 4, y: 4 } });
    }
    const laid = host.slide.locator('.droppy .draggy');
    // Has to come before the measuring: evaluateAll takes whatever is there at that moment and
    // does not wait.
    await expect(laid).toHaveCount(words.length);
    const lines = await laid.evaluateAll((items) =>
      items.map((item) => {
        const range = document.createRange();
        range.selectNodeContents(item.querySelector('span') as Node);
        // A range over text yields a box for every line it covers. A word broken in two gives a
        // second box and lands in others.
        const [line, ...others] = range.getClientRects();
        return { isWhole: others.length === 0, hasRoom: item.clientHeight >= (line?.height ?? 0) };
      }),
    );
    expect(lines).toEqual(words.map(() => ({ isWhole: true, hasRoom: true })));
  });
}

test.describe('by touch', () => {
  // Playwright's tap() throws in a context without touch.
  test.use({ hasTouch: true });

  test('pictures are chosen by finger and key; a refused one stays out', async ({ page, backend }) => {
    const slides = [{ type: 'image-multiple-choice', title: 'Which one?', reject: true, answers: pictures }];
    const host = await PlayerHost.open(page, backend.address, { slides });
    // Places follow the order of the pictures fixture, where the right one comes first.
    const [right, wrong] = [0, 1].map((i) => host.slide.locator('.tappy').nth(i));
    await wrong?.tap();
    // A hidden way on shows that the refused picture did not count as a choice.
    await expect(host.slide.getByRole('button', { name: 'Continue' })).toBeHidden();
    await right?.press('Enter');
    await host.slide.getByRole('button', { name: 'Continue' }).press('Enter');
    // Without feedback nothing is to be pressed: the slide moves on.
    await host.waitFor('exit');
    expect(await host.payloads('interaction')).toMatchObject([
      { correct: true, answerDetails: [{ answer: { content: `${picture}#right`, correct: true } }] },
    ]);
  });
});

test('a carousel chooses what it is dragged or stepped to, and lets keys go on from there', async ({
  page,
  backend,
}) => {
  const answers = [{ content: 'One' }, { content: 'Two' }, { content: 'Three' }];
  const slides = [{ type: 'carousel', title: 'Which one?', answers, answer }];
  const host = await PlayerHost.open(page, backend.address, { slides, style: feedback });
  // A locator is looked up anew at each use, so this one follows the choice from answer to answer.
  const chosen = host.slide.locator('[aria-pressed=true]');
  // The strip is measured and dragged once the slide asks for an answer; a box taken earlier could
  // be out of date.
  await expect(host.slide).toHaveClass(/state-prompt/);
  const { x = 0, y = 0, width = 0 } = (await host.slide.locator('.carousel').boundingBox()) ?? {};
  await page.mouse.move(x + width / 2, y + 50);
  await page.mouse.down();
  // Drags left from the middle to 50 pixels from the edge, which brings the next answer in. The
  // steps send moves in between, as a hand would, instead of a single jump.
  await page.mouse.move(x + 50, y + 50, { steps: 4 });
  await page.mouse.up();
  await expect(chosen).toHaveText('Two');
  await chosen.press('ArrowRight');
  await expect(chosen).toHaveText('Three');
  // Tab leaves the strip for the button that confirms. That it takes one Tab is part of what is
  // tested.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  // Nothing on screen is awaited after the key, so the report itself is the signal that the answer
  // went through.
  await host.waitFor('interaction');
  expect(await host.payloads('interaction')).toMatchObject([{ answerDetails: [{ answer: { content: 'Three' } }] }]);
});

test('the answer in view is the one that a press chooses, and stays in view in any window', async ({
  page,
  backend,
}) => {
  const answers = [{ content: 'One' }, { content: 'Two' }, { content: 'Three' }, { content: 'Four' }];
  // A third of a pixel is left at this width when the strip comes to rest.
  await page.setViewportSize({ width: 1100, height: 720 });
  const host = await PlayerHost.open(page, backend.address, {
    slides: [{ type: 'carousel', title: 'Which?', answers }],
  });
  const chosen = host.slide.locator('[aria-pressed=true]');
  await expect(host.slide).toHaveClass(/state-prompt/);
  // Counting starts at 0, so this is the third page mark.
  await host.slide.locator('.page').nth(2).click();
  await expect(chosen).toHaveText('Three');
  for (const width of [1100, 550, 360]) {
    await page.setViewportSize({ width, height: 720 });
    await expect(chosen).toBeInViewport({ ratio: 1 });
    // Pressing the answer that is already chosen must leave it chosen. If the strip rested between
    // two answers, the press could fall on a neighbour.
    await chosen.click();
    // What was chosen by mistake came as soon as the strip was at rest.
    await page.waitForTimeout(500);
    await expect(chosen).toHaveText('Three');
    await expect(chosen).toBeInViewport({ ratio: 1 });
  }
});

test('a marked answer stays readable whatever colours the lesson gives its buttons', async ({ page, backend }) => {
  const slides = [{ type: 'multiple-choice-game', title: 'Which?', answers: texts('Right', 'Wrong'), answer }];
  const customCSS = '.slide .btn-solid { background: purple; color: white }';
  const host = await PlayerHost.open(page, backend.address, {
    slides,
    style: { ...feedback, enableCustomCSS: true, customCSS },
  });
  const right = host.slide.getByRole('button', { name: 'Right' });
  // White proves that the lesson's own CSS has arrived; without that, the checks below would pass
  // for the wrong reason.
  await expect(right).toHaveCSS('color', 'rgb(255, 255, 255)');
  await right.click();
  // The mark for a choice has to win over the lesson's white text, and after confirming, the mark
  // for a right answer over its purple.
  await expect(right).toHaveCSS('color', 'rgb(31, 37, 51)');
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(right).toHaveCSS('background-color', 'rgb(232, 252, 245)');
});

test('where the device chooses all colours, a choice is seen, and the right answer not before its time', async ({
  page,
  backend,
}) => {
  // With forced colours the browser replaces backgrounds and text colours, so the marks are
  // checked by the width of their outline: 4px marked, 1px plain.
  await page.emulateMedia({ forcedColors: 'active' });
  const slides = [{ type: 'multiple-choice-game', title: 'Which?', answers: texts('Right', 'Wrong'), answer }];
  const host = await PlayerHost.open(page, backend.address, { slides, style: feedback });
  const right = host.slide.getByRole('button', { name: 'Right' });
  const wrong = host.slide.getByRole('button', { name: 'Wrong' });
  await wrong.click();
  await expect(wrong).toHaveCSS('outline-width', '4px');
  // Must be checked before confirming, as the right answer gets its thick outline afterwards.
  await expect(right).toHaveCSS('outline-width', '1px');
  await host.slide.getByRole('button', { name: 'Continue' }).click();
  await expect(right).toHaveCSS('outline-width', '4px');
});

test('replies out of sight are pointed to once the message has been written', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 480 });
  const answers = { correct: 'Yes', incorrect: ['No', 'Why?', 'When?'] };
  const slides = [{ type: 'chat', message: { content: 'Can you come and help me in the shop? '.repeat(6) }, answers }];
  const host = await PlayerHost.open(page, backend.address, { slides });
  await expect(host.slide.locator('.has-more')).toBeVisible();
  // Compares the top edges of the four replies. Four different values mean that no two share a
  // row; two side by side would leave three.
  const places = await host.slide
    .locator('.message--answer')
    .evaluateAll((replies) => replies.map((one) => (one as HTMLElement).offsetTop));
  expect(new Set(places).size).toBe(4);
});

test.describe('with less movement', () => {
  test.use({ contextOptions: { reducedMotion: 'reduce' } });

  test('keys stay with the lesson: in the menu, out of it, and on the next slide', async ({ page, backend }) => {
    const list = { type: 'list', title: 'Read this', list: ['One'] };
    const host = await PlayerHost.open(page, backend.address, { slides: [list, { ...list, title: 'And this' }] });
    // press() focuses the button before the key goes down, so focus starts inside the player's
    // frame. From there on, page.keyboard reaches whatever the lesson has focused.
    await host.player.getByRole('button', { name: 'Open lesson menu' }).press('Enter');
    await expect(host.player.getByRole('button', { name: 'Resume' })).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(host.player.getByRole('button', { name: 'Resume' })).toBeHidden();
    await host.slide.getByRole('button', { name: 'Continue' }).press('Enter');
    // Both slides are the same list except for the title, so the heading tells that focus has
    // moved on to the second.
    await expect(host.slide.getByRole('heading', { name: 'And this' })).toBeFocused();
  });
});

/**
 * The prompt becomes the name of the feedback dialog when time is up, in place of "Not quite".
 */
const game = { timer: { limit: 1, 'out-of-time-prompt': 'Too late' } };
const quick = { type: 'multiple-choice-game', title: 'Quick', answers: texts('Right', 'Wrong'), answer, game };

test('a question that runs out of time is wrong, but no time runs behind the menu', async ({ page, backend }) => {
  const host = await PlayerHost.open(page, backend.address, { slides: [quick], style: feedback });
  // The menu has to open before the short limit is over, so this comes straight after opening the
  // lesson.
  await host.player.getByRole('button', { name: 'Open lesson menu' }).click();
  await expect(host.slide).toHaveClass(/game-paused/);
  await host.player.getByRole('button', { name: 'Resume' }).click();
  await expect(host.player.getByRole('dialog', { name: 'Too late' })).toBeVisible();
  // No answer was pressed, yet the report still holds one entry, marked wrong, with the slide's
  // title as its question.
  expect(await host.payloads('interaction')).toMatchObject([
    { correct: false, tooSlow: true, answerDetails: [{ question: { content: 'Quick' }, answer: { correct: false } }] },
  ]);
});

test('a press that was meant for a game neither plays it again nor leaves it', async ({ page, backend }) => {
  // Installed before the lesson loads, so that its timers use this clock. It runs on by itself
  // until pauseAt below; stopping it earlier could hold up the opening.
  await page.clock.install({ time: 0 });
  const statements = [{ text: 'We sell lamps', true: true }];
  const slides = [{ type: 'game-true-or-false', title: 'Quick', statements, game: { timer: { limit: 1 } } }];
  const host = await PlayerHost.open(page, backend.address, { slides });
  await page.clock.pauseAt(600_000);
  await host.slide.getByRole('button', { name: "OK, I'm ready!" }).click();
  // From here time moves by these calls alone, however slow the machine is. This one takes the
  // game through its count-down and its limit to the closing screen.
  await page.clock.runFor(3300);
  const again = host.slide.getByText('Play Again');
  // Force skips the checks that would wait for the button to be ready; the press is meant to come
  // too early.
  await again.click({ force: true });
  await page.keyboard.press('Enter');
  await page.clock.runFor(500);
  await again.click({ force: true });
  // Reads the class once instead of retrying, so it tells the state right after the early presses.
  // They came at 0 and 500 milliseconds on the closing screen's clock; the one at 1000 counts.
  expect(await host.slide.getAttribute('class')).toContain('game-outro');
  await page.clock.runFor(500);
  await again.click();
  await expect(host.slide).toHaveClass(/game-count-down/);
});

test('a lesson without feedback keeps the right answers to itself', async ({ page, backend }) => {
  const host = await PlayerHost.open(page, backend.address, { slides: [quick] });
  await expect(host.slide.getByText('Too Slow!')).toBeVisible();
  // Looked at while the message is up: this class would show that the slide had gone on to reveal
  // its answers.
  await expect(host.slide).not.toHaveClass(/state-complete/);
  await host.waitFor('exit');
});

test('a picture that asks opens on the whole screen', async ({ page, backend }) => {
  // The empty game replaces the time limit of the shared slide, which could otherwise end the
  // question while the picture is open.
  const slides = [{ ...quick, game: {}, title: picture, titleType: 'image' }];
  const host = await PlayerHost.open(page, backend.address, { slides });
  await host.slide.getByRole('button', { name: 'Image 1' }).click();
  await expect(host.slide.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(host.slide.getByRole('dialog')).toBeHidden();
});

// Walks through the sample lesson once per direction and gathers errors on the way, so a failure
// lists all of them and not just the first.
for (const direction of ['ltr', 'rtl'] as const) {
  test(`every example slide shows without an error, ${direction}`, async ({ page, backend }) => {
    // Triples the time allowed, since one test visits every slide.
    test.slow();
    const errors: string[] = [];
    // Listeners and the route are set before the lesson opens, or errors and requests of its
    // loading would slip past.
    page.on('pageerror', ({ message }) => errors.push(message));
    page.on('console', (message) => {
      // Browsers look for the host page's own icon when they have the time.
      if (message.type() === 'error' && !message.location().url.endsWith('/favicon.ico')) errors.push(message.text());
    });
    // Pages of other services answer empty, so that they can't fail this test.
    await page.route(
      ({ hostname }) => hostname !== 'localhost',
      (route) => route.fulfill({ contentType: 'text/html', body: '' }),
    );
    // A pool shows the slides that it holds, and those have examples of their own.
    const slides = sampleLesson.slides
      .filter(({ type }) => type !== 'question-pool')
      .map(({ type, data }) => ({ ...data, type }));
    const host = await PlayerHost.open(page, backend.address, { slides, style: { direction } });
    for (const index of slides.keys()) {
      // Slides are addressed from 0, so the first round asks for the one already on screen.
      await host.send('subscribe:event:goToPage', index);
      await expect(host.slide).toHaveClass(new RegExp(`slide-${slides[index]?.type}`));
      // Waiting until the slide is ready for the learner gives errors during its entrance time to
      // show up before the next jump.
      await expect(host.slide).toHaveClass(/state-(prompt|touched)/);
    }
    expect(errors).toEqual([]);
  });
}
