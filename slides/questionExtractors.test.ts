import { expect, test } from 'vitest';
import { getSlideQuestions } from './questionExtractors';

const right = (content: string) => ({ type: 'text', content, correct: true });
const wrong = (content: string) => ({ type: 'text', content, correct: false });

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
      columns: [
        { title: 'One', correct: 'a', incorrect: ['b'] },
        { title: 'Two', correct: 'c' },
      ],
    },
    [
      { question: { type: 'text', category: 'T', content: 'One' }, answers: [right('a'), wrong('b')] },
      { question: { type: 'text', category: 'T', content: 'Two' }, answers: [right('c')] },
    ],
  ],
  ['list', { title: 'Q' }, []],
])('a %s slide asks what its data says', (type, data, expected) => {
  const questions = getSlideQuestions({ id: 'slide', type, data: { ...data } });
  expect(questions).toEqual(expected.map((question) => ({ ...question, slideId: 'slide' })));
});
