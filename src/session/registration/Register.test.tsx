/*
 * Walks one learner through the registration page: the settings arrive, the fields are filled in,
 * the form is sent, refused, sent again and accepted. The store runs the app's real root reducer
 * but no middleware, so no workflow starts, and the test dispatches the server's answers itself. A
 * wrapper around the reducer records the actions, which shows what the form sent. The steps build
 * on each other and cannot be reordered.
 */
import { createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { expect, test } from 'vitest';
import { rootReducer } from '@/app/rootReducer';
import { RouteContext } from '@/core/router/hooks';
import type { Action } from '@/core/store/actions';
import { registerActions } from './actions';
import { Register } from './Register';
import type { RegistrationField } from './state';

/**
 * `more` is spread last, so a test names just what differs: `{ type: 'checkbox' }` replaces the
 * type `text`.
 */
const field = (name: string, group: string, more: Partial<RegistrationField> = {}): RegistrationField => ({
  ...{ name, group, type: 'text', title: name, label: '', placeholder: '', requiredToRegister: false },
  ...more,
});

test('fields stand in their groups, consents last; a box may stay empty where nobody requires it', () => {
  const sent: Action[] = [];
  const store = createStore((state, action) => {
    sent.push(action as Action);
    return rootReducer(state as never, action as Action);
  });
  // Mixed up on purpose: the compliance group comes first, the email splits the two work fields,
  // and `work.store` appears twice. On the page the groups follow their first appearance with
  // compliance moved to the end, and the second `work.store` is gone.
  const fields = [
    field('compliance', 'compliance', { type: 'checkbox' }),
    field('work.store', 'work'),
    field('email', 'account', { type: 'email' }),
    field('work.role', 'work'),
    field('work.store', 'account', { title: 'once more' }),
    field('news', 'compliance', { type: 'checkbox' }),
  ];
  const settings = { applicationId: '1', customBackgroundUrl: '', customLogoUrl: '', useCustomLogo: false, fields };
  // The code is the same as in the route below, because `Register` asks for the settings of the
  // code in its address.
  store.dispatch(registerActions.checkInviteCodeSuccess({ inviteCode: 'a/b' }, settings));
  render(
    <Provider store={store as never}>
      <RouteContext value={{ routeName: 'register', params: { code: 'a/b', query: { email: 'noor@example.com' } } }}>
        <Register />
      </RouteContext>
    </Provider>,
  );

  const inputs = [...document.querySelectorAll('input')];
  expect(inputs.map(({ name }) => name)).toEqual(['work.store', 'work.role', 'email', 'compliance', 'news']);
  const button = screen.getByTestId<HTMLButtonElement>('registerButton');
  fireEvent.change(screen.getByLabelText('work.store'), { target: { value: '0417' } });
  fireEvent.change(screen.getByLabelText('work.role'), { target: { value: 'baker' } });
  // The texts are all filled in by now. What holds the button back is the `compliance` box, which
  // has to be ticked although its field says `requiredToRegister: false`.
  expect(button.getAttribute('aria-disabled')).toBe('true');
  fireEvent.click(screen.getByLabelText('compliance'));
  fireEvent.click(button);
  // The names with a dot come out as flat keys again. The unticked `news` box is sent as
  // undefined, which `toEqual` treats like a key that is not there.
  expect(sent.at(-1)?.payload).toEqual({
    inviteCode: 'a/b',
    fields: { 'work.store': '0417', 'work.role': 'baker', email: 'noor@example.com', compliance: true },
  });

  const asked = { inviteCode: 'a/b', fields: {} };
  const refusal = { type: 'ValidationError', code: 'ProfileFieldIsNotValid', validationErrors: { 'work.role': ['!'] } };
  act(() => void store.dispatch(registerActions.registerWithInviteCodeFailure(asked, refusal as never)));
  // The pattern is anchored at the start, so the refused field has to be named ahead of the
  // message.
  expect(screen.getByRole('alert').textContent).toMatch(/^work.role: Some of your information looks unusual/);
  fireEvent.click(button);

  // While the session begins, a second press would be refused: the learner has an account by then.
  act(() => void store.dispatch(registerActions.registerWithInviteCodeSuccess(asked, { tokens: [], email: '' })));
  expect(button.getAttribute('aria-disabled')).toBe('true');
});
