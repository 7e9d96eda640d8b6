/*
 * Checks, slide type by slide type, which questions and answers `getSlideQuestions` reads out of a
 * slide's data. Each row holds a type, its data and the questions expected from it, and one test
 * body runs them all. Some rows hold gaps that must not break the reading, such as null entries,
 * an empty string or a 0 in place of a list.
 */
import { expect, test } from 'vitest';
import { getSlideQuestions } from './questionExtractors';

const right = (content: string) => ({ type: 'text', content, correct: true });
/**
 * `correct` is expected as false even where the data leaves it out, as in the first answer of the
 * carousel.
 */
const wrong = (content: string) => ({ type: 'text', content, correct: false });
/**
 * Written out here and not imported, so that a change to the shared constant makes these tests
 * fail.
 */
const anyOther = { type: 'incorrect-answer', correct: false };

// Some rows pin down a finer rule. In 'construct', the hyphen is dropped before words are
// compared, so 'threefour' is found in the title but 'three' is not. In 'strikeout', the first
// 'ost' alone is replaced, and '$&' must arrive as plain text: as a replacement pattern it would
// put 'ost' back. In 'game-true-or-false', a statement not marked as correct has false as its
// right answer. 'list' has no questions to give.
test.each([
  [
    'carousel',
    { title: 'Q', answers: [{ content: 'a' }, { content: 'b', correct: true }] },
    [{ question: { type: 'text', content: 'Q' }, answers: [wrong('a'), right('b')] }],
  ],
  [
    'chat',
    { title: 'T', message: { content: 'Q' }, answers: { correct: 'a', incorrect: ['b', 'c'] } },
    [{ question: { type: 'text', content: 'Q' }, answers: [right('a'), wrong('b'), wrong('c')] }],
  ],
  [
    'chat',
    { message: { content: 'Q' }, answers: { correct: 'a', incorrect: '' } },
    [{ question: { type: 'text', content: 'Q' }, answers: [right('a')] }],
  ],
  [
    'multiple-choice-game',
    { title: 'q.mp3', titleType: 'audio', answers: [null, { content: 'a' }] },
    [{ question: { type: 'audio', content: 'q.mp3' }, answers: [wrong('a')] }],
  ],
  [
    'image-multiple-choice',
    { title: 'Q', answers: [{ image: 'a.png', correct: true }] },
    [{ question: { type: 'text', content: 'Q' }, answers: [{ type: 'image', content: 'a.png', correct: true }] }],
  ],
  [
    'matrix',
    {
      title: 'T',
      columns: [null, { title: 'One', correct: 'a', incorrect: ['b'] }, { title: 'Two', correct: 'c' }],
    },
    [
      { question: { type: 'text', category: 'T', content: 'One' }, answers: [right('a'), wrong('b')] },
      { question: { type: 'text', category: 'T', content: 'Two' }, answers: [right('c')] },
    ],
  ],
  [
    'circle-the-answer',
    { title: 'Q', answers: { correct: 'a', incorrect: ['b'] } },
    [{ question: { type: 'text', content: 'Q' }, answers: [right('a'), wrong('b')] }],
  ],
  [
    'categorise',
    { title: 'q.png', titleType: 'image', categories: [{ text: 'a' }, { text: 'b', correct: true }] },
    [{ question: { type: 'image', content: 'q.png' }, answers: [wrong('a'), right('b')] }],
  ],
  [
    'construct',
    { title: 'One (two), three-four', words: ['two', 'three', 'threefour', 'five'] },
    ['two', 'threefour'].map((content) => ({
      question: { type: 'text', category: 'One (two), three-four', content },
      answers: [right(content), anyOther],
    })),
  ],
  [
    'construct-sentence',
    { title: 'One two' },
    [{ question: { type: 'text', content: 'One two' }, answers: [right('Correct sentence'), anyOther] }],
  ],
  [
    'missing-word',
    { title: 'One two', words: ['One', 'three', 'two'] },
    [
      {
        question: { type: 'text', category: 'One two', content: 'One' },
        answers: [right('One'), wrong('three'), wrong('two')],
      },
      {
        question: { type: 'text', category: 'One two', content: 'two' },
        answers: [right('two'), wrong('One'), wrong('three')],
      },
    ],
  ],
  [
    'strikeout',
    { title: 'Cost: 5, cost', words: [{ replaces: 'ost', incorrect: '$&' }] },
    [{ question: { type: 'text', category: 'C$&: 5, cost', content: '$&' }, answers: [right('$&'), anyOther] }],
  ],
  [
    'game-elevator',
    {
      title: 'T',
      images: [
        { title: 'One', correct: ['a'], incorrect: 0 as never },
        { correct: ['b'], incorrect: ['c'] },
      ],
    },
    [
      { question: { type: 'image', category: 'T', content: 'One' }, answers: [right('a'), anyOther] },
      { question: { type: 'image', category: 'T', content: undefined }, answers: [right('b'), wrong('c')] },
    ],
  ],
  [
    'game-true-or-false',
    { statements: [{ text: 'a' }] },
    [
      {
        question: { type: 'text', content: 'a' },
        answers: [
          { type: 'text', content: false, correct: true },
          { type: 'text', content: true, correct: false },
        ],
      },
    ],
  ],
  ['list', { title: 'Q' }, []],
])('a %s slide asks what its data says', (type, data, expected) => {
  const questions = getSlideQuestions({ id: 'slide', type, data: { ...data } });
  // The rows leave out `slideId`, which is added here for all of them. `toEqual` treats an
  // undefined property like a missing one, so the elevator row without a title passes either way.
  expect(questions).toEqual(expected.map((question) => ({ ...question, slideId: 'slide' })));
});
