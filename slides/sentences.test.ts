/*
 * Plays four kinds of sentence slide through their views and checks the results they report. A
 * test shows a slide with showSlide, clicks words or letters with press, mostly ends with finish,
 * and then compares the results array. That comparison uses toMatchObject, which ignores fields
 * that aren't named but does require arrays of equal length.
 */
import { showSlide } from '@pellum/slide/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { ConstructView } from './construct/view';
import { ConstructSentenceView } from './construct-sentence/view';
import { MissingWordView } from './missing-word/view';
import { StrikeoutView } from './strikeout/view';

// Vitest runs the returned function as cleanup after each test, so real timers come back even when
// a test fails.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

/** Presses what has one of these texts, one after the other; where several have it, the first one. */
function press(slide: HTMLElement, selector: string, texts: string[]): void {
  for (const text of texts) {
    // Queried afresh for each text, because a click can change what is on the slide. A text that
    // isn't found is skipped without an error and shows up only in later expectations.
    const all = [...slide.querySelectorAll<HTMLElement>(selector)];
    all.find(({ textContent }) => textContent === text)?.click();
  }
}

/**
 * The class is checked before the click, so a slide that hasn't registered the presses fails here
 * and not at the results.
 */
function finish(slide: HTMLElement): void {
  expect(slide.classList).toContain('state-touched');
  slide.querySelector<HTMLElement>('.btn-done')?.click();
}

// The non-breaking space keeps “Thank you” together as one tile. The two tiles reading “very” are
// interchangeable, although one is bold in the title. A correct sentence is reported with the
// title's own markup, a wrong one as the chosen words joined by spaces.
test.each([
  [['Thank\u00a0you', 'very', 'very', 'much'], true, 'Thank&nbsp;you very <b>very</b> much!'],
  [['Thank\u00a0you', 'very', 'much', 'very'], false, 'Thank\u00a0you very much very'],
  [['Thank\u00a0you', 'very', 'very', 'little'], false, 'Thank\u00a0you very very little'],
])('%j is built: %s', (words, correct, content) => {
  const data = { title: 'Thank&nbsp;you very <b>very</b> much!', decoys: ['little', ''] };
  const { element, results } = showSlide(ConstructSentenceView, data);
  press(element, '.draggy-container .draggy', words);
  finish(element);
  expect(results).toMatchObject([{ isCorrect: correct, answerDetails: [{ answer: { content, correct } }] }]);
});

// Punctuation goes, but signs that belong to a word stay: “-18” keeps its minus and “9–17” its
// dash. A free-standing hyphen is a tile between numbers, as in “5 - 3”, but not after “No”.
test.each([
  ['Keep it at -18 °C, always!', ['Keep', 'it', 'at', '-18', '°C', 'always']],
  ['Salt & oil (100%) = $5 – or 9–17 €', ['Salt', '&', 'oil', '100%', '=', '$5', 'or', '9–17', '€']],
  ['“No” - said C++.', ['No', 'said', 'C++']],
  ['5 - 3 isn’t -2', ['5', '-', '3', 'isn’t', '-2']],
  ['気温は-18°C', ['-', '18', '°', 'C']],
])('%s keeps its signs', (title, words) => {
  const { element } = showSlide(ConstructSentenceView, { title });
  const tiles = [...element.querySelectorAll('.draggy')].map(({ textContent }) => textContent?.trim());
  expect(tiles).toEqual(expect.arrayContaining(words));
  // arrayContaining lets surplus tiles pass, so the count is compared too. The Japanese title has
  // no spaces and its row lists only some of the tiles, so it is exempt.
  if (title.includes(' ')) expect(tiles).toHaveLength(words.length);
});

// The words are listed in another order than in the sentence, and “arms” doesn't occur in it. Two
// answers are expected, in the order of the gaps, so “arms” is just a wrong choice. Swapping the
// two words makes both answers wrong.
test.each([
  [['legs', 'backs'], true],
  [['backs', 'legs'], false],
])('%j fill the gaps: %s', (words, isCorrect) => {
  const data = { title: 'Use “legs”, not backs.', words: ['backs', 'arms', 'legs'] };
  const { element, results } = showSlide(MissingWordView, data);
  // A word is picked first and then put into the gap with the same index: “legs” goes to gap 0 and
  // “backs” to gap 1.
  for (const [i, word] of words.entries()) {
    press(element, '.draggy', [word]);
    element.querySelectorAll<HTMLElement>('.droppy')[i]?.click();
  }
  // Quotation marks, comma and full stop must stay around the gaps whatever fills them.
  expect(element.querySelector('h1')?.textContent).toMatch(/^Use “.+”, not .+\.$/);
  finish(element);
  const answers = words.map((content) => ({ answer: { content, correct: isCorrect } }));
  expect(results).toMatchObject([{ isCorrect, answerDetails: answers }]);
});

test('a letter counts only in its place, and each word has its own letters', () => {
  const data = { title: 'Is a co-op yours? Sure.', words: ['co-op', 'Sure'] };
  const { element, results } = showSlide(ConstructView, data);
  // Sorted, so the order in which the letters are laid out doesn't matter. Capitals sort before
  // small letters, hence “S” comes first below.
  const letters = () => [...element.querySelectorAll('.letter')].map(({ textContent }) => textContent).sort();
  expect(letters()).toEqual(['-', 'c', 'o', 'o', 'p']);
  // The first “p” is out of place and must not count. Used letters have to be excluded by the
  // selector, because press takes the first match and “o” is needed twice.
  press(element, '.letter:not(.disabled)', ['p', 'c', 'o', '-', 'o', 'p']);
  expect(letters()).toEqual(['S', 'e', 'r', 'u']);
  press(element, '.letter', ['S', 'u', 'r']);
  expect(results).toEqual([]);
  // Nothing is left to do then, whatever time there is.
  press(element, '.letter', ['e']);
  // Both words count as correct in spite of the misplaced “p”.
  const answers = ['co-op', 'Sure'].map((content) => ({ answer: { content, correct: true } }));
  expect(results).toMatchObject([{ isCorrect: true, answerDetails: answers }]);
});

// Answers follow the sentence and not the list of swaps: “always” comes before “open”. Striking
// “closed” and “the” therefore gives false for the missed “never” and true for “closed”. “gone”
// isn't in the sentence, so it yields no answer.
test.each([
  [['never', 'closed'], true, [true, true]],
  [['closed', 'the'], false, [false, true]],
])('%j are struck out: %s', (words, isCorrect, struck) => {
  const swaps = [
    { replaces: 'open', incorrect: 'closed' },
    { replaces: 'always', incorrect: 'never' },
    { replaces: 'gone', incorrect: 'lost' },
  ];
  const { element, results } = showSlide(StrikeoutView, { title: 'We always keep the door open.', words: swaps });
  const shown = [...element.querySelectorAll<HTMLElement>('.word > span')];
  // Gives each word a data-box of its own, for example “200 0 80 20” for the third.
  for (const [i, word] of shown.entries()) word.dataset.box = `${i * 100} 0 80 20`;
  press(element, '.word > span', words);
  finish(element);
  expect(results).toMatchObject([{ isCorrect, answerDetails: struck.map((correct) => ({ answer: { correct } })) }]);
});

// “old” doesn't occur in “Rewritten”, so there is nothing to solve. The slide must count as
// touched as soon as it is shown, without a press.
test('a sentence that has lost its words can be left', () => {
  for (const View of [ConstructView, MissingWordView, StrikeoutView]) {
    const { element } = showSlide(View, { title: 'Rewritten', words: ['old'] });
    expect(element.classList).toContain('state-touched');
  }
});
