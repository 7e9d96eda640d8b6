/*
 * Renders the form controls and clicks or types in them, mostly to pin down who owns the state:
 * the parent when it passes a value, else the control itself. The other tests check the order of
 * callbacks, the undetermined state of a checkbox and what a screen reader is told about a field.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Checkbox } from './Checkbox';
import { FormField } from './FormField';
import { PasswordInput } from './Input';
import { SearchInput } from './SearchInput';
import { TextArea } from './TextArea';
import { Toggle } from './Toggle';

/**
 * Searches only its own render, so two views in one test don't get mixed up. The cast hides a null
 * when a view has no input.
 */
const inputOf = ({ container }: ReturnType<typeof render>) => container.querySelector('input') as HTMLInputElement;

/**
 * Sends the whole text in one input event, not letter by letter.
 */
const type = (input: HTMLInputElement, value: string) => fireEvent.input(input, { target: { value } });

test.each([
  ['A toggle', Toggle],
  ['A checkbox', Checkbox],
])('%s follows its owner, or the learner when it has none', (_, Control) => {
  const onChange = vi.fn();
  const view = render(<Control checked={false} onChange={onChange} />);
  const owned = inputOf(view);
  fireEvent.click(owned);
  expect(onChange).toHaveBeenCalledOnce();
  // The parent heard of the click but passed nothing new, so the input must be back where it was.
  expect(owned.checked).toBe(false);
  view.rerender(<Control checked onChange={onChange} />);
  expect(owned.checked).toBe(true);

  // Without `checked` the control keeps its own state: it starts on, and one click turns it off.
  const free = inputOf(render(<Control defaultChecked />));
  fireEvent.click(free);
  expect(free.checked).toBe(false);
});

test('a search field keeps its text until its parent passes one', () => {
  const view = render(<SearchInput value="" />);
  const input = inputOf(view);
  type(input, 'safety');
  expect(input.value).toBe('safety');
  view.rerender(<SearchInput value="x" />);
  expect(input.value).toBe('x');
  // Going from "x" to an empty text is a change and clears the field, unlike the empty value at
  // the start, which let the typed text stand.
  view.rerender(<SearchInput value="" />);
  expect(input.value).toBe('');
});

test('a text area that is only given its first text keeps what is typed', () => {
  const { getByRole } = render(<TextArea defaultValue="Good" />);
  const area = getByRole('textbox') as HTMLTextAreaElement;
  fireEvent.change(area, { target: { value: 'Good and short' } });
  expect(area.value).toBe('Good and short');
});

test('clearing a search tells first that it is cleared, then that the field was clicked', () => {
  // Both handlers write to one list, so that their order is checked too.
  const calls: string[] = [];
  const view = render(
    <SearchInput onClear={() => calls.push('clear')} onClick={() => calls.push('click')} triggerClickOnClearSearch />,
  );
  type(inputOf(view), 'safety');
  fireEvent.click(view.getByTestId('search-input-clear'));
  expect(calls).toEqual(['clear', 'click']);
  expect(inputOf(view).value).toBe('');
});

test('a box that stands for several is neither ticked nor not, also after a press', () => {
  const input = inputOf(render(<Checkbox undetermined checked={false} />));
  fireEvent.click(input);
  // Browsers clear `indeterminate` on a click, so the control has to set it again.
  expect(input.indeterminate).toBe(true);
});

test('a field is read out with its label, and with its hint or with what is wrong', () => {
  const show = (error?: string) => (
    <FormField name="code" label="Code" helperText="Six letters" error={error}>
      <PasswordInput />
    </FormField>
  );
  const view = render(show());
  // Looked up once, so the checks after the rerender also need the same element to survive when
  // the error appears.
  const input = view.getByLabelText('Code');
  // Follows the id anew on each call, as the error may stand in another element than the hint.
  const described = () => document.getElementById(String(input.getAttribute('aria-describedby')))?.textContent;
  expect([described(), input.getAttribute('aria-invalid')]).toEqual(['Six letters', null]);
  view.rerender(show('Too short'));
  expect([described(), input.getAttribute('aria-invalid')]).toEqual(['Too short', 'true']);
});
