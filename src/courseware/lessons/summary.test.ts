// @vitest-environment jsdom
import type { SlideData } from '@slides/lesson';
import type { AnswerDetail } from '@slides/questions';
import { expect, test } from 'vitest';
import { getInteractionSummaryItem } from './summary';

/**
 * Builds one recorded answer. The question may be left out where a slide asks a single thing,
 * since every given answer then counts for it. Where several things are asked, it must equal the
 * topic's text, or the answer is dropped.
 */
const gave = (content: string | number | boolean, correct: boolean, question?: string): AnswerDetail => ({
  question: { type: 'text', content: question },
  answer: { id: undefined, content, correct },
});

// In the expected lines "+" is right, "-" is wrong and "(own)" is what the learner chose. For the
// dial, 5 is no option, so it follows the right 3 as a line of its own, while an empty answer adds
// none. With several topics only right options are kept: Milk lists Fridge, then the learner's
// wrong Shelf, and Rice shows its answer although none was given. "Open" is missing from the last
// row because no answer names it.
test.each<[string, object, AnswerDetail[], string, string[]]>([
  [
    'carousel',
    { title: 'Who%3F', answers: [{ content: 'Ada', correct: true }, { content: 'Ben' }] },
    [gave('Ben', false)],
    'Who?',
    ['+ Ada', '- Ben (own)'],
  ],
  [
    'chat',
    { message: { content: 'Hello?' }, answers: { correct: 'Hi', incorrect: ['What'] } },
    [gave('Hi', true)],
    'Hello?',
    ['+ Hi (own)', '- What'],
  ],
  ['dial', { title: 'How many?', answer: { value: 3 } }, [gave(5, false)], 'How many?', ['+ 3', '- 5 (own)']],
  ['dial', { title: 'How many?', answer: { value: 3 } }, [gave('', false)], 'How many?', ['+ 3']],
  ['reorder', { title: 'Sort', list: ['a', 'b'] }, [gave('b | a', false)], 'Sort', ['+ a | b', '- b | a (own)']],
  [
    'construct-sentence',
    { title: 'We greet' },
    [gave('greet We', false)],
    'We greet',
    ['+ We greet', '- greet We (own)'],
  ],
  [
    'connect',
    {
      title: 'Match',
      pairs: [
        { left: 'sun', right: 'day' },
        { left: 'moon', right: 'night' },
      ],
    },
    [gave('day', true, 'sun'), gave('day', false, 'moon')],
    'Match',
    ['+ sun: day (own)', '+ moon: night', '- moon: day (own)'],
  ],
  [
    'find-a-word',
    { title: 'Find', words: ['SUN', 'RAIN'] },
    [gave('SUN', true, 'SUN'), gave('', false, 'RAIN')],
    'Find',
    ['+ SUN (own)', '+ RAIN'],
  ],
  [
    'game-true-or-false',
    {
      ...{ title: 'Where to?', trueText: 'Shelf', falseText: 'Fridge' },
      statements: [{ text: 'Milk' }, { text: 'Rice', true: true }],
    },
    [gave(true, false, 'Milk')],
    'Where to?',
    ['+ Milk: Fridge', '- Milk: Shelf (own)', '+ Rice: Shelf'],
  ],
  [
    'game-jeopardy',
    { title: 'Fire', categories: [{ title: 'Exits', questions: [{ mix: [{ text: 'Open' }, { text: 'Shut' }] }] }] },
    [gave(false, true, 'Shut')],
    'Fire',
    ['+ Shut: false (own)'],
  ],
])(
  'the results of a quiz list what a %s asked, what was right and what was chosen',
  (type, slideData, answerDetails, asked, listed) => {
    const { question, answers } = getInteractionSummaryItem({
      ...{ id: '1', slide_id: '1', lesson_id: 'a', type, name: '', duration: 1, playedSound: true },
      slideData: slideData as SlideData,
      answerDetails,
    });
    // Keeps the order of the answers, so the rows also fix that options come before the learner's
    // own additions. A topic is absent where it equals the answer, as in "+ SUN (own)".
    const lines = answers.map(
      ({ about, content, correct, userSelected }) =>
        `${correct ? '+' : '-'} ${about ? `${about}: ` : ''}${content}${userSelected ? ' (own)' : ''}`,
    );
    expect([question, lines]).toEqual([asked, listed]);
  },
);
