/*
 * Runs four kinds of survey slide through one table of cases: the learner's steps, the response
 * that is recorded, and a second slide that starts from what the first one asked to be remembered.
 * The table serves two tests, the full round trip and the one with answers of a foreign shape. The
 * others look at leaving by the menu, at texts that are too short, and at earlier responses that
 * no longer fit the survey.
 */
import type { Stored } from '@pellum/slide/SlideView';
import { showSlide } from '@pellum/slide/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { FreeTextSurveyView } from './free-text-survey/view';
import { MultipleChoiceSurveyView } from './multiple-choice-survey/view';
import { QuadrantSurveyView } from './quadrant-survey/view';
import { SliderSurveyView } from './slider-survey/view';

beforeEach(() => {
  vi.useFakeTimers();
  // Vitest runs a function returned from beforeEach after the test, so real timers come back even
  // when the test fails.
  return () => vi.useRealTimers();
});

type Shown = ReturnType<typeof showSlide>;

/**
 * Clicks in the order given. A selector that finds nothing is passed over silently, so a misspelt
 * one shows only in a later expectation.
 */
const click = ({ element }: Shown, ...selectors: string[]) => {
  for (const selector of selectors) element.querySelector<HTMLElement>(selector)?.click();
};

/** What is asked, what the learner does step by step, what is recorded then, and how the slide shows it later. */
const surveys = [
  {
    View: MultipleChoiceSurveyView,
    data: { selectable: 2, answers: ['a', 'b', 'c'].map((id) => ({ id, content: id.toUpperCase() })) },
    steps: ['a', 'b', 'c', 'a'].map((id) => (shown: Shown) => click(shown, `[data-answer-id=${id}]`)),
    response: [{ id: 'b', content: 'B' }],
    // The four clicks leave B alone: a and b use up the two choices, c finds no room, and the
    // second click on a takes it back.
    shows: ({ element }: Shown) => element.querySelector('[aria-pressed=true]')?.textContent === 'B',
  },
  {
    View: QuadrantSurveyView,
    data: {
      zones: ['One', 'Two', 'One', 'One'].map((xAxis) => ({ xAxis, yAxis: 'Up' })),
      words: [{ name: 'Till' }, { name: 'Stock' }],
    },
    steps: [
      (shown: Shown) => click(shown, '[data-name=Till]', '.quadrant-zone:nth-child(4)'),
      (shown: Shown) => click(shown, '[data-name=Stock]', '.quadrant-zone:nth-child(3)'),
    ],
    response: [
      { word: 'Till', zone: 'One-Up', place: 3 },
      { word: 'Stock', zone: 'Up-One', place: 2 },
    ],
    // Places count from 0 and nth-child from 1, so place 3 is the fourth zone. Three of the zones
    // have the same axes, and only the place tells them apart.
    shows: ({ element }: Shown) => element.querySelector('.quadrant-zone:nth-child(4) [data-name=Till]') !== null,
  },
  {
    View: SliderSurveyView,
    data: { question: { content: 'How much?' }, slider: { max: 1, increment: 0.25 } },
    steps: [
      ({ element }: Shown) =>
        element
          .querySelector('[role=slider]')
          ?.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowRight', bubbles: true })),
    ],
    response: 0.25,
    // A single press of the arrow key gives one increment, 0.25.
    shows: ({ element }: Shown) => element.querySelector('[aria-valuenow="0.25"]') !== null,
  },
  {
    View: FreeTextSurveyView,
    data: { question: { content: 'Well?', min: 5 } },
    steps: ['Good', 'Good, <b>thanks'].map((text) => (shown: Shown) => {
      // The test plays the part of whoever takes the text: it answers the request at once through
      // onDone. “Good” has four characters and stays under the minimum of five; the second text is
      // long enough.
      shown.view.events.on('text-input', ({ onDone }) => onDone(text));
      click(shown, '.user-input');
    }),
    response: 'Good, <b>thanks',
    // Read as markup, the tag would be missing from textContent, so this also proves that the text
    // is shown as it was typed.
    shows: ({ element }: Shown) => element.querySelector('.user-input')?.textContent === 'Good, <b>thanks',
  },
];

test.each(surveys)('$View.name records what the learner gives, and has it when they come back', (survey) => {
  const { View, data, steps, response, shows } = survey;
  const shown = showSlide(View, data);
  const records: Stored[] = [];
  let remembered: unknown;
  shown.view.events.on('survey-complete', (record) => records.push(record));
  shown.view.events.on('remember', (state) => {
    remembered = state;
  });
  for (const step of steps) step(shown);
  expect(shown.element.classList).toContain('state-touched');
  // Done is clicked twice and the slide is concluded after that, yet the list of records below
  // must hold the response once.
  click(shown, '.btn-done', '.btn-done');
  shown.view.conclude();
  expect(records).toEqual([response]);
  // A survey knows no right or wrong, so its result is null and not false.
  expect(shown.results).toEqual([{ isCorrect: null }]);

  // The second slide gets nothing from the first but the remembered state.
  const later = showSlide(View, data, remembered);
  expect(shows(later)).toBe(true);
  expect(later.element.classList).toContain('state-touched');
});

// The slide starts with a chosen. Without selectable one choice replaces the other, so a click on
// b records b alone, and going back to a leaves nothing new to record.
test.each([
  ['is changed', ['b'], [['b']]],
  ['is changed and changed back', ['b', 'a'], []],
  ['is as it was', [], []],
])('a response that %s is recorded as it is when the learner leaves by the menu', (_, chosen, recorded) => {
  const answers = ['a', 'b'].map((id) => ({ id, content: id }));
  const shown = showSlide(MultipleChoiceSurveyView, { answers }, [{ id: 'a', content: 'a' }]);
  const records: Stored[] = [];
  shown.view.events.on('survey-complete', (record) => records.push(record));
  click(shown, ...chosen.map((id) => `[data-answer-id=${id}]`));
  shown.view.conclude();
  expect(records).toEqual(recorded.map((ids) => ids.map((id) => ({ id, content: id }))));
});

// “Four” is one character short of the minimum, so the slide still prompts. Without a question
// there is no minimum, and it counts as touched from the start.
test('a text that is too short holds the learner; where none is asked for, nothing does', () => {
  expect(showSlide(FreeTextSurveyView, { question: { min: 5 } }, 'Four').element.classList).toContain('state-prompt');
  expect(showSlide(FreeTextSurveyView).element.classList).toContain('state-touched');
});

const yes = { id: 'a', content: 'Yes' };
const no = { id: 'b', content: 'No' };
/**
 * Without a yAxis the zone names have one empty side, as in “-North” below.
 */
const zones = ['North', 'South', 'East', 'West'].map((xAxis) => ({ xAxis }));

// Each case has the data, the remembered response and what is left of it. Stored markup gives way
// to the current text, a reworded answer is dropped, and of two choices where one is allowed the
// first stays. A word whose zone is gone returns to place -1, as does a new word; a word that is
// gone disappears. A slider value of 8 is dropped when the maximum is 5.
test.each([
  [MultipleChoiceSurveyView, { answers: [yes, no] }, [{ ...yes, content: '<p>Yes</p>' }], [yes]],
  [MultipleChoiceSurveyView, { answers: [{ ...yes, content: 'Never' }, no] }, [yes], undefined],
  [MultipleChoiceSurveyView, { answers: [yes, no] }, [yes, no], [yes]],
  [
    QuadrantSurveyView,
    { zones, words: [{ name: 'New' }, { name: 'Stock' }, { name: 'Till' }] },
    [
      { word: 'Till', zone: '-North', place: 0 },
      { word: 'Stock', zone: 'Reworded-', place: 1 },
      { word: 'Gone', zone: '-East', place: 2 },
    ],
    [
      { word: 'New', place: -1 },
      { word: 'Stock', place: -1 },
      { word: 'Till', zone: '-North', place: 0 },
    ],
  ],
  [SliderSurveyView, { slider: { max: 5 } }, 8, undefined],
])('%o: of an earlier response, a survey keeps what it still offers', (View, data, remembered, kept) => {
  // The kept words are expected in the order of the data, so nothing may be shuffled.
  const { view, element } = showSlide(View, { randomize: false, ...data }, remembered);
  // Reading the field by name keeps the type checker out of the question whether it is accessible
  // from here.
  expect(Reflect.get(view, 'response')).toEqual(kept);
  expect(element.querySelector('.selectable.disabled')).toBeNull();
});

test.each(surveys)('$View.name takes nothing else for an answer', ({ View, data }) => {
  // Some of these suit one survey, such as a number for the slider, but each survey has to survive
  // the whole list.
  for (const remembered of [null, 'Good', 3, ['a'], [{ uri: 'a.mp4' }], { uri: 'a.mp4' }]) {
    expect(() => showSlide(View, data, remembered)).not.toThrow();
  }
});
