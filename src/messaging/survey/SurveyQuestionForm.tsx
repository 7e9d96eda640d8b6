/*
 * Draws the fields of one question and passes each change up, without any state of its own. The
 * type of a field picks its control, and the control reports its name with a complete new field.
 * From that a new map is built: for a single choice the other fields are cleared, otherwise only
 * the named one is replaced.
 */
import type { ReactNode } from 'react';
import { Checkbox } from '@/design/controls/Checkbox';
import { Radio } from '@/design/controls/Radio';
import { TextArea } from '@/design/controls/TextArea';
import { AnimatedCollapse } from '@/design/motion/AnimatedCollapse';
import { Typography } from '@/design/primitives/Typography';
import * as styles from './survey.css';
import { cleared, countCharacters, type SurveyField, type SurveyFormState, selectSingleChoice } from './surveyForm';

type FieldProps = {
  /** Others may be chosen beside it: a second press takes it back. */
  isOneOfSeveral: boolean;
  /**
   * The answer's id, which is the field's key in the form state.
   */
  name: string;
  field: SurveyField;
  onChange: (name: string, field: SurveyField) => void;
};

/**
 * Without a value for isChosen the attribute is left out, and the field is neither raised nor
 * faded.
 */
const Frame = ({ isChosen, children }: { isChosen?: boolean; children: ReactNode }) => (
  <div className={styles.field} data-chosen={isChosen}>
    {children}
  </div>
);

function SurveyText({ name, field, onChange }: FieldProps) {
  // A missing max would leave no room for text, as slice(0, 0) is empty; buildSurveyFormState sets
  // it for both types that have a text.
  const { label, placeholder, max = 0, value } = field;
  const text = String(value ?? '');
  return (
    <>
      <TextArea
        isFullWidth
        isResizable={false}
        hasMargin={false}
        aria-label={placeholder || label}
        placeholder={placeholder}
        value={text}
        maxLength={max}
        onChange={({ target }) => onChange(name, { ...field, value: target.value.slice(0, max) })}
      />
      <Typography variant="subtext" as="p" className={styles.counter}>
        {countCharacters(text)}/ <b>{max}</b>
      </Typography>
    </>
  );
}

/**
 * An empty text gives undefined and not false, so a question still to be answered does not look
 * like a rejected option.
 */
function SurveyTextArea(props: FieldProps) {
  return (
    <Frame isChosen={props.field.value ? true : undefined}>
      <SurveyText {...props} />
    </Frame>
  );
}

/**
 * The value is undefined on a fresh form, so nothing is faded yet. Choosing a single answer sets
 * the others to false, which fades them.
 */
function SurveyRadio({ name, field, isOneOfSeveral, onChange }: FieldProps) {
  const Choice = isOneOfSeveral ? Checkbox : Radio;
  return (
    <Frame isChosen={field.value as boolean | undefined}>
      <Choice
        name={name}
        checked={field.value === true}
        onChange={({ target }) => onChange(name, { ...field, value: target.checked })}
      >
        {field.label}
      </Choice>
    </Frame>
  );
}

/** An answer that asks for more once it is chosen. */
function SurveyRadioTextArea(props: FieldProps) {
  // Here checked tells whether the answer is chosen, and value holds only its text. Taking it back
  // goes through cleared, because collectDemographicAnswers looks at the value alone and would
  // still find the text.
  const { name, field, isOneOfSeveral, onChange } = props;
  const Choice = isOneOfSeveral ? Checkbox : Radio;
  return (
    <Frame isChosen={field.checked}>
      <Choice
        name={`${name}-radio`}
        checked={field.checked === true}
        onChange={({ target }) => onChange(name, target.checked ? { ...field, checked: true } : cleared(field))}
      >
        {field.label}
      </Choice>
      <AnimatedCollapse show={field.checked === true}>
        <div className={styles.more}>
          <SurveyText {...props} />
        </div>
      </AnimatedCollapse>
    </Frame>
  );
}

const controls = { 'text-area': SurveyTextArea, radio: SurveyRadio, 'radio-text-area': SurveyRadioTextArea };

type SurveyQuestionFormProps = {
  questionTitle: string;
  questionType: string;
  formState: SurveyFormState;
  onChange: (formState: SurveyFormState) => void;
};

export function SurveyQuestionForm({ questionTitle, questionType, formState, onChange }: SurveyQuestionFormProps) {
  // "FreeText" counts as several too, which makes no difference with its one field.
  const isOneOfSeveral = questionType !== 'SingleChoice';
  // A key that is set again keeps its place in a Map, so the answers do not change their order
  // when one is replaced.
  const change = (name: string, field: SurveyField) =>
    onChange(isOneOfSeveral ? new Map([...formState, [name, field]]) : selectSingleChoice(formState, name, field));
  return (
    <fieldset className={styles.form}>
      <Typography variant="title3" as="legend" color="inherit" className={styles.title}>
        {questionTitle}
      </Typography>
      {[...formState].map(([name, field]) => {
        const Control = controls[field.type];
        return <Control key={name} name={name} field={field} isOneOfSeveral={isOneOfSeveral} onChange={change} />;
      })}
    </fieldset>
  );
}
