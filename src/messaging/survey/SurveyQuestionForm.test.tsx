/*
 * Checks the rendered form together with the functions behind it: what is pressed and typed must
 * turn up in the collected answers, and a second press must remove it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { SurveyQuestionForm } from './SurveyQuestionForm';
import { buildSurveyFormState, collectDemographicAnswers } from './surveyForm';

const answers = [
  { id: 'stock', title: 'Stock', rank: 1, isFreeText: false },
  { id: 'other', title: 'Something else', rank: 2, isFreeText: true },
];

test('where several answers may be given, a second press takes one back, with its words', () => {
  const type = 'MultipleChoice';
  let form = buildSurveyFormState({ id: 'q', title: 'Where?', type, answers });
  // Reads the form anew at each call, so keep can store a change and draw again, as a parent
  // component would.
  const draw = () => <SurveyQuestionForm questionTitle="Where?" questionType={type} formState={form} onChange={keep} />;
  const { rerender } = render(draw());
  function keep(changed: typeof form) {
    form = changed;
    rerender(draw());
  }
  const press = () => {
    for (const choice of screen.getAllByRole('checkbox')) fireEvent.click(choice);
  };
  press();
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Both' } });
  expect(collectDemographicAnswers(form)).toEqual([{ id: 'stock' }, { id: 'other', freetext: 'Both' }]);
  // "Both" has to go as well, since a text left behind would still be collected.
  press();
  expect(collectDemographicAnswers(form)).toEqual([]);
});
