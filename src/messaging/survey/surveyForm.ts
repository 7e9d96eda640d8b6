import type { Place } from '@/session/unsent/unsent';
import type { DemographicAnswer } from './actions';
import type { DemographicQuestion } from './state';

export const SURVEY_TEXT_MAX_LENGTH = 200;

/** A line break is two of them. */
export const countCharacters = (text: string) => text.replaceAll('\n', '\r\n').length;

export type SurveyField = {
  type: 'text-area' | 'radio' | 'radio-text-area';
  label?: string;
  /** Whether it is chosen, or what is written there. */
  value?: boolean | string;
  /** An answer with a text of its own is chosen. */
  checked?: boolean;
  max?: number;
  placeholder?: string;
};

/** By the answer's id, in the order in which they are shown. */
export type SurveyFormState = Map<string, SurveyField>;

/** What was chosen or written, by the answer's id. */
export type SurveyValues = Record<string, boolean | string>;

/** Where a learner answers a question about themselves. */
export const answersTo = (questionId: string) => `survey ${questionId}` as Place<SurveyValues>;

export function buildSurveyFormState(
  question: DemographicQuestion | undefined,
  previousValues: SurveyValues = {},
): SurveyFormState {
  const [first] = question?.answers ?? [];
  if (!question || !first) return new Map();
  const text = { value: '', max: SURVEY_TEXT_MAX_LENGTH };
  if (question.type === 'FreeText') {
    const value = previousValues[first.id] ?? '';
    return new Map([[first.id, { ...text, type: 'text-area', placeholder: first.title, value }]]);
  }
  const answers = [...question.answers].sort((one, other) => one.rank - other.rank);
  return new Map(
    answers.map(({ id, title: label, isFreeText }): [string, SurveyField] => {
      const value = previousValues[id];
      if (!isFreeText) return [id, { type: 'radio', label, value }];
      const checked = value === undefined ? undefined : true;
      return [id, { ...text, type: 'radio-text-area', label, checked, value: value ?? '', placeholder: '' }];
    }),
  );
}

/** The answer is taken back, with what was written there. */
export const cleared = (field: SurveyField): SurveyField =>
  field.type === 'radio' ? { ...field, value: false } : { ...field, checked: false, value: '' };

/** One answer takes the place of all others. */
export const selectSingleChoice = (form: SurveyFormState, name: string, field: SurveyField): SurveyFormState =>
  new Map([...form].map(([id, other]) => [id, id === name ? field : cleared(other)]));

/** From these the form can be built again. */
export const valuesOf = (form: SurveyFormState): SurveyValues =>
  Object.fromEntries([...form].flatMap(([id, { value, checked }]) => (value || checked ? [[id, value ?? '']] : [])));

export const collectDemographicAnswers = (form: SurveyFormState): DemographicAnswer[] =>
  [...form].flatMap(([id, { value }]) => {
    if (value === true) return [{ id }];
    return typeof value === 'string' && value.trim() ? [{ id, freetext: value }] : [];
  });
